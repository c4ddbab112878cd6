/*
 * Gives lessons and modules the same shuffled list, 2, 0, 1, so that sorting the one and leaving
 * the other both show in a single answer.
 */
import { setUpCloud } from "@testing/cloud";
import { fetchCourse } from "./courses";

const cloud = setUpCloud();

test("a course's own lessons are put in order, but its modules stay as the backend lists them", async () => {
  const items = [{ position: 2 }, { position: 0 }, { position: 1 }];
  await cloud.answer("getCourse", { data: { getCourse: { lessons: { items }, modules: { items } } } });
  expect(await fetchCourse("c1")).toEqual({
    lessons: { items: [{ position: 0 }, { position: 1 }, { position: 2 }] },
    modules: { items },
  });
});
