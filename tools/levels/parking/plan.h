#pragma once
#include "parking/parking.h"

#include <array>
#include <string>
#include <vector>

namespace levels::courtyard {
using namespace parking;

enum class Pattern { None, Mirror, Turn };

/// The plan for a yard: a line of content/parking/levels/plan.csv.
struct LevelPlan {
    int level = 0;
    std::string kind, grade;
    int width = 0, height = 0;
    std::array<int, 3> lengths{};  ///< weights of cars with 3, 4 and 5 cells
    std::string picture;           ///< name or number of a picture in pictures.txt
    Pattern pattern = Pattern::None;
    std::string edge;  ///< the material of the edge
    int closed = 0;    ///< closed parts of the edge: 1 or 2 whole sides; 3: few pieces, 4: many
    int walls = 0, thing = 0, pots = 0, walkers = 0;
    int makeRoom = 0;  ///< number of cars that have to make room
};

std::vector<LevelPlan> ReadPlan();

}  // namespace levels::courtyard
