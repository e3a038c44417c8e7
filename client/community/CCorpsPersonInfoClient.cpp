/*
 * Keeps one slot per corps with its experience, level and selection, plus a list of active skills.
 * A slot's level and next threshold are derived from its experience through the shared level
 * table, so SetCorpsLevelTable has to run before slots are filled; a slot stored while the table
 * is empty keeps the values it came with.
 */
#include "game/community/CCorpsPersonInfoClient.h"

#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"
#include "game/cltClient.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

static std::vector<int64_t> thresholds, selectPrices;

void SetCorpsLevelTable(std::span<const int64_t> told, std::span<const int64_t> prices)
{
    thresholds.assign(told.begin(), told.end());
    selectPrices.assign(prices.begin(), prices.end());
}

int64_t GetCorpsSelectPrice(int32_t level)
{
    // Levels count from 1, so level 1 reads the first price. A level outside the table costs 0.
    return level >= 1 && size_t(level) <= selectPrices.size() ? selectPrices[size_t(level) - 1] : 0;
}

void UpdateCorpsLevel(CorpsSlot& slot)
{
    if (thresholds.empty())
        return;
    slot.exp = std::min(slot.exp, thresholds.back());
    // The level is the number of thresholds reached, which needs an ascending table. With 0, 100
    // and 300, an experience of 100 gives level 2 and nextExp 300; at 300 the level is 3 and
    // nextExp stays 300.
    const auto next = std::ranges::upper_bound(thresholds, slot.exp);
    slot.level = int32_t(next - thresholds.begin());
    slot.nextExp = next == thresholds.end() ? thresholds.back() : *next;
}

CorpsSlot& CCorpsPersonInfoClient::GetSlot(int32_t corps)
{
    // As an unsigned number a negative index is huge and fails the same check. The spare slot is
    // emptied each time it is handed out, so what a caller wrote into it is not seen by the next
    // one.
    return uint32_t(corps) < slots.size() ? slots[size_t(corps)] : none = {};
}

void CCorpsPersonInfoClient::SetSlot(const CorpsSlot& slot)
{
    if (uint32_t(slot.corps) < slots.size())
        UpdateCorpsLevel(slots[size_t(slot.corps)] = slot);
}

void CCorpsPersonInfoClient::SetSlotExp(int32_t corps, int64_t exp)
{
    CorpsSlot& slot = GetSlot(corps);
    slot.exp = exp;
    UpdateCorpsLevel(slot);
}

int32_t CCorpsPersonInfoClient::GetSelectedCorps() const
{
    const auto selected = std::ranges::find_if(slots, [](const CorpsSlot& slot) { return slot.isSelected != 0; });
    return selected == slots.end() ? kNoCorps : int32_t(selected - slots.begin());
}

void CCorpsPersonInfoClient::SelectCorps(int32_t corps)
{
    if (uint32_t(corps) >= slots.size())
        return;
    // Clears the other slots in the same pass, so one slot at most is selected when the windows
    // below refresh.
    for (CorpsSlot& slot : slots)
        slot.isSelected = &slot == &slots[size_t(corps)];
    if (CDialogInterface* const dialog = pclClient->GetDialog(CFSolSkinSetDlg::kId))
        dialog->Refresh();
    if (auto* const equipment = pclClient->GetDialog<CFSolEquipInven>())
        equipment->ShowTab(0);
}

const CorpsActiveSkill* CCorpsPersonInfoClient::GetActiveSkill(int32_t index) const
{
    return uint32_t(index) < skills.size() ? &skills[size_t(index)] : nullptr;
}

void CCorpsPersonInfoClient::AddActiveSkill(int32_t magic, int32_t value, int16_t grade)
{
    const auto found = std::ranges::find(skills, magic, &CorpsActiveSkill::magic);
    // A magic is listed once. Value and grade are raised separately: 10 with grade 1, then 5 with
    // grade 3, leaves 10 with grade 3.
    if (found == skills.end())
        skills.push_back({ magic, value, grade });
    else
        *found = { magic, std::max(found->value, value), std::max(found->grade, grade) };
}
