#include "framework/log/remote_log_manager.h"

#include "engine/core/clock.h"
#include "engine/core/json.h"
#include "engine/platform/private_address.h"
#include "engine/platform/settings.h"
#include "engine/platform/web.h"
#include "framework/log/c_log.h"
#include "framework/platform/platform_services.h"

#include <random>

namespace framework {

namespace {
struct Batch {
    std::string uuid;
    std::vector<RemoteLogLine> data;
};
DESCRIBE(Batch, uuid, data)

struct CollectReply {
    std::string code, msg;
};
DESCRIBE(CollectReply, code, msg)

/// Marks this module's own log lines, which are not sent.
constexpr std::string_view ownMark = "远程日志";

std::string NewId() {
    // Doesn't use the game's random numbers, whose sequence must stay reproducible.
    std::random_device chance;
    return fmt::format("{:08x}{:08x}{:08x}{:08x}{}", chance(), chance(), chance(), chance(), Clock::WallTime());
}
}  // namespace

void RemoteLogManager::Created() {
    PlatformServices& platform = PlatformServices::Current();
    address = Settings::Instance().Get<std::string>("log.collector", "");
    sender = {"", platform.VersionName(), platform.PackageName(), platform.DeviceId(), ""};
    isActive = IsPrivateAddress(address) && !sender.dev_id.empty();
    if (isActive) listener = Console::Listen([this](const Console::Line& line) { Collect(line); });
}

RemoteLogManager::~RemoteLogManager() {
    if (listener) Console::StopListening(listener);
}

void RemoteLogManager::Collect(const Console::Line& line) {
    if (!CLog::IsShowLog || line.text.find(ownMark) != std::string::npos) return;
    constexpr std::string_view names[] = {"Log", "Warning", "Error", "Exception"};
    const std::tm now = Clock::ToLocal(Clock::WallTime());
    RemoteLogLine record = sender;
    record.time = fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", now.tm_year + 1900, now.tm_mon + 1, now.tm_mday,
                              now.tm_hour, now.tm_min, now.tm_sec);
    record.message = fmt::format("engine:{}{}\n", names[int(line.severity)], line.text);
    const std::lock_guard lock(mutex);
    if (pending.size() < mostPending) pending.push_back(std::move(record));
}

void RemoteLogManager::Step(float) {
    const double now = Frame::Current().time;
    if (!isActive || now < nextSend || inFlight > mostInFlight) return;
    if (stopTime > 0 && now > stopTime) {
        Console::Warning("{}:发送消息失败次数过多，停止远程日志模块", ownMark);
        isActive = false;
        Console::StopListening(std::exchange(listener, 0));
        return;
    }
    std::string batch = NextBatch();
    if (batch.empty()) return;
    nextSend = now + 1;
    if (++inFlight > mostInFlight) Console::Warning("{}：发送数据过多", ownMark);
    tasks.Run(&RemoteLogManager::Upload, this, std::move(batch));
}

/// Returns a batch that has failed before, otherwise all pending lines. Empty if there is nothing to send.
std::string RemoteLogManager::NextBatch() {
    if (!refused.empty()) {
        std::string batch = std::move(refused.front());
        refused.pop_front();
        return batch;
    }
    Batch batch{NewId()};
    {
        const std::lock_guard lock(mutex);
        batch.data.swap(pending);
    }
    return batch.data.empty() ? "" : ToJson(batch).dump(-1, ' ', false, Json::error_handler_t::replace);
}

Task<> RemoteLogManager::Upload(std::string batch) {
    const WebAnswer answer =
        co_await Fetch({.address = address, .body = batch, .headers = {{"Content-Type", "application/json"}}});
    --inFlight;
    const auto reply = ReadRecord<CollectReply>(answer.body);
    if (answer.IsGood() && reply && reply->code == "0" && reply->msg.empty()) {
        stopTime = 0;
        co_return;
    }
    if (!answer.IsGood())
        Console::Error("{}：发送失败Error:{}", ownMark, answer.error);
    else if (!reply)
        Console::Error("{}：解析回执错误：{}", ownMark, answer.body);
    Keep(std::move(batch));
}

void RemoteLogManager::Keep(std::string batch) {
    if (refused.size() < mostKept) return refused.push_back(std::move(batch));
    Console::Error("{}：已经超过最大失败存储容量", ownMark);
    if (stopTime == 0) stopTime = Frame::Current().time + patience;
}

}  // namespace framework
