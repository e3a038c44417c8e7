/*
 * Tells queued notices one after the other, each for at least five seconds. The two Push methods
 * append finished texts without opening the window, so push before calling Show. Show runs Action
 * at once, and later calls of Action bring up the next text when the time has come, or close the
 * window when none is left.
 */
#include "dialogs/housing/CFHouseStewardPopupDlg.h"

#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

static constexpr int32_t kHousingTalk = 28;

const DialogLayout& CFHouseStewardPopupDlg::Layout() const
{
    using D = CFHouseStewardPopupDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::portrait>(11675, u"imagestatic_char"),
        Bind<&D::text>(11676, u"colorstatic_text"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardPopupDlg.ddf",
        .dialog = u"dialog_stewardpopup",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardPopupDlg, CFHouseStewardPopupDlg::kId);

void CFHouseStewardPopupDlg::OnCreate()
{
    SetCharPortrait(portrait, KindIndexHash::FindIndex(u"KIND_BUTLER"), true);
    // Sits in the lower right corner, its top 125 above the bottom edge: at 643 on a screen 768
    // high.
    SetPosition(pclClient->GetScreenWidth() - GetWidth(), pclClient->GetScreenHeight() - 125);
}

void CFHouseStewardPopupDlg::Show()
{
    CDialogInterface::Show();
    // Must follow the base Show, as Action does nothing while the window is hidden.
    Action();
}

void CFHouseStewardPopupDlg::PushNotice(int32_t kind)
{
    constexpr int32_t kTexts[] = { 5032, 5033, 5035 };
    // Kinds 0, 1 and 2 give texts 5032, 5033 and 5035; any other is dropped silently.
    if (kind >= 0 && kind < int32_t(std::size(kTexts)))
        notices.emplace_back(TextId{ .table = kHousingTalk, .id = kTexts[kind] }.Get());
}

void CFHouseStewardPopupDlg::PushGoodEyeVisitor(const StewardVisitor& visitor)
{
    const std::u16string name(visitor.name);
    // The text is composed now, so the notice no longer needs the visitor when its turn comes.
    notices.push_back(
        TextId{ .table = kHousingTalk, .id = 5036 }.With(u"visitername", name.c_str(), u"$eye_point", visitor.points));
}

void CFHouseStewardPopupDlg::Action()
{
    constexpr uint32_t kStays = 5000;
    constexpr int16_t kRings = 30;
    const uint32_t now = pclClient->GetClock();
    // The due time is checked before the queue, which lets the last notice stay its full time
    // before the window closes.
    if (!IsVisible() || !next.HasCome(now))
        return;
    if (notices.empty())
        return CloseDialog();
    pclClient->QueueEffectSound(kRings);
    // Set before pop_front, which destroys the string.
    text->SetText(notices.front());
    notices.pop_front();
    next = { now, kStays };
}
