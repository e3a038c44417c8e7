// Battlefields for one player: wolves have taken a meadow and a river's bank, and his squad takes them back, turn by
// turn.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/FieldBattle.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Battlefield.h"
#include "demo/world/Fighting.h"
#include "demo/world/Hall.h"
#include "demo/world/Packs.h"
#include "game/battlefield/BattlefieldData.h"
#include "net/GameMsg.h"
#include "net/records/BattleField.h"
#include "net/records/RaidReward.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <ranges>

namespace
{
    // kServerUnit is named as the owner of foes in ShowFighter; kSteps is how far a fighter led by
    // the server may walk in one deed.
    constexpr int32_t kWolf = 302, kWolfLevel = 3, kServerUnit = 3'600, kSteps = 6;

    struct Prize
    {
        int32_t item, count;
    };
    // Given away from first to last. FieldBattle::prize is the index of the next one, and when it
    // equals the size of this list nothing is left.
    constexpr Prize kPrizes[] = { { 201, 5 }, { 301, 10 } };

    // The hut stands among the trees, in nobody's way. At the river the wolves sit behind stakes on the other side.
    constexpr FieldThing kHut[] = { { demo::kFieldHut, kPlayerTeam, 0, { 60, 70, 64, 73 } } };
    // Cells are given as left, top, right and bottom, where right and bottom are already outside:
    // the stakes fill columns 25 and 26 of row 17.
    constexpr FieldThing kAtRiver[] = { { demo::kFieldYard, kPlayerTeam, 0, { 34, 18, 37, 21 } },
        { demo::kFieldStakes, kFoeTeam, 0, { 25, 17, 27, 18 }, 200, 200 } };
    constexpr FieldCraftPlace kCrafts[] = { { demo::kFieldFerry, { 27, 19 } }, { demo::kFieldHound, { 38, 23 } } };

    // In the hall. A bear takes two cells each way.
    constexpr int16_t kSpells[] = { 17, 20, 14, 16, 25, 22, 11, 26 };
    // A foe's cell is its upper left one, so the first bear fills columns 24 and 25 in rows 26 and
    // 27.
    constexpr FieldFoe kOnDais[] = { { demo::kBearKind, 4, { 24, 26 }, 2 }, { demo::kBearKind, 4, { 32, 26 }, 2 },
        { demo::kStoneHoundKind, 3, { 28, 30 } }, { demo::kConjurerKind, 4, { 29, 24 }, 1, kSpells } };

    // The client names a plan by raid when it opens a room and by room afterwards, so both numbers
    // must differ from plan to plan. The first plan has two more duties: FindPlan falls back on
    // it, and LookOn plays on it. A mission of 0 keeps the mission news from being sent, and foes
    // counts the wolves that come besides others.
    constexpr FieldPlan kPlans[] = {
        { .room = 1,
            .raid = 188,
            .map = demo::kFieldMap,
            .nameText = demo::kFieldMapText,
            .title = u"Wolf Meadow",
            .mission = demo::kFieldMission,
            .missionText = 102,
            .meeting = demo::kWolfMeadow,
            .foes = demo::kFieldFoes,
            .foesStay = false,
            .things = kHut,
            .crafts = {} },
        { .room = 2,
            .raid = 330,
            .map = demo::kFieldMap,
            .nameText = demo::kFerryMapText,
            .title = u"Ferry Bend",
            .mission = 0,
            .missionText = 103,
            .meeting = demo::kFerryBend,
            .foes = 3,
            .foesStay = true,
            .things = kAtRiver,
            .crafts = kCrafts },
        { .room = 3,
            .raid = 329,
            .map = demo::kHallFieldMap,
            .nameText = demo::kHallFieldMapText,
            .title = u"The Ember Hall",
            .mission = 0,
            .missionText = 104,
            .meeting = demo::kEmberHall,
            .foes = 0,
            .foesStay = false,
            .things = {},
            .crafts = {},
            .others = kOnDais },
    };
}

// Searches by the fighter's number, not by its place in the list. The fallen stay in the list but
// are not found, so a caller gets null for them as for an unknown number.
FieldFighter* FieldBattle::Find(int32_t index)
{
    const auto found = std::ranges::find(fighters, index, &FieldFighter::index);
    return found != fighters.end() && found->life > 0 ? &*found : nullptr;
}

// A destroyed thing is passed over, so a living one with the same team and slot is found even
// behind it.
FieldThing* FieldBattle::FindThing(int32_t team, int32_t slot)
{
    const auto found = std::ranges::find_if(
        things, [=](const FieldThing& one) { return one.team == team && one.slot == slot && one.life > 0; });
    return found != things.end() ? &*found : nullptr;
}

// Right and bottom lie outside, so rectangles that only touch do not meet: one that ends at column
// 2 and one that begins there share no cell.
static bool Meet(const Rect& a, const Rect& b)
{
    return a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;
}

// Traps do not block, or nobody could step into one. Neither do those aboard, whose cell is that
// of their ship. The number in but is the fighter who wants to move, whose own cells must not
// stand in his way.
bool FieldBattle::IsFree(const Rect& cells, int32_t but) const
{
    return std::ranges::none_of(things,
               [&](const FieldThing& one) { return one.life > 0 && !one.IsTrap() && Meet(one.cells, cells); }) &&
           std::ranges::none_of(fighters, [&](const FieldFighter& one)
               { return one.index != but && one.life > 0 && !one.ship && Meet(one.GetCells(), cells); });
}

// The sides are judged differently: any living foe keeps his side in the battle, but on the
// player's side only those of his squad do, whoever else still stands there.
bool FieldBattle::IsAlive(bool foes) const
{
    return std::ranges::any_of(fighters,
        [foes](const FieldFighter& one) { return one.life > 0 && one.isFoe == foes && (foes || one.IsOfSquad()); });
}

FieldBattle* FieldOf(GamePeer& player) { return BattlesOf(player).field.get(); }

BattleActionKey NextKey()
{
    // One counter serves the battlefields of all players. It is for deeds that the server begins;
    // an order of the player brings its own key.
    static int32_t serial = 900'000;
    return { GiveNumber<int32_t>(++serial), 0, 0 };
}

// --- The way in ------------------------------------------------------------------------------------------------------

