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

/// A short movement of an element and its children, relative to their places: see content/common/clips/README.md.
struct Clip {
    enum Value { X, Y, Angle, ScaleX, ScaleY, Alpha, valueCount };

    struct Key {
        float at, value;
        Ease ease;
    };
    struct Element {
        std::string name;  ///< name of the element that moves; empty: the animated one itself
        int child = 0;     ///< in place of a name: the number of a child, from 1 on
        std::array<std::vector<Key>, valueCount> keys;

        bool Moves(Value value) const { return !keys[value].empty(); }
        /// Returns the value at this time. Without keys it is 0, or 1 for scales and alpha.
        float At(Value value, float seconds) const;
    };

    std::vector<Element> elements;
    float seconds = 0;
    bool repeats = false, stays = false;

    /// Reads a clip. Errors are logged with their line and skipped.
    static Clip FromText(std::string_view text, const std::string& file);
};

using ClipPtr = std::shared_ptr<const Clip>;

/// The clips of the content, by name. A missing clip is logged once and moves nothing.
class Clips : public Tracked, public Single<Clips> {
public:
    Clips();
    ClipPtr Get(std::string_view name);

private:
    void ForgetAll() { clips.clear(); }
    std::map<std::string, ClipPtr, std::less<>> clips;
};

}  // namespace engine
