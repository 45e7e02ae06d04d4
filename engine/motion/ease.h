#pragma once
#include "engine/core/enum_names.h"

namespace engine {

/// How a change is spread over its time: In begins slowly, Out ends slowly.
enum class Ease {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    OutQuint,
    InSine,
    OutSine,
    InOutSine,
    InExpo,
    OutExpo,
    InCirc,
    OutCirc,
    InBack,
    OutBack,
    OutBounce,
    OutElastic,
};
constexpr NameTable<Ease, 22> NamesOf(Ease) {
    return {{{Ease::Linear, "Linear"},         {Ease::InQuad, "InQuad"},       {Ease::OutQuad, "OutQuad"},
             {Ease::InOutQuad, "InOutQuad"},   {Ease::InCubic, "InCubic"},     {Ease::OutCubic, "OutCubic"},
             {Ease::InOutCubic, "InOutCubic"}, {Ease::InQuart, "InQuart"},     {Ease::OutQuart, "OutQuart"},
             {Ease::InOutQuart, "InOutQuart"}, {Ease::OutQuint, "OutQuint"},   {Ease::InSine, "InSine"},
             {Ease::OutSine, "OutSine"},       {Ease::InOutSine, "InOutSine"}, {Ease::InExpo, "InExpo"},
             {Ease::OutExpo, "OutExpo"},       {Ease::InCirc, "InCirc"},       {Ease::OutCirc, "OutCirc"},
             {Ease::InBack, "InBack"},         {Ease::OutBack, "OutBack"},     {Ease::OutBounce, "OutBounce"},
             {Ease::OutElastic, "OutElastic"}}};
}

/// Maps elapsed time to progress, both from 0 to 1. Exact at both ends.
float Eased(Ease ease, float share);

}  // namespace engine
