// Old things become one of the season's: the model keeps what the server tells of it.
#include "client/managers/cltItemRotationInfo.h"
#include "client/msg/ClientMsgMap.h"

#include <algorithm>

void cltClient::DoMsg_GAMEMSG_RESPONSE_ITEMROTATION_OPENUI(const cltMsg& msg)
{
    using Info = cltItemRotationInfo;
    static constexpr struct
    {
        uint16_t type;
        void (Info::*take)(const cltMsg&);
    } news[] = {
        { GAMEMSG_RESPONSE_ITEMROTATION_OPENUI, &Info::OnOpen },
        { GAMEMSG_RESPONSE_ITEMROTATION_REGIST, &Info::OnRegister },
        { GAMEMSG_RESPONSE_ITEMROTATION_SYNTHESIZE, &Info::OnSynthesize },
        { GAMEMSG_RESPONSE_ITEMROTATION_SELECTITEM, &Info::OnSelect },
        { GAMEMSG_RESPONSE_ITEMROTATION_SEASONITEM, &Info::OnSeasonItems },
        { GAMEMSG_RESPONSE_ITEMROTATION_CASHMATERIAL, &Info::OnCashMaterials },
    };
    const auto entry = std::ranges::find(news, msg.GetType(), [](const auto& each) { return each.type; });
    if (entry != std::end(news) && GetItemRotation())
        (GetItemRotation()->*entry->take)(msg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMROTATION_OPENUI);
#define ROTATION_TOO(name) ON_GAMEMSG_ALSO(name, GAMEMSG_RESPONSE_ITEMROTATION_OPENUI)
ROTATION_TOO(GAMEMSG_RESPONSE_ITEMROTATION_REGIST);
ROTATION_TOO(GAMEMSG_RESPONSE_ITEMROTATION_SYNTHESIZE);
ROTATION_TOO(GAMEMSG_RESPONSE_ITEMROTATION_SELECTITEM);
ROTATION_TOO(GAMEMSG_RESPONSE_ITEMROTATION_SEASONITEM);
ROTATION_TOO(GAMEMSG_RESPONSE_ITEMROTATION_CASHMATERIAL);
