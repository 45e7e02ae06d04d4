#pragma once
#include "engine/core/session.h"
#include "engine/models/model.h"
#include "engine/render/texture.h"

#include <map>
#include <string>
#include <string_view>

namespace engine {

class Object;

/// Models and their colours by name: "Thing/pot_1" was packed from models/Thing/pot_1.glb.
class Models : public Tracked, public Single<Models> {
public:
    Models();

    /// Returns a model by name ("Thing/pot_1"). If it is missing or damaged, logs an error and returns plain boxes.
    ModelPtr Get(std::string_view name);
    PalettePtr GetPalette(std::string_view name);
    /// Returns a texture for roads and floors, or nullptr if it cannot be read.
    TexturePtr GetPicture(std::string_view name);
    PalettePtr CommonPalette();

    /// Creates an object that shows the model. Each part becomes an object of its name below it. If the model has only
    /// one part, the object itself shows that part.
    Object& Build(std::string_view name, Object* parent = nullptr);
    void BuildInto(Object& top, std::string_view name);

private:
    void ForgetAll();

    std::map<std::string, std::weak_ptr<const ModelFile>, std::less<>> models;
    std::map<std::string, std::weak_ptr<const Pixels>, std::less<>> palettes;
    std::map<std::string, std::weak_ptr<Texture>, std::less<>> pictures;
    PalettePtr common;
    ModelPtr block;  ///< replaces models that cannot be loaded
};

}  // namespace engine
