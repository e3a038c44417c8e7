// The battleground in the village: two against two, until one side has brought the other's flag home twice.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "game/battlefield/cltBattleGroundIndunCommon.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/BattleGround.h"
#include "net/records/CharPlace.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <iterator>

namespace
{
    // The two marks a player carries through SetStatus: the first while he waits for a match, the
    // second from entering the field until the match ends or he quits.
    constexpr uint64_t kApplied = 0x40000000, kTakesPart = 0x20000000;
    // With 10 for each goal, the second one reaches the 20 that win.
    constexpr int32_t kMatch = 1, kTimeLimit = 180, kPerGoal = 10, kToWin = 20, kPoints = 30, kPointKind = 10;
    constexpr int32_t kRedFlag = 0, kBlueFlag = 1; // by their place in the map's list
    constexpr float kCountdown = 11;

    struct Offer
    {
        int32_t item, count, price;
    };
    constexpr Offer kOffers[] = { { 201, 1, 2 }, { 202, 1, 5 }, { 221, 3, 1 }, { 102, 1, 60 }, { 151, 1, 20 },
        { 152, 1, 30 }, { 153, 1, 15 } };

    // One player's way through a match. Apply leads from kOpen to kGathers, then StepGrounds moves
    // on each time left runs out: EnterField to kCounts, BeginMatch to kPlays, EndMatch back to
    // kOpen. Cancel leaves from kGathers and Quit from kPlays. Only points outlasts a match.
    struct Ground
    {
        enum Phase : uint8_t
        {
            kOpen,
            kGathers,
            kCounts,
            kPlays,
        };

        Phase phase = kOpen;
        float left = 0; // seconds
        int32_t scores[2] = {};
        int32_t captures = 0;
        int32_t points = 0; // of all matches
    };
}

