/*
 * Turns keys into texts of the current language and writes them to the Text beside each
 * KeyedWords. That remembers what it last wrote, so a refresh can tell whether the Text still
 * shows it.
 */
#include "engine/ui/words.h"

#include "engine/scene/template.h"
#include "engine/scene/world.h"
#include "engine/ui/text.h"

namespace engine {

// Without `find`, keys stand for themselves. A backslash followed by "n" in a found text becomes a
// line break.
std::string Words::Of(std::string_view key) const {
    const auto words = find ? find(key) : std::nullopt;
    return words ? ReplaceAll(*words, "\\n", "\n") : std::string(key);
}

void Words::Refresh() const {
    const auto refresh = [](const Object& object) {
        for (KeyedWords* each : object.GetAll<KeyedWords>()) each->Refresh();
    };
    for (Object* object : World::Instance().TopObjects()) refresh(*object);
    // Prototypes are refreshed too, or later copies would start in the old language.
    for (const auto& [name, each] : Templates::Instance().All()) refresh(each->Prototype());
}

void KeyedWords::SetKey(std::string newKey) {
    key = std::move(newKey);
    shown = Words::Instance().Of(key);
    if (Text* text = object.Get<Text>()) text->SetWords(shown);
}

void KeyedWords::Refresh() {
    // Text that code has set in the meantime stays.
    if (const Text* text = object.Get<Text>(); text && text->Words() == shown) SetKey(std::move(key));
}

void KeyedWords::CopyFrom(const Component& source, const CopyMap&) {
    key = static_cast<const KeyedWords&>(source).key;
    shown = static_cast<const KeyedWords&>(source).shown;
}

}  // namespace engine
