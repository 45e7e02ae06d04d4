#include "sdk/host/host_overlay.h"

#include "engine/application/application.h"
#include "engine/scene/camera.h"
#include "engine/scene/template.h"
#include "engine/scene/world.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/looks.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_anim.h"
#include "framework/screens/ui_object.h"

#include <algorithm>

namespace sdk {

namespace {
constexpr float aboveAll = 1000;

Object& AddLayer(std::string name, Object& canvas) {
    Object& layer = Object::Create(std::move(name), &canvas);
    layer.transform.FillParent();
    return layer;
}
}  // namespace

HostOverlay& HostOverlay::Create() {
    Object& root = Object::Create("HostOverlay");
    World::Instance().Keep(root);
    Canvas& canvas = root.Add<Canvas>();
    canvas.layer = SortingLayer::Top;
    canvas.order = int(aboveAll);
    canvas.camera = "HostCamera";
    Camera& camera = Object::Create(canvas.camera, &root).Add<Camera>();
    camera.depth = aboveAll;
    camera.visibleLayers = 0;
    CanvasScaler& scaler = root.Add<CanvasScaler>();
    scaler.showsAll = true;
    scaler.Fit();

    HostOverlay& overlay = root.Add<HostOverlay>();
    overlay.bannerLayer = &AddLayer("Banner", root);
    overlay.pageLayer = &AddLayer("Pages", root);
    overlay.toastLayer = &AddLayer("Toasts", root);
    return overlay;
}

// ---- toasts

void HostOverlay::ShowToast(std::string_view text) {
    if (toast) toast->Destroy();  // a new toast replaces the old one
    toast = &Template::Get("ui/host/HostToast").Instantiate(toastLayer.Get());
    if (Text* message = OutletObjects(toast.Get()).GetComponen<Text>("texMessage"))
        message->SetWords(std::string(text));
    tasks.Run(&HostOverlay::FadeToast, this, toast);
}

Task<> HostOverlay::FadeToast(Ref<Object> shown) {
    constexpr double readingTime = 2.2;  // seconds
    const Ref<Object> band = OutletObjects(shown.Get()).GetObject("obj");
    if (band) FadeTo(*band.Get(), 0, .2f).From().OnRealTime();
    co_await RealSeconds(readingTime);
    co_await UIAnim(band, EUIAnim::FadeOut);
    if (shown) shown->Destroy();
}

// ---- pages

Object& HostOverlay::Open(std::string_view name) {
    Object& page = Template::Get(name).Instantiate(pageLayer.Get());
    pages.push_back({.object = &page});
    return page;
}

void HostOverlay::CloseWith(Object& page, std::string_view button, std::function<void()> then) {
    AddClick(Ref(OutletObjects(&page).GetComponen<Button>(button)),
             Delegate<void()>(this, [this, page = Ref(&page), then = std::move(then)] { Close(page, then); }));
}

void HostOverlay::Close(Ref<Object> closed, const std::function<void()>& then) {
    if (std::erase_if(pages, [&](const Page& page) { return page.object == closed; }) == 0) return;
    tasks.Run(&HostOverlay::Vanish, this, closed);
    if (then) then();
}

Task<> HostOverlay::Vanish(Ref<Object> page) {
    co_await UIAnim(page, EUIAnim::FadeOut);
    if (page) page->Destroy();
}

void HostOverlay::ShowExitDialog() {
    if (IsOpen()) return;
    Object& page = Open("ui/host/HostExitDialog");
    CloseWith(page, "btnClose");
    CloseWith(page, "btnStay");
    CloseWith(page, "btnQuit", [] { Application::Instance().Quit(); });
    FadeTo(page.Child(0), 0, .16f).From().OnRealTime();
}

// ---- pages in place of ads

void HostOverlay::ShowBanner() {
    if (!banner) banner = &Template::Get("ui/host/HostBanner").Instantiate(bannerLayer.Get());
}

void HostOverlay::HideBanner() {
    if (banner) banner->Destroy();
}

float HostOverlay::BannerShare() const {
    return Template::Get("ui/host/HostBanner").Prototype().transform.Height() / transform.Height();
}

void HostOverlay::ShowInterstitial(std::function<void()> onClosed) {
    Object& page = Open("ui/host/HostInterstitial");
    CloseWith(page, "btnClose", std::move(onClosed));
    tasks.Run(&UIAnim, Ref<Object>(&page), EUIAnim::FadeIn);
}

void HostOverlay::ShowVideo(std::function<void(bool)> onEnded) {
    Object& page = Open("ui/host/HostVideo");
    CloseWith(page, "btnClose", [onEnded] { onEnded(false); });
    CloseWith(page, "btnCollect", [onEnded] { onEnded(true); });
    tasks.Run(&UIAnim, Ref<Object>(&page), EUIAnim::FadeIn);
    tasks.Run(&HostOverlay::PlayVideo, this, Ref<Object>(&page));
}

/// The video shows a flower that opens petal by petal.
Task<> HostOverlay::PlayVideo(Ref<Object> page) {
    constexpr double secondsForPetal = .75;
    const OutletObjects outlets(page.Get());
    const Object& flower = *outlets.GetObject("objPetals");
    Text& left = *outlets.GetComponen<Text>("texLeft");
    for (Object* petal : flower.Children()) petal->SetActive(false);
    for (int i = 0, count = flower.ChildCount(); i < count; ++i) {
        left.SetWords(std::to_string(int(std::ceil((count - i) * secondsForPetal))));
        flower.Child(i).SetActive(true);
        ScaleTo(flower.Child(i), 0, .5f).From().Eased(Ease::OutBack).OnRealTime();
        co_await RealSeconds(secondsForPetal);
        if (!page) co_return;
    }
    left.object.SetActive(false);
    outlets.GetObject("btnClose")->SetActive(false);
    outlets.GetObject("btnCollect")->SetActive(true);
}

}  // namespace sdk
