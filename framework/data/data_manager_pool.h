#pragma once
#include "engine/core/game_registrations.h"
#include "engine/core/session.h"
#include "engine/core/task.h"
#include "framework/data/cloud_saves.h"
#include "framework/data/data_manager_base.h"
#include "framework/exception.h"

#include <functional>
#include <string>
#include <string_view>
#include <typeindex>
#include <unordered_map>
#include <vector>

namespace framework {

/// The save data of the running game: one manager of each class, saved together.
class DataManagerPool : public Single<DataManagerPool> {
public:
    /// Registers a manager class. Each game does this in one function; its managers are created in that order when it
    /// starts.
    template <class T>
    void Register(std::string game, bool autoSyn = true) {
        kinds.push_back({std::move(game), autoSyn, [] { return Owned<DataManagerBase>(new T()); }});
        GameRegistrations::Instance().Add([this] { kinds.pop_back(); });
    }

    /// Creates the managers of the running game. A manager that can't read its file starts with the defaults, without
    /// affecting the others.
    void OnInit(bool makeRegistered = true);
    /// Saves all managers and the user variables. After a crash either all files of this save exist or none. `isLast`
    /// saves even while saving is disabled.
    void SaveData(bool isLast = false);
    /// Saves at the end of this frame. For changes that players must not lose: purchases, rewards and progress.
    void SaveSoon();
    void OnRelease();
    /// Resets all managers after their files were deleted. The managers themselves stay, since the game refers to them.
    void ResetAll();

    /// Returns the manager of exactly this class. Logs a warning and returns nullptr if there is none.
    template <class T>
    T* GetModel() const {
        return static_cast<T*>(Find(typeid(T)));
    }
    /// Returns a manager, as in DataManagerPool::Of<GuideManager>().data. Throws if the game hasn't registered it.
    template <class T>
    static T& Of() {
        if (T* manager = Instance().GetModel<T>()) return *manager;
        throw GameFrameException("{} is not registered as a save manager", ClassName<T>());
    }
    /// Adds a manager, and loads its data if `init` is true. Logs an error if there is already one of this class.
    template <class T>
    void AddModel(Owned<T> manager, bool init) {
        Add(std::move(manager), init);
    }
    std::vector<DataManagerBase*> Managers() const;

    /// Disables saving during a login. A save requested meanwhile happens when saving is enabled again.
    void SetSaveDisabled(bool disabled);
    bool IsSaveDisabled() const { return isSaveDisabled; }

    // ---- synchronisation with the account service

    Ref<CloudSaves> cloud;
    void UploadKeys(const std::vector<std::string>& keys);
    void OnServerData(std::string_view dataKey, const std::string& text);
    /// Reloads all data that belong to an account, after another player has logged in.
    void ReloadAccountData();

private:
    struct Kind {
        std::string game;
        bool autoSyn;
        Owned<DataManagerBase> (*make)();
    };

    DataManagerBase* Find(const std::type_info& type) const;
    void Add(Owned<DataManagerBase> manager, bool init);
    static void Init(DataManagerBase& manager) {
        Read(manager, [&] { manager.OnInit(); });
    }
    static void Read(DataManagerBase& manager, const std::function<void()>& read);
    void TellLosses();
    Task<> SaveAtFrameEnd();
    static void Save(DataManagerBase& manager);
    void Forget();

    std::vector<Kind> kinds;
    std::vector<Owned<DataManagerBase>> managers;
    std::unordered_map<std::type_index, DataManagerBase*> byType;
    bool isSaveDisabled = false, isSaveWanted = false, isSavingSoon = false;
    TaskScope tasks;
};

}  // namespace framework
