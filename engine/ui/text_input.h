#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/control.h"

#include <string>

namespace engine {

class Image;
class Text;

/// A line of text that the player can edit. The first text on it shows the words, with caret and selection. Longer
/// words scroll and are cut off at the edge of the text's parent. A double click selects a word.
class TextInput : public Control {
public:
    uint32_t limit = 0;  ///< maximum number of characters; 0: unlimited
    Ref<Object> hint;    ///< shown while the input is empty

    /// Called when the player or code changes the text.
    Handlers<const std::string&> changed;
    /// Called when the player stops typing: after the return key, or when something else is pressed.
    Handlers<const std::string&> finished;

    const std::string& Words() const { return words; }
    void SetWords(std::string newWords);

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

protected:
    void Created() override;
    void Disabled() override;

private:
    void Begin();
    void End();
    void ReadKeys();
    void PressKey(int key);
    /// Replaces the selection by this text, or inserts it at the caret.
    void Write(std::string_view text);
    void MoveCaret(size_t place);
    void SelectWord();
    /// Scrolls the text so that the caret is visible.
    void ScrollTo(Rect caretPlace);
    void Show();
    size_t PlaceUnder(Vec2 screen) const;
    size_t SelectionStart() const { return std::min(caret, mark); }
    size_t SelectionEnd() const { return std::max(caret, mark); }
    std::string Selected() const { return words.substr(SelectionStart(), SelectionEnd() - SelectionStart()); }

    std::string words, composing;
    size_t caret = 0, mark = 0;  ///< positions in bytes; the text between them is selected
    bool isActive = false, isShiftDown = false, isControlDown = false;
    double lastChange = 0;  ///< when text or caret last changed; the caret is visible right after that
    double lastPress = -1;
    float restingX = 0, shift = 0;  ///< x position of the text, and the offset that scrolling adds to it
    Ref<Text> text;
    Ref<Image> caretImage, selectionImage;
};
DESCRIBE(TextInput, limit, hint)

}  // namespace engine
