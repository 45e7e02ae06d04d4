#pragma once

/// What every game of the application stands on; what none uses at the moment lies in spare/. tools/example_game/ is a
/// whole small game; the header beside each thing tells the rest:
///
///     a screen              screens/ui_module.h              UIModule::Show<TipUI>("Not enough gold");
///     the rules behind it   controllers/control_base.h
///     a value that lasts    settings/saved_variable.h        GlobalData::Vibration.Set(1);
///     a game's own data     data/record_manager.h
///     a table               common/tables/table.h            TableOf<SkinRow>().Find(3)
///     a picture             screens/pictures.h               SetSprite(icon, "icon-coin");
///     a part of a screen    engine/scene/template.h          Template::Get("prefabs/Row").Instantiate(&list)
///     a model               engine/models/models.h           Models::Instance().Build("Thing/pot", &shelf)
///     many alike            pools/normal_pool.h              co_await pool.Spawn("Tube")
///     a text                language/lang_module.h           LangModule::Get("Restart_Title")
///     a sound               sound/ui_audio_manager.h         UIAudioManager::Instance().Play(1101);
///     an effect             effects/effect_module.h          EffectModule::Show(1015, tube);
///     a message             messages/msg_dispatcher.h        MsgDispatcher::SendMessage("GamePause", true);
///     a request to the web  transfers/web_request_manager.h  co_await WebRequestManager::Instance().Ask(request)
///     to wait a second      engine/core/task.h               co_await Seconds(1);
///     a countdown           time/time_module.h
///     the phases of a game  states/procedure_manager.h
///     a pause               pause/stand_still.h              WhileOpen<StandStill>();
///     no taps for a while   engine/ui/input_block.h          const InputBlock block;
namespace engine {}
namespace framework {
using namespace engine;
}
