// Maps that are open for an event.
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/records/EventMap.h"

static cltEventMapManagerClient& EventMaps() { return pclClient->GetMapManager().GetEventMapManager(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTMAP_OPENEVENTMAP)
{
    // The four values are passed on as they came, with no check of index or level here.
    if (const auto opened = msg.Body<EventMapOpening>())
        EventMaps().OpenEventMap(opened->index, opened->map, opened->minLevel, opened->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTMAP_CLOSEEVENTMAP)
{
    if (const auto index = msg.Body<int32_t>())
        EventMaps().CloseEventMap(*index);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTMAP_NOTICECLOSE)
{
    constexpr int32_t closesIn = 1226, closed = 1213;
    // With 5 minutes left, text 1226 is filled with 5; with 0, text 1213 says that it is over. The
    // plain text is turned into a string so that both branches have one type.
    if (const auto minutes = msg.Body<int32_t>())
        ShowLine(*minutes ? NotifyText(closesIn).WithValues(*minutes) : std::u16string(NotifyText(closed).Get()));
}
