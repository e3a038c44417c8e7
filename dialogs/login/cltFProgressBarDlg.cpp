/*
 * Fills a bar over a given time and tells a callback how far the work is and how it ended. Start
 * stores the work and shows an empty bar, Begin notes the clock and sets it running, and
 * DrawHookBefore then works out the length from the time gone by. It ends with a full bar, through
 * CancelFor, or by a Start for something else.
 */
#include "dialogs/login/cltFProgressBarDlg.h"

#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <utility>

static constexpr int32_t kEnds = 24; // what head and tail are long together

const DialogLayout& cltFProgressBarDlg::Layout() const
{
    using D = cltFProgressBarDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::body>(11071, u"imagestatic_progressbar"),
        Bind<&D::head>(11072, u"imagestatic_progressbarhead"),
        Bind<&D::tail>(11073, u"imagestatic_progressbartail"),
        Bind<&D::shadow>(11074, u"statictext_back"),
        Bind<&D::text>(11075, u"statictext_text"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ProgressBar/DLG_ProgressBar.ddf",
        .dialog = u"dialog_progressbar",
        .controls = controls,
        .hidden = true,
        .until = Moment::House | Moment::Map };
    return layout;
}
REGISTER_DIALOG(cltFProgressBarDlg, cltFProgressBarDlg::kId);

void cltFProgressBarDlg::OnCreate()
{
    constexpr int32_t frame = 68;
    fullWidth = GetWidth() - frame;
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, GetY());
}

void cltFProgressBarDlg::Start(int32_t newKind, float seconds, Callback newCallback, int32_t newTarget)
{
    // The same callback with the same target counts as going on and hears of no cancelling. Either
    // way the bar stands still until Begin.
    const bool goesOn = newCallback == callback && newTarget == target;
    if (std::exchange(running, false) && callback && !goesOn) // who begins something else has broken off the former
        std::exchange(callback, nullptr)(0, kCancelled, target);
    work = newKind;
    duration = uint32_t(std::max(seconds, 0.0f) * 1000);
    callback = newCallback;
    target = newTarget;
    ShowBar(0);
}

void cltFProgressBarDlg::SetText(const char16_t* newText)
{
    shadow->SetText(newText);
    text->SetText(newText);
}

void cltFProgressBarDlg::Begin()
{
    ShowBar(0);
    told = 0;
    start = pclClient->GetClock();
    running = true;
    Show();
}

void cltFProgressBarDlg::CancelFor(int32_t charSlot)
{
    if (charSlot == 1 && running)
        End(kCancelled);
}

void cltFProgressBarDlg::End(Result result)
{
    // Running and callback are both cleared before the call, so one piece of work is told of its
    // end only once.
    running = false;
    if (const Callback tell = std::exchange(callback, nullptr))
        tell(0, result, target);
    CloseDialog();
}

// First its two ends come, then the part between them.
void cltFProgressBarDlg::ShowBar(int32_t length)
{
    constexpr int32_t left = 23, joint = 10;
    // Below 24 the two ends share the length and the head takes the odd one: 7 gives 4 and 3. From
    // 24 on they keep 12 each and the body has the rest, so 100 gives it 76.
    const bool hasBody = length >= kEnds;
    body->SetVisible(hasBody);
    body->SetWidth(hasBody ? length - kEnds : 0);
    head->SetWidth(hasBody ? kEnds / 2 : (length + 1) / 2);
    tail->SetWidth(hasBody ? kEnds / 2 : length / 2);
    tail->SetLocation(hasBody ? length + joint : (length + 1) / 2 + left, tail->GetY());
}

void cltFProgressBarDlg::DrawHookBefore(int32_t, int32_t)
{
    if (!running)
        return;
    // The unsigned difference stays right when the clock wraps round.
    const uint32_t elapsed = std::min(duration, pclClient->GetClock() - start);
    // The product needs 64 bits. With a duration of 2000 and a full length of 300, 500 ms give 75;
    // a duration of 0 gives the full bar at once.
    const int32_t full = fullWidth + kEnds, length = duration ? int32_t(int64_t(elapsed) * full / duration) : full;
    ShowBar(length);
    if (length >= full)
        return End(kDone);
    if (const auto half = int32_t(elapsed / 2); half > told && callback)
    {
        told = half;
        callback(half, kRunning, target);
    }
}
