/*
 * Turns each line of plan.csv into a LevelPlan, in the order that ReadCsv returns. The single
 * column "special" feeds two flags, so a plan has a locked drawer or a sleeper but not both, and
 * any other word sets neither.
 */
#include "tools/levels/sorting/plan.h"

#include "tools/levels/csv.h"

namespace levels::shed {

std::vector<LevelPlan> ReadPlan() {
    std::vector<LevelPlan> plans;
    for (const Line& line : ReadCsv(levelFolder / "plan.csv"))
        plans.push_back({
            .level = Number(line, "level"),
            .grade = line.at("grade"),
            .winners = Number(line, "first try %"),
            .free = Number(line, "free %"),
            .shape = Number(line, "closet"),
            .height = Number(line, "height"),
            .least = Number(line, "least things"),
            .most = Number(line, "most things"),
            .hasLockedDrawer = line.at("special") == "spare",
            .hasSleeper = line.at("special") == "sleeper",
        });
    return plans;
}

}  // namespace levels::shed
