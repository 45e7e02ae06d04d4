/*
 * Creates the save managers registered for the running game, loads their data and saves them
 * together. OnInit builds each manager through Add, which loads it through Init and Read; later
 * saves go from SaveData to Save, one manager after the other. `managers` owns the objects and
 * `byType` points to them, so Add and Forget change both. A manager that throws a standard
 * exception is logged and doesn't stop the others from loading or saving.
 */
#include "framework/data/data_manager_pool.h"

#include "engine/core/guarded.h"
#include "engine/platform/file_writer.h"
#include "framework/data/unchanged_saves.h"
#include "framework/exception.h"
#include "framework/files/file_manager.h"
#include "framework/log/c_log.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/user_data_prefs.h"

#include <algorithm>

namespace framework {

void DataManagerPool::OnInit(bool makeRegistered) {
    isSaveDisabled = isSaveWanted = false;
    Forget();
    if (!makeRegistered) return;
    for (const Kind& kind : kinds) {
        if (kind.game != AppSetting::Instance().MineGameName) continue;
        Owned<DataManagerBase> manager = kind.make();
        // Must be set before Add, which already loads the data.
        manager->AutoSyn = kind.autoSyn;
        Add(std::move(manager), true);
    }
    TellLosses();
    CLog::Log(LogTAG::GameModel, "初始化DataManagerPool完成");
}

void DataManagerPool::Add(Owned<DataManagerBase> manager, bool init) {
    DataManagerBase& added = *manager;
    // The manager is entered before Init, so it can be found while it loads. If its class is
    // taken, the first manager stays and the new one ends with this call.
    if (!byType.emplace(ClassOf(added), &added).second)
        return CLog::Error("已添加过数据管理器:" + ClassName(ClassOf(added)));
    managers.push_back(std::move(manager));
    if (init) Init(added);
}

void DataManagerPool::Read(DataManagerBase& manager, const std::function<void()>& read) {
    // Each failed attempt sets the damaged file aside, and a backup that takes its place is read
    // in the next round. If the backup is damaged too, the read after the loop runs without any
    // file.
    for (bool hasCopy = true; hasCopy;) {
        try {
            return read();
        } catch (const std::exception& error) {
            if (!Files::Exists(manager.Path()))
                return CLog::Error("[" + manager.DataKey() + "] can't be initialised: " + error.what());
            hasCopy = FileManager::RenameDamaged(manager.Path(), error.what());
        }
    }
    try {
        read();
    } catch (const std::exception& error) {
        CLog::Error("[" + manager.DataKey() + "] can't be initialised without its save either: " + error.what());
    }
}

/// Reports lost files to the account service, which may still have their data.
void DataManagerPool::TellLosses() {
    if (!cloud) return;
    for (const auto& manager : managers)
        if (manager->AutoSyn && FileManager::IsLost(manager->Path())) cloud->ForgetGameVer(manager->dataKey);
}

void DataManagerPool::SaveData(bool isLast) {
    if (isSaveDisabled && !isLast) {
        isSaveWanted = true;
        return CLog::Warning("数据存储功能被禁用了");
    }
    // Both guards last until the end of this method, so the user variables belong to the same
    // group of files as the managers' data.
    const FileWriter::Together together;
    const UnchangedSaves::Together unchanged;
    for (const auto& manager : managers) Save(*manager);
    UserDataPrefs::OnSave(isLast);  // last, since managers may keep values there too
}

void DataManagerPool::SaveSoon() {
    if (!std::exchange(isSavingSoon, true)) tasks.Run(&DataManagerPool::SaveAtFrameEnd, this);
}

Task<> DataManagerPool::SaveAtFrameEnd() {
    co_await EndOfFrame();
    // Cleared before saving, so that a SaveSoon() called by a manager during this save starts
    // another one.
    isSavingSoon = false;
    SaveData();
}

void DataManagerPool::Save(DataManagerBase& manager) {
    try {
        manager.OnSave();
    } catch (const std::exception& error) {
        CLog::Error("保存数据[" + manager.DataKey() + "]时发生异常=" + error.what());
    }
}

void DataManagerPool::OnRelease() {
    SaveData(true);
    Forget();
}

void DataManagerPool::ResetAll() {
    isSaveDisabled = isSaveWanted = false;
    for (const auto& manager : managers) {
        manager->savedDigest.clear();
        Init(*manager);
    }
}

void DataManagerPool::Forget() {
    // The managers are released while all of them still exist, so one can look up another in its
    // OnRelease().
    for (const auto& manager : managers)
        Guarded([&] { manager->OnRelease(); }, "OnRelease() of [{}]", manager->DataKey());
    byType.clear();
    managers.clear();
}

DataManagerBase* DataManagerPool::Find(const std::type_info& type) const {
    const auto found = byType.find(type);
    if (found != byType.end()) return found->second;
    CLog::Warning("未找到[" + ClassName(type) + "]数据管理器");
    return nullptr;
}

std::vector<DataManagerBase*> DataManagerPool::Managers() const {
    std::vector<DataManagerBase*> all;
    for (const auto& manager : managers) all.push_back(manager.get());
    return all;
}

void DataManagerPool::SetSaveDisabled(bool disabled) {
    Console::Warning("{}", disabled ? "禁用数据全局存储" : "激活数据全局存储");
    isSaveDisabled = disabled;
    // Three saves refused during a login lead to one save here. The flag above must already be
    // off, or SaveData() would refuse again.
    if (!disabled && std::exchange(isSaveWanted, false)) SaveData();
}

void DataManagerPool::UploadKeys(const std::vector<std::string>& keys) {
    for (const std::string& key : keys) {
        const auto found = std::ranges::find_if(managers, [&](const auto& manager) { return manager->dataKey == key; });
        if (found == managers.end()) continue;
        (*found)->isOnlyUploaded = true;
        Save(**found);
        (*found)->isOnlyUploaded = false;
    }
}

void DataManagerPool::OnServerData(std::string_view dataKey, const std::string& text) {
    for (const auto& manager : managers) {
        if (manager->dataKey != dataKey) continue;
        // Must come first: if the manager rejects the text with an exception, it isn't written to
        // the file.
        manager->UpdateDataCallBack(text);
        manager->WriteLocalFile(text);
    }
}

void DataManagerPool::ReloadAccountData() {
    for (const auto& manager : managers)
        if (manager->AutoSyn) Read(*manager, [&] { manager->UpdataData(false); });
    TellLosses();
}

}  // namespace framework
