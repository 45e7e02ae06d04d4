#pragma once
#include "watersort/base/board/tube.h"

#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// Options for reading tubes from text.
///
/// A tube is written bottom first: "1/1/2/3". "#" or an empty string is an empty tube, and the first 0 ends the water.
/// In saved boards, each unit also has a flag for hidden colours: "2_0/7_1/0_0/0_0".
struct TubeFormat {
    int capacity = 4;
    int colours = 16;        ///< number of rows in WaterColorConfig
    int cycle = 0;           ///< repetition of the level, which shifts its colours by this many rows
    bool isSaved = false;    ///< saved boards have hidden flags, and their colours aren't shifted
    bool isEndless = false;  ///< the capacity of each tube is the number of its units in the text
};

/// Returns the colour that replaces `colour` in the cycle-th repetition of a level.
Colour MixColour(Colour colour, int cycle, int colours);

/// Reads a tube. Returns nullopt and logs an error if the text is malformed, has an unknown colour or is too long for
/// the tube.
std::optional<Tube> ReadTube(std::string_view text, const TubeFormat& format);
std::optional<std::vector<Tube>> ReadTubes(const std::vector<std::string>& texts, const TubeFormat& format);

/// Returns the colours of a tube as text, such as "3/5", or "#" if it is empty.
std::string WriteTube(const Tube& tube);
/// Returns a tube as text for saved boards, with a flag for hidden colours: "3_0/5_1/0_0/0_0", or "" if it is empty. On
/// endless boards empty tubes are written in full too, because capacities differ there.
std::string WriteSavedTube(const Tube& tube, bool isEndless = false);

}  // namespace watersort
