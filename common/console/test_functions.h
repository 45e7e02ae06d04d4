#pragma once
#include "common/base/single_class.h"

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace common {

/// A page of the debug windows with one button for each thing that testers want to do in the running game:
///     TestFunctions::Add("增加金币", [](const std::string& value) { ... });
class TestFunctions : public SingleClass<TestFunctions> {
public:
    using Function = std::function<void(const std::string& value)>;

    /// Adds a button. The page appears with the first one and disappears with the game. Names can occur twice.
    static void Add(std::string name, Function function);
    /// Adds a button whose function gets the whole number that the tester has entered. Without a number, it isn't
    /// called.
    static void AddWithNumber(std::string name, std::function<void(int)> function);
    static void AddWithNumbers(std::string name, std::function<void(int, int)> function);

    /// Renames a button, for example a switch that says what it does next.
    static void SetFunName(std::string_view name, std::string newName);

    /// Presses the button with that name. Returns false if there is none.
    bool Run(std::string_view name, const std::string& with);

private:
    friend class SingleClass<TestFunctions>;
    TestFunctions();

    struct Entry {
        std::string name;
        Function function;
    };
    /// Runs the function of a button. The entry is copied, because the function may add others.
    static void Press(Entry entry, const std::string& with);
    void Draw();

    std::vector<Entry> functions;
    std::string value = "1";
};

}  // namespace common
