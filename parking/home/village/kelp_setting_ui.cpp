#include "parking/home/village/kelp_setting_ui.h"

#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/settings/global_data.h"
#include "framework/sound/audio_manager.h"
#include "parking/base/sound/sounds.h"
#include "sdk/services/sdk_extension.h"

namespace parking {

namespace {
constexpr float audible = .1f;
bool IsHeard() { return GlobalData::SoundGameVolume.Get() > audible; }
}  // namespace

void KELPSettingUI::OnCreate() {
    AddClick(Get<Button>("btnClose"), Bind<&KELPSettingUI::CloseSelf>(this));
    for (const char* name : {"openSoundObj", "closeSoundObj"})
        AddClick(Get<Button>(name), Bind<&KELPSettingUI::ToggleSound>(this));
    for (const char* name : {"openShakeObj", "closeShakeObj"})
        AddClick(Get<Button>(name), Bind<&KELPSettingUI::ToggleVibration>(this));
    AddClick(Get<Button>("btnHome"), Delegate<void()>(this, [] { GameFrameEntry::BackToGameGameMenu(); }));
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowPolicy, *Get<Button>("btnPolicy").Get());
    SDKExtension::BindFunctionBtn(SDKOpenFunction::ShowUserProtocol, *Get<Button>("btnUserProtocol").Get());
    Get("openShakeObj")->Parent()->Parent()->SetActive(SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    Show();
}

void KELPSettingUI::Show() {
    const bool isHeard = IsHeard(), isFelt = GlobalData::Vibration.Get() != 0;
    for (const auto& [name, isShown] : {std::pair{"openSoundObj", isHeard},
                                        {"closeSoundObj", !isHeard},
                                        {"openShakeObj", isFelt},
                                        {"closeShakeObj", !isFelt}})
        Get(name)->transform.SetScale(isShown ? 1 : 0);
}

void KELPSettingUI::ToggleSound() {
    AudioManager::SetGameVolume(IsHeard() ? 0.f : 1.f);
    Show();
}

void KELPSettingUI::ToggleVibration() {
    GlobalData::Vibration.Set(GlobalData::Vibration.Get() == 0);
    DataManagerPool::Instance().SaveSoon();
    Sounds::Vibrate();
    Show();
}

}  // namespace parking
