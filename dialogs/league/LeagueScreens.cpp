/*
 * Holds the league's small windows: two message boxes, the result of a fight, and two screens that
 * go by themselves. Each starts hidden, and a caller opens it through its own Set or Show method,
 * which fills the controls first and makes the window visible last. The passing screens share a
 * start time, set by ShowForAWhile and checked in Action.
 */
#include "dialogs/league/LeagueScreens.h"

#include "dialogs/league/LeagueNames.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/UiHost.h"

#include <algorithm>

// --- Words -----------------------------------------------------------------------------------------------------------

const DialogLayout& CFLg3MsgBox::Layout() const
{
    using D = CFLg3MsgBox;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3975, u"statictext_title", kLineCentre),
        Bind<&D::context>(3976, u"statictext_context"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LG3MsgBoxDlg.ddf",
        .dialog = u"dialog_Lg3MsgBox",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLg3MsgBox, CFLg3MsgBox::kId, SwitchedBy{ LIMIT_LEAGUE3 });

void CFLg3MsgBox::OnCreate() { ScalePosition(*this); }

// Can be called while the box is open: the new words then replace the old.
void CFLg3MsgBox::SetMessage(const char16_t* heading, const char16_t* text)
{
    title->SetText(heading);
    context->SetText(text);
    SetVisible(true);
}

const DialogLayout& CFLg3BigMsgBox::Layout() const
{
    using D = CFLg3BigMsgBox;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3977, u"statictext_title", kLineCentre),
        Bind<&D::message>(3978, u"editbox_message"),
        Bind<&D::context>(3979, u"editbox_context"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LG3BigMsgBoxDlg.ddf",
        .dialog = u"dialog_Lg3BigMsgBox",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLg3BigMsgBox, CFLg3BigMsgBox::kId, SwitchedBy{ LIMIT_LEAGUE3 });

void CFLg3BigMsgBox::OnCreate() { ScalePosition(*this); }

// Like the small box, with a second text in a field of its own.
void CFLg3BigMsgBox::SetMessage(const char16_t* heading, const char16_t* text, const char16_t* below)
{
    title->SetText(heading);
    message->SetText(text);
    context->SetText(below);
    SetVisible(true);
}

// --- Won or lost -----------------------------------------------------------------------------------------------------

