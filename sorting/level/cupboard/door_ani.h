#pragma once
#include "engine/scene/component.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// The doors of a closet, which turn on their hinges or slide aside.
class DoorAni : public Component {
public:
    /// Finds the doors in the closet's model.
    void Created() override;
    void OpenDoor();
    void CloseDoor();
    /// Closes the doors at once and without a sound.
    void Refresh();
    bool IsOpen() const { return isOpen; }

private:
    struct Door {
        Ref<Object> leaf;
        Vec3 shut, openMove, openTurn;
    };
    std::vector<Door> doors;
    bool slides = false, isOpen = false;
};

}  // namespace sorting
