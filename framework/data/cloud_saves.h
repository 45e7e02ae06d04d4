#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// The account's service as saving sees it.
class CloudSaves : public Tracked {
public:
    /// The data of that key have a new version here.
    virtual void AddGameVer(const std::string& dataKey) = 0;
    /// What was here is lost: whatever the service has of it is newer.
    virtual void ForgetGameVer(const std::string& dataKey) = 0;
    virtual void QueueUpload(const std::string& dataKey, const std::string& text) = 0;
    /// The answer comes through DataManagerPool::OnServerData.
    virtual void RequestPlayerData(const std::string& dataKey) = 0;
    /// The player has left this device: what is saved from now on isn't his.
    virtual void ForgetPlayer() = 0;
};

}  // namespace framework
