#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "framework/language/ui_lang.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// Words that one variant of the game has of its own, in place of those of the language.
class ApplicationLang : public Component, public IUILang {
public:
    std::string langKey, applicationContent;
    bool isFormatLang = false;  ///< a screen fills in values and shows it

    std::string GetFormatStr() const;
    void Refresh() override;

private:
    void Enabled() override { Refresh(); }
};
DESCRIBE(ApplicationLang, langKey, applicationContent, isFormatLang)

}  // namespace watersort
