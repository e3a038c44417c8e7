// What the server gives to those who come: a gift a day, twenty counted days, and the day's bingo.
#include "base/NDate.h"
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Cues.h"
#include "demo/server/Rules.h"
#include "demo/world/Recipes.h"
#include "game/event/EventSwitchEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Attendance.h"
#include "net/records/DailyBingo.h"
#include "net/records/GameEntry.h"
#include "net/records/PandoraBox.h"
#include "platform/Clock.h"

#include <algorithm>
#include <bit>
#include <span>

namespace
{
    enum Event : int32_t // of the switch table
    {
        kCardGame = 3,
        kSureHands = 9,
        kMissionBoard = 10,
        kServerMission = 13,
        kDailyBingo = 14,
        kLottery = 18,
        kCountedDays = 21,
        kMapGifts = 26,
        kMonth = 30,
        kInvasions = 33,
    };

    enum Gift : int32_t
    {
        kPotion = 201,
        kBread = 221,
        kIron = 301,
        kSilver = 302,
    };
    // The order matters, since cells and days pick their gift by index. MakeCard divides by a
    // written 4 while GiftOf uses the array's size, so a fifth gift needs a change there too.
    constexpr int32_t kGifts[] = { kPotion, kIron, kBread, kSilver };
    constexpr BingoMission kVictories = { .type = 4, .key = -1, .goal = 1 };

    BingoCard MakeCard()
    {
        BingoCard card;
        for (int32_t cell = 0; cell < BingoCard::kCells; ++cell)
        {
            // Cell 1 gets index 7 % 4 = 3, which is silver, and 1 + 3 % 5 = 4 pieces. Counts stay
            // between 1 and 5.
            card.kinds[cell] = kGifts[size_t(cell * 7 % 4)];
            card.counts[cell] = 1 + cell * 3 % 5;
        }
        // The lowest bit is cell 0, so the last group is the first row. Its 11101 lacks only cell
        // 1, the very cell that OpenCell takes next.
        card.opened = 0b00100'01100'01010'00010'11101; // one more, and a line is complete
        card.mission = kVictories;
        // The first mission starts out done, so one cell can be opened before any fight is won.
        card.mission.progress = 1;
        card.mission.state = BingoMission::kDone;
        return card;
    }

    // Each player has one such record, reached through StateOf. The counted days, the month, the
    // bingo and the lottery all keep their progress here, but each works on its own fields.
    struct Gifts // and how far he is to the next
    {
        // One day short of the first reward: the first day that CountDay adds makes 5.
        int32_t attended = 4;
        bool cameToday = false, hasGift = false;
        BingoCard card = MakeCard();
        PandoraBoard prizes;
        int32_t boards = 0; // so many there were
    };
}

static constexpr auto kBingoNews = ItemReason(34), kLotteryNews = ItemReason(36);

// Works on a copy, so the player's bag stays as it was when PutInto refuses. The caller gets no
// word of it.
static void Give(GamePeer& player, int32_t unique, int32_t count, ItemReason reason = kSilently)
{
    GamePeer::Bag bag = player.bag;
    if (PutInto(bag, MakeThing(unique, count)))
        SetBag(player, bag, reason);
}

// --- Which events are on ---------------------------------------------------------------------------------------------

