"""Gets the rules of the game for yards from `levels parking`, which is built from tools/levels."""
import json
import pathlib
import subprocess

ROOT = pathlib.Path(__file__).resolve().parents[3]


def ask(*words):
    tool = ROOT / "build/release/tools/levels/levels"
    if not tool.exists():
        raise SystemExit("The program `levels` is missing. Build it with: ninja -C build/release levels")
    return subprocess.run([tool, "parking", *map(str, words)], cwd=ROOT, check=True, stdout=subprocess.PIPE, text=True).stdout


def show(*levels):
    """Returns the things, cars and walkers of yards. Cells count from 0 at the upper left."""
    return json.loads(ask("show", *levels))


def play(people, count, levels):
    """Returns for each yard the numbers of swipes that this many people need."""
    return [[int(swipes) for swipes in line.split()] for line in ask("play", people, count, *levels).splitlines()]
