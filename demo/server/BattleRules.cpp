/*
 * Runs the battles that a player meets on the road. Packs he has not beaten are shown to him on
 * his map; a position report near one, or a challenge, builds its squad and puts a Fight into his
 * PlayerBattles. From then on battles.fight decides what is allowed: orders, turn ends and spoils
 * need it set, while starting, restoring and healing need it null. The fight begins when the
 * client says that it is ready, and Finish takes it out again and settles booty, strength, prize
 * and the way home.
 */
#include "demo/server/BattleRules.h"

#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/Fighting.h"
#include "demo/world/Packs.h"
#include "demo/world/Recipes.h"
#include "game/char/SolRecord.h"
#include "game/common/ResultCode.h"
#include "net/GameMsg.h"
#include "net/records/AllCharInfo.h"
#include "net/records/Battle.h"
#include "net/records/CharPlace.h"
#include "net/records/Findings.h"
#include "net/records/GameEntry.h"
#include "net/records/HeroPos.h"
#include "net/records/cltCharLoginInfo.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>

enum Kinds : int32_t
{
    kSpearman = 102,
    kArcher = 103,
    kSwordsman = 101,
    kMonk = 105,
};
static constexpr int32_t kExperienced = 20; // has one companion more
enum Skills : int16_t
{
    kFireball = 1,
    kLightning = 2,
    kBlessing = 3,
};

using demo::kPacks;
using demo::Pack;

// Members have come and gone.
static void LeaveGaps(Squad& squad)
{
    // The second place counts the gap already made: A B C D E becomes A _ B C _ D E. A hero who
    // goes alone gets no gaps, as place 1 is then past the end.
    constexpr size_t gaps[] = { 1, 4 };
    for (const size_t gap : gaps)
        if (gap < squad.size())
            squad.insert(squad.begin() + ptrdiff_t(gap), Fighter());
}

// The hero goes in first and stays in slot 0, since the gaps begin at 1. LifeAtHome on the
// battlefields relies on this when it lets a fallen hero get up.
PlayerBattles::PlayerBattles(const GamePeer& player)
    : squad{ MakeFighter(player.hero.kind, player.hero.level, 1, { kLightning }) }
{
    const ServerConfig& config = player.GetConfig();
    // He comes before the others and so moves their slots: before any gaps the spearman has slot 2
    // at level 20, but slot 1 at level 19.
    if (config.companions && player.hero.level >= kExperienced)
        squad.push_back(MakeFighter(kSwordsman, 5, 2));
    if (config.companions)
        for (const Fighter& companion : { MakeFighter(kSpearman, 3, 0), MakeFighter(kArcher, 3, 3),
                 MakeFighter(kMonk, 3, 4, { kFireball, kBlessing }) })
            squad.push_back(companion);
    if (foreign::IsOn())
        LeaveGaps(squad);
}

SolRecord DescribeMember(const Fighter& member)
{
    SolRecord record;
    record.kind = member.kind;
    record.level = int16_t(member.level);
    record.life = member.life;
    record.mana = member.mana;
    record.position = member.position;
    record.skillPoints = member.skillPoints;
    record.takePart = member.rests;
    record.semiAuto = member.semiAuto;
    record.skin = member.skin;
    std::ranges::copy(member.skills, record.skills);
    CopyText(record.name, std::size(record.name), member.name);
    return record;
}

// Goes by the order of the squad, empty places included, so a slot means the same member here and
// in SetStrength. The squad may not be longer than person.squad.
void TellSquad(GamePeer& player, AllCharInfoPart2& person)
{
    size_t slot = 0;
    for (const Fighter& member : BattlesOf(player).squad)
    {
        const SolRecord record = DescribeMember(member);
        static_assert(sizeof record == sizeof person.squad[0]);
        std::memcpy(static_cast<void*>(&person.squad[slot++]), &record, sizeof record);
    }
}

