#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace framework {

/// One kind of lasting data of a game, with a file of its own. Data that are one record need no more than a
/// RecordManager.
class DataManagerBase : public Tracked {
public:
    /// The key names the file and the data's place at the account's service: it must never change.
    explicit DataManagerBase(std::string dataKey) : dataKey(std::move(dataKey)) {}

    /// Takes the state from ReadLocalData, or its defaults when that is empty. Throws when the text can't be
    /// understood: the file is set aside then, and OnInit called again.
    virtual void OnInit() = 0;
    /// Hands the state to SaveLocalData.
    virtual void OnSave() = 0;
    virtual void OnRelease() {}
    /// Takes the state from a save text: of this device, or from outside. Empty when there is none.
    virtual void UpdateDataCallBack(const std::string& text) {}
    virtual void SynServerTime(int64_t time) {}

    const std::string& DataKey() const { return dataKey; }
    std::string ReadLocalData();
    /// Writes the text to the file, and sends it along when an account is in use.
    void SaveLocalData(const std::string& text);
    /// Nothing is left of it, neither on the device nor at the service.
    void DeleteLocalData();
    /// That file is on the device or on its way there.
    bool IsSaved() const;
    /// Takes the state anew from the file, and from the service too when that has a newer one.
    void UpdataData(bool fromServer);

    /// Belongs to the account: goes to its service and lies in the player's own folder.
    bool AutoSyn = true;

private:
    friend class DataManagerPool;
    std::string Path() const;
    std::string DigestOf(const std::string& text) const;
    void WriteLocalFile(const std::string& text);

    std::string dataKey;
    std::string savedDigest;      ///< of the file's text and place
    bool isOnlyUploaded = false;  ///< for the duration of one save
};

}  // namespace framework
