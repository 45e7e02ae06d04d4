/*
 * Converts a binary glTF 2 file to the engine's model format. Glb checks the container and reads
 * numbers from its data, and PackModel walks through the first scene, where AddPart appends each
 * node with its triangles, a simple body if it needs one, and then its children. The change of z
 * touches places, normals, rotations and the order of corners in a triangle; these belong
 * together, and changing one alone would distort models or turn them inside out. Problems in the
 * file end in a Fault that names the source.
 */
#include "tools/packer/models.h"

#include "engine/core/json.h"
#include "engine/models/model.h"
#include "tools/packer/hull.h"

#include <fmt/format.h>
#include <glm/gtc/quaternion.hpp>
#include <glm/gtx/euler_angles.hpp>

#include <algorithm>
#include <array>
#include <cstring>

namespace packer {

using engine::Json;
using engine::ModelCorner;
using engine::ModelFile;
using engine::ModelSurface;
using engine::Vec3;

namespace {
/// A glTF file that contains all of its data. Supports only what the game's models use.
class Glb {
public:
    // The file starts with a header of 12 bytes whose version is at 4. The length of the JSON part
    // is at 12, its type at 16 and its text at 20. The data part follows with 8 bytes of length
    // and type before its content.
    explicit Glb(const Source& source) : source(source) {
        const std::string_view bytes = source.text;
        // The size is tested first, so that the numbers at 4 and 12 are read only if they exist.
        Require(bytes.size() > 20 && bytes.starts_with("glTF") && Number<uint32_t>(4) == 2,
                "is not a binary glTF 2 file");
        const size_t length = Number<uint32_t>(12);
        Require(20 + length + 8 <= bytes.size(), "is cut off");
        // Parsing without exceptions gives a value that is no object if the text is broken, which
        // the next line reports.
        file = Json::parse(bytes.substr(20, length), nullptr, false);
        Require(file.is_object(), "has an invalid JSON part");
        data = bytes.substr(20 + length + 8);
    }

    void Require(bool isTrue, std::string_view otherwise) const {
        if (!isTrue) throw Fault(source, 1, otherwise);
    }

    /// Returns the numbers of an accessor, `width` for each corner. Normalised integers are converted to fractions.
    std::vector<float> Numbers(size_t accessor, size_t width) const {
        const Json& list = file.at("accessors").at(accessor);
        const Json& view = file.at("bufferViews").at(list.at("bufferView").get<size_t>());
        const int type = list.at("componentType");
        // The component types 5121 and 5123 take one and two bytes, the others four.
        const size_t size = type == 5121 ? 1 : type == 5123 ? 2 : 4, count = list.at("count");
        // Without a stride the values follow each other directly: three floats take 12 bytes. With
        // one, several attributes can share the same stretch of data.
        const size_t step = view.value("byteStride", width * size);
        const size_t start = view.value("byteOffset", size_t(0)) + list.value("byteOffset", size_t(0));
        const bool isWithin = std::max({start, step, count}) <= data.size();  // otherwise the sum could overflow
        // The last value needs only its own size, not a whole step. Ten corners of three floats
        // with a step of 16 end 9 * 16 + 12 = 156 bytes after the start.
        Require(count == 0 || (isWithin && start + (count - 1) * step + width * size <= data.size()), "is cut off");
        // Normalised bytes are divided by 255 and normalised shorts by 65535, so the largest value
        // becomes 1. Others, such as indices, stay as they are.
        const float whole = !list.value("normalized", false) ? 1 : type == 5121 ? 255 : 65535;
        std::vector<float> numbers;
        numbers.reserve(count * width);
        for (size_t i = 0; i < count; ++i)
            for (size_t k = 0; k < width; ++k) {
                const char* at = data.data() + start + i * step + k * size;
                numbers.push_back(type == 5126   ? Read<float>(at)
                                  : type == 5125 ? float(Read<uint32_t>(at))
                                  : type == 5123 ? float(Read<uint16_t>(at)) / whole
                                                 : float(uint8_t(*at)) / whole);
            }
        return numbers;
    }

