// Harald can be won over. Bread pleases him, and too much of it annoys him; a potion calms him a little. When he has
// had enough he asks a riddle first.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Missions.h"
#include "platform/Clock.h"

#include <algorithm>

namespace
{
    // Holds how far each player has come with one villager, and leads him through it by requests.
    // Begin must come before gifts count; TakeGift then moves pleasure and displeasure, and full
    // pleasure leads to Win. If displeasure reaches its limit first, gifts are refused until the
    // riddle has been answered through TakeAnswer and handed in through TakeMission, which sets
    // displeasure back to 0. The handlers share this state through StateOf, and GiveUp starts it
    // afresh.
    struct Persuasion
    {
        int32_t pleasure = 0, displeasure = 0;
        bool hasBegun = false, isWon = false;
        MissionProgress riddle;
    };

    constexpr int32_t kHarald = 7003, kRiddle = 6, kLimit = 50, kMaxPleasure = 100, kPrize = 324;
    constexpr std::u16string_view kAnswer = u"well";

    struct Gift
    {
        int32_t code, unique, count;
        int32_t pleasure, displeasure;
    };
    // Gift 1 takes three of item 221 and adds 25 and 20; gift 5 takes one of 201, adds 5 and
    // lowers displeasure by 15. Gift 1 three times over gives 75 pleasure, but displeasure goes
    // 20, 40, 50 and brings the riddle. With gift 5 after the second and the third, the mood runs
    // 50/40, 55/25, 80/45, 85/30, and the next gift 1 wins.
    constexpr Gift kGifts[] = { { 1, 221, 3, 25, 20 }, { 5, 201, 1, 5, -15 } };

    void TellMood(GamePeer& player, PersuasionMood::Code code = PersuasionMood::kChanged)
    {
        const Persuasion& state = StateOf<Persuasion>(player);
        player.Send(GAMEMSG_RESPONSE_PERSUASION_INFO,
            PersuasionMood{
                .kind = kHarald, .pleasure = state.pleasure, .displeasure = state.displeasure, .code = code });
    }

    void TellRiddle(GamePeer& player, MissionOperation operation)
    {
        player.Send(GAMEMSG_RESPONSE_DAILYMISSION,
            MissionNews{ .id = kRiddle, .operation = operation, .progress = StateOf<Persuasion>(player).riddle });
    }

    void Talk(GamePeer& player, PersuasionTalk::Result result)
    {
        const Persuasion& state = StateOf<Persuasion>(player);
        player.Send(GAMEMSG_RESPONSE_PERSUASION_OPEN, PersuasionTalk{ .kind = kHarald,
                                                          .pleasure = state.pleasure,
                                                          .displeasure = state.displeasure,
                                                          .result = result,
                                                          .mission = MissionProgress::kQuiz });
    }
}

// Sent when the player enters, and again by Win, so that the client learns of the change. The
// count is 0 or 1, made from isWon.
static void TellPersuasion(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_PERSUASION_NPCDATA,
        PersuasionNpc{ .kind = kHarald, .count = StateOf<Persuasion>(player).isWon, .now = foreign::Now() });
}
ON_ENTRY(TellPersuasion);

static void Open(GamePeer& player)
{
    constexpr float whileTalking = 120;
    const Persuasion& state = StateOf<Persuasion>(player);
    HoldVillager(kHarald, whileTalking);
    // isWon is asked first because hasBegun stays set after the win.
    Talk(player, state.isWon      ? PersuasionTalk::kHasEnough
                 : state.hasBegun ? PersuasionTalk::kTalks
                                  : PersuasionTalk::kMayBegin);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_OPEN, Open);

static void Begin(GamePeer& player)
{
    StateOf<Persuasion>(player).hasBegun = true;
    Talk(player, PersuasionTalk::kTalks);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_START, Begin);

static void Win(GamePeer& player)
{
    GamePeer::Bag bag = player.bag;
    // Without room for the prize nothing is marked as won. Pleasure stays at its maximum, so a
    // later gift that is accepted comes here again.
    if (!PutInto(bag, MakeThing(kPrize)))
        return;
    StateOf<Persuasion>(player).isWon = true;
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_PERSUASION_COMPLETE, 1);
    TellPersuasion(player);
}

