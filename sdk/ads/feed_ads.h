#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "sdk/bridge/payload.h"

#include <vector>

namespace sdk {

/// Ads that the platform itself draws, in a place that a screen keeps for them.
class FeedAds : public Tracked, public Single<FeedAds> {
public:
    FeedAds();

    /// Red, green and blue, from 0 to 255: of the title, of the button and of the words on it.
    void SetInformationFlowUIColor(int titleR, int titleG, int titleB, int buttonR, int buttonG, int buttonB,
                                   int wordsR, int wordsG, int wordsB);
    /// The number of the ad; -1 when there is none for that scene. The holder has the elements "afterAd",
    /// "PictureRect", "PictureMask", "FooterRect" and "SnowflakeImg".
    int ShowInformationFlowNew(Object& holder, int scene);
    /// The same in a plain holder: the pictures "PictureRect", with words in it, and "FooterRect".
    int ShowInformationFlow(Object& holder);
    /// Takes the present ad away, if the number is one.
    void RemoveInformationFlow(int id);

    /// The ad has to be placed anew.
    void ScreenSizeChanged();

private:
    int Place();
    void ShowParts(int status) const;
    void ShowPart(std::string_view name, bool isShown) const;
    void ShowPlainPart(std::string_view name, bool isShown) const;
    std::vector<int> PlaceOf(std::string_view part) const;
    void OnGameOver(const Payload& data);
    Task<> PlaceAgain();

    Ref<Object> holder;
    bool isPlain = false;
    int scene = 0;
    int current = -1;
    std::vector<int> titleColor{0, 0, 0}, buttonColor{0, 0, 0}, wordsColor{0, 0, 0};
    TaskScope tasks;
};

}  // namespace sdk
