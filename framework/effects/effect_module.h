#pragma once
#include "framework/effects/base_effect.h"
#include "framework/modules/game_frame_module.h"
#include "framework/tables/late_table.h"

#include <map>

namespace framework {

/// Shows effects by their number in the table:
///
///     const int effect = EffectModule::Show(1015, {.position = {0, 80, 0}, .parent = &tube});
///     EffectModule::Close(effect);
class EffectModule : public GameFrameModule {
public:
    int Priority() const override { return 20; }
    void Shutdown() override;

    /// Shows an effect and returns its unique id. Logs an error and returns 0 if there is no such effect.
    static int Show(int id, const EffectPlace& place = {});
    static int Show(int id, Object& parent) { return Show(id, {.parent = &parent}); }
    /// Ends an effect at once and removes it. Does nothing if it has already ended.
    static void Close(int uid);
    static void CloseAll();
    static BaseEffect* Get(int uid);
    static double GetEffectDuration(int uid);

    static const EffectData* GetEffectDataById(int id);
    static void SetEffectData(std::map<int, EffectData> rows) { Instance().table.Set(std::move(rows)); }

private:
    static EffectModule& Instance();
    Object& RootOf(EffectKind kind);
    void OnComplete(int uid);

    LateTable<EffectData> table{"EffectConfig"};
    std::map<int, Owned<BaseEffect>> effects;
    Ref<Object> uiRoot, worldRoot, lineRoot;
};

}  // namespace framework