static SysTime InDays(int32_t days) { return AddSecondsToSystemTime(foreign::Now(), days * 86'400); }

// Some games take turns: the menu has room for one of them.
static constexpr int32_t kGames[] = { kCardGame, kDailyBingo, kLottery };

// Sends the seven events that are on in any case, followed by the given games. Entries beyond
// those keep their default values.
static void TellProgramme(GamePeer& player, std::span<const int32_t> games)
{
    struct
    {
        std::array<EventSwitchEntry, 100> entries;
    } table;
    // The lambda owns its write position and moves it on with each call. It does not check for the
    // end of the table; seven events and three games fill 10 of the 100 entries.
    auto add = [place = table.entries.begin()](int32_t event) mutable
    { *place++ = { .kind = event, .start = InDays(-30), .end = InDays(30), .on = 1, .highLevel = 200 }; };
    for (const int32_t event :
        { kMissionBoard, kCountedDays, kMonth, kMapGifts, kInvasions, kServerMission, kSureHands })
        add(event);
    // for_each takes the lambda by value, so a copy goes on from the eighth entry while add itself
    // stays there. Another add after this line would overwrite the first game.
    std::ranges::for_each(games, add);
    player.Send(GAMEMSG_RESPONSE_UPDATE_EVENTSWITCH_SYNC, table);
}

void OpenAllGames(GamePeer& player) { TellProgramme(player, kGames); }

static void TellEvents(GamePeer& player)
{
    const bool isUsualDay = player.GetConfig().dayGifts; // else a script wants to know what is on
    // The 14th gives 14 % 3 = 2, the lottery, and the 15th gives 0, the card game. The 31st and
    // the 1st both give 1, so the bingo is on twice running. Without day gifts the index is 0
    // whatever the date.
    const auto today = size_t(isUsualDay ? foreign::Now().day : 0) % std::size(kGames);
    TellProgramme(player, { kGames + today, 1 });
}
ON_ENTRY(TellEvents, EntryPhase::Events);

// --- Twenty days -----------------------------------------------------------------------------------------------------

static std::u16string DateText(const SysTime& date)
{
    // Hour and minute are written as 0, so a period begins and ends at midnight whatever the time
    // of the request.
    return Format(u"%04d-%02d-%02d_%02d:%02d", date.year, date.month, date.day, 0, 0);
}

static void TellCountedDays(GamePeer& player)
{
    constexpr int32_t begun = -7, ends = 14;
    struct
    {
        AttendEvent event;
        AttendReward rewards[4] = {
            { .days = 5, .kind = 1, .item = { .unique = kPotion, .count = 5 } },
            { .days = 10, .kind = 1, .item = { .unique = kIron, .count = 8 } },
            { .days = 15, .kind = 1, .item = { .unique = kSilver, .count = 5 } },
            { .days = 20, .kind = 1, .item = { .unique = 103, .count = 1 } },
        };
    } answer;
    answer.event.start = DateText(InDays(begun));
    answer.event.end = DateText(InDays(ends));
    answer.event.rewards = std::size(answer.rewards);
    player.Send(GAMEMSG_RESPONSE_ATTENDEVENTINFO, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_ATTENDEVENTINFO, TellCountedDays);

static void TellAttendance(GamePeer& player)
{
    const Gifts& gifts = StateOf<Gifts>(player);
    // A reward falls due every 5 days: 4 days make 4 / 5 = 0 paid rewards, 5 days make 1.
    player.Send(GAMEMSG_RESPONSE_ATTENDEVENTSTATE,
        AttendState{ .days = gifts.attended, .paid = gifts.attended / 5, .canAttend = !gifts.cameToday });
}
ON_REQUEST(GAMEMSG_REQUEST_ATTENDEVENTSTATE, TellAttendance);

static void CountDay(GamePeer& player)
{
    Gifts& gifts = StateOf<Gifts>(player);
    // exchange sets the flag and returns its old value, so a repeated request gets an empty answer
    // and adds no day.
    if (std::exchange(gifts.cameToday, true))
        return player.Send(GAMEMSG_RESPONSE_ATTENDDAYCLEAR, AttendedDay());
    // Only the step from 4 to 5 is rewarded. The 5 potions given below must match the first row of
    // rewards in TellCountedDays.
    const bool rewarded = ++gifts.attended == 5;
    player.Send(
        GAMEMSG_RESPONSE_ATTENDDAYCLEAR, AttendedDay{ .done = 1, .rewarded = rewarded, .showsExtra = rewarded });
    if (rewarded)
        Give(player, kPotion, 5);
}
ON_REQUEST(GAMEMSG_REQUEST_ATTENDDAYCLEAR, CountDay);

// --- The month -------------------------------------------------------------------------------------------------------

static AttendItem GiftOf(int32_t day)
{
    // Day 7 gives index 7 % 4 = 3, silver, and 1 + 3 = 4 pieces. TellMonth and GiveDayGift both
    // ask here, so the calendar shows what is really given.
    return { .unique = kGifts[size_t(day) % std::size(kGifts)], .count = 1 + day % 4 };
}

static void TellMonth(GamePeer& player)
{
    constexpr int32_t special = 7;
    MonthEvent month{ .maxLevel = 200 };
    month.start = DateText(InDays(-40));
    month.end = DateText(InDays(40));
    // Days count from 1 and the array from 0. Days 7, 14, 21 and 28 are the special ones.
    for (int32_t day = 1; day <= MonthEvent::kDays; ++day)
        month.rewards[day - 1] = { .day = int16_t(day), .special = day % special == 0, .item = GiftOf(day) };
    player.Send(GAMEMSG_RESPONSE_RATTENDEVENTINFO, month);
}
ON_REQUEST(GAMEMSG_REQUEST_RATTENDEVENTINFO, TellMonth);

// Gives today's gift once; the flag is set in the same step as it is tested. A later call still
// answers, but with no item in it.
void GiveDayGift(GamePeer& player)
{
    const int32_t today = foreign::Now().day;
    MonthAttendance answer{ .day = today, .lastReward = int32_t(DateToTime(foreign::Now())) };
    if (!std::exchange(StateOf<Gifts>(player).hasGift, true))
    {
        answer.item = GiftOf(today);
        Give(player, answer.item.unique, answer.item.count);
    }
    player.Send(GAMEMSG_RESPONSE_RATTENDREWARDINFO, answer);
}

// The first request on a server with day gifts hands out the gift and answers through GiveDayGift.
// Otherwise the answer is marked silent and carries no item.
static void TellMonthAttendance(GamePeer& player)
{
    if (player.GetConfig().dayGifts && !StateOf<Gifts>(player).hasGift)
        return GiveDayGift(player);
    const SysTime now = foreign::Now();
    player.Send(GAMEMSG_RESPONSE_RATTENDREWARDINFO,
        MonthAttendance{ .day = now.day, .lastReward = int32_t(DateToTime(now)), .silent = 1 });
}
ON_REQUEST(GAMEMSG_REQUEST_RATTENDREWARDINFO, TellMonthAttendance);

// --- Bingo -----------------------------------------------------------------------------------------------------------

static void TellBingo(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_DAILYBINGOINFO, StateOf<Gifts>(player).card); }
ON_REQUEST(GAMEMSG_REQUEST_DAILYBINGOINFO, TellBingo);

static void TellBingoAgain(GamePeer& player) { TellBingo(player); }
ON_REQUEST(GAMEMSG_REQUEST_DAILYBINGOREWARDBITDATA, TellBingoAgain);

static uint32_t CellsOfLine(int32_t line)
{
    constexpr uint32_t row = 0x1F, column = 0x108421, falling = 0x1041041, rising = 0x111110;
    return line < 5 ? row << (5 * line) : line < 10 ? column << (line - 5) : line == 10 ? falling : rising;
}

// Works out all twelve lines anew from the open cells. A line counts only if none of its five bits
// is missing.
static uint32_t CompleteLines(uint32_t opened)
{
    uint32_t lines = 0;
    for (int32_t line = 0; line < 12; ++line)
    {
        const uint32_t cells = CellsOfLine(line);
        lines |= uint32_t((opened & cells) == cells) << line;
    }
    return lines;
}

static void OpenCell(GamePeer& player, const OpenBingoCell&)
{
    BingoCard& card = StateOf<Gifts>(player).card;
    // The number of ones from bit 0 up is the index of the first closed cell: 11101 gives 1. On a
    // full card it reaches kCells, and the request is dropped.
    const int32_t cell = std::countr_one(card.opened);
    if (card.mission.state != BingoMission::kDone || cell >= BingoCard::kCells)
        return;
    card.opened |= 1u << cell;
    // Needs the new cell already in opened. On the first card, cell 1 completes row 0, so lines
    // becomes 1.
    card.lines = CompleteLines(card.opened);
    card.mission.state = BingoMission::kClaimed;
    player.Send(
        GAMEMSG_RESPONSE_DAILYBINGOREWARD, BingoCell{ card.opened, cell, card.lines, std::popcount(card.lines) });
    Give(player, card.kinds[cell], card.counts[cell], kBingoNews);
    // A fresh mission has to be done before the next cell opens.
    card.mission = kVictories;
}
ON_REQUEST(OpenBingoCell::kType, OpenCell);

static void ClaimExtra(GamePeer& player, const ClaimBingoExtra& request)
{
    BingoCard& card = StateOf<Gifts>(player).card;
    // Extras go by the number of complete lines, not by which they are: two lines open extras 0
    // and 1. The range is tested before the shift below, which must not get a negative count.
    const bool open = request.extra >= 0 && request.extra < std::popcount(card.lines);
    if (!open || (card.extras >> request.extra & 1))
        return;
    card.extras |= 1u << request.extra;
    player.Send(GAMEMSG_RESPONSE_DAILYBINGOEXTRAREWARD, BingoExtra{ card.extras, request.extra });
    Give(player, kSilver, 3, kGiven);
}
ON_REQUEST(ClaimBingoExtra::kType, ClaimExtra);

static void CountVictory(GamePeer& player, CharId, bool isWon)
{
    BingoMission& mission = StateOf<Gifts>(player).card.mission;
    if (!isWon || mission.state != BingoMission::kRunning)
        return;
    // Once done, the mission counts no more victories until OpenCell replaces it. With a goal of
    // 1, a single victory is enough.
    mission.state = ++mission.progress >= mission.goal ? BingoMission::kDone : BingoMission::kRunning;
    player.Send(
        GAMEMSG_RESPONSE_DAILYBINGOMISSIONCOUNT, BingoProgress{ mission.type, mission.progress, mission.state });
}
ON_ROAD_FIGHT(CountVictory);

// --- The lottery -----------------------------------------------------------------------------------------------------

static void LayOutPrizes(GamePeer& player)
{
    constexpr int32_t whetstone = 21574, mendingKit = 21564, chisel = 28000, large = 202;
    constexpr int32_t prizes[] = { kPotion, whetstone, kIron, kBread, mendingKit, large, kSilver, chisel, kPotion,
        demo::kLeather, kIron, demo::kAshWood }; // their chests stand on one line
    Gifts& gifts = StateOf<Gifts>(player);
    PandoraBoard& board = gifts.prizes;
    for (int32_t cell = 0; cell < PandoraBoard::kCells; ++cell)
    {
        // The remainder indexes prizes, so that array needs at least kCells entries. With twelve
        // cells, steps of 5 reach each entry once, as 5 and 12 share no factor, and each new board
        // shifts the row by 7: cell 0 holds a potion first, then a chisel.
        const int32_t prize = prizes[(cell * 5 + gifts.boards * 7) % PandoraBoard::kCells];
        // mendingKit has the lowest number of the three tools, so it serves as the border. Moving
        // or renumbering it changes which prizes are special and come in ones to threes.
        const bool special = prize >= mendingKit;
        board.items[cell] = prize;
        board.counts[cell] = special ? 1 + cell % 3 : 5 + cell;
        board.grades[cell] = cltItem::kPlainGrade;
        board.special[cell] = special;
        board.announced[cell] = true;
    }
    ++gifts.boards;
    board.periodStart = foreign::Now();
    player.Send(GAMEMSG_RESPONSE_HEARTBEAT, Heartbeat{ foreign::Now() }); // what the clock counts from
    player.Send(GAMEMSG_RESPONSE_PANDORABOX_UPDATE, board);
}

static void OpenLottery(GamePeer& player)
{
    constexpr PandoraCostRow silver{ .item = kSilver, .shuffle = 1, .challenge = 2, .highChallenge = 4 };
    // The prices go out only before the first board. The test must precede LayOutPrizes, which
    // raises the count.
    if (!StateOf<Gifts>(player).boards)
        player.Send(GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO, silver);
    LayOutPrizes(player);
}
ON_REQUEST(GAMEMSG_REQUEST_PANDORABOX_OPEN, OpenLottery);

struct LotteryPayment
{
    int32_t member = 0, slot = 0, kind = 0, cost = 0;
};

// Takes the payment and hands over the changed bag before it returns true, so callers may then lay
// out or draw. A cost below 1 is refused before TakeOut sees it.
static bool PayLottery(GamePeer& player, const LotteryPayment& payment)
{
    GamePeer::Bag bag = player.bag;
    if (payment.kind != kSilver || payment.cost < 1 || !TakeOut(bag, payment.kind, payment.cost))
        return false;
    SetBag(player, bag, kLotteryNews);
    return true;
}

static void ShufflePrizes(GamePeer& player, const LotteryPayment& payment)
{
    if (PayLottery(player, payment))
        LayOutPrizes(player);
}
ON_REQUEST(GAMEMSG_REQUEST_PANDORABOX_SHUFFLE, ShufflePrizes);

struct LotteryChallenge
{
    LotteryPayment payment;
    // The padding is spelt out: 16 bytes of payment and 4 here make 20.
    uint8_t high = 0, unused[3] = {};
};

static void DrawPrize(GamePeer& player, const LotteryChallenge& challenge)
{
    struct Won
    {
        int8_t cell;
    };
    if (!PayLottery(player, challenge.payment))
        return;
    const PandoraBoard board = StateOf<Gifts>(player).prizes;
    // A high challenge draws among the first eight cells only, any other among all of them.
    const int32_t cell = RandomBelow(challenge.high ? 8 : PandoraBoard::kCells);
    player.Send(GAMEMSG_RESPONSE_PANDORABOX_GETITEM, Won{ int8_t(cell) });
    cltItem prize = MakeThing(board.items[cell], board.counts[cell]);
    prize.grade = uint8_t(board.grades[cell]);
    // Copied only now, after PayLottery changed the player's bag. An earlier copy would bring the
    // spent silver back.
    GamePeer::Bag bag = player.bag;
    if (PutInto(bag, prize))
        SetBag(player, bag, kLotteryNews);
}
ON_REQUEST(GAMEMSG_REQUEST_PANDORABOX_GETITEM, DrawPrize);