static void TakeGift(GamePeer& player, const PersuasionGift& request)
{
    Persuasion& state = StateOf<Persuasion>(player);
    const auto gift = std::ranges::find(kGifts, request.gift, &Gift::code);
    // Checked before the bag is touched, so a gift that can't count costs nothing. None of these
    // cases is answered.
    if (gift == std::end(kGifts) || !state.hasBegun || state.isWon || state.displeasure >= kLimit)
        return;
    GamePeer::Bag bag = player.bag;
    if (!TakeOut(bag, gift->unique, gift->count))
        return TellMood(player, PersuasionMood::kNoGift);
    SetBag(player, bag, kUsed);
    state.pleasure = std::min(state.pleasure + gift->pleasure, kMaxPleasure);
    // Clamped at both ends: a potion at displeasure 10 gives 0, not -5, and 40 + 20 gives 50.
    state.displeasure = std::clamp(state.displeasure + gift->displeasure, 0, kLimit);
    // Pleasure is looked at first, so a gift that fills both wins and brings no riddle.
    if (state.pleasure >= kMaxPleasure)
        Win(player);
    else if (state.displeasure >= kLimit)
    {
        constexpr int32_t question = 13406, name = 13406;
        state.riddle = { .kind = MissionProgress::kQuiz,
            .target = kRiddle,
            .required = 1,
            .state = MissionProgress::kUnderWay,
            .descriptionId = question,
            .nameId = name };
        TellRiddle(player, kMissionBegins);
        TellRiddle(player, kMissionGoesOn);
    }
    TellMood(player);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_GIFT, TakeGift);

static void TakeAnswer(GamePeer& player, const MissionAnswer& answer)
{
    MissionProgress& riddle = StateOf<Persuasion>(player).riddle;
    // A wrong answer changes nothing and gets no reply. The riddle stays under way, so he may try
    // again.
    if (answer.check.id != kRiddle || riddle.state != MissionProgress::kUnderWay || answer.text != kAnswer)
        return;
    riddle.current = 1;
    riddle.state = MissionProgress::kCompleted;
    TellRiddle(player, kMissionGoesOn);
}
ON_REQUEST(GAMEMSG_REQUEST_DAILYMISSION_CLIENTCHECK, TakeAnswer);

static void TakeMission(GamePeer& player, const MissionRequest& request)
{
    Persuasion& state = StateOf<Persuasion>(player);
    // Only a riddle that TakeAnswer has completed can be handed in, and only once, since its state
    // moves on below.
    if (request.id != kRiddle || request.operation != kMissionDone || state.riddle.state != MissionProgress::kCompleted)
        return;
    TellRiddle(player, kMissionDone);
    // Changed between the two messages because TellRiddle sends the state as it is at that moment:
    // the first still says completed, the second removed.
    state.riddle.state = MissionProgress::kRemoved;
    TellRiddle(player, kMissionEnds);
    // Pleasure is kept: from 75/50 he goes on at 75/0.
    state.displeasure = 0;
    TellMood(player);
}
ON_REQUEST(GAMEMSG_REQUEST_DAILYMISSION, TakeMission);

static void GiveUp(GamePeer& player)
{
    // Everything goes back to its beginning, the riddle and isWon included.
    StateOf<Persuasion>(player) = {};
    player.Send(GAMEMSG_RESPONSE_PERSUASION_CANCLE, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_CANCLE, GiveUp);

// Replaces the long hold that Open has set with a short one.
static void EndTalk(GamePeer&) { HoldVillager(kHarald, 1); }
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_CLOSE, EndTalk);

static void TellPlace(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_PERSUASION_NPCPOS, PersuasionPlace{ .kind = kHarald, .village = demo::kAshgrove });
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_NPCPOS, TellPlace);

static void ShowWay(GamePeer& player)
{
    CharId id;
    Point tile;
    // FindVillager fills in id and tile. If it does not find him, both are unset and no way is
    // sent.
    if (FindVillager(kHarald, id, tile))
        player.Send(GAMEMSG_RESPONSE_PERSUASION_AUTOMOVE,
            PersuasionWay{ .charId = id, .map = player.GetConfig().map, .x = tile.x, .y = tile.y });
}
ON_REQUEST(GAMEMSG_REQUEST_PERSUASION_AUTOMOVE, ShowWay);
