/*
 * Draws a 3D model into a texture of its own, which RawImage then shows. The model is built when
 * the widget is enabled or when Model() first asks for it, and is active only while the widget
 * runs. Draw() compares size, portrait and model with the last drawing and skips the work if
 * nothing has changed.
 */
#include "engine/ui/model_image.h"

#include "engine/models/models.h"
#include "engine/models/solid.h"
#include "engine/platform/window.h"
#include "engine/render/picture_detail.h"
#include "engine/scene/object.h"

#include <cmath>

namespace engine {

void ModelImage::SetModel(std::string newName) {
    if (newName == name) return;
    name = std::move(newName);
    if (model) model->Destroy();
    if (IsRunning()) Build();
}

Object* ModelImage::Model() {
    if (!model) Build();
    return model.Get();
}

void ModelImage::Build() {
    // Without a last portrait, the next Draw() can't take the new model for already drawn.
    drawn.reset();
    if (name.empty()) return;
    model = &Models::Instance().Build(name);
    model->SetActive(IsRunning());
    model->SetLayerBelow(PlacedSolids::apart);
    for (Solid* solid : model->GetAll<Solid>()) solid->throwsShadow = false;
}

void ModelImage::Enabled() {
    RawImage::Enabled();
    if (model)
        model->SetActive(true);
    else
        Build();
    SolidDrawing::Instance().Add(*this);
}

void ModelImage::Disabled() {
    SolidDrawing::Instance().Remove(*this);
    if (model) model->SetActive(false);
    RawImage::Disabled();
}

void ModelImage::Destroyed() {
    if (model) model->Destroy();
}

void ModelImage::CopyFrom(const Component& source, const CopyMap& copies) {
    RawImage::CopyFrom(source, copies);
    const auto& from = static_cast<const ModelImage&>(source);
    name = from.name;
    portrait = from.portrait;
    // The copy must not draw into the texture of its source. It gets its own in Draw(), as it
    // builds its own model.
    SetTexture(nullptr);
}

void ModelImage::Draw(SolidDrawing& drawing, bool isForgotten) {
    const float scale = ScaleOfDesign(Window::Instance().Size());
    // Rounded up to whole pixels, so a side of 100.2 gets 101.
    const int width = int(std::ceil(transform.Width() * scale)), height = int(std::ceil(transform.Height() * scale));
    if (!model || width <= 0 || height <= 0) return;
    const bool isResized = !GetTexture() || GetTexture()->Width() != width || GetTexture()->Height() != height;
    // Once set, this stays set. It comes before the comparison so that the portrait is compared
    // and drawn with it.
    portrait.turns |= drawn && drawn->turn != portrait.turn;
    if (drawn == portrait && !isResized && !isForgotten && !drawing.HasChanged(*model.Get())) return;
    if (isResized)
        SetTexture(
            std::make_shared<Texture>(Pixels{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)}));
    drawn = portrait;
    drawing.DrawApart(*model.Get(), portrait, *GetTexture());
    // At the same size the texture object stays the same, so SetTexture() isn't called and marks
    // nothing.
    MarkChanged();
}

}  // namespace engine
