/*
 * Components that adapt texts and images on their own object to the player's language. The keyed
 * ones look their content up in LangModule on start and again when SetKey() brings a different
 * key, while the two font components only read the current language and adjust the text's style.
 */
#include "common/spare/lang_widgets.h"

#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/pictures.h"

#include <algorithm>

namespace common {

void UILangText::SetKey(std::string newKey) {
    if (newKey == key) return;
    key = std::move(newKey);
    Refresh();
}

void UILangText::Refresh() {
    if (Text* text = object.Get<Text>()) text->SetWords(LangModule::Get(key));
}

void MLangImage::SetKey(std::string newKey) {
    if (newKey == key) return;
    key = std::move(newKey);
    Refresh();
}

void MLangImage::Refresh() {
    // A key without a picture yields an empty atlas name, and then the image is left untouched.
    const LangModule::Picture picture = LangModule::GetImageData(key);
    if (!picture.atlas.empty()) SetSprite(object.Get<Image>(), picture.sprite, picture.atlas, autoSetSize);
}

void LangFontFit::Enabled() {
    Text* text = object.Get<Text>();
    const auto found = std::ranges::find(langeAtribs, LangModule::LangType(), &LangeAtrib::eLangType);
    if (!text || found == langeAtribs.end()) return;
    TextStyle style = text->Style();
    style.fits = found->bestFit;
    style.bold = found->fontStyle == FontStyle::Bold || found->fontStyle == FontStyle::BoldAndItalic;
    style.italic = found->fontStyle == FontStyle::Italic || found->fontStyle == FontStyle::BoldAndItalic;
    // The factor applies to the default spacing, not the present one, so enabling the object
    // repeatedly doesn't add up. A factor of 0 counts as 1.
    style.lineSpacing = TextStyle().lineSpacing * (found->lineSpacing == 0 ? 1 : found->lineSpacing);
    text->SetStyle(style);
}

void FontBold::Created() {
    Text* text = object.Get<Text>();
    if (!text) return;
    TextStyle style = text->Style();
    const ELangType type = LangModule::LangType();
    style.bold = type != ELangType::ZH_CN && type != ELangType::EN && type != ELangType::Th;
    text->SetStyle(style);
}

}  // namespace common
