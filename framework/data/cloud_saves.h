#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// Interface for synchronising save data with the account service.
class CloudSaves : public Tracked {
public:
    /// Increases the version of a save after it has changed on this device.
    virtual void AddGameVer(const std::string& dataKey) = 0;
    /// Marks a save as lost on this device, so that any version at the service counts as newer.
    virtual void ForgetGameVer(const std::string& dataKey) = 0;
    virtual void QueueUpload(const std::string& dataKey, const std::string& text) = 0;
    /// Requests a save from the service. If it is newer, it is passed to DataManagerPool::OnServerData.
    virtual void RequestPlayerData(const std::string& dataKey) = 0;
    /// Logs the player out on this device, so that nothing saved from now on is uploaded for that player.
    virtual void ForgetPlayer() = 0;
};

}  // namespace framework
