#pragma once
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/transfers/download_counter.h"
#include "framework/transfers/transfer_agent.h"
#include "framework/updates/kept_component.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace framework {

struct DownloadReport {
    int SerialId = 0;
    std::string DownloadPath, DownloadUri;
    Args UserData;              ///< what was handed along with it
    int64_t CurrentLength = 0;  ///< bytes that have arrived
    std::string ErrorMessage;   ///< of a failure
};

/// Fetches files into the player's folders. A file grows beside its place under the name with ".download" and takes the
/// place when it is complete. Nothing is tried twice: who still wants a file after a failure adds it again.
///
///     DownloadManager::Instance().DownloadSuccess.Add(Bind<&Shop::OnArrived>(this));
///     DownloadManager::Instance().AddDownload(path, "https://art.example/town.pack");
class DownloadManager : public Component, public KeptComponent<DownloadManager> {
public:
    static constexpr std::string_view ObjectName = "DownloadManager";

    /// Takes http, https and file: addresses. Of two for one path the second waits for the first. Gives the serial id.
    int AddDownload(std::string path, std::string uri, int priority = 0, Args userData = {});
    /// The serial id of a download from there that waits or runs; -1 without one.
    int HaveDownTask(std::string_view uri) const;
    bool HaveDownTask(int serialId) const { return uris.contains(serialId); }
    void ChangeDownTaskPriority(int serialId, int priority) { queue.pool.ChangeTaskPriority(serialId, priority); }
    /// Ends it without a report.
    bool RemoveDownload(int serialId);
    void RemoveAllDownloads();
    std::vector<TaskPool::TaskInfo> GetAllDownloadInfos() const { return queue.pool.GetAllTaskInfos(); }

    Handlers<const DownloadReport&> DownloadStart, DownloadUpdate, DownloadSuccess, DownloadFailure;

    /// While paused no download begins or times out.
    void SetPaused(bool paused) { queue.pool.Paused = paused; }
    float CurrentSpeed() const { return counter.CurrentSpeed(); }  ///< of all together, in bytes per second

    float Timeout = 300;  ///< seconds for a whole file, of those added from now on

private:
    class Download;
    void Step(float seconds) override;

    TransferQueue queue;
    DownloadCounter counter{1, 10};
    double lastTime = Frame::Current().realTime;
    std::map<int, std::string> uris;  ///< of what waits or runs, by serial id
    std::set<std::string> paths;      ///< that are being written
    int lastSerialId = 0;
};

}  // namespace framework
