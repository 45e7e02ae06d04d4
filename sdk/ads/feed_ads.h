#pragma once
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "engine/scene/object.h"
#include "sdk/bridge/payload.h"

#include <vector>

namespace sdk {

/// Ads that the platform draws itself, in an area that a screen reserves for them.
class FeedAds : public Tracked, public Single<FeedAds> {
public:
    FeedAds();

    /// Sets the colours of the title, the button and the button's text. Red, green and blue range from 0 to 255.
    void SetInformationFlowUIColor(int titleR, int titleG, int titleB, int buttonR, int buttonG, int buttonB,
                                   int wordsR, int wordsG, int wordsB);
    /// Shows an ad and returns its id, or -1 if there is none for that scene. The holder contains the elements
    /// "afterAd", "PictureRect", "PictureMask", "FooterRect" and "SnowflakeImg".
    int ShowInformationFlowNew(Object& holder, int scene);
    /// Shows an ad and returns its id, or -1 if there is none. The holder needs only the images "PictureRect", with a
    /// text in it, and "FooterRect".
    int ShowInformationFlow(Object& holder);
    /// Removes the current ad. Does nothing if the id is -1.
    void RemoveInformationFlow(int id);

    /// Places the current ad again, to fit the new screen size.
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
