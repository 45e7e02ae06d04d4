/*
 * Shows the scene's objects as a foldable tree and, below it, the components and fields of the
 * object that was clicked. The tree sets the chosen object and the lower part reads it later in
 * the same frame, so a click takes effect at once. The choice is kept between frames.
 */
#include "engine/debug/pages.h"
#include "engine/scene/world.h"

#include <imgui.h>

namespace engine {

namespace {
Ref<Object> chosen;

class FieldTable : public FieldViewer {
public:
    void Show(std::string_view name, const std::string& value) override {
        ImGui::TextDisabled("%.*s", int(name.size()), name.data());
        ImGui::SameLine(160);
        ImGui::TextWrapped("%s", value.c_str());
    }
};

void ShowTree(Object& object) {
    ImGuiTreeNodeFlags flags = ImGuiTreeNodeFlags_OpenOnArrow | ImGuiTreeNodeFlags_SpanAvailWidth;
    if (object.ChildCount() == 0) flags |= ImGuiTreeNodeFlags_Leaf;
    if (chosen == &object) flags |= ImGuiTreeNodeFlags_Selected;
    const ImVec4& color = ImGui::GetStyle().Colors[object.IsActiveInScene() ? ImGuiCol_Text : ImGuiCol_TextDisabled];
    ImGui::PushStyleColor(ImGuiCol_Text, color);
    // The address serves as the ImGui id, so that siblings with the same name fold and react
    // separately.
    const bool isUnfolded = ImGui::TreeNodeEx(&object, flags, "%s", object.name.c_str());
    ImGui::PopStyleColor();
    // IsItemClicked asks about the last item, so this must come before the children are drawn.
    if (ImGui::IsItemClicked()) chosen = &object;
    if (!isUnfolded) return;
    for (int i = 0; i < object.ChildCount(); ++i) ShowTree(object.Child(i));
    // TreeNodeEx pushes a level only when it returns true, which includes open leaves, so only
    // then is one popped.
    ImGui::TreePop();
}

void ShowObject(Object& object) {
    // This is the object's own switch, while the tree greys out names by IsActiveInScene().
    bool isActive = object.IsActive();
    if (ImGui::Checkbox(object.name.c_str(), &isActive)) object.SetActive(isActive);
    const Transform& transform = object.transform;
    FieldTable table;
    table.Show("position", FieldToText(transform.Position()));
    table.Show("size", FieldToText(transform.Size()));
    table.Show("scale", FieldToText(transform.Scale()));
    table.Show("angles", FieldToText(transform.Angles()));
    for (const auto& component : object.Components()) {
        const ComponentKind& kind = component->Kind();
        ImGui::Separator();
        ImGui::Text("%s%s", kind.name.empty() ? "component" : std::string(kind.name).c_str(),
                    component->IsRunning() ? "" : " (off)");
        if (kind.showFields) kind.showFields(*component, table);
    }
}
}  // namespace

void ShowObjectPage() {
    ImGui::BeginChild("tree", {0, ImGui::GetContentRegionAvail().y * .55f}, true);
    for (Object* each : World::Instance().TopObjects()) ShowTree(*each);
    ImGui::EndChild();
    if (chosen) ShowObject(*chosen.Get());
}

}  // namespace engine
