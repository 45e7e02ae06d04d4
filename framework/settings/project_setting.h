#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <optional>

namespace framework {

/// The languages that the build offers, from "ProjectSetting.json".
struct ProjectSetting {
    int langLibrary = 0;  ///< a bit for each language
    int defaultLang = 0;

    bool VerifyLangValue() const;

    /// Logs a warning and returns nullopt if the file is missing or damaged.
    static std::optional<ProjectSetting> Load();
};
DESCRIBE(ProjectSetting, langLibrary, defaultLang)

}  // namespace framework
