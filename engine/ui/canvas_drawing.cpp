#include "engine/ui/canvas_drawing.h"

#include "engine/platform/window.h"
#include "engine/render/picture_detail.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <algorithm>
#include <bit>
#include <cstddef>
#include <cstring>

namespace engine {

namespace {
constexpr int enclosuresPerPage = 512;
constexpr int bytesPerPage = enclosuresPerPage * 2 * sizeof(Vec4);
constexpr int noTexture = 0xFF;
enum Flag { isGlyph = 1, isUnmasked = 2, isReversed = 4 };

size_t LookOf(const Shape& shape, const Material* material) {
    size_t look = std::hash<const void*>()(material);
    for (const Shape::Run& run : shape.runs) {
        const size_t part =
            std::hash<const void*>()(run.texture.get()) ^ size_t(run.firstVertex) << 1 ^ size_t(run.kind);
        look = look * 1099511628211u + part;
    }
    return look;
}

bool HasOnly(const Texture* const* textures, int count, const Texture* texture) {
    return !texture || count == 0 || (count == 1 && textures[0] == texture);
}

/// Whether "only outside the masks" means anything for it.
bool IsReversed(const Graphic& graphic, std::span<const DrawList::Enclosure> enclosures, int enclosure) {
    if (!graphic.isOutsideMasks || !graphic.isMaskable) return false;
    if (const Mask* own = graphic.object.Get<Mask>(); own && own->IsRunning()) return false;
    for (; enclosure >= 0; enclosure = enclosures[enclosure].outer)
        if (enclosures[enclosure].mask) return true;
    return false;
}
}  // namespace

CanvasDrawing::~CanvasDrawing() {
    if (!arrays || !SDL_GL_GetCurrentContext()) return;
    const uint32_t buffers[] = {cornerBuffer, indexBuffer, enclosureBuffer};
    glDeleteBuffers(3, buffers);
    glDeleteVertexArrays(1, &arrays);
}

// ---- what changed

bool CanvasDrawing::Prepare(Renderer::Figures& figures) {
    DrawList& list = DrawList::Instance();
    list.Refresh();
    if (listChanges != list.Changes()) TakeList();

    for (Item& item : items) {
        if (!item.transform) continue;
        const Graphic* graphic = item.graphic;
        const bool isSame =
            item.placed == item.transform->Changes() &&
            (!graphic || (!graphic->isChanged && graphic->shapeNumber == item.shapeNumber &&
                          graphic->isMaskable == item.isMaskable && graphic->isOutsideMasks == item.isOutside));
        if (isSame) continue;
        ++figures.rebuiltWidgets;
        Update(item);
    }
    if (needsRoom) MakeRoom();
    if (needsBatches) MakeBatches();

    const auto enclosures = list.Enclosures();
    if (enclosureData.size() != enclosures.size() * 2) {
        enclosureData.assign(enclosures.size() * 2, Vec4(0));
        isEnclosureDataNew = true;
    }
    for (size_t i = 0; i < enclosures.size(); ++i) {
        const Vec4 now[] = {enclosures[i].clip, Vec4(enclosures[i].alpha)};
        if (now[0] == enclosureData[i * 2] && now[1] == enclosureData[i * 2 + 1]) continue;
        std::copy_n(now, 2, &enclosureData[i * 2]);
        isEnclosureDataNew = true;
    }
    const bool hasNews = needsUpload || isEnclosureDataNew || HasOwnLife();
    Upload();
    figures.vertices = int(corners.size());
    return hasNews;
}

void CanvasDrawing::FetchAllPictures() const {
    for (const Item& item : items)
        if (item.graphic) FetchPictures(*item.graphic);
}

void CanvasDrawing::FetchPictures(const Graphic& graphic) {
    const auto isWhole = [](const Shape::Run& run) { return !run.texture || run.texture->IsWhole(); };
    if (std::ranges::all_of(graphic.shape.runs, isWhole)) return;
    const Vec2 screen(Window::Instance().Width(), Window::Instance().Height());
    for (const Camera* camera : Camera::ByDepth())
        FetchWhatIsSeen(graphic.shape, camera->ViewProjection() * graphic.transform.Drawn(), screen);
}

bool CanvasDrawing::HasCutMasks() const {
    return std::ranges::any_of(cutterItems, [](int item) { return item >= 0; });
}

bool CanvasDrawing::HasOwnLife() const {
    return std::ranges::any_of(
        batches, [](const Batch& batch) { return batch.visual || (batch.material && batch.program->hasOwnLife); });
}

void CanvasDrawing::TakeList() {
    const DrawList& list = DrawList::Instance();
    listChanges = list.Changes();
    items.clear();
    for (const DrawList::Entry& entry : list.Entries()) {
        Item& item = items.emplace_back();
        item.graphic = entry.graphic;
        item.visual = entry.visual;
        item.transform = entry.graphic ? &entry.graphic->transform : nullptr;
        item.room = entry.graphic ? entry.graphic->room : 0;
    }
    const auto enclosures = list.Enclosures();
    cutterItems.assign(enclosures.size(), -1);
    for (size_t i = 0; i < enclosures.size(); ++i) {
        const Mask* mask = enclosures[i].mask;
        if (!mask || enclosures[i].cutter != int(i)) continue;
        cutterItems[i] = int(items.size());
        Item& item = items.emplace_back();
        item.isCutter = true;
        item.transform = &mask->transform;
        item.graphic = mask->shape ? mask->object.Get<Graphic>() : nullptr;
        if (item.graphic) item.room = item.graphic->room;
    }
    needsRoom = true;
}

void CanvasDrawing::Update(Item& item) {
    const auto finish = [&] { item.placed = item.transform->Changes(); };
    if (!item.graphic) {
        Shape plain;
        plain.AddRect(item.transform->Rect(), {}, {}, nullptr);
        if (!needsRoom) Write(item, plain);
        return finish();
    }
    Graphic& graphic = *item.graphic;
    const Shape& shape = graphic.UpToDateShape();
    FetchPictures(graphic);
    const int count = int(shape.vertices.size());
    if (count > graphic.room) graphic.room = graphic.room ? int(std::bit_ceil(unsigned(count))) : count;
    if (item.room < graphic.room) {
        item.room = graphic.room;
        needsRoom = true;
    }
    const size_t look = LookOf(shape, graphic.material.get());
    needsBatches |=
        look != item.look || item.isMaskable != graphic.isMaskable || item.isOutside != graphic.isOutsideMasks;
    item.look = look;
    item.isMaskable = graphic.isMaskable;
    item.isOutside = graphic.isOutsideMasks;
    if (!needsRoom && item.shapeNumber == graphic.shapeNumber)
        Move(item, shape);
    else if (!needsRoom)
        Write(item, shape);
    item.shapeNumber = graphic.shapeNumber;
    finish();
}

void CanvasDrawing::MakeRoom() {
    int next = 0;
    for (Item& item : items) {
        item.first = next;
        next += item.room;
    }
    corners.assign(next, {});
    needsRoom = false;
    needsBatches = true;
    for (const Item& item : items) {
        if (item.graphic) Write(item, item.graphic->shape);
        if (item.graphic || !item.transform) continue;
        Shape plain;
        plain.AddRect(item.transform->Rect(), {}, {}, nullptr);
        Write(item, plain);
    }
}

void CanvasDrawing::Write(const Item& item, const Shape& shape) {
    Corner* to = corners.data() + item.first;
    const bool needsShares = item.graphic && item.graphic->material;
    const Rect place = item.transform->Rect();
    for (const Vertex& vertex : shape.vertices) {
        to->uv = vertex.uv;
        to->color = vertex.color;
        to->edge = vertex.edge;
        to->widths = {vertex.thickness, vertex.edgeWidth};
        ++to;
    }
    if (needsShares)
        for (const Shape::Run& run : shape.runs)
            for (int i = run.firstVertex; run.kind == Shape::Kind::Picture && i < run.firstVertex + run.vertexCount;
                 ++i)
                corners[item.first + i].widths = (Vec2(shape.vertices[i].position) - place.min) / place.size;
    // The rest of its room draws nothing.
    for (Corner* end = corners.data() + item.first + item.room; to != end; ++to) to->position = Vec3(0);
    Move(item, shape);
}

void CanvasDrawing::Move(const Item& item, const Shape& shape) {
    needsUpload = true;
    const Mat4& world = item.transform->Drawn();
    const bool isHidden = item.graphic && !item.isCutter && item.graphic->Alpha() <= 0;
    const float shown = isHidden ? 0 : 1;
    Corner* to = corners.data() + item.first;
    for (const Vertex& vertex : shape.vertices) {
        const Vec3 at = vertex.position;
        (to++)->position =
            (Vec3(world[0]) * at.x + Vec3(world[1]) * at.y + Vec3(world[2]) * at.z) * shown + Vec3(world[3]);
    }
}

// ---- batches

void CanvasDrawing::MakeBatches() {
    needsBatches = false;
    needsUpload = true;
    batches.clear();
    const auto entries = DrawList::Instance().Entries();
    for (size_t i = 0; i < entries.size(); ++i) {
        const Item& item = items[i];
        if (item.visual) {
            Batch& batch = batches.emplace_back();
            batch.visual = item.visual;
            batch.sheet = entries[i].sheet;
            continue;
        }
        const auto& runs = item.graphic->shape.runs;
        for (size_t k = 0; k < runs.size(); ++k) {
            const int end = k + 1 < runs.size() ? runs[k + 1].firstVertex : item.room;
            AddToBatch(item, entries[i], runs[k], item.first + runs[k].firstVertex, item.first + end);
        }
    }
    for (Batch& batch : batches)
        if (!batch.visual) batch.program = &shaders.For(batch.material, batch.textureCount);
}

/// Where the processor draws, every texture of a batch costs time at every pixel. Backgrounds go out by themselves.
bool CanvasDrawing::IsLarge(const Item& item) const {
    constexpr float least = 3;  // square units of the world, of the 90 of a whole screen
    const Vec3 scale = item.transform->WorldScale();
    const Vec2 size = item.transform->Size() * Vec2(scale);
    return size.x * size.y > least;
}

int CanvasDrawing::SlotIn(Batch& batch, const Texture* texture) {
    if (!texture) return noTexture;
    for (int i = 0; i < batch.textureCount; ++i)
        if (batch.textures[i] == texture) return i;
    if (batch.textureCount == WidgetShaders::mostTextures) return -1;
    batch.textures[batch.textureCount] = texture;
    return batch.textureCount++;
}

void CanvasDrawing::AddToBatch(const Item& item, const DrawList::Entry& entry, const Shape::Run& run, int first,
                               int end) {
    const auto enclosures = DrawList::Instance().Enclosures();
    const DrawList::Enclosure& enclosure = enclosures[entry.enclosure];
    const bool reversed = IsReversed(*item.graphic, enclosures, entry.enclosure);
    const int cutter = item.isMaskable ? enclosure.cutter : -1;

    Batch wanted;
    wanted.material = item.graphic->material.get();
    wanted.sheet = entry.sheet;
    wanted.page = entry.enclosure / enclosuresPerPage;
    wanted.cutter = cutter;
    wanted.isOutside = reversed && cutter >= 0;
    wanted.first = first;
    wanted.isLarge = run.texture && IsLarge(item);

    const auto fits = [&](const Batch& batch) {
        const DrawList& list = DrawList::Instance();
        return !batch.visual && batch.material == wanted.material && batch.page == wanted.page &&
               batch.cutter == wanted.cutter && batch.isOutside == wanted.isOutside &&
               (batch.isLarge == wanted.isLarge || !run.texture) &&
               (!batch.isLarge || HasOnly(batch.textures, batch.textureCount, run.texture.get())) &&
               list.AreSeenTogether(batch.sheet, wanted.sheet);
    };
    if (batches.empty() || !fits(batches.back())) batches.push_back(wanted);
    int slot = SlotIn(batches.back(), run.texture.get());
    if (slot < 0) {
        batches.push_back(wanted);
        slot = SlotIn(batches.back(), run.texture.get());
    }
    batches.back().count = end - batches.back().first;

    int flags = run.kind == Shape::Kind::Glyph ? isGlyph : 0;
    if (!item.isMaskable || wanted.isOutside) flags |= isUnmasked;
    if (reversed && !wanted.isOutside) flags |= isReversed;
    for (int i = first; i < end; ++i) {
        corners[i].enclosure = uint16_t(entry.enclosure % enclosuresPerPage);
        corners[i].marks = uint16_t(slot | flags << 8);
    }
}

// ---- drawing

void CanvasDrawing::Upload() {
    if (!arrays) {
        glGenVertexArrays(1, &arrays);
        uint32_t buffers[3];
        glGenBuffers(3, buffers);
        cornerBuffer = buffers[0];
        indexBuffer = buffers[1];
        enclosureBuffer = buffers[2];
        glBindVertexArray(arrays);
        glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
        const auto input = [](int place, int count, GLenum type, bool isShare, size_t offset) {
            glEnableVertexAttribArray(place);
            glVertexAttribPointer(place, count, type, isShare, sizeof(Corner), reinterpret_cast<void*>(offset));
        };
        input(0, 3, GL_FLOAT, false, offsetof(Corner, position));
        input(1, 2, GL_FLOAT, false, offsetof(Corner, uv));
        input(2, 4, GL_UNSIGNED_BYTE, true, offsetof(Corner, color));
        input(3, 4, GL_UNSIGNED_BYTE, true, offsetof(Corner, edge));
        input(4, 2, GL_FLOAT, false, offsetof(Corner, widths));
        glEnableVertexAttribArray(5);
        glVertexAttribIPointer(5, 2, GL_UNSIGNED_SHORT, sizeof(Corner),
                               reinterpret_cast<void*>(offsetof(Corner, enclosure)));
    }
    glBindVertexArray(arrays);
    if (const int quads = int(corners.size()) / 4; quads > indexedQuads) {
        indexedQuads = int(std::bit_ceil(unsigned(quads)));
        std::vector<uint32_t> indices;
        indices.reserve(indexedQuads * 6);
        for (uint32_t first = 0; first < uint32_t(indexedQuads) * 4; first += 4)
            for (const uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof(uint32_t), indices.data(), GL_STATIC_DRAW);
    }
    if (needsUpload) {
        glBindBuffer(GL_ARRAY_BUFFER, cornerBuffer);
        glBufferData(GL_ARRAY_BUFFER, corners.size() * sizeof(Corner), corners.data(), GL_STREAM_DRAW);
        needsUpload = false;
    }
    if (isEnclosureDataNew) {
        const size_t used = enclosureData.size() * sizeof(Vec4), pages = (used + bytesPerPage - 1) / bytesPerPage;
        glBindBuffer(GL_UNIFORM_BUFFER, enclosureBuffer);
        glBufferData(GL_UNIFORM_BUFFER, pages * bytesPerPage, nullptr, GL_STREAM_DRAW);
        glBufferSubData(GL_UNIFORM_BUFFER, 0, used, enclosureData.data());
        isEnclosureDataNew = false;
    }
}

void CanvasDrawing::Begin(const View& view) {
    glBindVertexArray(arrays);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_CULL_FACE);
    glDisable(GL_SCISSOR_TEST);
    // A panel that stands in the scene is hidden by what stands before it, and hides nothing itself.
    if (view.camera.orthographic)
        glDisable(GL_DEPTH_TEST);
    else
        glEnable(GL_DEPTH_TEST);
    glDepthMask(false);
    glDepthFunc(GL_LEQUAL);
}

