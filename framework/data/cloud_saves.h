#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// The interface of the account service for save data.
class CloudSaves : public Tracked {
public:
    /// Reports that the data of this key have a new version on this device.
    virtual void AddGameVer(const std::string& dataKey) = 0;
    /// Reports that the local data are lost, so that any data at the service count as newer.
    virtual void ForgetGameVer(const std::string& dataKey) = 0;
    virtual void QueueUpload(const std::string& dataKey, const std::string& text) = 0;
    /// The answer comes through DataManagerPool::OnServerData.
    virtual void RequestPlayerData(const std::string& dataKey) = 0;
    /// Logs the player out on this device: data saved from now on don't belong to that player.
    virtual void ForgetPlayer() = 0;
};

}  // namespace framework
