import { setUpCloud } from "@testing/cloud";
import { getUserViewedProducts } from "./recentlyViewed";
import { getViewedProductByUser, initViewedProductByUser, updateViewedProductByUser } from "./viewedProducts";

const cloud = setUpCloud();

let userId: string;
beforeEach(async () => {
  userId = (await cloud.signIn(await cloud.addUser("ana"))).email;
});

test("the first opening creates the record and later ones count, even when the count fails", async () => {
  const created = await initViewedProductByUser("t1", "Talk");
  expect(created).toMatchObject({ current_minute: "0", percentage: 0, finished: false });
  expect(await initViewedProductByUser("c1", "Course")).toMatchObject({ current_minute: null, percentage: null });

  await updateViewedProductByUser({ id: created?.id ?? "", current_minute: 42 });
  expect(await initViewedProductByUser("t1", "Talk")).toMatchObject({ id: created?.id, current_minute: 42 });
  await cloud.fail("increaseViewedProduct");
  expect(await initViewedProductByUser("t1", "Talk")).toMatchObject({ id: created?.id });
  expect(await cloud.records("ViewedProduct", { userId, productID: "t1" })).toMatchObject([{ views: 2 }]);
});

test("a failed lookup creates no second record", async () => {
  await cloud.fail("viewedProductByUser");
  expect(await initViewedProductByUser("t1", "Talk")).toBeNull();
  expect(await getViewedProductByUser("t1")).toBeNull();
  expect(await cloud.records("ViewedProduct", { userId })).toEqual([]);
});

test("the recently viewed list leaves out other kinds and deleted items, and keeps the rest", async () => {
  await cloud.putRecord("Product", { id: "w1", type: "Webinar" });
  await cloud.putRecord("Course", { productId: "c1", feed_mobile_img: { bucket: "b", region: "r", key: "c.webp" } });
  await cloud.putRecord("Article", { id: "a1" });
  const opened = { c1: "Course", gone: "Talk", a1: "Article", l1: "Lesson", w1: "Webinar" };
  for (const [productID, productType] of Object.entries(opened)) {
    await cloud.putRecord("ViewedProduct", { userId, productID, productType, percentage: 30 });
  }

  expect(await getUserViewedProducts()).toMatchObject({
    error: null,
    algoliaRecommendInput: ["w_w1", "c_c1"],
    viewedProducts: [
      { path: "/sesiones-academicas/w1", element: { percentage: 30, feed_mobile_img: null } },
      { path: "/curso/c1", element: { id: "c1", feed_mobile_img: { url: expect.stringContaining("/images/") } } },
    ],
  });
});
