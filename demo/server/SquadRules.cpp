// What the player orders for his squad outside of battles: places, names, skills, who is hired and who goes, and the
// hall where others wait.
#include "demo/server/SquadRules.h"

#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "game/char/SolRecord.h"
#include "game/char/TimedBuff.h"
#include "game/common/PackedTime.h"
#include "net/GameMsg.h"
#include "net/records/Mercenaries.h"
#include "net/records/PersonState.h"
#include "net/records/SolHall.h"
#include "net/records/Titles.h"

#include <algorithm>
#include <cstring>

// Answers the orders a player gives for his squad and for the hall, changing the Fighters in his
// PlayerBattles state and sending back what changed. A place is an index into the squad, and an
// entry whose kind is 0 is a free place, so the others keep their indexes when somebody goes.
// Orders for one member go through FindMember, which gives null during a fight, and the order is
// then dropped without an answer. Join is the common way in for the newly hired and for those
// taken back from the hall. The hall is one array seen through pages of two sizes, and its news is
// built from the array as it stands, so the array has to be changed before the news is sent.
static constexpr size_t kSquad = 9;

// Gives null for a place out of range, for a free place and for the whole squad while a fight is
// on. The pointer leads into the squad itself, so don't keep it across Join or TellSquadAnew,
// which can grow the squad and move its members.
Fighter* FindMember(GamePeer& player, int32_t place)
{
    Squad& squad = BattlesOf(player).squad;
    const bool isThere = place >= 0 && size_t(place) < squad.size() && squad[size_t(place)].kind;
    return isThere && !BattlesOf(player).fight ? &squad[size_t(place)] : nullptr;
}

// Indexes the squad without a check, so the caller must pass a place below its size. A free place
// may be sent too: that is how LetGo tells the client that nobody is there any more.
void TellMember(GamePeer& player, int32_t place, uint8_t news)
{
    const SolRecord sol = DescribeMember(BattlesOf(player).squad[size_t(place)]);
    MemberRecord record{ .head = { .place = uint8_t(place), .kind = news } };
    // Copies as many bytes as the message has room for, so SolRecord must not be shorter than
    // record.sol.
    std::memcpy(record.sol, &sol, sizeof record.sol);
    player.Send(GAMEMSG_RESPONSE_SOL, record);
}

// TellMember can only describe places that exist, so a shorter squad is filled up with blank
// Fighters for the time of sending and then cut back. With 4 entries, places 4 to 8 go out as
// blanks and the size is 4 again afterwards.
void TellSquadAnew(GamePeer& player)
{
    Squad& squad = BattlesOf(player).squad;
    const size_t members = squad.size();
    squad.resize(std::max(members, kSquad));
    for (int32_t place = 0; place < int32_t(kSquad); place++)
        TellMember(player, place);
    squad.resize(members);
}

// Doesn't look whether there is enough money; the caller does that first. A price of 100 goes out
// as the amount -100, next to the new balance.
static void Pay(GamePeer& player, int64_t price)
{
    player.money -= price;
    player.Send(GAMEMSG_RESPONSE_CHANGEMONEY, MoneyChange{ .money = player.money, .amount = -price });
}

// --- Places and switches ---------------------------------------------------------------------------------------------

static void ChangePlaces(GamePeer& player, const FormationRequest& request)
{
    // Positions run from 0 to 8 and are not places in the squad. The check also makes the later
    // cast to uint8_t lossless.
    if (request.from < 0 || request.from > 8 || request.to < 0 || request.to > 8)
        return;
    Squad& squad = BattlesOf(player).squad;
    // One pass does the whole exchange, because each member is judged by his own old position.
    // With from 2 and to 5, the one at 2 goes to 5 and the one at 5 goes to 2; if nobody stands at
    // 5, only the first one moves.
    for (int32_t place = 0; place < int32_t(squad.size()); place++)
        if (Fighter* const member = FindMember(player, place))
        {
            const int32_t to = member->position == request.from ? request.to
                               : member->position == request.to ? request.from
                                                                : member->position;
            // The old position comes back from the exchange, so only those who really moved are
            // sent to the client.
            if (std::exchange(member->position, uint8_t(to)) != to)
                TellMember(player, place);
        }
}
ON_REQUEST(FormationRequest::kType, ChangePlaces);