static int32_t CountFoes(const FieldPlan& plan) { return plan.foes + int32_t(plan.others.size()); }

static BFRoomDef DescribeRoom(const FieldPlan& plan)
{
    constexpr int32_t kEnterAtOnce = 4, kMissions = 2, kForGroups = 3;
    constexpr int16_t kEndless = 7777;
    BFRoomDef def;
    def.openKind = kEnterAtOnce;
    def.map = uint16_t(plan.map);
    def.nameText = uint16_t(plan.nameText);
    def.mode = kMissions;
    def.kind = kForGroups;                             // or for one alone
    // The hall has no wolves but four others, which makes 5.
    def.memberBytes[0] = uint8_t(CountFoes(plan) + 1); // and the squad
    def.memberBytes[1] = 12;                           // with its ships and engines
    def.triggerFile = plan.mission;
    def.missionText = int16_t(plan.missionText);
    def.cameraYaw = 0;
    def.upgradeSet = demo::kFieldUpgrades;
    def.hasMainMap = 1;
    std::ranges::copy(std::array<int16_t, 4>{ 19, 22, 480, 640 }, def.mapRect);
    std::ranges::fill(def.rebirths, kEndless);
    def.picture = plan.meeting.picture;
    def.title = plan.title;
    return def;
}

static void ListRooms(GamePeer& player)
{
    constexpr int32_t kSpecial = 3;
    BFRoomPage page;
    for (size_t i = 0; i < std::size(kPlans); i++)
    {
        // Each plan takes a row of its own and the first column in it, so the page needs at least
        // as many rows as there are plans.
        BFRoomEntry& room = page.rooms[i][0];
        room.map = uint16_t(kPlans[i].nameText);
        room.minLevel = uint8_t(1 + i);
        room.members = room.value4 = 1;
        room.time = 30 * 60'000;
        // This number comes back to OpenRoom when he chooses the room.
        room.raid = kPlans[i].raid;
        room.type = kSpecial; // whoever opens a usual one speaks for a guild
        room.mapIndex = uint16_t(kPlans[i].map);
    }
    player.Send(GAMEMSG_RESPONSE_BF_PVEROOMLIST, page);
}
ON_REQUEST(kRequestBFRoomList, ListRooms);

static void OpenRoom(GamePeer& player, const int32_t& raid)
{
    // An unknown raid gets no answer. For a known one the room number goes out, by which later
    // requests name the plan.
    if (const auto* const plan = std::ranges::find(kPlans, raid, &FieldPlan::raid); plan != std::end(kPlans))
        player.Send(GAMEMSG_RESPONSE_BF_OPEN,
            BFOpen{ .room = plan->room, .ownTeam = kPlayerTeam, .def = DescribeRoom(*plan), .entryRoom = plan->room });
}
ON_REQUEST(kRequestBFOpen, OpenRoom);

static const FieldPlan& FindPlan(int32_t room)
{
    // The plans live as long as the program, so a FieldBattle may keep a pointer to the one
    // returned. A number that fits none gives the first plan.
    const auto* const plan = std::ranges::find_if(kPlans, [=](const FieldPlan& one) { return one.room == room; });
    return plan != std::end(kPlans) ? *plan : kPlans[0];
}

static void TellStatus(GamePeer& player, const FieldPlan& plan, bool running)
{
    constexpr uint32_t kTime = 30 * 60'000;
    constexpr uint8_t kForGroups = 3;
    // Sent in two states: AskEntry has it blink, without time or members, and Begin fills in the
    // clock and the squad.
    BFApplyInfo info{ .room = plan.room,
        .blinks = !running,
        .battleTime = running ? kTime : 0,
        .monsters = uint8_t(CountFoes(plan)),
        .maxMonsters = uint8_t(CountFoes(plan)),
        .entry = 1,
        .running = running,
        .roomKind = kForGroups };
    info.teamBytes[BFApplyInfo::kMembers.inside] = running ? uint8_t(BattlesOf(player).squad.size()) : uint8_t(0);
    player.Send(GAMEMSG_RESPONSE_BF_APPLYINFO, info);
}

static void AskEntry(GamePeer& player, const int32_t& room)
{
    TellStatus(player, FindPlan(room), false);
    // The number comes from the plan and not from the request, so an unknown room is answered with
    // that of the first plan.
    player.Send(GAMEMSG_RESPONSE_BF_ENTRY, BFEntry{ FindPlan(room).room });
}
ON_REQUEST(kRequestBFEntry, AskEntry);

// Numbers run from 1 in the order of arrival, which leaves 0 free to mean "no ship" in a fighter's
// ship. They come from the size of the list, so the fallen must stay in it, or a number would be
// given twice.
static void AddFighter(FieldBattle& field, FieldFighter fighter)
{
    fighter.index = int32_t(field.fighters.size()) + 1;
    field.fighters.push_back(fighter);
}

static void AddFoes(FieldBattle& field)
{
    const FieldPlan& plan = *field.plan;
    // Rows of three, two cells apart, and each row moved on by one: wolf 4 is the second of the
    // second row and stands 3 cells along x and 2 along y from the start. Wolves have half the
    // life of their level.
    for (int32_t wolf = 0; wolf < plan.foes; wolf++)
        AddFighter(field, { .kind = kWolf,
                              .level = kWolfLevel,
                              .life = demo::MaxLife(kWolfLevel) / 2,
                              .max = demo::MaxLife(kWolfLevel) / 2,
                              .squadSlot = wolf,
                              .cell = { plan.meeting.foeStart.x + 2 * (wolf % 3) + wolf / 3,
                                  plan.meeting.foeStart.y + 2 * (wolf / 3) },
                              .isFoe = true });
    // These stand where the plan puts them and have the full life of their level.
    for (const FieldFoe& foe : plan.others)
        AddFighter(field, { .kind = foe.kind,
                              .level = foe.level,
                              .life = demo::MaxLife(foe.level),
                              .max = demo::MaxLife(foe.level),
                              .squadSlot = int32_t(field.fighters.size()),
                              .cell = foe.cell,
                              .size = foe.size,
                              .isFoe = true,
                              .spells = foe.spells });
}