static void OpenBattleGround(GamePeer& player, const OtherPlayer&)
{
    // Apply and the other requests look the state up with FindState and do nothing for a player
    // who has none.
    StateOf<Ground>(player); // he may apply
    player.Send(GAMEMSG_RESPONSE_BGSTATUS, BattleGroundStatus{ .status = 1, .waitTime = 90'000 });
    player.Send(GAMEMSG_RESPONSE_BG_WAITCOUNT, std::array<int32_t, 5>{ 3, 4, 0, 3, 0 });
}
ON_WISH(u"battleground", u"Bring their flag home!", OpenBattleGround);

static void Apply(GamePeer& player, const int32_t&)
{
    Ground* const ground = FindState<Ground>(player);
    // Who already waits or plays cannot apply again, so the running time is not reset.
    if (!ground || ground->phase != Ground::kOpen)
        return;
    SetStatus(player, {}, kApplied, true);
    ground->phase = Ground::kGathers;
    ground->left = 3;
    player.Send(GAMEMSG_RESPONSE_BG_WAITCOUNT, std::array<int32_t, 5>{ 4, 4, 0, 4, 0 });
}
ON_REQUEST(GAMEMSG_REQUEST_BGAPPLY, Apply);

static void Cancel(GamePeer& player)
{
    Ground* const ground = FindState<Ground>(player);
    if (!ground || ground->phase != Ground::kGathers)
        return;
    // What is left of the time may stay: it is not counted in kOpen, and Apply sets it anew.
    ground->phase = Ground::kOpen;
    SetStatus(player, {}, kApplied, false);
}
ON_REQUEST(GAMEMSG_REQUEST_BG_CANCELAPPLY, Cancel);

// Where teams meet the server leads who runs.
static void LeadRun(GamePeer& player, const RushRequest& to)
{
    // The answer is the player's own wished place, sent back with his id.
    player.Send(GAMEMSG_RESPONSE_RUSHINFO,
        CharRush{ .charId = player.GetConfig().charUnique, .x = int16_t(to.x), .y = int16_t(to.y) });
}
ON_REQUEST(GAMEMSG_REQUEST_RUSHINFO, LeadRun);

static void TellState(GamePeer& player, cltBattleGroundIndunCommon::State state)
{
    player.Send(GAMEMSG_RESPONSE_BG_INDUNSTATUS, BattleGroundState{ .match = kMatch, .state = int16_t(state) });
}

static std::array<BattleGroundMember, 4> MembersOf(const GamePeer& player)
{
    // The player comes first and the others follow, so kOtherPlayers may hold no more than three.
    // His goals are the only ones counted; columns and points are worked out from them, 10 each.
    Ground& ground = StateOf<Ground>(player);
    std::array<BattleGroundMember, 4> members;
    members[0].character = int16_t(player.GetConfig().charUnique.value);
    members[0].captures = ground.captures;
    members[0].column20 = members[0].column40 = members[0].points = kPerGoal * ground.captures;
    for (size_t i = 0; i < std::size(kOtherPlayers); i++)
        members[i + 1].character = int16_t(kOtherPlayers[i].charId.Value());
    for (size_t i = 0; i < members.size(); i++)
    {
        // Teams alternate by place: 0, 1, 0, 1. The player is thus in team 0, whose score Act
        // raises.
        members[i].team = int32_t(i % 2);
        members[i].match = kMatch;
    }
    return members;
}

static void EnterField(GamePeer& player)
{
    Ground& ground = StateOf<Ground>(player);
    // Info and members go out as one record, with the members right behind the info.
    struct
    {
        BattleGroundInfo info;
        std::array<BattleGroundMember, 4> members;
    } field{ { .map = player.map, .members = 4, .timeLimit = kTimeLimit }, MembersOf(player) };
    SetStatus(player, {}, kApplied, false);
    SetStatus(player, {}, kTakesPart, true);
    player.Send(GAMEMSG_RESPONSE_BGSTATUS, BattleGroundStatus{ .status = 2 });
    // The details are sent between the two states, so that the client has them before it hears
    // that the field is ready.
    TellState(player, cltBattleGroundIndunCommon::kInformed);
    player.Send(GAMEMSG_RESPONSE_BG_INDUNINFO, field);
    TellState(player, cltBattleGroundIndunCommon::kReady);
    ground.phase = Ground::kCounts;
    ground.left = kCountdown;
}

static void TellAction(GamePeer& player, int32_t object, BGAction action)
{
    player.Send(GAMEMSG_RESPONSE_BG_OBJSTATE,
        BattleGroundAction{ object, kMatch, player.GetConfig().charUnique.value, action });
}

static void BeginMatch(GamePeer& player)
{
    Ground& ground = StateOf<Ground>(player);
    TellState(player, cltBattleGroundIndunCommon::kFighting);
    // Flags are enabled only now, after the countdown; Act likewise ignores every action before
    // kPlays.
    for (const int32_t flag : { kRedFlag, kBlueFlag })
        TellAction(player, flag, kBGEnable);
    ground.phase = Ground::kPlays;
    ground.left = kTimeLimit;
}

static void EndMatch(GamePeer& player)
{
    Ground& ground = StateOf<Ground>(player);
    // A draw goes to team 1. As only scores[0] is ever raised here, the player loses when time
    // runs out at 0 to 0 and wins with a single goal.
    BattleGroundResult result{ .winner = ground.scores[0] > ground.scores[1] ? 0 : 1 };
    // The captures are read here, before the reset at the end clears them.
    std::ranges::copy(MembersOf(player), result.members);
    for (BattleGroundMember& member : result.members)
    {
        member.won = member.team == result.winner;
        // Each winner gets 30 and each loser 10; the player's share, that of the first member, is
        // added to his points.
        member.column44 = member.column48 = member.won ? kPoints : kPoints / 3;
    }
    ground.points += result.members[0].column44;
    TellState(player, cltBattleGroundIndunCommon::kEnded);
    player.Send(GAMEMSG_RESPONSE_BGRESULT, result);
    player.Send(
        GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kPointKind, .points = ground.points, .gained = kPoints });
    SetStatus(player, {}, kTakesPart, false);
    // Everything but the points returns to its first value, and with it the phase to kOpen, so he
    // may apply again.
    ground = { .points = ground.points };
}

// What somebody does with a flag, a goal or a gift; the client has looked whether he may.
static void Act(GamePeer& player, const BattleGroundAction& wish)
{
    Ground* const ground = FindState<Ground>(player);
    // An action counts only during play and only in the player's own name.
    if (!ground || ground->phase != Ground::kPlays || wish.character != player.GetConfig().charUnique.value)
        return;
    // Every action is sent back as it came; only a delivery goes on to change the score.
    TellAction(player, wish.object, BGAction(wish.action));
    if (wish.action != kBGDeliver)
        return;
    ground->captures++;
    ground->scores[0] += kPerGoal;
    player.Send(GAMEMSG_RESPONSE_BG_INDUNSCORE, std::array<int32_t, 2>{ ground->scores[0], ground->scores[1] });
    // The flag brought home is dropped and enabled again, so that it can be fetched a second time.
    TellAction(player, kBlueFlag, kBGDrop);
    TellAction(player, kBlueFlag, kBGEnable);
    // EndMatch clears the scores, so nothing may read them after this.
    if (ground->scores[0] >= kToWin)
        EndMatch(player);
}
ON_REQUEST(GAMEMSG_REQUEST_BG_OBJSTATE, Act);

static void Quit(GamePeer& player)
{
    Ground* const ground = FindState<Ground>(player);
    if (!ground || ground->phase != Ground::kPlays)
        return;
    player.Send(GAMEMSG_RESPONSE_BGQUIT, player.GetConfig().charUnique);
    // Who quits keeps the points of earlier matches and gets none for this one.
    SetStatus(player, {}, kTakesPart, false);
    *ground = { .points = ground->points };
}
ON_REQUEST(GAMEMSG_REQUEST_BGQUIT, Quit);

static void StepGrounds(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            Ground* const ground = FindState<Ground>(player);
            // The order matters: time is taken off only when there is a state and its phase is not
            // kOpen.
            if (!ground || ground->phase == Ground::kOpen || (ground->left -= seconds) > 0)
                return;
            // Each of these sets the next phase and its time itself. The default is kPlays, whose
            // time is up before anybody has won.
            switch (ground->phase)
            {
                case Ground::kGathers: return EnterField(player);
                case Ground::kCounts: return BeginMatch(player);
                default: return EndMatch(player);
            }
        });
}
ON_TICK(StepGrounds);

