#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

namespace common {

/// The garden from which the games are entered: either all of them, or the main game alone, and what the platform
/// offers beside them.
class CollectionMenu : public Component {
public:
    void ShowGameCollection(bool show);

private:
    void Started() override;
    void ComeIn();
    void BindButtons();
    void ShareApp();
    static void AcceptProtocol();
};
DESCRIBE(CollectionMenu)

/// What lies over the garden: the way to the settings, and the health notice.
class CollectionMenuUI : public Component {
public:
    bool isShowAntiAddiction = false;

private:
    void Started() override;
    void Disabled() override;
    void ShowSettings();
    void ShowAntiAddiction();
};
DESCRIBE(CollectionMenuUI, isShowAntiAddiction)

}  // namespace common
