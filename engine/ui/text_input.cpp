/*
 * Edits one line of UTF-8 text, held as the words and two byte positions, caret and mark, with the
 * selection between them. Pointer events begin and end the input and place the caret; while it is
 * selected, SelectedStep reads keys and typed text. Typing, pasting and deleting end in Write(),
 * which replaces the selection and then calls `changed`. Show() copies this state to the Text and
 * measures caret and selection there, so it has to follow such changes.
 */
#include "engine/ui/text_input.h"

#include "engine/core/clock.h"
#include "engine/platform/clipboard.h"
#include "engine/platform/input.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/mask.h"
#include "engine/ui/text.h"

#include <SDL_keycode.h>

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {

namespace {
constexpr double blinkSeconds = 1.06;
constexpr double doubleClickSeconds = .4;
constexpr float caretWidth = 4;

// UTF-8 bytes of the form 10xxxxxx continue a character: of "é", C3 A9, only A9 counts.
bool IsInsideCharacter(char byte) { return (byte & 0xC0) == 0x80; }

// Like After(), stops at the start of a character or an end of the text, so that no edit splits
// one. In "aé" this goes from 3 to 1, and After() from 1 to 3.
size_t Before(const std::string& words, size_t place) {
    if (place > 0) --place;
    while (place > 0 && IsInsideCharacter(words[place])) --place;
    return place;
}

size_t After(const std::string& words, size_t place) {
    if (place < words.size()) ++place;
    while (place < words.size() && IsInsideCharacter(words[place])) ++place;
    return place;
}

size_t CharactersIn(std::string_view text) { return text.size() - std::ranges::count_if(text, IsInsideCharacter); }

Image& AddArea(Object& parent, std::string name, Color color) {
    Image& area = Object::Create(std::move(name), &parent).Add<Image>();
    area.transform.SetPivot(Vec2(0));
    area.SetColor(color);
    return area;
}

// An input has a single line, so "a\r\nb" becomes "a b", with one space.
std::string CopiedLine() {
    std::string text = ReadClipboard();
    std::ranges::replace(text, '\n', ' ');
    std::erase(text, '\r');
    return text;
}
}  // namespace

void TextInput::Created() {
    text = object.GetFirst<Text>();
    if (!text) return;
    TextStyle style = text->Style();
    // With tags on, a typed "<b>" would be taken as markup; with wrapping on, long words would
    // break instead of scroll.
    style.tags = style.wraps = false;
    text->SetStyle(std::move(style));
    restingX = text->transform.AnchoredPosition().x;
    text->object.Parent()->GetOrAdd<Mask>();
    selectionImage = &AddArea(text->object, "Selection", text->GetColor().WithAlpha(0));
    caretImage = &AddArea(text->object, "Caret", text->GetColor().WithAlpha(0));
    if (words.empty()) words = text->Words();
    Show();
}

void TextInput::SetWords(std::string newWords) {
    if (newWords == words) return;
    words = std::move(newWords);
    caret = mark = words.size();
    Show();
    changed(words);
}

// ---- pointer events and keys

bool TextInput::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Drag || kind == PointerKind::Select ||
           kind == PointerKind::Deselect || kind == PointerKind::SelectedStep;
}

void TextInput::OnPointer(PointerKind kind, const PointerEvent& event) {
    // Comes before the check, so that an input that was switched off while active still ends.
    if (kind == PointerKind::Deselect) return End();
    if (!CanBeUsed() || !text) return;
    if (kind == PointerKind::Select) return Begin();
    if (kind == PointerKind::SelectedStep) return ReadKeys();
    caret = PlaceUnder(event.position);
    lastChange = Clock::SteadyTime();
    if (kind == PointerKind::Down) {
        // Also stores this press for the next comparison. Presses at 10.0 and 10.3 s select a
        // word. As `lastPress` starts at -1, a first press at 0 s isn't a double one.
        const bool isDouble = lastChange - std::exchange(lastPress, lastChange) < doubleClickSeconds;
        if (isDouble)
            SelectWord();
        else if (!isShiftDown)
            mark = caret;
    }
    Show();
}

// Selects between the spaces around the caret. In "one two" with the caret at 5, the mark goes to
// 4; no space follows, so the caret goes to the end, 7.
void TextInput::SelectWord() {
    mark = caret;
    while (mark > 0 && words[mark - 1] != ' ') --mark;
    caret = std::min(words.find(' ', caret), words.size());
}

// Turns a place in the shown text into one in the words. With the caret at 2 and 3 composed bytes,
// place 4 lies within them and gives 2, and place 6 gives 3.
size_t TextInput::PlaceUnder(Vec2 screen) const {
    size_t place = text->ByteAt(Canvas::ToRect(text->object, screen));
    // Text that is being composed is shown at the caret, but is not part of the words yet.
    if (place > caret) place -= std::min(place - caret, composing.size());
    return std::min(place, words.size());
}

void TextInput::Begin() {
    isActive = true;
    caret = words.size();
    mark = 0;
    const Vec2 low = Canvas::ToScreen(object, transform.Rect().min),
               high = Canvas::ToScreen(object, transform.Rect().Max());
    Input::Instance().StartText({low, high - low});
    Show();
}

void TextInput::End() {
    if (!isActive) return;
    // Releases of Shift and Control aren't read while inactive, so a held key would seem stuck at
    // the next start.
    isActive = isShiftDown = isControlDown = false;
    composing.clear();
    mark = caret;
    Input::Instance().StopText();
    Show();
    finished(words);
}

void TextInput::Disabled() {
    End();
    // Otherwise the next press would find the input selected already, and not begin.
    Ref<Object>& selected = PointerEvents::Instance().selected;
    if (selected == Ref<Object>(&object)) selected = nullptr;
}

