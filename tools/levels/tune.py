#!/usr/bin/env python3
"""Lets players of code play a hospital again and again, and fits its levels to them:

    tools/levels/tune.py build/play/levels HOSPITAL [ROUNDS]

A level's first goal is for slow players, the second for casual and the third for attentive ones. Each shall lose a few
games at his own, as LOST says, so that nobody wins everything or stands before a wall. Where goals can do that, they
follow from what the players reached; otherwise the level gets busier or calmer. What was found is kept in
tools/tables/tuned.json."""
import bisect
import fcntl
import json
import math
import pathlib
import subprocess
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[1] / "tables"))
from files import read
from hospitals import FIRST_LEVEL
from later_levels import COINS, NOT_TUNED, TIME, TUNED, tuned, write_later_levels

PLAYERS = "attentive", "casual", "slow"
GAMES = 40  # of each player in a round: what patients order makes so much of a difference

# What share of their games slow and casual players lose in each level of ten: two waves that end with the fifth and the
# last level, and a rest after each. What can't be lost is as dull as what luck decides.
LOST = 0.1, 0.11, 0.115, 0.12, 0.135, 0.1, 0.11, 0.115, 0.12, 0.135
LOST_BY_ATTENTIVE = 0.05
NEAR = 0.03
UNLUCKY = 0.93  # of the worst game that was good enough: there are worse ones
APART = 0.05  # of a goal, that the one before it is lower at least: each step pays more

# With each step a level gets a little busier: patients come sooner, wait less, and more of them want one thing more.
SOONER, SOONEST, LATEST = 0.94, 0.3, 2.2
SHORTER, SHORTEST = 0.96, 0.45
MORE_ORDERS, MOST_ORDERS = 0.8, 16


def share_below(goal, scores):
    """Of games to come: a goal is set to what somebody just reached, and the next may stay below that."""
    return (bisect.bisect_left(scores, goal) + 1) / (len(scores) + 1)


def busier(before, steps):
    """Keeps the number of patients, and with it the length."""
    if steps == 0:
        return before
    least = min(SHORTEST, before.get("patience", 1))
    return before | {"calm": round(min(max(before.get("calm", NOT_TUNED) * SOONER**steps, SOONEST), LATEST), 3),
                     "patience": round(min(max(before.get("patience", 1) * SHORTER**steps, least), 1), 3),
                     "orders": min(max(before.get("orders", 0) + round(MORE_ORDERS * steps), 0), MOST_ORDERS)}


class Fitting:
    """One level, as it was found and made busier by some steps."""

    def __init__(self, row, before, wanted):
        self.row, self.before, self.wanted = row, before, wanted
        self.steps, self.played = 0, {}
        self.nobody_leaves = row["Condition1"]  # such a level ends at its goal, so the goals stay
        self.is_for = "slow" if self.nobody_leaves else "casual"  # by whose losses its pace is found

    def add(self, seen):
        nothing = {name: {"won": 0, "scores": [], "faultless": []} for name in PLAYERS}
        games = self.played.setdefault(self.steps, nothing)
        for name in PLAYERS:
            for kind in games[name]:
                games[name][kind] += seen[name][kind]

    def goals(self, games):
        """Each lies where as many of those for whom it is get less as shall lose. Whoever heals everybody reaches the
        first, whatever luck gives him."""
        step = 10 if self.row["Type"] == COINS else 1
        luck = UNLUCKY if step > 1 else 1
        most = min((score * luck for name in PLAYERS for score in games[name]["faultless"]), default=math.inf)
        goals, below = [], math.inf
        for name, lost in ("attentive", LOST_BY_ATTENTIVE), ("casual", self.wanted), ("slow", self.wanted):
            scores = sorted(games[name]["scores"])
            most_here = min(below, scores[-1], most if name == "slow" else math.inf)
            possible = range(max(int(most_here), step) // step * step, 0, -step)
            goals.insert(0, min(possible, key=lambda goal: abs(share_below(goal, scores) - lost)))
            below = goals[0] - max(step, goals[0] * APART)
        return goals

    def result(self, steps):
        """The level after so many steps, and what share of it those are lose for whom its pace is found."""
        level, games = busier(self.before, steps), self.played[steps]
        if self.nobody_leaves:
            return level, 1 - games[self.is_for]["won"] / len(games[self.is_for]["scores"])
        goals = self.goals(games)
        return level | {"goals": goals}, share_below(goals[1], sorted(games["casual"]["scores"]))

    def go_on(self):
        """Chooses what to play next: the same again while it is good. Where patients are counted against the clock, it
        stays: with a bed maker casual players let more of them in than they can heal, and a busier level is a wall."""
        if self.row["Mode"] == TIME and self.row["Type"] != COINS:
            return
        lost = {steps: self.result(steps)[1] for steps in self.played}
        if abs(lost[self.steps] - self.wanted) <= NEAR:
            return
        easy = max((steps for steps in lost if lost[steps] < self.wanted), default=None)
        hard = min((steps for steps in lost if lost[steps] >= self.wanted), default=None)
        self.steps = easy + 4 if hard is None else hard - 3 if easy is None else (easy + hard) / 2

    def best(self):
        """What was played more often is surer. Returns the level, and whether it is as it shall be."""
        tried = [(*self.result(steps), len(games[self.is_for]["scores"])) for steps, games in self.played.items()]
        level, lost, _ = min(tried, key=lambda one: abs(one[1] - self.wanted) + 0.5 / math.sqrt(one[2]))
        return level, abs(lost - self.wanted) <= NEAR


def keep(hospital, found):
    """Several hospitals may be tuned at once."""
    with open(TUNED.with_suffix(".lock"), "w") as lock:
        fcntl.flock(lock, fcntl.LOCK_EX)
        all_found = dict(sorted((tuned() | found).items(), key=lambda item: int(item[0])))
        rows = ",\n".join(f"  {json.dumps(level)}: {json.dumps(row)}" for level, row in all_found.items())
        TUNED.write_text("{\n" + rows + "\n}\n")
    write_later_levels(hospital)


def main():
    program, hospital = sys.argv[1], int(sys.argv[2])
    rounds = int(sys.argv[3]) if len(sys.argv) > 3 else 8
    found, first = tuned(), FIRST_LEVEL[hospital - 1]
    levels = {number: Fitting(row, found.get(number, {}), LOST[(int(number) - first) % len(LOST)])
              for number, row in read(f"GamePlay_{hospital}").items()}
    for turn in range(rounds):
        words = "--hospital", hospital, "games", GAMES, "seed", 1 + turn * GAMES, "lines"
        played = subprocess.run([program, *map(str, words)], stdout=subprocess.PIPE, stderr=subprocess.DEVNULL,
                                text=True, check=True).stdout
        for seen in map(json.loads, played.splitlines()):
            levels[str(seen["level"])].add(seen)
        best = {number: level.best() for number, level in levels.items()}
        print(f"hospital {hospital}: {sum(fits for _, fits in best.values())} of {len(best)} levels fit", flush=True)
        if turn == rounds - 1:
            return keep(hospital, {number: level for number, (level, _) in best.items()})
        for level in levels.values():
            level.go_on()
        keep(hospital, {number: busier(level.before, level.steps) for number, level in levels.items()})


main()
