/*
 * Shows in a small panel by the main menu how much a bonus time gives and at which hours.
 * SetPremium only stores values, and Refresh with a kind writes them or the hourly bonus into the
 * controls, so for premium time it has to come second. The player's own service, looked up afresh
 * each time, takes precedence in the experience line. Action looks for a change of that service
 * and has the bonus time manager refresh when it finds one.
 */
#include "dialogs/notice/CFEventViewDlg.h"

#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/common/Language.h"
#include "net/records/BonusTime.h"
#include "present/cltClientBonusTimeManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFEventViewDlg::Layout() const
{
    using D = CFEventViewDlg;
    // This order gives the line numbers used throughout: experience is 0 and work is 3. The
    // captions and the premium values follow it too.
    static constexpr const char16_t* lines[] = { u"exp", u"attack", u"defence", u"make" };
    static constexpr const char16_t* unused[] = { u"1", u"2", u"3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4262, u"statictext_title", kLineCentre, InterfaceText(449)),
        Bind<&D::explanation>(4273, u"colorstatic_explain"),
        Unnamed<CDUIButton>(4284, u"button_mini", kHidden),
        Unnamed<CDUIButton>(4295, u"button_help", kHidden),
        Unnamed<CDUIStatic>(4317, u"statictext_bonus%s", Each{ unused }, kHidden),
        Bind<&D::labels>(4320, u"statictext_bonus_%s", Each{ lines }, kHidden),
        Bind<&D::bonuses>(4324, u"statictext_bonus_%s_per", Each{ lines }, kHidden),
        On<&D::HideAll>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventViewDlg/DLG_EventView.ddf",
        .dialog = u"dialog_eventview",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFEventViewDlg, { CFEventViewDlg::kId, CFEventViewDlg::kLastId }, Made::WithFirstNews);

void CFEventViewDlg::OnCreate()
{
    // Listed in the order of the lines, not of the numbers: the last line, work, takes 4866.
    constexpr int32_t captions[] = { 4865, 4867, 4868, 4866 };
    for (size_t line = 0; line < labels.size(); line++)
        labels[line]->SetText(InterfaceText(captions[line]).Get());
    PlaceByMenu();
}

// Without the menu or the button's position it returns false and the window stays where it is.
bool CFEventViewDlg::PlaceByMenu()
{
    constexpr int32_t kBelow = 51;
    int32_t left, top;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (!menu || !menu->GetButtonPos(kBonusButton, left, top))
        return false;
    // The right edge meets the button's left one: for a button at 800, 10 and a width of 254 the
    // window goes to 546, 61.
    SetPosition(left - GetWidth(), top + kBelow);
    return true;
}

void CFEventViewDlg::Show()
{
    if (IsVisible() || !pclClient->IsInGame())
        return;
    // Placed again at each showing, since the button may have moved since the window was made.
    PlaceByMenu();
    CDialogInterface::Show();
}

void CFEventViewDlg::HidePanels()
{
    // Closing one panel closes those of all kinds, because the close button leads here too. Ids
    // without a window are skipped.
    for (WindowId id = kId; id <= kLastId; id = id + 1)
        if (CDialogInterface* const view = pclClient->GetDialog(id))
            view->Hide();
}

void CFEventViewDlg::SetPremium(bool on, const SpecialBonusTime& special)
{
    premium = on;
    // Everything in special.values is copied, so it must not hold more than the four lines.
    std::ranges::copy(special.values, premiumValues.begin());
}

// --- What it says ----------------------------------------------------------------------------------------------------

// Who has bought the service has it at any hour; where he plays it may give more at some.
static std::optional<int32_t> FindOwnService()
{
    constexpr int32_t service = 5;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Empty means no service at all, which differs from a service that gives 0 at this hour.
    if (!self || !self->HasBuff(service))
        return {};
    return pclLogic->GetBuffSubRecords().FormatEntry(self->GetBuffSubKind(), pclClient->GetServerTime());
}

// A bonus of 0 hides the line together with its label.
void CFEventViewDlg::SetBonusLine(int32_t line, int32_t bonus)
{
    labels[size_t(line)]->SetVisible(bonus != 0);
    bonuses[size_t(line)]->SetVisible(bonus != 0);
    bonuses[size_t(line)]->SetText(InterfaceText(1967).With(u"$bonustime", bonus));
}

std::u16string CFEventViewDlg::DescribeHours() const
{
    constexpr int32_t kDay = 24;
    const BonusTimeEntry& hourly = pclClient->GetBonusTime().GetHourly();
    std::u16string text;
    // Starts outside 0 to 24 are passed over. The remainder wraps both ends round midnight: a
    // start of 22 with a length of 4 runs from 22 to 2, and a start of 24 reads 0.
    for (const int32_t start : hourly.hours)
        if (start >= 0 && start <= kDay)
            text += (text.empty() ? u"" : u", ") +
                    InterfaceText(1975).With(u"$time1", start % kDay, u"$time2", (start + hourly.length) % kDay);
    return text + InterfaceText(1247).Get();
}

void CFEventViewDlg::Refresh(int32_t kind)
{
    constexpr int32_t premiumKind = 8, firstHourly = 9, lastHourly = 12, experience = 0;
    constexpr Size size{ 254, 196 };
    const std::optional<int32_t> service = FindOwnService();
    const int32_t own = service.value_or(0);
    if (kind == premiumKind)
    {
        // An own service other than 0 replaces only the experience value; the other lines keep the
        // premium ones.
        for (int32_t line = 0; line < kLines; line++)
            SetBonusLine(line, line == experience && own ? own : premiumValues[size_t(line)]);
        explanation->SetText(InterfaceText(premium ? 4339 : 4338).Get());
    }
    else if (kind == 0 || (kind >= firstHourly && kind <= lastHourly))
    {
        SetBonusLine(experience, own ? own : pclClient->GetBonusTime().GetHourly().percent);
        // Asks for the service itself and not its amount, so one that gives 0 right now is still
        // named instead of the hours.
        explanation->SetText(service ? std::u16string(InterfaceText(1433).Get()) : DescribeHours());
        PlaceByMenu();
        SetBackgroundTexture(LanguagePath(u"DUI/Interface/BonusTime_254X196_BG.tga").c_str());
        SetBackgroundTextureRect(size.width, size.height, 2 * size.width, 2 * size.height);
        SetLocationAndSize(GetX(), GetY(), size.width, size.height);
    }
}

// When the player's own service begins or ends.
void CFEventViewDlg::Action()
{
    const std::optional<int32_t> service = FindOwnService();
    // exchange stores the new state and hands back the old one, so each change is acted on once.
    // The stored state starts empty, hence a player without the service triggers nothing.
    if (std::exchange(seenService, service) == service)
        return;
    // Taken before the calls below, which may change whether the window is shown.
    const bool wasVisible = IsVisible();
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(kBonusButton, false);
    pclClient->GetBonusTime().Refresh();
    if (wasVisible && pclClient->GetBonusTime().IsTold())
        Show();
}
