/*
 * Builds a crowded screen for the drawing benchmarks and steps it by hand. The constructor makes
 * the sprites first, then the lists, because FillList takes its pictures from the sprites.
 * FillList also records each picture, and Swing picks from that record. RunFrame steps the motions
 * between the two steps of the world, and draws after both.
 */
#include "tools/bench/busy_screen.h"

#include "engine/application/renderer.h"
#include "engine/motion/motion.h"
#include "engine/motion/tween.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/mask.h"

#include <fmt/format.h>

namespace bench {

using namespace engine;

namespace {
// Each atlas holds 4 by 4 sprites, so the four colours give 64.
constexpr int atlasSide = 256, spriteSide = 64;

/// Creates an atlas of round spots and returns its sprites.
std::vector<SpritePtr> MakeSprites(Color color) {
    Pixels pixels{atlasSide, atlasSide, 4, std::vector<uint8_t>(atlasSide * atlasSide * 4)};
    for (int i = 0; i < atlasSide * atlasSide; ++i) {
        const Vec2 place(i % atlasSide % spriteSide, i / atlasSide % spriteSide);
        // Gives 1 up to 31 pixels from the middle and 0 from 32 on. At 31.5 it is .5, which makes
        // a soft edge.
        const float inside = std::clamp(spriteSide * .5f - glm::distance(place, Vec2(spriteSide * .5f)), 0.f, 1.f);
        // The colour is multiplied by its own opacity, so pixels outside the spot are zero in all
        // four parts.
        const uint32_t packed = Color{color.r * inside, color.g * inside, color.b * inside, inside}.Packed();
        for (int part = 0; part < 4; ++part) pixels.data[i * 4 + part] = uint8_t(packed >> part * 8);
    }
    const auto texture = std::make_shared<Texture>(pixels);
    std::vector<SpritePtr> sprites;
    for (int y = 0; y < atlasSide; y += spriteSide)
        for (int x = 0; x < atlasSide; x += spriteSide) {
            const Rect area{Vec2(x, y), Vec2(spriteSide)};
            // Picks sprites 7 and 15 of each atlas.
            const bool isSliced = sprites.size() % 8 == 7;
            sprites.push_back(std::make_shared<Sprite>(Sprite{"", texture, area, area.size, Vec4(isSliced ? 24 : 0)}));
        }
    return sprites;
}
}  // namespace

BusyScreen::BusyScreen() {
    for (const char* color : {"#E4572E", "#17BEBB", "#FFC914", "#76B041"})
        for (SpritePtr& sprite : MakeSprites(*Color::Parse(color))) sprites.push_back(std::move(sprite));
    Object& root = Canvas::CreateRoot("Interface").object;
    for (int i = 0; i < lists; ++i) {
        Object& list = Object::Create("list", &root);
        list.transform.SetSize({340, 360});
        // Three columns and five rows around the middle. List 7 is in column 1 and row 2, which
        // gives (0, 0). The steps exceed the size by 20, so the lists don't touch.
        list.transform.SetAnchoredPosition({i % 3 * 360 - 360, i / 3 * 380 - 760});
        list.Add<Mask>();
        FillList(list, i);
    }
}

void BusyScreen::FillList(Object& list, int index) {
    // Splits a number over the lists without losing the remainder. Of 2000 pictures, lists 0 and 1
    // get 133 each and list 2 gets 400 - 266 = 134.
    const auto share = [&](int all) { return all * (index + 1) / lists - all * index / lists; };
    const auto place = [&](Object& object, int i, int columns) {
        const int row = i / columns;
        // With 11 columns, picture 12 is in column 1 and row 1, at about (-123.6, -151) from the
        // middle of the list.
        object.transform.SetAnchoredPosition({(i % columns + .5f) * 340 / columns - 170, row * 29 - 180});
    };
    for (int i = 0; i < share(pictures); ++i) {
        Object& picture = Object::Create("picture", &list);
        // The size is the running number across all lists, so the next list goes on with the
        // sprite after the last one used.
        picture.Add<Image>().SetSprite(sprites[pictureObjects.size() % sprites.size()]);
        picture.transform.SetSize(Vec2(28));
        place(picture, i, 11);
        pictureObjects.push_back(&picture);
    }
    for (int i = 0; i < share(texts); ++i) {
        Object& text = Object::Create("text", &list);
        text.transform.SetSize({160, 28});
        place(text, i, 2);
        auto& words = text.Add<Text>();
        TextStyle style;
        style.size = 20;
        words.SetStyle(style);
        words.SetWords(fmt::format("Garden path {:03}", i));
    }
}

void BusyScreen::Swing() {
    for (int i = 0; i < swinging; ++i) {
        // Takes every tenth picture, from 0 to 1990, so that all the lists have moving parts.
        Object& picture = *pictureObjects[i * pictures / swinging];
        MoveTo(picture, picture.transform.AnchoredPosition() + Vec2(20, 10), .7f).Yoyo();
    }
}

void BusyScreen::RunFrame() {
    constexpr float seconds = 1.f / 60;
    World& world = World::Instance();
    world.Start();
    world.Step(seconds);
    Motion::Instance().Step(seconds, seconds);
    world.LateStep(seconds);
    world.TellSizes();
    Renderer::Instance().DrawFrame();
    world.Bury();
}

}  // namespace bench
