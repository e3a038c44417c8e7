/*
 * Runs two small windows of the battleground. The one for gifts looks at the player's effect
 * timers on each tick and lines up an icon and a time for those that are running. The one for
 * turns does nothing by itself and appears when ShowTurns hands it a number.
 */
#include "dialogs/battlefield/BattleGroundTimers.h"

#include "dialogs/map/CFMiniMapDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <cmath>

const DialogLayout& CFBattleGroundBuffInfoDlg::Layout() const
{
    using D = CFBattleGroundBuffInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::icons>(14672, u"imagestatic_BuffInfo", kHidden), // each is made from the same one
        Bind<&D::times>(14678, u"statictext_BuffRemainTime", kLineCentre, kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundBuffInfo.ddf",
        .dialog = u"dialog_BGBuffInfo",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleGroundBuffInfoDlg, CFBattleGroundBuffInfoDlg::kId);

// Happens once, when the window is made, and not at each ShowTurns.
void CFBGRemainTurnDlg::OnCreate() { pclClient->SetFlashWindow(true); }

void CFBattleGroundBuffInfoDlg::OnCreate()
{
    constexpr int32_t aside = 150;
    if (const CDialogInterface* const map = pclClient->GetDialog(CFMiniMapDlg::kId))
        SetPosition(map->GetX() - aside, map->GetY() + 2 * GetHeight());
}

void CFBattleGroundBuffInfoDlg::Action()
{
    constexpr struct
    {
        // The timer's number is also the index into icons and times, so a new entry must stay
        // below kTimers.
        int32_t timer, cell; // of the icons' picture
    } shown[] = { { 2, 2 }, { 3, 3 } };
    constexpr int32_t size = 40, gap = 10;
    const cltCharClient* const self = FindOwnChar();
    if (!self || !self->GetStatus().Test(cltCharStatus::Battleground))
        return;
    // Icon 0 is not shown itself; its place is where the line starts. x moves on only for running
    // timers, so if only timer 3 runs, its icon takes the first place and leaves no gap.
    int32_t x = icons[0]->GetX();
    for (const auto& [timer, cell] : shown)
    {
        const EffectTimer* const effect = self->GetEffectTimer(timer);
        const bool runs = effect && effect->running;
        CDUIImageStatic& icon = *icons[size_t(timer)];
        CDUIStatic& time = *times[size_t(timer)];
        icon.SetVisible(runs);
        time.SetVisible(runs);
        if (!runs)
            continue;
        // The cells lie side by side in the picture: cell 2 covers 80 to 120 across and 0 to 40
        // down.
        icon.SetTextureRect({ cell * size, 0, (cell + 1) * size, size });
        icon.SetLocation(x, icon.GetY());
        time.SetLocation(x, time.GetY());
        // Rounded to the nearest second, so 4.6 shows 5 and anything below half a second shows 0.
        time.SetText(Format(u"%d", int32_t(std::lround(effect->seconds))));
        x += icon.GetWidth() + gap;
    }
}

const DialogLayout& CFBGRemainTurnDlg::Layout() const
{
    using D = CFBGRemainTurnDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14298, u"imagestatic_remainturn", kNoMouse),
        Bind<&D::turns>(14299, u"statictext_remainturnnum", kLineCentre),
        Unnamed<CDUIStatic>(14300, u"statictext_turn", InterfaceText(5781), kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundRemainTurn.ddf",
        .dialog = u"dialog_bgremainturn",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBGRemainTurnDlg, CFBGRemainTurnDlg::kId);

void CFBGRemainTurnDlg::ShowTurns(int32_t left)
{
    turns->SetText(Format(u"%d", left));
    // Moves the window to the left edge of the screen and keeps its height.
    SetPosition(0, GetY());
    SetVisible(true);
}
