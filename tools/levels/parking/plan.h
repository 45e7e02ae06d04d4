#pragma once
#include "parking/parking.h"

#include <array>
#include <string>
#include <vector>

namespace levels::courtyard {
using namespace parking;

enum class Pattern { None, Mirror, Turn };

/// What a yard should be: a line of content/parking/levels/plan.csv.
struct Wish {
    int level = 0;
    std::string kind, grade;
    int width = 0, height = 0;
    std::array<int, 3> lengths{};  ///< how often cars of 3, 4 and 5 cells are tried
    std::string picture;           ///< of pictures.txt, or the how manieth of them
    Pattern pattern = Pattern::None;
    std::string edge;  ///< what it is made of
    int closed = 0;    ///< how much of it, see the plan
    int walls = 0, thing = 0, pots = 0, walkers = 0;
    int makeRoom = 0;  ///< so many cars have to
};

std::vector<Wish> ReadPlan();

}  // namespace levels::courtyard
