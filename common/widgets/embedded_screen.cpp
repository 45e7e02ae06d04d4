#include "common/widgets/embedded_screen.h"

namespace common {

// Does nothing if the argument is null or the screen has no scene object.
void MoveIntoHost(BaseUI& screen) {
    Object* host = screen.GetArg<Object*>(0);
    if (!host || !screen.sceneObject) return;
    screen.sceneObject->PutInto(*host);
    screen.sceneObject->transform.FillParent();
}

}  // namespace common
