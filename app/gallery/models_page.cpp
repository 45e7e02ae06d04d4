/*
 * Shows one 3D scene at a time behind the interface, with some of its models as pictures in front.
 * Created wires the buttons and then opens a first scene, so a later Open always has one to
 * replace. The scene object holds the switches for movement, and Step reads one of them to turn
 * the pictures in time with the scene. Disabled removes the scene and enters the content
 * "watersort" again.
 */
#include "app/gallery/model_scene.h"
#include "app/gallery/page.h"
#include "app/gallery/pages.h"
#include "engine/content/content.h"
#include "engine/ui/canvas.h"
#include "engine/ui/model_image.h"

namespace app {

using namespace engine;

namespace {

/// Scenes of models as the games show them, behind the interface.
class ModelsPage : public Page {
private:
    void Created() override {
        backdrop = Canvas::RootOf(object)->object.FindBelow("backdrop");
        for (const char* name : {"model1", "model2", "model3"}) apart.push_back(&Find<ModelImage>(name));
        OnClick("btnShed", [this] { Open("sorting", "shed"); });
        OnClick("btnCourtyard", [this] { Open("parking", "courtyard"); });
        OnClick("btnVillage", [this] { Open("parking", "village"); });
        // This reads `scene` at the time of the click, so it acts on whichever scene is open then.
        OnClick("btnThings", [this] { scene->thingsMove = !scene->thingsMove; });
        OnClick("btnCamera", [this] { scene->cameraMoves = !scene->cameraMoves; });
        Open("sorting", "shed");
    }

    void Step(float seconds) override {
        if (!scene->thingsMove) return;
        // The turn grows by 30 per second: a step of 0.5 seconds adds 15.
        for (ModelImage* model : apart) model->SetTurn(model->Turn() + seconds * 30);
    }

    void Open(const std::string& game, const std::string& name) {
        // The scene is created without the page as its parent, so it has to be destroyed
        // explicitly before `scene` refers to the next one.
        if (scene) scene->object.Destroy();
        scene = &Object::Create(name).Add<ModelScene>();
        const bool isThere = scene->Open(game, name);
        backdrop->SetActive(!isThere);
        Show("textMissing", isThere ? "" : fmt::format("content/{}/models is missing", game));
        Find("apart").SetActive(isThere);
        // Apart() is read only if the scene was opened. It then needs an entry for each picture in
        // the interface.
        for (size_t i = 0; i < apart.size(); ++i) apart[i]->SetModel(isThere ? scene->Apart()[i] : "");
    }

    void Disabled() override {
        if (!Canvas::CameraOf(object)) return;  // at the end of everything
        backdrop->SetActive(true);
        if (scene) scene->object.Destroy();
        Content::Instance().Enter("watersort");
    }

    Ref<Object> backdrop;
    Ref<ModelScene> scene;
    std::vector<ModelImage*> apart;  ///< in the interface
};

}  // namespace

void BeginModelsPage(Object& page) { page.Add<ModelsPage>(); }

}  // namespace app
