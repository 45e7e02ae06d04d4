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

/// Gives the text on its object the words of a key in the player's language.
class UILangText : public Component, public IUILang {
public:
    std::string key;

    void SetKey(std::string newKey);
    void Refresh() override;

private:
    void Started() override { Refresh(); }
};
DESCRIBE(UILangText, key)

/// Gives the image on its object the picture of a key in the player's language. Without one it keeps its own.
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

/// How the text on its object is set in some languages; in all others it stays as it is.
class LangFontFit : public Component {
public:
    struct LangeAtrib {
        ELangType eLangType = ELangType::ZH_CN;
        bool bestFit = false;  ///< shrinks into its room
        FontStyle fontStyle = FontStyle::Normal;
        float lineSpacing = 1;
    };
    std::vector<LangeAtrib> langeAtribs;

private:
    void Enabled() override;
};
DESCRIBE(LangFontFit::LangeAtrib, eLangType, bestFit, fontStyle, lineSpacing)
DESCRIBE(LangFontFit, langeAtribs)

/// Makes the text on its object bold where the script of the language can bear it.
class FontBold : public Component {
    void Created() override;
};
DESCRIBE(FontBold)

}  // namespace common
