/*
 * Reads the command line and starts the program in one of several ways. Read fills an Arguments
 * through two tables, one for plain switches and one for options with a value. Then main prints
 * the help or the platform information, drives a script, or opens the window, in this order of
 * precedence. Script and window both receive the same `start` function, which opens either the
 * gallery or a game.
 */
#include "app/gallery/gallery.h"
#include "app/games.h"
#include "app/platform_info.h"
#include "app/start.h"
#include "engine/application/application.h"
#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "engine/debug/drive_script.h"
#include "engine/platform/files.h"

#include <fmt/format.h>

#include <cstdio>
#include <exception>
#include <fstream>
#include <functional>
#include <iostream>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>

namespace {

// This is a format string whose {} receives the names of the games. Any other brace in the text
// would have to be doubled.
constexpr const char* usage = R"(Moonlit Garden

  moonlit-garden                  opens the game in a window
  moonlit-garden --level 12       starts at level 12
  moonlit-garden --game sorting   starts in this game instead of the main one: {}
  moonlit-garden --gallery        opens the gallery, which has a page for each feature of the engine
  moonlit-garden --drive FILE     runs a script without a display. "-" reads it from standard input. The command
                                  "help" lists the others
  moonlit-garden --platform-info  prints the version, the installation date and the online parameters
  moonlit-garden --log            prints the whole log, not only warnings and errors
  moonlit-garden --size 540x960   sets the size of the window or of screenshots. Without it, the window has its last size
  moonlit-garden --data FOLDER    keeps the player's files in this folder
)";

// Collects what the command line asks for. Read only records it, except for "--log", which takes
// effect at once.
struct Arguments {
    engine::ApplicationOptions options{.name = "moonlit-garden", .title = "Moonlit Garden"};
    std::string script, game;
    bool wantsHelp = false, wantsPlatformInfo = false;
    int level = 0;  ///< 0: home
    // Stays empty unless "--gallery" sets it; main then fills in the start of a game.
    std::function<void()> start;
};

// To add a switch, add a row here and a line to `usage`. The lambdas must not capture anything, as
// they are stored as plain function pointers.
const std::map<std::string_view, void (*)(Arguments&)> switches{
    {"--gallery", [](Arguments& arguments) { arguments.start = app::OpenGallery; }},
    {"--platform-info", [](Arguments& arguments) { arguments.wantsPlatformInfo = true; }},
    {"--log", [](Arguments&) { engine::Console::isTalkative = true; }},
    {"--help", [](Arguments& arguments) { arguments.wantsHelp = true; }},
    {"-h", [](Arguments& arguments) { arguments.wantsHelp = true; }},
};

/// Options that take the next word as their value. They return false if the value is invalid.
const std::map<std::string_view, bool (*)(Arguments&, const char*)> settings{
    {"--drive", [](Arguments& arguments, const char* file) { return !(arguments.script = file).empty(); }},
    {"--data", [](Arguments& arguments, const char* path) { return !(arguments.options.dataFolder = path).empty(); }},
    {"--game", [](Arguments& arguments, const char* room) { return !(arguments.game = room).empty(); }},
    {"--level",
     [](Arguments& arguments, const char* number) {
         // Text that is no number becomes 0 and is refused along with 0 itself and negative
         // numbers, so a level that was given is at least 1.
         arguments.level = engine::ParseNumber<int>(number).value_or(0);
         return arguments.level > 0;
     }},
    {"--size",
     [](Arguments& arguments, const char* size) {
         engine::ApplicationOptions& options = arguments.options;
         // Both numbers must be read: "540x960" gives 2, but "540" gives only 1 and is refused.
         return std::sscanf(size, "%dx%d", &options.width, &options.height) == 2 && options.width > 0 &&
                options.height > 0;
     }},
};

/// Returns false if an argument is invalid.
bool Read(int count, char** words, Arguments& arguments) {
    // Word 0 is the name of the program.
    for (int i = 1; i < count; ++i) {
        if (const auto found = switches.find(words[i]); found != switches.end()) {
            found->second(arguments);
            continue;
        }
        const auto found = settings.find(words[i]);
        // The order of the tests matters. The index moves to the value only for a known option,
        // and it is compared with `count` before the word is used. With "--level 12", i goes from
        // 1 to 2 and the loop goes on at 3; a final "--level" fails.
        if (found == settings.end() || ++i == count || !found->second(arguments, words[i])) return false;
    }
    return true;
}

// Runs the script from a file or from standard input and returns the exit code: 1 if the file
// can't be opened, otherwise the result of Drive.
int DriveScript(const Arguments& arguments) {
    std::ifstream file;
    const bool readsInput = arguments.script == "-";
    if (!readsInput) file.open(arguments.script);
    if (!readsInput && !file) {
        fmt::print(stderr, "Can't read the script {}\n", arguments.script);
        return 1;
    }
    engine::Driver::Options options{.start = arguments.start, .dataFolder = arguments.options.dataFolder};
    // Testing the width is enough, because "--size" is refused unless both numbers are positive.
    // Without it the driver keeps its own size.
    if (arguments.options.width > 0) {
        options.width = arguments.options.width;
        options.height = arguments.options.height;
    }
    engine::Driver driver(std::move(options));
    return Drive(driver, readsInput ? std::cin : file, readsInput ? "input" : arguments.script);
}

}  // namespace

int main(int count, char** words) {
    Arguments arguments;
    const bool isUnderstood = Read(count, words, arguments);
    // Invalid arguments print the same help, but to the error output and with exit code 2, so that
    // a calling script can tell them from "--help".
    if (!isUnderstood || arguments.wantsHelp) {
        fmt::print(isUnderstood ? stdout : stderr, usage, fmt::join(app::Rooms(), ", "));
        return isUnderstood ? 0 : 2;
    }
    try {
        // With "--gallery" the start is already set, so the values of "--game" and "--level" are
        // not used.
        if (!arguments.start) {
            // Only the first start opens the level. After a restart by a script, the player continues normally.
            arguments.start = [game = arguments.game, level = arguments.level]() mutable {
                // The exchange hands over the level and leaves 0 behind: with "--level 12" the
                // first call passes 12 and the next one 0. The lambda is mutable for this reason.
                if (!app::StartGame(game, std::exchange(level, 0)))
                    throw std::runtime_error(
                        fmt::format("There is no game \"{}\". The games are {}", game, fmt::join(app::Rooms(), ", ")));
            };
        }
        // This comes before the script and the window, so neither starts when the information is
        // asked for.
        if (arguments.wantsPlatformInfo) {
            const std::string& folder = arguments.options.dataFolder;
            // An empty folder means that "--data" was not given, and the usual folder for this
            // program's name is used.
            app::PrintPlatformInfo(folder.empty() ? engine::Files::UsualDataFolder(arguments.options.name) : folder);
            return 0;
        }
        if (!arguments.script.empty()) return DriveScript(arguments);
        return engine::Application::Run(arguments.options, arguments.start);
    } catch (const std::exception& error) {
        // An exception that gets here, such as the one for an unknown game, ends as one line on
        // the error output and exit code 1.
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
