/*
 * Turns a cltItem into what controls show: a list view entry, a tool tip, a name colour and packed
 * option grades, and handles an item dragged out of a list. The functions that fill a list view
 * all come down to MakeEntry, which finds the picture, lets the entry build its texts and then
 * adds colour, block and wear state. MakeItemToolTip gets its texts from a CDUIListViewItem as
 * well, so a change to BuildToolTipTexts reaches both. Item data is looked up through pclClient,
 * which must exist by then; nothing is kept here between calls.
 */
#include "ui/ItemFillers.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/UIColorTable.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/item/cltItemManagerClient.h"
#include "game/starstone/StarStoneRecord.h"
#include "game/starstone/cltStarStoneManager.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDialogInterface.h"
#include "ui/DragResult.h"
#include "ui/ToolTipColour.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    // kPlainName doubles as "no colour of its own": FindNameColor answers whether the result
    // differs from it, so a kind whose own colour is opaque white counts as plain.
    constexpr Color kPlainName = 0xFFFFFFFF, kBoundName = 0xFFFF0000, kTopName = 0xFFFF00FF;
    constexpr int32_t kTopGrade = 16;

    const cltItemManagerClient& Items() { return pclClient->GetItemManager(); }

    bool HasOption(const cltItem& item, int32_t slot) { return item.slotKind[slot] && item.slotKind[slot] != 'e'; }

    // One star a filled option slot, an empty one for each free slot behind the first filled one.
    std::u16string OptionStars(const cltItem& item)
    {
        // Neither a housing facility, known by its first slot, nor an item with sockets gets
        // stars.
        if (item.slotKind[0] == cltItem::kHousingFacility || item.CountSockets() > 0)
            return {};
        std::u16string stars;
        for (int32_t slot = 0; slot < cltItem::kSlotCount; slot++)
        {
            // Slots filled, free, filled give " ★☆★". Free slots before the first filled one leave
            // no trace, since stars is still empty there.
            if (HasOption(item, slot))
                stars += slot == 0 ? u" ★" : u"★";
            else if (!stars.empty())
                stars += u"☆";
        }
        return stars;
    }

    // A star stone's grade is none that one can raise: its place shows the stone's rank.
    bool HasEnhancement(const cltItem& item) { return Items().HasItemTypeFlag(item.unique, ItemTypeFlag::Graded); }

    // Packs what an entry needs beyond icon and texts. A kind without the Graded flag is passed on
    // with kPlainGrade, whatever its grade field holds.
    ItemBlock MakeBlock(const cltItem& item, Color nameColor, bool standsOut)
    {
        ItemBlock block;
        block.unique = block.itemKind = item.unique;
        block.level = HasEnhancement(item) ? item.grade : cltItem::kPlainGrade;
        block.toolTipKind = standsOut ? kOwnToolTipColour : Items().GetItemColorGrade(item.unique);
        block.variant = item.variant;
        // The -1 has the same bits as kPlainName, opaque white.
        block.bodyColor = standsOut ? int32_t(nameColor) : -1;
        block.optionGrades = int32_t(GetItemOptionGrades(item));
        block.lockMark = item.clientMark;
        return block;
    }

    // Gives 0, 3 or 4, the numbers of itemstate::kPlain, kYellow and kRed. Low durability decides
    // first: 0 or less is 4, and 1 to 10 is 3. A worn item with 11 or more left is judged by its
    // period, like one that is not worn.
    int32_t WearState(const cltItem& item)
    {
        if (IsItemWorn(item) && item.durability <= 10)
            return item.durability < 1 ? 4 : 3;
        const int32_t mark = GetItemPeriodMark(item);
        return mark < 0 ? 4 : mark > 0 ? 3 : 0;
    }
}

// Kinds 1 to 4 pick from the table, so kind 2 takes colour index 28; 0 and unknown kinds are gold.
// The own colour is tested first, whatever number stands for it.
Color ToolTipTitleColour(int32_t kind, Color own)
{
    constexpr int32_t colours[] = { 19, 28, 30, 34 };
    constexpr Color gold = 0xFFFFD52E;
    return kind == kOwnToolTipColour                         ? own
           : kind >= 1 && size_t(kind) <= std::size(colours) ? GetColorByIndex(colours[kind - 1])
                                                             : gold;
}

// In lists a kind's own colour comes before that of bound things.
static bool FindNameColor(const cltItem& item, Color& color, bool inList)
{
    // The info may be null, and then the kind has no colour of its own. The top grade beats both
    // other colours: in lists with exactly grade 16, elsewhere from 16 up. A bound item whose kind
    // has a colour shows that colour in a list, but kBoundName in a tool tip.
    const cltItemInfo* const info = Items().GetItemInfo(item);
    const bool bound =
        item.state == cltItem::Bound || item.state == cltItem::Crafted || item.state == cltItem::BoundQuietly;
    const bool hasOwn = info && info->nameColour;
    color = kPlainName;
    if (inList ? item.grade == kTopGrade : item.grade >= kTopGrade)
        color = kTopName;
    else if (bound && !(inList && hasOwn))
        color = kBoundName;
    else if (hasOwn)
        color = GetColorByIndex(info->nameColour);
    return color != kPlainName;
}

