#pragma once
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/transfers/download_counter.h"
#include "framework/transfers/transfer_agent.h"
#include "framework/updates/singleton_component.h"

#include <map>
#include <set>
#include <string>
#include <string_view>

namespace framework {

struct DownloadReport {
    int SerialId = 0;
    std::string DownloadPath, DownloadUri;
    Args UserData;              ///< as passed to AddDownload
    int64_t CurrentLength = 0;  ///< bytes that have arrived
    std::string ErrorMessage;   ///< empty unless the download has failed
};

/// Downloads files into the player's folders. An incomplete file has the additional extension ".download". Failed
/// downloads are not retried; add them again if they are still needed.
///
///     DownloadManager::Instance().DownloadSuccess.Add(Bind<&Shop::OnArrived>(this));
///     DownloadManager::Instance().AddDownload(path, "https://art.example/town.pack");
class DownloadManager : public Component, public SingletonComponent<DownloadManager> {
public:
    static constexpr std::string_view ObjectName = "DownloadManager";

    /// Downloads from an http, https or file: address and returns the serial id. The download waits while another one
    /// writes to the same path.
    int AddDownload(std::string path, std::string uri, int priority = 0, Args userData = {});
    /// Returns the serial id of a waiting or running download from that address, or -1.
    int HaveDownTask(std::string_view uri) const;
    bool HaveDownTask(int serialId) const { return uris.contains(serialId); }
    void ChangeDownTaskPriority(int serialId, int priority) { queue.pool.ChangeTaskPriority(serialId, priority); }
    /// Cancels a download without calling a handler. Returns false if there is none with this id.
    bool RemoveDownload(int serialId);
    void RemoveAllDownloads();
    std::vector<TaskPool::TaskInfo> GetAllDownloadInfos() const { return queue.pool.GetAllTaskInfos(); }

    Handlers<const DownloadReport&> DownloadStart, DownloadUpdate, DownloadSuccess, DownloadFailure;

    /// While paused, no download begins or times out.
    void SetPaused(bool paused) { queue.pool.Paused = paused; }
    float CurrentSpeed() const { return counter.CurrentSpeed(); }  ///< of all downloads together, in bytes per second

    float Timeout = 300;  ///< seconds for a whole file; applies to downloads added later

private:
    class Download;
    void Step(float seconds) override;

    TransferQueue queue;
    DownloadCounter counter{1, 10};
    double lastTime = Frame::Current().realTime;
    std::map<int, std::string> uris;  ///< addresses of waiting and running downloads, by serial id
    std::set<std::string> paths;      ///< paths of the files that are being written
    int lastSerialId = 0;
};

}  // namespace framework
