// Changes of squad members: at once, or, in a battle, when its playback reaches them.
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleActionInfo.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"

// A single change is applied through ApplyCharInfo, or queued as raw bytes when the character's
// battle room index is 0 or more; a batch is applied record by record without that choice.
ON_GAMEMSG(GAMEMSG_RESPONSE_CHARINFO)
{
    const auto info = msg.Body<cltBattleActionInfo>();
    const CharSlot slot = info && info->charId ? FindCharSlot(info->charId) : CharSlot();
    if (!slot)
        return;
    if (GetCharManager().GetChar(slot)->GetBattleRoomIndex() >= 0)
        GetBattleManager().QueueMessage(msg.GetBytes());
    else
        ApplyCharInfo(*info);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHARINFOBATCH)
{
    constexpr int32_t max = 9;
    // The count stands behind room for nine records, however many are filled; a count of 12 is cut
    // to 9.
    const int32_t count = msg.Records<int32_t>(max * sizeof(cltBattleActionInfo), 1)[0];
    for (const cltBattleActionInfo info : msg.Records<cltBattleActionInfo>(0, std::min(count, max)))
        ApplyCharInfo(info);
}
