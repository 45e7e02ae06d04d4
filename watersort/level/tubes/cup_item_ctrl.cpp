#include "watersort/level/tubes/cup_item_ctrl.h"

#include "engine/scene/template.h"
#include "framework/log/c_log.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/skins/cup_skin_control.h"

#include <algorithm>

namespace watersort {

namespace {
/// Where a pouring lip is held, relative to the target: above its mouth, a little to the side of the pouring tube.
constexpr float aboveMouth = 344, besideMiddle = 16;
/// Where water leaves the tap of an upright tube.
constexpr Vec2 spout{0, -286};
/// The middle of a tube, relative to the lower left corner of its glass.
constexpr Vec2 glassFromMiddle{Glass::radius, 296};

/// Measures game time between one call of Lap() and the next.
class Stopwatch {
public:
    float Lap() {
        const double now = Frame::Current().time;
        return float(now - std::exchange(last, now));
    }

private:
    double last = Frame::Current().time;
};

/// A drop that gets faster as it falls.
struct Fall {
    float way = 0, speed = 3000;
    void Go(float seconds) {
        constexpr float pull = 9000;
        speed += pull * seconds;
        way += speed * seconds;
    }
};
}  // namespace

CupItemCtrl::CupItemCtrl(TubeBoard& board, int index, const CupLayout::Place& place, Owned<CupItem> item)
    : Vessel(board), item(std::move(item)) {
    view.BindObject(Template::Get(view.TemplatePath()).Instantiate(board.Area()));
    SetIndex(index);
    Stand(place);
    Sync();
}

CupItemCtrl::~CupItemCtrl() {
    tasks.Close();
    StopSound();
    view.Dispose();
}

float CupItemCtrl::Speed() const { return speed * board.cupCurOperateSpRatio; }
float CupItemCtrl::Flow() const { return 1000 * Speed() / float(Setting().perFlowWaterT); }
float CupItemCtrl::LeanToPour() const {
    const Liquid& liquid = view.Water();
    return Glass::LeanToPour(liquid.AreaOf(liquid.water.Amount()));
}

// ---- in the hand

void CupItemCtrl::Lift() {
    Enter(CupState::CupUp);
    AudioCtrl::PlayAudio(AudioDefine::cupTakeUpSound);
    view.SetOrder(board.NextOrder());
    view.Lift(Delegate<void()>(this, [this] { Enter(CupState::WaitPush); }),
              float(Setting().cupUpT) / 1000 / board.cupCurOperateSpRatio);
}

void CupItemCtrl::PutDown() {
    Enter(CupState::CupDown);
    AudioCtrl::PlayAudio(AudioDefine::cupLayDownSound);
    view.Lower(Bind<&CupItemCtrl::ComeToRest>(this), float(Setting().cupDownT) / 1000 / board.cupCurOperateSpRatio);
}

void CupItemCtrl::ShowContent() {
    view.Rest();
    view.Water().Sync(board.TubeOf(*this));
}

void CupItemCtrl::Reset() {
    StopSound();
    target = nullptr;
    sources.clear();
    view.Reset();
    view.Water().capacity = board.TubeOf(*this).capacity;
}

// ---- pouring

void CupItemCtrl::HurrySources() {
    for (const Ref<CupItemCtrl>& source : sources)
        if (source && source->PoursInto(*this)) source->speed += float(Setting().addSpeedRatio);
}

bool CupItemCtrl::PoursInto(const CupItemCtrl& other) const {
    return target.Get() == &other && (State() == CupState::ParePushWater || State() == CupState::PushWater);
}

void CupItemCtrl::PourInto(Vessel& vessel, const Step& step) {
    auto& newTarget = static_cast<CupItemCtrl&>(vessel);
    Enter(CupState::ParePushWater);
    speed = 1;
    view.StopMoving();
    view.ShowGlow(false);
    view.SetOrder(board.NextOrder());
    const bool usesTap = step.type == PushWaterType::TapPush;
    lip = LipOver(newTarget);
    target = &newTarget;
    newTarget.sources.push_back(this);
    if (newTarget.IsIdle()) newTarget.Enter(CupState::WaitReceive);
    tasks.Run(usesTap ? &CupItemCtrl::TapOut : &CupItemCtrl::PourOut, this, target, step);
}

/// Chooses the side of the target from which this tube comes, unless another tube already pours there. At the ends of
/// another line it is the side towards the middle, where there is room.
CupItem::Lip CupItemCtrl::LipOver(const CupItemCtrl& other) const {
    bool isLeft = place.middle.x < other.place.middle.x;
    for (const Ref<CupItemCtrl>& source : other.sources)
        if (source && source.Get() != this && source->PoursInto(other) &&
            (source->lip == CupItem::Lip::Right) == isLeft) {
            isLeft = !isLeft;
            break;
        }
    if (place.line != other.place.line) {
        const int count = board.Layout().lines[other.place.line], at = other.place.inLine;
        const int end = count >= 4 ? 2 : 1;
        if (at < end)
            isLeft = false;
        else if (at >= count - end)
            isLeft = true;
    }
    return isLeft ? CupItem::Lip::Right : CupItem::Lip::Left;
}

Task<> CupItemCtrl::Glide(int milliseconds, std::function<void(float share)> show) {
    constexpr float firstStep = 1.f / 60;  // so that the tube already moves in the frame of the tap
    Stopwatch watch;
    float share = 0, seconds = firstStep;
    while (share < 1) {
        share = std::min(1.f, share + seconds * 1000 * Speed() / float(milliseconds));
        show(share);
        co_await NextFrame();
        seconds = watch.Lap();
    }
}

Task<> CupItemCtrl::TransferWater(Ref<CupItemCtrl> receiver, Step step, Vec2 from,
                                  std::function<void(float units)> take) {
    Enter(CupState::PushWater, step.amount);
    receiver->tasks.Run(&CupItemCtrl::Receive, receiver.Get(), Ref<CupItemCtrl>(this), step, from + glassFromMiddle);
    Stopwatch watch;
    for (float left = float(step.amount); left > 0;) {
        co_await NextFrame();
        const float poured = std::min(left, Flow() * watch.Lap());
        left -= poured;
        take(poured);
        view.Water().MarkChanged();
    }
    Enter(CupState::PushOver);
}

Task<> CupItemCtrl::PourOut(Ref<CupItemCtrl> receiver, Step step) {
    const Vec2 from = view.PlaceOf(lip);
    const float side = float(lip), lean = LeanToPour();
    const Vec2 mouth{-side * besideMiddle, aboveMouth};
    const auto over = [=, this] { return view.FromOther(receiver->view, mouth); };  // both tubes can be moved
    co_await Glide(Setting().cupMoveToCupT, [=, this](float share) {
        const float way = Eased(Ease::InOutSine, share), rise = Eased(Ease::OutSine, share);
        view.Hold(lip, {glm::mix(from.x, over().x, way), glm::mix(from.y, over().y, rise)}, side * lean * way);
    });

    co_await TransferWater(receiver, step, mouth, [=, this](float poured) {
        view.Water().water.TakeFromTop(poured);
        view.Hold(lip, over(), side * LeanToPour());
    });

    const Vec2 rest = CupItem::RestOf(lip);
    const float last = -view.Angle() * side;
    co_await Glide(Setting().cupResetPosT, [=, this](float share) {
        const float way = Eased(Ease::InOutSine, share), sink = Eased(Ease::InSine, share);
        view.Hold(lip, {glm::mix(over().x, rest.x, way), glm::mix(over().y, rest.y, sink)}, side * last * (1 - way));
    });
    ComeToRest();
}

/// Keeps the tube upright and lets the lowest colour out through its tap.
Task<> CupItemCtrl::TapOut(Ref<CupItemCtrl> receiver, Step step) {
    view.ShowTap(true, false);
    const Vec2 from = view.PlaceOf(lip);
    constexpr Vec2 mouth{0, aboveMouth};
    const auto over = [=, this] { return view.FromOther(receiver->view, mouth) - spout + CupItem::RestOf(lip); };
    co_await Glide(Setting().cupMoveToCupT, [=, this](float share) {
        view.Hold(lip, glm::mix(from, over(), Eased(Ease::InOutSine, share)), 0);
    });

    view.ShowTap(true, true);
    co_await TransferWater(receiver, step, mouth, [=, this](float poured) {
        view.Water().water.TakeFromBottom(poured);
        view.Hold(lip, over(), 0);
    });
    view.ShowTap(false, false);

    co_await Glide(Setting().cupResetPosT, [=, this](float share) {
        view.Hold(lip, glm::mix(over(), CupItem::RestOf(lip), Eased(Ease::InOutSine, share)), 0);
    });
    ComeToRest();
}

/// Adds the water of a pour. It arrives after it has fallen for a moment, and still falls when the source has turned
/// away.
Task<> CupItemCtrl::Receive(Ref<CupItemCtrl> source, Step step, Vec2 from) {
    Liquid& liquid = view.Water();
    const int id = ++lastStream;
    liquid.streams.push_back(
        {.id = id, .colour = step.colour, .lip = from, .breadth = float(CupSkinControl::Instance().Size().pushLineW)});
    float left = float(step.amount), flow = source->Flow();
    bool isCut = false, hasArrived = false;
    Fall head, tail;
    Stopwatch watch;
    for (;;) {
        co_await NextFrame();
        const float seconds = watch.Lap();
        isCut |= !source || !source->PoursInto(*this);
        if (!isCut) flow = source->Flow();
        head.Go(seconds);
        if (isCut) tail.Go(seconds);
        const auto stream = std::ranges::find(liquid.streams, id, &Stream::id);
        stream->head = head.way;
        stream->tail = tail.way;
        liquid.MarkChanged();

        const float depth = from.y - liquid.Height();
        if (head.way < depth) continue;
        if (!hasArrived) {
            hasArrived = true;
            Enter(CupState::ReceiveWater, step.amount);
            PlaySound();
            view.ShowFilling(true);
        }
        const bool isLast = tail.way >= depth;
        const float arrived = isLast ? left : std::min(left, flow * seconds);
        left -= arrived;
        liquid.water.Add(step.colour, arrived);
        liquid.Ripple(3.5f);
        view.Splash(step.colour);
        if (isLast) break;
    }
    std::erase_if(liquid.streams, [&](const Stream& stream) { return stream.id == id; });
    sources.erase(std::ranges::find(sources, source));
    if (!sources.empty()) co_return;
    StopSound();
    view.ShowFilling(false);
    ComeToRest();
}

/// Starts the sound at the position that fits the amount of water, since its pitch depends on how full the tube is.
void CupItemCtrl::PlaySound() {
    constexpr float secondsPerUnit = .2f;
    if (receiveWaterAudioID == -1)
        receiveWaterAudioID =
            AudioCtrl::PlayAudio(AudioDefine::pushWaterMusic, secondsPerUnit * view.Water().water.Amount());
}

void CupItemCtrl::StopSound() {
    if (receiveWaterAudioID != -1) AudioCtrl::StopAudio(std::exchange(receiveWaterAudioID, -1));
}

}  // namespace watersort
