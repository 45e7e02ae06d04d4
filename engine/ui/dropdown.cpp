/*
 * Keeps one selected index into the choices and fills the list on demand, copying its first child
 * once for each choice. A click on a row passes through SetIndex(), which updates the shown text
 * and calls `changed`, and then closes the list.
 */
#include "engine/ui/dropdown.h"

#include "engine/ui/text.h"

namespace engine {

void Dropdown::SetIndex(int newIndex) {
    if (newIndex == index || newIndex < 0 || newIndex >= int(choices.size())) return;
    index = newIndex;
    ShowChoice();
    changed(index);
}

void Dropdown::SetChoices(std::vector<std::string> words) {
    // Open rows hold positions and words of the old choices, so they have to go before these are
    // replaced.
    Close();
    choices = std::move(words);
    // The index is kept if it still fits, otherwise it falls back to 0 without calling `changed`.
    // With index 4 and three new words, the first one is shown.
    if (index >= int(choices.size())) index = 0;
    ShowChoice();
}

void Dropdown::ShowChoice() {
    if (Text* text = object.GetFirst<Text>(); text && index < int(choices.size())) text->SetWords(choices[index]);
}

void Dropdown::Open() {
    Object* list = List();
    if (isOpen || !list || list->ChildCount() == 0) return;
    isOpen = true;
    Object& model = list->Child(0);
    model.SetActive(false);
    for (size_t i = 0; i < choices.size(); ++i) {
        Object& row = model.Copy(list);
        row.name = choices[i];
        if (Text* text = row.GetFirst<Text>()) text->SetWords(choices[i]);
        row.GetOrAdd<Button>().clicked.Add({this, [this, i] {
                                                SetIndex(int(i));
                                                Close();
                                            }});
    }
    list->SetActive(true);
}

void Dropdown::Close() {
    if (!isOpen) return;
    isOpen = false;
    Object* list = List();
    // The first child stays as the model for the next opening. The copies are removed from the
    // end.
    list->SetActive(false);
    while (list->ChildCount() > 1) list->Child(list->ChildCount() - 1).Destroy();
}

bool Dropdown::Handles(PointerKind kind) const {
    return Button::Handles(kind) || kind == PointerKind::Select || kind == PointerKind::Deselect;
}

void Dropdown::OnPointer(PointerKind kind, const PointerEvent& event) {
    if (kind == PointerKind::Deselect) return Close();  // something else was pressed
    if (kind != PointerKind::Select) Button::OnPointer(kind, event);
}

void Dropdown::Disabled() {
    Close();
    Button::Disabled();
}

void Dropdown::CopyFrom(const Component& source, const CopyMap& copies) {
    Button::CopyFrom(source, copies);
    index = static_cast<const Dropdown&>(source).index;
}

}  // namespace engine
