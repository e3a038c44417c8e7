/*
 * Lists the placed chests of the house, one to a row, with the things that lie in each. Show and
 * both page buttons go through Refresh, which gathers the chests anew, sets the pager and fills
 * the rows of the current page. Each row writes its own item array and then has its binder update
 * the list view that OnCreate paired with it. FitWindow comes last and makes the window as long as
 * the rows in use.
 */
#include "dialogs/housing/CFHouseChestListDlg.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <vector>

// "1_1" … "10_10": the places of each row.
struct CoverNames
{
    // Six characters hold the longest name, "10_10", and its terminating zero; write copes with
    // two digits at most.
    static constexpr int32_t kRows = 10, kSlots = 10, kLength = 6;
    char16_t texts[kRows * kSlots][kLength] = {};

    constexpr CoverNames()
    {
        const auto write = [](char16_t*& to, int32_t number)
        {
            if (number > 9)
                *to++ = char16_t(u'0' + number / 10);
            *to++ = char16_t(u'0' + number % 10);
        };
        // Index 12 gives 12 / 10 + 1 = 2 and 12 % 10 + 1 = 3, so "2_3". The texts are zeroed
        // beforehand, which terminates each of them.
        for (int32_t i = 0; i < kRows * kSlots; i++)
        {
            char16_t* to = texts[i];
            write(to, i / kSlots + 1);
            *to++ = u'_';
            write(to, i % kSlots + 1);
        }
    }
};
static constexpr CoverNames kCoverNames;
// These pointers lead into kCoverNames, so that table has to be static as well.
static constexpr auto kCovers = []
{
    std::array<const char16_t*, CoverNames::kRows * CoverNames::kSlots> names{};
    for (size_t i = 0; i < names.size(); i++)
        names[i] = kCoverNames.texts[i];
    return names;
}();

const DialogLayout& CFHouseChestListDlg::Layout() const
{
    using D = CFHouseChestListDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7789, u"statictext_title"),
        Bind<&D::count>(7790, u"statictext_chestcount", kLineCentre),
        PageText<&D::pager>(7791, u"statictext_page"),
        Unnamed<CDUIImageStatic>(7792, u"imagestatic_topbg", kNoMouse),
        Bind<&D::foot>(7793, u"imagestatic_bottombg", kNoMouse),
        PageButton<&D::pager, -1, &D::Refresh>(7794, u"button_prev"),
        PageButton<&D::pager, +1, &D::Refresh>(7795, u"button_next"),
        Bind<&D::backs>(7796, u"imagestatic_listbg%d", From(1), kNoMouse),
        Bind<&D::chests>(7807, u"listview_chest%d", From(1)),
        Bind<&D::contents>(7818, u"listview_itemlist%d", From(1)),
        Bind<&D::covers>(7829, u"imagestatic_slot%s", Each{ kCovers }, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChestDlg/DLG_HouseChestListDlg.ddf",
        .dialog = u"dialog_invenlist",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseChestListDlg, CFHouseChestListDlg::kId);

void CFHouseChestListDlg::OnCreate()
{
    // The pairing is made once; afterwards Refresh only rewrites the items and calls Update.
    for (size_t row = 0; row < kRows; row++)
        binders[row].Bind(*contents[row], items[row]);
}

// Refresh has to run first, because it sets pager.entries. With no chest to list, the window stays
// as it is and the player gets a message and a sound.
void CFHouseChestListDlg::Show()
{
    constexpr int16_t kRefusal = 184;
    Refresh();
    if (pager.entries > 0)
        return CDialogInterface::Show();
    Tell(NotifyText(1817), kLineWhite);
    pclClient->QueueEffectSound(kRefusal);
}

void CFHouseChestListDlg::Refresh()
{
    constexpr int32_t kChest = 3;
    std::vector<const SofumRecord*> standing;
    for (const SofumRecord& record : House().GetSofums())
    {
        // A record counts only if it is placed, has a score above zero and its item is found;
        // score is the number of slots of the chest.
        const cltItemInfo* const item = record.isPlaced && record.score ? House().GetItem(record) : nullptr;
        if (item && item->GetClass() == ItemClass::HouseFurniture && item->GetSubtype() == kChest)
            standing.push_back(&record);
    }
    // The count must be set before pager.First() is used below to pick the rows.
    pager.SetCount(int32_t(standing.size()), kRows);
    count->SetText(InterfaceText(4345).With(
        u"currentnum", House().CountUsedChestSlots(), u"maxnum", int32_t(House().GetInfo().capacity)));
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row), number = size_t(pager.First() + row);
        const SofumRecord* const record = number < standing.size() ? standing[number] : nullptr;
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[at], chests[at], contents[at] })
            part->SetVisible(record);
        // A chest with score 6 leaves slots 0 to 5 open and covers 6 to 9; a row without a chest
        // shows no covers.
        for (int32_t slot = 0; slot < kSlots; slot++)
            covers[size_t(row * kSlots + slot)]->SetVisible(record && slot >= record->score);
        items[at].fill({});
        chests[at]->RemoveAllItems();
        if (record)
        {
            cltItem chest;
            chest.unique = int16_t(House().GetItem(*record)->GetUnique());
            chest.variant = int16_t(House().GetItem(*record)->GetVariant());
            chest.count = 1;
            chest.period = record->period;
            SetItemInfoToListView(chests[at], &chest);
            // Things are packed from the left in the order of the house's list, so an empty entry
            // leaves no gap. Whatever exceeds the score or the ten places is not shown.
            size_t next = 0;
            for (const HouseChestSlot& slot : House().GetInfo().chest)
                if (slot.chest == record->number && slot.item.unique > 0 &&
                    next < std::min<size_t>(record->score, kSlots))
                    items[at][next++] = slot.item;
        }
        binders[at].Update();
    }
    // With 13 chests and the second page starting at 10, three rows remain.
    FitWindow(std::min(int32_t(standing.size()) - pager.First(), kRows));
}

// The window is as long as the list; what stands below it keeps its distance to the last row.
void CFHouseChestListDlg::FitWindow(int32_t rows)
{
    // Only the difference to the present length is applied: from 10 rows to 3, with rows 40 apart,
    // everything moves by -280. An empty list still keeps the length of one row.
    const int32_t change = (std::max(rows, 1) - shownRows) * (backs[1]->GetY() - backs[0]->GetY());
    shownRows = std::max(rows, 1);
    const bool hasPages = pager.entries > kRows - 1;
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ foot, pager.back, pager.on, pager.label })
    {
        // Hidden parts are moved too, so that they stand in the right place when they are shown
        // again.
        part->SetLocation(part->GetX(), part->GetY() + change);
        part->SetVisible(hasPages);
    }
    SetLocationAndSize(GetX(), GetY(), GetWidth(), GetHeight() + change);
}
