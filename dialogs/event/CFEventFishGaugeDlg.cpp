/*
 * Runs the player's part in the fishing event: a mark swings along a gauge, and the space key has
 * to stop it within a zone. BeginThrow chooses speed and zone, Action moves the mark and follows
 * the state of the fish, and OnSpaceKey or Miss ends the throw by setting paused. The next throw
 * begins when SetPaused(false) ends that pause. Position and centre are shares of the gauge's
 * width from 0 to 1, so that they can be compared directly. Only hits and giving up are sent to
 * the server from here.
 */
#include "dialogs/event/CFEventFishGaugeDlg.h"

#include "core/Random.h"
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/EventContents.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <cmath>
#include <utility>

using Fishing = cltEventContentsFishManagerClient;

// These are the numbers under which OnCreate loads the models, so they serve to place, show and
// hide them too.
enum Effect : int32_t
{
    kHit,
    kGreatHit,
    kFever,
};

const DialogLayout& CFEventFishGaugeDlg::Layout() const
{
    using D = CFEventFishGaugeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14964, u"imagestatic_fish_bg", kNoMouse),
        Bind<&D::time>(14965, u"statictext_event_fish_text"),
        Bind<&D::zone>(14967, u"imagestatic_hit_rect", kNoMouse),
        Bind<&D::feverZone>(14968, u"imagestatic_hit_rect_fever", kHidden | kNoMouse),
        Bind<&D::mark>(14966, u"imagestatic_event_fish_ind", kNoMouse),
        Bind<&D::gauge>(14969, u"statictext_gauge_rect"),
        Bind<&D::rate>(14970, u"statictext_rate"),
        Bind<&D::count>(14972, u"statictext_timecount"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventContents/DLG_EventFishGaugeDlg.ddf",
        .dialog = u"dialog_event_fish_bg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 20,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventFishGaugeDlg, CFEventFishGaugeDlg::kId);

void CFEventFishGaugeDlg::OnCreate()
{
    constexpr float size = 2.9f;
    effects.SetOwner(this);
    effects.LoadModel(kHit, u"NGimg\\FISHINGEVT_POINTSUCCESS.nif", size);
    effects.LoadModel(kGreatHit, u"NGimg\\FISHINGEVT_POINTGREAT.nif", size);
    effects.LoadModel(kFever, u"NGimg\\FISHINGEVT_POINTFEVER.nif", size);
    lastStep = pclClient->GetClock();
    PlaceMark();
}

void CFEventFishGaugeDlg::Appear()
{
    constexpr int32_t top = 40;
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, top);
}

// Compares by order, so the states that count as active must stay between kPulls and kFever in
// their enum.
bool CFEventFishGaugeDlg::IsGaugeActive() const
{
    const Fishing& event = pclClient->GetFishEvent();
    return event.GetFishState() >= Fishing::kPulls && event.GetFishState() <= Fishing::kFever;
}

// --- A throw ---------------------------------------------------------------------------------------------------------

void CFEventFishGaugeDlg::SetPaused(bool on)
{
    // Only the change from paused to running begins a throw; a repeated SetPaused(false) leaves
    // the zone and the swing as they are.
    if (std::exchange(paused, on) && !on)
        BeginThrow();
}

// The nearer the fish, the faster the mark swings; some places are harder than others.
void CFEventFishGaugeDlg::BeginThrow()
{
    // Speeds by the kind of the event's figure, for an achievement of 0 and of 1000. Halfway, at
    // 500, the first place gives 2. Without a figure, or with a kind not listed, the speed stays
    // 1.
    static constexpr struct
    {
        const char16_t* kind;
        float slowest, fastest;
    } places[] = { { u"KIND_OPENEVENTFISHING001", 1, 3 }, { u"KIND_OPENEVENTFISHING003", 1, 4 },
        { u"KIND_OPENEVENTFISHING002", 2, 4 } };
    constexpr float lowest = 0.15f, step = 0.01f, untilStart = 5;
    constexpr int32_t steps = 70;
    speed = 1;
    if (const Fishing& event = pclClient->GetFishEvent(); event.GetFigureKind() > 0)
        for (const auto& place : places)
            if (KindIndexHash::FindIndex(place.kind) == event.GetFigureKind())
                speed = std::lerp(place.slowest, place.fastest, float(event.GetAchievement()) / 1000);
    // A draw of 40 puts the centre at 0.55. The lower limit and the number of steps keep it away
    // from the ends of the gauge.
    centre = lowest + float(RandomBelow(steps)) * step;
    countdown = untilStart;
    // The sine of 0 is 0, so each throw starts with the mark in the middle.
    swing = 0;
    // Both zones are moved, though one at most is seen, so that a change of fever within a throw
    // only has to swap them.
    for (CDUIImageStatic* const one : { zone, feverZone })
        one->SetLocation(gauge->GetX() + int32_t(float(gauge->GetWidth()) * centre) - one->GetWidth() / 2, one->GetY());
    ShowZones(true);
}

void CFEventFishGaugeDlg::ShowZones(bool on)
{
    zone->SetVisible(on && !fever);
    feverZone->SetVisible(on && fever);
}

