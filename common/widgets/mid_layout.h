#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"

namespace common {

enum class LayDir { Hor, Ver };
constexpr NameTable<LayDir, 2> NamesOf(LayDir) { return {{{LayDir::Hor, "Hor"}, {LayDir::Ver, "Ver"}}}; }

/// A row from the left or a column from the top, of children of one size: buttons that come and go. Either they are
/// spread over a frame of fixed size, or the frame takes the size that they need.
class MidLayoutMono : public Component, public Arranger {
public:
    LayDir layDir = LayDir::Hor;
    bool IsContentFix = true;                     ///< the size of the frame stays
    bool isFitItemW = false, isFitItemH = false;  ///< then the children are stretched, not the gaps
    float perItemW = 0, perItemH = 0;
    float horGap = 0, verGap = 0;
    float leftGap = 0, rightGap = 0, topGap = 0, downGap = 0;  ///< at the edges

    void ResetLayOut() { object.ArrangeContent(); }
    void Arrange() override;

private:
    /// The fields that count along the direction.
    struct Line {
        bool stretches;
        float &size, &gap;
        float before, after;
    };
    Line Along();
};
DESCRIBE(MidLayoutMono, layDir, IsContentFix, isFitItemW, isFitItemH, perItemW, perItemH, horGap, verGap, leftGap,
         rightGap, topGap, downGap)

}  // namespace common
