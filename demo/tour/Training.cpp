// Trains in the hall below the stones: buys something, fights three rounds, and looks at his result and at the ranks.
#include "core/Format.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/Packs.h"
#include "dialogs/dungeon/TrainingBoards.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFMaxLevelIndunMissionLineDlg.h"
#include "dialogs/event/CFMaxlevIndunShop.h"
#include "dialogs/event/cltMaxLevIndun_BestRankChangeDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"

using namespace demo;

// Takes the player through a whole training run: into the hall, to its shop, through one fight for
// each pack on the hall's map, and back to the village. The script leads, while BuyThere and
// FightRound each play one part and return only when the next can begin. What the server does in
// its own time, such as sending the beasts or ending the run, is awaited with the long limit
// kServerRests; answers to clicks get short ones.
static constexpr WindowId kCounter = CFGMEventKillCountDlg::kId, kShop = CFMaxlevIndunShop::kId,
                          kRound = cltMaxLevIndunDlg::kId, kRecord = cltMaxLevIndun_MyRankingDlg::kId;

// The server's clock is the real one; the tour's runs faster.
static constexpr int32_t kServerRests = 600'000;

static Script BuyThere()
{
    constexpr int32_t potion = 201;
    const int32_t had = CountThings(potion);
    ClickControl(kCounter, u"button_shop");
    co_await Until(
        "the hall's shop", [] { return IsOffered(kShop, u"imagestatic_iteminfo0"); }, 5'000);
    ClickControl(kShop, u"imagestatic_iteminfo0");
    co_await Wait(400);
    SavePicture("training-shop");
    ClickControl(kShop, u"button_buy");
    co_await Agree();
    co_await Until(
        "the potion", [=] { return CountThings(potion) == had + 1; }, 5'000);
    // Closing the shop takes a second agreement. Only after it does the counter offer its start
    // button again, which the script needs next.
    CloseWindow(kShop);
    co_await Agree();
    co_await Until(
        "the offer again", [] { return IsOffered(kCounter, u"button_start"); }, 5'000);
}

static Script FightRound(const Pack& pack)
{
    // He is set down 9 tiles from the pack, so that he still has to walk: WalkTo counts 3 tiles
    // away as arrived. The sum is an int and has to be cast back for BeginNear.
    co_await BeginNear(pack.x, int16_t(pack.y + 9));
    co_await Until(
        "the round's beasts", [&] { return FindCharacterById(pack.charId) != nullptr; }, kServerRests);
    co_await Wait(1'000);
    SavePicture(Format("training-round-%d", pack.level).c_str());
    // WalkTo also ends when he is near enough without a fight having begun, so it is called again
    // for as long as the beasts are there. If they are gone from the map, the loop ends too and
    // the wait below decides.
    while (!IsFighting() && FindCharacterById(pack.charId))
        co_await WalkTo(pack.x, pack.y);
    co_await Until("the fight in the hall", IsFighting);
    co_await Wait(3'000);
    SavePicture(Format("training-fight-%d", pack.level).c_str());
    co_await FightToTheEnd();
    co_await Until("the hall again", IsInVillage);
    // The result is looked for only after he is back in the hall, as the fight has to be left
    // first.
    co_await Until(
        "the round's result", [] { return IsOpen(kRound); }, 10'000);
    co_await Wait(800);
    SavePicture(Format("training-won-%d", pack.level).c_str());
    ClickControl(kRound, u"button_Ok");
}

SCRIPT(training)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BeginNear(kTrainingEntrance.x, kTrainingEntrance.y + 14);
    SavePicture("training-gate");
    co_await WalkInto(kTrainingEntrance);
    // Both are asked for: the map number tells the hall from the village, and IsInVillage tells
    // that he stands there and is not fighting or on the way.
    co_await Until("the training hall", [] { return OwnMap() == kTrainingMap && IsInVillage(); });
    co_await Until(
        "the offer", [] { return IsOffered(kCounter, u"button_start"); }, 10'000);
    co_await Wait(800);
    SavePicture("training-offer");
    co_await BuyThere();

    ClickControl(kCounter, u"button_start");
    co_await Until(
        "the missions", [] { return IsOpen(CFMaxLevelIndunMissionLineDlg::kId); }, 10'000);
    // The rounds come in the order of kPacks, and packs of other maps are passed over. That order
    // has to be the one in which the server sends them, since each round waits for its own pack.
    for (const Pack& pack : kPacks)
        if (pack.map == kTrainingMap)
            co_await FightRound(pack);
    co_await Until(
        "the run's result", [] { return IsOpen(kRecord); }, kServerRests);
    co_await Wait(800);
    SavePicture("training-result");
    co_await Until(
        "the news who leads now", [] { return IsOpen(cltMaxLevIndun_BestRankChangeDlg::kId); }, 10'000);
    ClickControl(kRecord, u"button_OK");
    // The ranks are opened directly, without a click on a button.
    pclClient->GetOrOpenDialog<cltMaxLevIndun_RankingDlg>();
    co_await Wait(1'000);
    SavePicture("training-ranks");
    // Nothing is clicked to leave the hall: he is brought back when the server's rest is over,
    // hence the long limit.
    co_await Until(
        "the village again", [] { return OwnMap() == kVillageMapNumber && IsInVillage(); }, kServerRests);
    CompareBags("after the training");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
