// The corps: which one a player belongs to, who comes along, and their hall.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Guild.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/Corps.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Corps.h"

#include <algorithm>

using namespace demo;

namespace
{
    struct Corps
    {
        // Empty until HallOf is first called, so go through HallOf and not straight to this field.
        std::vector<Fighter> hall;
        // hallLevel counts from 1, so kHallLevels[hallLevel - 1] is the current row. A waitingKind
        // of 0 means that nobody waits.
        int32_t hallLevel = 1, state = 0, waitingKind = 0;
        int32_t chosen = 3; // none
    };
}

static constexpr int32_t kHallPlaces = 120, kFirstLevel = 5;

static bool IsOfCorps(int32_t kind)
{
    return std::ranges::find(kCorpsMembers, kind, &CorpsMember::kind) != std::end(kCorpsMembers);
}

static void TellState(GamePeer& player)
{
    const Corps& own = StateOf<Corps>(player);
    player.Send(GAMEMSG_RESPONSE_CORPS_SOL_ETC,
        CorpsStateNews{ .state = own.state, .waitingKind = own.waitingKind, .hallLevel = own.hallLevel });
}

static std::vector<Fighter>& HallOf(GamePeer& player)
{
    auto& hall = StateOf<Corps>(player).hall;
    // Fills the hall on first use. It then keeps its 120 places, empty ones having kind 0, so
    // references to places stay valid while fighters come and go.
    if (hall.empty())
    {
        hall.resize(kHallPlaces);
        // Pairs of hall place and index into kCorpsMembers. Places 0, 2 and 3 are taken at first,
        // and place 1 stays empty.
        for (const auto& [place, member] : { std::pair(0, 2), std::pair(2, 1), std::pair(3, 4) })
            hall[size_t(place)] = MakeFighter(kCorpsMembers[member].kind, kFirstLevel, 0);
    }
    return hall;
}

static WaitingSol Describe(const Fighter& waiting)
{
    WaitingSol place = DescribeWaiting(waiting);
    // The same function fills the table in TellLevels, so the experience shown for a waiting
    // member matches the start of that level.
    place.exp = ExpOfLevel(waiting.level);
    return place;
}

void TellLevels(GamePeer& player)
{
    struct Row
    {
        int64_t exp = 0, unused8 = 0;
    };
    static constexpr int32_t kTables = 9, kLevels = 200, kNationTable = 6;
    struct
    {
        Row rows[kTables][kLevels];
    } news;
    // The level is the index itself, so row 0 stays at zero, as do all tables other than the two
    // filled here.
    for (int32_t level = 1; level < kLevels; level++)
    {
        news.rows[kCorpsExpTable][level].exp = ExpOfLevel(level);
        news.rows[kNationTable][level].exp = 800 * level;
    }
    player.Send(GAMEMSG_RESPONSE_LEVELUPTABLE, news);
}

static void TellCorps(GamePeer& player)
{
    TellLevels(player);
    CorpsLevelTable table;
    // Here the index starts at 0 for the first entry: 100, then 400, then 900.
    for (int64_t level = 0; level < CorpsLevelTable::kLevels; level++)
        table.levels[level].exp = 100 * (level + 1) * (level + 1);
    player.Send(GAMEMSG_RESPONSE_CORPS_LEVELTABLE, table);
    for (int32_t corps = 0; corps < kCorpsCount; corps++)
        player.Send(GAMEMSG_RESPONSE_CORPS_INFO,
            CorpsNews{
                .corps = corps, .exp = 250 * (corps + 1), .isSelected = corps == StateOf<Corps>(player).chosen });
    // The hall is sent in portions of kOnce places. kHallPlaces must be a multiple of kOnce, or
    // the last portion would read past the end of the hall.
    for (int32_t first = 0; first < kHallPlaces; first += CorpsHallNews::kOnce)
    {
        CorpsHallNews news;
        for (int32_t i = 0; i < CorpsHallNews::kOnce; i++)
        {
            news.indexes[i] = first + i;
            news.places[i] = Describe(HallOf(player)[size_t(first + i)]);
        }
        player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
    }
    TellState(player);
}

static void ChooseCorps(GamePeer& player, const int32_t& corps)
{
    if (corps < 0 || corps >= kCorpsCount)
        return;
    StateOf<Corps>(player).chosen = corps;
    player.Send(GAMEMSG_RESPONSE_CORPS_MAINSELECT, corps);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_MAINSELECT, ChooseCorps);

