// The fair's games of chance: the chest with its board, cards, and Lukas' slot machine.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/Fair.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/CardGame.h"
#include "net/records/GachaChallenge.h"

#include <algorithm>
#include <cstring>

using namespace demo;

namespace
{
    // Kept per player and fetched through StateOf. The chest, the cards and the challenge each use
    // one field of it, while the slot machine keeps nothing between its requests.
    struct Luck
    {
        // A cell that is not 0 has been opened. Its index also picks the prize in kChestPrizes, so
        // that table needs an entry for every cell.
        std::array<uint8_t, 9> chestBoard{}; // what of the prize chest is open
        // Index into the prizes of DrawCards. GoOnWithCards moves it and keeps it below kRounds.
        int32_t cardRound = 0;
        // Empty means that no challenge is running and that the next draw costs a voucher. It
        // holds three items at most.
        std::vector<cltItem> challenge; // what he has drawn and not chosen from
    };
}

static constexpr auto kCardNews = ItemReason(27), kChestNews = ItemReason(30),
                      kChallengeNews = ItemReason(31); // told when the game shows it

// --- The chest -------------------------------------------------------------------------------------------------------

static void ShowChestBoard(GamePeer& player, const int32_t& chest)
{
    if (chest == kPrizeChest)
        player.Send(GAMEMSG_RESPONSE_PACKAGECASHPACK_OPENBOARD, StateOf<Luck>(player).chestBoard);
}
ON_REQUEST(GAMEMSG_REQUEST_PACKAGECASHPACK_OPENBOARD, ShowChestBoard);

static void ClearChestBoard(GamePeer& player)
{
    StateOf<Luck>(player).chestBoard.fill(0);
    player.Send(GAMEMSG_RESPONSE_PACKAGECASHPACK_RESETBOARD);
}
ON_REQUEST(GAMEMSG_REQUEST_PACKAGECASHPACK_RESETBOARD, ClearChestBoard);

// False says only that the slot holds something else than the prize chest. A full board or a bag
// without room still returns true, although nothing is given.
static bool OpenPrizeChest(GamePeer& player, int32_t slot)
{
    auto& chestBoard = StateOf<Luck>(player).chestBoard;
    if (player.bag[size_t(slot)].unique != kPrizeChest)
        return false;
    // Drawing among the closed cells alone hits a free one at the first try. With cells 0 and 4
    // open the list is 1, 2, 3, 5, 6, 7, 8, and a random 3 picks cell 5.
    std::vector<int32_t> closed;
    for (int32_t cell = 0; cell < int32_t(chestBoard.size()); cell++)
        if (!chestBoard[size_t(cell)])
            closed.push_back(cell);
    if (closed.empty())
        return true;
    const int32_t cell = closed[size_t(RandomBelow(int32_t(closed.size())))];
    const Prize& prize = kChestPrizes[cell];
    // Both changes are made to a copy. If the chest cannot be taken or the prize does not fit, the
    // copy is dropped and the player's bag stays as it was.
    GamePeer::Bag bag = player.bag;
    if (!TakeOut(bag, kPrizeChest, 1) || !PutInto(bag, MakeThing(prize.unique, prize.count)))
        return true;
    // Marked only after the bag has worked out, so a failed try does not use up the cell.
    chestBoard[size_t(cell)] = 1;
    player.Send(GAMEMSG_RESPONSE_PACKAGECASHPACK_GETITEM, PackagePrize{ prize.unique, cell });
    SetBag(player, bag, kChestNews);
    return true;
}
ON_USE(OpenPrizeChest);

// --- Cards -----------------------------------------------------------------------------------------------------------

