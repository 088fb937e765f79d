#!/usr/bin/env python3
"""Lets players of code play a hospital and fits its levels to them, a few times over:

    tools/levels/tune.py build/play/levels HOSPITAL [ROUNDS]

A level shall be won by the attentive, mostly by the casual, never by the lazy. Goals follow from what they reached;
where that isn't enough, the level becomes calmer or busier. What was found is kept in tools/tables/tuned.json."""
import fcntl
import json
import pathlib
import subprocess
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[1] / "tables"))
from files import read
from later_levels import COINS, TARGET, TUNED, tuned, write_later_levels

CALMER, BUSIER = 1.12, 0.93
CALMEST, BUSIEST = 2.5, 0.5
ENOUGH = 0.7  # of the games of a casual player, who then wins one of three nearly always
SECONDS = 125  # of a level that ends with its goal


def keep(found):
    """Several hospitals may be tuned at once."""
    with open(TUNED.with_suffix(".lock"), "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        all_found = dict(sorted((tuned() | found).items(), key=lambda item: int(item[0])))
        rows = ",\n".join(f"  {json.dumps(level)}: {json.dumps(row)}" for level, row in all_found.items())
        TUNED.write_text("{\n" + rows + "\n}\n")


def goals_from(row, seen):
    """The first goal lies where three of four casual players get, the others where attentive ones do."""
    attentive, casual, lazy = (seen[name]["scores"] for name in ("attentive", "casual", "lazy"))
    step = 10 if row["Type"] == COINS else 1
    if row["Mode"] == TARGET:  # it ends the level, so it sets the length
        goal = row["Goal1"] * min(max(SECONDS / max(seen["attentive"]["seconds"], 1), 0.7), 1.4)
        goal = goal if seen["attentive"]["won"] > len(attentive) / 2 else row["Goal1"]
        return [int(goal * share) // step * step for share in (1, 1.1, 1.2)]
    goal = min(casual[len(casual) // 4], attentive[0])
    goal = max(goal, min(lazy[-1] + step, casual[len(casual) // 2]), 2 * step) // step * step
    second = max(attentive[len(attentive) // 4] // step * step, goal + step)
    return [goal, second, max(attentive[len(attentive) // 2] // step * step, second + step)]


def fit(row, seen, before):
    calm = before.get("calm", 1)
    attentive, casual, lazy = (seen[name] for name in ("attentive", "casual", "lazy"))
    goals = goals_from(row, seen)
    played = len(attentive["scores"])
    if row["Condition1"]:
        too_hard, too_easy = attentive["won"] < played or casual["won"] < ENOUGH * played, lazy["won"] > 0
        if too_hard and row["Mode"] != TARGET and attentive["won"] < played / 2:
            goals = [row["Goal1"], row["Goal2"], row["Goal3"]]  # scores of levels cut short say nothing
    else:
        reached = sum(score >= goals[0] for score in casual["scores"])
        middle = attentive["scores"][len(attentive["scores"]) // 2]
        too_hard = reached < ENOUGH * played or attentive["scores"][0] < goals[0] or goals[0] < 0.5 * middle
        too_easy = lazy["scores"][-1] >= goals[0]
    if too_hard != too_easy:
        calm = min(max(calm * (CALMER if too_hard else BUSIER), BUSIEST), CALMEST)
    return {"calm": round(calm, 3), "goals": goals}


def main():
    program, hospital = sys.argv[1], int(sys.argv[2])
    for _ in range(int(sys.argv[3]) if len(sys.argv) > 3 else 4):
        rows, before = read(f"GamePlay_{hospital}"), tuned()
        played = subprocess.run([program, "--hospital", str(hospital), "lines"], stdout=subprocess.PIPE, text=True,
                                stderr=subprocess.DEVNULL, check=True).stdout
        levels = {str(seen["level"]): seen for seen in map(json.loads, played.splitlines())}
        keep({level: fit(rows[level], seen, before.get(level, {})) for level, seen in levels.items()})
        write_later_levels(hospital)
        print(hospital, *(sum(seen[name]["won"] for seen in levels.values()) for name in ("attentive", "casual", "lazy")),
              "of", sum(len(seen["lazy"]["scores"]) for seen in levels.values()), flush=True)


main()
