// Which events the server has switched on, and what they make cheaper or better.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/mercenary/CFBookMarkDlg.h"
#include "dialogs/world/CFFishDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltKindCodeTable.h"
#include "game/event/EventRates.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/event/cltMapBufEventInfo.h"
#include "game/event/cltPointEventInfo.h"
#include "game/item/EquipBoxStrengthenTable.h"
#include "game/world/cltSystemControlInfo.h"

MANAGER_READS(GAMEMSG_RESPONSE_UPDATE_EVENTSWITCH_SYNC, EventSwitches, SetAll);

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_ENHANCEDSTONE_EVENT)
{
    // The presence of the body counts, not its value, so a rate of 0 is set like any other.
    if (const auto percent = msg.Body<uint16_t>())
        GetEnhancedStones().SetRate(*percent);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_PARTYEXP_EVENT)
{
    // The place of a rate in the message is the index under which it is stored. The loop goes by
    // the number of rates actually read.
    const auto rates = msg.Records<int32_t>(0, 2);
    for (int32_t i = 0; i < int32_t(rates.size()); i++)
        SetPartyExpRate(i, rates[i]);
}

MANAGER_READS(GAMEMSG_RESPONSE_POINTVENTINFO, PointEvents, SetAll);
// Base items and stones arrive in separate messages but fill the same list, each through a method
// of its own.
MANAGER_READS(GAMEMSG_RESPONSE_EVENTENCHANT_BASEITEMLIST, EventEnchantItems, AddBaseItems);
MANAGER_READS(GAMEMSG_RESPONSE_EVENTENCHANT_STONEITEMLIST, EventEnchantItems, AddStones);
MANAGER_READS(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_INFO, EquipBoxStrengthen, SetAll);
MANAGER_READS(GAMEMSG_RESPONSE_MONSTER_ATTRIBUTE_INFO, PairTable, SetAll);

ON_GAMEMSG(GAMEMSG_RESPONSE_MAPBUFEVENT)
{
    // The table and the window each read the same message. The table takes it even when the window
    // does not exist, so the knowledge does not depend on what is open.
    GetMapBuffEvents().SetAll(msg);
    if (auto* const dialog = GetDialog<FMapBuffEventDlg>())
        dialog->Update(msg);
}

// --- What is switched off for a time ---

ON_GAMEMSG(GAMEMSG_RESPONSE_SYSTEMCONTROLITEMINFO)
{
    // The new switches must be stored first. The pages refreshed below leave out what is switched
    // off, and would otherwise be drawn by the old state.
    GetSystemControl().OnItemInfo(msg);
    for (const CollectionPage& collection : GetCollectionPages()) // they leave out what is switched off
        RefreshDialog(collection.dialog);
    RefreshDialog(CFFishDlg::kId);
    // The bait is checked on top of the refresh, since the message may have changed which items
    // can be used.
    if (auto* const fishing = GetDialog<CFFishDlg>())
        fishing->CheckBait();
}

MANAGER_READS(GAMEMSG_RESPONSE_SYSTEMCONTROLCONTENTSINFO, SystemControl, OnContentInfo);
MANAGER_READS(GAMEMSG_RESPONSE_SYSTEMCONTROLEVENTINFO, SystemControl, OnEventInfo);
