/*
 * Draws the achievement of the fishing event as a bar with a mark and a percentage. On each pass
 * Action moves the shown value towards the one held by the event, at a fixed speed, and places all
 * parts by the shown value. A jump in the achievement thus appears as a steady climb or fall.
 */
#include "dialogs/event/CFEventFishAchiveDlg.h"

#include "game/cltClient.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <cmath>
#include <utility>

const DialogLayout& CFEventFishAchiveDlg::Layout() const
{
    using D = CFEventFishAchiveDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14977, u"imagestatic_achivebg", kNoMouse),
        Bind<&D::whole>(14976, u"empty_gauge_height"),
        Bind<&D::bar>(14975, u"imagestatic_achive_gauge", kNoMouse),
        Unnamed<CDUIImageStatic>(14978, u"imagestatic_achivepercent", kNoMouse),
        Bind<&D::mark>(14974, u"imagestatic_ind", kNoMouse),
        Bind<&D::rate>(14973, u"statictext_rate", kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventContents/DLG_EventFishAchive.ddf",
        .dialog = u"dialog_fish_achive_bg",
        .controls = controls,
        .actionMs = 50,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventFishAchiveDlg, CFEventFishAchiveDlg::kId);

// Without this the first step would be measured from a clock of zero.
void CFEventFishAchiveDlg::OnCreate() { lastStep = pclClient->GetClock(); }

void CFEventFishAchiveDlg::Appear()
{
    constexpr int32_t top = 191;
    SetPosition(pclClient->GetScreenWidth() * 3 / 4, top);
}

void CFEventFishAchiveDlg::Action()
{
    constexpr float full = 1000, speed = 100; // a second
    constexpr int32_t left = 3;
    const uint32_t now = pclClient->GetClock();
    // Steps follow the time that really passed, so uneven passes do not change the speed.
    const float seconds = float(now - std::exchange(lastStep, now)) / 1000;
    const float wanted = float(pclClient->GetFishEvent().GetAchievement()), way = wanted - shown;
    // Within two steps of the goal the value jumps onto it, which keeps it from swinging to and
    // fro around it. In 50 ms a step is 5: from 300 towards 400 it goes to 305, but from 392
    // straight to 400.
    shown = std::abs(way) < 2 * speed * seconds ? wanted : shown + std::copysign(speed * seconds, way);
    const float share = std::clamp(shown / full, 0.f, 1.f);
    const int32_t height = int32_t(std::lround(share * float(whole->GetHeight())));
    bar->SetHeight(height);
    // The bar grows upwards, so its top moves as its height does: in a space 200 high, a height of
    // 60 puts it at 140 and its foot stays at 200.
    bar->SetLocation(bar->GetX(), whole->GetHeight() - height);
    // Uses the bar's new place, so it has to follow the move; the mark's middle meets the bar's
    // top.
    mark->SetLocation(bar->GetX() - left, bar->GetY() - mark->GetHeight() / 2);
    rate->SetText(Format(u"%d%%", int32_t(std::lround(share * 100))));
}
