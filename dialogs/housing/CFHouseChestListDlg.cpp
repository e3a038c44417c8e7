#include "dialogs/housing/CFHouseChestListDlg.h"

#include "core/Format.h"
#include "core/OrEmpty.h"
#include "game/cltClient.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFHouseChestListDlg::Layout() const
{
    using D = CFHouseChestListDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7789, u"statictext_title"),
        Bind<&D::count>(7790, u"statictext_chestcount", kLineCentre),
        PageText<&D::pager>(7791, u"statictext_page"),
        Unnamed<CDUIImageStatic>(7792, u"imagestatic_topbg", kNoMouse),
        Unnamed<CDUIImageStatic>(7793, u"imagestatic_bottombg", kNoMouse),
        PageButton<&D::pager, -1, &D::Refresh>(7794, u"button_prev"),
        PageButton<&D::pager, +1, &D::Refresh>(7795, u"button_next"),
        Bind<&D::backs>(7796, u"imagestatic_listbg%d", From(1), kNoMouse),
        Bind<&D::chests>(7807, u"listview_chest%d", From(1)),
        Bind<&D::contents>(7818, u"listview_itemlist%d", From(1)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChestDlg/DLG_HouseChestListDlg.ddf",
        .dialog = u"dialog_invenlist",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseChestListDlg, CFHouseChestListDlg::kId);

void CFHouseChestListDlg::OnCreate()
{
    for (size_t row = 0; row < kRows; row++)
        binders[row].Bind(*contents[row], items[row]);
}

void CFHouseChestListDlg::Show()
{
    constexpr int16_t kRefusal = 184;
    Refresh();
    if (pager.entries > 0)
        return CDialogInterface::Show();
    Tell(NotifyText(1817));
    pclClient->QueueEffectSound(kRefusal);
}

void CFHouseChestListDlg::Refresh()
{
    constexpr int32_t kFurniture = 62, kChest = 3;
    cltHousingManagerClient& house = OrEmpty(pclClient->GetHousingManager());
    std::vector<const SofumRecord*> standing;
    for (const SofumRecord& record : house.GetSofums())
    {
        const cltItemInfo* const item = record.isPlaced && record.score ? house.GetItem(record) : nullptr;
        if (item && item->GetClass() == kFurniture && item->GetSubtype() == kChest)
            standing.push_back(&record);
    }
    pager.SetCount(int32_t(standing.size()), kRows);
    count->SetText(Format(u"%d", int32_t(standing.size())));
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row), number = size_t(pager.First() + row);
        const SofumRecord* const record = number < standing.size() ? standing[number] : nullptr;
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[at], chests[at], contents[at] })
            part->SetVisible(record);
        items[at].fill({});
        chests[at]->RemoveAllItems();
        if (record)
        {
            cltItem chest;
            chest.unique = int16_t(house.GetItem(*record)->GetUnique());
            chest.count = 1;
            chest.period = record->period;
            SetItemInfoToListView(chests[at], &chest);
            size_t next = 0;
            for (const HouseChestSlot& slot : house.GetInfo().chest)
                if (slot.chest == record->number && slot.item.unique > 0 &&
                    next < std::min<size_t>(record->score, kSlots))
                    items[at][next++] = slot.item;
        }
        binders[at].Update();
    }
}
