// Draws a screen template as the game does and saves it as an image, without starting the game.
#include "common/widgets/activie_ctrl.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/platform/temporary_folder.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "engine/ui/words.h"
#include "tools/packer/packing.h"
#include "tools/templates/game_kinds.h"
#include "tools/templates/spoken.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <span>

using namespace engine;

namespace {
constexpr const char* usage =
    "preview SettingUI out.png [--size 1080x2340] [--lang de] [--game sorting]\n"
    "preview --all folder [...]\n"
    "Draws a template as it is saved in content/, with a margin if it is smaller than the screen. Prints errors in\n"
    "templates with their lines, and returns 1 if there are any.\n";
// Canvas units. They give the window its size when --size is missing, and x is the width of the
// column that holds the screens.
constexpr Vec2 designSize{1080, 1920};
constexpr float roomAround = 40;
constexpr int mostFrames = 100;  ///< a template that still changes then is drawn as it is

// With a name, target is the image file. Without one it is the folder that gets the images of all
// templates. An empty language leaves the texts in English.
struct Order {
    std::string name;  ///< empty: all templates
    std::string target, language, game = "watersort";
    int width = int(designSize.x), height = int(designSize.y);
};

// Null means that the words make no valid order, and main then prints the usage. A --size, --lang
// or --game that stands last has no value, so it falls through to the branch for unknown options
// and is refused instead of being taken for a name.
std::optional<Order> ReadOrder(std::span<char*> words) {
    Order order;
    std::vector<std::string> plain;
    bool isForAll = false;
    for (size_t i = 1; i < words.size(); ++i) {
        const std::string_view word = words[i];
        const bool hasValue = i + 1 < words.size();
        if (word == "--size" && hasValue) {
            const auto sides = Split(words[++i], 'x');
            const auto width = ParseNumber<int32_t>(sides[0]), height = ParseNumber<int32_t>(sides.back());
            // "1080x2340" has two parts. "1080" has one, which sides[0] and sides.back() would
            // both read as 1080, so the number of parts is tested as well.
            if (sides.size() != 2 || !width || !height || *width <= 0 || *height <= 0) return std::nullopt;
            order.width = *width;
            order.height = *height;
        } else if (word == "--lang" && hasValue) {
            order.language = words[++i];
        } else if (word == "--game" && hasValue) {
            order.game = words[++i];
        } else if (word == "--all") {
            isForAll = true;
        } else if (word.starts_with("--")) {
            return std::nullopt;
        } else {
            plain.emplace_back(word);
        }
    }
    // With --all the single plain word is the folder. Otherwise there is a name, and perhaps a
    // file after it.
    if (plain.empty() || plain.size() > (isForAll ? 1 : 2)) return std::nullopt;
    order.target = plain.back();
    if (isForAll) return order;
    order.name = plain[0];
    // Without a slash rfind returns npos, and npos + 1 is 0, so the whole name stays: "SettingUI"
    // and "ui/SettingUI" both become "SettingUI.png".
    if (plain.size() == 1) order.target = order.name.substr(order.name.rfind('/') + 1) + ".png";
    return order;
}

/// Packs what has changed in content/ since the last build.
bool PackAnew(const Order& order) {
    const std::string build = Content::Instance().Folder(), source = build + "../content";
    // Where there is no content folder nothing is packed, and that counts as success.
    if (!std::filesystem::exists(source)) return true;
    packer::Packing packing(source, order.game, build + order.game + ".pack", build + "sound");
    if (!packing.Run()) {
        for (const std::string& fault : packing.Faults()) Console::Error("{}", fault);
        return false;
    }
    // Opened again after packing, because texts, sprites and templates are read from it later on.
    Content::Instance().Open(build + order.game + ".pack");
    return true;
}

/// Returns the texts of a language. Missing ones are in English.
Json ReadTexts(const std::string& language) {
    // English goes in first and the language is laid over it, so a key that the language lacks
    // keeps its English text. An empty language is skipped without an error.
    Json texts = Json::object();
    for (const std::string& each : {std::string("en"), language}) {
        const auto file = each.empty() ? std::nullopt : Content::Instance().Read("texts/" + each);
        const auto table = file ? ParseJson(*file) : std::nullopt;
        if (table) texts.update(*table);
        if (!table && !each.empty()) Console::Error("there are no texts in the language \"{}\"", each);
    }
    return texts;
}

// Translate needs both tables: it finds the key of an example by its English words, and then takes
// the words of that key from texts.
struct Language : Single<Language> {
    Json english, texts;

