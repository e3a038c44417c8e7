// Stands well with others: says who brought him, teaches and learns, finds a mentor, follows a war, votes, visits a
// friend, and sends a mercenary on his way.

#include "demo/server/Bag.h"
#include "demo/server/Nations.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Wishes.h"
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/world/TravelLetter.h"
#include "dialogs/community/CFCandidateDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFEmperorVoteDlg.h"
#include "dialogs/community/CFInstructAcceptDlg.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFMentorDlg.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/community/CFRecommendListDlg.h"
#include "dialogs/community/NationWar.h"
#include "dialogs/community/Recommendations.h"
#include "dialogs/login/CFAccountSolTransDlg.h"
#include "dialogs/login/CFServerChangeDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMonsterDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/CharList.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

using namespace demo;

// Waits until the window is open, with 5'000 ms as the limit handed to Until, then rests 600 ms
// more. Callers click or take a picture straight after it, so the rest gives a freshly opened
// window time to settle.
static Script WaitForWindow(WindowId window)
{
    co_await Until(
        "a window", [=] { return IsOpen(window); }, 5'000);
    co_await Wait(600);
}

// Answers the message box with OK. The caller must already have done what brings the box up, since
// this only waits for it. The pause afterwards leaves time for the step that was agreed to.
static Script Agree()
{
    co_await WaitForWindow(CFMsgBoxDlg::kId);
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    co_await Wait(800);
}

// Clicks the middle of a row, 40 to the right of the list's left edge. The place is worked out
// from fixed heights and not from the list's content: row 0 lies at 22 + 0 + 10 = 32 below the
// top, row 1 at 52. Nothing scrolls and nothing checks that the row exists.
static void ClickRow(WindowId window, const char16_t* list, int32_t row)
{
    constexpr int32_t header = 22, height = 20;
    const Rect place = PlaceOf(window, list);
    ClickAt({ place.left + 40, place.top + header + row * height + height / 2 });
}

static Script Recommend()
{
    // Static, so that the lambdas with an empty capture list below can name them.
    static constexpr WindowId question = CFRecommendPersonDlg::kId, overview = CFRecommendSystemDlg::kId;
    AskServer([](GamePeer& player) { Grant(player, u"recommend"); });
    co_await WaitForWindow(question);
    ClickControl(question, u"editbox_NONAME1");
    Type("Mira");
    co_await Wait(300);
    SavePicture("people-1-recommender");
    ClickControl(question, u"button_NONAME1");
    co_await Agree();
    // The question closing is taken as the sign that the name was accepted. The overview is opened
    // only after that, because its points are compared right away.
    co_await Until("the server knows him", [] { return !IsOpen(question); });
    pclClient->GetOrOpenDialog<CFRecommendSystemDlg>();
    co_await WaitForWindow(overview);
    Expect(TextOf(overview, u"statictext_currpoint") == u"60", "sixty points for a good word");
    SavePicture("people-2-overview");
    ClickControl(overview, u"button_showlist");
    co_await WaitForWindow(CFRecommendListDlg::kId);
    SavePicture("people-3-followers");
    pclClient->CloseDialog(CFRecommendListDlg::kId);
    ClickControl(overview, u"button_showpointuse");
    co_await WaitForWindow(CFRecommendPointUseDlg::kId);
    SavePicture("people-4-help");
    ClickControl(CFRecommendPointUseDlg::kId, u"button_usepoint");
    co_await Agree();
    // The overview stayed open behind the help window, and its own text is read here: 60 - 10 =
    // 50. This checks that an open window follows the change, not just that the points were taken.
    co_await Until(
        "ten points less", [] { return TextOf(overview, u"statictext_currpoint") == u"50"; }, 5'000);
    pclClient->CloseDialog(CFRecommendPointUseDlg::kId);
    ClickControl(overview, u"button_showpointinfo");
    co_await WaitForWindow(CFRecommendPointInfoDlg::kId);
    SavePicture("people-5-points");
    pclClient->CloseDialog(CFRecommendPointInfoDlg::kId);
    pclClient->CloseDialog(overview);
}

// Accepts a lesson offered by the server, checks that it reached the own person's monster book,
// then opens the lesson window for Elin and looks through its monster page.
static Script Teach()
{
    static constexpr WindowId lesson = CFInstructInfoDlg::kId;
    constexpr int32_t wolf = 302;
    AskServer([](GamePeer& player) { Grant(player, u"teach"); });
    co_await WaitForWindow(CFInstructAcceptDlg::kId);
    SavePicture("people-6-offer");
    ClickControl(CFInstructAcceptDlg::kId, u"button_accept");
    co_await Wait(1'000);
    // Expect looks once and does not wait, so the pause before it has to cover the way to the
    // server and back.
    Expect(FindOwnPerson()->GetMonsterBook().Test(wolf, 0), "he knows of wolves now");
    pclClient->GetOrOpenDialog<CFInstructInfoDlg>()->Open(kElin.charId);
    co_await Wait(300);
    ClickControl(lesson, u"button_monsterinfo");
    co_await Wait(800);
    ClickRow(lesson, u"listbox_instruct", 0);
    // The picture waits until the button for the other page can be pressed again, not merely until
    // a row has been clicked.
    co_await Until(
        "the other page again", [] { return IsOffered(lesson, u"button_makeskill"); }, 5'000);
    SavePicture("people-7-lesson");
    pclClient->CloseDialog(lesson);
    pclClient->CloseDialog(CFNotifyMonsterDlg::kId);
}

// Registers in the mentor list, picks an entry of the type box, and asks the person in the first
// row. The list is not opened here: a request goes to the server, and the script waits for the
// window to appear.
static Script FindMentor()
{
    static constexpr WindowId list = CFMentorDlg::kId;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSON_MENTOR_INFO_ALL));
    co_await WaitForWindow(list);
    ClickControl(list, u"button_register");
    co_await Wait(600);
    ClickControl(list, u"combobox_usertype");
    co_await Wait(300);
    // The first click has dropped the box down. A point 10 below its bottom edge falls on the
    // first entry of the dropped list, which is no control of its own that could be clicked by
    // name.
    const Rect box = PlaceOf(list, u"combobox_usertype");
    ClickAt({ box.left + 20, box.bottom + 10 });
    co_await Wait(400);
    ClickRow(list, u"listbox_users", 0);
    co_await Wait(300);
    SavePicture("people-8-mentors");
    ClickControl(list, u"button_request");
    // Success is read from the own person's record, where a partner of 0 means no mentor yet. The
    // reward window is opened only when the pair exists.
    co_await Until(
        "a mentor", [] { return FindOwnPerson()->GetMentor().partner.value != 0; }, 8'000);
    pclClient->GetOrOpenDialog<CFMentorRewardDlg>();
    co_await WaitForWindow(CFMentorRewardDlg::kId);
    SavePicture("people-9-pair");
    pclClient->CloseDialog(CFMentorRewardDlg::kId);
}

// Follows a war from the menu button to the victory window, then looks at the ranking of a
// dungeon. The war goes on by itself meanwhile, so the wait for its end has a far longer limit,
// 60'000 against the usual 5'000.
static Script FollowWar()
{
    static constexpr WindowId board = CFNationWarStatusBaseDlg::kId, menu = CFShortCutLeftMenuDlg::kId;
    AskServer([](GamePeer& player) { Grant(player, u"war"); });
    co_await Until(
        "the war", [] { return IsOffered(menu, u"button_nationwar"); }, 5'000);
    co_await Wait(500);
    ClickControl(menu, u"button_nationwar");
    co_await WaitForWindow(board);
    ClickControl(board, u"button_enemynation");
    co_await Wait(2'500);
    SavePicture("people-10-war");
    co_await Until(
        "the victory", [] { return IsOpen(CFNationWarWinDlg::kId); }, 60'000);
    co_await Wait(500);
    SavePicture("people-11-victory");
    // Nothing above closes the board, so this checks that it has gone by itself when the war
    // ended.
    Expect(!IsOpen(board), "the board goes with the war");
    pclClient->CloseDialog(CFNationWarWinDlg::kId);
    constexpr int32_t cellar = 1;
    // The ranking is opened directly and told which dungeon and title to show. The 2'000 ms
    // afterwards leave time for its rows before the page is changed.
    auto* const ranking = pclClient->GetOrOpenDialog<CFNationDungeonContributionDlg>();
    ranking->Show();
    ranking->SetDungeon({ kRiverLeague, cellar });
    ranking->SetTitle(u"The cellar");
    co_await Wait(2'000);
    ClickControl(CFNationDungeonContributionDlg::kId, u"button_person");
    co_await Wait(800);
    co_await Until(
        "the other page again", [] { return IsOffered(CFNationDungeonContributionDlg::kId, u"button_guild"); }, 5'000);
    SavePicture("people-12-ranking");
    pclClient->CloseDialog(CFNationDungeonContributionDlg::kId);
}

static Script Vote()
{
    static constexpr WindowId election = CFEmperorVoteDlg::kId, candidate = CFCandidateDlg::kId;
    AskServer([](GamePeer& player) { Grant(player, u"election"); });
    co_await Wait(800);
    // GetDialog opens nothing: without the menu this step is left out, and the wait for the
    // election then runs to its limit. The button's step is run directly, without a mouse click.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftEmperorVoteButton, true);
    co_await WaitForWindow(election);
    const Rect row = PlaceOf(election, u"imagestatic_page_00");
    ClickAt({ row.left + 60, row.top + 10 });
    co_await WaitForWindow(candidate);
    SavePicture("people-13-election");
    ClickControl(candidate, u"button_add");
    // The candidate's window closes once the vote has gone through, so its end is what is waited
    // for. The election window stays and is closed by hand.
    co_await Until(
        "thanks for the vote", [] { return !IsOpen(candidate); }, 5'000);
    pclClient->CloseDialog(election);
}

// Enters Elin's house, finds her figure, and reaches her details through the right mouse menu. The
// house is asked for by her personId, but her figure is looked up by her charId. He leaves at the
// end, so that the next part starts outside.
static Script VisitFriend()
{
    static constexpr WindowId menu = CFRightMouseMenuDlg::kId;
    const PersonId elin = kElin.personId;
    House().RunHousingMenuAction(elin, 0, 0, 0);
    co_await Until(
        "her house", [] { return House().IsInside(); }, 20'000);
    co_await Wait(4'000);
    const int32_t slot = pclClient->GetHousingChars().FindPersonSlot(kElin.charId);
    Expect(slot != 0, "she is at home");
    // Up to eight tries, 500 ms apart. The figure's place is asked for anew each time, so a click
    // that missed is not repeated at an old place, and the loop ends as soon as the menu is open.
    for (int32_t i = 0; i < 8 && !IsOpen(menu); i++)
    {
        RightClickAt(FigureAtHome(slot));
        co_await Wait(500);
    }
    co_await WaitForWindow(menu);
    SavePicture("people-14-at-home");
    ClickControl(menu, u"button_detailinfo");
    co_await WaitForWindow(CFCharInfoDlg::kId);
    SavePicture("people-15-details");
    pclClient->CloseDialog(CFCharInfoDlg::kId);
    co_await LeaveHouse(u"button_list2");
}

// Sends a mercenary to a second hero, takes one back from the waiting list, and looks at the
// earlier transfers. The server first needs to provide the letters and the other hero.
static Script SendMercenary()
{
    static constexpr WindowId window = CFAccountSolTransDlg::kId;
    AskServer(
        [](GamePeer& player)
        {
            // Works on a copy, which becomes the player's bag only if the letters found room.
            GamePeer::Bag bag = player.bag;
            if (PutInto(bag, MakeThing(kTravelLetter, 2)))
                SetBag(player, bag);
            // A reference into the server's own list of heroes, so the entry stays there as well
            // as going to the client. Assigning a whole new entry first clears what the slot held
            // before. His personId is the player's plus one, which keeps the two apart.
            CharListEntry& second = player.GetServer().GetHeroes()[1].entry;
            second = { .index = 1, .position = 1, .personId = { player.GetConfig().personId.value + 1 } };
            second.kind = 42;
            second.level = 1;
            second.name = u"Finja";
            player.Send(GAMEMSG_RESPONSE_CHARLIST, second);
        });
    co_await Wait(500);
    pclClient->GetOrOpenDialog<CFAccountSolTransDlg>();
    co_await WaitForWindow(window);
    ClickControl(window, u"button_solback1");
    co_await Wait(300);
    SavePicture("people-16-send");
    ClickControl(window, u"button_sendrecv");
    co_await Agree();
    co_await Wait(500);
    ClickControl(window, u"button_recv");
    co_await Wait(800);
    // Row -1 lies at 22 - 20 + 10 = 12 below the top, which is where the first row is in a list
    // without a heading.
    ClickRow(window, u"listbox_recvsol", -1);
    co_await Wait(300);
    SavePicture("people-17-waiting");
    ClickControl(window, u"button_sendrecv");
    co_await Agree();
    ClickControl(window, u"button_recode");
    co_await Wait(800);
    SavePicture("people-18-earlier");
    pclClient->CloseDialog(window);
}

static Script LookAtOtherWorlds()
{
    static constexpr WindowId window = CFServerChangeDlg::kId;
    AskServer([](GamePeer& player) { Grant(player, u"move"); });
    co_await WaitForWindow(window);
    SavePicture("people-19-moving");
    ClickControl(window, u"button_next");
    co_await Wait(400);
    SavePicture("people-20-conditions");
    pclClient->CloseDialog(window);
}

// Asks to close the game, which brings up the leaving menu, and takes its first button. The part
// ends when that menu has gone.
static Script LookAtDiary()
{
    static constexpr WindowId menu = CFExitGameModeDlg::kId;
    AskToClose();
    co_await WaitForWindow(menu);
    SavePicture("people-21-leaving");
    ClickControl(menu, u"button_menu0");
    co_await Until(
        "the menu's end", [] { return !IsOpen(menu); }, 5'000);
}

// Runs all parts with one hero of level 61 on one server, so what a part is granted is still there
// for the later ones. The numbers in the picture names do not follow this order: the visit, with
// 14 and 15, comes first, and the war, with 10 to 12, comes last.
SCRIPT(people)
{
    StartServer({ .level = 61 });
    co_await GoToVillage();
    co_await Wait(2'000);
    co_await VisitFriend();
    co_await Recommend();
    co_await Teach();
    co_await FindMentor();
    co_await Vote();
    co_await SendMercenary();
    co_await LookAtOtherWorlds();
    co_await LookAtDiary();
    co_await FollowWar();
}
