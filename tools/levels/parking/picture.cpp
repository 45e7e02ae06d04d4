/*
 * Builds yards whose cars form a picture, where each sign in the text marks the cells for cars of
 * certain colours. LayOutPicture looks up the picture once, has Draw fill it at random many times
 * and keeps the attempt with the best score among those that can be won. Colours come last and
 * just for the winner: until then a list parallel to the cars holds the letters each car may take.
 */
#include "tools/levels/parking/picture.h"

#include "engine/core/strings.h"
#include "parking/base/yard/solver.h"
#include "tools/levels/parking/paint.h"
#include "tools/levels/parking/rating.h"
#include "tools/levels/parking/yard_file.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <set>
#include <stdexcept>

namespace levels::courtyard {

namespace {

using Lines = std::vector<std::string>;
constexpr std::string_view letters = "TRYGVPOW";  ///< a letter for each car colour, in the order of their numbers
// These signs leave a choice of two colours for each car: a car on 'r' becomes R or P, number 1 or
// 5.
const std::map<char, std::string> mixed = {{'r', "RP"}, {'y', "YO"}, {'g', "GT"}, {'v', "VP"}};

struct Picture {
    std::string name;
    Lines lines;
};

std::vector<Picture> ReadPictures() {
    std::ifstream file(yardFolder / "pictures.txt");
    std::vector<Picture> pictures;
    for (std::string line; std::getline(file, line);) {
        // The name is the heading without its first and last character, so nothing may follow the
        // bracket. Empty lines are skipped, and lines before the first heading are ignored.
        if (line.starts_with('['))
            pictures.push_back({line.substr(1, line.size() - 2), {}});
        else if (!pictures.empty() && !line.empty())
            pictures.back().lines.push_back(line);
    }
    return pictures;
}

/// Finds a picture by its name or number. Numbers after the last picture repeat them from the first; the result is then
/// true, and cars fill the rest of the yard.
std::pair<Lines, bool> FindPicture(const std::string& wanted) {
    static const std::vector<Picture> pictures = ReadPictures();
    const auto number = engine::ParseNumber<size_t>(wanted);
    std::vector<const Picture*> numbered;
    for (const Picture& picture : pictures) {
        if (picture.name == wanted) return {picture.lines, false};
        // Pictures whose names begin with "first" can be had by name but have no number.
        if (!picture.name.starts_with("first")) numbered.push_back(&picture);
    }
    if (!number || numbered.empty()) throw std::runtime_error("there is no picture called " + wanted);
    // Numbers start at 0. With 10 numbered pictures, "3" is the fourth one, and "13" is the fourth
    // one again with the rest of the yard filled.
    return {numbered[*number % numbered.size()]->lines, *number >= numbered.size()};
}

/// Returns a yard in which only the cells with this letter are free.
Yard RoomFor(char letter, const Lines& lines, int width) {
    // Everything else becomes a wall, including the cells that a short line lacks, which keeps
    // cars inside the area of their sign.
    Yard yard(width, int(lines.size()));
    for (int y = 0; y < yard.Height(); ++y)
        for (int x = 0; x < width; ++x)
            if (x >= int(lines[size_t(y)].size()) || lines[size_t(y)][size_t(x)] != letter) yard.AddWall({x, y});
    return yard;
}

int CellsWithCars(const Layout& layout) {
    int cells = 0;
    for (const Layout::Car& car : layout.cars) cells += 2 * car.place.length;
    return cells;
}

/// The result of one attempt. `colours` has the letters of the possible colours for each car.
struct Drawn {
    Layout layout;
    Lines colours;
    int cells = 0;  ///< cells of the picture that are covered by cars
};

Drawn Draw(const LevelPlan& plan, const Lines& lines, bool isFull, Dice& dice) {
    const int width = int(std::ranges::max(lines, {}, &std::string::size).size()), height = int(lines.size());
    Drawn drawn{Layout(width, height), {}};
    Layout& layout = drawn.layout;
    // The set is sorted, so the signs get their cars in the same order in every attempt, whatever
    // their place in the picture.
    std::set<char> signs;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < int(lines[size_t(y)].size()); ++x) {
            const char sign = lines[size_t(y)][size_t(x)];
            if (sign == '#') layout.AddWalls({{x, y}}, layout.edge);
            if (sign == '*') layout.AddThing(1, {x, y});
            if (sign == '2' || sign == '3') layout.AddThing(sign - '0', {x, y});
            if (letters.find(sign) != letters.npos || mixed.contains(sign)) signs.insert(sign);
        }
    // Resizing gives the colours to new entries and leaves old ones alone, so this has to run
    // right after each Park. If 4 cars have entries and Park adds 3, just those 3 get these
    // colours.
    const auto nameColours = [&](const std::string& colours) { drawn.colours.resize(layout.cars.size(), colours); };
    for (const char sign : signs) {
        const Pattern pattern = dice.Share() < .7 ? Pattern::Mirror : Pattern::None;
        layout.Park(plan.lengths, 0, pattern, RoomFor(sign, lines, width), dice);
        nameColours(mixed.contains(sign) ? mixed.at(sign) : std::string(1, sign));
    }
    // Has to be counted before the rest of the yard is filled, or those cars would pass for parts
    // of the picture.
    drawn.cells = CellsWithCars(layout);
    if (isFull) {
        const std::string around = "WVPG";  // the rest of the yard gets the first of these that the picture lacks
        std::string used;
        for (const std::string& line : lines) used += line;
        for (const std::string& colour : drawn.colours) used += colour;
        layout.Park(plan.lengths, .02, Pattern::None, Yard(width, height), dice);
        // A picture with W and V gets P around it. If all four are in use, the index is cut to the
        // last one, G.
        nameColours({around[std::min(around.find_first_not_of(used), around.size() - 1)]});
    }
    return drawn;
}

// Counts just the neighbours that already have a colour. A car with one letter gets that colour in
// any case; one with two letters gets the one that fewer neighbours have.
void Paint(Layout& layout, const Lines& colours, Dice& dice) {
    for (size_t i = 0; i < layout.cars.size(); ++i) {
        std::vector<int> taken, possible;
        for (size_t j = 0; j < i; ++j)
            if (AreNear(layout.cars[i].place, layout.cars[j].place)) taken.push_back(layout.cars[j].colour);
        for (const char letter : colours[i]) possible.push_back(int(letters.find(letter)));
        layout.cars[i].colour = LeastTaken(possible, taken, dice);
    }
}

}  // namespace

Layout LayOutPicture(const LevelPlan& plan, Dice& dice) {
    constexpr int tries = 400;
    const auto [lines, isFull] = FindPicture(plan.picture);
    std::optional<Drawn> best;
    double bestScore = 0;
    for (int i = 0; i < tries; ++i) {
        Drawn drawn = Draw(plan, lines, isFull, dice);
        const Yard yard = drawn.layout.Cells();
        if (Solve(yard, 0).empty()) continue;
        // A cell of the picture counts four times, three here and once among all cells; a car
        // elsewhere counts once per cell, and the search adds at most 6. With 40 picture cells, 60
        // cells in all and a search of 2.5 the score is 182.5.
        const double score = 3 * drawn.cells + CellsWithCars(drawn.layout) + std::min(6., Search(yard));
        if (best && score <= bestScore) continue;
        best = std::move(drawn);
        bestScore = score;
    }
    if (!best) throw std::runtime_error("found no yard that can be won for the picture " + plan.picture);
    Paint(best->layout, best->colours, dice);
    return std::move(best->layout);
}

}  // namespace levels::courtyard
