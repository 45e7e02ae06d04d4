/*
 * Plays a script by turning each line into calls of a Driver. Drive skips blank lines and
 * comments, RunLine finds the first word in the table of commands, and the command takes its
 * arguments one by one from a shared Line. Whatever it leaves there is an error. Failures travel
 * as exceptions up to Drive, which reports them with the line number and goes on with the next
 * line, so one run can show several failures. Once the application is quitting, no further line is
 * read.
 */
#include "engine/debug/drive_script.h"

#include "engine/application/renderer.h"
#include "engine/core/clock.h"
#include "engine/core/strings.h"
#include "engine/models/solid_drawing.h"
#include "engine/platform/process.h"
#include "engine/scene/world.h"
#include "engine/ui/room_for_words.h"
#include "engine/ui/text.h"

#include <SDL_keyboard.h>
#include <fmt/format.h>

#include <algorithm>
#include <istream>
#include <stdexcept>
#include <utility>
#include <vector>

namespace engine {

namespace {

/// Reads the words of a line one after the other.
class Line {
public:
    // Keeps a view, so the text must outlive this object.
    explicit Line(std::string_view text) : rest(text) {}

    // Returns an empty string at the end of the line. Without another space, find gives npos, and
    // min cuts that to the length of the rest. From "tap  btnSetting" it takes "tap"; the next
    // call trims both spaces first.
    std::string Next() {
        rest = Trim(rest);
        const size_t end = std::min(rest.find(' '), rest.size());
        const std::string word(rest.substr(0, end));
        rest.remove_prefix(end);
        return word;
    }
    // Like Next, but for arguments that must be there. As words end at a space, a name read this
    // way can't contain one.
    std::string NextName() {
        std::string word = Next();
        if (word.empty()) throw std::invalid_argument("an argument is missing");
        return word;
    }
    double NextNumber() {
        const std::string word = NextName();
        const auto number = ParseNumber<double>(word);
        if (!number) throw std::invalid_argument("'" + word + "' is not a number");
        return *number;
    }
    // The default stands in for a missing number only; a word that is not a number still throws.
    double NextNumber(double otherwise) { return Trim(rest).empty() ? otherwise : NextNumber(); }
    bool IsAtEnd() const { return Trim(rest).empty(); }
    // Empties the line as well, so that RunLine finds no argument left over after a command that
    // takes free text.
    std::string Rest() { return std::string(Trim(std::exchange(rest, {}))); }

private:
    std::string_view rest;
};

// Turns the result of a Driver method into an exception, which Drive reports as the failure of the
// line.
void Require(bool isTrue, const std::string& otherwise) {
    if (!isTrue) throw std::runtime_error(otherwise);
}

// Prints two spaces per level, so an object at depth 2 is indented by four. A hidden object ends
// the descent, and its children are not listed either.
void List(const Object& object, int depth) {
    if (!Driver::IsShown(object)) return;
    fmt::print("{:{}}{}\n", "", depth * 2, object.name);
    for (const Object* child : object.Children()) List(*child, depth + 1);
}

// Walks the tree as List does, but prints just the enabled texts for which HasRoom says no.
void ListCrampedWords(const Object& object) {
    if (!Driver::IsShown(object)) return;
    const Text* text = object.Get<Text>();
    if (text && text->IsEnabled() && !HasRoom(*text))
        fmt::print("{} in {}: {}\n", object.name, object.Parent() ? object.Parent()->name : "the world", text->Words());
    for (const Object* child : object.Children()) ListCrampedWords(*child);
}

void ShowFigures(Driver&, Line&) {
    const Application::Figures& frame = Application::Instance().LastFrame();
    fmt::print("{:<40} {:8.3f} s\n", "time since the start", SecondsSinceStart());
    fmt::print("{:<40} {:8.3f} MB\n", "resident memory", double(ResidentMemory()) / 1e6);
    fmt::print("{:<40} {:8.3f} ms\n", "steps of the last frame", frame.steps * 1000);
    fmt::print("{:<40} {:8.3f} ms\n", "drawing of the last frame", frame.drawing * 1000);
    fmt::print("{:<40} {:8}\n", "draw calls, without models", Renderer::Instance().LastFrame().drawCalls);
    const SolidDrawing::Figures& models = SolidDrawing::Instance().figures;
    fmt::print("{:<40} {:8.3f} of the screen\n", "models drawn in quick quality", models.quick);
    fmt::print("{:<40} {:8.3f} of the screen\n", "models drawn in fine quality", models.fine);
}

/// Prints the times of the frames since the last call.
void ShowTimes(Driver& driver, Line&) {
    // Emptying the driver's list makes the next call start afresh, and the local list can be
    // sorted without harm.
    std::vector<Driver::FrameTime> times = std::exchange(driver.frameTimes, {});
    // The median, the longest time and the average below all need at least one frame.
    if (times.empty()) throw std::runtime_error("no frame times were measured: use \"pixels\" and \"run\" first");
    const auto print = [&](std::string_view name, double Driver::FrameTime::* time) {
        // Sorts by the chosen member, so the median and the longest time can be read by position.
        // The second call sorts again by the other member; the order of the frames is lost, but
        // nothing below needs it.
        std::ranges::sort(times, {}, time);
        const auto late = std::ranges::count_if(times, [&](const auto& each) { return each.*time > .016; });
        // With an even count this takes the upper of the two middle values: of 4 times, index 2,
        // the third shortest. Times are kept in seconds and printed in milliseconds.
        fmt::print("{:<20} frames {:5}  median {:7.2f} ms  longest {:7.2f} ms  above 16 ms {:4}\n", name, times.size(),
                   times[times.size() / 2].*time * 1000, times.back().*time * 1000, late);
    };
    print("elapsed time", &Driver::FrameTime::seconds);
    print("processor time", &Driver::FrameTime::processor);
    double drawn = 0;
    for (const Driver::FrameTime& each : times) drawn += each.drawn;
    fmt::print("{:<20} {:8.3f} of the screen in each frame\n", "redrawn area", drawn / double(times.size()));
}

// One entry of the table. A plain function pointer is enough, because the lambdas below capture
// nothing.
struct Command {
    std::string_view name, use;
    void (*run)(Driver&, Line&);
};

// Declared ahead because the table refers to Help, while Help reads the table.
void Help(Driver&, Line&);

constexpr Command commands[] = {
    {"tap", "NAME: taps the middle of a widget",
     [](Driver& driver, Line& line) {
         const std::string name = line.NextName();
         Require(driver.Tap(name), name + " could not be tapped");
     }},
    {"tapat", "X Y: taps a point of the screen, from 0 0 (lower left) to 1 1 (upper right)",
     [](Driver& driver, Line& line) {
         // Read into a variable first, because C++ doesn't fix the order in which arguments of a
         // call are evaluated; x and y could be swapped.
         const double x = line.NextNumber();
         driver.TapAt(x, line.NextNumber());
     }},
    {"drag", "NAME RIGHT UP [SECONDS]: drags a widget by this distance, in units of the canvas",
     [](Driver& driver, Line& line) {
         const std::string name = line.NextName();
         // Declarators separated by commas are evaluated from left to right, so reading both in
         // one declaration keeps their order.
         const double right = line.NextNumber(), up = line.NextNumber();
         Require(driver.Drag(name, right, up, line.NextNumber(.3)), name + " could not be dragged");
     }},
    {"reach", "NAME: scrolls the list that contains a widget until the widget can be tapped",
     [](Driver& driver, Line& line) {
         const std::string name = line.NextName();
         Require(driver.Reach(name), name + " could not be reached by scrolling");
     }},
    {"dragat", "X Y X Y ...: drags through these points, given as for tapat",
     [](Driver& driver, Line& line) {
         std::vector<Vec2> points;
         // Takes the numbers in pairs; an odd count fails with a missing argument before anything
         // is dragged.
         while (!line.IsAtEnd()) {
             const double x = line.NextNumber();
             points.emplace_back(x, line.NextNumber());
         }
         // Allows a quarter of a second per point: three points take .75 s for their two legs.
         driver.DragAt(points, .25 * double(points.size()));
     }},
    {"wheel", "NOTCHES: turns the mouse wheel; a negative number turns it down",
     [](Driver& driver, Line& line) { driver.Wheel(line.NextNumber()); }},
    {"type", "TEXT: types a text on the keyboard", [](Driver& driver, Line& line) { driver.Type(line.Rest()); }},
    {"press", "KEY: presses and releases a key: Escape, Return, F1, A ...",
     [](Driver& driver, Line& line) {
         // Takes the whole rest, since SDL has key names with spaces, such as "Left Shift".
         const std::string name = line.Rest();
         const int key = SDL_GetKeyFromName(name.c_str());
         if (key == SDLK_UNKNOWN) throw std::invalid_argument("unknown key '" + name + "'");
         driver.Press(key);
     }},
    {"run", "SECONDS: lets the game run for this long",
     [](Driver& driver, Line& line) { driver.Run(line.NextNumber()); }},
    {"wait", "NAME [SECONDS]: lets the game run until a widget is shown; fails after 10 s or the given time",
     [](Driver& driver, Line& line) {
         const std::string name = line.NextName();
         // Counted in game time, not by the clock on the wall, because RunUntil adds up the length
         // of its frames.
         const double seconds = line.NextNumber(10);
         Require(driver.RunUntil([&] { return driver.IsShown(name); }, seconds), name + " did not appear");
     }},
    {"expect", "NAME [TEXT]: fails unless a widget is shown, with this text if one is given",
     [](Driver& driver, Line& line) {
         // The name is read first, and the rest of the line is the text, which may contain spaces.
         const std::string name = line.NextName(), text = line.Rest();
         Require(driver.IsShown(name), name + " is not shown");
         const std::string found = driver.TextOf(name);
         // An empty text means that none was given, so this command can't demand that a widget be
         // empty.
         Require(text.empty() || text == found, name + " says '" + found + "'");
     }},
    {"absent", "NAME: fails if a widget is shown",
     [](Driver& driver, Line& line) {
         const std::string name = line.NextName();
         Require(!driver.IsShown(name), name + " is shown");
     }},
    {"picture", "FILE.png: saves a screenshot",
     [](Driver& driver, Line& line) {
         const std::string path = line.Rest();
         Require(driver.SavePicture(path), "could not save a screenshot as " + path);
     }},
    {"resize", "WIDTH HEIGHT: changes the size of the window, in pixels",
     [](Driver& driver, Line& line) {
         const double width = line.NextNumber();
         // Fractions are cut off: 800.9 becomes 800.
         driver.Resize(int(width), int(line.NextNumber()));
     }},
    {"focus", "on|off: gives the window the focus or takes it away",
     [](Driver& driver, Line& line) {
         const std::string word = line.NextName();
         // Checked before the call, since the comparison below would take any other word for
         // "off".
         if (word != "on" && word != "off") throw std::invalid_argument("the argument must be on or off");
         driver.SetFocused(word == "on");
     }},
    {"day", "N: quits the game and starts it again on day N of 2026: 1 is 1 January, 46 is 15 February",
     [](Driver& driver, Line& line) {
         // Starts from the present local time, so the time of day is kept and only the date
         // changes.
         std::tm date = Clock::ToLocal(Clock::WallTime());
         date.tm_year = 2026 - 1900;
         date.tm_mon = 0;
         // Day 46 is passed on as 46 January; turning that into 15 February is left to FromLocal.
         date.tm_mday = int(line.NextNumber());
         driver.ComeBack(Clock::FromLocal(date));
     }},
    {"list", "prints the names of all visible objects as a tree",
     [](Driver&, Line&) {
         for (const Object* each : World::Instance().TopObjects()) List(*each, 0);
     }},
    {"cramped", "prints all visible texts that are too long for their space",
     [](Driver&, Line&) {
         for (const Object* each : World::Instance().TopObjects()) ListCrampedWords(*each);
     }},
    {"figures", "prints the time since the start, the memory in use, and what the last frame took and drew",
     ShowFigures},
    {"pixels", "draws all further frames completely, as in a window, and measures them for times",
     [](Driver& driver, Line&) { driver.DrawPixels(); }},
    {"times", "prints how long the frames took to draw since pixels or the last times", ShowTimes},
    {"quit", "ends the application", [](Driver&, Line&) { Application::Instance().Quit(); }},
    {"help", "prints this list", Help},
};

void Help(Driver&, Line&) {
    // Reads the same table as RunLine, so a new entry shows up here by itself.
    for (const Command& command : commands) fmt::print("{:8} {}\n", command.name, command.use);
}

void RunLine(Driver& driver, std::string_view text) {
    Line line(text);
    const std::string name = line.Next();
    for (const Command& command : commands) {
        if (command.name != name) continue;
        command.run(driver, line);
        // Checked after the command has run, because only then is it known what it took. "tapat .5
        // .5 x" therefore taps and then fails.
        if (const std::string left = line.Rest(); !left.empty())
            throw std::invalid_argument("unexpected argument '" + left + "'");
        return;
    }
    throw std::invalid_argument("unknown command '" + name + "'; help lists all commands");
}

}  // namespace

int Drive(Driver& driver, std::istream& script, std::string_view name) {
    // Without this check the loop below would read nothing and return 0, as if the script had
    // succeeded.
    if (Application::Instance().IsQuitting()) {
        Console::Error("{} was not run, because the application quit while starting", name);
        return 1;
    }
    int exitCode = 0;
    std::string line;
    // Blank lines and comments are counted too, so the number in a message matches the line in the
    // script. Quitting is tested before getline, so a "quit" in the middle ends the script without
    // an error.
    for (int number = 1; !Application::Instance().IsQuitting() && std::getline(script, line); ++number) {
        const std::string_view words = Trim(line);
        if (words.empty() || words.starts_with('#')) continue;
        try {
            RunLine(driver, words);
        } catch (const std::exception& error) {
            Console::Error("{}:{}: {}", name, number, error.what());
            exitCode = 1;
        }
    }
    // The normal end of the script sets eof and fail but not bad, which stands for a real read
    // error.
    if (!script.bad()) return exitCode;
    Console::Error("{} cannot be read", name);  // because it is a folder, for example
    return 1;
}

}  // namespace engine
