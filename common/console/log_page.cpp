/*
 * Collects the lines of the console in a list of limited length and draws them with filters, a
 * selection and a button to copy. Take() adds lines as they arrive, while Draw() works on a copy
 * of the list. The mutex guards the list, so lines may arrive from other threads. The selection is
 * kept as a line's number, not its position, because positions shift when old lines are dropped.
 */
#include "common/console/log_page.h"

#include "engine/core/clock.h"
#include "engine/core/colour_tags.h"
#include "framework/settings/saved_variable.h"

#include <imgui.h>

#include <algorithm>
#include <cctype>

namespace common {

namespace {
struct Kind {
    const char* name;
    Severity severity;
    SavedVariable<int> isShown;
    ImVec4 color;
};
// Every severity that is logged needs a row here, as KindOf() relies on finding one.
const Kind kinds[] = {
    {"Info", Severity::Info, {"Debugger.Console.InfoFilter", 1}, {1, 1, 1, 1}},
    {"Warning", Severity::Warning, {"Debugger.Console.WarningFilter", 1}, {1, .92f, .02f, 1}},
    {"Error", Severity::Error, {"Debugger.Console.ErrorFilter", 1}, {1, .3f, .3f, 1}},
    {"Exception", Severity::Exception, {"Debugger.Console.FatalFilter", 1}, {.9f, .4f, .6f, 1}},
};
constexpr SavedVariable<int> followsNewest{"Debugger.Console.LockScroll", 1};

const Kind& KindOf(Severity severity) { return *std::ranges::find(kinds, severity, &Kind::severity); }

// Leaves the cursor on the same line for the next switch, so the caller ends the row with
// NewLine().
void DrawSwitch(const std::string& label, const SavedVariable<int>& variable) {
    bool isOn = variable.Get() == 1;
    if (ImGui::Checkbox(label.c_str(), &isOn)) variable.Set(isOn);
    ImGui::SameLine();
}
}  // namespace

LogPage::LogPage() : listener(Console::Listen([this](const Console::Line& line) { Take(line); })) {}
// The listener holds a pointer to this page, so it must not outlive it.
LogPage::~LogPage() { Console::StopListening(listener); }

namespace {
/// Removes colours, and adds the time in front if it is missing.
std::string ToPlainLine(const std::string& line) {
    const std::string text = WithoutColours(line);
    // A bracket followed by a digit is taken for a time. "[12:30:05:120]Ready" stays as it is,
    // while "[Net]Ready" gets a time in front. The cast is needed because isdigit() doesn't accept
    // negative values, which bytes of UTF-8 text can have.
    if (text.size() > 1 && text[0] == '[' && std::isdigit(uint8_t(text[1]))) return text;
    const int64_t now = Clock::WallTime();
    const std::tm time = Clock::ToLocal(now);
    return fmt::format("[{:02}:{:02}:{:02}:{:03}]{}", time.tm_hour, time.tm_min, time.tm_sec, now % 1000, text);
}
}  // namespace

void LogPage::Take(const Console::Line& line) {
    std::unique_ptr<LogNode> node = ReferencePool::Acquire<LogNode>();
    node->severity = line.severity;
    node->text = ToPlainLine(line.text);
    const std::lock_guard lock(mutex);
    // Numbered under the lock, so that numbers rise in the order of the list. They continue after
    // "Clear All", so a new line never takes over an old selection.
    node->number = ++lastNumber;
    entries.push_back(std::move(node));
    if (entries.size() <= maxLine) return;
    ReferencePool::Release(std::move(entries.front()));
    entries.pop_front();
}

std::vector<LogPage::LogNode> LogPage::GetRecentLogs(size_t count) const {
    const std::lock_guard lock(mutex);
    std::vector<LogNode> newest;
    // Limiting the count keeps the unsigned subtraction from wrapping around. With 10 entries and
    // a count of 3 it starts at index 7, with 2 entries at 0.
    for (size_t i = entries.size() - std::min(count, entries.size()); i < entries.size(); ++i)
        newest.push_back(*entries[i]);
    return newest;
}

bool LogPage::HasErrors() const {
    const std::lock_guard lock(mutex);
    return std::ranges::any_of(entries, [](const auto& each) { return each->severity >= Severity::Error; });
}

void LogPage::Draw() {
    const std::vector<LogNode> all = GetRecentLogs(maxLine);
    DrawFilters(all);
    DrawList(all);
    DrawSelected(all);
}

void LogPage::DrawFilters(const std::vector<LogNode>& all) {
    if (ImGui::Button("Clear All")) {
        const std::lock_guard lock(mutex);
        // The lines still appear in this frame, which draws the copy made before.
        entries.clear();
    }
    ImGui::SameLine();
    DrawSwitch("Lock Scroll", followsNewest);
    ImGui::NewLine();
    for (const Kind& kind : kinds)
        DrawSwitch(fmt::format("{} ({})", kind.name, std::ranges::count(all, kind.severity, &LogNode::severity)),
                   kind.isShown);
    ImGui::NewLine();
}

void LogPage::DrawList(const std::vector<LogNode>& all) {
    ImGui::BeginChild("lines", {0, ImGui::GetContentRegionAvail().y * .7f}, true);
    for (const LogNode& each : all) {
        const Kind& kind = KindOf(each.severity);
        if (kind.isShown.Get() != 1) {
            // Hiding a kind of line also gives up its selection, so that no details remain for a
            // line out of sight.
            if (selected == each.number) selected.reset();
            continue;
        }
        ImGui::PushStyleColor(ImGuiCol_Text, kind.color);
        // Shows only the first line of the text. ImGui hides what follows "##" but uses it for the
        // widget's identity, so equal texts remain separate entries.
        const std::string line = fmt::format("{}##{}", each.text.substr(0, each.text.find('\n')), each.number);
        if (ImGui::Selectable(line.c_str(), selected == each.number))
            selected = selected == each.number ? std::nullopt : std::optional(each.number);
        ImGui::PopStyleColor();
    }
    // Has to follow the last line, as it scrolls to the current position.
    if (followsNewest.Get() == 1) ImGui::SetScrollHereY(1);
    ImGui::EndChild();
}

void LogPage::DrawSelected(const std::vector<LogNode>& all) const {
    // The selected line may have been cleared or pushed out by newer ones, in which case nothing
    // is drawn.
    const auto entry = selected ? std::ranges::find(all, *selected, &LogNode::number) : all.end();
    if (entry == all.end()) return;
    if (ImGui::Button("COPY")) ImGui::SetClipboardText(entry->text.c_str());
    // Passed as an argument, since a percent sign in a logged text would be read as a format.
    ImGui::TextWrapped("%s", entry->text.c_str());
}

}  // namespace common
