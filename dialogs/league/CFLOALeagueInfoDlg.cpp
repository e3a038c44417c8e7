/*
 * Lets the player choose between a league match and practice and sends the request to start.
 * SelectMode sets everything that depends on the choice: button looks, description, the timer and
 * the opening time. While the match mode is chosen, Action refreshes the opening time every
 * minute; in practice the line is empty. StartGame reads the chosen mode and either sends the
 * fitting request or tells why it can't.
 */
#include "dialogs/league/CFLOALeagueInfoDlg.h"

#include "dialogs/league/DAVButtonLooks.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

// One look for each mode, in the order of the Mode values and of modeNames below.
static constexpr DAVButtonLook kModeLooks[] = { { 10, 28, { 500, 39 } }, { 29, 30, { 500, 33 } } };

const DialogLayout& CFLOALeagueInfoDlg::Layout() const
{
    using D = CFLOALeagueInfoDlg;
    static constexpr const char16_t* modeNames[] = { u"1on1", u"Practice" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16724, u"imagestatic_bg", kNoMouse),
        Bind<&D::modes>(16725, u"button_%s", Each{ modeNames }, Click<&D::SelectMode>),
        Bind<&D::description>(16727, u"statictext_desc", DT_CENTER | DT_VCENTER | DT_WORDBREAK),
        Unnamed<CDUIButton>(16728, u"button_GameStart", Click<&D::StartGame>),
        Bind<&D::openTime>(16729, u"statictext_opentime", DT_CENTER | DT_VCENTER | DT_WORDBREAK),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DAVLeagueInfo.ddf", .dialog = u"dialog_leagueinfo", .controls = controls
    };
    return layout;
}

void CFLOALeagueInfoDlg::OnCreate()
{
    constexpr int32_t lineGap = 4;
    description->SetLineSpacing(lineGap);
    openTime->SetLineSpacing(lineGap);
    // The member already starts with this mode, but only the call sets the button looks, the texts
    // and the timer.
    SelectMode(kOneAgainstOne);
}

void CFLOALeagueInfoDlg::SelectMode(int32_t newMode)
{
    // The descriptions are indexed by mode; the interval is in milliseconds.
    constexpr int32_t descriptions[] = { 6469, 6470 }, everyMinute = 60'000;
    mode = Mode(newMode);
    ChooseDAVButton(modes, kModeLooks, mode);
    description->SetText(InterfaceText(descriptions[mode]).Get());
    // Only the match mode has a time to count down, so practice switches the timer off.
    SetAction(mode == kOneAgainstOne, everyMinute);
    // The timer's first call is a minute away, so the line is filled, or cleared for practice,
    // right now.
    RefreshOpenTime(true);
}

void CFLOALeagueInfoDlg::StartGame()
{
    const cltCharClient* const self = FindOwnChar();
    // This comes first because it holds for both modes; the battle check further down stops only
    // practice.
    if (!pclClient->GetDAV().IsFree())
        Tell(ToolTipText(10));
    else if (mode == kOneAgainstOne)
        Send(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT, uint8_t(1));
    else if (self && self->IsInBattle())
        Tell(NotifyText(3338));
    else
        Send(GAMEMSG_REQUEST_DAV_START_PRACTICE_BANPICKROOM, int32_t(0));
}

void CFLOALeagueInfoDlg::RefreshOpenTime(bool isShown)
{
    constexpr int32_t isOpen = 6903, isClosed = 6902, inHours = 6827, inMinutes = 6828, hour = 3600, minute = 60;
    // Practice clears the line even when the caller asks for it to be shown.
    if (!isShown || mode != kOneAgainstOne)
        return openTime->ClearText();
    const int32_t left = pclClient->GetDAV().SecondsUntilLeagueTime();
    // A negative value means there is no time to show; the line keeps the text it had.
    if (left < 0)
        return;
    std::u16string text = InterfaceText(pclClient->GetDAV().IsOpen() ? isOpen : isClosed).Get();
    // 7500 seconds add 2 hours here and 5 minutes below. Under an hour this part is left out, and
    // the minutes then need no space before them.
    if (left >= hour)
        text += InterfaceText(inHours).WithValues(left / hour);
    // Whole minutes only: with 59 seconds left, or exactly 2 hours, no minutes are added.
    if (const int32_t minutes = left % hour / minute; minutes > 0)
        text += (left >= hour ? u" " : u"") + InterfaceText(inMinutes).WithValues(minutes);
    openTime->SetText(text);
}
