#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"
#include "framework/language/language_type.h"

#include <string>

namespace common {

/// Base class of components that show different content for each language. The menu calls Switcher() for all of them.
class LangSwitcher : public Component {
public:
    ELangType defaultLangType = ELangType::ZH_CN;  ///< used for a language without content

    virtual void Switcher(ELangType type) = 0;
};

/// Translates the text on its object with strings of the template, without a table. "\n" in them is a line break.
class TextLangSwitcher : public LangSwitcher {
public:
    std::string Txt_ZH_CN, Txt_EN, Txt_ZH_TW, Txt_JA, Txt_KO, Txt_RU, Txt_SP, Txt_Fr, Txt_Po, Txt_Ge, Txt_AR, Txt_It,
        Txt_Ma, Txt_Vi, Txt_In, Txt_Th, Txt_PL;

    void Switcher(ELangType type) override;

private:
    /// Returns nullptr for languages without a string.
    const std::string* WordsOf(ELangType type) const;
};
DESCRIBE(TextLangSwitcher, defaultLangType, Txt_ZH_CN, Txt_EN, Txt_ZH_TW, Txt_JA, Txt_KO, Txt_RU, Txt_SP, Txt_Fr,
         Txt_Po, Txt_Ge, Txt_AR, Txt_It, Txt_Ma, Txt_Vi, Txt_In, Txt_Th, Txt_PL)

/// Shows one of the framework's own texts, which `key` names, in the text on its object.
class GFUILangText : public Component {
public:
    std::string key;

    void SetKey(std::string newKey);
    std::string Value() const;
    void SetValue(std::string_view words);
    void Refresh();

private:
    void Started() override { Refresh(); }
};
DESCRIBE(GFUILangText, key)

}  // namespace common
