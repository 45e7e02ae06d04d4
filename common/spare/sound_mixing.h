#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/component.h"

#include <string>
#include <vector>

namespace common {

/// Lets a short sound overlap itself, but only so often: what many things make together doesn't grow loud.
class SoundMixing : public Component {
public:
    std::string sound;    ///< its name in the content
    int most = 3;         ///< at once
    float mixTime = .3f;  ///< seconds of game time for which each of them counts

    /// False when there are as many already.
    bool PlaySound();

private:
    std::vector<double> begun;
};
DESCRIBE(SoundMixing, sound, most, mixTime)

}  // namespace common
