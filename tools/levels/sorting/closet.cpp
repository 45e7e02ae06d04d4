/*
 * Reads closets and their solutions from two text files, one line for each level, and writes them
 * back in the same form. ReadLines takes a file apart, and ReadCloset and ReadTaps turn the parts
 * into values; Save goes the other way through the two Write functions. Both directions must
 * change together, otherwise saved files can't be read again. Compartment names aren't stored with
 * the rows but follow from them, and the locked compartment, placed things and taps refer to these
 * names.
 */
#include "tools/levels/sorting/closet.h"

#include "engine/core/strings.h"
#include "engine/platform/files.h"
#include "tools/levels/games.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <numeric>
#include <stdexcept>

namespace levels::shed {

using engine::Split;
using engine::Trim;

namespace {

const std::filesystem::path closetFile = levelFolder / "closets.txt", solutionFile = levelFolder / "solutions.txt";

// ---- reading

int Number(std::string_view text) { return levels::Number(std::string(Trim(text))); }

/// Calls read(parts) for each line, split at its semicolons.
template <class Read>
void ReadLines(const std::filesystem::path& path, const Read& read) {
    // The parts are views into this text, which ends with the function, so read has to copy
    // whatever it keeps.
    const auto text = engine::Files::Read(path);
    if (!text) throw std::runtime_error("can't read " + path.string());
    for (const std::string_view line : Split(*text, '\n')) {
        if (line.empty() || line.front() == '#') continue;
        std::vector<std::string_view> parts = Split(line, ';');
        for (std::string_view& part : parts) part = Trim(part);
        try {
            read(parts);
        } catch (const std::exception& error) {
            // The line is added because an error such as a missing part, thrown by at(), doesn't
            // tell which line it came from.
            throw std::runtime_error(fmt::format("{}: {}: {}", path.string(), error.what(), line));
        }
    }
}

// "1001+1002 | 1003" gives two columns, the first a pile with 1001 at the bottom.
std::vector<Closet::Column> ReadRow(std::string_view text) {
    std::vector<Closet::Column> row;
    for (const std::string_view column : Split(text, '|')) {
        row.emplace_back();
        for (const std::string_view kind : Split(column, '+')) row.back().push_back(&FindKind(Number(kind)));
    }
    return row;
}

/// "gloves in 1042_1 at 1 0 0"
Closet::Placed ReadPlaced(std::string_view text) {
    // The words at positions 1 and 3 only separate the others and aren't tested. A missing word
    // makes at() throw.
    const auto words = Split(Trim(text), ' ');
    return {&FindThing(words.at(0)),
            std::string(words.at(2)),
            {Number(words.at(4)), Number(words.at(5)), Number(words.at(6))}};
}

Closet ReadCloset(const std::vector<std::string_view>& parts) {
    Closet closet;
    closet.level = Number(parts.at(0));
    closet.grade = parts.at(1);
    closet.shape = Number(parts.at(2));
    for (const std::string_view row : Split(parts.at(3), '/')) closet.rows.push_back(ReadRow(row));
    for (const std::string_view basket : Split(parts.at(4), ',')) {
        const auto words = Split(Trim(basket), ' ');
        closet.baskets.push_back({&FindThing(words.at(0)), Number(words.at(1))});
    }
    constexpr std::string_view locked = "locked ";
    // The first five parts are required. Those after them may come in any order and are told apart
    // by how they start.
    for (size_t i = 5; i < parts.size(); ++i) {
        if (parts[i].starts_with(locked)) {
            closet.spare = parts[i].substr(locked.size());
        } else {
            for (const std::string_view placed : Split(parts[i], ',')) closet.placed.push_back(ReadPlaced(placed));
        }
    }
    return closet;
}

/// "1001_1 pot 1,4 3,4": a compartment, a thing and the columns that are tapped.
std::vector<Tap> ReadTaps(const std::vector<std::string_view>& parts) {
    // The example gives two taps for the pot, one at x 1, z 4 and one at x 3, z 4. Part 0 is the
    // level. words[0] and words[1] need no test, because the inner loop runs only when there is a
    // third word.
    std::vector<Tap> taps;
    for (size_t i = 1; i < parts.size(); ++i) {
        const auto words = Split(parts[i], ' ');
        for (size_t k = 2; k < words.size(); ++k) {
            const auto column = Split(words[k], ',');
            taps.push_back({&FindThing(words[1]), std::string(words[0]), Number(column.at(0)), Number(column.at(1))});
        }
    }
    return taps;
}

// ---- writing

template <class List, class Write>
std::string Join(const List& list, std::string_view separator, const Write& write) {
    std::vector<std::string> texts;
    for (const auto& each : list) texts.push_back(write(each));
    return fmt::format("{}", fmt::join(texts, separator));
}

std::string WriteRow(const std::vector<Closet::Column>& row) {
    const auto writeKind = [](const Kind* kind) { return std::to_string(kind->id); };
    return Join(row, " | ", [&](const Closet::Column& column) { return Join(column, "+", writeKind); });
}

std::string Write(const Closet& closet) {
    std::string line = fmt::format(
        "{} ; {} ; {} ; {} ; {}", closet.level, closet.grade, closet.shape, Join(closet.rows, " / ", WriteRow),
        Join(closet.baskets, ", ", [](auto& basket) { return fmt::format("{} {}", basket.thing->key, basket.count); }));
    if (!closet.spare.empty()) line += " ; locked " + closet.spare;
    if (!closet.placed.empty())
        line += " ; " + Join(closet.placed, ", ", [](const Closet::Placed& placed) {
                    const auto& [thing, compartment, at] = placed;
                    return fmt::format("{} in {} at {} {} {}", thing->key, compartment, at.x, at.y, at.z);
                });
    return line;
}

std::string Write(int level, const std::vector<Tap>& taps) {
    std::string line = std::to_string(level), last;
    for (const Tap& tap : taps) {
        const std::string group = fmt::format(" ; {} {}", tap.compartment, tap.thing->key);
        // Only neighbouring taps share a group, because their order counts. A pot in one
        // compartment, a lid in another and a pot in the first again make three groups.
        if (group != last) line += group;
        line += fmt::format(" {},{}", tap.x, tap.z);
        last = group;
    }
    return line;
}

}  // namespace

// Equal kinds are numbered from 1 through the whole closet, in the order of the rows: 1001, 1002
// and 1001 become 1001_1, 1002_1 and 1001_2. Reordering rows therefore changes what the stored
// names refer to.
std::vector<Closet::Compartment> Closet::Compartments() const {
    std::vector<Compartment> compartments;
    std::map<int, int> count;
    for (const auto& row : rows)
        for (const Column& column : row)
            for (const Kind* kind : column)
                compartments.push_back({fmt::format("{}_{}", kind->id, ++count[kind->id]), kind});
    return compartments;
}

// Placed things aren't added: a sleeper stays where it is, and the others already count in their
// baskets.
int Closet::CountThings() const {
    return std::accumulate(baskets.begin(), baskets.end(), 0, [](int sum, auto& basket) { return sum + basket.count; });
}

Closets ReadClosets() {
    Closets closets;
    ReadLines(closetFile, [&](const auto& parts) {
        Closet closet = ReadCloset(parts);
        // If a level occurs twice, its last line wins.
        closets[closet.level] = std::move(closet);
    });
    return closets;
}

Solutions ReadSolutions() {
    Solutions solutions;
    ReadLines(solutionFile, [&](const auto& parts) { solutions[Number(parts.at(0))] = ReadTaps(parts); });
    return solutions;
}

// The header lines start with # so that ReadLines skips them. Both files are written anew from the
// maps, sorted by level, so other comment lines in them don't survive.
void Save(const Closets& closets, const Solutions& solutions) {
    std::string text =
        "# One closet a line: level ; grade ; closet ; rows from the foot up, columns split by |, piles by + ; baskets "
        "; "
        "what is special.\n";
    for (const auto& [level, closet] : closets) text += Write(closet) + "\n";
    std::string ways =
        "# A way to put everything in place: level ; compartment thing column,row ... (one tap each, in this order)\n";
    for (const auto& [level, taps] : solutions) ways += Write(level, taps) + "\n";
    // Both texts are complete before the first file is touched, and the solutions aren't written
    // if writing the closets fails.
    if (!engine::Files::Write(closetFile, text) || !engine::Files::Write(solutionFile, ways))
        throw std::runtime_error("can't write the closets");
}

}  // namespace levels::shed