void CanvasDrawing::Draw(const Camera& camera, Renderer::Figures& figures) {
    const View view{camera, camera.ViewProjection(), Renderer::Seconds()};
    const DrawList& list = DrawList::Instance();
    Begin(view);
    for (const Batch& batch : batches) {
        if (!list.Sheets()[batch.sheet].IsSeenBy(camera)) continue;
        if (batch.visual) {
            CutTo(-1, view, figures);
            glDisable(GL_STENCIL_TEST);
            batch.visual->Draw(view);
            Begin(view);
        } else {
            Submit(batch, view, figures);
        }
    }
    CutTo(-1, view, figures);
    glDisable(GL_STENCIL_TEST);
    glDepthMask(true);
}

void CanvasDrawing::Submit(const Batch& batch, const View& view, Renderer::Figures& figures) {
    if (batch.cutter >= 0) {
        CutTo(batch.cutter, view, figures);
        glEnable(GL_STENCIL_TEST);
        glStencilFunc(batch.isOutside ? GL_NOTEQUAL : GL_EQUAL, DrawList::Instance().Enclosures()[batch.cutter].cutters,
                      0xFF);
        glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    } else {
        glDisable(GL_STENCIL_TEST);
    }
    const WidgetShaders::Program& program = *batch.program;
    program.shader->Use();
    glUniformMatrix4fv(program.view, 1, false, &view.viewProjection[0].x);
    glUniform1i(program.isFlat, view.camera.orthographic);
    for (int i = 0; i < batch.textureCount; ++i) {
        glActiveTexture(GL_TEXTURE0 + i);
        glBindTexture(GL_TEXTURE_2D, batch.textures[i]->Id());
    }
    if (batch.material) {
        program.shader->Take(*batch.material, WidgetShaders::mostTextures);
        glUniform1f(program.seconds, view.seconds);
        if (const Canvas* root = DrawList::Instance().Sheets()[batch.sheet].root) {
            const Vec3 origin = root->transform.WorldPosition();
            const float scale = root->transform.WorldScale().x;
            glUniform3f(program.canvas, origin.x, origin.y, scale > 0 ? 1 / scale : 0);
        }
    }
    glBindBufferRange(GL_UNIFORM_BUFFER, 0, enclosureBuffer, batch.page * bytesPerPage, bytesPerPage);
    glDrawElements(GL_TRIANGLES, batch.count / 4 * 6, GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(size_t(batch.first) / 4 * 6 * sizeof(uint32_t)));
    ++figures.drawCalls;
}

