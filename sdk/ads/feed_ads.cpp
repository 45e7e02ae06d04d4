#include "sdk/ads/feed_ads.h"

#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/log/c_log.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"

#include <cmath>

namespace sdk {

namespace {
constexpr int adId = 99, plainScene = 2;
constexpr int gameOverOnly = 3;  ///< result that removes the ad and leaves only the game's own picture

/// The visible parts of the holder, for each ad status that the platform returns.
struct Parts {
    bool picture, mask, footer, afterAd;
};
constexpr Parts partsByStatus[] = {
    {true, false, false, false},
    {false, true, false, false},
    {false, true, true, false},
    {true, false, true, true},
};

/// Truncates to whole pixels, but tolerates rounding errors of up to 0.01 pixels.
int Pixels(float length) { return int(length + std::copysign(.01f, length)); }
}  // namespace

FeedAds::FeedAds() { PlatformAnswers::Listen("requestGameOverBigAdsCallback", Bind<&FeedAds::OnGameOver>(this)); }

void FeedAds::SetInformationFlowUIColor(int titleR, int titleG, int titleB, int buttonR, int buttonG, int buttonB,
                                        int wordsR, int wordsG, int wordsB) {
    titleColor = {titleR, titleG, titleB};
    buttonColor = {buttonR, buttonG, buttonB};
    wordsColor = {wordsR, wordsG, wordsB};
}

int FeedAds::ShowInformationFlowNew(Object& newHolder, int newScene) {
    holder = &newHolder;
    scene = newScene;
    isPlain = false;
    return Place();
}

int FeedAds::ShowInformationFlow(Object& newHolder) {
    holder = &newHolder;
    scene = plainScene;
    isPlain = true;
    if (Object* picture = holder->Find("PictureRect"); picture && !picture->Find("PictureMask")) {
        Image& mask = Object::Create("PictureMask", picture).Add<Image>();
        mask.transform.FillParent();
    }
    return Place();
}

int FeedAds::Place() {
    ShowPart("afterAd", false);
    ShowPart("SnowflakeImg", false);
    const int status = AdsOperations::GetAdsStatusStatic(scene, adId);
    ShowParts(status);
    if (status == 0) return -1;

    const std::vector<int> root = PlaceOf("");
    std::vector<int> picture = PlaceOf("PictureRect"), footer = PlaceOf("FooterRect");
    for (std::vector<int>* part : {&picture, &footer})
        for (int axis : {0, 1}) (*part)[axis] -= root[axis];
    return current =
               AdsOperations::ShowAdsStatic(scene, adId, root, picture, footer, titleColor, buttonColor, wordsColor);
}

void FeedAds::ShowPart(std::string_view name, bool isShown) const {
    if (isPlain && name != "PictureMask" && name != "SnowflakeImg") return ShowPlainPart(name, isShown);
    if (Object* part = holder ? holder->FindBelow(name) : nullptr) part->SetActive(isShown);
}

/// Hides only the images, because the mask is a child of the picture. "afterAd" is the text in the picture.
void FeedAds::ShowPlainPart(std::string_view name, bool isShown) const {
    const bool isWords = name == "afterAd";
    Object* part = holder ? holder->Find(isWords ? "PictureRect" : name) : nullptr;
    if (!part) return;
    if (isWords) {
        if (Text* words = part->GetFirst<Text>()) words->SetEnabled(isShown);
    } else if (Image* image = part->Get<Image>()) {
        image->SetEnabled(isShown);
    }
}

void FeedAds::ShowParts(int status) const {
    if (status < 0 || status >= int(std::size(partsByStatus))) return;
    const Parts& parts = partsByStatus[status];
    ShowPart("PictureRect", parts.picture);
    ShowPart("PictureMask", parts.mask);
    ShowPart("FooterRect", parts.footer);
    ShowPart("afterAd", parts.afterAd);
}

/// Returns left, top, width and height of a part in pixels, from the upper left of the screen. An empty name stands for
/// the holder itself.
std::vector<int> FeedAds::PlaceOf(std::string_view part) const {
    const Object* object = part.empty() ? holder.Get() : holder->FindBelow(part);
    if (!object) return {0, 0, 0, 0};
    const Rect rect = object->transform.Rect();
    const Vec2 low = Canvas::ToScreen(*object, rect.min), high = Canvas::ToScreen(*object, rect.Max());
    return {Pixels(low.x), Pixels(float(Window::Instance().Height()) - high.y), Pixels(high.x - low.x),
            Pixels(high.y - low.y)};
}

void FeedAds::RemoveInformationFlow(int id) {
    if (id < 0 || current < 0) return;
    AdsOperations::RemoveAdsWidgetStatic(std::exchange(current, -1));
}

void FeedAds::OnGameOver(const Payload& data) {
    if (current < 0) return PlatformAnswers::Reject("requestGameOverBigAdsCallback", "no ad is shown");
    if (data.Number("result") != gameOverOnly) return ShowPart("SnowflakeImg", false);
    ShowParts(0);
    AdsOperations::RemoveAdsWidgetStatic(current);
}

void FeedAds::ScreenSizeChanged() {
    if (current >= 0 && holder) tasks.Run(&FeedAds::PlaceAgain, this);
}

Task<> FeedAds::PlaceAgain() {
    co_await Seconds(.2);
    if (current < 0) co_return;  // the ad was removed in the meantime
    RemoveInformationFlow(current);
    if (holder) Place();
}

}  // namespace sdk
