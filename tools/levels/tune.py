#!/usr/bin/env python3
"""Lets players of code play a hospital again and again, and fits its levels to them:

    tools/levels/tune.py build/play/levels HOSPITAL [ROUNDS]

Casual players shall lose as many games of each level as LOST says, attentive ones next to none, and nobody who heals
everybody. Where a goal can do that, it follows from what they reached; otherwise the level gets busier or calmer. What
was found is kept in tools/tables/tuned.json."""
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
from later_levels import COINS, NOT_TUNED, PATIENTS, TIME, TUNED, tuned, write_later_levels

PLAYERS = "attentive", "casual", "lazy"
GAMES = 40  # of each player in a round: what patients order makes so much of a difference

# What share of their games casual players lose in each level of ten: two waves that end with the fifth and the last
# level, and a rest after each. What can't be lost is as dull as what luck decides.
LOST = 0.1, 0.11, 0.115, 0.12, 0.135, 0.1, 0.11, 0.115, 0.12, 0.135
NEAR = 0.03
UNLUCKY = 0.93  # of the worst game that was good enough: there are worse ones

# With each step a level gets a little busier: patients come sooner, wait less, and more of them want one thing more.
SOONER, SOONEST, LATEST = 0.94, 0.3, 2.2
SHORTER, SHORTEST = 0.96, 0.45
MORE_ORDERS, MOST_ORDERS = 0.8, 16


def share_below(goal, scores):
    return bisect.bisect_left(scores, goal) / len(scores)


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
        self.has_free_goal = row["Mode"] == TIME or row["Mode"] == PATIENTS and row["Type"] == COINS

    def add(self, seen):
        nothing = {name: {"won": 0, "scores": [], "faultless": []} for name in PLAYERS}
        games = self.played.setdefault(self.steps, nothing)
        for name in PLAYERS:
            for kind in games[name]:
                games[name][kind] += seen[name][kind]

    def scores(self, games, name):
        """Where nobody may leave, a game in which one did counts for nothing."""
        every, faultless = games[name]["scores"], games[name]["faultless"]
        return sorted([0] * (len(every) - len(faultless)) + faultless if self.row["Condition1"] else every)

    def goals(self, games):
        """The first lies where as many casual players get less as shall lose, the others where attentive ones get."""
        casual, attentive = self.scores(games, "casual"), self.scores(games, "attentive")
        step = 10 if self.row["Type"] == COINS else 1
        most = next(filter(None, attentive), step) * (UNLUCKY if step > 1 else 1)
        if self.row["Mode"] == PATIENTS:  # who heals everybody has done all he can
            most = min([most, *(score * UNLUCKY for name in PLAYERS for score in games[name]["faultless"])])
        possible = range(max(int(most), step) // step * step, 0, -step)
        goals = [min(possible, key=lambda goal: abs(share_below(goal, casual) - self.wanted))]
        for share in 0.1, 0.3:
            reached = attentive[int(len(attentive) * share)] // step * step
            goals.append(max(reached, goals[-1] + (2 * step if step > 1 else 1)))
        return goals

    def result(self, steps):
        """The level after so many steps, and what share of it casual players lose."""
        level, games = busier(self.before, steps), self.played[steps]
        if not self.has_free_goal:
            return level, 1 - games["casual"]["won"] / len(games["casual"]["scores"])
        goals = self.goals(games)
        return level | {"goals": goals}, share_below(goals[0], self.scores(games, "casual"))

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
        tried = [(*self.result(steps), len(games["casual"]["scores"])) for steps, games in self.played.items()]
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
