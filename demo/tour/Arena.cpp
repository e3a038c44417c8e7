// The player bets on the fighters of the arena: with its keeper, and from afar.
#include "demo/server/Bag.h"
#include "demo/server/Cues.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CFFightGameDlg.h"
#include "dialogs/pvp/CFFightGamePopUp.h"
#include "dialogs/pvp/CFListOfMatchDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// False while the list does not exist as well as while it is empty, so it can be polled before the
// server's answer has filled the rows.
static bool HasRows(const char16_t* list)
{
    const auto* const rows = Find<CDUIListBox>(CFFightGameDlg::kId, list);
    return rows && rows->GetItem(0);
}

// On each fighter, so that one of the bets is right.
static Script BetOnAll()
{
    constexpr int32_t rowHeight = 20, fighters = 8;
    for (int32_t i = 0; i < fighters; i++)
    {
        // The list and the money box are looked up again for each bet. The rows start at the
        // list's top edge: fighter 0 is clicked 10 below it, fighter 7 at 20 * 7 + 10 = 150.
        const Rect list = PlaceOf(CFFightGameDlg::kId, u"listbox_battinginfo");
        ClickAt({ list.left + 100, list.top + rowHeight * i + 10 });
        const Rect box = PlaceOf(CFFightGameDlg::kId, u"editbox_money");
        // The click puts the cursor into the box, so that the typed amount lands there.
        ClickAt({ box.left + 20, (box.top + box.bottom) / 2 });
        Type("10000");
        co_await Wait(300);
        if (i == 0)
            SavePicture("arena-bet");
        ClickControl(CFFightGameDlg::kId, u"button_batting");
        co_await Wait(1200); // a button that pays rests for a second
    }
}

SCRIPT(arena)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(2000);
    AskServer(
        [](GamePeer& player)
        {
            // Enough for the whole round: eight bets of 10'000 cost 80'000.
            ChangeMoney(player, 200'000);
            SpeedUpArena(player); // from now on it waits for that, however long the bets take
        });
    co_await TalkTo(u"Maximus", CFFightGameDlg::kId);
    co_await Until(
        "the odds", [] { return HasRows(u"listbox_battinginfo"); }, 5'000);
    co_await Wait(800);
    SavePicture("arena-odds");
    co_await BetOnAll();
    ClickControl(CFFightGameDlg::kId, u"button_exacta");
    co_await Wait(800);
    SavePicture("arena-first-two");
    ClickControl(CFFightGameDlg::kId, u"button_myinfo");
    co_await Until(
        "the own bets", [] { return HasRows(u"listbox_myinfo"); }, 5'000);
    co_await Wait(300);
    SavePicture("arena-own-bets");
    ClickControl(CFFightGameDlg::kId, u"button_programs");
    co_await Until(
        "the bracket", [] { return IsOpen(CFListOfMatchDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("arena-bracket");
    // Eight fighters need 4 + 2 + 1 = 7 matches. The picture at number 5 is taken after the sixth
    // has been hurried on, when the four of the first round and the two semi-finals are through.
    for (int32_t match = 0; match < 7; match++)
    {
        AskServer([](GamePeer& player) { SpeedUpArena(player); });
        co_await Wait(1200);
        if (match == 5)
            SavePicture("arena-semi-finals");
    }
    ClickControl(CFListOfMatchDlg::kId, u"button_close");
    pclClient->CloseDialog(CFListOfMatchDlg::kId);
    pclClient->CloseDialog(CFFightGameDlg::kId);
    // From here on the keeper is not needed: the menu's step is run directly and opens the small
    // window.
    pclClient->GetOrOpenDialog<CFShortCutMenuDlg>()->RunButtonStep(kFightGameButton, true);
    co_await Until(
        "the small window", [] { return IsOpen(CFFightGamePopUp::kId); }, 5'000);
    co_await Wait(400);
    SavePicture("arena-places");
    AskServer([](GamePeer& player) { SpeedUpArena(player); });
    // He has bet on all eight, so one bet must win whoever comes first, and this window can be
    // relied on to appear.
    co_await Until(
        "the winning bet", [] { return IsOpen(CFCelebrateMsgDlg::kId); }, 5'000);
    co_await Wait(400);
    SavePicture("arena-won");
    CompareBags("after the bets");
}
