#pragma once
#include "engine/ui/animation.h"
#include "framework/screens/screen.h"
#include "parking/parking.h"

namespace parking {

/// The screen over a numbered level: its number, help, and the buttons that lead elsewhere.
class GamePlayUI : public BaseUI {
public:
    /// Updates the level number, the offered help and the red dots. Called when a level begins.
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void ShowHelp();
    void ShowNews();
    void OnNews(const Args*) { ShowNews(); }
    void OnTouched();
    void PlayClip(std::string_view name);

    void Restart();
    void OnCovered(const Args*) { SetCovers(covers + 1); }
    void OnUncovered(const Args*) { SetCovers(covers - 1); }
    void SetCovers(int count);
    void OnDark(const Args*);
    void OnLight(const Args*);

    Ref<Object> content, btnVillage, tips, skip, challengeNews, skinNews, villageNews;
    Ref<Text> level;
    Ref<Animation> animation;
    int shownLevel = 0;
    int covers = 0;          ///< number of open FullScreenPopUps: one may open before another has closed
    bool isPlaying = false;  ///< whether the player has touched a car in this level
    Tween fading;
};

}  // namespace parking
