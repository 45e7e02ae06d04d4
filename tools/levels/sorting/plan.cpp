#include "tools/levels/sorting/plan.h"

#include "tools/levels/csv.h"

namespace levels::shed {

std::vector<Wish> ReadPlan() {
    std::vector<Wish> wishes;
    for (const Line& line : ReadCsv(levelFolder / "plan.csv"))
        wishes.push_back({
            .level = Number(line, "level"),
            .grade = line.at("grade"),
            .winners = Number(line, "first try %"),
            .free = Number(line, "free %"),
            .shape = Number(line, "closet"),
            .height = Number(line, "height"),
            .least = Number(line, "least things"),
            .most = Number(line, "most things"),
            .hasSpare = line.at("special") == "spare",
            .hasSleeper = line.at("special") == "sleeper",
        });
    return wishes;
}

}  // namespace levels::shed
