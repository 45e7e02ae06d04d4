/*
 * Loads the table of sounds, owns the groups that play them and passes volume changes on to these
 * groups. A new volume is stored in GlobalData and sent as a GlobalVolumeChange message, which
 * comes back through OnVolumeChange. StepNodes advances the groups once per frame. Destroy empties
 * both the table and the groups, after which InitAudioManager can fill the table again.
 */
#include "framework/sound/audio_manager.h"

#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "framework/tables/config_read.h"

namespace framework {

AudioManager::AudioManager() {
    Mixer::Instance();  // has to outlive the sounds
    MsgDispatcher::AddLastingListener(GlobalEventType::GlobalVolumeChange, Bind<&AudioManager::OnVolumeChange>(this));
    tasks.Run(&AudioManager::StepNodes, this);
}

void AudioManager::InitAudioManager() {
    if (isInit) return;
    // isInit stays false here, so a later call can try again.
    if (!ConfigRead::Instance().configRes) return CLog::Error("Audio:配置文件AB资源为null");
    table = ConfigRead::Table<AudioData>("AudioConfig");
    isInit = true;
}

void AudioManager::InitAudioManager(std::vector<AudioData> rows) {
    if (std::exchange(isInit, true)) return;
    // If an id occurs twice, emplace keeps the first row.
    for (AudioData& row : rows) table.emplace(row.id, std::move(row));
}

void AudioManager::Destroy() {
    for (Owned<AudioCompositeBase>& node : nodes) {
        node->Stop();
        node->Vanish();
        left.push_back(std::move(node));
    }
    nodes.clear();
    table.clear();
    missed.clear();
    isInit = false;
}

const AudioData* AudioManager::GetAudioData(int id) {
    const auto row = table.find(id);
    if (row != table.end()) return &row->second;
    // Without a table nothing is logged, and the id isn't added to `missed`, so it can still be
    // reported after the next start.
    const bool isLeaving = !isInit;  // a screen may still open while the game ends
    if (!isLeaving && missed.insert(id).second) CLog::Error(fmt::format("there is no sound {}", id));
    return nullptr;
}

float AudioManager::VolumeOf(VoiceType kind) {
    return kind == VoiceType::Music ? GlobalData::MusicGameVolume.Get() : GlobalData::SoundGameVolume.Get();
}

void AudioManager::SetMusicGameVolume(VoiceType kind, float volume) {
    (kind == VoiceType::Music ? GlobalData::MusicGameVolume : GlobalData::SoundGameVolume).Set(volume);
    MsgDispatcher::SendMessage(GlobalEventType::GlobalVolumeChange, kind, volume);
}

void AudioManager::SetGameVolume(float volume) {
    SetMusicGameVolume(VoiceType::Music, volume);
    SetMusicGameVolume(VoiceType::Sound, volume);
    DataManagerPool::Instance().SaveSoon();
}

void AudioManager::OnVolumeChange(const Args* args) {
    if (!args || args->Count() < 2) return;
    for (const auto& node : nodes) node->SetVolume(args->Get<VoiceType>(0), args->Get<float>(1));
}

Task<> AudioManager::StepNodes() {
    for (;;) {
        co_await NextFrame();
        left.clear();
        // An index stays valid when a step creates a group and `nodes` grows, or when it leads to
        // Destroy and `nodes` becomes empty.
        for (size_t i = 0; i < nodes.size(); ++i) nodes[i]->Step();
    }
}

}  // namespace framework