static Point PlaceOfSquad(const FieldBattle& field) // for the next of them
{
    // Counts whoever is already on the field, so it is right only while nobody but the squad has
    // been added. The first gets the start itself, the fifth 2 cells further along x and 2 along
    // y.
    const auto column = int32_t(field.fighters.size());
    const Point start = field.plan->meeting.start;
    return { start.x + 2 * (column % 3), start.y + 2 * (column / 3) };
}

static void LetIn(GamePeer& player, BFJoin join)
{
    constexpr int32_t kTurnTime = 60'000;
    join.ownTeam = kPlayerTeam;
    join.running = 1;
    // The battlefield has to be stored by now, as Join and LookOn do before they call.
    join.room = FieldOf(player)->plan->room;
    join.settings[0] = 1; // turns that one stays aboard
    std::ranges::fill(join.turnLimits, kTurnTime);
    player.Send(GAMEMSG_RESPONSE_BF_APPLY, join);
}

// Spears are weaker there.
static int32_t MaxLifeOnField(const Fighter& member)
{
    constexpr int32_t kSpearman = 102;
    const int32_t max = demo::MaxLife(member.level);
    // A twentieth less, with the twentieth rounded down: 200 becomes 190.
    return member.kind == kSpearman ? max - max / 20 : max;
}

static void Join(GamePeer& player, const BFApplyRequest& request)
{
    PlayerBattles& battles = BattlesOf(player);
    if (battles.fight || battles.field)
        return;
    const FieldPlan& plan = FindPlan(request.room);
    // Built aside and stored near the end, so giving up below leaves the player as he was.
    auto field = std::make_shared<FieldBattle>();
    field->plan = &plan;
    field->things.assign(plan.things.begin(), plan.things.end());
    // Numbers past the end of the squad and fallen members are passed over.
    for (const uint8_t place : request.places)
        if (place < battles.squad.size() && battles.squad[place].life > 0)
        {
            const Fighter& member = battles.squad[place];
            const int32_t max = MaxLifeOnField(member);
            // His wounds come along in proportion to the maximum on the field: with 50 of 100 at
            // home and 95 here he has 47. It is multiplied before it is divided, or the fraction
            // would be lost, and 1 is the least, so nobody enters fallen.
            AddFighter(*field, { .kind = member.kind,
                                   .level = member.level,
                                   .life = std::max(member.life * max / demo::MaxLife(member.level), 1),
                                   .max = max,
                                   .squadSlot = place,
                                   .cell = PlaceOfSquad(*field) });
        }
    // Nobody can fight, so there is no battlefield and no answer.
    if (field->fighters.empty())
        return;
    // Craft and foes come after the squad, because PlaceOfSquad counts the fighters so far.
    for (const FieldCraftPlace& craft : plan.crafts)
        AddCraft(*field, craft.kind, craft.cell);
    AddFoes(*field);
    if (plan.map == demo::kHallFieldMap)
        GiveTrapThings(player); // they lie at its gate
    // Before LetIn, which reads the room from the stored battlefield.
    battles.field = std::move(field);
    LetIn(player, { .def = DescribeRoom(plan) });
}
ON_REQUEST(kRequestBFApply, Join);

// A match of the team league: others fight, and he looks on.
static void LookOn(GamePeer& player, const int32_t&)
{
    constexpr int32_t kLeaders = 41, kSwordsman = 101, kArcher = 102, kLevel = 8;
    PlayerBattles& battles = BattlesOf(player);
    if (battles.fight || battles.field)
        return;
    battles.field = std::make_shared<FieldBattle>();
    FieldBattle& field = *battles.field;
    field.plan = &kPlans[0];
    // This flag shuts out his orders in TakeOrder, lets StepBattlefields lead both sides, and
    // keeps score, prizes and wounds away from him.
    field.isWatched = true;
    field.things.assign(field.plan->things.begin(), field.plan->things.end());
    // They stand where a squad would, but squadSlot only numbers them here and is no place in his
    // own squad.
    for (const int32_t kind : { kLeaders, kSwordsman, kArcher })
        AddFighter(field, { .kind = kind,
                              .level = kLevel,
                              .life = demo::MaxLife(kLevel),
                              .max = demo::MaxLife(kLevel),
                              .squadSlot = int32_t(field.fighters.size()),
                              .cell = PlaceOfSquad(field) });
    AddFoes(field);
    for (FieldFighter& fighter : field.fighters) // they meet where the first one stands, for there the view begins
        fighter.cell.y += fighter.isFoe ? 5 : 0;
    BFRoomDef def = DescribeRoom(*field.plan);
    def.kind = bf::TeamLeague;
    def.triggerFile = 0;
    LetIn(player, { .observer = 1, .def = def });
}
ON_REQUEST(GAMEMSG_REQUEST_BFTEAMLEAGUE_OBSERVE, LookOn);

static void TellObjects(GamePeer& player)
{
    const FieldBattle* const field = FieldOf(player);
    if (!field)
        return;
    BFObjectList list;
    // Entry i is thing i, destroyed ones included, so the list must have room for as many things
    // as the field holds.
    for (size_t i = 0; i < field->things.size(); i++)
    {
        const FieldThing& thing = field->things[i];
        list.entries[i] = { .kind = int16_t(thing.kind),
            .x = int16_t(thing.cells.left),
            .y = int16_t(thing.cells.top),
            .slot = int16_t(thing.slot),
            .team = int16_t(thing.team),
            .hp = thing.life,
            .maxHp = thing.max };
    }
    player.Send(GAMEMSG_RESPONSE_BF_TOTALOBJECT, list);
}
ON_REQUEST(kRequestBFTotalObject, TellObjects);

// --- The shepherds' hut ----------------------------------------------------------------------------------------------

static void TellWork(GamePeer& player, FieldBattle& field, BFUpgradeNews::Result result)
{
    // The record stays on the field from one message to the next, so the levels reached so far go
    // out with each piece of news. field.work must still be set here; callers clear it afterwards.
    field.attained.member = player.GetConfig().charUnique.value;
    field.attained.result = result;
    field.attained.upgrade = field.work;
    player.Send(GAMEMSG_RESPONSE_BF_UPGRADE, field.attained);
}

