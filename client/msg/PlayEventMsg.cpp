// Rewards for time spent in the game.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFEventAlarmDlg.h"
#include "game/PlayerNews.h"
#include "game/common/PlayTimeEventManager.h"
#include "net/records/PlayTimeClaim.h"

// Stores the events and rewards for time played in one shared manager and refreshes the part of
// the display that changed. Refreshing depends on the manager accepting the data.
enum ShownPart : int32_t
{
    kEventList = 0,
    kEventReward = 2,
};

ON_GAMEMSG(GAMEMSG_RESPONSE_PLAYTIMEEVENTINFO)
{
    struct Events
    {
        PlayTimeEvent three[PlayTimeEventManager::kSlots];
    };
    const auto events = msg.Body<Events>();
    if (!events)
        return;
    // On false the usual refresh is left out, and only a list that is already open is given the
    // events.
    if (GetPlayTimeEvents().SetAll(events->three))
        GetPlayTimeEvents().Refresh(kEventList);
    else if (auto* const list = GetDialog<CFEventAlarmDlg>())
        list->SetEvents(GetPlayTimeEvents()); // they are over
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ONEPLAYTIMEEVENTINFO)
{
    const auto event = msg.Body<PlayTimeEvent>();
    if (event && GetPlayTimeEvents().SetOne(event->id, *event))
        GetPlayTimeEvents().Refresh(kEventList);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GETPLAYTIMEEVENTITEM)
{
    constexpr int32_t lastEvent = 10, extraEvent = 13;
    const auto won = msg.Body<PlayTimeItem>();
    // Events 0 to 10 and 13 pass; 11 and 12 are turned away before the manager is asked.
    if (won && ((won->event >= 0 && won->event <= lastEvent) || won->event == extraEvent) &&
        GetPlayTimeEvents().SetItem(won->event, won->unique, won->count))
        GetPlayTimeEvents().Refresh(kEventReward);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PLAYTIMEEVENTCOMPLETE)
{
    const auto event = msg.Body<int32_t>();
    if (!event)
        return;
    // The manager is marked even with no dialog open, so that the state is not lost.
    GetPlayTimeEvents().MarkComplete(*event);
    if (auto* const dialog = GetDialog<CFEventAlarmDlg>())
        dialog->MarkComplete(*event);
}
