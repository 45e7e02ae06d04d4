#pragma once

/// Everything that the games of the application are built on. spare/ holds what no game uses at the moment. A small but
/// complete game is in tools/example_game/; details are in the header beside each entry:
///
///     a screen              screens/ui_module.h              UIModule::Show<TipUI>("Not enough gold");
///     the logic behind it   controllers/control_base.h
///     a saved value         settings/saved_variable.h        GlobalData::Vibration.Set(1);
///     a game's save data    data/record_manager.h
///     a table               common/tables/table.h            TableOf<SkinRow>().Find(3)
///     an image              screens/pictures.h               SetSprite(icon, "icon-coin");
///     a part of a screen    engine/scene/template.h          Template::Get("prefabs/Row").Instantiate(&list)
///     a 3D model            engine/models/models.h           Models::Instance().Build("Thing/pot_1", &shelf)
///     reused objects        pools/normal_pool.h              co_await pool.Spawn("Tube")
///     a text                language/lang_module.h           LangModule::Get("Restart_Title")
///     a sound               sound/ui_audio_manager.h         UIAudioManager::Instance().Play(1101);
///     an effect             effects/effect_module.h          EffectModule::Show(1015, tube);
///     a message             messages/msg_dispatcher.h        MsgDispatcher::SendMessage("GamePause", true);
///     a web request         transfers/web_request_manager.h  co_await WebRequestManager::Instance().Ask(request)
///     a delay               engine/core/task.h               co_await Seconds(1);
///     a countdown           time/time_module.h
///     the phases of a game  states/procedure_manager.h
///     a pause               pause/pause_hold.h               WhileOpen<PauseHold>();
///     blocked input         engine/ui/input_block.h          const InputBlock block;
namespace engine {}
namespace framework {
using namespace engine;
}
