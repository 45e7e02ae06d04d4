#pragma once
#include "engine/models/solid_drawing.h"
#include "engine/ui/image.h"

#include <optional>
#include <string>

namespace engine {

/// Shows a model in the interface, as large as its rectangle allows. It follows movements and changes of the model.
class ModelImage : public RawImage, public ModelView {
public:
    /// Sets the model to show by name, for example "Decorate/tea_house".
    void SetModel(std::string newName);
    /// Returns the model for setting colours and moving parts, or nullptr if no name was set. It stands on a layer that
    /// no camera sees.
    Object* Model();
    /// Angle, size and position of the model in its image. Once it has turned, it is equally large from all sides.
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
