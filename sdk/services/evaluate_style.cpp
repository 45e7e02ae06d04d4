#include "sdk/services/evaluate_style.h"

namespace sdk {

EvaluateStyle EvaluateStyle::Of(std::string_view parameter) {
    if (parameter == "1") return {.layout = Layout::Words, .event = "pingjia"};
    if (parameter == "2.1") return {.starsForStore = 1};
    if (parameter == "2.4") return {.starsForStore = 4};
    if (parameter == "2.51") return {.layout = Layout::Ask, .event = ""};
    return {};
}

}  // namespace sdk