const DialogLayout& CFLG3WinLoseDlg::Layout() const
{
    using D = CFLG3WinLoseDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::result>(3980, u"statictext_result", kLineCentre),
        Bind<&D::record>(3981, u"statictext_record", kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LG3WinLose.ddf",
        .dialog = u"dialog_Lg3winlosedlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLG3WinLoseDlg, CFLG3WinLoseDlg::kId, SwitchedBy{ LIMIT_LEAGUE3 });

// Takes the outcome and the league record separately: won picks picture, words and sound, while
// the record supplies the class and the tally.
void CFLG3WinLoseDlg::ShowResult(bool won, const LeagueRecord& league)
{
    constexpr Size picture{ 392, 166 };
    constexpr int16_t winning = 77, losing = 78;
    constexpr int32_t y = 172;
    SetBackgroundTexture(LanguagePath(u"DUI/Interface/LG3WINLOSE_392X166_00_000.tga").c_str());
    // Both outcomes lie in one texture, one below the other: rows 0 to 166 for a win, 166 to 332
    // for a loss.
    SetBackgroundTextureRect(0, won ? 0 : picture.height, picture.width, won ? picture.height : 2 * picture.height);
    result->SetText(InterfaceText(won ? 1382 : 1383).Get());
    pclClient->QueueEffectSound(won ? winning : losing);

    const char16_t* const name = GetLeagueClassName(league.leagueClass);
    // Keeps the count within the kResults entries of isWon, so that the count of wins below can't
    // run past the array or backwards.
    const int32_t fights = std::clamp(league.count, 0, LeagueRecord::kResults);
    const auto wins = int32_t(std::count(league.isWon, league.isWon + fights, 1));
    // The last value is the share of wins in whole percent, rounded down: 3 wins in 7 fights give
    // 300 / 7 = 42. No fights give 0 instead of a division by zero. A class without a name leaves
    // its place in the text empty.
    record->SetText(InterfaceText(1384).WithValues(
        name ? name : u"", fights, wins, fights - wins, fights > 0 ? 100 * wins / fights : 0));
    // Set at each showing, so it is centred for the screen's present width.
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, y);
    SetVisible(true);
}

// --- These go by themselves ------------------------------------------------------------------------------------------

void PassingScreen::ShowForAWhile()
{
    // A second call while the screen is visible starts the time anew.
    since = pclClient->GetClock();
    SetVisible(true);
}

// Needs an actionMs in the layout of the derived window, as it is the timer that calls it. Both
// windows below use 500, so they close at the first check after more than ten seconds.
void PassingScreen::Action()
{
    constexpr uint32_t aWhile = 10'000;
    if (IsVisible() && pclClient->GetClock() - since > aWhile)
        CloseDialog();
}

const DialogLayout& CFLG3UpDownDlg::Layout() const
{
    using D = CFLG3UpDownDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::context>(3982, u"editbox_context", kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LG3UPDOWN.ddf",
        .dialog = u"dialog_updngradedlg",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLG3UpDownDlg, CFLG3UpDownDlg::kId, SwitchedBy{ LIMIT_LEAGUE3 });

// Tells of a rise or a fall to another class. The text is the same for both; the background makes
// the difference.
void CFLG3UpDownDlg::ShowGrade(bool up, int32_t leagueClass)
{
    constexpr Size picture{ 380, 85 };
    const char16_t* const name = GetLeagueClassName(leagueClass);
    // Without a name there is nothing to tell: the window stays as it is, open or hidden.
    if (!name)
        return;
    SetBackgroundTexture(LanguagePath(u"DUI/Interface/LG3UPDOWN_380X85_00_000.tga").c_str());
    // The upper 85 rows are for a rise, the next 85 for a fall.
    SetBackgroundTextureRect(0, up ? 0 : picture.height, picture.width, up ? picture.height : 2 * picture.height);
    context->SetText(InterfaceText(1381).WithValues(name));
    // The picture's height also serves as the distance from the top, 85 pixels.
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, picture.height);
    ShowForAWhile();
}

const DialogLayout& CFLg3VsDlg::Layout() const
{
    using D = CFLg3VsDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3983, u"statictext_left"),
        Unnamed<CDUIStatic>(3984, u"statictext_right"),
        Bind<&D::ranks>(3985, u"statictext_rank%d", From{ 1 }),
        Bind<&D::names>(3987, u"statictext_name%d", From{ 1 }, kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/League3/DLG_LG3VS.ddf",
        .dialog = u"dialog_lg3vs",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLg3VsDlg, CFLg3VsDlg::kId, SwitchedBy{ LIMIT_LEAGUE3 });

// Introduces the two fighters with the emblem of their class and their name, first on side 0 and
// second on side 1.
void CFLg3VsDlg::ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName)
{
    constexpr int32_t lastClass = 26, columns = 4;
    // Scales the height from a screen of 768 rows: at 1080 it is 281 * 1080 / 768 = 395. The
    // product comes before the division, so little is lost by rounding.
    const int32_t y = 281 * ui::ScreenSize().height / 768;
    constexpr Size emblem{ 123, 61 };
    // A class above the last emblem or a missing name also closes a pair that is still on the
    // screen, unlike ShowGrade, which leaves its window alone.
    if (first > lastClass || second > lastClass || !firstName || !secondName)
        return CloseDialog();
    for (int32_t side = 0; side < 2; side++)
    {
        const int32_t leagueClass = side == 0 ? first : second;
        // The emblems lie four to a row. Class 26 is in column 26 % 4 = 2 and row 26 / 4 = 6, so
        // its corner is at 246, 366.
        const int32_t left = leagueClass % columns * emblem.width, top = leagueClass / columns * emblem.height;
        ranks[side]->SetTextureRect({ left, top, left + emblem.width, top + emblem.height });
        names[side]->SetText(side == 0 ? firstName : secondName);
    }
    // Last, so the ten seconds begin with the pair complete.
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, y);
    ShowForAWhile();
}
