#pragma once
#include "watersort/base/board/pour.h"

#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// What a pour brings about on an endless board: a completed tube makes room for one new tube, sometimes for two.
enum class Arrival { None, One, Two };

/// A pour that was made. Saved as seven numbers, "0_4_2_3_0_4_0", in the order of the fields.
struct Step {
    int from = 0;
    int to = 0;
    int amount = 0;
    Colour colour = 0;
    PushWaterType type = PushWaterType::NormalPush;
    int capacity = 4;  ///< of the tube that received
    Arrival arrival = Arrival::None;

    bool operator==(const Step&) const = default;
};

std::string WriteStep(const Step& step);

/// None, and one line, when a field is missing, no number or out of its range. Older saves lack the last field.
std::optional<Step> ReadStep(std::string_view text, int tubes);

}  // namespace watersort
