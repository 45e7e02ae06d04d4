#include "app/gallery/gallery.h"
#include "app/platform_info.h"
#include "app/start.h"
#include "engine/core/console.h"
#include "engine/core/text.h"
#include "engine/debug/drive_script.h"
#include "engine/platform/application.h"
#include "engine/platform/files.h"

#include <fmt/format.h>

#include <cstdio>
#include <exception>
#include <fstream>
#include <functional>
#include <iostream>
#include <string>

namespace {

constexpr const char* usage = R"(Moonlit Garden

  moonlit-garden                  plays
  moonlit-garden --drive FILE     plays a script without a display; "-" reads it from the standard input,
                                  and its line "help" lists the commands
  moonlit-garden --level 12       opens that level straight away
  moonlit-garden --gallery        shows what the engine can do, feature by feature
  moonlit-garden --platform-info  tells what the platform says of this installation
  moonlit-garden --log            prints all that happens, not only faults
  moonlit-garden --size 540x960   size of the window or of the pictures
  moonlit-garden --data FOLDER    keeps the player's files there
)";

struct Arguments {
    engine::ApplicationOptions options{.name = "moonlit-garden", .title = "Moonlit Garden"};
    std::string script;
    bool wantsHelp = false, wantsPlatformInfo = false;
    int level = 0;  ///< 0: home
    std::function<void()> start;
};

/// False when something in it cannot be understood.
bool Read(int count, char** words, Arguments& arguments) {
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--gallery") {
            arguments.start = app::OpenGallery;
            continue;
        }
        if (word == "--platform-info") {
            arguments.wantsPlatformInfo = true;
            continue;
        }
        if (word == "--log") {
            engine::Console::isTalkative = true;
            continue;
        }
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
        else if (word == "--level")
            arguments.level = engine::ParseNumber<int>(value).value_or(0);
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
    engine::Driver driver({.start = arguments.start,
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
        if (!arguments.start) arguments.start = [level = arguments.level] { app::StartGame(level); };
        if (arguments.wantsPlatformInfo) {
            const std::string& folder = arguments.options.dataFolder;
            app::PrintPlatformInfo(folder.empty() ? engine::Files::UsualDataFolder(arguments.options.name) : folder);
            return 0;
        }
        if (!arguments.script.empty()) return DriveScript(arguments);
        return engine::Application::Run(arguments.options, arguments.start);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
