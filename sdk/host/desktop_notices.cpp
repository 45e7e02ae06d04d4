#include "sdk/host/desktop_notices.h"

#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "framework/log/c_log.h"
#include "sdk/tools/notices.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <vector>

namespace sdk {

namespace {
/// Name of the notification in the desktop's scheduler.
std::string UnitOf(std::string_view id) { return fmt::format("moonlit-garden-notice-{}", id); }

/// Runs a command and returns whether it has succeeded. It uses no shell, because the arguments can contain anything,
/// and discards error messages.
bool Run(std::vector<std::string> command) {
    std::vector<char*> words;
    for (std::string& word : command) words.push_back(word.data());
    words.push_back(nullptr);

    posix_spawn_file_actions_t silence;
    posix_spawn_file_actions_init(&silence);
    posix_spawn_file_actions_addopen(&silence, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
    pid_t process = 0;
    const bool isRunning = posix_spawnp(&process, words[0], &silence, nullptr, words.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&silence);
    int status = 0;
    return isRunning && waitpid(process, &status, 0) == process && status == 0;
}
}  // namespace

void PlanNotice(std::string_view record) {
    const NotifyData notice = ReadRecord<NotifyData>(record).value_or(NotifyData());
    CancelNotice(notice.notifyId);
    // Escapes "$", because the scheduler would expand variables.
    const auto plain = [](const std::string& text) { return ReplaceAll(text, "$", "$$"); };
    if (!Run({"systemd-run", "--user", "--quiet", "--unit=" + UnitOf(notice.notifyId),
              "--on-calendar=" + notice.startTimeStr, "notify-send", "--", plain(notice.title), plain(notice.content)}))
        CLog::Warning(fmt::format("can't schedule the notification for '{}' with systemd-run", notice.startTimeStr));
}

void CancelNotice(std::string_view id) { Run({"systemctl", "--user", "stop", UnitOf(id) + ".timer"}); }

}  // namespace sdk
