#pragma once
#include "engine/core/belongings.h"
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
    /// Each game lists its managers in one function; they are made in this order when it starts.
    template <class T>
    void Register(std::string game, bool autoSyn = true) {
        kinds.push_back({std::move(game), autoSyn, [] { return Owned<DataManagerBase>(new T()); }});
        Belongings::Instance().Add([this] { kinds.pop_back(); });
    }

    /// Makes the managers of the running game. Those that can't read their file begin anew; the others aren't touched
    /// by that.
    void OnInit(bool makeRegistered = true);
    /// Together with the user variables: after a sudden end either all or nothing of this save is there.
    void SaveData(bool isLast = false);
    /// The same at the end of this frame, for whatever a player would miss: what he has paid, got or reached.
    void SaveSoon();
    void OnRelease();
    /// Their files are gone. The managers stay, since the game holds on to them.
    void BeginAnew();

    /// None, with a line, when there is no manager of exactly this class.
    template <class T>
    T* GetModel() const {
        return static_cast<T*>(Find(typeid(T)));
    }
    /// DataManagerPool::Of<GuideManager>().data: throws when the game has forgotten to register it.
    template <class T>
    static T& Of() {
        if (T* manager = Instance().GetModel<T>()) return *manager;
        throw GameFrameException("{} is missing in the list of save managers", ClassName<T>());
    }
    /// The first one of a class stays.
    template <class T>
    void AddModel(Owned<T> manager, bool init) {
        Add(std::move(manager), init);
    }
    std::vector<DataManagerBase*> Managers() const;

    /// While a login is under way nothing is saved; what was asked for meanwhile is done at its end.
    void SetSaveDisabled(bool disabled);
    bool IsSaveDisabled() const { return isSaveDisabled; }

    // ---- with the account's service

    Ref<CloudSaves> cloud;
    void UploadKeys(const std::vector<std::string>& keys);
    void OnServerData(std::string_view dataKey, const std::string& text);
    /// Another player's files count now: everything that belongs to an account is taken from them.
    void ReadAnew();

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
