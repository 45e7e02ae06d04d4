#pragma once
#include "engine/core/session.h"
#include "engine/models/model.h"
#include "engine/render/texture.h"

#include <map>
#include <string>
#include <string_view>

namespace engine {

class Object;

/// Models and their colours by name: "Thing/pot" is what was packed from models/Thing/pot.glb.
class Models : public Tracked, public Single<Models> {
public:
    Models();

    /// A plain block, with a line, when it is missing or damaged.
    ModelPtr Get(std::string_view name);
    PalettePtr GetPalette(std::string_view name);
    /// A picture that lies on roads and floors.
    TexturePtr GetPicture(std::string_view name);
    PalettePtr CommonPalette();

    /// An object that shows the model. Its parts are objects of their names below it; one that is the only part of its
    /// model is the object itself.
    Object& Build(std::string_view name, Object* parent = nullptr);
    void BuildInto(Object& top, std::string_view name);

private:
    void ForgetAll();

    std::map<std::string, std::weak_ptr<const ModelFile>, std::less<>> models;
    std::map<std::string, std::weak_ptr<const Pixels>, std::less<>> palettes;
    std::map<std::string, std::weak_ptr<Texture>, std::less<>> pictures;
    PalettePtr common;
    ModelPtr block;  ///< in place of what can't be had
};

}  // namespace engine
