#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/component.h"

#include <string>
#include <vector>

namespace common {

/// Plays a short sound that may overlap itself, but only a few times, so that many objects together don't become loud.
class SoundMixing : public Component {
public:
    std::string sound;    ///< its name in the content
    int most = 3;         ///< how many may overlap
    float mixTime = .3f;  ///< seconds of game time for which a sound counts

    /// Returns false if too many are already playing.
    bool PlaySound();

private:
    std::vector<double> begun;
};
DESCRIBE(SoundMixing, sound, most, mixTime)

}  // namespace common