// Made from the pack's id alone, so nothing has to be stored: TakeChallenge works it out again and
// compares. This needs a GiveNumber that gives the same result for the same number. Id 12 goes in
// as 70,012.
static int32_t SerialOf(const Pack& pack) { return GiveNumber<int32_t>(70'000 + pack.charId.Value()); }

// A pack reaches the client as if another character had logged in, which is why Finish takes it
// away with a logout.
static void ShowPack(GamePeer& player, const Pack& pack)
{
    cltCharLoginInfo info;
    info.serialNum = SerialOf(pack);
    info.kind = uint16_t(pack.kind);
    info.charId = pack.charId;
    info.map = int16_t(pack.map);
    info.x = pack.x;
    info.y = pack.y;
    info.heading = float(pack.charId.Value() % 7);
    player.Send(GAMEMSG_RESPONSE_LOGIN, info);
}

void ShowMonsters(GamePeer& player)
{
    if (player.GetConfig().monsters)
        for (const Pack& pack : kPacks)
            if (pack.map == player.map && !BattlesOf(player).beaten.contains(pack.charId))
                ShowPack(player, pack);
}
ON_MAP(ShowMonsters, EntryPhase::Foes);

// --- Into a battle … -------------------------------------------------------------------------------------------------

void StartBattle(GamePeer& player, CharId enemy, Squad enemies, Fight::End end, int32_t stage)
{
    PlayerBattles& battles = BattlesOf(player);
    // A second start leaves the running fight alone, and the squad that was handed in is dropped.
    if (battles.fight)
        return;
    battles.fight = std::make_unique<Fight>(
        player.GetConfig().charUnique, battles.squad, enemy, std::move(enemies), kUsualFight, end);
    battles.fight->SetStage(stage);
    // Begin is not called here; it waits for the client's ready request in BeginBattle.
    battles.fight->Describe(player);
}

static void Attack(GamePeer& player, const Pack& pack)
{
    // Conjurers take the rows in turn, so the fourth has the first row again.
    static constexpr int16_t kOfConjurers[][6] = { { 11, 16, 17, 14, 22, 24 }, { 18, 19, 23, 15, 20, 25 },
        { 12, 21, 13, 26, 11, 16 } };
    static constexpr int16_t kOfBears[] = { 13, 12 };
    Squad enemies;
    for (int32_t i = 0; i < pack.count; i++)
    {
        // The first three get 0, 1 and 2; from the fourth on it is 4.
        enemies.push_back(MakeFighter(pack.kind, pack.level, uint8_t(i < 3 ? i : 4)));
        if (pack.kind == demo::kConjurerKind)
            enemies.back().spells = kOfConjurers[size_t(i) % std::size(kOfConjurers)];
        else if (pack.kind == demo::kBearKind)
            enemies.back().spells = kOfBears;
    }
    StartBattle(player, pack.charId, std::move(enemies));
}

void StartBattle(GamePeer& player, size_t pack)
{
    // An index past the end of the table does nothing. Distance, map and earlier victories do not
    // count here.
    if (!BattlesOf(player).fight && pack < std::size(kPacks))
        Attack(player, kPacks[pack]);
}

// The book opens by itself, so it waits until he walks about in the village.
static void TellOfKind(GamePeer& player)
{
    constexpr uint8_t kLists = 4;
    constexpr int32_t kVillage = 45; // cells round its square
    std::set<int32_t>& learnt = BattlesOf(player).learnt;
    const ServerConfig& config = player.GetConfig();
    // Both differences must stay below 45, so 44 cells along x is still home and 45 is not.
    const bool isHome = player.map == demo::kVillageMapNumber && std::abs(player.place.x - config.x) < kVillage &&
                        std::abs(player.place.y - config.y) < kVillage;
    if (!isHome || learnt.empty())
        return;
    // The set is ordered, so the lowest kind goes first. One kind is taken out for each call, and
    // the next waits for another position report.
    const int32_t kind = learnt.extract(learnt.begin()).value();
    for (uint8_t list = 0; list < kLists; list++)
        player.Send(
            GAMEMSG_RESPONSE_MONSTERINFOONE, MonsterFinding{ .charId = config.charUnique, .kind = kind, .list = list });
}

static void Meet(GamePeer& player, const HeroPos& hero)
{
    constexpr int32_t kNear = 4, kAway = 10;
    PlayerBattles& battles = BattlesOf(player);
    // Stored even during a fight, and before TellOfKind, which reads it.
    player.place = { hero.x, hero.y };
    if (!battles.fight)
    {
        if (hero.gate)
            Registered<GateVisit>::ForEach([&](const GateVisit& visit) { visit.hear(player, hero.gate); });
        TellOfKind(player);
    }
    // Asked again, because someone who heard of the gate may have started a fight meanwhile.
    if (battles.fight || !player.GetConfig().monsters)
        return;
    for (const Pack& pack : kPacks)
    {
        if (pack.map != player.map)
            continue;
        // The larger difference counts, so the reach is a square: 3 and 4 cells away is near, 3
        // and 5 is not.
        const int32_t distance = std::max(std::abs(hero.x - pack.x), std::abs(hero.y - pack.y));
        // Between 5 and 10 cells nothing changes: he may go from 3 to 8 and back without being
        // attacked, but once he has been 11 away the pack takes him again. Packs on other maps are
        // not measured, so one he fled stays avoided meanwhile.
        if (pack.charId == battles.avoided && distance > kAway)
            battles.avoided = {};
        if (distance > kNear || battles.beaten.contains(pack.charId) || pack.charId == battles.avoided)
            continue;
        Attack(player, pack);
        return;
    }
}
ON_REQUEST(kRequestHeroPos, Meet);

// Who comes near is attacked; only a pack that he ran away from waits for this.
static void TakeChallenge(GamePeer& player, const BattleChallenge& request)
{
    const PlayerBattles& battles = BattlesOf(player);
    const auto pack = std::ranges::find(kPacks, request.target, &Pack::charId);
    if (pack != std::end(kPacks) && SerialOf(*pack) == request.serialNum && !battles.fight && pack->map == player.map &&
        !battles.beaten.contains(pack->charId))
        Attack(player, *pack);
}
ON_REQUEST(BattleChallenge::kType, TakeChallenge);

static void BeginBattle(GamePeer& player, const BattleReadyRequest&)
{
    if (Fight* const fight = BattlesOf(player).fight.get())
    {
        player.Send(GAMEMSG_RESPONSE_BATTLEREADY, BattleReady{ 1 });
        fight->Begin(player);
    }
}
ON_REQUEST(kRequestBattleReady, BeginBattle);

static void ToggleAutoBattle(GamePeer& player, const int32_t&)
{
    auto& fightsAlone = StateOf<PlayerBattles>(player).fightsAlone;
    constexpr int32_t on = 643, off = 5650;
    fightsAlone = !fightsAlone;
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = result::MemberNews, .para1 = fightsAlone ? on : off });
    // Switched on in the middle of a fight, it takes over at once; switched off, the Fight itself
    // is not told.
    if (Fight* const fight = fightsAlone ? BattlesOf(player).fight.get() : nullptr)
        fight->FightOnAlone(player);
}
ON_REQUEST(kRequestAutoBattle, ToggleAutoBattle);

