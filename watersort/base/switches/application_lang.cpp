/*
 * Shows either the fixed applicationContent or the translation of langKey on the object's Text,
 * depending on isUseApplicationGame; a text with placeholders is left alone, because its screen
 * has to fill them first.
 */
#include "watersort/base/switches/application_lang.h"

#include "engine/scene/object.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "watersort/base/switches/adjust_tool.h"

namespace watersort {

std::string ApplicationLang::GetFormatStr() const {
    return AdjustToolMono::Instance().isUseApplicationGame ? applicationContent : LangModule::Get(langKey);
}

void ApplicationLang::Refresh() {
    if (Text* text = isFormatLang ? nullptr : object.Get<Text>()) text->SetWords(GetFormatStr());
}

}  // namespace watersort
