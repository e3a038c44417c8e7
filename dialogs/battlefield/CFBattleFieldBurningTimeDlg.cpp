/*
 * Shows the time left as a shrinking gauge and as minutes. SetBurningTime starts the countdown,
 * and the timed Action redraws from it and hides the dialog outside the game and in battle.
 */
#include "dialogs/battlefield/CFBattleFieldBurningTimeDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFBattleFieldBurningTimeDlg::Layout() const
{
    using D = CFBattleFieldBurningTimeDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::gauge>(10650, u"imagestatic_gage", kNoMouse),
        Bind<&D::time>(10651, u"colorstatic_time", kLineCentre, Tip{ ToolTipText(337) }),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldBurningTimeDlg/DLG_BattleFieldBurningTime.ddf",
        .dialog = u"dialog_battlefieldburningtime",
        .controls = controls,
        .actionMs = 200,
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldBurningTimeDlg, CFBattleFieldBurningTimeDlg::kId);

void CFBattleFieldBurningTimeDlg::OnCreate()
{
    // The width must be read before Action first narrows the gauge, as it is the measure for a
    // full one.
    fullWidth = gauge->GetWidth();
    SetPosition(ui::ScreenSize().width - 240, ui::ScreenSize().height - 150);
}

void CFBattleFieldBurningTimeDlg::SetBurningTime(int32_t newTotal, int32_t elapsed)
{
    total = newTotal;
    // With 600000 in total and 150000 elapsed, 450000 are left. The wider type keeps the
    // subtraction from overflowing, and more elapsed than total counts as 0.
    countdown.Start(uint32_t(std::clamp<int64_t>(int64_t(newTotal) - elapsed, 0, INT32_MAX)));
    Show();
}

void CFBattleFieldBurningTimeDlg::Action()
{
    constexpr int32_t kText = 4095, kMinute = 60'000;
    const cltCharClient* const self = FindOwnChar();
    if (!pclClient->IsInGame() || (self && self->IsInBattle()))
        return SetVisible(false);
    SetVisible(true);
    const int32_t left = int32_t(countdown.GetLeft());
    // With 150000 of 600000 left, a gauge 200 wide becomes 50. A total of 0 would divide by zero
    // and gives an empty gauge instead.
    gauge->SetWidth(total > 0 ? int32_t(int64_t(std::min(left, total)) * fullWidth / total) : 0);
    // A minute that has begun counts whole: 90000 left reads 2, and the last minute reads 1.
    time->SetText(InterfaceText(kText).With(u"$min", left / kMinute + 1));
}
