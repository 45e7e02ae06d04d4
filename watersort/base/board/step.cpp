/*
 * Turns a pour into numbers joined by underscores and back. Writing and reading share one field
 * order, so a change to it must be made in WriteStep(), in the table of limits and in the final
 * unpacking alike.
 */
#include "watersort/base/board/step.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"

#include <array>

namespace watersort {

std::string WriteStep(const Step& step) {
    return fmt::format("{}_{}_{}_{}_{}_{}_{}", step.from, step.to, step.amount, step.colour, int(step.type),
                       step.capacity, int(step.arrival));
}

std::optional<Step> ReadStep(std::string_view text, int tubes) {
    struct Field {
        int least, most;
        std::string_view complaint;
    };
    // Limits of each number, in the order in which WriteStep() writes them. On a board with 8
    // tubes, indices run from 0 to 7.
    const std::array<Field, 7> fields = {{
        {0, tubes - 1, "倒水管子索引解析出错："},
        {0, tubes - 1, "收水管子索引解析出错："},
        {0, Tube::maxCapacity, "操作水量解析出错："},
        {1, 255, "颜色ID解析出错："},
        {0, 1, "颜色ID解析出错："},
        {1, Tube::maxCapacity, "颜色ID解析出错："},
        {0, 2, "倒水管子索引解析出错："},
    }};

    const std::vector<std::string_view> parts = Split(text, '_');
    if (parts.size() < 6 || parts.size() > 7) {
        Console::Error("ReadOneCupStep Error：步骤解析出错：{}", text);
        return std::nullopt;
    }
    // Starts at zero, so a step with only six numbers gets Arrival::None.
    std::array<int, 7> values{};
    for (size_t i = 0; i < parts.size(); ++i) {
        // The range is checked here because the casts to enums below accept any number.
        const auto value = ParseNumber<int>(parts[i]);
        if (!value || *value < fields[i].least || *value > fields[i].most) {
            Console::Error("ReadOneCupStep Error：{}{}", fields[i].complaint, parts[i]);
            return std::nullopt;
        }
        values[i] = *value;
    }
    const auto [from, to, amount, colour, type, capacity, arrival] = values;
    return Step{from, to, amount, colour, PushWaterType(type), capacity, Arrival(arrival)};
}

}  // namespace watersort
