#pragma once
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/base/board/tube.h"
#include "watersort/extras/sticks/ball_move_reader.h"

namespace watersort {

/// A bead. Size and angle differ a little from bead to bead, so that they look handmade.
class PickItem : public BaseItem {
public:
    void SetData(const Unit& unit);
    Colour ColorId() const { return colorId; }
    /// Switches between the normal image of the bead and the one for a finished stick.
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
