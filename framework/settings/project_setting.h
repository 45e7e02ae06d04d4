#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <optional>

namespace framework {

/// The languages that the build offers, from "ProjectSetting.json".
struct ProjectSetting {
    int langLibrary = 0;  ///< a bit for each language, see LibraryOf()
    int defaultLang = 0;

    bool VerifyLangValue() const;

    /// Reads the file. Logs a warning and returns nullopt if it is missing or damaged.
    static std::optional<ProjectSetting> Load();
};
DESCRIBE(ProjectSetting, langLibrary, defaultLang)

}  // namespace framework
