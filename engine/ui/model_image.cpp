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
    isTurned = true;
    if (name.empty()) return;
    model = &Models::Instance().Build(name);
    model->SetActive(IsRunning());
    model->SetLayerBelow(PlacedSolids::apart);
    for (Solid* solid : model->GetAll<Solid>()) solid->throwsShadow = false;
}

void ModelImage::SetTurn(float degrees) {
    if (degrees == turn) return;
    isTurned = true;
    turns = isDrawn;
    turn = degrees;
}

void ModelImage::SetPlace(float scale, Vec3 newShift) {
    isTurned |= scale != enlargement || newShift != shift;
    enlargement = scale;
    shift = newShift;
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
    turn = from.turn;
    enlargement = from.enlargement;
    shift = from.shift;
    pitch = from.pitch;
}

void ModelImage::Draw(SolidDrawing& drawing, bool isForgotten) {
    const float scale = ScaleOfDesign(Window::Instance().Size());
    const int width = int(std::ceil(transform.Width() * scale)), height = int(std::ceil(transform.Height() * scale));
    if (!model || width <= 0 || height <= 0) return;
    const bool isResized = !GetTexture() || GetTexture()->Width() != width || GetTexture()->Height() != height;
    if (!isTurned && !isResized && !isForgotten && !drawing.HasChanged(*model.Get())) return;
    if (isResized)
        SetTexture(
            std::make_shared<Texture>(Pixels{width, height, 4, std::vector<uint8_t>(size_t(width) * height * 4)}));
    isTurned = false;
    isDrawn = true;
    drawing.DrawApart(*model.Get(), {pitch, turn, turns, enlargement, shift}, *GetTexture());
    MarkChanged();
}

}  // namespace engine
