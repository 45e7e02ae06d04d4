#pragma once
#include "watersort/base/board/tube_text.h"

#include <ostream>

namespace watersort {

/// Prints a tube in failed tests as it is written in saves, with a flag for hidden colours: "3_0/5_1/0_0/0_0".
inline void PrintTo(const Tube& tube, std::ostream* out) { *out << WriteSavedTube(tube, true); }

}  // namespace watersort
