#include "app/gallery/gallery.h"
#include "engine/debug/drive_script.h"
#include "engine/platform/application.h"

#include <fmt/format.h>

#include <cstdio>
#include <exception>
#include <fstream>
#include <iostream>
#include <string>

namespace {

constexpr const char* usage = R"(Moonlit Garden

  moonlit-garden                  plays
  moonlit-garden --drive FILE     plays a script without a display; "-" reads it from the standard input,
                                  and its line "help" lists the commands
  moonlit-garden --size 540x960   size of the window or of the pictures
  moonlit-garden --data FOLDER    keeps the player's files there
)";

struct Arguments {
    engine::ApplicationOptions options;
    std::string script;
    bool wantsHelp = false;
};

/// False when something in it cannot be understood.
bool Read(int count, char** words, Arguments& arguments) {
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        const char* value = i + 1 < count ? words[i + 1] : nullptr;
        if (word == "--help" || word == "-h") {
            arguments.wantsHelp = true;
            return true;
        }
        if (!value) return false;
        ++i;
        if (word == "--drive")
            arguments.script = value;
        else if (word == "--data")
            arguments.options.dataFolder = value;
        else if (word != "--size" ||
                 std::sscanf(value, "%dx%d", &arguments.options.width, &arguments.options.height) != 2)
            return false;
    }
    return true;
}

int DriveScript(const Arguments& arguments) {
    std::ifstream file;
    const bool readsInput = arguments.script == "-";
    if (!readsInput) file.open(arguments.script);
    if (!readsInput && !file) {
        fmt::print(stderr, "Cannot read {}\n", arguments.script);
        return 1;
    }
    engine::Driver driver({.start = app::OpenGallery,
                           .width = arguments.options.width,
                           .height = arguments.options.height,
                           .dataFolder = arguments.options.dataFolder});
    return Drive(driver, readsInput ? std::cin : file, readsInput ? "input" : arguments.script);
}

}  // namespace

int main(int count, char** words) {
    Arguments arguments;
    const bool isUnderstood = Read(count, words, arguments);
    if (!isUnderstood || arguments.wantsHelp) {
        fmt::print(isUnderstood ? stdout : stderr, "{}", usage);
        return isUnderstood ? 0 : 2;
    }
    try {
        if (!arguments.script.empty()) return DriveScript(arguments);
        return engine::Application::Run(arguments.options, app::OpenGallery);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