void CFEventFishGaugeDlg::SetFever(bool on)
{
    constexpr Point place{ 80, 42 + 46 };
    // Action calls this on every pass while the fish bites or is in fever, so without this return
    // the effect would be set off again each time.
    if (std::exchange(fever, on) == on)
        return;
    // Keeps hidden zones hidden and otherwise swaps the two. The new value of fever must already
    // be stored, as ShowZones reads it.
    ShowZones(zone->GetVisible() || feverZone->GetVisible());
    effects.PlaceModel(kFever, gauge->GetWidth() / 2 + place.x, place.y);
    on ? effects.ShowModel(kFever) : effects.HideModel(kFever);
}

static void Play(const char16_t* animation)
{
    pclClient->GetTextAni().PlayAni(cltTextAniManager::GetAniIndex(animation), true);
}

void CFEventFishGaugeDlg::OnSpaceKey()
{
    constexpr int32_t caught = 8;
    constexpr Point place{ 85, 56 };
    constexpr float reach = 0.06f, feverReach = 0.03f;
    // One press for each throw: after it paused is set, and further presses are ignored until the
    // next throw.
    if (paused || !IsGaugeActive() || pclClient->GetFishEvent().GetFishState() == Fishing::kGotAway)
        return;
    paused = true;
    // Any press shows that the player is there, even one that fails, so the count of misses starts
    // over.
    missed = 0;
    const Effect effect = fever ? kGreatHit : kHit;
    effects.HideModel(effect);
    effects.PlaceModel(effect, mark->GetX() + place.x, mark->GetY() + place.y);
    effects.ShowModel(effect);
    // In fever the reach is half as wide. With the centre at 0.55, a mark at 0.59 is 0.04 off: a
    // hit at other times, a failure in fever.
    if (std::abs(position - centre) >= (fever ? feverReach : reach))
        return Play(u"FISHINGEVT_FAIL");
    Play(fever ? u"FISHINGEVT_GREAT" : u"FISHINGEVT_SUCCESS");
    cltCharClient* const self = FindOwnChar();
    // Without an own character the team is sent as 0.
    Send(EventContentsAct{ Fishing::kFishing, caught, self ? self->GetEventContents().team : uint8_t(0) });
}

// Who never presses a key is taken out.
void CFEventFishGaugeDlg::Miss()
{
    constexpr int32_t warned = 3, max = 5, fellAsleep = 2;
    // Action calls Miss while the fish has got away and the throw is not paused, so this makes it
    // count once for each throw.
    paused = true;
    ShowZones(false);
    Play(u"FISHINGEVT_FAIL");
    missed++;
    // The first two misses in a row bring no message, the third and fourth a warning, and the
    // fifth sends the request to give up.
    if (missed == max)
        Send(GAMEMSG_REQUEST_EVENTCONTENTS_GIVEUP,
            EventContentsGiveUp{ .content = Fishing::kFishing, .reason = fellAsleep });
    else if (missed >= warned)
        Tell(NotifyText(3213));
}

// --- Frame by frame --------------------------------------------------------------------------------------------------

void CFEventFishGaugeDlg::PlaceMark()
{
    // The sine runs from -1 to 1 and is brought to 0 to 1. A full swing takes 2 * pi / speed
    // seconds: about 6.3 at speed 1 and 3.1 at speed 2.
    position = (std::sin(speed * swing) + 1) / 2;
    mark->SetLocation(
        gauge->GetX() + int32_t(position * float(gauge->GetWidth())) - mark->GetWidth() / 2, mark->GetY());
}

void CFEventFishGaugeDlg::Action()
{
    const uint32_t now = pclClient->GetClock();
    // Measured on paused passes as well, so that the mark does not leap by the length of the pause
    // when it moves again.
    const float seconds = float(now - std::exchange(lastStep, now)) / 1000;
    // Comes before the mark is moved, so a throw that ends here leaves the mark where the player
    // last saw it.
    switch (pclClient->GetFishEvent().GetFishState())
    {
        case Fishing::kGotAway:
            if (!paused)
                Miss();
            break;
        case Fishing::kBites: SetFever(false); break;
        case Fishing::kFever: SetFever(true); break;
        case Fishing::kDecided: paused = true; break;
        default: break;
    }
    if (!paused)
    {
        swing += seconds;
        PlaceMark();
    }
    countdown = std::max(countdown - seconds, 0.f);
    ShowTexts();
}

void CFEventFishGaugeDlg::ShowTexts()
{
    // Rounded up to whole seconds: 4.3 shows 5 and 0.4 shows 1, and at 0 the text is empty.
    count->SetText(countdown > 0 ? Format(u"%d", int32_t(countdown) + 1) : std::u16string());
    // The remaining time is worded by the apply window; while that does not exist, the time and
    // the rate keep their last texts.
    const auto* const form = pclClient->GetDialog<CFEventFishApplyDlg>();
    if (!form)
        return;
    time->SetText(form->GetTimeText());
    // A negative catch rate is shown as 0.
    rate->SetText(InterfaceText(6085).With(u"$rate", std::max(pclClient->GetFishEvent().GetCatchRate(), 0)));
}
