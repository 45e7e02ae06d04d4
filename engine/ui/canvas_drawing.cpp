/*
 * Draws the widgets in batches, which are stretches of the draw list that share their material,
 * masks and textures. Prepare() has to run first, because it brings the list, the batches and the
 * buffers up to date. AddChanges() then records what changed and at which height, and
 * HeightOfBackground() and PlacesAbove() read that record. Draw() submits the batches that meet an
 * area. Masks that need the stencil buffer are drawn into it on the way, and `cut` remembers which
 * of them it holds at the moment.
 */
#include "engine/ui/canvas_drawing.h"

#include "engine/content/content.h"
#include "engine/core/clock.h"
#include "engine/models/solid_drawing.h"
#include "engine/render/graphics_card.h"
#include "engine/render/target.h"
#include "engine/scene/object.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cmath>

namespace engine {

namespace {
// Fills the low byte of `marks`; the flags begin at bit 8.
constexpr int noTexture = 0xFF;
enum Flag { isGlyph = 1, isUnmasked = 2, isReversed = 4 };

/// Whether a graphic is drawn only outside its masks, and there is a mask around it.
bool IsReversed(const Graphic& graphic, std::span<const DrawList::ClipScope> clipScopes, int clipScope) {
    if (!graphic.isOutsideMasks || !graphic.isMaskable) return false;
    if (const Mask* own = graphic.object.Get<Mask>(); own && own->IsRunning()) return false;
    // Clip scopes without a mask are passed over, and a negative `outer` ends the chain.
    for (; clipScope >= 0; clipScope = clipScopes[clipScope].outer)
        if (clipScopes[clipScope].mask) return true;
    return false;
}

/// Returns how many times larger than the image the viewport is. Without a graphics card, everything that reaches far
/// beyond the viewport is cut into triangles, which take longer than upright rectangles. So the viewport is as large as
/// possible. The number is odd, so that the image lies in the middle.
int ReachOfViewport(const Area& whole) {
    constexpr int largestViewport = 16384;
    // For an image of 1080 x 1920, 16384 / 1920 gives 8, which is rounded down to 7. The result is
    // at least 1, even for an image larger than the limit.
    return HasGraphicsCard() ? 1 : (largestViewport / std::max(whole.right, whole.top) - 1) / 2 * 2 + 1;
}

/// Time for animated shaders. It restarts every hour, so that a float is precise enough.
float SteadySeconds() { return float(std::fmod(Clock::SteadyTime(), 3600)); }
}  // namespace

// Returns how many batches at the beginning of the list are the same as before. The order of steps
// matters: the widgets need to know about changed clip scopes, MakeBatches() reads the refreshed
// widgets, and Send() comes last because MakeBatches() still writes to the corners.
int CanvasDrawing::Prepare(Figures& figures, bool isSeenAnew) {
    DrawList& list = DrawList::Instance();
    list.Refresh();
    const bool haveOtherClipScopes = buffers.SetClipScopes(list.ClipScopes());
    figures.rebuiltWidgets = widgets.Refresh(haveOtherClipScopes, isSeenAnew);
    const bool isBatchedAnew = widgets.HaveOtherLooks();
    sameBatches = isBatchedAnew ? MakeBatches() : int(batches.size());
    // Widgets can move without a change of batches, so the boxes are measured in that case too.
    if (isBatchedAnew || haveOtherClipScopes || figures.rebuiltWidgets > 0) Measure();
    figures.vertices = int(buffers.corners.size());
    figures.programs = shaders.Count();
    buffers.Send();
    return sameBatches;
}

void CanvasDrawing::Measure() {
    for (Batch& batch : batches) {
        batch.box = {};
        batch.isCut = false;
        // `lastEntry` is included. A widget whose runs are spread over two batches counts for
        // both.
        for (size_t i = batch.firstEntry; i <= batch.lastEntry; ++i) {
            const PlacedWidgets::Item& item = widgets.ItemOf(i);
            batch.box.Add(item.box);
            // One cut widget is enough, because a batch is submitted as a whole.
            batch.isCut |= item.IsCut();
        }
    }
}

// Extends `changed` by the places of all changed widgets, and fills `changes` with the same places
// and their heights. The areas that the caller passes in are recorded first, with the default
// height.
void CanvasDrawing::AddChanges(const Area& whole, std::vector<Area>& changed) {
    changes.clear();
    for (const Area& area : changed) changes.push_back({area});
    constexpr int extra = 10'000;  // pixels that cost as much as one more area
    const auto& cameras = Camera::ByDepth();
    // Each camera has its own turn, because a widget can be seen by several of them, at a
    // different place and height in each.
    for (int number = 0; number < int(cameras.size()); ++number) {
        const Camera* camera = cameras[number];
        const Mat4 view = camera->ViewProjection();
        const auto add = [&](const Bounds& box, const DrawList::SortedGroup& sortedGroup, Height height,
                             bool isNew = false) {
            if (box.IsEmpty() || !sortedGroup.IsSeenBy(*camera)) return;
            const Area place = PlaceOf(box, view, whole);
            changes.push_back({place, height, isNew});
            AddArea(changed, place, extra);
        };
        for (const PlacedWidgets::Change& change : widgets.Changes())
            if (change.entry < 0)
                add(change.box, change.sortedGroup, {number, sameBatches});
            else
                add(change.box, change.sortedGroup, {number, BatchOf(change.entry)},
                    widgets.IsNew(size_t(change.entry)));
        // These batches count as changed even if none of their widgets did, with one box per
        // widget rather than the box of the whole batch.
        for (const Batch& batch : batches)
            if (batch.HasOwnLife())
                for (size_t i = batch.firstEntry; i <= batch.lastEntry; ++i)
                    add(widgets.ItemOf(i).box, DrawList::Instance().SortedGroups()[batch.sortedGroup],
                        {number, int(&batch - batches.data())});
    }
    // The batch only points to its material, whose values can change while the batch stays. The
    // copy shows what they were at this point.
    for (Batch& batch : batches)
        if (batch.material && batch.values != batch.material->values) batch.values = batch.material->values;
}

int CanvasDrawing::BatchOf(int entry) const {
    // Works because `lastEntry` never decreases from batch to batch. If batches end at 4, 4 and 9,
    // entry 4 gives the first of them and entry 7 the third.
    return int(std::ranges::lower_bound(batches, size_t(entry), {}, &Batch::lastEntry) - batches.begin());
}

// Finds the lowest change that touches the area. INT_MAX marks that none was found, and then the
// default height is returned.
CanvasDrawing::Height CanvasDrawing::HeightOfBackground(const Area& area) const {
    Height height{INT_MAX};
    for (const Change& change : changes)
        if (change.place.Meets(area)) height = std::min(height, change.height);
    return height.camera == INT_MAX ? Height() : height;
}

// Collects the parts of `area` in which something is drawn at the given height or above it. New
// widgets are left out, both among the changes and among the entries.
std::vector<Area> CanvasDrawing::PlacesAbove(Height height, const Area& area, const Area& whole) const {
    std::vector<Area> places;
    for (const Change& change : changes)
        if (!change.isNew) AddArea(places, change.place.CutTo(area));
    const DrawList& list = DrawList::Instance();
    const auto entries = list.Entries();
    const auto& cameras = Camera::ByDepth();
    // If only the topmost widgets were removed, nothing lies above the remaining ones.
    const size_t lowest = height.batch < int(batches.size()) ? batches[height.batch].firstEntry : entries.size();
    for (int i = height.camera; i < int(cameras.size()); ++i) {
        const Camera& camera = *cameras[i];
        const bool isHigher = i > height.camera;
        // A higher camera that clears or shows solid objects can touch every pixel, so single
        // places would not be enough.
        if (isHigher && (camera.Clears() || SolidDrawing::Instance().Shows(camera))) return {area};
        const Mat4 view = camera.ViewProjection();
        // The camera at the given height starts at the given batch, and those above it start with
        // their first widget.
        for (size_t k = isHigher ? 0 : lowest; k < entries.size(); ++k) {
            const Bounds& box = widgets.ItemOf(k).box;
            // Empty boxes, single points and fully transparent widgets leave no pixels, so they
            // take up no place.
            const bool isSeen = !box.IsEmpty() && box.min != box.max &&
                                list.SortedGroupOf(entries[k]).IsSeenBy(camera) &&
                                list.ClipScopes()[entries[k].clipScope].alpha > 0;
            if (isSeen && !widgets.IsNew(k)) AddArea(places, PlaceOf(box, view, whole).CutTo(area));
        }
    }
    return places;
}

// ---- batches

int CanvasDrawing::MakeBatches() {
    // The old batches are kept for the comparison at the end.
    const std::vector<Batch> before = std::exchange(batches, {});
    if (!HasGraphicsCard() && !plain) {
        plain.emplace();
        plain->Check();
    }
    buffers.MarkCornersChanged();  // AddToBatch() writes to all of them
    const auto entries = DrawList::Instance().Entries();
    for (size_t i = 0; i < entries.size(); ++i) {
        const PlacedWidgets::Item& item = widgets.ItemOf(i);
        const auto& runs = item.graphic->shape.runs;
        for (size_t k = 0; k < runs.size(); ++k) {
            // A run ends where the next one begins, and the last one also takes the spare room of
            // the widget. With runs at 0 and 8, a room of 12 and `first` at 100, the ranges are
            // 100 to 108 and 108 to 112.
            const int end = k + 1 < runs.size() ? runs[k + 1].firstVertex : item.room;
            AddToBatch(item, entries[i], runs[k], item.first + runs[k].firstVertex, item.first + end);
            batches.back().lastEntry = i;
        }
    }
    // Programs are chosen after the loop, because the number of textures and `hasGlyphs` can still
    // grow while runs are added.
    for (Batch& batch : batches) batch.program = &shaders.For(batch.material, batch.textureCount, batch.hasGlyphs);
    const auto isSame = [&](const Batch& now, const Batch& then) {
        // Equal positions are not enough, the widgets must be unchanged too. If the first 10
        // entries are the same, a batch of entries 5 to 9 can match, but one of 8 to 10 can't.
        return now.firstEntry == then.firstEntry && now.lastEntry == then.lastEntry &&
               now.lastEntry < widgets.SameEntries();
    };
    return int(std::ranges::mismatch(batches, before, isSame).in1 - batches.begin());
}

// Returns the slot of a texture in the batch and adds the texture if it is new there. A missing
// texture takes no slot, and -1 means that all slots are taken.
int CanvasDrawing::SlotIn(Batch& batch, const Texture* texture) {
    if (!texture) return noTexture;
    for (int i = 0; i < batch.textureCount; ++i)
        if (batch.textures[i] == texture) return i;
    if (batch.textureCount == WidgetShaders::mostTextures) return -1;
    batch.textures[batch.textureCount] = texture;
    return batch.textureCount++;
}

void CanvasDrawing::AddToBatch(const PlacedWidgets::Item& item, const DrawList::Entry& entry, const Shape::Run& run,
                               int first, int end) {
    const auto clipScopes = DrawList::Instance().ClipScopes();
    const DrawList::ClipScope& clipScope = clipScopes[entry.clipScope];
    const bool reversed = IsReversed(*item.graphic, clipScopes, entry.clipScope);
    const int cutter = item.isMaskable ? clipScope.cutter : -1;

    Batch wanted;
    wanted.material = item.graphic->material.get();
    wanted.sortedGroup = entry.sortedGroup;
    wanted.page = entry.clipScope / DrawBuffers::clipScopesPerPage;
    wanted.cutter = cutter;
    // With a cutter, the stencil test is turned round to draw outside the masks. Without one, the
    // corners carry `isReversed` instead.
    wanted.isOutside = reversed && cutter >= 0;
    wanted.isShrunk = item.isShrunk && run.texture;
    wanted.first = first;
    wanted.firstEntry = size_t(&entry - DrawList::Instance().Entries().data());

    // Without a graphics card, the CPU would read every texture of a batch for each pixel, and the program would take
    // long to compile.
    const bool mixesTextures = HasGraphicsCard();
    // A run can join only the last batch. Joining an earlier one would draw it below widgets that
    // it should cover.
    const auto fits = [&](const Batch& batch) {
        const DrawList& list = DrawList::Instance();
        return batch.material == wanted.material && batch.page == wanted.page && batch.cutter == wanted.cutter &&
               batch.isOutside == wanted.isOutside &&
               (mixesTextures || (batch.textures[0] == run.texture.get() && batch.isShrunk == wanted.isShrunk)) &&
               list.AreSeenTogether(batch.sortedGroup, wanted.sortedGroup);
    };
    if (batches.empty() || !fits(batches.back())) batches.push_back(wanted);
    int slot = SlotIn(batches.back(), run.texture.get());
    // All slots are taken, so a new batch with the same state begins. Its first slot is free.
    if (slot < 0) {
        batches.push_back(wanted);
        slot = SlotIn(batches.back(), run.texture.get());
    }
    // A batch is one range of corners, so its count reaches from its first corner to the end of
    // this run.
    batches.back().count = end - batches.back().first;
    batches.back().hasGlyphs |= run.kind == Shape::Kind::Glyph;

    int flags = run.kind == Shape::Kind::Glyph ? isGlyph : 0;
    if (!item.isMaskable || wanted.isOutside) flags |= isUnmasked;
    if (reversed && !wanted.isOutside) flags |= isReversed;
    for (int i = first; i < end; ++i) {
        // The number counts within the page, and the batch knows the page. If a page had 100
        // scopes, scope 250 would be number 50 on page 2.
        buffers.corners[i].clipScope = uint16_t(entry.clipScope % DrawBuffers::clipScopesPerPage);
        // Slot 2 with the flags for a glyph and for reversed masks, 1 and 4, gives 5 * 256 + 2 =
        // 1282.
        buffers.corners[i].marks = uint16_t(slot | flags << 8);
    }
}

// ---- drawing

void CanvasDrawing::Begin() const {
    buffers.Use();
    glEnable(GL_BLEND);
    // Colours are expected to be multiplied by their alpha already.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_CULL_FACE);
    glEnable(GL_SCISSOR_TEST);
    // `place` has to be set before Begin(), since it limits all drawing that follows.
    glScissor(place.left, place.bottom, place.right - place.left, place.top - place.bottom);
    glDisable(GL_DEPTH_TEST);
}

void CanvasDrawing::Draw(const Camera& camera, const Area& area, const Area& whole, Figures& figures, int first,
                         int end) {
    place = area;
    const Mat4 toPicture = camera.ViewProjection();
    const int reach = ReachOfViewport(whole), before = reach / 2;
    // The image is the middle part of the viewport. With a reach of 7 and a width of 1080, the
    // viewport starts at -3240 and is 7560 wide. The matrix below shrinks everything to a seventh,
    // so the picture stays as it was.
    glViewport(-before * whole.right, -before * whole.top, reach * whole.right, reach * whole.top);
    Mat4 toViewport(1);
    toViewport[0].x = toViewport[1].y = 1 / float(reach);
    const View view{camera.orthographic, toViewport * toPicture, SteadySeconds()};
    const DrawList& list = DrawList::Instance();
    Begin();
    // `end` may lie beyond the last batch.
    for (int i = first; i < std::min(end, int(batches.size())); ++i) {
        const Batch& batch = batches[i];
        if (!list.SortedGroups()[batch.sortedGroup].IsSeenBy(camera)) continue;
        if (!batch.box.IsEmpty() && PlaceOf(batch.box, toPicture, whole).Meets(area)) Submit(batch, view, figures);
    }
    // Takes the remaining cutters out of the stencil buffer, so that the next call finds it as
    // `cut` says. DrawCutter() turns the stencil test on, so it is turned off after this.
    CutTo(-1, view, figures);
    glDisable(GL_STENCIL_TEST);
    glViewport(0, 0, whole.right, whole.top);
}

std::vector<CanvasDrawing::Way> CanvasDrawing::CommonWays() {
    using enum Way::Reads;
    std::vector<Way> ways{{Letters}, {Picture},           {SmallPicture},        {Background},
                          {Nothing}, {Picture, "", true}, {Background, "", true}};
    if (HasGraphicsCard())
        for (const int count : {2, WidgetShaders::mostTextures}) ways.push_back({.reads = Picture, .textures = count});
    for (const std::string& file : Content::Instance().NamesBelow("shaders")) {
        const std::string text = Content::Instance().Read(file).value_or("");
        // Without such a line, `uses` is the length of the text, the line is empty, and the shader
        // adds no ways.
        const size_t uses = std::min(text.find("#pragma ready for "), text.size());
        const std::string_view line = std::string_view(text).substr(uses, text.find('\n', uses) - uses);
        // A line with "pictures" adds two ways, one at full size and one shrunk, because both
        // entries match.
        const std::pair<std::string_view, Way::Reads> all[] = {
            {"areas", Nothing}, {"pictures", Picture}, {"pictures", SmallPicture}, {"words", Letters}};
        for (const auto& [use, reads] : all)
            if (line.find(use) != line.npos) ways.push_back({reads, file.substr(file.find('/') + 1)});
    }
    return ways;
}

void CanvasDrawing::Try(const Way& way) {
    using enum Way::Reads;
    // Drivers compile different programs for glyphs, for images, whose sides are not powers of two, and for mipmaps.
    const int side = way.reads == Letters ? 32 : 24, channels = way.reads == Letters ? 1 : 4;
    const Pixels blank{side, side, channels, std::vector<uint8_t>(size_t(side * side * channels))};
    Texture texture =
        way.reads == Background ? Texture(side, side, [&](bool) { return blank; }, false) : Texture(blank);
    // Submit() skips a batch whose only texture has no id, so the texture is fetched before.
    texture.Fetch();
    const Material material{way.shader, {}, {}};
    Batch batch;
    batch.material = way.shader.empty() ? nullptr : &material;
    batch.textureCount = way.reads == Nothing ? 0 : way.textures;
    std::fill_n(batch.textures, batch.textureCount, &texture);
    batch.program = &shaders.For(batch.material, batch.textureCount, way.reads == Letters);
    batch.count = 4;
    // A cut batch is never plain, so this makes Submit() use the program unless the way asks for
    // the plain path.
    batch.isCut = !way.isPlain;
    batch.isShrunk = way.reads == SmallPicture;
    const View view{true, Mat4(1), 0};
    Figures none;
    place = {};
    Begin();
    Submit(batch, view, none);
    glDisable(GL_SCISSOR_TEST);
}

// Draws into a target of one pixel, with buffers of its own that hold one clip scope and the four
// corners that Try() submits.
void CanvasDrawing::Precompile(const Way& way) {
    Target target;
    target.Fit(1, 1);
    CanvasDrawing own;
    own.plain.emplace();
    const DrawList::ClipScope all[1];
    own.buffers.SetClipScopes(all);
    own.buffers.corners.resize(4);
    own.buffers.MarkCornersChanged();
    own.buffers.Send();
    own.Try(way);
}

/// Whether a batch reads neither mipmaps nor anything beyond the edges of its texture.
bool CanvasDrawing::ReadsWholeTexture(const Batch& batch) {
    return !batch.isShrunk && (batch.textureCount == 0 || !batch.textures[0]->Repeats());
}

bool CanvasDrawing::IsPlain(const Batch& batch, const View& view) const {
    return ReadsWholeTexture(batch) && !batch.material && !batch.hasGlyphs && !batch.isCut && batch.cutter < 0 &&
           view.isFlat && plain && plain->IsUsable();
}

// Plain batches take a short path without a program of this class. All others set up the stencil
// test, the program, the textures and the material, in this order.
void CanvasDrawing::Submit(const Batch& batch, const View& view, Figures& figures) {
    if (batch.textureCount == 1 && !batch.textures[0]->Id()) return;  // the texture was never visible, and isn't now
    ++figures.drawCalls;
    if (IsPlain(batch, view)) {
        // A plain batch has no cutter, so the test is off, but the stencil buffer and `cut` stay
        // as they are for later batches.
        glDisable(GL_STENCIL_TEST);
        buffers.UseClipScopes(batch.page);
        plain->Begin(view.viewProjection, batch.textures[0]);
        DrawBuffers::DrawQuads(batch.first, batch.count);
        return plain->End();
    }
    if (batch.cutter >= 0) {
        // Drawing cutters changes the program and the stencil settings, so it comes before both
        // are set for the batch.
        CutTo(batch.cutter, view, figures);
        glEnable(GL_STENCIL_TEST);
        // The stencil buffer counts the cutters around a pixel. For a cutter inside another one
        // the count is 2: pixels inside both have 2, and those inside the outer one alone have 1.
        glStencilFunc(batch.isOutside ? GL_NOTEQUAL : GL_EQUAL, DrawList::Instance().ClipScopes()[batch.cutter].cutters,
                      0xFF);
        glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    } else {
        glDisable(GL_STENCIL_TEST);
    }
    const WidgetShaders::Program& program = *batch.program;
    program.shader->Use();
    glUniformMatrix4fv(program.view, 1, false, &view.viewProjection[0].x);
    glUniform1i(program.isFlat, view.isFlat);
    // Some drivers compile the program again for each combination of textures, so unused slots get the first one.
    const uint32_t first = batch.textureCount > 0 ? batch.textures[0]->Id() : 0;
    for (int i = 0; i < program.textures; ++i) {
        const uint32_t own = i < batch.textureCount ? batch.textures[i]->Id() : 0;
        glActiveTexture(GL_TEXTURE0 + i);
        glBindTexture(GL_TEXTURE_2D, own ? own : first);
    }
    if (batch.material) TakeMaterial(batch, view);
    buffers.UseClipScopes(batch.page);
    // With the sampler of plain pictures, an image looks the same when a mask begins to cut it.
    const bool isAsPlain = plain && ReadsWholeTexture(batch);
    if (isAsPlain) plain->BindSampler();
    DrawBuffers::DrawQuads(batch.first, batch.count);
    if (isAsPlain) PlainPictures::End();
}

void CanvasDrawing::TakeMaterial(const Batch& batch, const View& view) {
    const WidgetShaders::Program& program = *batch.program;
    program.shader->Take(*batch.material, WidgetShaders::mostTextures);
    glUniform1f(program.seconds, view.seconds);
    // Without a sorted group there is no root, and the position and scale of the canvas are not
    // set.
    const Canvas* root = batch.sortedGroup < 0 ? nullptr : DrawList::Instance().SortedGroups()[batch.sortedGroup].root;
    if (!root) return;
    const Vec3 origin = root->transform.WorldPosition();
    const float scale = root->transform.WorldScale().x;
    // The last value is the number of canvas units per world unit. At a scale of 7.2 / 1080 it is
    // 150, and a scale of zero gives 0 instead of a division by zero.
    glUniform3f(program.canvas, origin.x, origin.y, scale > 0 ? 1 / scale : 0);
}

// Changes the stencil buffer from the present cutter to the wanted one. It leaves cutters until
// the present one is less deep than the wanted one, then enters the missing ones from the outside
// in. From B in A to C in A, it takes out B, keeps A and draws C. With -1 it leaves them all.
void CanvasDrawing::CutTo(int cutter, const View& view, Figures& figures) {
    if (cutter == cut) return;
    const auto clipScopes = DrawList::Instance().ClipScopes();
    const auto outerOf = [&](int each) { return clipScopes[clipScopes[each].outer].cutter; };
    const int wantedDepth = cutter < 0 ? 0 : clipScopes[cutter].cutters;
    if (cut >= 0 && clipScopes[cut].cutters >= wantedDepth) {
        DrawCutter(cut, false, view, figures);
        cut = outerOf(cut);
        return CutTo(cutter, view, figures);
    }
    CutTo(outerOf(cutter), view, figures);
    DrawCutter(cutter, true, view, figures);
    cut = cutter;
}

void CanvasDrawing::DrawCutter(int cutter, bool enters, const View& view, Figures& figures) {
    const WidgetShaders::Program& program = shaders.Cutter();
    const PlacedWidgets::Item& item = widgets.OutlineOf(cutter);
    const int depth = DrawList::Instance().ClipScopes()[cutter].cutters;
    program.shader->Use();
    glUniformMatrix4fv(program.view, 1, false, &view.viewProjection[0].x);
    glUniform1i(program.isFlat, view.isFlat);
    buffers.UseClipScopes(0);
    glEnable(GL_STENCIL_TEST);
    // Entering raises pixels from one less than the depth, so it stays within the outer cutter.
    // Where quads overlap, a pixel is raised once, because after that it no longer passes the
    // test. Leaving draws the same shape and lowers the pixels again.
    glStencilFunc(GL_EQUAL, enters ? depth - 1 : depth, 0xFF);
    glStencilOp(GL_KEEP, GL_KEEP, enters ? GL_INCR : GL_DECR);
    // Only the stencil buffer should change. The colours are turned on again at the end, or the
    // widgets that follow would stay invisible.
    glColorMask(false, false, false, false);
    // Turns alpha into coverage, so that transparent parts of the texture don't count as inside.
    glEnable(GL_SAMPLE_ALPHA_TO_COVERAGE);
    const auto draw = [&](const Texture* texture, int first, int count) {
        glActiveTexture(GL_TEXTURE0);
        if (texture) glBindTexture(GL_TEXTURE_2D, texture->Id());
        glUniform1i(program.isPlain, texture == nullptr);
        DrawBuffers::DrawQuads(item.first + first, count);
        ++figures.drawCalls;
    };
    // Without a graphic, the outline is a single quad.
    if (!item.graphic) draw(nullptr, 0, 4);
    if (item.graphic)
        for (const Shape::Run& run : item.graphic->shape.runs)
            draw(run.texture.get(), run.firstVertex, run.vertexCount);
    glDisable(GL_SAMPLE_ALPHA_TO_COVERAGE);
    glColorMask(true, true, true, true);
}

}  // namespace engine