static void DrawCards(GamePeer& player, const int32_t& ticket)
{
    auto& cardRound = StateOf<Luck>(player).cardRound;
    // One prize and one decoy per round. Both tables are read up to kRounds below, so they must be
    // at least that long.
    constexpr Prize prizes[] = { { 201, 4 }, { 202, 3 }, { 102, 1 } },
                    decoys[] = { { 106, 1 }, { 302, 9 }, { 2000, 5 } };
    // withoutTicket is a probe: taking a ticket out of it proves that he has one, then it is
    // dropped. The bag that is kept still holds the ticket, so the prize must fit in beside it.
    GamePeer::Bag bag = player.bag, withoutTicket = bag;
    const Prize& won = prizes[cardRound];
    // The ticket goes when the client uses it.
    if (ticket != kCardTicket || !TakeOut(withoutTicket, kCardTicket, 1) ||
        !PutInto(bag, MakeThing(won.unique, won.count)))
        return;
    // Counts down from kRounds - 1 in the first round to 0 in the last.
    CardGameRound round{ .roundsLeft = CardGameRound::kRounds - 1 - cardRound };
    for (int32_t i = 0; i < CardGameRound::kRounds; i++)
    {
        round.won[i] = prizes[i].unique;
        round.wonCounts[i] = prizes[i].count;
        round.decoys[i] = decoys[i].unique;
        round.decoyCounts[i] = decoys[i].count;
        round.decoyIsRare[i] = i == 0;
    }
    // The same round goes out twice, first with the step it has by default and then with kGo.
    player.Send(GAMEMSG_RESPONSE_CARDGACHA_PROCESS, round);
    round.step = CardGameRound::kGo;
    player.Send(GAMEMSG_RESPONSE_CARDGACHA_PROCESS, round);
    // The round is not moved on here. That happens in GoOnWithCards, when the player answers
    // whether he wants another.
    SetBag(player, bag, kCardNews);
}
ON_REQUEST(GAMEMSG_REQUEST_CARDGACHA_PROCESS, DrawCards);

static void GoOnWithCards(GamePeer& player, const uint8_t& goesOn)
{
    auto& cardRound = StateOf<Luck>(player).cardRound;
    constexpr int32_t isOver = 3;
    // Stopping goes back to round 0, and so does going on after the last round, through the
    // remainder.
    cardRound = goesOn ? (cardRound + 1) % CardGameRound::kRounds : 0;
    // 0 rounds left is a valid answer in the last round, so the end needs a number of its own. If
    // kRounds is 3, going on from round 0 answers 1, from round 1 answers 0, and from round 2
    // answers isOver.
    player.Send(GAMEMSG_RESPONSE_CARDGACHA_RETRY, cardRound ? CardGameRound::kRounds - 1 - cardRound : isOver);
}
ON_REQUEST(GAMEMSG_REQUEST_CARDGACHA_RETRY, GoOnWithCards);

// --- The slot machine ------------------------------------------------------------------------------------------------

static constexpr int32_t kCoins = 3;

static void ShowMachine(GamePeer& player)
{
    // Head and symbols lie in one struct so that they leave as a single message.
    struct
    {
        SlotMachineHead head{ .coin = kFairCoin, .coins = kCoins, .symbols = int32_t(std::size(kMachinePrizes)) };
        SlotMachineSymbol symbols[std::size(kMachinePrizes)];
    } info;
    std::ranges::transform(kMachinePrizes, info.symbols,
        [](const Prize& prize) { return SlotMachineSymbol{ .unique = prize.unique, .count = prize.count }; });
    player.Send(GAMEMSG_RESPONSE_SLOTMACHINE_INFO, info);
}
ON_REQUEST(GAMEMSG_REQUEST_SLOTMACHINE_INFO, ShowMachine);

// Only looks whether there are enough coins. They are taken in StopMachine, which therefore checks
// again.
static void StartMachine(GamePeer& player)
{
    constexpr int32_t noCoins = 1;
    player.Send(GAMEMSG_RESPONSE_SLOTMACHINE_START, CountIn(player.bag, kFairCoin) < kCoins ? noCoins : 0);
}
ON_REQUEST(GAMEMSG_REQUEST_SLOTMACHINE_START, StartMachine);