bool ItemNameColor(const cltItem& item, Color& color) { return FindNameColor(item, color, false); }

// A kit has a picture of its own, whatever it makes.
static bool FindPicture(const cltItem& item, int32_t& sheet, int32_t& cell)
{
    // The kind's icon is filled in first and its result ignored. The lookup for this very item
    // decides, so when that fails there is no picture, even if the kind has one.
    Items().GetItemIcon({ item.unique }, &sheet, &cell);
    return Items().GetItemIconOfItem(&item, &sheet, &cell);
}

// Fills an entry that the caller then adds; on false it must not be added.
static bool MakeEntry(CDUIListViewItem& entry, const cltItem& item, int32_t slot)
{
    int32_t sheet = 0, cell = 0, grade = 0;
    Color color;
    if (!FindPicture(item, sheet, cell) || !entry.BuildToolTipTexts(item, color, grade))
        return false;
    // Replaces the colour that BuildToolTipTexts gave by the one for lists, which the block below
    // is built from.
    FindNameColor(item, color, true);
    // The entry holds its own copy, so the caller's item may change or go afterwards.
    entry.thing = std::make_shared<const cltItem>(item);
    const ItemBlock block = MakeBlock(item, color, color != kPlainName);
    const int32_t count = item.IsWithoutGrade() ? item.count : 0;
    entry.Set(sheet, cell, slot, count, (item.GetFullName() + OptionStars(item)).c_str(), nullptr, &block, nullptr,
        WearState(item));
    return true;
}

// The slot is cleared before anything can fail, so an empty item, or one without picture or texts,
// leaves it empty.
void SetItemAt(CDUIListView& view, int32_t slot, const cltItem& item)
{
    view.RemoveItem(slot);
    CDUIListViewItem entry;
    if (!item.IsEmpty() && MakeEntry(entry, item, slot))
        view.AddItem(entry);
}

// Shows one item alone, in slot 0. Compare the result with 1 instead of testing it for truth: -256
// would pass as true. On 0 the old contents are gone already.
int32_t SetItemInfoToListView(CDUIListView* view, const cltItem* item)
{
    if (!view || !item)
        return -256;
    view->RemoveAllItems();
    CDUIListViewItem entry;
    return MakeEntry(entry, *item, 0) && view->AddItem(entry);
}

// With a count of 0 no number is shown, and a grade of 0 is none that was told: the thing is a plain one. A kind that
// nobody knows empties the view.
bool SetItemKindInfoToListView(CDUIListView* view, ItemKind kind, int32_t grade, int32_t count)
{
    const cltItemManagerClient& manager = Items();
    cltItem item;
    if (!view)
        return false;
    view->RemoveAllItems();
    if (!manager.MakeItem(kind, grade > 0 ? grade : cltItem::kPlainGrade, 0, &item))
        return false;
    // Clamped before the cast, so that a large count cannot wrap in 16 bits; a negative one
    // becomes 0.
    item.count = int16_t(std::clamp(count, 0, cltItem::kMaxCount));
    SetItemInfoToListView(view, &item);
    return true;
}

bool MakeItemToolTip(ItemToolTip& toolTip, const cltItem& item)
{
    // This entry goes into no view: it is used just to build the texts.
    CDUIListViewItem entry;
    Color color;
    int32_t grade;
    if (!entry.BuildToolTipTexts(item, color, grade))
        return false;
    const bool isStack = item.count > 1 && !Items().HasItemTypeFlag(item.unique, cltItemTypeInfo::Equipment);
    toolTip.title = isStack ? Format(u"%s x %d", entry.title, item.count) : entry.title;
    toolTip.titleColor = color;
    toolTip.titleOverride = color != kPlainName;
    toolTip.compare = entry.equipment;
    // The first six texts are the sections and the next six their selectors: section 2 belongs to
    // text 8.
    std::copy_n(entry.texts.begin(), 6, toolTip.sections.begin());
    std::copy_n(entry.texts.begin() + 6, 6, toolTip.selectors.begin());
    return true;
}

// Shows the item as it would be at a level, or as it is when the level is below 1. The changes go
// to a copy; the caller's item stays as it was.
bool SetItemPreviewToolTip(CDUIColorStatic* control, const cltItem* item, int32_t level, bool noText)
{
    if (!control || !item)
        return false;
    cltItem shown = *item;
    if (level >= 1)
    {
        shown.grade = uint8_t(level + cltItem::kPlainGrade);
        // From the sixth level on each step makes the item sturdier.
        const int32_t added = 20 * std::max(std::min(level, 9) - 5, 0);
        // Level 5 adds nothing, 6 adds 20, 7 adds 40, and 9 or more adds 80. Both values rise
        // alike, so the wear, their difference, stays the same.
        shown.maxDurability = int16_t(shown.maxDurability + added);
        shown.durability = int16_t(shown.durability + added);
    }
    ItemToolTip toolTip;
    if (!MakeItemToolTip(toolTip, shown))
        return false;
    // The colour for lists takes the place of the one that MakeItemToolTip set.
    toolTip.titleOverride = FindNameColor(shown, toolTip.titleColor, true);
    if (level >= 1)
        toolTip.title = Format(u"+%d %s", level, toolTip.title);
    control->SetItemToolTip(toolTip);
    if (!noText)
    {
        control->SetTextColor(toolTip.titleColor);
        control->SetText(toolTip.title);
    }
    return true;
}

