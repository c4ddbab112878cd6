import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import { type CatalogRow, catalogItem } from "../builders/catalogItem";
import { addProgram } from "../builders/courses";
import { ids } from "../ids";
import { moduleRecords, type SampleModule } from "./gameRecords";
import { SHOWCASE_MODULES } from "./showcase";

type Game = { row: CatalogRow; modules: SampleModule[]; more?: Partial<NewRecords["Product"]> };

function addGame(cloud: Cloud, now: Date, place: number, { row, modules, more }: Game) {
  const item = { ...catalogItem("juego", now, place, row), likes: 480 - place * 35 };
  addProgram(cloud, item, "InteractiveGame", [], { subtitle: item.description, ...more });
  for (const [name, fields] of moduleRecords(item.id, modules)) cloud.records.put(name, fields);
}

export function addGames(cloud: Cloud, now: Date) {
  const games: Game[] = [
    {
      row: [
        "Código infarto",
        "beltran",
        "heart",
        "Acompaña a un paciente con dolor torácico desde el triaje hasta el alta.",
        ids.game.showcase,
      ],
      modules: SHOWCASE_MODULES,
    },
  ];
  for (const [place, game] of games.entries()) addGame(cloud, now, place, game);
}
