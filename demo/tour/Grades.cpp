// A companion rises, and then the hero himself.
#include "demo/world/Grades.h"

#include "demo/server/Bag.h"
#include "demo/server/SquadRules.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFPannel.h"
#include "dialogs/mercenary/CFHeroNextGradeDlg.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"

using namespace demo;

// Lifts a spearman of the squad and then the hero to their next grades, through the signs on their
// cards. The server first makes each step possible, with a level for the one and a letter for the
// other. Success is read from the client's own person, where place 0 is the hero and the other
// places are his companions.
static int32_t KindOf(int32_t place) { return FindOwnPerson()->GetSol(place)->GetKind(); }

SCRIPT(grades)
{
    static constexpr WindowId promotion = CFHeroNextGradeDlg::kId, members = CFSolGradeFireDlg::kId;
    constexpr int32_t highest = 20; // level of his grade
    constexpr const char16_t* sign = u"imagestatic_statusgrade";
    // The hero gets his level when the server starts, before he enters the village, so that later
    // only the letter is lacking.
    StartServer({ .level = kHonourLevel });
    co_await GoToVillage();
    co_await Wait(1500);

    // Looked up once and kept: after the rise his kind is 101, and a search for 102 would no
    // longer find him.
    const int32_t spearman = PlaceInSquad(102);
    AskServer(
        [=](GamePeer& player)
        {
            constexpr uint8_t hasRisen = 2;
            // The level is changed in the server's record first and then told to the client, whose
            // own copy the wait below reads.
            FindMember(player, spearman)->level = highest;
            TellMember(player, spearman, hasRisen);
        });
    co_await Until(
        "the sign of the next grade", [=] { return FindOwnPerson()->GetSol(spearman)->GetLevel() == highest; }, 5'000);
    co_await Wait(600);
    // The cards have consecutive window ids, counted from the hero's. Place 2, for example, has
    // the card with kId + 2.
    ClickControl(CFPannel::kId + spearman, sign);
    co_await Until(
        "what a spearman becomes", [] { return IsOpen(members); }, 5'000);
    co_await Wait(600);
    SavePicture("grades-member");
    ClickControl(members, u"button_grade");
    co_await Until(
        "the new swordsman", [=] { return KindOf(spearman) == 101; }, 5'000);
    co_await Wait(600);
    SavePicture("grades-risen");

    AskServer(
        [](GamePeer& player)
        {
            if (GamePeer::Bag bag = player.bag; PutInto(bag, MakeThing(kHonourLetter)))
                SetBag(player, bag);
        });
    // Kept for the check at the end, as his new kind is the old one plus kNextHero.
    const int32_t before = KindOf(0);
    ClickControl(CFPannel::kId, sign);
    co_await Until(
        "how he shall look", [] { return IsOpen(promotion); }, 5'000);
    co_await Wait(800);
    SavePicture("grades-hero");
    // One click on each arrow moves that part of his looks on by one, which is why the first three
    // shapes must all be 1 at the end.
    for (const char16_t* const button :
        { u"button_charpartright1", u"button_charpartright2", u"button_charpartright3" })
        ClickControl(promotion, button);
    co_await Wait(800);
    SavePicture("grades-looks");
    ClickControl(promotion, u"button_nextgrade");
    co_await Agree("grades-question");
    // Both are needed: the new kind shows that the server agreed, and the closed window that the
    // picture will show the village.
    co_await Until(
        "the next grade", [=] { return KindOf(0) == before + kNextHero && !IsOpen(promotion); }, 5'000);
    co_await Wait(1000);
    SavePicture("grades-honoured");
    const auto& looks = FindOwnPerson()->GetLookValues();
    Expect(looks.shapes[0] == 1 && looks.shapes[1] == 1 && looks.shapes[2] == 1, "he looks as the player chose");
    Expect(CountThings(kHonourLetter) == 0, "the letter is used");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
