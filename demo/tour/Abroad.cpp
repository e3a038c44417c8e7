// Plays in another service area: its own files, names, limits and ways to write a number. Started with --area 5.
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/menu/ConfigPages.h"
#include "game/cltClient.h"
#include "ui/CDUIComboBox.h"

using namespace demo;

// Expects to start in the village with no window in the way, and closes both windows it has
// opened.
static Script SeeOptions()
{
    // Being static constants, these can be used in the lambdas below without a capture.
    static constexpr WindowId options = CFConfigDlg::kId, page = CFSystemDlg::kId, newCode = kNewSecondPassWindow;
    co_await OpenByMenu(u"button_setting", u"Options");
    co_await Until("the options", [=] { return IsOpen(options); });
    ClickControl(options, u"button_tab_system");
    co_await Wait(500);
    Expect(!IsOffered(page, u"checkbox_option8"), "words are filtered here, whatever the player wants");
    // Without this second check, a page that offered nothing at all would pass the one before.
    Expect(IsOffered(page, u"checkbox_option1"), "the rest can be chosen");
    SavePicture("options");
    ClickControl(page, u"button_secondpass");
    co_await Until("the window for a new code", [=] { return IsOpen(newCode); });
    co_await Wait(800); // it fades in
    SavePicture("code");
    CloseWindow(newCode);
    CloseWindow(options);
}

static Script PayIn()
{
    co_await GoToBank();
    ClickControl(kBankWindow, u"editbox_deposit");
    // The click before this puts the cursor into the box; the typed digits need it there.
    Type("250");
    co_await Wait(700);
    // 250 is 2 times 100 and 5 times 10. The empty place of the ones is left out, and the space at
    // the end belongs to the text.
    Expect(TextOf(kBankWindow, u"editbox_money_unit") == u"2 hundred 5 ten ", "the amount is written in words");
    SavePicture("bank");
    CloseWindow(kBankWindow);
}

// The order matters: the login window is looked at before the way to the village leaves it behind,
// and the faults are counted last so that the options and the bank are covered too.
SCRIPT(abroad)
{
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
    co_await Wait(1000);
    const auto* const sites = Find<CDUIComboBox>(CFLoginDlg::kId, u"combobox_NONAME1");
    // The pointer is tested first, so a missing box fails the check instead of being read through.
    // The string_view makes this a comparison of letters, not of addresses.
    Expect(sites && sites->GetItemText(0) == std::u16string_view(u"Velnor"), "the game's maker has another name here");
    SavePicture("login");
    co_await GoToVillage();
    co_await Wait(1500);
    SavePicture("village");
    co_await SeeOptions();
    co_await PayIn();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