static void LetRest(GamePeer& player, const RestRequest& request)
{
    // Place 0 is left out, so its member can't be sent to rest; LetGo, Rename and ChangeWith keep
    // the same rule.
    Fighter* const member = request.place > 0 ? FindMember(player, request.place) : nullptr;
    if (!member)
        return;
    member->rests = request.rests;
    player.Send(GAMEMSG_RESPONSE_SOLPOSCHECKBOX,
        RestSwitch{ { .place = request.place, .value = request.rests }, request.quiet });
}
ON_REQUEST(RestRequest::kType, LetRest);

static void LetFightAlone(GamePeer& player, const SemiAutoRequest& request)
{
    // Unlike resting, this switch is open to place 0 as well.
    Fighter* const member = FindMember(player, request.place);
    if (!member)
        return;
    member->semiAuto = request.on;
    player.Send(GAMEMSG_RESPONSE_SOLSEMIAUTOBATTLE, MemberSwitch{ .place = request.place, .value = request.on });
}
ON_REQUEST(SemiAutoRequest::kType, LetFightAlone);

// --- Skills ----------------------------------------------------------------------------------------------------------

static SolSkillSlot* FindSkill(Fighter* member, SkillId skill)
{
    // A null member is let through here, so callers can pass on the result of FindMember without a
    // test of their own.
    const auto slot = member ? std::ranges::find(member->skills, ShortSkillId(skill), &SolSkillSlot::skill) : nullptr;
    // Skill 0 marks an empty slot. Without the last test a request for skill 0 would find the
    // first empty slot and treat it as a known skill.
    return slot && slot != std::end(member->skills) && skill ? slot : nullptr;
}

static void SwitchSkill(GamePeer& player, const OneSkillSwitch& request)
{
    Fighter* const member = FindMember(player, request.place);
    SolSkillSlot* const slot = FindSkill(member, request.skill);
    if (!slot)
        return;
    slot->useInBattle = request.on != 0;
    // The slot number is the distance from the start of the member's skills, and the values are
    // read after the change, so the client gets the state that is now kept.
    player.Send(GAMEMSG_RESPONSE_ONESOLSOLSKILL, MemberSkill{ .place = request.place,
                                                     .slot = uint8_t(slot - member->skills),
                                                     .skill = slot->skill,
                                                     .level = slot->level,
                                                     .useInBattle = slot->useInBattle });
}
ON_REQUEST(OneSkillSwitch::kType, SwitchSkill);

static void TellSkills(GamePeer& player, uint8_t place, const Fighter& member)
{
    MemberSkills skills{ .place = place };
    std::memcpy(skills.skills, member.skills, sizeof skills.skills);
    player.Send(GAMEMSG_RESPONSE_PERSON_SKILL, skills);
}

// Only what he knows, each once.
static void OrderSkills(GamePeer& player, const SkillOrder& request)
{
    Fighter* const member = FindMember(player, request.place);
    if (!member)
        return;
    // Whole slots are sorted by where their skill stands in the request, so level and switch
    // travel with the skill and the request can add nothing. Known skills that it leaves out come
    // after the listed ones, in no promised order, and empty slots come last. If he knows 3, 9 and
    // 7 and the request lists 7, 3, the result is 7, 3, 9 and then the empty slots.
    std::ranges::sort(member->skills, {},
        [&](const SolSkillSlot& slot)
        {
            const auto wanted = std::ranges::find(request.skills, SkillId(slot.skill));
            return slot.skill ? wanted - std::begin(request.skills) : std::ssize(request.skills) + 1;
        });
    TellSkills(player, uint8_t(request.place), *member);
}
ON_REQUEST(SkillOrder::kType, OrderSkills);

