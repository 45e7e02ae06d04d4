/*
 * Turns the text lists of a closet's table row into numbers, checks how many values each entry
 * has, and fills a ClosetPlan with them.
 */
#include "sorting/base/tables/closet_plan.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"

#include <map>

namespace sorting {

std::vector<float> ReadNumbers(std::string_view text) {
    std::vector<float> numbers;
    for (const std::string_view part : Split(text, ',')) {
        const auto number = ParseNumber<float>(part);
        // One bad part discards the whole list, so later values can't slip into the wrong place.
        // ReadEntries then counts 0 numbers and logs the entry.
        if (!number) return {};
        numbers.push_back(*number);
    }
    return numbers;
}

namespace {

/// Calls add(numbers) for each entry with the right number of values, and logs an error for the others.
template <class Add>
void ReadEntries(const std::vector<std::string>& entries, size_t least, size_t most, std::string_view fault,
                 const Add& add) {
    for (const std::string& entry : entries) {
        const std::vector<float> numbers = ReadNumbers(entry);
        if (numbers.size() >= least && numbers.size() <= most)
            add(numbers);
        else
            CLog::Error(std::string(fault) + entry);
    }
}

}  // namespace

ClosetPlan ClosetPlan::Read(const ClosetConfig& row) {
    ClosetPlan plan;
    plan.fridge = ParseNumber<int>(row.Fridge).value_or(0);
    plan.boardModel = "board_" + row.BoardId;
    std::map<int, int> count;
    ReadEntries(row.Grids, 5, 5, "冰箱格子配置错误", [&](const std::vector<float>& n) {
        // The entries "2,0,1,0,0" and "2,3,1,0,1" become compartments 1 and 2 of kind 2, and only
        // the second is locked.
        plan.grids.push_back({int(n[0]), ++count[int(n[0])], {n[1], n[2], n[3]}, n[4] != 0});
    });
    ReadEntries(row.Board, 6, 7, "隔板配置错误", [&](const std::vector<float>& n) {
        // The optional seventh value is the z of the place: "0,1,4,2,1,90,3" gives place (0,1,3),
        // size (4,2,1) and angle 90.
        plan.boards.push_back({{n[0], n[1], n.size() > 6 ? n[6] : 0}, {n[2], n[3], n[4]}, n[5]});
    });
    // If there are several valid entries, the last one wins.
    ReadEntries(row.Chain, 3, 3, "铁链子配置错误", [&](const std::vector<float>& n) { plan.chain = int(n[0]); });
    // Baskets are counted in the same map, so without this their numbers would continue those of
    // the compartments.
    count.clear();
    ReadEntries(row.ItemGroups, 3, 3, "篮子配置错误", [&](const std::vector<float>& n) {
        plan.baskets.push_back({int(n[0]), int(n[1]), int(n[2]), ++count[int(n[0])]});
    });
    return plan;
}

}  // namespace sorting
