#pragma once
#include "common/start/ab_test.h"
#include "engine/core/args.h"
#include "engine/scene/object.h"
#include "framework/language/language_type.h"

namespace common {

/// The garden from which the games are entered: either all of them, or the main game alone, and what the platform
/// offers beside them.
class CollectionMenu : public Component {
public:
    bool isOpenABTest = false;  ///< its parts stand where the player's group has them

    void ShowGameCollection(bool show);
    void ShowLange(ELangType type);
    void ShowChannelDifferences(ChannelID channel);

private:
    void Started() override;
    void ComeIn();
    void BindButtons();
    void ShareApp();
    static void AcceptProtocol();
    static void OnButton(const Args* args);
};
DESCRIBE(CollectionMenu, isOpenABTest)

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
