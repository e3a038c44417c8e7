// What the diary counts: battles won, quests and dungeons finished, boxes opened, from one sleep to the next.
#include "demo/server/Rules.h"
#include "game/char/cltPersonCounterTable.h"
#include "net/GameMsg.h"
#include "net/records/Mercenaries.h"

#include <algorithm>
#include <array>
#include <iterator>

static constexpr struct
{
    const char16_t* counter;
    int32_t goal;
} kToday[] = { { u"MONSTERCLEAR", 5 }, { u"QUESTEXP", 2 }, { u"PERSONINDUNCLEAR", 1 } };

static void Tell(GamePeer& player, int32_t counter)
{
    const auto* const line = std::ranges::find_if(
        kToday, [=](const auto& each) { return cltPersonCounterTable::FindCounterByName(each.counter) == counter; });
    player.Send(GAMEMSG_RESPONSE_PERSONCOUNT,
        MemberValue{ .head = { .charId = player.GetConfig().charUnique, .kind = uint8_t(counter) },
            .value = player.today[counter],
            .max = line != std::end(kToday) ? line->goal : 0 });
}

void TellDiary(GamePeer& player)
{
    struct
    {
        std::array<int32_t, cltPersonCounterTable::kCounters> goals{};
    } answer;
    for (const auto& line : kToday)
        answer.goals[size_t(cltPersonCounterTable::FindCounterByName(line.counter))] = line.goal;
    player.Send(GAMEMSG_RESPONSE_GETMAXPERSONCOUNT, answer);
    for (const auto& line : kToday)
        Tell(player, cltPersonCounterTable::FindCounterByName(line.counter));
}

void CountToday(GamePeer& player, const char16_t* counter)
{
    const int32_t number = cltPersonCounterTable::FindCounterByName(counter);
    player.today[number]++;
    Tell(player, number);
    CountForBoard(player, counter);
}
