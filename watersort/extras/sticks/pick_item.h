#pragma once
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/base/board/tube.h"
#include "watersort/extras/sticks/ball_move_reader.h"

namespace watersort {

/// A bead. It is drawn a little differently each time, as handmade ones are.
class PickItem : public BaseItem {
public:
    void SetData(const Unit& unit);
    Colour ColorId() const { return colorId; }
    /// The beads of a finished stick turn into something else.
    void SetSpriteCom(bool isCompleted);

    BallMoveReader& Way() const { return *moveReader.Get(); }

private:
    void InitializeComponent() override;

    Colour colorId = 0;
    Ref<Image> img;
    Ref<Object> imgMask;
    Ref<BallMoveReader> moveReader;
};

}  // namespace watersort
