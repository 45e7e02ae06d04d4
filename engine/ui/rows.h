#pragma once
#include "engine/ui/content_sizer.h"

#include <vector>

namespace engine {

/// Places the active children side by side. Vertically, each child keeps its own place. Texts that can shrink share the
/// width that the other children leave.
class Row : public Component, public ContentSizer {
public:
    Row() : ContentSizer(object) {}

    float gap = 0;
    float align = .5f;  ///< fraction of the free space that lies before the first child

    bool SizesChildren() const override { return true; }

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void PlaceContent() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(Row, gap, align)

/// Places the active children from top to bottom.
class Column : public Component, public ContentSizer {
public:
    Column() : ContentSizer(object) {}

    float gap = 0;
    float align = .5f;  ///< fraction of the free space that lies below the last child

    bool SizesChildren() const override { return true; }

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void PlaceContent() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(Column, gap, align)

/// Places the active children in a grid of cells, each as large as the largest child. The anchor of a child decides
/// where it lies in its cell.
class Grid : public Component, public ContentSizer {
public:
    Grid() : ContentSizer(object) {}

    uint32_t columns = 3;  ///< at least one
    Vec2 gap{0};
    Vec2 align{.5f};

    bool SizesChildren() const override { return true; }

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void PlaceContent() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    Vec2 Cell(Vec2 room) const;
    Vec2 ContentSize(Vec2 cell) const;
};
DESCRIBE(Grid, columns, gap, align)

}  // namespace engine
