/** Reorders the list itself, every order being equally likely, and returns it. Pass a copy to keep the source. */
export function shuffleArray<Item>(list: Item[], random: () => number = Math.random): Item[] {
  for (let last = list.length - 1; last > 0; last--) {
    list.splice(last, 0, ...list.splice(Math.floor(random() * (last + 1)), 1));
  }
  return list;
}

export function pickRandom<Item>(list: readonly Item[], random: () => number = Math.random): Item | undefined {
  return list[Math.floor(random() * list.length)];
}
