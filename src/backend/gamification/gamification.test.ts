import { setUpCloud } from "@testing/cloud";
import { addGeneralReview } from "../user/generalReview";
import { loadRankings } from "./leaderboards";
import { getUserMedalAndStats } from "./medals";

const cloud = setUpCloud();
const { complete, second } = cloud.accounts;

test("this month's own entry is found behind more than a page of earlier months, whatever else fails", async () => {
  await cloud.signIn(second);
  await cloud.fail("leaderBoardByIdAndScore");
  const entry = (await cloud.records("UserLeaderboard", { userID: second.email })).at(-1);
  await cloud.deleteRecord("UserLeaderboard", `${entry?.id}`);
  // The local cloud orders what is otherwise equal by its id, read backwards.
  await cloud.putRecord("UserLeaderboard", { ...entry, id: "last ~" });
  const { Monthly, Historical } = await loadRankings(new Date());

  expect(Monthly.data).toHaveLength(100);
  expect(Monthly.userData?.id).toBe(Monthly.data?.[1]?.id);
  expect(await cloud.requests("leaderBoardByUserID")).toHaveLength(3);
  expect(Historical).toMatchObject({ data: null, userData: { userID: second.email } });
});

test("a medal without a picture is kept, and a user without stats has finished nothing", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.updateRecord("Medal", "medalla-1", { img: null });
  const { user_medals, userStats } = await getUserMedalAndStats(email);
  expect([user_medals.length, user_medals[0]?.img, userStats]).toEqual([7, null, 0]);
});

test("a review tells whether it was stored, and names no empty page or subject", async () => {
  const { email } = await cloud.signIn(complete);
  await cloud.fail("createUserReview", { times: 1 });
  const send = (userID: string) => addGeneralReview(4, "Bien", userID, "", "movil", "");
  expect([await send(""), await send(email), await send(email)]).toEqual([false, false, true]);
  const reviews = await cloud.records("UserReview", { userID: email });
  expect(reviews).toMatchObject([{ rating: 4, type: "review" }]);
  expect(Object.values(reviews[0] ?? {})).not.toContain("");
});
