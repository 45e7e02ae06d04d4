#pragma once
#include "common/base/single_class.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace common {

/// A page of the debug windows with one button for each thing that testers want to do in the running game:
///
///     TestFunctions::Add("增加金币", [](const std::string& value) { ... });
class TestFunctions : public SingleClass<TestFunctions> {
public:
    using Function = std::function<void(const std::string& value)>;

    /// The page comes with the first one, and goes with the game. Two may have the same name: each has its button.
    static void Add(std::string name, Function function);
    /// One that needs whole numbers; with anything else, or fewer of them, it changes nothing.
    static void AddWithNumber(std::string name, std::function<void(int)> function);
    static void AddWithNumbers(std::string name, std::function<void(int, int)> function);

    /// The button of that name is called otherwise from now on, as a switch that says what it does next.
    static void SetFunName(std::string_view name, std::string newName);

    /// Presses the button of that name. False when there is none.
    bool Run(std::string_view name, const std::string& with);

private:
    friend class SingleClass<TestFunctions>;
    TestFunctions();

    struct Entry {
        std::string name;
        Function function;
    };
    /// A copy, as it may add others.
    static void Press(Entry entry, const std::string& with);
    void Draw();

    std::vector<Entry> functions;
    std::string value = "1";
};

}  // namespace common