static void RaiseSkill(GamePeer& player, const SkillRaise& request)
{
    constexpr int32_t kHighest = 20;
    Fighter* const member = FindMember(player, request.place);
    SolSkillSlot* slot = FindSkill(member, request.skill);
    if (member && !slot &&
        (slot = std::ranges::find(member->skills, ShortSkillId(), &SolSkillSlot::skill)) != std::end(member->skills))
        *slot = { request.skill, 0, 1 };
    // The test for the member has to come first, since the others read through him. One level
    // costs one point: at level 18 with 5 points, 2 levels lead to 20 and leave 3 points, while 3
    // levels would lead to 21 and are refused.
    if (!member || slot == std::end(member->skills) || request.levels < 1 || request.levels > member->skillPoints ||
        slot->level + request.levels > kHighest)
        return;
    slot->level = uint8_t(slot->level + request.levels);
    member->skillPoints = int16_t(member->skillPoints - request.levels);
    TellMember(player, request.place);
    TellSkills(player, request.place, *member);
    player.Send(GAMEMSG_RESPONSE_SKILLUP);
}
ON_REQUEST(SkillRaise::kType, RaiseSkill);

// --- Who comes, who goes ---------------------------------------------------------------------------------------------

static constexpr int64_t kHire = 100; // gold

// Takes the lowest position that no present member holds; free places don't count, whatever
// position they carry. With at most eight members present one of the nine positions is open, so
// the 0 at the end is only a fallback.
static uint8_t FreePosition(const Squad& squad)
{
    for (uint8_t position = 0; position < kSquad; position++)
        if (std::ranges::none_of(
                squad, [&](const Fighter& member) { return member.kind && member.position == position; }))
            return position;
    return 0;
}

// A place that somebody left is filled before the squad grows: if place 2 of 4 is free, the
// newcomer gets 2. His former position is dropped for a free one. The client isn't told here; the
// callers do that with the place they get back.
int32_t Join(GamePeer& player, Fighter member)
{
    Squad& squad = BattlesOf(player).squad;
    auto free = std::ranges::find(squad, 0, &Fighter::kind);
    if (free == squad.end() && squad.size() == kSquad)
        return -1;
    // The insert may move the whole squad, so the iterator is taken anew from its result.
    if (free == squad.end())
        free = squad.insert(free, Fighter());
    // Chosen before the member is written to his place, so the position he brought along doesn't
    // count as taken.
    member.position = FreePosition(squad);
    *free = member;
    return int32_t(free - squad.begin());
}

static void Hire(GamePeer& player, const EmployRequest& request)
{
    static constexpr int32_t kinds[] = { 101, 102, 103, 104, 105 };
    // Join doesn't ask about a fight, so it is ruled out here. Only the five listed kinds can be
    // hired.
    if (player.money < kHire || BattlesOf(player).fight || !std::ranges::count(kinds, request.kind))
        return;
    // Joining comes before paying, so a full squad costs the player nothing.
    const int32_t place = Join(player, MakeFighter(request.kind, 1, 0));
    if (place < 0)
        return;
    Pay(player, kHire);
    TellMember(player, place, 1);
}
ON_REQUEST(EmployRequest::kType, Hire);

// The place is blanked and not erased, because erasing would shift those behind him to other
// places while the client still knows them by the old ones.
static void LetGo(GamePeer& player, const DismissRequest& request)
{
    Fighter* const member = request.place > 0 ? FindMember(player, request.place) : nullptr;
    if (!member)
        return;
    *member = Fighter();
    TellMember(player, request.place);
}
ON_REQUEST(DismissRequest::kType, LetGo);

static void Rename(GamePeer& player, const SolNameRequest& request)
{
    // Any target but 0 is handed over whole to RenameAtHome; the squad is not touched then.
    if (request.target != 0)
        return RenameAtHome(player, request);
    Fighter* const member = request.place > 0 && request.target == 0 ? FindMember(player, request.place) : nullptr;
    if (!member)
        return;
    NewSolName news{ .place = request.place };
    news.name = request.name;
    // The name is taken back from the message and not from the request, so the server keeps it in
    // the very form that the client is told.
    member->name = news.name;
    player.Send(GAMEMSG_RESPONSE_SETSOLNAME, news);
}
ON_REQUEST(SolNameRequest::kType, Rename);