// --- What its points buy ---------------------------------------------------------------------------------------------

static void ListRewards(GamePeer& player, const BattleGroundRewardsRequest& request)
{
    constexpr int32_t rows = BattleGroundRewards::kRows, count = int32_t(std::size(kOffers));
    // Rounded up, so a last page that is only partly filled counts too. The table is never empty,
    // hence there is at least one page, as the clamp below needs.
    BattleGroundRewards list{ .pages = (count + rows - 1) / rows };
    list.page = std::clamp(request.page, 1, list.pages);
    for (int32_t i = 0; i < rows && (list.page - 1) * rows + i < count; i++)
    {
        const Offer& offer = kOffers[(list.page - 1) * rows + i];
        // The row on this page, not the place in kOffers; Exchange goes by the item instead.
        list.rows[i].index = int16_t(i);
        list.rows[i].item = offer.item;
        list.rows[i].count = offer.count;
        list.rows[i].price = offer.price;
    }
    player.Send(GAMEMSG_RESPONSE_REWARDITEMLIST, list);
}

static void Exchange(GamePeer& player, const BattleGroundExchange& wish)
{
    Ground* const ground = FindState<Ground>(player);
    const auto* const offer = std::ranges::find(kOffers, wish.item, &Offer::item);
    // The count is bounded before it is multiplied, which keeps the price from overflowing.
    if (!ground || offer == std::end(kOffers) || wish.count < 1 || wish.count > cltItem::kMaxCount ||
        wish.count * offer->price > ground->points)
        return;
    GamePeer::Bag bag = player.bag;
    // The count is in offers, not in pieces: four times item 221 gives 12 pieces for 4 points. If
    // they do not all fit, neither bag nor points change.
    if (!PutInto(bag, MakeThing(offer->item, wish.count * offer->count)))
        return;
    SetBag(player, bag, kGiven);
    ground->points -= wish.count * offer->price;
    player.Send(GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kPointKind, .points = ground->points });
}
// Nothing here calls the two functions directly; this object hands them over when the program
// starts.
static const Registered<PointShop> shop(
    { BattleGroundRewards::kKind, BattleGroundRewards::kKind, ListRewards, Exchange });