void CanvasDrawing::CutTo(int cutter, const View& view, Renderer::Figures& figures) {
    if (cutter == cut) return;
    const auto enclosures = DrawList::Instance().Enclosures();
    const auto outerOf = [&](int each) { return enclosures[enclosures[each].outer].cutter; };
    const int wantedDepth = cutter < 0 ? 0 : enclosures[cutter].cutters;
    if (cut >= 0 && enclosures[cut].cutters >= wantedDepth) {
        DrawCutter(cut, false, view, figures);
        cut = outerOf(cut);
        return CutTo(cutter, view, figures);
    }
    CutTo(outerOf(cutter), view, figures);
    DrawCutter(cutter, true, view, figures);
    cut = cutter;
}

void CanvasDrawing::DrawCutter(int cutter, bool enters, const View& view, Renderer::Figures& figures) {
    const WidgetShaders::Program& program = shaders.Cutter();
    const Item& item = items[cutterItems[cutter]];
    const int depth = DrawList::Instance().Enclosures()[cutter].cutters;
    program.shader->Use();
    glUniformMatrix4fv(program.view, 1, false, &view.viewProjection[0].x);
    glUniform1i(program.isFlat, view.camera.orthographic);
    glBindBufferRange(GL_UNIFORM_BUFFER, 0, enclosureBuffer, 0, bytesPerPage);
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_EQUAL, enters ? depth - 1 : depth, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, enters ? GL_INCR : GL_DECR);
    glColorMask(false, false, false, false);
    glEnable(GL_SAMPLE_ALPHA_TO_COVERAGE);
    const auto draw = [&](const Texture* texture, int first, int count) {
        glActiveTexture(GL_TEXTURE0);
        if (texture) glBindTexture(GL_TEXTURE_2D, texture->Id());
        glUniform1i(program.isPlain, texture == nullptr);
        glDrawElements(GL_TRIANGLES, count / 4 * 6, GL_UNSIGNED_INT,
                       reinterpret_cast<void*>(size_t(item.first + first) / 4 * 6 * sizeof(uint32_t)));
        ++figures.drawCalls;
    };
    if (!item.graphic) draw(nullptr, 0, 4);
    if (item.graphic)
        for (const Shape::Run& run : item.graphic->shape.runs)
            draw(run.texture.get(), run.firstVertex, run.vertexCount);
    glDisable(GL_SAMPLE_ALPHA_TO_COVERAGE);
    glColorMask(true, true, true, true);
}

}  // namespace engine
