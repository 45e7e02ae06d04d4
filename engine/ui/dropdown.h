#pragma once
#include "engine/ui/button.h"

#include <string>
#include <vector>

namespace engine {

/// Lets the player select one of several choices. Its first text shows the current choice. Its last child is the list
/// that opens, hidden until then. The first child of that list is the row that is copied for each choice.
class Dropdown : public Button {
public:
    std::vector<std::string> choices;  ///< from the template; SetChoices replaces them

    /// Called when the player or code selects another choice.
    Handlers<int> changed;

    int Index() const { return index; }
    void SetIndex(int newIndex);
    void SetChoices(std::vector<std::string> words);

    bool IsOpen() const { return isOpen; }
    void Open();
    void Close();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

protected:
    void Created() override { ShowChoice(); }
    void CopyFrom(const Component& source, const CopyMap& copies) override;
    void Disabled() override;
    void Pressed() override { isOpen ? Close() : Open(); }

private:
    Object* List() const { return object.ChildCount() > 0 ? &object.Child(object.ChildCount() - 1) : nullptr; }
    void ShowChoice();

    int index = 0;
    bool isOpen = false;
};
DESCRIBE(Dropdown, choices)

}  // namespace engine