void TextInput::ReadKeys() {
    if (!isActive) return;
    const Input& input = Input::Instance();
    // Handlers called while the keys are read may destroy this input; the reference tells.
    const Ref<TextInput> self = this;
    for (const KeyEvent& key : input.keys) {
        if (key.key == SDLK_LSHIFT || key.key == SDLK_RSHIFT) isShiftDown = key.isDown;
        if (key.key == SDLK_LCTRL || key.key == SDLK_RCTRL) isControlDown = key.isDown;
        // During a composition, keys such as Backspace belong to the input method and must not
        // change the words.
        if (key.isDown && composing.empty()) PressKey(key.key);
        if (!self || !isActive) return;
    }
    if (!input.typed.empty()) Write(input.typed);
    if (!self) return;
    if (input.composing != composing) {
        if (composing.empty()) Write("");  // text that is being composed replaces the selection
        composing = input.composing;
    }
    Show();
}

void TextInput::PressKey(int key) {
    lastChange = Clock::SteadyTime();
    if (isControlDown) {
        if (key == SDLK_a) mark = 0, caret = words.size();
        if ((key == SDLK_c || key == SDLK_x) && caret != mark) WriteClipboard(Selected());
        if (key == SDLK_x && caret != mark) Write("");
        if (key == SDLK_v) Write(CopiedLine());
        return;
    }
    // Without Shift, an arrow key first collapses a selection to its edge: from 2 to 5, Left goes
    // to 2 and Right to 5.
    const bool hasSelection = caret != mark && !isShiftDown;
    switch (key) {
        case SDLK_LEFT: return MoveCaret(hasSelection ? SelectionStart() : Before(words, caret));
        case SDLK_RIGHT: return MoveCaret(hasSelection ? SelectionEnd() : After(words, caret));
        case SDLK_HOME: return MoveCaret(0);
        case SDLK_END: return MoveCaret(words.size());
        case SDLK_BACKSPACE:
            if (caret == mark) mark = Before(words, caret);
            return Write("");
        case SDLK_DELETE:
            if (caret == mark) mark = After(words, caret);
            return Write("");
        case SDLK_RETURN:
        case SDLK_KP_ENTER: return PointerEvents::Instance().Select(nullptr);
        default: return;
    }
}

void TextInput::MoveCaret(size_t place) {
    caret = place;
    if (!isShiftDown) mark = caret;
}

// Above the limit, whole characters are dropped from the end of the new text. With limit 5 and
// "cd" selected in "abcd", writing "wxyz" leaves 2 + 4 characters, so "z" goes and "abwxy"
// remains.
void TextInput::Write(std::string_view written) {
    std::string next = words;
    next.erase(SelectionStart(), SelectionEnd() - SelectionStart());
    std::string added(written);
    while (limit > 0 && !added.empty() && CharactersIn(next) + CharactersIn(added) > limit)
        added.erase(Before(added, added.size()));
    next.insert(SelectionStart(), added);
    caret = mark = SelectionStart() + added.size();
    lastChange = Clock::SteadyTime();
    if (next == words) return;
    words = std::move(next);
    // Comes last, since a handler may set other words or destroy this input.
    changed(words);
}

// ---- display

void TextInput::ScrollTo(Rect caretPlace) {
    const Rect room = text->transform.Rect();
    const float first = text->Caret(0).min.x, last = text->Caret(text->Words().size()).min.x;
    const float left = std::min(first, last), right = std::max(first, last);
    const float begin = room.min.x, end = room.Max().x;
    if (right - left <= end - begin) {
        shift = 0;
    } else {
        // Moves no further than the caret needs, then leaves no gap at either end. With room from
        // 0 to 100, text from 0 to 250 and the caret at 180, a shift of 0 becomes -80, which the
        // limits -150 and 0 allow. The second range is valid only because the text is wider than
        // the room.
        shift = std::clamp(shift, begin - caretPlace.min.x, end - caretPlace.min.x);
        shift = std::clamp(shift, end - right, begin - left);
    }
    text->transform.SetAnchoredPosition({restingX + shift, text->transform.AnchoredPosition().y});
}

void TextInput::Show() {
    if (!text) return;
    std::string shown = words;
    shown.insert(caret, composing);
    // Must come before the calls of Caret(), which measure the text shown now.
    text->SetWords(std::move(shown));
    if (hint) hint->SetActive(words.empty() && composing.empty());

    const Color color = text->GetColor();
    const auto place = [&](Image& area, Rect rect, float alpha) {
        area.SetColor(color.WithAlpha(alpha));
        if (alpha == 0) return;
        area.transform.SetPosition(Vec3(rect.min, 0));
        area.transform.SetSize(rect.size);
    };
    const Rect start = text->Caret(SelectionStart()), end = text->Caret(SelectionEnd());
    const float left = std::min(start.min.x, end.min.x), right = std::max(start.min.x, end.min.x);
    if (selectionImage)
        place(*selectionImage.Get(), {{left, start.min.y}, {right - left, start.size.y}}, caret != mark ? .3f : 0);

    const Rect line = text->Caret(caret + composing.size());
    ScrollTo(line);
    // Counting from the last change keeps the caret visible while typing: it shows until .53 s,
    // hides until 1.06 s, then shows again.
    const bool isSeen = isActive && std::fmod(Clock::SteadyTime() - lastChange, blinkSeconds) < blinkSeconds / 2;
    if (caretImage) place(*caretImage.Get(), {line.min - Vec2(caretWidth / 2, 0), {caretWidth, line.size.y}}, isSeen);
}

}  // namespace engine
