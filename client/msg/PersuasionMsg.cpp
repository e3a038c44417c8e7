// People to be won over, and the missions of the day.
#include "client/managers/MissionProgress.h"
#include "client/managers/cltDailyMissionManagerClient.h"
#include "client/managers/cltPersuasionSystemClient.h"
#include "client/msg/ClientMsgMap.h"

MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_OPEN, Persuasion, OnOpen);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_INFO, Persuasion, OnInfo);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_COMPLETE, Persuasion, OnComplete);
MANAGER_READS(GAMEMSG_RESPONSE_PERSUASION_NPCDATA, Persuasion, OnNpcData);

void cltClient::DoMsg_GAMEMSG_RESPONSE_DAILYMISSION(const cltMsg& msg)
{
    struct Mission
    {
        int32_t id, operation;
        MissionProgress progress;
    };
    const auto mission = msg.Body<Mission>();
    if (mission && GetDailyMissions())
        GetDailyMissions()->OnDailyMission(mission->operation, mission->id, mission->progress);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_DAILYMISSION);