static void StopMachine(GamePeer& player)
{
    constexpr int32_t noCoins = 1, jackpot = 105;
    const Prize& prize = kMachinePrizes[RandomBelow(int32_t(std::size(kMachinePrizes)))];
    GamePeer::Bag bag = player.bag;
    // Too few coins and a bag without room end in the same answer, and in both cases no coin is
    // taken.
    if (!TakeOut(bag, kFairCoin, kCoins) || !PutInto(bag, MakeThing(prize.unique, prize.count)))
        return player.Send(GAMEMSG_RESPONSE_SLOTMACHINE_STOP, SlotMachineStop{ .result = noCoins });
    player.Send(GAMEMSG_RESPONSE_SLOTMACHINE_STOP, SlotMachineStop{ .unique = prize.unique, .count = prize.count });
    player.Send(GAMEMSG_RESPONSE_SLOTMACHINE_RESULT, SlotMachineResult{ .isJackpot = prize.unique == jackpot });
    SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_SLOTMACHINE_STOP, StopMachine);

// --- The challenge: three draws, one of them is his ------------------------------------------------------------------

static constexpr Prize kChallengePrizes[] = { { 201, 5 }, { 302, 4 }, { 106, 1 }, { 221, 8 }, { 105, 1 }, { 2000, 2 },
    { 301, 12 }, { 102, 1 }, { 202, 3 }, { 151, 1 } };

static void DrawInChallenge(GamePeer& player, const DrawGacha& request)
{
    GamePeer::Bag bag = player.bag;
    std::vector<cltItem>& drawn = StateOf<Luck>(player).challenge;
    // Must be read before push_back below, because the end of the method still needs to know
    // whether a voucher was taken.
    const bool isFirst = drawn.empty();
    // The client says how many draws it has seen, and a number that does not match is ignored,
    // such as a repeated request. After two draws only done == 2 passes. TakeOut stands last
    // because it changes the copy, and only the first of the three draws pays.
    if (request.source != kChallengeVoucher || request.done != int32_t(drawn.size()) || drawn.size() >= 3 ||
        (isFirst && !TakeOut(bag, kChallengeVoucher, 1)))
        return;
    const Prize& prize = kChallengePrizes[RandomBelow(int32_t(std::size(kChallengePrizes)))];
    GachaDraw draw{ .slot = int32_t(drawn.size()) };
    drawn.push_back(MakeThing(prize.unique, prize.count));
    // The item travels as raw bytes, as many as draw.won holds, so cltItem must not be smaller
    // than that.
    std::memcpy(draw.won.bytes, static_cast<const void*>(&drawn.back()), sizeof draw.won);
    // The client gets the whole prize table with every draw. The index moves on in the last of the
    // three assignments, so that one has to stay last.
    for (int32_t i = 0; const Prize& candidate : kChallengePrizes)
    {
        draw.kinds[i] = candidate.unique;
        draw.grades[i] = cltItem::kPlainGrade;
        draw.counts[i++] = int16_t(candidate.count);
    }
    player.Send(GAMEMSG_RESPONSE_GACHACHALLENGE, draw);
    if (isFirst)
        SetBag(player, bag);
}
ON_REQUEST(DrawGacha::kType, DrawInChallenge);

static void TakeFromChallenge(GamePeer& player, const TakeGachaItem& request)
{
    GamePeer::Bag bag = player.bag;
    std::vector<cltItem>& drawn = StateOf<Luck>(player).challenge;
    // As an unsigned number a negative slot becomes huge and fails the range check: -1 turns into
    // 4294967295. When the bag has no room the draws stay, and he can choose again later.
    if (drawn.size() < 3 || uint32_t(request.slot) >= drawn.size() || !PutInto(bag, drawn[size_t(request.slot)]))
        return;
    // Ends the challenge and drops the two items he did not choose. DrawInChallenge then starts
    // over with a new voucher.
    drawn.clear();
    player.Send(GAMEMSG_RESPONSE_GACHACHALLENGEITEMGET);
    SetBag(player, bag, kChallengeNews);
}
ON_REQUEST(TakeGachaItem::kType, TakeFromChallenge);
