// Beside the main menu: at which hours the team league opens today, and how long that is from now.
#include "dialogs/menu/HelpButton.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

// Show writes the list of opening hours once, while Action renews the countdown every 300 ms. Both
// ask ServerFights for the next league anew and keep no pointer to it.
class CFBFTeamLeagueRemainLeagueDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 694 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

private:
    void OnCreate() override { pclClient->SetFlashWindow(true); }

    CDUIStatic *hours, *left;
};

const DialogLayout& CFBFTeamLeagueRemainLeagueDlg::Layout() const
{
    using D = CFBFTeamLeagueRemainLeagueDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12814, u"statictext_title"),
        Bind<&D::hours>(12815, u"statictext_explain"),
        Bind<&D::left>(12816, u"statictext_lgexplain"),
        Unnamed<CDUIButton>(12817, u"button_help", Help<58>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFRemainLeague.ddf",
        .dialog = u"dialog_bfremainleague",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 300 };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueRemainLeagueDlg, CFBFTeamLeagueRemainLeagueDlg::kId);

// Values outside 1 to 23 mark unused entries of the hours. Midnight can thus be given neither as 0
// nor as 24.
static bool IsOpeningHour(int32_t hour) { return hour > 0 && hour < 24; }

void CFBFTeamLeagueRemainLeagueDlg::Show()
{
    constexpr int32_t lowestLevel = 20, opens = 4406;
    const cltCharClient* const self = FindOwnChar();
    // Below level 20, or without a character, the window closes again before anything is filled
    // in.
    if (!self || self->GetLevel() < lowestLevel)
        return Hide();
    SetVisible(true);
    PlaceBesideMenuButton(*this, kTeamLeagueButton, kBelowMenuButton);
    const ServerFightLeague* const league = ServerFights::Get().FindNext();
    std::u16string text;
    // The null check stands in the loop's condition, so without a league the text is simply empty
    // and clears what was shown before.
    for (size_t i = 0; league && i < std::size(league->hours); i++)
        if (const int32_t hour = league->hours[i]; IsOpeningHour(hour))
            text += InterfaceText(opens).With(u"$hour", hour) + u"\r\n";
    hours->SetText(text);
    // Fills in the countdown at once instead of waiting for the next tick.
    Action();
}

// It opens a minute past the hour.
static int32_t MinutesToNext(const ServerFightLeague& league, const SysTime& now)
{
    // Adding a day before the remainder moves hours already past to tomorrow. At 20:30 the hour 21
    // gives 1261 - 1230 = 31 minutes; at 22:00 it gives 1261 - 1320 = -59, which becomes 1381.
    constexpr int32_t day = 24 * 60;
    // A full day means that no hour was usable. The remainder is at most 1439, so no real waiting
    // time can be mistaken for it.
    int32_t next = day;
    for (const int32_t hour : league.hours)
        if (IsOpeningHour(hour))
            next = std::min(next, (hour * 60 + 1 - now.hour * 60 - now.minute + day) % day);
    return next;
}

void CFBFTeamLeagueRemainLeagueDlg::Action()
{
    constexpr int32_t opensIn = 4405, time = 1823;
    const ServerFightLeague* const league = ServerFights::Get().FindNext();
    // No league is treated like a league without usable hours: both give a full day, and the line
    // below stays empty.
    const int32_t minutes = league ? MinutesToNext(*league, pclClient->GetServerTime()) : 24 * 60;
    // 95 minutes are shown as 1 hour and 35 minutes.
    left->SetText(minutes == 24 * 60 ? u""
                                     : std::u16string(InterfaceText(opensIn).Get()) + u"\r\n" +
                                           InterfaceText(time).With(u"$hour", minutes / 60, u"$minute", minutes % 60));
}
