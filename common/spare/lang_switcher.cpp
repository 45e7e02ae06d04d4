/*
 * Puts words in the current language into the Text on the same object. TextLangSwitcher chooses
 * among words stored in its own fields, while GFUILangText looks them up by key. Without a Text,
 * both leave quietly.
 */
#include "common/spare/lang_switcher.h"

#include "engine/core/strings.h"
#include "engine/ui/text.h"
#include "framework/language/game_frame_lang.h"

#include <utility>

namespace common {

const std::string* TextLangSwitcher::WordsOf(ELangType type) const {
    using enum ELangType;
    switch (type) {
        // The two Chinese scripts stand in for each other when one is empty.
        case ZH_CN: return Txt_ZH_CN.empty() ? &Txt_ZH_TW : &Txt_ZH_CN;
        case ZH_TW: return Txt_ZH_TW.empty() ? &Txt_ZH_CN : &Txt_ZH_TW;
        case EN: return &Txt_EN;
        case JA: return &Txt_JA;
        case KO: return &Txt_KO;
        case RU: return &Txt_RU;
        case SP: return &Txt_SP;
        case Fr: return &Txt_Fr;
        case Po: return &Txt_Po;
        case Ge: return &Txt_Ge;
        case AR: return &Txt_AR;
        case It: return &Txt_It;
        case Ma: return &Txt_Ma;
        case Vi: return &Txt_Vi;
        case In: return &Txt_In;
        case Th: return &Txt_Th;
        case PL: return &Txt_PL;
        default: return nullptr;
    }
}

void TextLangSwitcher::Switcher(ELangType type) {
    Text* text = object.Get<Text>();
    if (!text) return;
    for (const ELangType each : {type, defaultLangType}) {
        // Words may hold a backslash and an n as two characters, which become a real line break.
        if (const std::string* words = WordsOf(each)) text->SetWords(ReplaceAll(*words, "\\n", "\n"));
        // The default language gets its turn only if the text is still empty. A language without a
        // field leaves the present words, and these end the search too.
        if (!text->Words().empty()) return;
    }
}

void GFUILangText::SetKey(std::string newKey) {
    // The same key doesn't look the words up again; Refresh() does.
    if (newKey == key) return;
    key = std::move(newKey);
    Refresh();
}

std::string GFUILangText::Value() const {
    const Text* text = object.Get<Text>();
    return text ? text->Words() : "";
}

// Leaves the key alone, so the next Refresh() replaces these words.
void GFUILangText::SetValue(std::string_view words) {
    if (Text* text = object.Get<Text>()) text->SetWords(std::string(words));
}

void GFUILangText::Refresh() { SetValue(GameFrameLang::Get(key)); }

}  // namespace common
