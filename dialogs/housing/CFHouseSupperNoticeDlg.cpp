/*
 * Shows a supper's progress as a growing bar, a countdown and the number of portions left.
 * StartSupperNotice turns the time already spent into a start and a length, and Action works
 * everything out from the clock again on each call, so late or skipped calls add no error. The
 * first Action after a start also plays the supper stage, and the window closes once the length
 * has passed.
 */
#include "dialogs/housing/CFHouseSupperNoticeDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <utility>

// Five minutes in milliseconds, the full length of a supper.
static constexpr uint32_t kSupper = 300'000;

const DialogLayout& CFHouseSupperNoticeDlg::Layout() const
{
    using D = CFHouseSupperNoticeDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(7930, u"statictext_suppername", kNoMouse, kLineCentre),
        Bind<&D::bar>(7935, u"imagestatic_bar", kNoMouse),
        Unnamed<CDUIImageStatic>(7936, u"imagestatic_timer", kNoMouse),
        Bind<&D::timer>(7937, u"colorstatic_timer%d", From(0), kNoMouse),
        Bind<&D::count>(7942, u"colorstatic_count%d", From(0), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSupperNotice/DLG_SupperNotice.ddf",
        .dialog = u"dialog_suppernotice",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSupperNoticeDlg, CFHouseSupperNoticeDlg::kId);

void CFHouseSupperNoticeDlg::OnCreate()
{
    // Has to be read before Action first narrows the bar, as later widths are fractions of this
    // one.
    fullWidth = bar->GetWidth();
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, GetY());
    SetOptionFlag(DLG_OPTION_CHILDLASTDRAW | DLG_OPTION_HAVENOTFOCUS, true);
}

void CFHouseSupperNoticeDlg::OnDestroy() { PlayAnimation(false); }

void CFHouseSupperNoticeDlg::PlayAnimation(bool on)
{
    // Noted on each call, so that Action can time the next repeat.
    playedAt = pclClient->GetClock();
    pclClient->GetTextAni().PlayAni(cltTextAniManager::GetAniIndex(u"TEXTANI_HOUSE_SUPPER"), on);
}

void CFHouseSupperNoticeDlg::StartSupperNotice(int32_t dish, uint32_t spent, uint32_t ahead)
{
    const cltItemInfo* const item = FindItemInfo({ dish });
    // Besides ending a supper that is over, this keeps length above 0, which the subtraction below
    // and the division in Action need.
    if (!item || spent >= kSupper)
        return CloseDialog();
    name->SetText(InterfaceText(4059).With(u"suppername", item->GetName()));
    // The start is moved back by ahead. With 60,000 spent and 2,000 ahead, the length is 240,000,
    // of which 2,000 have passed, so 238 seconds remain.
    start = pclClient->GetClock() - ahead;
    length = kSupper - spent;
    isServed = false;
    PlayAnimation(true);
    // Show comes first, since Action returns at once while the window is hidden.
    Show();
    Action();
}

// A digit is a cell of the strip.
static void ShowDigit(CDUIColorStatic& control, int32_t digit, Size cell, int32_t top)
{
    // Digit 3 in cells of 20 by 21 at top 0 gives the rectangle 60, 0, 80, 21.
    control.SetTextureRect({ digit * cell.width, top, (digit + 1) * cell.width, top + cell.height });
}

void CFHouseSupperNoticeDlg::Action()
{
    constexpr uint32_t kPlaysEvery = 180'000;
    constexpr Size kTimeCell = { 20, 21 }, kCountCell = { 22, 23 };
    // Unsigned subtraction stays right even when the clock wraps around.
    const uint32_t now = pclClient->GetClock(), spent = now - start;
    if (!IsVisible())
        return;
    // Must precede the countdown, where length minus spent would otherwise wrap to a huge value.
    if (spent >= length)
        return CloseDialog();
    // exchange sets the flag as it reads it, so the stage plays once for each start.
    if (!std::exchange(isServed, true))
        House().GetSupperStages().Play(House().GetInfo().supper);
    // The start plays it once, so five minutes leave room for one repeat.
    if (now - playedAt > kPlaysEvery)
        PlayAnimation(true);
    // The product is taken in 64 bits and divided last: a full width of 200 with 60,000 of 240,000
    // spent gives 50.
    bar->SetWidth(int32_t(int64_t(fullWidth) * spent / length));
    const auto left = int32_t((length - spent) / 1000);
    // Tens and units of minutes, then of seconds: 238 seconds give 0, 3, 5, 8. The loop indexes by
    // timer, which must not have more than these four places.
    const int32_t digits[] = { left / 600, left / 60 % 10, left % 60 / 10, left % 10 };
    for (size_t i = 0; i < timer.size(); i++)
        ShowDigit(*timer[i], digits[i], kTimeCell, 0);
    // Three digits can show no more than 999; 47 becomes 0, 4, 7.
    const int32_t portions = std::clamp(House().GetInfo().supperValue, 0, 999);
    const int32_t counted[] = { portions / 100, portions / 10 % 10, portions % 10 };
    // The digits for portions lie in the strip right below those for the time, hence the top of
    // 21.
    for (size_t i = 0; i < count.size(); i++)
        ShowDigit(*count[i], counted[i], kCountCell, kTimeCell.height);
}
