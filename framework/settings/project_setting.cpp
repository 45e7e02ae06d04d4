/*
 * Reads the language settings of the build and checks their ranges in a separate step, which Load
 * doesn't run.
 */
#include "framework/settings/project_setting.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "framework/log/c_log.h"

namespace framework {

bool ProjectSetting::VerifyLangValue() const {
    if (defaultLang < 0 || defaultLang > 14) {
        CLog::Log("DefaultLang格式错误");
        return false;
    }
    // 32766 has bits 1 to 14 set, so 32768 is too large. An empty set, 0, fails too, and -1 is the
    // one negative value that passes.
    if (langLibrary == 0 || langLibrary < -1 || langLibrary > 32766) {
        CLog::Log("LangLibrary格式错误" + std::to_string(langLibrary));
        return false;
    }
    return true;
}

std::optional<ProjectSetting> ProjectSetting::Load() {
    const std::optional<std::string> text = Content::Instance().Read("ProjectSetting");
    std::string reason = "there is none";
    std::optional<ProjectSetting> setting = text ? ReadRecord<ProjectSetting>(*text, &reason) : std::nullopt;
    if (!setting) CLog::Warning("工程设置：" + reason);
    return setting;
}

}  // namespace framework
