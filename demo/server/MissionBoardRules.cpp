// The diary's mission board. What the player does in the world fills it; a line earns its prize once.
#include "demo/server/Bag.h"
#include "demo/server/Counters.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/MissionBoard.h"

#include <algorithm>
#include <string_view>

namespace
{
    // Keeps a board of missions for each player, advances it by what he does, and gives prizes for
    // its lines. CountForBoard moves the cells on; Tell works out from the cells which lines and
    // whether the whole board are complete, and sends the result. Renewing and taking a prize go
    // in two steps: a request without isAgreed is answered with the price or the prize, and one
    // with it acts.
    constexpr int32_t kSilver = 302, kTextOfPicture = 13706, kTextStep = 10;
    // The index of a name is the counter in kMissions and also the picture of a cell, through
    // which CountForBoard finds the name again.
    constexpr const char16_t* kCounters[] = { u"MONSTERCLEAR", u"QUESTEXP", u"PERSONINDUNCLEAR", u"BOUGHT", u"SOLD",
        u"MADE" }; // in the order of their pictures
    // Each pair is an index into kCounters and how often it must happen: { 3, 2 } asks for BOUGHT
    // twice.
    constexpr struct
    {
        int32_t counter, goal;
    } kMissions[] = { { 0, 1 }, { 3, 2 }, { 1, 1 }, { 5, 1 }, { 4, 3 }, { 2, 1 }, { 0, 4 }, { 3, 5 }, { 5, 2 },
        { 0, 2 }, { 1, 2 }, { 4, 5 }, { 3, 10 }, { 5, 3 }, { 0, 6 }, { 1, 3 } };
    constexpr MissionBoardPrice kMissionPrice{ kSilver, 1 }, kBoardPrice{ kSilver, 3 };

    // The cells of a line, in the client's order of lines.
    int32_t CellOf(int32_t line, int32_t i)
    {
        return line < 4 ? line * 4 + i : line == 4 ? i * 5 : line < 9 ? i * 4 + line - 5 : i * 3 + 3;
    }

    void SetMission(MissionBoard::Cell& cell, int32_t number)
    {
        // The remainder lets a number run past the end of the table, while the mission id below
        // still grows with it.
        const auto& mission = kMissions[size_t(number) % std::size(kMissions)];
        // Texts lie ten apart for each counter: counter 4 gives 13706 + 40 = 13746.
        const int32_t text = kTextOfPicture + mission.counter * kTextStep;
        cell = { .mission = number + 1, .goal = mission.goal, .picture = mission.counter, .text = text, .title = text };
    }

    MissionBoard MakeBoard()
    {
        // One for each line in CellOf's order; it needs at least kLines entries.
        constexpr int16_t prizes[] = { 201, 221, 202, 323, 324, 301, 302, 21574, 21564, 321 };
        MissionBoard board;
        for (int32_t i = 0; i < MissionBoard::kCells; i++)
            SetMission(board.cells[i], i);
        for (int32_t i = 0; i < MissionBoard::kLines; i++)
            board.lines[i] = { .prize = i + 1, .unique = prizes[i], .count = 1 };
        for (const int32_t given : { 1, 2, 3 }) // a good start: one victory completes the first row
        {
            board.cells[given].done = board.cells[given].goal;
            board.cells[given].isClear = true;
        }
        return board;
    }

    struct Board
    {
        MissionBoard board = MakeBoard();
    };
    MissionBoard& BoardOf(GamePeer& player) { return StateOf<Board>(player).board; }

    void Tell(GamePeer& player, bool isRefresh)
    {
        MissionBoard& board = BoardOf(player);
        // Worked out anew from the cells at each call, so a change to a cell has to be followed by
        // Tell before GivePrize can see the line as complete.
        for (int32_t line = 0; line < MissionBoard::kLines; line++)
            board.lines[line].isComplete = board.cells[CellOf(line, 0)].isClear &&
                                           board.cells[CellOf(line, 1)].isClear &&
                                           board.cells[CellOf(line, 2)].isClear && board.cells[CellOf(line, 3)].isClear;
        board.isClear = std::ranges::all_of(board.cells, &MissionBoard::Cell::isClear);
        player.Send(
            GAMEMSG_RESPONSE_BINGOSYSTEM_BINGOBOARD_OPEN, MissionBoardNews{ .board = board, .isRefresh = isRefresh });
    }