// --- Buffs -----------------------------------------------------------------------------------------------------------

static void TellBuffs(GamePeer& player, const BuffsRequest&)
{
    enum Change : int16_t
    {
        kAttack = 0,
        kWork = 2,
        kExp = 3,
    };
    // The list goes out at its full length of 60 entries, of which the first two are filled below.
    // Both are constants, so the answer is the same for each player who asks.
    struct News
    {
        TimedBuff buffs[60];
    } news;
    news.buffs[0] = { .source = 2, .kind = kExp, .value1 = 20, .endless = 1 };
    news.buffs[1] = { .source = 1, .kind = kAttack, .value1 = 5, .endless = 1 };
    player.Send(GAMEMSG_RESPONSE_BUFFINFO, news);
}
ON_REQUEST(BuffsRequest::kType, TellBuffs);

// --- The hall --------------------------------------------------------------------------------------------------------

static constexpr int32_t kPage = 10;

// Leaves the rent fields alone, because a Fighter doesn't know which place he waits in;
// DescribePlace adds them by index.
WaitingSol DescribeWaiting(const Fighter& waiting)
{
    WaitingSol place{ .kind = waiting.kind, .level = int16_t(waiting.level) };
    std::memcpy(place.skills, waiting.skills, sizeof place.skills);
    place.name = waiting.name;
    return place;
}

// The index is not checked and must lie within the hall. Index 9 is the last one that gets a rent
// date, and 10 goes without. A free place is described too, with kind 0.
static WaitingSol DescribePlace(const PlayerBattles& battles, int32_t index)
{
    WaitingSol place = DescribeWaiting(battles.hall[size_t(index)]);
    if (index < kPage) // the first page is rented
        place.rented[0] = PackedTime::Make(4, 1, 1, 0).value;
    return place;
}

// Reads the hall at the moment of sending, so callers finish their change first. Member and index
// are cut to one byte each.
static void TellPlace(GamePeer& player, HallNews::Kind kind, int32_t member, int32_t index)
{
#pragma pack(push, 1)
    // Packed, so that the place follows the two single bytes directly, without padding.
    struct News
    {
        int32_t kind;
        uint8_t member, index;
        WaitingSol place;
    };
#pragma pack(pop)
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG,
        News{ kind, uint8_t(member), uint8_t(index), DescribePlace(BattlesOf(player), index) });
}

// No member of the squad is concerned here, so the index fills the member's field as well.
void TellHallPlace(GamePeer& player, int32_t index) { TellPlace(player, HallNews::kOne, index, index); }

// Pages count from 1: page 2 covers the indexes 10 to 19. ServeHall lets pages 1 to 3 through, so
// the hall must have at least 30 places.
static void TellPage(GamePeer& player, int32_t page)
{
    HallPageNews news{ .page = uint8_t(page) };
    for (int32_t i = 0; i < kPage; i++)
        news.places[i] = DescribePlace(BattlesOf(player), (page - 1) * kPage + i);
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
}

// Shows the same hall as TellPage but with its own page size, so the same page number may begin at
// another index. Three of these pages must fit into the hall too.
static void TellLeaguePage(GamePeer& player, int32_t page)
{
    HallLeaguePageNews news{ .page = uint8_t(page) };
    for (int32_t i = 0; i < HallLeaguePageNews::kPlaces; i++)
        news.places[i] = DescribePlace(BattlesOf(player), (page - 1) * HallLeaguePageNews::kPlaces + i);
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
}

