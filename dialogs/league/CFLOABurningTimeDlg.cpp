/*
 * Shows how much of the league's burning time is left, as a shrinking gauge and a caption in
 * minutes. SetBurning stores the period and its rate, opens the window and draws at once. Action
 * then works out the rest anew from the server's time on each call, so no countdown is kept that
 * could drift.
 */
#include "dialogs/league/CFLOABurningTimeDlg.h"

#include "base/NDate.h"
#include "dialogs/community/CFChatDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFLOABurningTimeDlg::Layout() const
{
    using D = CFLOABurningTimeDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::gauge>(17178, u"imagestatic_gage", kNoMouse),
        Bind<&D::caption>(17179, u"colorstatic_time", kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVBurningTime.ddf",
        .dialog = u"dialog_LOAburningtime",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500 };
    return layout;
}
REGISTER_DIALOG(CFLOABurningTimeDlg, CFLOABurningTimeDlg::kId);

void CFLOABurningTimeDlg::OnCreate()
{
    constexpr int32_t left = 10, above = 8;
    // Must be read before Action first narrows the gauge, as every later width is a share of it.
    fullWidth = gauge->GetWidth();
    // Sits just above the chat window, never past the left edge; without a chat the place from the
    // layout stays.
    if (const auto* const chat = pclClient->GetDialog<CFChatDlg>())
        SetPosition(std::max(chat->GetX() - left, 0), chat->GetY() - GetHeight() - above);
}

void CFLOABurningTimeDlg::SetBurning(const DAVBurningTime& told)
{
    time = told;
    caption->SetToolTipText(ToolTipText(508).With(u"$Rate", time.rate));
    Show();
    // Draws now, so the window does not open with an old gauge and caption until the next regular
    // call.
    Action();
}

void CFLOABurningTimeDlg::Action()
{
    constexpr int32_t minute = 60;
    // Once the end has passed this stays 0 and does not go negative.
    const auto left =
        int32_t(std::max<int64_t>(CalendarSeconds(time.end) - CalendarSeconds(pclClient->GetServerTime()), 0));
    // With 900 of 3600 seconds left the share is 0.25, and a gauge 200 wide becomes 50. A period
    // of 0 seconds gives an empty gauge instead of a division by zero.
    const double share = time.seconds > 0 ? std::clamp(double(left) / time.seconds, 0.0, 1.0) : 0;
    gauge->SetWidth(int32_t(fullWidth * share));
    // Counts the minute that is running: 900 seconds give 16, 59 give 1, and 0 still gives 1.
    caption->SetText(InterfaceText(4095).With(u"$min", left / minute + 1));
}
