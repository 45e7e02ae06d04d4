/*
 * Keeps named callbacks and draws them as ImGui buttons below one shared text field. Functions
 * that take numbers are wrapped in a parser first, so the list holds one kind of entry and Run()
 * can start one by name just as a click does. Both ways end in Press().
 */
#include "common/console/test_functions.h"

#include "engine/core/guarded.h"
#include "engine/core/strings.h"
#include "engine/debug/debug_windows.h"
#include "framework/log/c_log.h"

#include <imgui.h>
#include <imgui_stdlib.h>

#include <algorithm>

namespace common {

TestFunctions::TestFunctions() {
    DebugWindows::Instance().Add("GM", [page = Ref(this)] {
        if (page) page->Draw();
    });
}

void TestFunctions::Add(std::string name, Function function) {
    Instance().functions.push_back({std::move(name), std::move(function)});
}

namespace {
/// Returns the first `count` numbers of the text. If there are fewer, returns none and logs a warning.
std::vector<int> ReadNumbers(const std::string& text, size_t count) {
    std::vector<int> numbers;
    for (const std::string_view each : Split(text, ' ')) {
        // Empty pieces, as from two spaces in a row, don't count as numbers. Once enough are read,
        // the rest isn't parsed: "3 5 x" gives 3 and 5 for a count of 2.
        if (each.empty() || numbers.size() == count) continue;
        const auto number = ParseNumber<int>(each);
        // "7 x 9" stops here with one number, so a count of 2 fails instead of pairing 7 with 9.
        if (!number) break;
        numbers.push_back(*number);
    }
    if (numbers.size() == count) return numbers;
    CLog::Warning(fmt::format("enter {} whole numbers instead of '{}'", count, text));
    return {};
}
}  // namespace

void TestFunctions::AddWithNumber(std::string name, std::function<void(int)> function) {
    Add(std::move(name), [function](const std::string& text) {
        if (const std::vector<int> numbers = ReadNumbers(text, 1); !numbers.empty()) function(numbers[0]);
    });
}

void TestFunctions::AddWithNumbers(std::string name, std::function<void(int, int)> function) {
    Add(std::move(name), [function](const std::string& text) {
        if (const std::vector<int> numbers = ReadNumbers(text, 2); !numbers.empty()) function(numbers[0], numbers[1]);
    });
}

void TestFunctions::SetFunName(std::string_view name, std::string newName) {
    auto& functions = Instance().functions;
    // Only the first button with this name is renamed, and an unknown name changes nothing.
    const auto found = std::ranges::find(functions, name, &Entry::name);
    if (found != functions.end()) found->name = std::move(newName);
}

bool TestFunctions::Run(std::string_view name, const std::string& with) {
    const auto found = std::ranges::find(functions, name, &Entry::name);
    if (found == functions.end()) return false;
    Press(*found, with);
    return true;
}

void TestFunctions::Press(Entry entry, const std::string& with) {
    Guarded([&] { entry.function(with); }, "the test function {}", entry.name);
}

void TestFunctions::Draw() {
    ImGui::TextUnformatted("输入对应的数值 多数据用空格分开");
    ImGui::InputText("##value", &value);
    ImGui::TextUnformatted("选择测试功能");
    // The press waits until the loop is over, because the function may add buttons and so move the
    // entries being iterated.
    const Entry* pressed = nullptr;
    for (const Entry& each : functions) {
        // The address as ID keeps buttons with equal names apart.
        ImGui::PushID(&each);
        if (ImGui::Button(each.name.c_str())) pressed = &each;
        ImGui::PopID();
    }
    if (pressed) Press(*pressed, value);
}

}  // namespace common
