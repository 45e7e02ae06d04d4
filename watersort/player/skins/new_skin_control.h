#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/player/skins/new_skin_manager.h"
#include "watersort/player/skins/skin_config.h"

namespace watersort {

/// Calls its listeners whenever the player wins a skin or begins to use one.
struct SkinChanges : SingleClass<SkinChanges> {
    Handlers<const NewSkinConfig&> onWon, onUsed;
};

/// The skins of one kind: which one is in use, and which the player has.
class NewSkinControl {
public:
    virtual ~NewSkinControl() = default;

    /// The id of the skin in use: the one that the player has chosen, unless a mode shows another one for a while.
    virtual int CurUseSkinId() const { return data->curUseSkinId; }
    /// The row of the skin in use. If it is no longer in the table, the player gets the default skin.
    const NewSkinConfig& CurSkinConfig() const;
    /// Returns the number in the names of the skin's images.
    int CurResId() const { return CurSkinConfig().resIndex; }

    bool CheckIsUnlock(int skin) const;
    void AddUnlockSkinId(int skin);
    int UnlockSkinNums() const { return int(data->curUnlockSkinIds.size()); }

    /// Returns the skins on the skin screen, in their order. Skins that only events give are included when the player
    /// has them.
    std::vector<const NewSkinConfig*> ShownSkins() const;
    /// Returns the skins that can still be bought with coins.
    std::vector<const NewSkinConfig*> CoinSkins() const;
    /// Returns the price in coins of a random skin.
    int UnlockCoinParam() const;
    /// Buys a random skin with coins and uses it. Returns nullptr if none are left or the player has too few coins.
    const NewSkinConfig* UnlockByCoin();

    /// Gives a skin to the player and uses it.
    void UnlockSkin(const NewSkinConfig& skin);
    /// Uses a skin that the player has, and calls the callbacks added with AddRefreshSkinAction().
    void UseSkin(int skin);

    /// Adds a callback for changes of the skin in use. Adding it again has no effect.
    void AddRefreshSkinAction(Delegate<void()> action);
    void RemoveRefreshSkinAction(const Delegate<void()>& action) { refreshSkinActions.Remove(action); }

protected:
    /// Gives the player the default skin and all free ones.
    NewSkinControl(SkinType type, NewSkinData& data);

private:
    /// Returns the skins whose images exist.
    std::vector<const NewSkinConfig*> DrawnSkins() const;

    SkinType type;
    NewSkinData* data;
    Handlers<> refreshSkinActions;
};

}  // namespace watersort
