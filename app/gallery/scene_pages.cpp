#include "app/gallery/model_scene.h"
#include "app/gallery/pages.h"
#include "app/gallery/stage_page.h"
#include "engine/ui/model_image.h"

namespace app {

using namespace engine;

namespace {

/// A scene of models as a game shows it, and some of its models as pictures of the interface.
class ScenePage : public StagePage {
public:
    void Open(const std::string& game, const std::string& name) {
        Enter(game);
        scene = &stage->Add<ModelScene>();
        scene->Open(game, name);
        scene->thingsMove = true;
        for (size_t i = 0; i < scene->Apart().size(); ++i)
            apart.push_back(&Find<ModelImage>(fmt::format("model{}", i + 1)));
        for (size_t i = 0; i < apart.size(); ++i) apart[i]->SetModel(scene->Apart()[i]);
        OnClick("btnThings", [this] { scene->thingsMove = !scene->thingsMove; });
        OnClick("btnCamera", [this] { scene->cameraMoves = !scene->cameraMoves; });
    }

private:
    void Step(float seconds) override {
        if (scene && scene->thingsMove)
            for (ModelImage* model : apart) model->portrait.turn += seconds * 30;
    }

    Ref<ModelScene> scene;
    std::vector<ModelImage*> apart;  ///< models shown in the interface
};

}  // namespace

void BeginShedPage(Object& page) { page.Add<ScenePage>().Open("sorting", "shed"); }
void BeginCourtyardPage(Object& page) { page.Add<ScenePage>().Open("parking", "courtyard"); }
void BeginVillagePage(Object& page) { page.Add<ScenePage>().Open("parking", "village"); }

}  // namespace app
