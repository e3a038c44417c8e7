// People to be won over, and the missions of the day.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/mercenary/FPersuasionDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersuasionSystemClient.h"
#include "game/event/cltDailyMissionManagerClient.h"
#include "net/records/Missions.h"

// Passes the persuasion messages to their manager, which reads them itself, and handles the
// missions of the day and the walk to a person here.
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_OPEN, Persuasion, OnOpen);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_INFO, Persuasion, OnInfo);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_COMPLETE, Persuasion, OnComplete);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_NPCDATA, Persuasion, OnNpcData);

ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYMISSION)
{
    if (const auto mission = msg.Body<MissionNews>())
        GetDailyMissions().OnDailyMission(mission->operation, mission->id, mission->progress);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSUASION_NPCPOS)
{
    const auto place = msg.Body<PersuasionPlace>();
    // The place is only of use to an open window, which asks before moving; otherwise it is
    // dropped.
    if (auto* const window = GetDialog<FMissionShortCutDlg>(); window && place)
        window->AskMoveToNpc(*place);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSUASION_AUTOMOVE)
{
    const auto way = msg.Body<PersuasionWay>();
    cltCharClient* const self = FindOwnChar();
    // If the move by map position is accepted, nothing more is needed. Only when it fails, and the
    // player is not in a house, is a move to the person requested by his id.
    if (!way || !self || self->MoveToMapPos(int16_t(way->map), int16_t(way->x), int16_t(way->y)))
        return;
    if (!self->GetInHouse()) // there he has read that nobody sets off
        self->RequestMoveToChar(way->charId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSUASION_CANCLE)
{
    if (auto* const window = GetDialog<FPersuasionDlg>())
        window->Hide();
}