static void UseHut(GamePeer& player, const BFObjectActionRequest& request)
{
    enum Action
    {
        kAttack = 0,
        kUpgrade = 6,
        kStop = 7,
    };
    FieldBattle* const field = FieldOf(player);
    if (!field || field->over)
        return;
    if (request.action == kAttack)
        return StrikeThing(player, *field, request);
    // The yard hears of each request that is no attack, and the hut's own tests follow in any
    // case.
    UseYard(player, *field, request);
    if (request.action == kStop && field->work >= 0)
    {
        // Told before work is cleared, since TellWork reads it. The price is not given back.
        TellWork(player, *field, BFUpgradeNews::kGivenUp);
        field->work = -1;
    }
    // One work at a time, and value must be an index into kHutWorks; negative ones are refused
    // before the conversion to size_t.
    if (request.action != kUpgrade || field->work >= 0 || request.value < 0 ||
        size_t(request.value) >= std::size(demo::kHutWorks))
        return;
    const demo::FieldUpgrade& work = demo::kHutWorks[request.value];
    if (player.money < work.price)
        return;
    // Paid at the beginning; GoOnWorking counts the turns down.
    ChangeMoney(player, -work.price);
    field->work = request.value;
    field->workTurns = work.turns;
    TellWork(player, *field, BFUpgradeNews::kBegun);
}
ON_REQUEST(kRequestBFObjectAction, UseHut);

static void GoOnWorking(GamePeer& player, FieldBattle& field)
{
    // Runs at the start of the player's turns. A work of two turns goes to 1 the first time and is
    // done the second time; without work the counter is not touched.
    if (field.work < 0 || --field.workTurns > 0)
        return;
    const demo::FieldUpgrade& work = demo::kHutWorks[field.work];
    // Written before the news goes out, which carries the levels.
    field.attained.levels[bf::FindUpgradeKind(work.kind)] = work.level;
    TellWork(player, field, BFUpgradeNews::kDone);
    field.work = -1;
}

static int32_t ForceOf(const FieldBattle& field, const FieldFighter& actor) // percent
{
    int32_t force = 100;
    // A work counts only while its level is the one reached, so a second level replaces the
    // percent of the first. Different kinds add up: 10 and 15 make 125. Foes stay at 100.
    for (const demo::FieldUpgrade& work : demo::kHutWorks)
        if (!actor.isFoe && field.attained.levels[bf::FindUpgradeKind(work.kind)] == work.level)
            force += work.percent;
    return force;
}

// --- Turns -----------------------------------------------------------------------------------------------------------

static void GiveTurn(GamePeer& player, FieldBattle& field, int32_t team)
{
    constexpr int32_t kTurnTime = 60'000;
    constexpr float kBegin = 2;
    field.turnTeam = team;
    // Only the player's turns are counted. The foes' turn keeps the number, and EndFighter
    // compares requests with it.
    field.turn += team == kPlayerTeam;
    // StepBattlefields starts again with the first fighter, once the pause of two seconds is over.
    field.next = 0;
    field.pause = kBegin;
    // Only the side whose turn begins is cleared. So a guard taken in one's own turn holds through
    // the other side's turn and ends when one's side is on again.
    for (FieldFighter& fighter : field.fighters)
        if (fighter.isFoe == (team == kFoeTeam))
            fighter.done = fighter.onGuard = false;
    BFTurn turn{ .team = uint8_t(team), .number = uint16_t(field.turn) };
    std::ranges::fill(turn.limits, kTurnTime);
    player.Send(GAMEMSG_RESPONSE_BF_TURNINFO, turn);
    if (team != kPlayerTeam)
        return;
    if (const int32_t mission = field.plan->mission; mission > 0 && field.kills > 0) // whoever counted otherwise
        player.Send(GAMEMSG_RESPONSE_BF_MONSTERKILLCOUNT, BFTriggerCount{ mission, 0, field.kills, 26 });
    // These go on once a round, in the player's turn, as the foes' turn has returned above.
    GoOnWorking(player, field);
    GoOnMaking(player, field);
    GoOnTrapping(player, field);
}

void ShowFighter(GamePeer& player, const FieldFighter& fighter)
{
    constexpr float kSouth = 0, kNorth = 180;
    BFMakeChar record;
    record.team = fighter.isFoe ? kFoeTeam : kPlayerTeam;
    record.summoned = fighter.isSummoned;
    record.member = record.squadSlot = uint8_t(fighter.squadSlot);
    record.kind = fighter.kind;
    record.charId = fighter.index;
    // Foes belong to the server, the other fighters of a watched match to kMira, and only the rest
    // to the player himself.
    record.owner = fighter.isFoe                ? kServerUnit
                   : FieldOf(player)->isWatched ? kMira.charId.Value()
                                                : player.GetConfig().charUnique.value;
    record.x = int16_t(fighter.cell.x);
    record.y = int16_t(fighter.cell.y);
    record.life = fighter.life;
    record.maxLife = fighter.max;
    // Sent as the full amount of the level, whatever a member had left at home.
    record.mana = record.maxMana = demo::MaxMana(fighter.level);
    record.level = uint8_t(fighter.level);
    record.facing = fighter.isFoe ? kSouth : kNorth;
    player.Send(GAMEMSG_RESPONSE_BF_MAKE_CHAR, record);
}

void TellOwnList(GamePeer& player, const FieldBattle& field)
{
    struct OwnList
    {
        int16_t indices[10];
    };
    OwnList own;
    // An index of -1 marks an unused place. After ten living fighters the rest are left out.
    std::ranges::fill(own.indices, int16_t(-1));
    size_t count = 0;
    for (const FieldFighter& fighter : field.fighters)
        if (!fighter.isFoe && fighter.life > 0 && count < std::size(own.indices))
            own.indices[count++] = int16_t(fighter.index);
    player.Send(GAMEMSG_RESPONSE_BF_MYCHARLIST, own);
}