// --- … and out of it -------------------------------------------------------------------------------------------------

static void SetStrength(GamePeer& player, size_t slot, int32_t life, int32_t mana)
{
    constexpr int16_t kLife = 1, kMana = 2;
    Fighter& member = BattlesOf(player).squad[slot];
    // Told before it is stored, since the change is measured from the old value: from 40 to 100
    // life the client hears 60 and 100.
    TellChange(player, player.GetConfig().charUnique, int32_t(slot), {}, kLife, life - member.life, life);
    TellChange(player, player.GetConfig().charUnique, int32_t(slot), {}, kMana, mana - member.mana);
    member.life = life;
    member.mana = mana;
}

// All find their strength again; who fell is still weak, until he sees the hospital or the next battle is over.
static void Rest(GamePeer& player)
{
    const Squad& squad = BattlesOf(player).squad;
    for (size_t slot = 0; slot < squad.size(); slot++)
    {
        if (!squad[slot].kind)
            continue;
        const int32_t max = demo::MaxLife(squad[slot].level);
        // Half is rounded down: of 91 a fallen member gets 45. Mana comes back whole for both.
        SetStrength(player, slot, squad[slot].IsAlive() ? max : max / 2, demo::MaxMana(squad[slot].level));
    }
}

// Who has beaten a pack knows all of its kind.
static void LearnKind(GamePeer& player, CharId enemy)
{
    const auto pack = std::ranges::find(kPacks, enemy, &Pack::charId);
    // Looks for another beaten pack of this kind. The enemy itself is left out, because Finish has
    // already put it among the beaten. The lambda reads pack, so it may run only after the test
    // against the end of the table.
    const auto isKnown = [&](const Pack& other)
    { return other.kind == pack->kind && other.charId != enemy && BattlesOf(player).beaten.contains(other.charId); };
    if (pack != std::end(kPacks) && std::ranges::none_of(kPacks, isKnown))
        BattlesOf(player).learnt.insert(pack->kind);
}

