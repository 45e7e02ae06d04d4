/*
 * Places, highlights and removes one piece of a season's puzzle. SetData() scales the piece's
 * image to the grid and has to come first, since RefreshSelect() compares with the level it
 * stores. FlyOff() only hides the object at the end, so the owner still has to dispose of the
 * piece.
 */
#include "watersort/extras/seasons/mv_block_item.h"

#include "engine/content/content.h"
#include "engine/render/texture.h"
#include "engine/ui/looks.h"

namespace watersort {

namespace {
constexpr float cellPixels = 120, knobPixels = 35;
/// Neighbouring pieces have different colours, so that they can be told apart.
constexpr Color tones[] = {{.706f, .855f, .875f}, {.612f, .796f, .824f}};
}  // namespace

void MVBlockItem::InitializeComponent() {
    imgBlock = Get<Image>("imgBlock");
    imgClickRect = Get("imgClickRect");
    imgSelect = Get<RawImage>("imgSelect");
}

void MVBlockItem::SetData(int level, const TextureType& form, int column, int row, int gridSize, float side) {
    levelIndex = level;
    // With a side of 600 and 3 pieces in a row, a cell is 200 and the scale 200 / 120 = 1.67.
    const float cell = side / float(gridSize), scale = cell / cellPixels;
    const SpritePtr mask = Content::Instance().GetSprite(form.texture);
    const TexturePtr outline = Content::Instance().GetTexture(form.selectTexture);
    imgBlock->SetSprite(mask);
    imgBlock->SetColor(tones[(column + row) % 2]);
    imgSelect->SetTexture(outline);

    const Vec2 size = Vec2(mask->size) * scale;
    const bool isLeft = form.outType == OutType::Left || form.outType == OutType::LeftAndDown;
    const bool isDown = form.outType == OutType::Down || form.outType == OutType::LeftAndDown;
    const Vec2 knob = Vec2(isLeft, isDown) * knobPixels * scale;
    sceneObject->transform.SetSize(size);
    // A knob on the left or below sticks out of the cell, so the image starts that much earlier
    // and its body still fills the cell.
    sceneObject->transform.SetAnchoredPosition(Vec2(column, row) * cell - knob);
    imgClickRect->transform.SetSize(Vec2(cell));
    // Moves the click area from the centre of the image to the centre of the cell. At scale 1, an
    // image 155 wide with a left knob gives 35 + (120 - 155) / 2 = 17.5.
    imgClickRect->transform.SetAnchoredPosition(knob + (Vec2(cell) - size) / 2.f);
    imgSelect->transform.SetSize(Vec2(outline->Width(), outline->Height()) * scale);
}

void MVBlockItem::RefreshSelect(int level) {
    const bool isSelected = level == levelIndex;
    imgSelect->object.SetActive(isSelected);
    // Otherwise neighbours could cover the outline.
    if (isSelected) sceneObject->MoveToFront();
}

void MVBlockItem::FlyOff() {
    constexpr float seconds = .6f, larger = 1.25f, delay = .3f;
    sceneObject->MoveToFront();
    imgSelect->object.SetActive(false);
    ScaleTo(*sceneObject.Get(), larger, seconds).After(delay).Eased(Ease::OutCubic);
    FadeTo(imgBlock->object, 0, seconds).After(delay).Then({this, [this] { sceneObject->SetActive(false); }});
}

}  // namespace watersort