    // Takes the price out of a copy of the bag; if that fails, the player's own bag is left as it
    // was.
    bool Pay(GamePeer& player, const MissionBoardPrice& price)
    {
        GamePeer::Bag bag = player.bag;
        if (!TakeOut(bag, price.unique, price.count))
            return false;
        SetBag(player, bag, kUsed);
        return true;
    }
}

void CountForBoard(GamePeer& player, std::u16string_view counter)
{
    // One event counts for every open cell with that counter: on a new board, one BOUGHT advances
    // cells 7 and 12, as cell 1 is already clear.
    for (MissionBoard::Cell& cell : BoardOf(player).cells)
        if (!cell.isClear && kCounters[cell.picture] == counter)
            cell.isClear = ++cell.done >= cell.goal;
    Tell(player, true);
}

static void OpenBoard(GamePeer& player) { Tell(player, false); }
ON_REQUEST(GAMEMSG_REQUEST_BINGOSYSTEM_BINGOBOARD_OPEN, OpenBoard);

static void RenewBoard(GamePeer& player, const MissionBoardReset& request)
{
    if (!request.isAgreed)
        return player.Send(GAMEMSG_RESPONSE_BINGOSYSTEM_INITIALIZE_BINGOBOARD, kBoardPrice);
    // The new board replaces everything, the marks of taken prizes too. If he cannot pay, the old
    // board stays and is sent again.
    if (Pay(player, kBoardPrice))
        BoardOf(player) = MakeBoard();
    Tell(player, true);
}
ON_REQUEST(GAMEMSG_REQUEST_BINGOSYSTEM_INITIALIZE_BINGOBOARD, RenewBoard);

static void RenewMission(GamePeer& player, const MissionBoardStep& request)
{
    constexpr int32_t further = 3;
    auto& cells = BoardOf(player).cells;
    const auto cell = std::ranges::find(cells, request.id, &MissionBoard::Cell::mission);
    // A clear cell cannot be renewed, so a line that is complete does not become open again this
    // way.
    if (cell == std::end(cells) || cell->isClear)
        return;
    if (!request.isAgreed)
        return player.Send(GAMEMSG_RESPONSE_BINGOSYSTEM_MISSION_INITIALIZE, kMissionPrice);
    if (Pay(player, kMissionPrice))
        SetMission(*cell, request.id - 1 + further * MissionBoard::kCells);
    Tell(player, true);
}
ON_REQUEST(GAMEMSG_REQUEST_BINGOSYSTEM_MISSION_INITIALIZE, RenewMission);

static void GivePrize(GamePeer& player, const MissionBoardStep& request)
{
    auto& lines = BoardOf(player).lines;
    const auto line = std::ranges::find(lines, request.id, &MissionBoard::Line::prize);
    if (line == std::end(lines) || !line->isComplete || line->isTaken)
        return;
    if (!request.isAgreed)
        return player.Send(GAMEMSG_RESPONSE_BINGOSYSTEM_REWARDITEM,
            MissionBoardPrize{ .id = line->prize, .unique = line->unique, .count = line->count });
    GamePeer::Bag bag = player.bag;
    // Without room the line is not marked as taken, so he can ask again later.
    if (!PutInto(bag, MakeThing(line->unique, line->count)))
        return;
    line->isTaken = 1;
    SetBag(player, bag, kGiven);
    Tell(player, true);
}
ON_REQUEST(GAMEMSG_REQUEST_BINGOSYSTEM_REWARDITEM, GivePrize);

static void GiveBonus(GamePeer& player)
{
    constexpr int32_t bonus = 324, prizesForBonus = 5;
    MissionBoard& board = BoardOf(player);
    GamePeer::Bag bag = player.bag;
    // One bonus for a board, after five prizes have been taken; complete lines alone do not count.
    // PutInto stands last, so it is tried only when the bonus is due.
    if (board.hasBonus || std::ranges::count(board.lines, uint8_t(1), &MissionBoard::Line::isTaken) < prizesForBonus ||
        !PutInto(bag, MakeThing(bonus)))
        return;
    board.hasBonus = 1;
    SetBag(player, bag, kGiven);
    Tell(player, true);
}
ON_REQUEST(GAMEMSG_REQUEST_BINGOSYSTEM_SHOW_BONUS_EXP, GiveBonus);
