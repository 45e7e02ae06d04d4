/*
 * Converts tubes between text and units, for level tables as well as saved boards. ReadTube()
 * settles the capacity first and then adds units until the water ends, the tube overflows or a
 * token is invalid. Any refusal is logged and makes the whole list of tubes fail.
 */
#include "watersort/base/board/tube_text.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"

namespace watersort {

namespace {
std::optional<Unit> ReadUnit(std::string_view token, const TubeFormat& format) {
    const size_t line = format.isSaved ? token.find('_') : std::string_view::npos;
    const auto colour = ParseNumber<int>(token.substr(0, line));
    // A saved unit without a flag counts as visible.
    const auto hidden = line == std::string_view::npos ? 0 : ParseNumber<int>(token.substr(line + 1));
    if (!colour || *colour < 1 || *colour > format.colours || !hidden || *hidden < 0 || *hidden > 1)
        return std::nullopt;
    return Unit{format.isSaved ? *colour : MixColour(*colour, format.cycle, format.colours), *hidden == 1};
}

// Returns nullopt_t, so that a caller can log and fail in one return statement.
std::nullopt_t Refuse(std::string_view part) {
    Console::Error("Error:水量数值{}解析错误!!", part);
    return std::nullopt;
}
}  // namespace

Colour MixColour(Colour colour, int cycle, int colours) {
    // Colours start at 1, so a remainder of 0 stands for the last one. With 16 colours and cycle
    // 2, 14 becomes 16 and 15 becomes 1.
    const Colour mixed = (colour + cycle) % colours;
    return mixed == 0 ? colours : mixed;
}

std::optional<Tube> ReadTube(std::string_view text, const TubeFormat& format) {
    Tube tube{format.capacity, {}};
    const std::vector<std::string_view> tokens = Split(text, '/');
    // Zeros count too: "1/2/0/0" has capacity 4. A single token, such as "#", says nothing about
    // the size and keeps the capacity of the format.
    if (format.isEndless && tokens.size() > 1) tube.capacity = int(tokens.size());
    if (tube.capacity < 1 || tube.capacity > Tube::maxCapacity) return Refuse(text);
    if (text.starts_with('#')) return tube;

    for (const std::string_view token : tokens) {
        if (token.starts_with('0') || text.empty()) break;
        const auto unit = ReadUnit(token, format);
        if (!unit && format.isSaved) return Refuse(fmt::format("{}->{}", token.substr(0, token.find('_')), token));
        if (!unit) return Refuse(token);
        // Checked after the test for 0, so "1/1/1/1/0" still fits a capacity of 4, while a fifth
        // unit is refused.
        if (tube.IsFull()) return Refuse(text);
        tube.units.push_back(*unit);
    }
    return tube;
}

std::optional<std::vector<Tube>> ReadTubes(const std::vector<std::string>& texts, const TubeFormat& format) {
    std::vector<Tube> tubes;
    for (const std::string& text : texts) {
        auto tube = ReadTube(text, format);
        if (!tube) return std::nullopt;
        tubes.push_back(std::move(*tube));
    }
    return tubes;
}

std::string WriteTube(const Tube& tube) {
    if (tube.IsEmpty()) return "#";
    std::string text;
    for (const Unit& unit : tube.units) text += fmt::format("{}{}", text.empty() ? "" : "/", unit.colour);
    return text;
}

std::string WriteSavedTube(const Tube& tube, bool isEndless) {
    if (tube.IsEmpty() && !isEndless) return {};
    std::string text;
    // Writes free slots as "0_0", from which ReadTube() recovers the capacity on endless boards:
    // one unit in a tube of three gives "5_0/0_0/0_0".
    for (int slot = 0; slot < tube.capacity; ++slot) {
        const Unit unit = slot < tube.Count() ? tube.units[slot] : Unit{};
        text += fmt::format("{}{}_{}", slot ? "/" : "", unit.colour, int(unit.isHidden));
    }
    return text;
}

}  // namespace watersort
