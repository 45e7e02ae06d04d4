#pragma once
#include "engine/core/session.h"
#include "engine/motion/ease.h"

#include <array>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// A short movement of an element and of what lies in it, added to where they are: see content/common/clips/README.md.
struct Clip {
    enum Value { X, Y, Angle, ScaleX, ScaleY, Alpha, valueCount };

    struct Key {
        float at, value;
        Ease ease;
    };
    struct Element {
        std::string name;  ///< below the animated one; empty for itself
        int child = 0;     ///< instead of a name: the first is 1
        std::array<std::vector<Key>, valueCount> keys;

        bool Moves(Value value) const { return !keys[value].empty(); }
        /// What does not move is 0, and 1 for what multiplies.
        float At(Value value, float seconds) const;
    };

    std::vector<Element> elements;
    float seconds = 0;
    bool repeats = false, stays = false;

    /// What cannot be read is said with its line and left out.
    static Clip FromText(std::string_view text, const std::string& file);
};

using ClipPtr = std::shared_ptr<const Clip>;

/// The clips of the content, by name. A missing one is named once and moves nothing.
class Clips : public Tracked, public Single<Clips> {
public:
    Clips();
    ClipPtr Get(std::string_view name);

private:
    void ForgetAll() { clips.clear(); }
    std::map<std::string, ClipPtr, std::less<>> clips;
};

}  // namespace engine