static void Begin(GamePeer& player)
{
    FieldBattle* const field = FieldOf(player);
    // The first request sets begun, so a second one changes nothing. Until then StepBattlefields
    // leaves the field alone.
    if (!field || std::exchange(field->begun, true))
        return;
    // The fighters are shown first, because the messages that follow speak of them by number.
    for (const FieldFighter& fighter : field->fighters)
        ShowFighter(player, fighter);
    if (!field->isWatched)
        TellOwnList(player, *field);
    TellStatus(player, *field->plan, true);
    player.Send(GAMEMSG_RESPONSE_BF_START, BFStart{ 30 * 60'000 });
    player.Send(GAMEMSG_RESPONSE_BF_CLIMATEINFO, BFClimate{ .direction = 5, .wind = 1 });
    if (const int32_t mission = field->plan->mission; mission > 0)
        player.Send(GAMEMSG_RESPONSE_BF_TRIGGERSTATE, BFTriggerState{ mission, 1 });
    GiveTurn(player, *field, kPlayerTeam);
}
ON_REQUEST(kRequestBFReady, Begin);

static void ShowAgain(GamePeer& player, const BFCharInfoRequest& request)
{
    FieldBattle* const field = FieldOf(player);
    if (FieldFighter* const fighter = field ? field->Find(request.character) : nullptr)
    {
        fighter->isHidden = false;
        ShowFighter(player, *fighter);
    }
}
ON_REQUEST(kRequestBFCharInfo, ShowAgain);

// --- Deeds -----------------------------------------------------------------------------------------------------------

static void TellInfo(GamePeer& player, const FieldFighter& fighter, BattleActionKey key, BFCharInfoKind kind,
    int32_t value = 0, int32_t second = 0, int32_t killer = 0)
{
    // What the values say depends on the kind: with kBFHit the damage, with kBFLife the change and
    // the life that is left. Healing turns both signs round, as in Cast.
    BFCharInfo info;
    info.charId = int16_t(fighter.index);
    info.second = uint16_t(killer);
    info.key = key;
    info.kind = kind;
    info.values[0] = value;
    info.values[1] = second;
    player.Send(GAMEMSG_RESPONSE_BF_CHARINFO, info);
}

static BFScoreEntry DescribeHero(const GamePeer& player, const FieldBattle& field)
{
    constexpr int32_t kMerit = 10; // for each wolf
    BFScoreEntry own;
    own.name = player.hero.name;
    own.id = player.GetConfig().charUnique.value;
    own.first = kMerit * field.kills;
    own.pair[0] = int16_t(field.kills);
    own.level = player.hero.level;
    own.kind = player.hero.kind;
    return own;
}

static void TellMerits(GamePeer& player)
{
    if (const FieldBattle* const field = FieldOf(player))
    {
        BFContribution record;
        record.entries[0] = DescribeHero(player, *field);
        player.Send(GAMEMSG_RESPONSE_BF_CONTRIBUTE, record);
    }
}
ON_REQUEST(kRequestBFContribute, TellMerits);

// Ends the battle for either side; team is the one that has won. Orders are refused from then on,
// and StepRewards takes over when the pause has run out.
static void Win(GamePeer& player, FieldBattle& field, int32_t team)
{
    constexpr float kGoodbye = 6;
    constexpr int64_t kExperience = 120;
    const bool won = team == kPlayerTeam;
    field.over = true;
    field.won = won;
    field.pause = kGoodbye;
    // A defeat counts like a plan without a mission, so state 2 is told only after a victory.
    if (const int32_t mission = won ? field.plan->mission : 0; mission > 0)
        player.Send(GAMEMSG_RESPONSE_BF_TRIGGERSTATE, BFTriggerState{ mission, 2 });
    struct Winner
    {
        uint8_t team;
    };
    player.Send(GAMEMSG_RESPONSE_BF_CLOSEWAITTIME, Winner{ uint8_t(team) });
    if (field.isWatched)
    {
        // With won taken back, StepRewards closes the room without offering prizes.
        field.won = false;
        return;
    }
    BFScore score{ .team = kPlayerTeam, .result = won ? BFScore::kWon : BFScore::kLost };
    score.entries[0] = DescribeHero(player, field);
    score.isFinal = 1;
    player.Send(GAMEMSG_RESPONSE_BF_SCOREINFO, score);
    BFReward reward{ .won = won };
    // One entry for each place of the squad, which must therefore fit into the record. After a
    // defeat the message goes out all the same.
    if (won)
        std::fill_n(reward.experience, BattlesOf(player).squad.size(), kExperience);
    player.Send(GAMEMSG_RESPONSE_BF_GETITEMLIST, reward);
}

// Works out one hit, tells it, and ends the battle if it fells the last who counts on a side. A
// caller with several targets must look at field.over between them, as Cast does, or Win could run
// twice.
static void Hurt(GamePeer& player, FieldBattle& field, const FieldFighter& actor, FieldFighter& target,
    BattleActionKey key, int32_t percent = 100)
{
    constexpr int32_t kMax = 100;
    const int32_t min = demo::MinDamage(actor.level), max = demo::MaxDamage(actor.level);
    // The roll lies between min and max, both included. Each division rounds down: a roll of 11 at
    // 75 percent is 8, and a force of 110 still leaves it at 8.
    int32_t damage = (min + std::rand() % (max - min + 1)) * percent / kMax * ForceOf(field, actor) / kMax;
    // Guard halves first. The cap at the life that is left keeps life from falling below 0 and
    // tells the client what was really lost.
    damage = std::min(target.onGuard ? damage / 2 : damage, target.life);
    target.life -= damage;
    TellInfo(player, target, key, kBFHit, damage, 0, actor.index);
    TellInfo(player, target, key, kBFLife, -damage, target.life);
    if (target.life > 0)
        return;
    TellInfo(player, target, key, kBFDeath, 0, 0, actor.index);
    field.kills += target.isFoe;
    // The side of the fallen one is asked, so the winner is the other.
    if (!field.IsAlive(target.isFoe))
        Win(player, field, target.isFoe ? kPlayerTeam : kFoeTeam);
}

void TellOrder(GamePeer& player, BFOrderKind kind, const FieldFighter& actor, int32_t target, Point cell,
    BattleActionKey key, int32_t value)
{
    BFOrder order{
        .kind = kind, .character = int16_t(actor.index), .target = int16_t(target), .x = cell.x, .y = cell.y
    };
    order.values[0] = value;
    order.key = key;
    player.Send(GAMEMSG_RESPONSE_BF_ORDER, order);
}

// In steps, between the cells of both that are nearest to each other.
static int32_t Distance(const Rect& a, const Rect& b)
{
    // Along each axis neighbours are 1 apart and overlapping ones 0, and both axes are added. One
    // that ends at column 3 and one that begins there are 1 apart; meeting only at a corner makes
    // 2, too far for a blow in LetAct.
    return std::max({ b.left - a.right + 1, a.left - b.right + 1, 0 }) +
           std::max({ b.top - a.bottom + 1, a.top - b.bottom + 1, 0 });
}
static int32_t Distance(const FieldFighter& a, const FieldFighter& b) { return Distance(a.GetCells(), b.GetCells()); }
static int32_t Distance(const FieldFighter& a, Point cell)
{
    // The cell becomes a rectangle of one by one, so a large beast is measured from its nearest
    // cell.
    return Distance(a.GetCells(), { cell.x, cell.y, cell.x + 1, cell.y + 1 });
}

// Wolves that somebody sees again.
static void ShowWhoIsSeen(GamePeer& player, FieldBattle& field)
{
    constexpr int32_t kSight = 5;
    // EndFighter hides a foe, and anyone living on the other side within 5 steps brings it back.
    for (FieldFighter& wolf : field.fighters)
        if (wolf.isHidden && wolf.life > 0 &&
            std::ranges::any_of(field.fighters,
                [&](const FieldFighter& one) { return !one.isFoe && one.life > 0 && Distance(one, wolf) <= kSight; }))
        {
            wolf.isHidden = false;
            ShowFighter(player, wolf);
        }
}

static void Move(GamePeer& player, FieldBattle& field, FieldFighter& actor, Point cell, BattleActionKey key)
{
    // A place that is taken refuses the move without a word. The whole body must fit, but his own
    // old cells do not count against him.
    if (!field.IsFree({ cell.x, cell.y, cell.x + actor.size, cell.y + actor.size }, actor.index))
        return;
    actor.cell = cell;
    // Passengers carry the number of their ship and go with it; for a fighter who carries nobody
    // this finds none.
    for (FieldFighter& passenger : field.fighters)
        if (passenger.ship == actor.index)
            passenger.cell = cell;
    TellOrder(player, kBFMove, actor, -1, cell, key);
    // After the move, which may have brought somebody within sight.
    ShowWhoIsSeen(player, field);
}

// A magic reaches its neighbours with half of its force.
static void Cast(GamePeer& player, FieldBattle& field, FieldFighter& actor, const BFOrderRequest& order, Point cell)
{
    constexpr int32_t kHealingOrder = 103;
    TellOrder(player, kBFMagic, actor, order.target, cell, order.key, order.first);
    if (order.first == kHealingOrder)
    {
        if (FieldFighter* const target = field.Find(order.target))
        {
            // Twice the greatest damage of his level, but no more than is missing: with 40 to give
            // and 15 missing it is 15.
            const int32_t gain = std::min(demo::MaxDamage(actor.level) * 2, target->max - target->life);
            target->life += gain;
            TellInfo(player, *target, order.key, kBFHit, -gain, 0, actor.index);
            TellInfo(player, *target, order.key, kBFLife, gain, target->life);
        }
        return;
    }
    // The cell itself gets 150 percent, one step beside it 75. The test of over ends the hits when
    // the last foe has fallen, so that Win does not run again.
    for (FieldFighter& target : field.fighters)
        if (target.isFoe && target.life > 0 && Distance(target, cell) <= 1 && !field.over)
            Hurt(player, field, actor, target, order.key, Distance(target, cell) == 0 ? 150 : 75);
}

static void TakeOrder(GamePeer& player, const BFOrderRequest& order)
{
    FieldBattle* const field = FieldOf(player);
    FieldFighter* const actor = field ? field->Find(order.character) : nullptr;
    // The order of the tests matters. Craft and traps are asked once it is clear that the player
    // may give orders now, but before done and ship, so they also hear orders for someone finished
    // or aboard. Where one of them returns true, the order goes no further.
    if (!actor || actor->isFoe || field->over || field->isWatched || field->turnTeam != kPlayerTeam ||
        TakeCraftOrder(player, *field, *actor, order) || TakeTrapOrder(player, *field, *actor, order) || actor->done ||
        actor->ship)
        return;
    const Point cell{ order.x, order.y };
    FieldFighter* const target = field->Find(order.target);
    switch (order.kind)
    {
        case kBFMove: return Move(player, *field, *actor, cell, order.key);
        // The blow then comes from wherever Move has left him.
        case kBFMoveAndAttack: Move(player, *field, *actor, cell, order.key); [[fallthrough]];
        case kBFAttack:
            if (!target || !target->isFoe)
                return;
            TellOrder(player, kBFAttack, *actor, target->index, target->cell, order.key);
            return Hurt(player, *field, *actor, *target, order.key);
        case kBFMagic: return Cast(player, *field, *actor, order, cell);
        case kBFEndAction:
            // A first value of 0 takes guard, any other drops it. This does not set done, which is
            // up to EndFighter.
            actor->onGuard = order.first == 0;
            return TellOrder(player, kBFEndAction, *actor, -1, actor->cell, order.key);
        default: return;
    }
}
ON_REQUEST(kRequestBFOrder, TakeOrder);

// One of the player's has done what he could.
static void EndFighter(GamePeer& player, const BFHopeToEndTurn& request)
{
    FieldBattle* const field = FieldOf(player);
    FieldFighter* const actor = field ? field->Find(request.character) : nullptr;
    // Stands before the other tests, because they turn foes away. A foe that the client has
    // finished with counts as hidden until ShowWhoIsSeen or ShowAgain brings it back.
    if (actor && actor->isFoe)
        actor->isHidden = true;
    // A request that carries the number of another turn must not end anything in this one.
    if (!actor || actor->isFoe || field->over || field->isWatched || field->turnTeam != kPlayerTeam ||
        request.turn != field->turn)
        return;
    actor->done = true;
    // The foes are on as soon as no living fighter of his side is without done; the fallen are not
    // waited for.
    const bool goesOn = std::ranges::any_of(
        field->fighters, [](const FieldFighter& one) { return !one.isFoe && one.life > 0 && !one.done; });
    if (!goesOn)
        GiveTurn(player, *field, kFoeTeam);
}
ON_REQUEST(kRequestBFHopeToEndTurn, EndFighter);

// --- The wolves, and those who fight for others ----------------------------------------------------------------------

// In the hall there are walls and pits; the meadow is open.
static bool IsGround(const FieldBattle& field, const Rect& cells)
{
    using namespace demo::hall;
    if (field.plan->map != demo::kHallFieldMap)
        return true;
    // Tests the middle of each cell, hence the half. Rows are counted down from kUpper, so y is
    // subtracted. One bad cell is enough to refuse a large body.
    for (int32_t y = cells.top; y < cells.bottom; y++)
        for (int32_t x = cells.left; x < cells.right; x++)
            if (!IsFree(kLeft + (float(x) + 0.5f) * kStep, kUpper - (float(y) + 0.5f) * kStep))
                return false;
    return true;
}

// Step by step, past whoever and whatever stands there.
static std::vector<FieldFighter> FindWhereHeCanBe(const FieldBattle& field, const FieldFighter& actor)
{
    constexpr Point kWays[] = { { 0, 1 }, { 0, -1 }, { 1, 0 }, { -1, 0 } };
    // Each entry is a copy of the actor at a place he can reach, so Distance and GetCells work
    // with his size. The first is where he stands, so the result is not empty.
    std::vector<FieldFighter> found{ actor };
    // One round for each step: last is fixed when the round begins, and places found during it
    // wait for the next. So they come out in the order of their steps, up to six; open ground
    // gives at most 85 places.
    for (size_t step = 0, first = 0; step < size_t(kSteps); step++)
        for (const size_t last = found.size(); first < last; first++)
            for (const Point way : kWays)
            {
                FieldFighter there = actor;
                // Read by index each time, because push_back may move the entries.
                there.cell = { found[first].cell.x + way.x, found[first].cell.y + way.y };
                // Without the first test he would walk back and forth, and the list would fill
                // with repeats.
                if (!std::ranges::count(found, there.cell, &FieldFighter::cell) &&
                    field.IsFree(there.GetCells(), actor.index) && IsGround(field, there.GetCells()))
                    found.push_back(there);
            }
    return found;
}

// One deed of a fighter whom the server leads: a spell if he has any and the nearest enemy is
// within six steps, otherwise a walk towards it and a blow if he is then next to it.
static void LetAct(GamePeer& player, FieldBattle& field, FieldFighter& actor)
{
    const BattleActionKey key = NextKey();
    FieldFighter* prey = nullptr;
    // Only a nearer one replaces the prey, so of two at the same distance the earlier in the list
    // is chosen. Those aboard a ship are not hunted.
    for (FieldFighter& one : field.fighters)
        if (one.isFoe != actor.isFoe && one.life > 0 && !one.ship &&
            (!prey || Distance(one, actor) < Distance(*prey, actor)))
            prey = &one;
    if (!prey)
        return;
    constexpr int32_t kCastRange = 6;
    if (!actor.spells.empty() && Distance(*prey, actor) <= kCastRange)
    {
        // The count stays with the fighter from turn to turn: with eight spells the ninth cast is
        // the first again. Unlike Cast, this hits one target only.
        const demo::Spell& spell = demo::FindSpell(actor.spells[actor.cast++ % actor.spells.size()]);
        TellOrder(player, kBFMagic, actor, prey->index, prey->cell, key, spell.skill.order);
        return Hurt(player, field, actor, *prey, key);
    }
    // Foes of a plan with foesStay do not walk; they can still strike whoever stands next to them.
    if (Distance(*prey, actor) > 1 && !(actor.isFoe && field.plan->foesStay))
    {
        Point best = actor.cell;
        int32_t nearest = Distance(*prey, actor);
        // The places come in the order of their steps and only a nearer one replaces the best, so
        // among equally good places one with the fewest steps wins.
        for (const FieldFighter& there : FindWhereHeCanBe(field, actor))
            if (Distance(*prey, there) < nearest)
            {
                nearest = Distance(*prey, there);
                best = there.cell;
            }
        if (best != actor.cell)
            Move(player, field, actor, best, key);
        if (const FieldThing* const trap = SpringTrap(player, field, actor))
        {
            // Hurt needs an actor, so one is made up: level 6 gives the damage, and the index
            // names the trapper. The wound is a deed of its own and gets a new key.
            if (trap->kind == demo::kFieldEmbers)
                Hurt(player, field, { .index = field.trapper, .level = 6 }, actor, NextKey());
            return; // in a net he strikes nobody
        }
    }
    // Measured anew, because the walk may have changed the distance.
    if (Distance(*prey, actor) == 1)
    {
        TellOrder(player, kBFAttack, actor, prey->index, prey->cell, key);
        Hurt(player, field, actor, *prey, key);
    }
}

// --- The dice --------------------------------------------------------------------------------------------------------

static constexpr float kRollTime = 8;
static constexpr std::u16string_view kRival = u"Captain Roth"; // he wants his share

static RaidRewardRoll MakeRoll(std::u16string_view name, int32_t value)
{
    RaidRewardRoll roll{ .roll = value };
    roll.name = name;
    return roll;
}

static void OfferPrize(GamePeer& player, FieldBattle& field)
{
    // A roll of -1 means that he has not thrown for this prize yet, and RollDice takes a throw
    // only then.
    field.roll = -1;
    field.pause = kRollTime;
    // The first prize is announced with the whole list, later ones one by one. The client gets the
    // time in milliseconds, here 8000.
    if (field.prize > 0)
        return player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD,
            RaidRewardStage{ kPrizes[field.prize].item, int32_t(field.prize), int32_t(1000 * kRollTime) });
    RaidRewardList list{ .total = int32_t(std::size(kPrizes)), .duration = int32_t(1000 * kRollTime) };
    for (size_t i = 0; i < std::size(kPrizes); i++)
    {
        list.items[i] = kPrizes[i].item;
        list.counts[i] = kPrizes[i].count;
    }
    player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARDWAIT, list);
}

