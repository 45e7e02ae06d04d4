#pragma once
#include "watersort/base/board/pour.h"

#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// The number of new tubes that a pour brings on an endless board: a completed tube is replaced by one, sometimes by
/// two.
enum class Arrival { None, One, Two };

/// A pour that was made. Saved as seven numbers, "0_4_2_3_0_4_0", in the order of the fields.
struct Step {
    int from = 0;
    int to = 0;
    int amount = 0;
    Colour colour = 0;
    PushWaterType type = PushWaterType::NormalPush;
    int capacity = 4;  ///< units that fit into the tube that received the water
    Arrival arrival = Arrival::None;

    bool operator==(const Step&) const = default;
};

std::string WriteStep(const Step& step);

/// Reads a saved step for a board with `tubes` tubes. Returns nullopt and logs an error if a field is missing, not a
/// number or out of range. Only the last field may be missing, because older saves lack it.
std::optional<Step> ReadStep(std::string_view text, int tubes);

}  // namespace watersort
