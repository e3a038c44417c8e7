// What the diary counts: battles won, quests and dungeons finished, boxes opened, from one sleep to the next.
#include "base/NDate.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Counters.h"
#include "demo/server/Rules.h"
#include "game/char/cltPersonCounterTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Diary.h"
#include "net/records/Mercenaries.h"
#include "platform/Clock.h"

#include <algorithm>
#include <array>
#include <iterator>

namespace
{
    struct Diary
    {
        std::map<int32_t, int32_t> today; // by counter
    };
}

static constexpr struct
{
    const char16_t* counter;
    int32_t goal;
} kToday[] = { { u"MONSTERCLEAR", 5 }, { u"QUESTEXP", 2 }, { u"PERSONINDUNCLEAR", 1 } };

// Sends the player one counter as it stands. Looking it up in today creates a zero entry if he has
// not counted it yet, so the first telling shows 0.
static void Tell(GamePeer& player, int32_t counter)
{
    // A counter that is not in kToday is still told, with a goal of 0.
    const auto* const line = std::ranges::find_if(
        kToday, [=](const auto& each) { return cltPersonCounterTable::FindCounterByName(each.counter) == counter; });
    player.Send(GAMEMSG_RESPONSE_PERSONCOUNT,
        PersonCount{ .head = { .charId = player.GetConfig().charUnique, .kind = uint8_t(counter) },
            .value = StateOf<Diary>(player).today[counter],
            .max = line != std::end(kToday) ? line->goal : 0 });
}

// Goals go out first, as one array indexed by counter number, then the count of each line of
// kToday.
static void TellDiary(GamePeer& player)
{
    struct
    {
        std::array<int32_t, cltPersonCounterTable::kCounters> goals{};
    } answer;
    // The number found is used as an index unchecked, so a name added to kToday must be known to
    // the table. Counters without a goal stay 0.
    for (const auto& line : kToday)
        answer.goals[size_t(cltPersonCounterTable::FindCounterByName(line.counter))] = line.goal;
    player.Send(GAMEMSG_RESPONSE_GETMAXPERSONCOUNT, answer);
    for (const auto& line : kToday)
        Tell(player, cltPersonCounterTable::FindCounterByName(line.counter));
}
ON_ENTRY(TellDiary);

// One that has stood for a month, and a new one.
static void ShowNotices(GamePeer& player)
{
    constexpr int64_t day = 24 * 3600;
    struct
    {
        // Must match the length of notices, as both go out together in one answer.
        int64_t count = 2;
        DiaryNotice notices[2];
    } answer;
    const int64_t now = DateToTime(foreign::Now());
    answer.notices[0].title = u"The bridge is open";
    answer.notices[0].text = u"Carts may cross the river again, one at a time.";
    answer.notices[0].start = now - 30 * day;
    answer.notices[1].title = u"Harvest games";
    answer.notices[1].text = u"Who carries the heaviest sack to the mill wins a goose.";
    // Half a day is 43,200 seconds, so this notice began twelve hours ago, while the first began
    // thirty days ago. Both end ninety days from now.
    answer.notices[1].start = now - day / 2;
    for (DiaryNotice& notice : answer.notices)
    {
        notice.end = now + 90 * day;
        notice.link = u"0"; // no page of the web
    }
    player.Send(GAMEMSG_RESPONSE_KZDIARY_BALLINFO, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_KZDIARY_BALLINFO, ShowNotices);

static void TellNewNotices(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_KZDIARY_NEWMODE, uint8_t(1)); }
ON_REQUEST(GAMEMSG_REQUEST_KZDIARY_NEWMODE, TellNewNotices);

// Raises the count before telling it, so the player hears the new number: a third battle won is
// told as 3 of 5. The board is then told by name, not by number.
void CountToday(GamePeer& player, const char16_t* counter)
{
    const int32_t number = cltPersonCounterTable::FindCounterByName(counter);
    StateOf<Diary>(player).today[number]++;
    Tell(player, number);
    CountForBoard(player, counter);
}

// Lost fights are not counted.
static void NoteInDiary(GamePeer& player, CharId, bool isWon)
{
    if (isWon)
        CountToday(player, u"MONSTERCLEAR");
}
ON_ROAD_FIGHT(NoteInDiary);
