#include "dialogs/housing/CFHouseStewardDecoState.h"

#include "client/cltClient.h"
#include "core/Format.h"
#include "core/OrEmpty.h"
#include "game/common/DateTexts.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFHouseStewardDecoState::Layout() const
{
    using D = CFHouseStewardDecoState;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(11680, u"colorstatic_title", kNoMouse),
        Unnamed<CDUIButton>(11688, u"button_repairall", Click<&D::RepairAll>),
        PageText<&D::pager>(11684, u"static_page"),
        PageButton<&D::pager, -1, &D::RefreshRows>(11685, u"button_prev"),
        PageButton<&D::pager, +1, &D::RefreshRows>(11686, u"button_next"),
        Unnamed<CDUIButton>(11687, u"button_ok", Click<&D::CloseDialog>),
        Bind<&D::slots>(11689, u"imagestatic_slot%d", From(1)),
        Bind<&D::icons>(11700, u"listview_deco%d", From(1)),
        Bind<&D::names>(11711, u"colorstatic_deconame%d", From(1)),
        Bind<&D::states>(11722, u"colorstatic_decostate%d", From(1)),
        Bind<&D::repairs>(11733, u"button_repair%d", From(1), kDisabled, Click<&D::RepairRow>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardDecoState.ddf",
        .dialog = u"dialog_steward_decostate",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardDecoState, CFHouseStewardDecoState::kId);

void CFHouseStewardDecoState::Show()
{
    RefreshRows();
    CDialogInterface::Show();
}

static int64_t EndOf(const SofumRecord* record) { return int64_t(record->period.start) + record->period.hours; }

void CFHouseStewardDecoState::RefreshRows()
{
    constexpr int32_t kFixture = 66, kHoursPerDay = 720, kSoon = 30;
    cltHousingManagerClient& house = OrEmpty(pclClient->GetHousingManager());
    std::vector<const SofumRecord*> standing;
    for (const SofumRecord& record : house.GetSofums())
        if (const cltItemInfo* const item = record.isPlaced ? house.GetItem(record) : nullptr;
            item && item->GetClass() != kFixture)
            standing.push_back(&record);
    std::ranges::stable_sort(standing, {}, EndOf);
    pager.SetCount(int32_t(standing.size()), kRows);
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row), number = size_t(pager.First() + row);
        const SofumRecord* const record = number < standing.size() ? standing[number] : nullptr;
        for (CDUIControl* const part :
            std::initializer_list<CDUIControl*>{ slots[at], icons[at], names[at], states[at], repairs[at] })
            part->SetVisible(record);
        icons[at]->RemoveAllItems();
        if (!record)
            continue;
        const cltItemInfo& info = *house.GetItem(*record);
        cltItem item;
        item.unique = int16_t(info.GetUnique());
        item.variant = int16_t(info.GetVariant());
        item.count = 1;
        item.period = record->period;
        SetItemInfoToListView(icons[at], &item);
        names[at]->SetText(info.GetName());
        const PackedTime* const now = pclClient->GetCurDateTime();
        const int32_t hours = now && record->period.hours > 0 ? GetRemain(*now, record->period) : 0;
        const int32_t left = (std::max(hours, 0) + kHoursPerDay - 1) / kHoursPerDay,
                      full = record->period.hours > 0 ? record->period.hours / kHoursPerDay : 0;
        states[at]->SetTextColor(!full || left > kSoon ? 0xFFFFFFFF : left ? 0xFFFFFF00 : 0xFFFF0000);
        states[at]->SetText(full ? Format(u"%d / %d", left, full) : std::u16string(u"-"));
    }
}
