#pragma once
#include "engine/ui/own_size.h"

#include <vector>

namespace engine {

/// Places the children that are shown one after the other. Across, each keeps its own place. Texts that shrink share
/// what the others leave.
class Row : public Component, public OwnSize {
public:
    Row() : OwnSize(object) {}

    float gap = 0;
    float align = .5f;  ///< share of the free room before the first

    bool SizesChildren() const override { return true; }

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void PlaceContent() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(Row, gap, align)

/// The same from top to bottom.
class Column : public Component, public OwnSize {
public:
    Column() : OwnSize(object) {}

    float gap = 0;
    float align = .5f;  ///< share of the free room below the last

    bool SizesChildren() const override { return true; }

protected:
    Vec2 Measure(Sides known, Vec2 room) const override;
    void PlaceContent() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
};
DESCRIBE(Column, gap, align)

/// Lines of cells, all as large as the largest child. In its cell each child stands at its anchor.
class Grid : public Component, public OwnSize {
public:
    Grid() : OwnSize(object) {}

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
