#include "common/widgets/anti_addiction.h"

#include "framework/language/game_frame_lang.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "sdk/bridge/operations.h"

#include <utility>

namespace common {

namespace {
constexpr std::string_view ageAdvice = "本游戏适合8周岁(含)以上的用户使用，为了您的健康，请合理控制游戏时间。";

/// State of the notice in this run of the application.
struct Notice : Single<Notice> {
    bool isShown = false, isClosed = false;
};

std::string UsualText() {
    std::string text(GameFrameLang::Get(GameFrameLangKey::AntiAddictionTips));
    if (AppUserOperations::GetUnderAgeLimitLevelStatic() == 0) text += ageAdvice;
    return text;
}
}  // namespace

void AntiAddiction::Created() { object.SetActive(Notice::Instance().isShown && !Notice::Instance().isClosed); }

void AntiAddiction::InitAntiAddiction(Object& parent, Rect screen, bool isTop, float offsetY) {
    constexpr float stripHeight = 50;
    if (Notice::Instance().isShown) return;
    object.SetParent(&parent);
    // The strip also covers the space that screens leave free for a notch.
    const AppSetting& setting = AppSetting::Instance();
    width = screen.size.x + (setting.IsBangs && !setting.IsPortrait ? 2 * setting.BangsPixel : 0);
    transform.SetScale(1);
    transform.SetWidth(width);
    transform.SetAnchoredPosition({0, isTop ? offsetY : stripHeight - screen.size.y - offsetY});
}

void AntiAddiction::ShowAntiAddiction(std::string_view color, std::string_view text) {
    constexpr int publicPage = 2;  // with this version the platform shows the notice on a page of its own
    if (std::exchange(Notice::Instance().isShown, true)) return CLog::GFDefaultLog("已经显示过防沉迷提示了");
    if (SDKToolOperations::GetAppInfoPageVersion() == publicPage)
        return CLog::GFDefaultLog("显示防沉迷失败----启用公共信息页");
    if (!LangModule::CheckIsChinaPhone() || !AntiAddictionTxt) return;
    AntiAddictionTxt->SetWords(text.empty() ? UsualText() : std::string(text));
    AntiAddictionTxt->SetColor(Color::Parse(color).value_or(Color{1, 1, 1, 1}));
    object.SetActive(true);
    tasks.Run(&AntiAddiction::Run, this);
}

Task<> AntiAddiction::Run() {
    constexpr float seconds = 20;
    co_await NextFrame();  // until the text object is as wide as its text
    Object& text = AntiAddictionTxt->object;
    scrolling = MoveTo(text, {-text.transform.Width() - width, 0}, seconds).Eased(Ease::Linear).Restart();
}

void AntiAddiction::CloseAntiAddiction() {
    if (!Notice::Instance().isShown || std::exchange(Notice::Instance().isClosed, true)) return;
    KillTween(scrolling);
    object.SetActive(false);
}

}  // namespace common