static void CallMercenary(GamePeer& player, const int32_t& kind)
{
    Corps& own = StateOf<Corps>(player);
    // One mercenary can wait at a time. Another call is ignored until LetJoin has taken the first
    // one in.
    if (!IsOfCorps(kind) || own.waitingKind)
        return;
    own.state = 1;
    own.waitingKind = kind;
    TellState(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SOL_CREATE, CallMercenary);

static void LetJoin(GamePeer& player)
{
    Corps& own = StateOf<Corps>(player);
    // Join is called only if somebody waits and no fight is on; otherwise -1 stands for failure.
    // waitingKind is cleared after success alone, so a mercenary who could not join goes on
    // waiting.
    const int32_t place =
        own.waitingKind && !BattlesOf(player).fight ? Join(player, MakeFighter(own.waitingKind, kFirstLevel, 0)) : -1;
    if (place < 0)
        return;
    own.waitingKind = 0;
    TellMember(player, place, 1);
    TellState(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SET_WAIT_SOL, LetJoin);

// --- The hall --------------------------------------------------------------------------------------------------------

static void EnlargeHall(GamePeer& player, const CorpsHallUpgrade& request)
{
    int32_t& level = StateOf<Corps>(player).hallLevel;
    // Levels are bought one by one. Since level counts from 1, kHallLevels[level] is the row of
    // the next one: at level 1 the cost comes from index 1. The size test stands before that
    // access and keeps it within the table.
    if (request.level != level + 1 || request.level > int32_t(std::size(kHallLevels)) || !request.withGold ||
        player.money < kHallLevels[level].cost)
        return;
    // Must come before level++, or the cost of the level after next would be taken.
    ChangeMoney(player, -kHallLevels[level].cost);
    level++;
    player.Send(GAMEMSG_RESPONSE_CORPS_SOLHALL_UPGRADE, CorpsHallUpgraded{ .result = 1, .level = level });
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SOLHALL_UPGRADE, EnlargeHall);

static void TellPlace(GamePeer& player, CorpsHallNews::Kind kind, int32_t member, int32_t index)
{
#pragma pack(push, 1)
    // Packed, so that the place follows directly after the 6 bytes before it. The index fits into
    // one byte because the hall has 120 places.
    struct News
    {
        int32_t kind;
        uint8_t member, index;
        WaitingSol place;
    };
#pragma pack(pop)
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG,
        News{ kind, uint8_t(member), uint8_t(index), Describe(HallOf(player)[size_t(index)]) });
}

static void TakeBack(GamePeer& player, int32_t index)
{
    Fighter& waiting = HallOf(player)[size_t(index)];
    const int32_t place = waiting.kind ? Join(player, waiting) : -1;
    if (place < 0)
        return;
    // The place is emptied only after Join has succeeded, so a member who finds no room stays in
    // the hall. TellPlace then reports the emptied place.
    waiting = Fighter();
    TellMember(player, place, 1);
    TellPlace(player, CorpsHallNews::kTakenBack, place, index);
}

static void SendHome(GamePeer& player, int32_t index)
{
    Fighter& waiting = HallOf(player)[size_t(index)];
    // MoveHome stands last because it does the moving; the tests before it must have passed by
    // then.
    if (!waiting.kind || !HomeOf(player).isOpen || !MoveHome(player, waiting))
        return;
    waiting = Fighter();
    CorpsHallNews news;
    // 120 is one past the last place, 119, so only the first entry of the message names a real
    // place.
    std::ranges::fill(news.indexes, kHallPlaces);
    news.indexes[0] = index;
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
}

static void ChangeWith(GamePeer& player, const CorpsHallMove& move)
{
    Fighter* const member = move.member > 0 ? FindMember(player, move.member) : nullptr;
    // Only the places of the current hall level can be filled. TakeBack and SendHome accept any of
    // the 120.
    const bool isOpen = move.index >= 0 && move.index < kHallLevels[StateOf<Corps>(player).hallLevel - 1].places;
    if (!member || !isOpen || !IsOfCorps(member->kind))
        return;
    Fighter& waiting = HallOf(player)[size_t(move.index)];
    const uint8_t position = member->position;
    std::swap(*member, waiting);
    // The position belongs to the slot in the squad and not to the person, so the swap must not
    // change it.
    member->position = position;
    TellMember(player, move.member);
    // After the swap, kind 0 shows that the hall place was empty: the member was put in and nobody
    // came out. Otherwise two members were exchanged.
    TellPlace(player, member->kind ? CorpsHallNews::kExchanged : CorpsHallNews::kPutIn, move.member, move.index);
}

static Fighter* FindWaiting(GamePeer& player, const PickedHallMember& who)
{
    const bool isPlace = who.container == HallMemberRef::kHall && who.index >= 0 && who.index < kHallPlaces;
    Fighter* const waiting = isPlace ? &HallOf(player)[size_t(who.index)] : nullptr;
    return waiting && waiting->kind ? waiting : nullptr;
}

static void Teach(GamePeer& player, const CorpsLessonRequest& request)
{
    constexpr int32_t kHighest = 100, kGreatest = 3, kBand = 20;
    Fighter* const learner = FindWaiting(player, request.learner);
    if (!learner || request.cost <= 0 || player.money < request.cost)
        return;
    int32_t teachers = 0;
    int64_t exp = ExpOfLevel(learner->level);
    // A teacher's place is emptied as soon as it is counted. If the same place is listed twice,
    // FindWaiting returns null the second time. The learner is skipped, or the lesson would erase
    // its own pupil.
    for (const PickedHallMember& who : request.teachers)
        if (Fighter* const teacher = FindWaiting(player, who); teacher && teacher != learner)
        {
            // Teachers of levels 1 to 20 give one kLessonExp, those of 21 to 40 two: for level 21,
            // 20 / 20 + 1 = 2.
            exp += ((teacher->level - 1) / kBand + 1) * kLessonExp;
            *teacher = Fighter();
            teachers++;
        }
    // Without a valid teacher nothing has been changed yet, so no money is taken either.
    if (!teachers)
        return;
    // One lesson can raise several levels, up to 100. Experience beyond the level reached is
    // dropped, since the learner is made anew and reported with ExpOfLevel.
    while (learner->level < kHighest && ExpOfLevel(learner->level + 1) <= exp)
        learner->level++;
    *learner = MakeFighter(learner->kind, learner->level, 0);
    ChangeMoney(player, -request.cost);
    CorpsLessonNews news{ .learner = request.learner.index,
        .exp = ExpOfLevel(learner->level),
        .success = std::min(teachers, kGreatest),
        .level = int16_t(learner->level),
        .kind = learner->kind };
    // Runs over the length of the reply, so the request must hold at least as many teachers.
    for (size_t i = 0; i < std::size(news.teachers); i++)
        news.teachers[i] = { .container = request.teachers[i].container, .index = request.teachers[i].index };
    player.Send(GAMEMSG_RESPONSE_CORPS_SOL_COMPOSE, news);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SOL_COMPOSE, Teach);

static bool ServeCorps(GamePeer& player, const cltMsg& msg)
{
    const auto command = msg.Body<int32_t>();
    if (!command || *command < CorpsHallCommand::kTell || *command > CorpsHallCommand::kGoHome)
        return false;
    // The same body is read in two shapes, because the command decides which one applies. Each is
    // tested before it is used.
    const auto index = msg.Body<HallRequest<int32_t>>();
    const auto move = msg.Body<HallRequest<CorpsHallMove>>();
    // The range is tested here for all commands that carry a plain index, and the functions below
    // rely on it. ChangeWith tests its own index.
    const bool isPlace = index && index->value >= 0 && index->value < kHallPlaces;
    if (*command == CorpsHallCommand::kTell)
        TellCorps(player);
    else if (BattlesOf(player).fight)
        return true;
    else if (isPlace && *command == CorpsHallCommand::kTakeBack)
        TakeBack(player, index->value);
    else if (isPlace && *command == CorpsHallCommand::kGoHome)
        SendHome(player, index->value);
    else if (isPlace && *command == CorpsHallCommand::kDetails)
        TellHallDetails(player, CorpsHallNews::kDetails, index->value, HallOf(player)[size_t(index->value)],
            Describe(HallOf(player)[size_t(index->value)]));
    else if (move && (*command == CorpsHallCommand::kPutIn || *command == CorpsHallCommand::kExchange))
        ChangeWith(player, move->value);
    return true;
}
ON_COMMAND(ServeCorps);
