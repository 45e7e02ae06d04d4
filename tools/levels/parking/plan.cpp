/*
 * Reads plan.csv into one LevelPlan per line, in the order of the lines, and finds the columns by
 * their names.
 */
#include "tools/levels/parking/plan.h"

#include "tools/levels/csv.h"
#include "tools/levels/parking/yard_file.h"

namespace levels::courtyard {

std::vector<LevelPlan> ReadPlan() {
    // An empty cell means no pattern. Any other unknown word makes at() throw, so a typo doesn't
    // pass for a yard without a pattern.
    const std::map<std::string, Pattern> patterns = {
        {"", Pattern::None}, {"mirror", Pattern::Mirror}, {"turn", Pattern::Turn}};
    std::vector<LevelPlan> plans;
    // The columns "short", "middle" and "long" have to stay in this order, because the position in
    // `lengths` stands for 3, 4 and 5 cells.
    for (const Line& line : ReadCsv(yardFolder / "plan.csv"))
        plans.push_back({
            .level = Number(line, "level"),
            .kind = line.at("kind"),
            .grade = line.at("grade"),
            .width = Number(line, "width"),
            .height = Number(line, "height"),
            .lengths = {Number(line, "short"), Number(line, "middle"), Number(line, "long")},
            .picture = line.at("picture"),
            .pattern = patterns.at(line.at("pattern")),
            .edge = line.at("edge"),
            .closed = Number(line, "closed"),
            .walls = Number(line, "walls"),
            .thing = Number(line, "thing"),
            .pots = Number(line, "pots"),
            .walkers = Number(line, "walkers"),
            .makeRoom = Number(line, "make room"),
        });
    return plans;
}

}  // namespace levels::courtyard