    void Choose(const std::string& name) {
        english = ReadTexts("");
        texts = ReadTexts(name);
        // The lookup holds a pointer to this object and reads texts at each call, so the object
        // must live as long as Words uses it. Null tells Words that the key is unknown.
        Words::Instance().find = [this](std::string_view key) {
            return texts.contains(key) ? std::optional(tools::WordsOf(texts, key)) : std::nullopt;
        };
    }
};

/// Adds the background of a level, so that transparent templates have something behind them.
void AddBackdrop(Canvas& canvas) {
    Image& image = Object::Create("Backdrop", &canvas.object).Add<Image>();
    const SpritePtr sprite = Content::Instance().GetSprite("bg-level");
    image.SetSprite(sprite);
    // The larger ratio makes the image cover the canvas in both directions and keeps its
    // proportions. A sprite of 1080x1920 on a canvas of 1080x2340 has the ratios 1 and 1.22, so it
    // grows to about 1316x2340 and sticks out at the sides.
    const Vec2 room = canvas.transform.Size() / sprite->size;
    image.transform.SetSize(sprite->size * std::max(room.x, room.y));
}

/// Returns the pixels that show an object, with some room around it.
Pixels CutOut(const Pixels& picture, const Object& object, float pixelsPerUnit) {
    const Rect rect = object.transform.Rect();
    // The corners may come out in either order, hence the min and max below.
    const Vec2 low = Canvas::ToScreen(object, rect.min), high = Canvas::ToScreen(object, rect.Max());
    const float room = roomAround * pixelsPerUnit;
    // The clamps keep the cut inside the picture and at least one pixel wide and high, even if the
    // object lies wholly outside.
    const int left = std::clamp(int(std::lround(std::min(low.x, high.x) - room)), 0, picture.width - 1);
    const int right = std::clamp(int(std::lround(std::max(low.x, high.x) + room)), left + 1, picture.width);
    // On the screen y grows upwards, but the rows of the picture run downwards, so the upper edge
    // comes from the larger y. With a height of 1920, an object from y 800 to 1100 and a room of
    // 40, top is 1920 - 1100 - 40 = 780 and bottom is 1920 - 800 + 40 = 1160.
    const int top =
        std::clamp(int(std::lround(float(picture.height) - std::max(low.y, high.y) - room)), 0, picture.height - 1);
    const int bottom =
        std::clamp(int(std::lround(float(picture.height) - std::min(low.y, high.y) + room)), top + 1, picture.height);
    Pixels cut{right - left, bottom - top, 4, {}};
    for (int y = top; y < bottom; ++y) {
        // Four bytes make a pixel, and the rows follow each other without gaps.
        const auto row = picture.data.begin() + (ptrdiff_t(y) * picture.width + left) * 4;
        cut.data.insert(cut.data.end(), row, row + ptrdiff_t(cut.width) * 4);
    }
    return cut;
}

/// Creates the template as it looks once the game has shown all of its parts.
Object& Show(const std::string& name, Object& column) {
    Object& shown = Template::Get(name).Instantiate(&column, false);
    // The video buttons are switched off before SetActive turns the whole tree on, so that they
    // don't start to work in the preview.
    for (common::UIVideoBtn* button : shown.GetAll<common::UIVideoBtn>()) button->SetEnabled(false);
    shown.SetActive(true);
    for (common::WaitFrameShow* waiting : shown.GetAll<common::WaitFrameShow>()) waiting->ShowOperaObjs(true);
    const Language& language = Language::Instance();
    // Texts with KeyedWords get their words by key. The others hold an English example that code
    // would replace in the game, so it is translated here.
    for (Text* text : shown.GetAll<Text>())
        if (!text->object.Get<KeyedWords>())
            text->SetWords(tools::Translate(text->Words(), language.english, language.texts));
    return shown;
}

// Runs frames until two in a row have rebuilt no widgets, since one change can cause another a
// frame later. A frame that rebuilds something sets the count back to 0. The picture is taken
// after that, or after mostFrames at the latest.
bool Draw(const std::string& name, const std::string& file, Object& column) {
    Object& shown = Show(name, column);
    int quietFrames = 0;
    for (int i = 0; i < mostFrames && quietFrames < 2; ++i) {
        Application::Instance().RunFrame(1 / 60.);
        quietFrames = Renderer::Instance().LastFrame().rebuiltWidgets == 0 ? quietFrames + 1 : 0;
    }
    Pixels picture = Renderer::Instance().Screenshot();
    const Vec2 size = shown.transform.Size(), room = column.transform.Size();
    // What fills the column in both directions is saved with the whole window, including the
    // backdrop. Anything smaller is cut out.
    const bool isScreen = size.x >= room.x && size.y >= room.y;
    if (!isScreen) picture = CutOut(picture, shown, column.GetAbove<CanvasScaler>()->PixelsPerUnit());
    // The next template goes into the same column, so this one has to leave. CutOut and Size still
    // need it, so it goes after them.
    shown.Destroy();
    if (!SavePng(picture, file)) return false;
    fmt::print("{}\n", file);
    return true;
}

// The result is an exit code, so success as a bool is turned round. The steps depend on each
// other: the pack must be current before texts are read, and the kinds of components must be
// registered before a template is built from them.
int Draw(const Order& order) {
    const TemporaryFolder data;  // several previews may run at the same time
    const Session session;
    if (!PackAnew(order)) return 1;
    Application& application = Application::Instance();
    if (!application.Open({.width = order.width, .height = order.height, .hidden = true, .dataFolder = data.path}))
        return 1;
    tools::RegisterKindsOf(order.game);
    Language::Instance().Choose(order.language);
    Templates::Instance().showsSamples = true;

    Canvas& canvas = Canvas::CreateRoot("Screen");
    CanvasScaler& scaler = canvas.object.GetOrAdd<CanvasScaler>();
    scaler.showsAll = true;
    scaler.Fit();
    AddBackdrop(canvas);
    // In a wide window screens stand in a column.
    Object& column = Object::Create("Column", &canvas.object);
    // Both anchors are at half the width, one at the bottom and one at the top. The column
    // therefore follows the height of the canvas, while its width stays at 1080.
    column.transform.SetAnchors({.5f, 0}, {.5f, 1});
    column.transform.SetSizeDelta({designSize.x, 0});
    if (!order.name.empty()) return !Draw(order.name, order.target, column);

    // A template that can't be saved doesn't stop the others; &= remembers the failure.
    bool isDrawn = true;
    std::filesystem::create_directories(order.target);
    for (const std::string& name : Content::Instance().NamesBelow("ui"))
        if (!EqualsIgnoringCase(name, "ui/styles"))
            isDrawn &= Draw(name, order.target + "/" + name.substr(name.rfind('/') + 1) + ".png", column);
    return !isDrawn;
}
}  // namespace

int main(int count, char** words) {
    const auto order = ReadOrder({words, size_t(count)});
    if (!order) {
        fmt::print(stderr, "{}", usage);
        return 2;
    }
    // Has to exist before Draw, so that errors printed while templates are read and shown count
    // for the exit code too.
    const ConsoleRecord record;
    return Draw(*order) || record.Count("", Severity::Error) > 0;
}
