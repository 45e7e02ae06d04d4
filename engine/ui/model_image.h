#pragma once
#include "engine/models/solid_drawing.h"
#include "engine/ui/image.h"

#include <optional>
#include <string>

namespace engine {

/// A model as a picture in the interface, as large as its rectangle lets it be. It lives: whatever moves or changes in
/// the model is seen here as well.
class ModelImage : public RawImage, public ModelView {
public:
    /// "Decorate/tea_house"
    void SetModel(std::string newName);
    /// The model itself, for colours and moving parts. It stands apart, where no camera looks.
    Object* Model();
    /// How it is seen. One that turns while it is shown is as large from all sides from then on.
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