static void RollDice(GamePeer& player)
{
    struct Value
    {
        int32_t roll;
    };
    FieldBattle* const field = FieldOf(player);
    // Throws count only after a victory and once for each prize, as the first one leaves roll
    // above 0.
    if (!field || !field->won || field->roll >= 0)
        return;
    field->roll = 1 + std::rand() % 999;
    player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD_DICE, Value{ field->roll });
    player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD_MSG1, MakeRoll(player.hero.name, field->roll));
}
ON_REQUEST(kRequestRaidRewardRoll, RollDice);

static void GivePrize(GamePeer& player, FieldBattle& field)
{
    const int32_t other = 1 + std::rand() % 999;
    // Without a throw roll is still -1 and loses to any value from 1 to 999; an equal throw loses
    // too.
    const bool his = field.roll > other;
    // Moves on already here, so from now on prize is the number of those given away, which
    // StepRewards compares as well.
    const Prize& prize = kPrizes[field.prize++];
    player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD_MSG1, MakeRoll(kRival, other));
    const RaidRewardRoll best = his ? MakeRoll(player.hero.name, field.roll) : MakeRoll(kRival, other);
    RaidRewardWinner winner{ .item = prize.item, .roll = best.roll };
    winner.name = best.name;
    player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD_MSG2, winner);
    // The thing goes into a copy of the bag, and SetBag is reached only if he has won and PutInto
    // succeeded.
    if (GamePeer::Bag bag = player.bag; his && PutInto(bag, MakeThing(prize.item, prize.count)))
        SetBag(player, bag, kGiven);
    if (field.prize == std::size(kPrizes))
        player.Send(GAMEMSG_RESPONSE_BF_RAIDREWARD_END, RaidRewardEnd());
}

