#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/player/skins/new_skin_manager.h"
#include "watersort/player/skins/skin_config.h"

namespace watersort {

/// For those who report them.
struct SkinChanges : SingleClass<SkinChanges> {
    Handlers<const NewSkinConfig&> onWon, onUsed;
};

/// The skins of one kind: which one is in use, and which the player has.
class NewSkinControl {
public:
    virtual ~NewSkinControl() = default;

    /// The one that the player has chosen. A mode may show another one meanwhile.
    virtual int CurUseSkinId() const { return data->curUseSkinId; }
    /// Its row. A skin that is no longer in the table gives way to the first one.
    const NewSkinConfig& CurSkinConfig() const;
    /// The number of its pictures.
    int CurResId() const { return CurSkinConfig().resIndex; }

    bool CheckIsUnlock(int skin) const;
    void AddUnlockSkinId(int skin);
    int UnlockSkinNums() const { return int(data->curUnlockSkinIds.size()); }

    /// Those that the skin screen shows, in its order: not what only events give, before they do.
    std::vector<const NewSkinConfig*> ShownSkins() const;
    /// Those that can still be had for coins.
    std::vector<const NewSkinConfig*> CoinSkins() const;
    /// What one of these costs; nobody knows which it will be.
    int UnlockCoinParam() const;
    /// Pays for one of them and wears it. None when there is none, or too few coins.
    const NewSkinConfig* UnlockByCoin();

    /// The player gets it and wears it.
    void UnlockSkin(const NewSkinConfig& skin);
    /// Wears it from now on; everybody who shows it is told.
    void UseSkin(int skin);

    /// A listener that is there already isn't added again.
    void AddRefreshSkinAction(Delegate<void()> action);
    void RemoveRefreshSkinAction(const Delegate<void()>& action) { refreshSkinActions.Remove(action); }

protected:
    /// A new player gets the first skin and all others that are free from the start.
    NewSkinControl(SkinType type, NewSkinData& data);

private:
    /// Those with pictures.
    std::vector<const NewSkinConfig*> DrawnSkins() const;

    SkinType type;
    NewSkinData* data;
    Handlers<> refreshSkinActions;
};

}  // namespace watersort
