/*
 * Gives the two buttons of the damage notice their actions: one hides the notice, the other quits
 * the application.
 */
#include "common/menu/damage_notice.h"

#include "engine/application/application.h"
#include "framework/screens/clicks.h"

namespace common {

void DamageNotice::Created() {
    const auto button = [this](std::string_view name) { return Ref(object.FindBelow(name)->Get<Button>()); };
    AddClick(button("btnStay"), Bind<&DamageNotice::Close>(this));
    AddClick(button("btnQuit"), Delegate<void()>(this, [] { Application::Instance().Quit(); }));
}

// Only hides the object, so EngineMineGameEntry::TellOfDamage() can activate it again.
void DamageNotice::Close() { object.SetActive(false); }

}  // namespace common
