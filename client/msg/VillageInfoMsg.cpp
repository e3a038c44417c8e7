// Villages: rankings for the window that asked, and what happens to their halls.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/world/CFVillageDetailInfo.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEDETAILINFO)
{
    // Only a window that is still open gets the answer; one closed in the meantime isn't opened
    // again.
    if (auto* const dialog = GetDialog<CFVillageDetailInfo>())
        dialog->ShowVillageDetailInfo(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_VILLAGEDETAILINFO2)
{
    if (auto* const dialog = GetDialog<CFVillageDetailInfo>())
        dialog->ShowVillageDetailInfo2(msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTIFYCLIENTABOUTCITYHALLSTATE)
{
    struct State
    {
        int32_t village;
        uint8_t state, notice;
    };
    // Looked up with state - 1: state 1 takes text 5175, state 2 takes 475 and state 3 takes 5171.
    static constexpr TextId states[] = { TextMgrText(5175), NotifyText(475), TextMgrText(5171) };
    constexpr uint8_t attacked = 1, settled = 4;
    const auto hall = msg.Body<State>();
    const char16_t* const village = hall ? GetVillageManager().GetVillageName(hall->village) : nullptr;
    // A state of 0 or above 3 has no text here and ends before the hall manager hears of it.
    if (!village || hall->state < 1 || hall->state > std::size(states))
        return;
    const cltMapCommon* const map = GetMapManager().GetCurrentMap();
    // The manager is told only about the village of the current map, while the notice below
    // appears wherever the player is.
    if (map && map->GetVillage() == hall->village)
        GetCityHallManager().SetState(hall->state);
    // With another notice value the state has been taken over above, but nothing is shown.
    if (hall->notice != attacked && hall->notice != settled)
        return;
    const bool isAttacked = hall->notice == attacked;
    // State 3 with notice 1 gives the title 5172 and a body of 5171, a line break and 5173, both
    // filled in with the village's name.
    ShowNotice(isAttacked ? TextMgrText(5172) : MessageBoxText(293),
        states[hall->state - 1].WithValues(village) + u"\r" +
            (isAttacked ? TextMgrText(5173) : MessageBoxText(294)).WithValues(village));
}
