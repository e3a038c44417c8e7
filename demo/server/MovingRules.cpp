// There is another world to move to, but nobody has come back from it. Mercenaries travel between the account's heroes.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/server/Wishes.h"
#include "demo/world/TravelLetter.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/AccountSols.h"
#include "net/records/ServerChange.h"

#include <algorithm>
#include <ctime>

namespace
{
    // Answers questions about another world without moving anybody, and lets mercenaries travel
    // between the heroes of an account. SendSol takes a member out of the squad and puts him on
    // the waiting list of the other hero, which lives in the server's HeroList. TakeSol moves him
    // from there into the squad of the hero being played and notes him in Arrivals, which belongs
    // to that player's state. ListWaiting and ListArrived show these two lists.
    struct Arrivals
    {
        std::vector<AccountTraveller> sols; // whom another hero has sent
    };
}

// --- To another world ------------------------------------------------------------------------------------------------

static void ListTargets(GamePeer& player)
{
    ServerChangeTargets targets;
    targets.targets[0].name = kOtherWorld;
    targets.targets[0].isOpen = 1;
    player.Send(GAMEMSG_RESPONSE_SERVERCHANGE_LIST, targets);
}
ON_REQUEST(ServerChangeTargets::kRequest, ListTargets);

static void ShowWayToOtherWorlds(GamePeer& player, const OtherPlayer&) { ListTargets(player); }

static void CheckNameThere(GamePeer& player, const ServerChangeName& request)
{
    // Only the player's own name counts as taken. The result is kept as uint8_t so that one byte
    // is sent.
    const uint8_t isTaken = request.name == player.hero.name;
    player.Send(GMAEMSG_RESPONSE_SERVERCHANGE_CHECKDUPID, isTaken);
}
ON_REQUEST(ServerChangeName::kType, CheckNameThere);

static void MoveAway(GamePeer& player, const ServerChangeRequest&)
{
    constexpr int32_t accepted = 1;
    player.Send(GAMEMSG_RESPONSE_SERVERCHANGE, accepted);
}
ON_REQUEST(ServerChangeRequest::kType, MoveAway);

// --- Between heroes --------------------------------------------------------------------------------------------------

static AccountHero* FindHeroOf(GamePeer& player, PersonId person)
{
    HeroList& heroes = player.GetServer().GetHeroes();
    // A free place has kind 0 and is passed over, whatever person id it holds. The pointer leads
    // into the server's own list, so changes made through it last.
    const auto found = std::ranges::find_if(
        heroes, [=](const AccountHero& hero) { return hero.entry.kind && hero.entry.personId == person; });
    return found == heroes.end() ? nullptr : &*found;
}

static void SendSol(GamePeer& player, const AccountSolSending& request)
{
    // Shared by all players and never reset, so that travellers on different waiting lists do not
    // get the same number; the first is made from 101.
    static int32_t lastId = 100;
    AccountHero* const hero = FindHeroOf(player, { request.person });
    Fighter* const member = request.place > 0 ? FindMember(player, request.place) : nullptr;
    GamePeer::Bag bag = player.bag;
    // The letter is the fare. It is taken last, and from the copy, so nothing is spent when the
    // hero or the member is not found.
    const bool isSent = hero && member && TakeOut(bag, demo::kTravelLetter, 1);
    if (isSent)
    {
        SetBag(player, bag);
        // Has to come before the member is cleared, as kind and level are read from him. Only
        // these two and the sender's name travel.
        hero->waiting.push_back(
            { GiveNumber<int32_t>(++lastId), member->kind, member->level, std::u16string(player.hero.name) });
        *member = Fighter();
        TellMember(player, request.place);
    }
    // Sent in both cases; isSent tells whether he went.
    player.Send(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_SET, AccountSolSent{ isSent, player.GetConfig().charUnique });
}
ON_REQUEST(AccountSolSending::kType, SendSol);

static void ListWaiting(GamePeer& player, const uint8_t&)
{
    struct
    {
        WaitingAccountSol sols[kAccountSols];
    } list;
    const AccountHero* const hero = FindHeroOf(player, player.hero.personId);
    // Without a hero the loop does not run and the list goes out unfilled. At most kAccountSols
    // are sent, those who have waited longest first.
    for (size_t i = 0; hero && i < std::min(hero->waiting.size(), kAccountSols); i++)
    {
        const AccountTraveller& traveller = hero->waiting[i];
        list.sols[i].id = traveller.id;
        list.sols[i].kind = traveller.kind;
        list.sols[i].level = int16_t(traveller.level);
        list.sols[i].sender = traveller.sender;
    }
    player.Send(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_GET, list);
}
ON_REQUEST(GAMEMSG_REQUEST_ACCOUNTSOLTRANS_GET, ListWaiting);

static void TakeSol(GamePeer& player, const AccountSolTaking& request)
{
    AccountHero* const hero = FindHeroOf(player, player.hero.personId);
    if (!hero)
        return;
    const auto found = std::ranges::find(hero->waiting, request.id, &AccountTraveller::id);
    // The fighter is made anew from kind and level. -1 stands for an unknown id, and any negative
    // place leaves the traveller waiting.
    const int32_t place = found != hero->waiting.end() ? Join(player, MakeFighter(found->kind, found->level, 0)) : -1;
    if (place >= 0)
    {
        // Copied before the erase, after which found is no longer valid.
        StateOf<Arrivals>(player).sols.push_back(*found);
        hero->waiting.erase(found);
        TellMember(player, place, 1);
    }
    // The same answer whether he joined or not; only a missing hero gets none.
    player.Send(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_DELETE, player.GetConfig().charUnique);
}
ON_REQUEST(AccountSolTaking::kType, TakeSol);

static void ListArrived(GamePeer& player, const uint8_t&)
{
    struct
    {
        AccountSolRecord records[kAccountSols];
    } list;
    const auto& arrived = StateOf<Arrivals>(player).sols;
    // In the order of arrival; those beyond kAccountSols are left out of the answer but stay in
    // the state.
    for (size_t i = 0; i < std::min(arrived.size(), kAccountSols); i++)
    {
        list.records[i] = {
            .world = kServerId, .kind = arrived[i].kind, .level = int16_t(arrived[i].level), .time = std::time(nullptr)
        };
        list.records[i].name = arrived[i].sender;
    }
    player.Send(GAMEMSG_RESPONSE_ACCOUNTSOLTRANS_LISTGET, list);
}
ON_WISH(u"move", u"You want to leave us?", ShowWayToOtherWorlds);
ON_REQUEST(GAMEMSG_REQUEST_ACCOUNTSOLTRANS_LISTGET, ListArrived);