// Fills life and mana, for the fallen as well. It returns false and changes nothing during a
// fight, for a place that is empty or outside the squad, or for a member who lacks nothing.
bool Restore(GamePeer& player, int32_t place)
{
    const Squad& squad = BattlesOf(player).squad;
    if (place < 0 || size_t(place) >= squad.size() || BattlesOf(player).fight)
        return false;
    const Fighter& member = squad[size_t(place)];
    const int32_t life = demo::MaxLife(member.level), mana = demo::MaxMana(member.level);
    if (!member.kind || (member.life >= life && member.mana >= mana))
        return false;
    SetStrength(player, size_t(place), life, mana);
    return true;
}

bool Heal(GamePeer& player, int32_t place, int32_t life)
{
    const Squad& squad = BattlesOf(player).squad;
    if (place < 0 || size_t(place) >= squad.size() || BattlesOf(player).fight)
        return false;
    const Fighter& member = squad[size_t(place)];
    const int32_t max = demo::MaxLife(member.level);
    // Unlike Restore, this does not raise the fallen.
    if (!member.IsAlive() || member.life >= max)
        return false;
    // With 80 of 100 life a gift of 50 ends at 100. Mana is handed back as it was.
    SetStrength(player, size_t(place), std::min(max, member.life + life), member.mana);
    return true;
}

