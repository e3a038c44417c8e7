// The ways that the server finds for the player's character, and the queue of those who want to be taken somewhere.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/map/CFWarpReserveStateDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/world/cltMapManager.h"
#include "net/records/Travel.h"

static bool IsPlace(const TourGoal& goal) { return goal.map >= 0 && goal.map < cltMapManager::kMaps; }

ON_GAMEMSG(GAMEMSG_RESPONSE_TOURDEST)
{
    const auto goal = msg.Body<TourGoal>();
    cltCharClient* const self = FindOwnChar();
    if (goal && self && IsPlace(*goal))
        self->OnTourDest(goal->map, goal->x, goal->y);
}

// Where the one is whom the player wants to go to.
ON_GAMEMSG(GAMEMSG_RESPONSE_TOURDESTCHAR)
{
    const auto way = msg.Body<TourToChar>();
    cltCharClient* const self = FindOwnChar();
    if (!way || !self || !self->StillWantsWayTo(way->charId))
        return;
    if (way->charId.value > 0 && IsPlace(way->goal))
    {
        int32_t map = way->goal.map;
        if (map != self->GetMapIndex())
            GetMapManager().ResolveLinkedMap(map); // ways lead to the one that stands for it
        return self->OnTourDest(map, way->goal.x, way->goal.y);
    }
    self->CancelAutoMove();
    ShowLine(NotifyText(701));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WARPRESERVATION)
{
    const auto queue = msg.Body<WarpQueue>();
    if (auto* const dialog = queue ? GetOrOpenDialog<CFWarpReserveStateDlg>() : nullptr)
        dialog->SetReservation(queue->place, queue->waiting);
}
