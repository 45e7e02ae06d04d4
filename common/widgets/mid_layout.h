#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"

namespace common {

enum class LayDir { Hor, Ver };
constexpr NameTable<LayDir, 2> NamesOf(LayDir) { return {{{LayDir::Hor, "Hor"}, {LayDir::Ver, "Ver"}}}; }

/// Arranges children of one size in a row from the left or a column from the top, for example buttons that come and go.
/// Either the children are spread over an object of fixed size, or the object takes the size that they need.
class MidLayoutMono : public Component, public Arranger {
public:
    LayDir layDir = LayDir::Hor;
    bool IsContentFix = true;                     ///< if false, the object takes the size of its content
    bool isFitItemW = false, isFitItemH = false;  ///< with IsContentFix: stretches the children instead of the gaps
    float perItemW = 0, perItemH = 0;
    float horGap = 0, verGap = 0;
    float leftGap = 0, rightGap = 0, topGap = 0, downGap = 0;  ///< space at the edges of the object

    void ResetLayOut() { object.ArrangeContent(); }
    void Arrange() override;

private:
    /// The fields that apply to the layout's direction.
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
