#pragma once
#include "engine/models/solid_drawing.h"
#include "engine/ui/image.h"

#include <optional>
#include <string>

namespace engine {

/// Shows a model in the interface, as large as its rectangle allows. It follows movements and changes of the model.
class ModelImage : public RawImage, public ModelView {
public:
    /// For example "Decorate/tea_house".
    void SetModel(std::string newName);
    /// The model itself, for setting colours and moving parts. It stands on a layer that no camera sees.
    Object* Model();
    /// How the model is shown. Once it has turned while it is shown, it is equally large from all sides.
    Portrait portrait;

protected:
    void Enabled() override;
    void Disabled() override;
    void Destroyed() override;
    void CopyFrom(const Component& source, const CopyMap& copies) override;
    void Draw(SolidDrawing& drawing, bool isForgotten) override;

private:
    void Build();

    std::string name;
    Ref<Object> model;
    std::optional<Portrait> drawn;
};

}  // namespace engine
