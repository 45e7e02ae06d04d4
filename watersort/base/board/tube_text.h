#pragma once
#include "watersort/base/board/tube.h"

#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// How tube strings are to be read.
///
/// A tube is written bottom first: "1/1/2/3". "#" or nothing is an empty tube; the first 0 ends the water. A saved
/// board says of each unit whether it is hidden: "2_0/7_1/0_0/0_0".
struct TubeFormat {
    int capacity = 4;
    int colours = 16;        ///< rows in the table of waters
    int cycle = 0;           ///< a level that comes again has its colours moved on by so many rows
    bool isSaved = false;    ///< the colours stand as they were played
    bool isEndless = false;  ///< a tube holds as many units as are written
};

/// A colour of a level that comes again for the cycle-th time.
Colour MixColour(Colour colour, int cycle, int colours);

/// None, and one line, when anything in the text is not understood, unknown or too much for the tube.
std::optional<Tube> ReadTube(std::string_view text, const TubeFormat& format);
std::optional<std::vector<Tube>> ReadTubes(const std::vector<std::string>& texts, const TubeFormat& format);

/// "3/5", or "#" for an empty tube.
std::string WriteTube(const Tube& tube);
/// "3_0/5_1/0_0/0_0", or nothing for an empty tube. On an endless board tubes have several sizes: there empty ones are
/// written out too.
std::string WriteSavedTube(const Tube& tube, bool isEndless = false);

}  // namespace watersort
