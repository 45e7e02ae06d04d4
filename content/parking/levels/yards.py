"""What the game's own rules say about yards: asks `levels parking`, which is built from tools/levels."""
import json
import pathlib
import subprocess

ROOT = pathlib.Path(__file__).resolve().parents[3]


def ask(*words):
    tool = ROOT / "build/release/tools/levels/levels"
    if not tool.exists():
        raise SystemExit("first build the program `levels`: ninja -C build/release levels")
    return subprocess.run([tool, "parking", *map(str, words)], cwd=ROOT, check=True, stdout=subprocess.PIPE, text=True).stdout


def show(*levels):
    """What stands where. Cells count from 0 at the upper left."""
    return json.loads(ask("show", *levels))


def play(people, count, levels):
    """The swipes that so many people need in each of the yards."""
    return [[int(swipes) for swipes in line.split()] for line in ask("play", people, count, *levels).splitlines()]
