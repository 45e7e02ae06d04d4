#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/scene/object.h"
#include "framework/language/language_type.h"
#include "framework/language/ui_lang.h"

#include <string>
#include <vector>

namespace common {

/// Translates the text on its object by a key.
class UILangText : public Component, public IUILang {
public:
    std::string key;

    void SetKey(std::string newKey);
    void Refresh() override;

private:
    void Started() override { Refresh(); }
};
DESCRIBE(UILangText, key)

/// Shows the image for a key in the player's language. If there is none, the current image stays.
class MLangImage : public Component, public IUILang {
public:
    std::string key;
    bool autoSetSize = true;

    void SetKey(std::string newKey);
    void Refresh() override;

private:
    void Started() override { Refresh(); }
};
DESCRIBE(MLangImage, key, autoSetSize)

enum class FontStyle { Normal, Bold, Italic, BoldAndItalic };
constexpr NameTable<FontStyle, 4> NamesOf(FontStyle) {
    using enum FontStyle;
    return {{{Normal, "Normal"}, {Bold, "Bold"}, {Italic, "Italic"}, {BoldAndItalic, "BoldAndItalic"}}};
}

/// Changes the style of the text on its object in some languages.
class LangFontFit : public Component {
public:
    struct LangeAtrib {
        ELangType eLangType = ELangType::ZH_CN;
        bool bestFit = false;  ///< shrinks the text to fit its rectangle
        FontStyle fontStyle = FontStyle::Normal;
        float lineSpacing = 1;
    };
    std::vector<LangeAtrib> langeAtribs;

private:
    void Enabled() override;
};
DESCRIBE(LangFontFit::LangeAtrib, eLangType, bestFit, fontStyle, lineSpacing)
DESCRIBE(LangFontFit, langeAtribs)

/// Makes the text on its object bold, except in simplified Chinese, English and Thai.
class FontBold : public Component {
    void Created() override;
};
DESCRIBE(FontBold)

}  // namespace common
