#pragma once
#include "engine/models/solid_drawing.h"
#include "engine/ui/image.h"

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
    /// About the upright axis.
    void SetTurn(float degrees);
    float Turn() const { return turn; }
    /// Larger than it fits, and that far from the middle, in its own units.
    void SetPlace(float scale, Vec3 newShift);
    float pitch = 30;  ///< from so far above it is seen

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
    float turn = 0, enlargement = 1;
    Vec3 shift{0};
    bool isTurned = true, isDrawn = false;
    bool turns = false;  ///< goes on turning after it was shown
};

}  // namespace engine