// The Fighter comes as an argument and not by index, so he need not wait in the hall. Of the place
// only the rent is used, and state and items go out as zeros.
void TellHallDetails(GamePeer& player, int32_t kind, int32_t index, const Fighter& waiting, const WaitingSol& place)
{
    constexpr size_t kItems = 15 * 56;
#pragma pack(push, 1)
    struct News
    {
        int32_t kind = 0;
        uint8_t index = 0;
        std::byte sol[976] = {};
        uint32_t rented[2] = {};
        int32_t state = 0;
        std::byte items[kItems] = {};
    } news;
#pragma pack(pop)
    const SolRecord sol = DescribeMember(waiting);
    news.kind = kind;
    news.index = uint8_t(index);
    std::memcpy(news.sol, &sol, sizeof news.sol);
    std::memcpy(news.rented, place.rented, sizeof news.rented);
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
}

static void TakeBack(GamePeer& player, int32_t index)
{
    Fighter& waiting = BattlesOf(player).hall[size_t(index)];
    // Join works on a copy, and the hall place is cleared only after it has succeeded, so with a
    // full squad he simply goes on waiting.
    const int32_t place = Join(player, waiting);
    if (place < 0)
        return;
    waiting = Fighter();
    TellMember(player, place, 1);
    TellPlace(player, HallNews::kTakenBack, place, index);
}

// One swap serves both orders. If somebody waits at the index the two change sides; if the hall
// place is free, the member goes in and his squad place becomes free.
static void ChangeWith(GamePeer& player, const HallMove& move)
{
    // Only the first ten hall places can be used for this.
    Fighter* const member = move.member > 0 && move.index < kPage ? FindMember(player, move.member) : nullptr;
    if (!member)
        return;
    Fighter& waiting = BattlesOf(player).hall[move.index];
    const uint8_t position = member->position;
    std::swap(*member, waiting);
    // The position belongs to the squad and not to the person: whoever comes out of the hall
    // stands where the other one stood, so no two members end up on one position.
    member->position = position;
    TellMember(player, move.member);
    // Read after the swap, kind tells what happened, whichever command was sent: 0 means that
    // nobody came back in exchange.
    TellPlace(player, member->kind ? HallNews::kExchanged : HallNews::kPutIn, move.member, move.index);
}

static bool ServeHall(GamePeer& player, const cltMsg& msg)
{
    // The same message is read in two shapes, with a single byte or with a HallMove as its value;
    // the command decides which of them counts.
    const auto request = msg.Body<HallRequest<uint8_t>>();
    const auto move = msg.Body<HallRequest<HallMove>>();
    // Handled before the test for a fight, so these pages can be looked at during one; the other
    // commands can't be used then.
    if (request && request->command == HallCommand::kPage && request->value >= 1 && request->value <= 3)
        TellPage(player, request->value);
    if (!request || BattlesOf(player).fight)
        return false;
    if (request->command == HallCommand::kLeaguePage && request->value >= 1 && request->value <= 3)
        TellLeaguePage(player, request->value);
    if (move && (request->command == HallCommand::kPutIn || request->command == HallCommand::kExchange ||
                    request->command == HallCommand::kLeagueExchange))
        ChangeWith(player, move->value);
    // The value comes from the client, so it is compared with the size of the hall before it is
    // used as an index. Going home, details and taking back all need somebody at that place.
    const bool isThere = request->value < BattlesOf(player).hall.size() && BattlesOf(player).hall[request->value].kind;
    // The hall place is cleared only if MoveHome returns true; otherwise he stays where he is.
    if (isThere && request->command == HallCommand::kGoHome && MoveHome(player, BattlesOf(player).hall[request->value]))
    {
        BattlesOf(player).hall[request->value] = Fighter();
        TellHallPlace(player, request->value);
    }
    if (isThere && request->command == HallCommand::kDetails)
        TellHallDetails(player, HallNews::kDetails, request->value, BattlesOf(player).hall[request->value],
            DescribePlace(BattlesOf(player), request->value));
    if (isThere && request->command == HallCommand::kTakeBack)
        TakeBack(player, request->value);
    return false; // nobody else has its commands
}
ON_COMMAND(ServeHall);
