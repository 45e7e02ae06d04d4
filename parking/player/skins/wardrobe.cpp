/*
 * Maps each type of skin to the field of the player's record that holds the skin in use, and
 * changes that field. Wear is the full path, with message, report and save, while Reset only
 * writes the default into the record.
 */
#include "parking/player/skins/wardrobe.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "parking/base/reports/game_reports.h"
#include "parking/global_event_type.h"
#include "parking/player/record/user_data.h"

namespace parking {

namespace {
struct Kind {
    int UserData::* worn;
    int defaultSkin;
};
const Kind& KindOf(SkinType type) {
    static constexpr Kind kinds[] = {{&UserData::carSkin, 1012},
                                     {&UserData::trailSkin, 2000},
                                     {&UserData::env_Skin, 3000},
                                     {&UserData::npc_Skin, 4000}};
    // SkinType starts at 1, so Courtyard, which is 3, uses index 2. The entries must stay in the
    // order of the enum, and a new type needs an entry here.
    return kinds[size_t(type) - 1];
}

void TellOf(const SkinMallConfig& skin) {
    const auto tell = [](std::string_view message, auto... values) { MsgDispatcher::SendMessage(message, values...); };
    // The value sent depends on the type: the skin number for cars and walkers, the model name for
    // trails and the hedges for courtyards.
    switch (skin.Type()) {
        case SkinType::Car: return tell(GlobalEventType::OnChangeCarSkin, skin.skin_id);
        case SkinType::Trail: return tell(GlobalEventType::OnSwicthTWEff, skin.skin_attribute);
        case SkinType::Courtyard: return tell(GlobalEventType::OnChangeEnvSkin, skin.meshID);
        case SkinType::Walker: return tell(GlobalEventType::OnChangeNPCSkin, skin.skin_id, false);
    }
}
}  // namespace

int Wardrobe::DefaultSkin(SkinType type) { return KindOf(type).defaultSkin; }
void Wardrobe::Reset(SkinType type) { Player().data.*KindOf(type).worn = DefaultSkin(type); }
int Wardrobe::Worn(SkinType type) { return Player().data.*KindOf(type).worn; }

const SkinMallConfig& Wardrobe::WornRow(SkinType type) {
    // Returned if even the default skin has no row. It is static because the caller receives a
    // reference.
    static const SkinMallConfig none;
    if (const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(Worn(type))) return *row;
    const SkinMallConfig* defaultSkin = TableOf<SkinMallConfig>().Find(DefaultSkin(type));
    return defaultSkin ? *defaultSkin : none;
}

void Wardrobe::Wear(int skin) {
    const SkinMallConfig* row = TableOf<SkinMallConfig>().Find(skin);
    if (!row) {
        CLog::Error("there is no skin " + std::to_string(skin));
        return MsgDispatcher::SendMessage(GlobalEventType::EndChangeSkin);
    }
    const Kind& kind = KindOf(row->Type());
    UserData& data = Player().data;
    // Choosing the skin already in use sends no message and saves nothing. It also leaves the mark
    // of a lent courtyard as it is.
    if (data.*kind.worn == skin) return;
    // The record changes before the message goes out, so that Worn already returns the new skin to
    // those who handle it.
    data.*kind.worn = skin;
    if (row->Type() == SkinType::Courtyard) data.tryOut_envSkin = 0;
    TellOf(*row);
    GameReports::SkinUse(skin, row->skin_tp);
    DataManagerPool::Instance().SaveSoon();
}

}  // namespace parking
