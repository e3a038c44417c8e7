// The corps: which one a player belongs to, who comes along, and their hall.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/PlayerContents.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/Corps.h"
#include "net/GameMsg.h"
#include "net/records/Corps.h"

#include <algorithm>

using namespace demo;

static constexpr int32_t kHallPlaces = 120, kFirstLevel = 5;

static bool IsOfCorps(int32_t kind)
{
    return std::ranges::find(kCorpsMembers, kind, &CorpsMember::kind) != std::end(kCorpsMembers);
}

static void TellState(GamePeer& player)
{
    const PlayerContents& contents = ContentsOf(player);
    player.Send(GAMEMSG_RESPONSE_CORPS_SOL_ETC,
        CorpsStateNews{
            .state = contents.corpsState, .waitingKind = contents.waitingKind, .hallLevel = contents.hallLevel });
}

static std::vector<Fighter>& HallOf(GamePeer& player)
{
    auto& hall = ContentsOf(player).corpsHall;
    if (hall.empty())
    {
        hall.resize(kHallPlaces);
        hall[0] = MakeFighter(kCorpsMembers[2].kind, kFirstLevel, 0);
    }
    return hall;
}

static void TellCorps(GamePeer& player)
{
    CorpsLevelTable table;
    for (int64_t level = 0; level < CorpsLevelTable::kLevels; level++)
        table.levels[level].exp = 100 * (level + 1) * (level + 1);
    player.Send(GAMEMSG_RESPONSE_CORPS_LEVELTABLE, table);
    for (int32_t corps = 0; corps < kCorpsCount; corps++)
        player.Send(GAMEMSG_RESPONSE_CORPS_INFO,
            CorpsNews{ .corps = corps, .isSelected = corps == ContentsOf(player).corps, .exp = 250 * (corps + 1) });
    for (int32_t first = 0; first < kHallPlaces; first += CorpsHallNews::kOnce)
    {
        CorpsHallNews news;
        for (int32_t i = 0; i < CorpsHallNews::kOnce; i++)
        {
            news.indexes[i] = first + i;
            news.places[i] = DescribeWaiting(HallOf(player)[size_t(first + i)]);
        }
        player.Send(GAMEMSG_RESPONSE_TGAMEMSG, news);
    }
    TellState(player);
}

static void ChooseCorps(GamePeer& player, const int32_t& corps)
{
    if (corps < 0 || corps >= kCorpsCount)
        return;
    ContentsOf(player).corps = corps;
    player.Send(GAMEMSG_RESPONSE_CORPS_MAINSELECT, corps);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_MAINSELECT, ChooseCorps);

static void CallMercenary(GamePeer& player, const int32_t& kind)
{
    PlayerContents& contents = ContentsOf(player);
    if (!IsOfCorps(kind) || contents.waitingKind)
        return;
    contents.corpsState = 1;
    contents.waitingKind = kind;
    TellState(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SOL_CREATE, CallMercenary);

static void LetJoin(GamePeer& player)
{
    PlayerContents& contents = ContentsOf(player);
    const int32_t place = contents.waitingKind && !BattlesOf(player).fight
                              ? Join(player, MakeFighter(contents.waitingKind, kFirstLevel, 0))
                              : -1;
    if (place < 0)
        return;
    contents.waitingKind = 0;
    TellMember(player, place, 1);
    TellState(player);
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SET_WAIT_SOL, LetJoin);

// --- The hall --------------------------------------------------------------------------------------------------------

static void EnlargeHall(GamePeer& player, const CorpsHallUpgrade& request)
{
    int32_t& level = ContentsOf(player).hallLevel;
    if (request.level != level + 1 || request.level > int32_t(std::size(kHallLevels)) || !request.withGold ||
        player.money < kHallLevels[level].cost)
        return;
    ChangeMoney(player, -kHallLevels[level].cost);
    level++;
    player.Send(GAMEMSG_RESPONSE_CORPS_SOLHALL_UPGRADE, CorpsHallUpgraded{ .result = 1, .level = level });
}
ON_REQUEST(GAMEMSG_REQUEST_CORPS_SOLHALL_UPGRADE, EnlargeHall);

static void TellPlace(GamePeer& player, CorpsHallNews::Kind kind, int32_t member, int32_t index)
{
#pragma pack(push, 1)
    struct News
    {
        int32_t kind;
        uint8_t member, index;
        HallPlace place;
    };
#pragma pack(pop)
    player.Send(GAMEMSG_RESPONSE_TGAMEMSG,
        News{ kind, uint8_t(member), uint8_t(index), DescribeWaiting(HallOf(player)[size_t(index)]) });
}

static void TakeBack(GamePeer& player, int32_t index)
{
    Fighter& waiting = HallOf(player)[size_t(index)];
    const int32_t place = waiting.kind ? Join(player, waiting) : -1;
    if (place < 0)
        return;
    waiting = Fighter();
    TellMember(player, place, 1);
    TellPlace(player, CorpsHallNews::kTakenBack, place, index);
}

static void ChangeWith(GamePeer& player, const CorpsHallMove& move)
{
    Fighter* const member = move.member > 0 ? FindMember(player, move.member) : nullptr;
    const bool isOpen = move.index >= 0 && move.index < kHallLevels[ContentsOf(player).hallLevel - 1].places;
    if (!member || !isOpen || !IsOfCorps(member->kind))
        return;
    Fighter& waiting = HallOf(player)[size_t(move.index)];
    const uint8_t position = member->position;
    std::swap(*member, waiting);
    member->position = position;
    TellMember(player, move.member);
    TellPlace(player, member->kind ? CorpsHallNews::kExchanged : CorpsHallNews::kPutIn, move.member, move.index);
}

bool ServeCorps(GamePeer& player, const cltMsg& msg)
{
    const auto command = msg.Body<int32_t>();
    if (!command || *command < CorpsHallCommand::kTell || *command > CorpsHallCommand::kGoHome)
        return false;
    const auto index = msg.Body<HallRequest<int32_t>>();
    const auto move = msg.Body<HallRequest<CorpsHallMove>>();
    if (*command == CorpsHallCommand::kTell)
        TellCorps(player);
    else if (BattlesOf(player).fight)
        return true;
    else if (index && index->value >= 0 && index->value < kHallPlaces && *command == CorpsHallCommand::kTakeBack)
        TakeBack(player, index->value);
    else if (move && (*command == CorpsHallCommand::kPutIn || *command == CorpsHallCommand::kExchange))
        ChangeWith(player, move->value);
    return true;
}
