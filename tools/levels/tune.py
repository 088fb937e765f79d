#!/usr/bin/env python3
"""Lets players of code play a hospital and fits its levels to them, a few times over:

    tools/levels/tune.py build/play/levels HOSPITAL [ROUNDS]

A level shall be won by the attentive, mostly by the casual, never by the lazy. Goals follow from what they reached;
where that isn't enough, the level becomes calmer or busier, and the last round only sets goals. What was found is kept
in tools/tables/tuned.json."""
import fcntl
import json
import pathlib
import subprocess
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[1] / "tables"))
from files import read
from hospitals import FIRST_LEVEL, LEVELS
from later_levels import COINS, PATIENTS, TARGET, TUNED, tuned, write_later_levels

PLAYERS = "attentive", "casual", "lazy"
CALMER, BUSIER = 1.12, 0.93
CALMEST, BUSIEST = 2.5, 0.5
SECONDS = 125  # of a level that ends with its goal
LONGEST = 165  # seconds of any other

# What share of their games casual players lose in each level of ten at the end of a hospital, and a quarter less at its
# beginning: two waves that end with the fifth and the last level, and a rest after each.
LOST = 0.02, 0.04, 0.06, 0.09, 0.16, 0.02, 0.05, 0.07, 0.1, 0.17
GAMES = 40  # of each player in each level: what patients order makes so much of a difference
UNLUCKY = 0.9  # of the worst of them: there are worse ones


def keep(found):
    """Several hospitals may be tuned at once."""
    with open(TUNED.with_suffix(".lock"), "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        all_found = dict(sorted((tuned() | found).items(), key=lambda item: int(item[0])))
        rows = ",\n".join(f"  {json.dumps(level)}: {json.dumps(row)}" for level, row in all_found.items())
        TUNED.write_text("{\n" + rows + "\n}\n")


def wins(hospital, level, games):
    """How many of so many games a casual player shall win."""
    place = level - FIRST_LEVEL[hospital - 1]
    return round(games * (1 - LOST[place % len(LOST)] * (0.75 + 0.25 * place / (LEVELS[hospital - 1] - 1))))


def scores(row, played):
    """Of the games that a goal decides: where nobody may leave, one who does loses the level, whatever it was."""
    return played["faultless" if row["Condition1"] else "scores"]


def goals_from(row, seen, wanted):
    """The first goal lies where as many casual players get as shall win, the others where attentive ones do."""
    attentive, casual = (scores(row, seen[name]) for name in ("attentive", "casual"))
    step = 10 if row["Type"] == COINS else 1
    if row["Mode"] == TARGET:  # it ends the level, so it sets the length
        goal = row["Goal1"] * min(max(SECONDS / max(seen["attentive"]["seconds"], 1), 0.7), 1.4)
        goal = goal if seen["attentive"]["won"] > len(seen["attentive"]["scores"]) / 2 else row["Goal1"]
        return [int(goal * share) // step * step for share in (1, 1.1, 1.2)]
    if row["Mode"] == PATIENTS and row["Type"] != COINS:
        return [row["Cus"]] * 3 if row["Condition1"] else [row["Cus"] - 2, row["Cus"] - 1, row["Cus"]]
    if not attentive or not casual:  # too hard for any goal
        return [row["Goal1"], row["Goal2"], row["Goal3"]]
    goal = min(casual[-min(wanted, len(casual))], attentive[0] * (UNLUCKY if row["Type"] == COINS else 1))
    if row["Mode"] == PATIENTS:  # who heals everybody has done all he can
        goal = min([goal, *(score * UNLUCKY for name in PLAYERS for score in seen[name]["faultless"])])
    goal = int(max(goal, 2 * step) // step * step)
    second = max(attentive[len(attentive) // 4] // step * step, goal + step)
    return [goal, second, max(attentive[len(attentive) // 2] // step * step, second + step)]


def fit(row, seen, before, wanted, is_last):
    found = before | {"calm": before.get("calm", 1), "goals": goals_from(row, seen, wanted)}
    if is_last:
        return found
    attentive, casual, lazy = (seen[name] for name in PLAYERS)
    goal = found["goals"][0]
    if row["Mode"] == TARGET:
        won, too_hard, too_easy = casual["won"], attentive["won"] < len(attentive["scores"]), lazy["won"] > 0
    else:
        won = sum(score >= goal for score in scores(row, casual))
        too_hard = goal < 0.5 * attentive["scores"][len(attentive["scores"]) // 2]
        too_easy = max(scores(row, lazy), default=0) >= goal
    too_hard, too_easy = too_hard or won < wanted - 1, too_easy or won > wanted
    if too_hard != too_easy:
        found["calm"] = round(min(max(found["calm"] * (CALMER if too_hard else BUSIER), BUSIEST), CALMEST), 3)
    seconds = max(attentive["seconds"], casual["seconds"])
    if row["Mode"] == PATIENTS and seconds > LONGEST:
        found["patients"] = max(8, int(row["Cus"] * LONGEST / seconds))
    return found


def main():
    program, hospital = sys.argv[1], int(sys.argv[2])
    rounds = int(sys.argv[3]) if len(sys.argv) > 3 else 5
    for turn in range(rounds):
        rows, before = read(f"GamePlay_{hospital}"), tuned()
        played = subprocess.run([program, "--hospital", str(hospital), "games", str(GAMES), "seed", str(1 + turn * GAMES),
                                 "lines"], stdout=subprocess.PIPE, text=True, stderr=subprocess.DEVNULL,
                                check=True).stdout
        levels = {str(seen["level"]): seen for seen in map(json.loads, played.splitlines())}
        keep({level: fit(rows[level], seen, before.get(level, {}),
                         wins(hospital, int(level), len(seen["casual"]["scores"])), turn == rounds - 1)
              for level, seen in levels.items()})
        write_later_levels(hospital)
        print(hospital, *(sum(seen[name]["won"] for seen in levels.values()) for name in PLAYERS),
              "of", sum(len(seen["lazy"]["scores"]) for seen in levels.values()), flush=True)


main()
