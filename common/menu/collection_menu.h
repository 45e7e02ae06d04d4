#pragma once
#include "common/start/ab_test.h"
#include "engine/core/args.h"
#include "engine/scene/object.h"
#include "framework/language/language_type.h"

namespace common {

/// The menu of the application, a garden from which the games are entered. It shows either all of them or only the main
/// game, and the functions that the platform offers.
class CollectionMenu : public Component {
public:
    bool isOpenABTest = false;  ///< whether the player's test group decides where its parts are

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

/// The widgets in front of the menu: the button for the settings and the health notice.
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