// As hurt as he was, by the hundredth; a hero gets up again.
static int32_t LifeAtHome(const Fighter& member, const FieldFighter& fighter)
{
    constexpr int32_t kWhole = 100;
    // The comparison gives 1 for the hero in slot 0 and 0 for a companion, who stays fallen.
    if (fighter.life <= 0)
        return fighter.squadSlot == 0;
    // Goes by percent, since the maximum on the field may be lower than at home: 47 of 95 is 49
    // percent, which makes 49 of 100. Whoever lives keeps at least 1.
    return std::max(demo::MaxLife(member.level) * (fighter.life * kWhole / fighter.max) / kWhole, 1);
}

static void CloseRoom(GamePeer& player)
{
    struct Room
    {
        int32_t room;
    };
    PlayerBattles& battles = BattlesOf(player);
    if (!battles.field)
        return;
    // Only for the squad is squadSlot a place in battles.squad. In a watched match the fighters
    // are strangers, and no life is written back.
    for (const FieldFighter& fighter : battles.field->fighters)
        if (fighter.IsOfSquad() && !battles.field->isWatched)
        {
            Fighter& member = battles.squad[size_t(fighter.squadSlot)];
            member.life = LifeAtHome(member, fighter);
        }
    // Read before the battlefield is let go.
    const int32_t room = battles.field->plan->room;
    battles.field.reset();
    player.Send(GAMEMSG_RESPONSE_BF_CLOSE, Room{ room });
    // Restore tells the change from the life written above, so it has to come afterwards. In the
    // end the whole squad is well again, the fallen too; Restore itself refuses empty places.
    for (size_t place = 0; place < battles.squad.size(); place++)
        Restore(player, int32_t(place));
}
ON_REQUEST(kRequestBFQuit, CloseRoom);

