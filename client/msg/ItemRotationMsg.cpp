// Old things become one of the season's: the model keeps what the server tells of it.
#include "client/msg/ClientMsgMap.h"
#include "game/item/cltItemRotationInfo.h"

MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_OPENUI, ItemRotation, OnOpen);
MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_REGIST, ItemRotation, OnRegister);
MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_SYNTHESIZE, ItemRotation, OnSynthesize);
MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_SELECTITEM, ItemRotation, OnSelect);
MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_SEASONITEM, ItemRotation, OnSeasonItems);
MANAGER_READS(GAMEMSG_RESPONSE_ITEMROTATION_CASHMATERIAL, ItemRotation, OnCashMaterials);
