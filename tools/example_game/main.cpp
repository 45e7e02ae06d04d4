#include "common/console/console_pages.h"
#include "common/start/games.h"
#include "engine/application/application.h"
#include "engine/debug/drive_script.h"
#include "framework/pause/game_frame_mono.h"
#include "sdk/start/start_sdk.h"
#include "tools/example_game/start.h"

#include <cstdio>
#include <fstream>

/// A short version of app/start.cpp.
static void OpenGame() {
    sdk::StartSdk();
    framework::GameFrameMono::Init();
    common::AddConsolePages();
    common::Games::Instance().Add({"example", "Garden", example::RegisterGame});
    common::Games::Instance().Begin(*common::Games::Instance().Find("example"));
}

/// A complete small game to read and to copy. With a file name it plays that test script.
int main(int count, char** words) {
    if (count < 2) return engine::Application::Run({.name = "example-game", .title = "Example"}, OpenGame);
    std::ifstream script(words[1]);
    if (!script) return std::perror(words[1]), 1;
    engine::Driver driver({.start = OpenGame});
    return engine::Drive(driver, script, words[1]);
}
