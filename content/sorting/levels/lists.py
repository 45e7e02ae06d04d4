"""Lists of things, compartments and closets, for the programs that write tables and images.

The rules of the game come from `levels sorting`, which is built from tools/levels.
"""
import csv
import functools
import json
import math
import pathlib
import subprocess
from dataclasses import dataclass, field

HERE = pathlib.Path(__file__).resolve().parent
TABLES = HERE.parent / "tables"


def ask(*words):
    root = HERE.parents[2]
    tool = root / "build/release/tools/levels/levels"
    if not tool.exists():
        raise SystemExit("The program `levels` is missing. Build it with: ninja -C build/release levels")
    return subprocess.run([tool, "sorting", *map(str, words)], cwd=root, check=True, stdout=subprocess.PIPE, text=True).stdout


def rows(path):
    with open(path, newline="", encoding="utf-8") as file:
        return [{k: int(v) if v.lstrip("-").isdigit() else v for k, v in row.items()} for row in csv.DictReader(file)]


@dataclass(frozen=True)
class Thing:
    id: int
    key: str
    name: str
    kind: str
    wide: int
    high: int
    deep: int
    hang: int
    prize: int
    most: int       # how many fit into its basket
    start: int      # first level that can use it
    basket: str


@dataclass(frozen=True)
class Kind:
    """A kind of compartment."""
    id: int
    kind: str
    wide: int
    high: int
    deep: int
    hang: int
    pitch: int      # height it needs in a closet: content, headroom and the board above

    @property
    def type(self):
        """Its GridType in tables."""
        return {"drawer": 0, "storage": 0, "hooks": 1, "rack": 2, "shelf": 3}[self.kind]

    @property
    def hangs(self):
        return self.kind in ("hooks", "rack")

    @property
    def opening(self):
        """How the compartment opens (`tip`, `move`), and from where the player looks into it (`eye`, `tilt`),
        relative to its position."""
        opening = openings()[self.type]
        x, y, z = opening["eye"]
        return opening | {"eye": (self.wide / 2 + x, (self.hang if self.hangs else self.high) * opening["byHeight"] + y, z)}

    def opened(self, point):
        """Returns the position of a point of the compartment once it is open."""
        opening = self.opening
        return [a + b for a, b in zip(turn(point, opening["tip"]), opening["move"])]


@functools.lru_cache(None)
def openings():
    return json.loads(ask("openings"))


def turn(point, angle):
    """Rotates a point around x."""
    x, y, z = point
    s, c = math.sin(math.radians(angle)), math.cos(math.radians(angle))
    return x, y * c - z * s, y * s + z * c


THINGS = {r["key"]: Thing(r["id"], r["key"], r["name"], r["kind"], r["wide"], r["high"], r["deep"], r["hang"], r["prize"], r["most"], r["from"],
                          r["basket"])
          for r in rows(TABLES / "things.csv")}
KINDS = {r["id"]: Kind(r["id"], r["kind"], r["wide"], r["high"], r["deep"], r["hang"], r["pitch"]) for r in rows(TABLES / "compartments.csv")}

# Shapes of closets: width and height inside, outside width.
SHAPES = {1000: (6.6, 8, 8.0), 1001: (13, 8, 14.4), 1002: (13, 12, 14.4), 1003: (13, 16, 14.4), 1004: (13, 20, 14.4), 1005: (13, 12, 14.4)}


@dataclass
class Closet:
    """A closet from `closets.txt`."""
    level: int
    grade: str
    model: int                      # shape of the closet
    plan: list                      # rows from the bottom up; a row is a list of columns, a column a pile of compartment ids
    baskets: dict                   # key of a thing -> how many
    spare: str = ""                 # uid of the locked compartment, if there is one
    placed: list = field(default_factory=list)      # (key, uid, (x, y, z)) of things that are in the closet from the start


def read_closets(path=HERE / "closets.txt"):
    out = []
    for line in path.read_text(encoding="utf-8").splitlines():
        if not line or line.startswith("#"):
            continue
        level, grade, model, plan, baskets, *more = [part.strip() for part in line.split(";")]
        closet = Closet(int(level), grade, int(model), [[[int(id) for id in column.split("+")] for column in row.split("|")] for row in plan.split("/")],
                        {key: int(n) for key, n in (entry.split() for entry in baskets.split(","))})
        for part in more:
            if part.startswith("locked "):
                closet.spare = part.split()[1]
            else:
                for entry in part.split(","):
                    key, _, uid, _, x, y, z = entry.split()
                    closet.placed.append((key, uid, (int(x), int(y), int(z))))
        out.append(closet)
    return out
