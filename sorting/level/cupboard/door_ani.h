#pragma once
#include "engine/scene/component.h"
#include "sorting/sorting.h"

#include <string>
#include <vector>

namespace sorting {

/// The doors of a closet, which turn on their hinges or slide aside.
class DoorAni : public Component {
public:
    /// Takes the doors that the closet's model has.
    void Created() override;
    void OpenDoor();
    void CloseDoor();
    /// Shut at once, without a sound.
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