// A drag goes by two clicks: letting the button go over an item picks it up, and the next press
// drops it. Flag 1 marks the start, 2 the end. On other events just the slot is written.
void HandleListViewItemDrag(DragResult& result, CDialogInterface* dialog, CDUIListView* view, const cltItem* item,
    int32_t event, int32_t offset)
{
    cltDUIManager& manager = pclClient->GetDUIManager();
    if (!dialog || !view)
        return;
    // The offset is the index of the view's first slot: index 12 with offset 10 is slot 2. An
    // index before the offset gives a negative slot, which cannot start a drag.
    result.slot = view->GetSelectedIndex() - std::max(offset, 0);
    if (event == EVENT_DUI_LISTVIEW_LBUTTONUP)
    {
        int32_t sheet = 0, cell = 0;
        result.state = DragResult::kNothing;
        if (result.slot < 0 || !item || item->unique < 1 || !FindPicture(*item, sheet, cell))
            return;
        result.item = *item;
        manager.BeginDrag(int16_t(sheet), int16_t(cell), dialog->GetDialogId(), view->GetId());
        result.state = DragResult::kStarted;
        result.flag = 1;
    }
    else if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN && manager.IsDragActive())
    {
        CDUIDialog* target = nullptr;
        CDUIControl* control = nullptr;
        if (manager.GetDialogUnderCursor(target, control) && control)
        {
            result.state = DragResult::kOnDialog;
            result.dialogId = target->GetDialogId();
            result.controlId = control->GetId();
        }
        else
        {
            // Without a control under the cursor the drop counts as one on the world, and the slot
            // is wiped.
            result.state = DragResult::kOnWorld;
            result.slot = -1;
        }
        // The drag ends wherever the item was dropped, once the target is noted.
        manager.CancelDrag();
        result.flag = 2;
    }
}

// --- Option slots ---

uint32_t GetItemOptionGrades(const cltItem& item)
{
    // Each slot has one byte, and the count lies above three of them, so a fourth slot would run
    // into it. Two sockets, with a stone of rank 3 in slot 1 and nothing set for slot 0, give
    // 0x02000300. A filled socket whose stone has no record leaves its byte 0.
    const cltStarStoneManager& stones = pclClient->GetStarStoneManager();
    uint32_t grades = uint32_t(item.CountSockets()) << 24;
    StarStoneRecord stone;
    for (int32_t slot = 0; slot < cltItem::kSlotCount; slot++)
        if (item.slotKind[slot] == cltItem::kOpenSocket)
            grades |= uint32_t(cltItem::kPlainGrade) << (8 * slot);
        else if (item.slotKind[slot] == cltItem::kFilledSocket && stones.GetStarStoneData(item.slotValue[slot], stone))
            grades |= uint32_t(stone.rank & 0xFF) << (8 * slot);
    return grades;
}

int32_t GetOptionCount(uint32_t grades) { return int32_t(grades >> 24); }

int32_t GetOptionGrade(uint32_t grades, int32_t slot)
{
    // From 0x02000300 slot 1 gives 3, while slot 2 gives 5, being beyond the count of 2.
    return slot >= 0 && slot < 3 && slot < GetOptionCount(grades) ? int8_t(grades >> (8 * slot)) : 5;
}

// --- Wear ---

bool IsItemWorn(const cltItem& item)
{
    // Things without durability, crafted ones and those from grade 15 up do not count as worn,
    // however low their durability is.
    return item.unique > 0 && item.maxDurability > 0 && item.state != cltItem::Crafted && item.grade < 15 &&
           item.durability < item.maxDurability;
}

// Goes by the kind alone; grade, state and options make no difference.
bool IsItemMarked(const cltItem& item) { return pclClient->GetEventEnchantItems().HasBaseItem(item.unique); }

int32_t GetItemPeriodMark(const cltItem& item)
{
    constexpr int32_t months = 10;
    const PackedTime* const now = pclClient->GetCurDateTime();
    const cltItemManagerClient& manager = Items();
    const ItemClass itemClass = manager.GetItemTypeIndex(item.unique);
    // Periods matter here just for sealed furniture and sofums; anything else gets 0, as it does
    // while the time is not known.
    if (!now || (itemClass != ItemClass::HouseFurniture && itemClass != ItemClass::HouseSofum) ||
        item.state != cltItem::Sealed)
        return 0;
    if (!item.IsUsableAt(now))
        return -1;
    const int32_t left = GetRemain(*now, item.period).count();
    // The remainder is taken as hours, and both divisions cut off: 7919 hours are 329 days and 10
    // months, still soon, while 7920 make 11 and give 0.
    return left >= 0 && left / 24 / 30 <= months ? 1 : 0;
}
