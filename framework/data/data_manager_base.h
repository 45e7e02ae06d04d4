#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace framework {

/// Manages one kind of save data of a game, in a file of its own. For data that are a single record, use RecordManager.
class DataManagerBase : public Tracked {
public:
    /// The key names the file and the data at the account service, so it must never change.
    explicit DataManagerBase(std::string dataKey) : dataKey(std::move(dataKey)) {}

    /// Loads the state from ReadLocalData, or the defaults if that is empty. Throws if the text can't be parsed; the
    /// file is then renamed and OnInit called again.
    virtual void OnInit() = 0;
    /// Called at every save: converts the state to text and passes it to SaveLocalData.
    virtual void OnSave() = 0;
    virtual void OnRelease() {}
    /// Loads the state from a save text, of this device or of the service. The text is empty if there are no data.
    virtual void UpdateDataCallBack(const std::string& text) {}
    virtual void SynServerTime(int64_t time) {}

    const std::string& DataKey() const { return dataKey; }
    std::string ReadLocalData();
    /// Writes the text to the file, and uploads it if an account is in use.
    void SaveLocalData(const std::string& text);
    /// Deletes the data on the device and at the service.
    void DeleteLocalData();
    /// Returns true if the file is on disk or being written.
    bool IsSaved() const;
    /// Reloads the state from the file. `fromServer` also requests a newer one from the service.
    void UpdataData(bool fromServer);

    /// Whether the data belong to the account: they are uploaded and stored in the player's own folder.
    bool AutoSyn = true;

private:
    friend class DataManagerPool;
    std::string Path() const;
    std::string DigestOf(const std::string& text) const;
    void WriteLocalFile(const std::string& text);

    std::string dataKey;
    std::string savedDigest;      ///< MD5 digest of the path and text last read or written
    bool isOnlyUploaded = false;  ///< true during a save that only uploads
};

}  // namespace framework