// When the score is read, the prizes are given away one after the other; then all go home.
static void StepRewards(GamePeer& player, FieldBattle& field)
{
    constexpr float kGoodbye = 3;
    // After a lost or watched battle the room closes at once, after a won one when the last prize
    // is gone.
    if (!field.won || field.prize == std::size(kPrizes))
        return CloseRoom(player);
    // The first call only offers. With two prizes it goes like this: 6 seconds after the victory
    // the first offer, 8 later the first prize and the second offer, 8 later the second prize, and
    // 3 later the room closes.
    if (!std::exchange(field.offered, true))
        return OfferPrize(player, field);
    GivePrize(player, field);
    if (field.prize < std::size(kPrizes))
        OfferPrize(player, field);
    else
        field.pause = kGoodbye;
}

static void StepBattlefields(LoopbackServer& server, float seconds)
{
    constexpr float kBetween = 1.6f;
    server.ForEachPlayer(
        [seconds](GamePeer& player)
        {
            const PlayerBattles* const battles = FindState<PlayerBattles>(player);
            // A copy of the pointer, because CloseRoom lets go of battles.field while StepRewards
            // still works with a reference to it.
            const std::shared_ptr<FieldBattle> field = battles ? battles->field : nullptr;
            const bool awaitsOrders = field && !field->over && field->turnTeam == kPlayerTeam && !field->isWatched;
            // The pause runs down only when the tests before it have let the field through, so no
            // time passes before it has begun or while the player's orders are awaited.
            if (!field || !field->begun || awaitsOrders || (field->pause -= seconds) > 0)
                return;
            if (field->over)
                return StepRewards(player, *field);
            // At most one deed for each call. The other side and the fallen are passed over
            // without a pause, and next has moved on before the deed begins.
            while (field->next < field->fighters.size())
                if (FieldFighter& one = field->fighters[field->next++];
                    one.isFoe == (field->turnTeam == kFoeTeam) && one.life > 0)
                {
                    // Set before the deed, because LetAct may end the battle, and then the longer
                    // pause from Win has to remain.
                    field->pause = kBetween;
                    return LetAct(player, *field, one);
                }
            // This side has nobody left to act. The player's side gets here only in a watched
            // match; otherwise EndFighter ends its turn.
            GiveTurn(player, *field, field->turnTeam == kFoeTeam ? kPlayerTeam : kFoeTeam);
        });
}
ON_TICK(StepBattlefields);

// --- Questions that need no answer here ------------------------------------------------------------------------------

static void Ignore(GamePeer&) {}
static void IgnoreDetails(GamePeer&) {}
static void IgnoreWins(GamePeer&) {}
static void IgnoreMission(GamePeer&) {}
// No turn waits for the end of an animation: the pauses in StepBattlefields set the pace of those
// whom the server leads.
ON_REQUEST(kRequestBFCharAniEnd, Ignore);
ON_REQUEST(kRequestBFPcCharInfo, IgnoreDetails);
ON_REQUEST(kRequestBFContinueWin, IgnoreWins);
ON_REQUEST(kRequestBFTriggerComplete, IgnoreMission);
