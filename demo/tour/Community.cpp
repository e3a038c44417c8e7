// Meets other players: trades with one, visits the shop of another, finds a party and a friend, talks in private, and
// reads the post.
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/trade/CFPersonalShopDlg.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/cltPostOfficeStore.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Goes through the dealings between players, each in a script of its own, which the last script
// runs in order. Four of them begin at the menu that opens on another player; the ignore list is
// reached through the community button, and the post office is opened directly. Clicks make the
// requests, and a window, a list entry or a changed bag shows the answer. The trade and the post
// both add loaves to the same bag, so each takes its own count first.
static constexpr WindowId kMenu = CFRightMouseMenuDlg::kId;
static constexpr int32_t kBread = 221;

// Buys five loaves from Mira for 50 coins. Loaves and money are read before the trade, so the
// check holds whatever he owns: 2 loaves and 300 coins must become 7 and 250.
static Script TradeWithMira()
{
    static constexpr WindowId window = CFPrivateTradeDlg::kId;
    const cltPersonInfoChild& person = *FindOwnPerson();
    const int32_t loaves = person.CountMasterItems(kBread, 0);
    const int64_t money = person.GetMoney();
    co_await OpenMenuOf(u"Mira", kMenu);
    co_await Wait(300);
    SavePicture("menu-player");
    ClickControl(kMenu, u"button_trade");
    co_await Until(
        "the trade", [] { return IsOpen(window); }, 5'000);
    co_await Wait(500);
    ClickControl(window, u"editbox_money");
    // Takes one character away, so that the 50 is not added to what stands in the field.
    PressBackspace();
    Type("50");
    co_await Wait(300);
    ClickControl(window, u"button_addmoney");
    co_await Wait(500);
    CloseWindow(CFNotifyMsgDlg::kId); // it is offered
    co_await Wait(1'500);
    SavePicture("trade-players");
    ClickControl(window, u"button_agree");
    // The script does not close the window itself; that it goes away is the sign that the trade is
    // over.
    co_await Until(
        "the exchange", [] { return !IsOpen(window); }, 5'000);
    co_await Wait(300);
    Expect(person.CountMasterItems(kBread, 0) == loaves + 5 && person.GetMoney() == money - 50,
        "five loaves for fifty coins");
    CompareBags("after the trade");
}

// Buys a sword from Joren's shop. The row is picked by its place in the list, the purchase is
// confirmed in a message box, and a larger number of swords in the bag ends the wait.
static Script VisitJoren()
{
    static constexpr WindowId window = CFPersonalShopDlg::kId;
    constexpr int32_t sword = 102;
    const cltPersonInfoChild& person = *FindOwnPerson();
    const int32_t had = person.CountMasterItems(sword, 0);
    co_await OpenMenuOf(u"Joren", kMenu);
    ClickControl(kMenu, u"button_privateshop");
    co_await Until(
        "the shop", [] { return IsOpen(window); }, 5'000);
    co_await Wait(400);
    const Rect list = PlaceOf(window, u"listbox_shopitem");
    ClickAt({ list.left + 40, list.top + 30 }); // below the header
    co_await Wait(400);
    SavePicture("shop-player");
    ClickControl(window, u"button_agree");
    co_await Until(
        "the question", [] { return IsOpen(CFMsgBoxDlg::kId); }, 5'000);
    co_await Wait(400);
    SavePicture("shop-question");
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    // The locals are captured by reference, which works because the coroutine's frame keeps them
    // alive while it waits.
    co_await Until(
        "the sword", [&] { return person.CountMasterItems(sword, 0) > had; }, 5'000);
    CompareBags("after the shop");
    PressEscape();
    co_await Wait(500);
}

static Script FindParty()
{
    static constexpr WindowId window = CFPartyDlg::kId;
    co_await OpenMenuOf(u"Elin", kMenu);
    ClickControl(kMenu, u"button_party");
    // The dialog is looked up anew at each test, as it may not exist until there is a party. Two
    // members are the hero and Elin.
    co_await Until(
        "the party",
        []
        {
            const auto* const party = pclClient->GetDialog<CFPartyDlg>();
            return party && party->GetMemberCount() == 2;
        },
        5'000);
    pclClient->GetDialog(window)->Show();
    co_await Wait(500);
    SavePicture("party");
    pclClient->GetDialog(window)->Hide();
}

// Sends Mira one line in private. Nothing here waits for a reply; only a fixed time passes before
// the picture.
static Script Whisper()
{
    static constexpr WindowId window = CFPrivateChatDlg::kId;
    co_await OpenMenuOf(u"Mira", kMenu);
    ClickControl(kMenu, u"button_whisper");
    co_await Until(
        "the private chat", [] { return IsOpen(window); }, 5'000);
    co_await Wait(400);
    ClickControl(window, u"editbox_PrivateChatInputEdit");
    Type("Be my friend!");
    PressEnter();
    co_await Wait(1'500);
    SavePicture("private-chat");
}

// Puts Mira on the list of ignored people and takes her off again. The list must be empty at the
// start, for the first wait wants exactly one entry and the second none.
static Script IgnoreMira()
{
    static constexpr WindowId window = CFPrivateChatRejectDlg::kId;
    // A list that cannot be found matches neither number, so a missing window is not taken for an
    // empty list.
    const auto ignores = [](size_t people)
    {
        const auto* const list = Find<CDUIListBox>(window, u"listbox_PrivateChatRejectList");
        return list && size_t(list->GetCount()) == people;
    };
    co_await OpenByMenu(u"button_community", u"Whom you ignore");
    co_await Until(
        "the window", [] { return IsOpen(window); }, 5'000);
    co_await Wait(400);
    ClickControl(window, u"editbox_charname");
    Type("Mira");
    ClickControl(window, u"button_accept");
    co_await Agree();
    co_await Until(
        "that he ignores her", [=] { return ignores(1); }, 5'000);
    SavePicture("ignored");
    const Rect list = PlaceOf(window, u"listbox_PrivateChatRejectList");
    ClickAt({ list.left + 40, list.top + 32 });
    ClickControl(window, u"button_Cancel");
    co_await Until(
        "that he hears her again", [=] { return ignores(0); }, 5'000);
    pclClient->CloseDialog(window);
}

static Script ReadPost()
{
    static constexpr WindowId window = CFPostOfficeBaseDlg::kId;
    const cltPersonInfoChild& person = *FindOwnPerson();
    const int32_t loaves = person.CountMasterItems(kBread, 0);
    auto* const office = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>();
    office->Show();
    co_await Wait(500);
    SavePicture("post-write");
    ClickControl(window, u"button_recv");
    co_await Until(
        "a letter", [] { return pclClient->GetPostOffice().GetBox(0)[0].id > 0; }, 5'000);
    co_await Wait(500);
    const Point corner = { office->GetX(), office->GetY() };
    // The clicks go by distance from the window's corner: this one lands 120 to the right and 56 +
    // 4 + 52 = 112 down, on a letter. The next, at 584 and 446, is the one that brings the gift.
    ClickAt({ corner.x + 120, corner.y + 56 + 4 + 52 });
    co_await Wait(400);
    SavePicture("post-letters");
    ClickAt({ corner.x + 14 + 570, corner.y + 56 + 390 });
    co_await Until(
        "the gift", [&] { return person.CountMasterItems(kBread, 0) == loaves + 3; }, 5'000);
    CompareBags("after the post");
    ClickControl(window, u"button_record");
    co_await Wait(800);
    SavePicture("post-record");
    pclClient->CloseDialog(window);
}

// Mira is traded with and whispered to before she is put on the ignore list, and she is off it
// again before the post is read.
SCRIPT(company)
{
    co_await GoToVillage();
    co_await Wait(2'000);
    co_await TradeWithMira();
    co_await VisitJoren();
    co_await FindParty();
    co_await Whisper();
    co_await IgnoreMira();
    co_await ReadPost();
    if (auto* const community = pclClient->GetOrOpenDialog<CFCommunityListDlg>())
        community->Show();
    co_await Wait(600);
    SavePicture("friends");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
