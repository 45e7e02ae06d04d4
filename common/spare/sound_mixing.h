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
    std::string sound;    ///< name of the sound in the content
    int most = 3;         ///< how many copies of the sound may overlap
    float mixTime = .3f;  ///< seconds of game time for which a sound counts as playing

    /// Returns false if too many are already playing.
    bool PlaySound();

private:
    std::vector<double> begun;
};
DESCRIBE(SoundMixing, sound, most, mixTime)

}  // namespace common
