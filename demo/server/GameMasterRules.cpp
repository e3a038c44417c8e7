// What game masters may do, by their tools and by commands. The account's authority says who is one.
#include "demo/server/GameMasterRules.h"

#include "base/Strings.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/QuestRules.h"
#include "demo/server/Rules.h"
#include "demo/world/Quests.h"
#include "game/quest/QuestMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GameMaster.h"

#include <algorithm>

// Each handler here asks this before it changes or tells anything, and a player without the
// authority gets no answer.
static bool MayDoThat(const GamePeer& player)
{
    constexpr int32_t gameMaster = 100;
    return player.GetConfig().authority >= gameMaster;
}

// --- Commands --------------------------------------------------------------------------------------------------------

bool ServeCommand(GamePeer& player, std::u16string_view words)
{
    // The places of the words in the command, in their order. Words stands last and so is their
    // number, 9, which the length is tested against.
    enum
    {
        Order,
        Receiver,
        Name,
        Count,
        Grade,
        Days,
        Variant,
        Value,
        Unique,
        Words
    }; // of "/ci"
    const std::vector<std::u16string_view> parts = Split(words, u" ");
    // False leaves the words unserved for the caller. That holds for other commands, for too few
    // words and for players who may not do it alike.
    if (parts[Order] != u"/ci" || parts.size() < Words || !MayDoThat(player))
        return false;
    cltItem thing = MakeThing(int32_t(ParseInteger(parts[Unique])), int32_t(ParseInteger(parts[Count])));
    // Held between 2 and 15 before it is narrowed to a byte: 0 becomes 2, and 300 becomes 15
    // instead of 44.
    thing.grade = uint8_t(std::clamp<int64_t>(ParseInteger(parts[Grade]), 2, 15));
    GamePeer::Bag bag = player.bag;
    // With no room the bag stays as it was, but the command still counts as served.
    if (PutInto(bag, thing))
        SetBag(player, bag, kGiven);
    return true;
}

static void MakeMonsters(GamePeer& player, const MonsterSet& set)
{
    constexpr Given<CharId> made{ 3993 }; // nobody else has that number
    Squad squad;
    for (int32_t i = 0; i < MonsterSet::kSlots; i++)
        if (set.slots[i].kind > 0)
            squad.push_back(MakeFighter(set.slots[i].kind, set.slots[i].level, uint8_t(i)));
    if (MayDoThat(player) && !squad.empty())
        StartBattle(player, made, std::move(squad));
}
ON_REQUEST(MonsterSet::kType, MakeMonsters);

static void TellPlace(GamePeer& player, const TourRequest& request)
{
    const ServerConfig& config = player.GetConfig();
    if (MayDoThat(player) && FindOtherPlayer(request.charId)) // they stay in the village
        player.Send(GAMEMSG_RESPONSE_TOUR, TourPlace{ .map = config.map, .x = config.x, .y = config.y });
}
ON_REQUEST(TourRequest::kType, TellPlace);

// --- Quests ----------------------------------------------------------------------------------------------------------

static void ShowQuests(GamePeer& player, const QuestInfoRequest&)
{
    if (MayDoThat(player))
        TellQuests(player, GAMEMSG_RESPONSE_GETQUESTINFO);
}
ON_REQUEST(QuestInfoRequest::kType, ShowQuests);

// One step, or every one of a quest for step 0.
static void SetSteps(GamePeer& player, const demo::Quest& quest, int32_t step, bool done)
{
    // A reference into the player's state: the changes below are kept, and the update sent
    // afterwards shows them.
    QuestProgressEntry& entry = StateOf<BegunQuests>(player).entries[quest.quest];
    for (size_t i = 0; i < quest.steps.size(); i++)
        if (!step || quest.steps[i].number == step)
        {
            // The bit is the step's index in the quest, not its number. With steps 11, 12 and 13,
            // passing 12 sets bit 1, so 001 becomes 011, and resetting it clears that bit alone.
            entry.doneSteps = done ? entry.doneSteps | 1u << i : entry.doneSteps & ~(1u << i);
            // A step that has been passed or reset is no longer the one under way, so its stage
            // must not linger.
            if (entry.currentStep == quest.steps[i].number)
                entry.currentStep = entry.stage = 0;
        }
    const QuestUpdate update{ .quest = quest.quest, .entry = entry };
    // Both messages carry the same entry, once for each quest and after all its steps are changed.
    player.Send(GAMEMSG_RESPONSE_UPDATEQUEST, update);
    player.Send(GAMEMSG_RESPONSE_GETQUESTTYPEINFO, update);
}

static void ChangeSteps(GamePeer& player, int32_t wantedQuest, int32_t wantedStep, bool done)
{
    // A 0 for the quest or the step means any, so two zeros reach every step of every quest. A
    // wanted step is looked for first, so that quests without it are neither touched nor told.
    for (const demo::Quest& quest : demo::GetQuests())
        if (MayDoThat(player) && (!wantedQuest || quest.quest == wantedQuest) &&
            (!wantedStep || std::ranges::count(quest.steps, wantedStep, &demo::QuestStep::number)))
            SetSteps(player, quest, wantedStep, done);
}

static void PassStep(GamePeer& player, const QuestChangeRequest& request)
{
    // For single steps the request's quest field carries the number of the step, and it is sought
    // in all quests. PassQuest and ResetQuest take the same field as the quest itself.
    ChangeSteps(player, 0, request.quest, true);
}
ON_REQUEST(GAMEMSG_REQUEST_QUESTPASS, PassStep);
static void ResetStep(GamePeer& player, const QuestChangeRequest& request)
{
    ChangeSteps(player, 0, request.quest, false);
}
ON_REQUEST(GAMEMSG_REQUEST_QUESTINIT, ResetStep);
static void PassQuest(GamePeer& player, const QuestChangeRequest& request)
{
    ChangeSteps(player, request.quest, 0, true);
}
ON_REQUEST(GAMEMSG_REQUEST_QUESTTYPEALLPASS, PassQuest);
static void ResetQuest(GamePeer& player, const QuestChangeRequest& request)
{
    ChangeSteps(player, request.quest, 0, false);
}
ON_REQUEST(GAMEMSG_REQUSET_QUESTTYPEALLINIT, ResetQuest);
static void PassAll(GamePeer& player, const AllQuestsRequest&) { ChangeSteps(player, 0, 0, true); }
ON_REQUEST(GAMEMSG_REQUEST_QUESTALLPASS, PassAll);
static void ResetAll(GamePeer& player, const AllQuestsRequest&) { ChangeSteps(player, 0, 0, false); }
ON_REQUEST(GAMEMSG_REQUSET_QUESTALLINIT, ResetAll);
