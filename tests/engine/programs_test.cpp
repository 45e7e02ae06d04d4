/*
 * Checks that the programs prepared at the start suffice for the widgets and models drawn later.
 * The application is started twice with an empty folder as Mesa's shader cache at first: the first
 * start fills it, the second draws pictures, words and solids. Any program compiled too late would
 * add a file, so the number of files must stay the same.
 */
#include "engine/application/renderer.h"
#include "engine/models/solid.h"
#include "engine/models/solid_drawing.h"
#include "engine/models/sun.h"
#include "engine/platform/temporary_folder.h"
#include "engine/platform/window.h"
#include "engine/render/graphics_card.h"
#include "engine/scene/camera.h"
#include "engine/scene/world.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

using namespace engine;

namespace {
/// Starts the application and shows its first image.
struct Start {
    // Draws once with a simple image, then one more frame after each program that PrepareProgram()
    // reports, until it returns false. When the constructor is done, preparation is complete.
    Start() {
        EXPECT_TRUE(Window::Instance().Open("start", 180, 320, true));
        Renderer::Instance();
        PlacedSolids::Instance();
        SolidDrawing::Instance();
        World::Instance();  // last, as in the application
        root = &Canvas::CreateRoot("Interface").object;
        Add("cover").Add<Image>();
        Draw(1);
        while (Renderer::Instance().PrepareProgram()) Draw(1);
    }

    Object& Add(const char* name) const {
        Object& object = Object::Create(name, root);
        object.transform.SetSize({300, 300});
        return object;
    }

    static void Draw(int frames) {
        for (int i = 0; i < frames; ++i) Renderer::Instance().DrawFrame();
    }

    // Adds pictures and words that the first start doesn't have. The grey picture needs a material
    // of its own, so more than the program for plain images is used.
    void AddWidgets() const {
        const auto texture = std::make_shared<Texture>(Pixels{60, 60, 4, std::vector<uint8_t>(60 * 60 * 4, 255)});
        const auto sprite = std::make_shared<Sprite>(Sprite{"white", texture, {{0, 0}, {60, 60}}, {60, 60}, {}});
        for (const char* shader : {"", "grey"}) {
            Image& image = Add("picture").Add<Image>();
            image.SetSprite(sprite);
            if (*shader) image.SetMaterial(std::make_shared<Material>(Material{shader, {}, {}}));
        }
        Add("words").Add<Text>().SetWords("Words");
    }

    void AddModels() {
        Camera& camera = Object::Create("camera").Add<Camera>();
        camera.clears = true;
        camera.depth = -1;
        camera.transform.SetPosition({0, 0, -20});
        Object::Create("sun").Add<Sun>();
        // Each surface gets a ModelFile of its own, because the surface is set in the pieces of
        // the shape and both blocks are drawn together.
        for (const ModelSurface surface : {ModelSurface::Palette, ModelSurface::Glass}) {
            const auto block = std::make_shared<ModelFile>(*MakeBlock({Vec3(-1), Vec3(1)}));
            for (ModelPart& part : block->parts)
                for (ModelPiece& piece : part.pieces) piece.surface = surface;
            Object::Create("block").Add<Solid>().SetShape(block, 0);
        }
    }

    Session session;
    Object* root = nullptr;
};

// Looks into subfolders as well but leaves the folders themselves out of the count.
size_t CountFiles(const std::string& folder) {
    const std::filesystem::recursive_directory_iterator all(folder);
    return size_t(std::count_if(begin(all), end(all), [](const auto& each) { return each.is_regular_file(); }));
}
}  // namespace

TEST(Programs, AreThereBeforeAnythingNeedsThem) {
    const TemporaryFolder kept;
    const char* const usual = std::getenv("MESA_SHADER_CACHE_DIR");
    // Has to be set before the first window opens, as the driver reads it when it sets up its
    // cache.
    setenv("MESA_SHADER_CACHE_DIR", kept.path.c_str(), 1);
    bool isWritten = false;
    {
        Start first;
        // Asked while the window of this start is still open. The count is taken after the block,
        // when the start has been torn down.
        isWritten = !HasGraphicsCard();
    }
    const size_t written = CountFiles(kept.path);
    {
        Start later;
        later.AddWidgets();
        later.AddModels();
        Start::Draw(40);
    }
    if (usual)
        setenv("MESA_SHADER_CACHE_DIR", usual, 1);
    else
        unsetenv("MESA_SHADER_CACHE_DIR");
    if (!isWritten) GTEST_SKIP() << "the driver of a graphics card caches its shaders elsewhere";
    // An empty cache would make the comparison below succeed without proving anything.
    EXPECT_GT(written, 20u);
    EXPECT_EQ(CountFiles(kept.path), written) << "the graphics driver compiled shaders that were not prepared";
}
