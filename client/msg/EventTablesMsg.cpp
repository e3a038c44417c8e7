// Which events the server has switched on, and what they make cheaper or better.
#include "client/managers/EquipBoxStrengthenTable.h"
#include "client/managers/EventRates.h"
#include "client/managers/cltEventEnchantItemList.h"
#include "client/managers/cltEventSwitchTable.h"
#include "client/msg/ClientMsgMap.h"

void cltClient::DoMsg_GAMEMSG_RESPONSE_UPDATE_EVENTSWITCH_SYNC(const cltMsg& msg)
{
    if (GetEventSwitches())
        GetEventSwitches()->SetAll(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_EVENTSWITCH_SYNC);

void cltClient::DoMsg_GAMEMSG_RESPONSE_UPDATE_ENHANCEDSTONE_EVENT(const cltMsg& msg)
{
    const auto percent = msg.Body<uint16_t>();
    if (percent && GetEnhancedStones())
        GetEnhancedStones()->SetRate(*percent);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_ENHANCEDSTONE_EVENT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_UPDATE_PARTYEXP_EVENT(const cltMsg& msg)
{
    const auto rates = msg.Records<int32_t>(0, 2);
    for (int32_t i = 0; i < int32_t(rates.size()); i++)
        SetPartyExpRate(i, rates[i]);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_PARTYEXP_EVENT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_EVENTENCHANT_BASEITEMLIST(const cltMsg& msg)
{
    if (GetEventEnchantItems())
        GetEventEnchantItems()->AddBaseItems(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTENCHANT_BASEITEMLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_EVENTENCHANT_STONEITEMLIST(const cltMsg& msg)
{
    if (GetEventEnchantItems())
        GetEventEnchantItems()->AddStones(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTENCHANT_STONEITEMLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_INFO(const cltMsg& msg)
{
    if (GetEquipBoxStrengthen())
        GetEquipBoxStrengthen()->SetAll(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_INFO);