    Json file;

private:
    template <class T>
    static T Read(const char* at) {
        T value;
        // Copying works for places that are not aligned for T, where reading through a cast
        // pointer would be undefined.
        std::memcpy(&value, at, sizeof value);
        return value;
    }
    template <class T>
    T Number(size_t place) const {
        return Read<T>(source.text.data() + place);
    }

    // `data` looks into the text of this source, so the source must outlive the Glb.
    const Source& source;
    std::string_view data;
};

// glTF files are right-handed with z towards the viewer. In the game's world z points the other way.

std::vector<float> Three(const Json& node, const char* name, float otherwise) {
    // `otherwise` fills all three numbers if the node doesn't have the property: 0 for a place, 1
    // for a scale.
    if (!node.contains(name)) return std::vector<float>(3, otherwise);
    const std::array<float, 3> three = node.at(name);
    return {three.begin(), three.end()};
}

std::vector<float> Angles(const Json& node) {
    if (!node.contains("rotation")) return {0, 0, 0};
    const std::array<float, 4> turn = node.at("rotation");
    float x = 0, y = 0, z = 0;
    // glTF stores a rotation as x, y, z, w, while glm takes w first. Mirroring z reverses turns
    // about x and y but not those about z, hence the two signs. The angles are taken apart in the
    // order y, x, z and returned as x, y, z in degrees.
    glm::extractEulerAngleYXZ(glm::mat4_cast(glm::quat(turn[3], -turn[0], -turn[1], turn[2])), y, x, z);
    return {glm::degrees(x), glm::degrees(y), glm::degrees(z)};
}

// Only the name of the material matters: it must be the name of a ModelSurface.
ModelSurface SurfaceOf(const Glb& glb, const Json& triangles) {
    const std::string name = glb.file.at("materials").at(triangles.at("material").get<size_t>()).at("name");
    const std::optional<ModelSurface> surface = engine::FromName<ModelSurface>(name);
    glb.Require(surface.has_value(), fmt::format("has the unknown material \"{}\"", name));
    return *surface;
}

void AddTriangles(const Glb& glb, const Json& triangles, ModelFile& model) {
    const Json& inputs = triangles.at("attributes");
    const auto numbers = [&](const char* name, size_t width) {
        glb.Require(inputs.contains(name), fmt::format("has vertices without {}", name));
        return glb.Numbers(inputs.at(name), width);
    };
    const auto places = numbers("POSITION", 3), normals = numbers("NORMAL", 3), uvs = numbers("TEXCOORD_0", 2);
    const auto shades = numbers("COLOR_0", 4);
    const size_t least = std::min({normals.size() / 3, uvs.size() / 2, shades.size() / 4});
    // The loop below reads all lists with the index of a place, so the others may be longer but
    // not shorter.
    glb.Require(least >= places.size() / 3, "has vertices whose normal, texture coordinates or colour is missing");
    std::vector<ModelCorner> corners;
    for (size_t i = 0; i < places.size() / 3; ++i) {
        // Maps -1 to 1 onto -127 to 127, so .5 becomes 64. The next one maps 0 to 1 onto 0 to
        // 65535. Both clamp first, because a value out of range wouldn't fit the integer.
        const auto small = [](float share) { return int8_t(std::lround(std::clamp(share, -1.f, 1.f) * 127)); };
        const auto share = [](float value) { return uint16_t(std::lround(std::clamp(value, 0.f, 1.f) * 65535)); };
        // An alpha below one half marks a shining corner, which is stored as the shade -127.
        // Ordinary shades come from the red channel alone, where 0 to 1 gives 0 to 127.
        const bool shines = shades[i * 4 + 3] < .5f;
        corners.push_back({{places[i * 3], places[i * 3 + 1], -places[i * 3 + 2]},
                           {small(normals[i * 3]), small(normals[i * 3 + 1]), small(-normals[i * 3 + 2])},
                           shines ? int8_t(-127) : small(shades[i * 4]),
                           {share(uvs[i * 2]), share(uvs[i * 2 + 1])}});
    }
    const std::vector<float> indices = glb.Numbers(triangles.at("indices"), 1);
    std::vector<engine::ModelTriangle> all;
    // Mirroring z turns triangles round, so the second and third corner are swapped: 0, 1, 2
    // becomes 0, 2, 1.
    for (size_t i = 0; i + 2 < indices.size(); i += 3)
        all.push_back({size_t(indices[i]), size_t(indices[i + 2]), size_t(indices[i + 1])});
    // Checks the indices before the model receives them, because they come straight from the file.
    for (const auto& each : all)
        for (const size_t corner : each)
            glb.Require(corner < corners.size(), "has a triangle with a vertex that doesn't exist");
    model.Add(SurfaceOf(glb, triangles), corners, all);
}

/// Adds a simpler body to parts with many triangles, which is enough for their shadow.
void AddBody(ModelFile& model) {
    constexpr int least = 400;
    std::vector<Vec3> points;
    int triangles = 0;
    for (const engine::ModelPiece& piece : model.parts.back().pieces) {
        // Only surfaces of the kind Palette count towards the limit and shape the body.
        if (piece.surface != ModelSurface::Palette) continue;
        triangles += piece.indexCount / 3;
        for (int i = 0; i < piece.cornerCount; ++i) points.push_back(model.corners[piece.firstCorner + i].place);
    }
    if (triangles < least) return;
    const engine::Bounds box = model.parts.back().Box();
    // The hull may miss points by one hundredth of the box's diagonal: .02 for a diagonal of 2.
    std::vector<engine::ModelTriangle> faces = Hull(points, glm::length(box.max - box.min) * .01f);
    std::vector<ModelCorner> corners;
    // The faces are indices into `points`, so each point becomes a corner in the same order, even
    // if no face uses it. Only the place is filled in.
    for (const Vec3& point : points) corners.push_back({point, {0, 0, 0}, 0, {0, 0}});
    model.Add(ModelSurface::Body, corners, faces);
}

/// Adds a part and then its children, because the game builds parents first.
void AddPart(const Glb& glb, size_t number, int parent, ModelFile& model) {
    const Json& node = glb.file.at("nodes").at(number);
    // In a tree each node becomes one part. Having as many parts as nodes before adding another
    // means that a node was reached twice, and the recursion might never end.
    glb.Require(model.parts.size() < glb.file.at("nodes").size(), "has a part that contains itself");
    // The position in model.parts is what children store as their parent; roots have -1.
    const int own = int(model.parts.size());
    // Adding children may move the parts in memory, so this reference must not be used after the
    // recursion below.
    engine::ModelPart& part = model.parts.emplace_back();
    part.name = node.value("name", "");
    part.parent = parent;
    part.place = Three(node, "translation", 0);
    part.place[2] = -part.place[2];
    part.angles = Angles(node);
    part.scale = Three(node, "scale", 1);
    if (node.contains("mesh"))
        for (const Json& triangles : glb.file.at("meshes").at(node.at("mesh").get<size_t>()).at("primitives"))
            AddTriangles(glb, triangles, model);
    // Must come after the part's own triangles and before its children, because AddBody works on
    // the last part of the model.
    AddBody(model);
    for (const size_t child : node.value("children", std::vector<size_t>())) AddPart(glb, child, own, model);
}
}  // namespace

std::string PackModel(const Source& source) {
    const Glb glb(source);
    ModelFile model;
    // Json's at() and its conversions throw if something is absent or has the wrong type. Turning
    // that into a Fault adds the name of the source.
    try {
        for (const size_t root : glb.file.at("scenes").at(0).at("nodes")) AddPart(glb, root, -1, model);
    } catch (const Json::exception& error) {
        throw Fault(source, 1, error.what());
    }
    return model.Write();
}

}  // namespace packer
