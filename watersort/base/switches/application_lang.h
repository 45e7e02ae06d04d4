#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "framework/language/ui_lang.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A translated text that one variant of the game replaces by a fixed one.
class ApplicationLang : public Component, public IUILang {
public:
    std::string langKey, applicationContent;
    bool isFormatLang =
        false;  ///< the text has placeholders: a screen gets it with GetFormatStr(), fills them and shows it

    std::string GetFormatStr() const;
    void Refresh() override;

private:
    void Enabled() override { Refresh(); }
};
DESCRIBE(ApplicationLang, langKey, applicationContent, isFormatLang)

}  // namespace watersort
