/*
 * Decides which furniture belongs in the steward's list and fills the parts of a row: the picture
 * and name from the record's item, the background from whether the row is chosen.
 */
#include "dialogs/housing/StewardRows.h"

#include "game/cltClient.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

bool IsInHisCare(const SofumRecord& record)
{
    // A negative facility kind means that the code belongs to no facility.
    return record.isPlaced && cltHousingManagerClient::GetItem(record) &&
           pclClient->GetHousingFacilityManager().GetFacilityKind(record.code) < 0;
}

void ShowPiece(const SofumRecord& record, CDUIListView& icon, CDUIColorStatic& name)
{
    const cltItemInfo* const info = cltHousingManagerClient::GetItem(record);
    // The old picture goes first, so a record whose item is not known shows none.
    icon.RemoveAllItems();
    if (!info)
        return;
    // A temporary item made just for the picture: what it is comes from the item info, but the
    // period belongs to the single piece and comes from its record.
    cltItem item;
    item.unique = int16_t(info->GetUnique());
    item.variant = int16_t(info->GetVariant());
    item.count = 1;
    item.period = record.period;
    SetItemInfoToListView(&icon, &item);
    name.SetText(info->GetName());
}

void ShowRowChosen(CDUIImageStatic& back, bool isChosen)
{
    constexpr int32_t kWidth = 302, kHeight = 50;
    // Both looks lie in one texture, one above the other: a chosen row takes 0 to 50, any other 50
    // to 100.
    const int32_t top = isChosen ? 0 : kHeight;
    back.SetTexture(u"DUI/interface/steward_decostate_slot.tga");
    back.SetTextureRect({ 0, top, kWidth, top + kHeight });
}
