/*
 * Holds the schedules of bought services, builds the list of magics behind buffs, and updates the
 * dialogs that show buffs. The schedule queries all go through Find, which turns an unknown
 * service into null, and each query then answers with its own "none" value. The magic list is read
 * once, in its table's constructor. RefreshBuffDialogs works from the player's own person record
 * and not from these tables.
 */
#include "game/common/BuffTable.h"

#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "dialogs/notice/CFEventViewDlg.h"
#include "game/battle/MagicIndex.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

#include <algorithm>

// --- Bought services -------------------------------------------------------------------------------------------------

const ServiceSchedule* BuffTable::Find(int32_t service) const
{
    // Services count from 1, so entry 0 of the array is never handed out.
    return service >= 1 && service < kServices ? &services[size_t(service)] : nullptr;
}

void BuffTable::SetService(int32_t service, const ServiceSchedule& data)
{
    if (!Find(service))
        return;
    services[size_t(service)] = data;
    // The incoming count is overwritten with the full number of buffs, so later searches cover the
    // whole of ids whatever the sender put there.
    services[size_t(service)].count = ServiceSchedule::kBuffs;
}

int32_t BuffTable::GetType(int32_t service, int32_t buffKind) const
{
    const ServiceSchedule* const schedule = Find(service);
    if (!schedule)
        return -1;
    const auto end = schedule->ids + schedule->count;
    const auto id = std::find(schedule->ids, end, buffKind);
    return id != end ? int32_t(id - schedule->ids) : -1;
}

int32_t BuffTable::GetCount(int32_t service) const
{
    const ServiceSchedule* const schedule = Find(service);
    return schedule ? schedule->count : 0;
}

int32_t BuffTable::GetKindAt(int32_t service, int32_t position) const
{
    // GetCount gives 0 for an unknown service, so no position passes and Find's null is never
    // dereferenced.
    return position >= 0 && position < GetCount(service) ? Find(service)->ids[position] : kNoBuff;
}

uint8_t BuffTable::GetServiceKind(int32_t service) const
{
    const ServiceSchedule* const schedule = Find(service);
    return schedule ? schedule->kind : 0;
}

int16_t BuffTable::FormatEntry(int32_t service, const SysTime& time) const
{
    constexpr int32_t kDay = 24;
    const ServiceSchedule* const schedule = Find(service);
    if (!schedule || time.weekday >= std::size(schedule->days))
        return 0;
    const ServiceSchedule::Day& day = schedule->days[time.weekday];
    // With start 22 and length 4 the end is 26, so hour 23 counts. At hour 1 the start is still
    // ahead, the end becomes 2, and the hour counts too. The end hour itself is included.
    int32_t end = day.start + day.length;
    if (day.start > time.hour) // only what reaches past midnight counts
        end -= kDay;
    return end >= 0 && time.hour <= end ? int16_t(day.value) : int16_t(0);
}

// --- The magics behind the buffs -------------------------------------------------------------------------------------

cltBuffSubMagicTable::cltBuffSubMagicTable()
{
    constexpr int32_t kFullRate = 100;
    int32_t key, parameters[3];
    char16_t magic[60];
    const auto add = [&]
    {
        BuffSubMagic& entry = entries.emplace_back();
        entry.key = key;
        // A row whose magic isn't found keeps its key in the list, without index, parameters or
        // rate from here.
        if (const int32_t index = FindMagicIndex(magic); index > 0)
            entry = { key, index, { parameters[0], parameters[1], parameters[2] }, kFullRate };
    };
    ReadTable(u"Item/BufSubMagicInfo.ndt", nullptr, add, key, magic, parameters);
}

// Does nothing until the player's own person exists. The quiet flag holds back only the café
// service display; the menu, event list and map mark are still updated.
void RefreshBuffDialogs(bool quiet)
{
    constexpr int32_t kServiceBuff = 5;
    const cltPersonInfoChild* const own = FindOwnPerson();
    if (!own)
        return;
    const bool hasService = own->GetBuffSubKind() > 0;
    pclClient->GetDialog(kPersonEventNoticeWindow, true);
    if (auto* const buffs = pclClient->GetDialog<CFMyBuffInfoDlg>(true); buffs && !quiet && hasService)
        buffs->ShowCafeService();
    if (own->HasBuff(kServiceBuff))
    {
        if (auto* const menu = hasService ? pclClient->GetDialog<CFShortCutMenuDlg>() : nullptr)
            menu->SetMenuNotify(kBonusButton, true);
        if (auto* const events = pclClient->GetDialog<CFEventViewDlg>())
            events->Refresh(0);
    }
    if (auto* const map = pclClient->GetDialog<CFMiniMapDlg>())
        map->SetPCRoomMark(hasService);
}
