/*
 * Moves the save text of one manager between its file, its state and the account service. Reading
 * and writing store a digest of the text, and SaveLocalData compares against it to decide whether
 * to write, raise the version or skip the save.
 */
#include "framework/data/data_manager_base.h"

#include "framework/data/data_manager_pool.h"
#include "framework/data/login_state.h"
#include "framework/data/unchanged_saves.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "framework/settings/global_data.h"
#include "framework/tools/md5.h"

namespace framework {

std::string DataManagerBase::Path() const {
    const GamePath& paths = GamePath::Instance();
    return (AutoSyn ? paths.MineGameDataPath : paths.MineGameDataBasePath) + dataKey + ".txt";
}

// Includes the path, so the same text counts as changed once the path differs, for example in
// another player's folder.
std::string DataManagerBase::DigestOf(const std::string& text) const { return MD5(Path() + "\n" + text); }

bool DataManagerBase::IsSaved() const { return FileManager::IsSaved(Path()); }

std::string DataManagerBase::ReadLocalData() {
    std::string text = LocalFileStore::ReadGameData(Path());
    if (!text.empty()) savedDigest = DigestOf(text);
    return text;
}

void DataManagerBase::SaveLocalData(const std::string& text) {
    const LoginState& login = LoginState::Instance();
    CloudSaves* cloud = AutoSyn ? DataManagerPool::Instance().cloud.Get() : nullptr;
    // Must be computed before WriteLocalFile, which sets savedDigest to the new text.
    const bool isChanged = DigestOf(text) != savedDigest;
    if (isOnlyUploaded) {
        if (isChanged) WriteLocalFile(text);  // otherwise the next save would count as newer than what the service has
    } else {
        // During a login even an unchanged text is written and, if the service is in use, queued.
        const bool mayBeSkipped = !login.procedure || !login.procedure->IsLogining();
        // The digest alone isn't enough, since the file may have been removed since. Returning
        // here also skips the upload.
        if (mayBeSkipped && !isChanged && IsSaved()) return UnchangedSaves::Instance().Add("[" + dataKey + "]");
        WriteLocalFile(text);
        // Progress made while the service isn't used is newer than the service's data.
        const bool isOwned = login.IsUseServer() || (login.IsSavedHere() && !GlobalData::LoginUserID().empty());
        if (cloud && isChanged && isOwned) cloud->AddGameVer(dataKey);
    }
    if (cloud && login.IsUseServer()) cloud->QueueUpload(dataKey, text);
}

void DataManagerBase::DeleteLocalData() {
    // Saving an empty text first lets the deletion raise the version and reach the service like
    // any other change.
    SaveLocalData("");
    if (LoginState::Instance().IsSavedHere()) FileManager::DelFile(Path());
}

void DataManagerBase::WriteLocalFile(const std::string& text) {
    // Leaves savedDigest alone as well, so it keeps describing the text last read or written.
    if (!LoginState::Instance().IsSavedHere()) return;
    LocalFileStore::SaveGameData(Path(), text);
    savedDigest = DigestOf(text);
}

void DataManagerBase::UpdataData(bool fromServer) {
    // The local text is loaded at once; a newer one from the service arrives later through
    // DataManagerPool::OnServerData.
    UpdateDataCallBack(ReadLocalData());
    CloudSaves* cloud = DataManagerPool::Instance().cloud.Get();
    if (fromServer && cloud && AutoSyn && LoginState::Instance().IsUseServer()) cloud->RequestPlayerData(dataKey);
}

}  // namespace framework