static void Finish(GamePeer& player, Fight::Result result)
{
    struct Prize
    {
        int64_t gold, experience;
    };
    PlayerBattles& battles = BattlesOf(player);
    const ServerConfig& config = player.GetConfig();
    const CharId enemy = battles.fight->GetEnemy();
    const int32_t prize = battles.fight->GetPrize();
    // For a watcher the room is closed and nothing more: no booty, rest or prize, and no pack
    // counts as beaten.
    const bool isWatched = battles.fight->IsWatchedBy(player);
    if (result == Fight::kWon && !isWatched)
        for (const Pack& pack : kPacks)
            if (pack.charId == enemy)
            {
                LeaveBooty(player, demo::kLeather, pack.count);
                LeaveBooty(player, demo::kHerbs, 1);
            }
    // The fight leaves battles before the rest follows, because StartBattle, Restore and Heal
    // refuse while one is set. The local pointer keeps it alive for its end, which gets a
    // reference to it.
    const auto fight = std::exchange(battles.fight, nullptr);
    player.Send(GAMEMSG_RESPONSE_BATTLEROOMCLOSE);
    if (isWatched)
        return;
    if (fight->GetKind() != kLeagueFight) // others fought there
        Rest(player);
    // A fight with an end of its own stops here: beaten, the prize and the road's listeners are
    // left alone.
    if (fight->GetEnd())
        return fight->GetEnd()(player, *fight, result == Fight::kWon);
    switch (result)
    {
        case Fight::kWon:
            // Has to come before LearnKind, which expects the enemy among the beaten.
            battles.beaten.insert(enemy);
            player.Send(GAMEMSG_RESPONSE_LOGOUT, BattleRoomQuit{ enemy });
            ChangeMoney(player, prize);
            // Experience is three times the gold, so a prize of 50 tells of 150.
            player.Send(GAMEMSG_RESPONSE_BATTLEEXPMONEYRESULTINFO, Prize{ prize, 3 * prize });
            LearnKind(player, enemy);
            break;
        case Fight::kLost: // somebody has carried him home, or to the gate
        {
            const demo::BarrowDoor* const door = player.map == demo::kBarrowMapNumber ? &demo::kBarrowEntrance
                                                 : player.map == demo::kTrainingMap   ? &demo::kTrainingEntrance
                                                                                      : nullptr;
            player.Send(GAMEMSG_RESPONSE_HEROPOS, door ? CharPlace{ config.charUnique, door->arrivalX, door->arrivalY }
                                                       : CharPlace{ config.charUnique, config.x, config.y });
            break;
        }
        // Whoever flees has not beaten the pack, and the return keeps it from the listeners.
        default: battles.avoided = enemy; return;
    }
    // Collected and put in order by name once, at the first fight that gets this far.
    static const auto all = InOrder<RoadFight>(&RoadFight::name);
    for (const RoadFight* const one : all)
        one->hear(player, enemy, result == Fight::kWon);
}

static void FinishWhenOver(GamePeer& player)
{
    if (const Fight* const fight = BattlesOf(player).fight.get(); fight && fight->GetResult() != Fight::kGoesOn)
        Finish(player, fight->GetResult());
}

static void TakeOrder(GamePeer& player, const BattleOrderRequest& order)
{
    Fight* const fight = BattlesOf(player).fight.get();
    if (!fight)
        return;
    fight->Carry(player, order);
    // Flight ends the fight at once; victory and defeat wait for the end of the turn, in EndTurn.
    if (fight->GetResult() == Fight::kFled)
        Finish(player, Fight::kFled);
}
ON_REQUEST(kRequestBattleOrder, TakeOrder);

static void EndTurn(GamePeer& player, const BattleTurnEndRequest& request)
{
    if (Fight* const fight = BattlesOf(player).fight.get())
        fight->EndTurn(player, request.turn);
    FinishWhenOver(player);
}
ON_REQUEST(kRequestBattleTurnEnd, EndTurn);

static void GiveUpTurn(GamePeer& player, const BattleTurnEndRequest& request) { EndTurn(player, request); }
ON_REQUEST(kRequestBattleGiveUpTurn, GiveUpTurn);

static void Leave(GamePeer& player)
{
    // Leaving counts as flight, so on the road the pack is avoided afterwards.
    if (BattlesOf(player).fight)
        Finish(player, Fight::kFled);
}
ON_REQUEST(kRequestBattleRoomQuit, Leave);

static void TakeSpoils(GamePeer& player)
{
    // The fillers are named after their offsets: 2 + 1 + 5 bytes put amount at byte 8, and 16 more
    // follow from byte 12.
    struct Money
    {
        int16_t charId;
        uint8_t member = 0, unused3[5] = {};
        int32_t amount;
        uint8_t unused12[16] = {};
    };
    const Fight* const fight = BattlesOf(player).fight.get();
    if (!fight)
        return;
    // A quarter rounded down, plus one: a prize of 50 gives 13, and one of 0 still gives 1.
    const int32_t found = fight->GetPrize() / 4 + 1;
    ChangeMoney(player, found);
    player.Send(
        GAMEMSG_RESPONSE_ADDWARMONEY, Money{ .charId = int16_t(player.GetConfig().charUnique.value), .amount = found });
}
ON_REQUEST(kRequestActOnFallen, TakeSpoils);
