#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/control.h"

#include <string>

namespace engine {

class Image;
class Text;

/// A line to type into. The first text on it shows the words, with caret and selection; what has no room in it scrolls
/// and is cut off at the edge of its parent. A double click selects a word.
class TextInput : public Control {
public:
    uint32_t limit = 0;  ///< most characters; 0: any number
    Ref<Object> hint;    ///< shown as long as nothing stands there

    /// Told by hand and by code.
    Handlers<const std::string&> changed;
    /// After the return key, or when something else is pressed.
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
    /// Puts words in place of the selection.
    void Write(std::string_view text);
    void MoveCaret(size_t place);
    void SelectWord();
    /// Moves the words so that the caret is seen.
    void ScrollTo(Rect caretPlace);
    void Show();
    size_t PlaceUnder(Vec2 screen) const;
    size_t SelectionStart() const { return std::min(caret, mark); }
    size_t SelectionEnd() const { return std::max(caret, mark); }
    std::string Selected() const { return words.substr(SelectionStart(), SelectionEnd() - SelectionStart()); }

    std::string words, composing;
    size_t caret = 0, mark = 0;  ///< bytes; what lies between the two is selected
    bool isActive = false, isShiftDown = false, isControlDown = false;
    double lastChange = 0;  ///< the caret is seen at once after each
    double lastPress = -1;
    float restingX = 0, shift = 0;  ///< of the text, and what scrolling adds to it
    Ref<Text> text;
    Ref<Image> caretImage, selectionImage;
};
DESCRIBE(TextInput, limit, hint)

}  // namespace engine
