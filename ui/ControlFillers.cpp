/*
 * Turns game data into what a dialog control shows: icon cells, portraits, numbers, amounts of
 * money, sorted lists and chosen tabs. The icon setters go through SetCell, which asks the
 * resource manager of the control's dialog for a texture and a rectangle. The portrait setters let
 * FindPortrait turn a kind into group, column and row, then build a file path and cut their part
 * from that picture. Both ways end in the control's texture and the rectangle of its element 0.
 * Nothing is kept here between calls; the state lies in the controls and in pclClient.
 */
#include "ui/ControlFillers.h"

#include "base/NamedText.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <charconv>
#include <iterator>
#include <limits>

namespace
{
    constexpr int32_t kNoIcon = 44; // the cell of whoever has none

    // Puts a cell of a sheet onto the control. A button's picture has four looks: here all four are this one cell.
    bool SetCell(CDUIControl* control, IconSheet kind, int32_t sheet, int32_t cell)
    {
        // A null control leaves the manager null too, so the one test below covers both.
        CDUIDialogResourceManager* const manager = control ? control->GetDialog()->GetResourceManager() : nullptr;
        CDUIElement icon;
        if (!manager || !manager->SetIcon(kind, icon, sheet, cell < 0 ? kNoIcon : cell))
            return false;
        // An empty path ends the call before the control is touched, so it keeps its former
        // picture.
        const char16_t* const path = manager->GetTexturePath(icon.texture);
        if (!*path)
            return false;
        control->SetTexture(path);
        if (auto* const button = dynamic_cast<CDUIButton*>(control))
            button->SetStaticLook(true);
        // A control without an element 0 has the texture but no rectangle, and the answer is still
        // true. SetItemIcon makes the element beforehand for this reason.
        if (CDUIElement* const element = control->GetElement(0))
            element->textureRect = icon.textureRect;
        return true;
    }

    // The tip changes only once the picture is in place: after a failure the control still has its
    // old picture with its old tip.
    bool SetCellWithTip(CDUIControl* control, IconSheet kind, int32_t sheet, int32_t cell, const char16_t* toolTip)
    {
        if (!SetCell(control, kind, sheet, cell))
            return false;
        control->SetTipText(toolTip);
        return true;
    }

    // The position in this table is the portrait group of a kind, so the order is fixed and new
    // names belong at the end. The first name also serves for groups outside the table.
    constexpr const char16_t* kPortraitGroups[] = { u"Hero", u"Soldier1", u"Soldier2", u"Soldier3", u"Soldier4",
        u"Soldier5", u"Soldier6", u"Soldier7", u"Soldier8", u"Soldier9", u"Soldier10", u"Soldier11", u"Soldier12",
        u"Weapon1", u"Employee1", u"Soldier13", u"Soldier14", u"Soldier15", u"Soldier16", u"Soldier17", u"DefenceSol1",
        u"DefenceSol2", u"DefenceSol3", u"Corps1", u"Corps2", u"Corps3", u"Corps4", u"Corps5", u"Corps6", u"Soldier18",
        u"Soldier19", u"Soldier20" };
    // The position of "Employee1" above; it has to move with that entry.
    constexpr int32_t kEmployees = 14;

    // Indexed by the same portrait group as the table above, but with other names, and only for
    // the large hero pictures.
    constexpr const char16_t* kHeroGroups[] = { u"HERO_Man_Sword", u"HERO_Woman_Sword", u"HERO_Man_Lance",
        u"HERO_Woman_Lance", u"HERO_Man_Axe", u"HERO_Woman_Axe", u"HERO_Man_Bow", u"HERO_Woman_Bow", u"HERO_Man_Gun",
        u"HERO_Woman_Gun", u"HERO_Man_Cannon", u"HERO_Woman_Cannon", u"HERO_Man_Wand", u"HERO_Woman_Wand",
        u"HERO_Man_Keyboard", u"HERO_Woman_Keyboard", u"HERO_Man_Powersaw", u"HERO_Woman_Powersaw",
        u"HERO_Man_KvrSword", u"HERO_Woman_KvrWand", u"HERO_Woman_Kvrwhip", u"HERO_Woman_HeroBow" };

    // Heroes whose small picture lies in a row of its own.
    struct OwnRow
    {
        const char* code;
        int32_t row;
    };
    // Searched by the whole code, with upper and lower case told apart. Only SetCharPortraitSmall
    // looks here; the other portraits take the row from the portrait cell.
    constexpr OwnRow kOwnRows[] = { { "KIND_KESTROSWD2", 2 }, { "KIND_KESTROSWD3", 2 }, { "KIND_KESTROSWD4", 2 },
        { "KIND_KESTROSTF2", 3 }, { "KIND_KESTROSTF3", 3 }, { "KIND_KESTROSTF4", 3 }, { "KIND_LOAKESTROSTF", 3 },
        { "KIND_KESTROWHIP2", 4 }, { "KIND_KESTROWHIP3", 4 }, { "KIND_KESTROWHIP4", 4 }, { "KIND_LOAKESTROWHIP", 4 },
        { "KIND_SUPERHEROFBOW2", 5 }, { "KIND_SUPERHEROFBOW3", 5 }, { "KIND_SUPERHEROFBOW4", 5 },
        { "KIND_LOASUPERHEROFBOW", 5 }, { "KIND_KESTROFSWD2", 6 }, { "KIND_KESTROFSWD3", 6 },
        { "KIND_KESTROFSWD4", 6 } };

    // A group outside the table falls back to the first name: with the 32 portrait groups, -1 and
    // 32 both give "Hero". The size comes from the array itself, so a longer table needs no change
    // here.
    template <size_t N>
    const char16_t* GroupName(const char16_t* const (&groups)[N], int32_t group)
    {
        return groups[group >= 0 && size_t(group) < N ? group : 0];
    }

    struct Portrait
    {
        int32_t group = 0, column = 0, row = 0;
    };

    // Without a character of one's own the answer is kind 0, which is then looked up like any
    // other.
    int32_t OwnKind()
    {
        const cltCharClient* const own = FindOwnChar();
        return own ? own->GetKind() : 0;
    }

    // Shows the control for a kind that has a portrait, hides it for any other.
    bool FindPortrait(CDUIControl* control, int32_t kind, Portrait& portrait)
    {
        if (!control)
            return false;
        // The replaced kind stays inside this method, as it is passed by value. A caller that
        // needs it again must call OwnKind itself, as SetCharPortraitSmall does.
        if (kind < 0)
            kind = OwnKind();
        const cltKindInfo* const info = FindKindInfo(kind);
        // Visibility is set even when the answer is false, so an unknown kind hides a control that
        // showed a portrait before.
        control->SetVisible(info);
        if (!info)
            return false;
        const int32_t cell = info->GetPortraitCell();
        // Cells are counted four to a row: cell 13 is column 1, row 3. Only rows 0 to 4 are used,
        // so cell 22, which would be row 5, comes out as column 2, row 0.
        portrait = { info->GetPortraitGroup(), cell % 4, cell / 4 < 5 ? cell / 4 : 0 };
        return true;
    }

    // The rectangle is in pixels of the picture, with right and bottom just past the part. Without
    // an element 0 only the texture changes.
    void SetPicture(CDUIControl& control, const std::u16string& path, Rect part)
    {
        control.SetTexture(path.c_str());
        if (CDUIElement* const element = control.GetElement(0))
            element->textureRect = part;
    }

    // Small portraits lie below each other, 40 pixels apart: row 3 covers 120 to 160 from the top.
    // The column plays no part. The control must not be null, which FindPortrait has settled for
    // both callers.
    bool SetSmallPortrait(int32_t mode, CDUIControl* control, const Portrait& portrait, int32_t row)
    {
        constexpr int32_t size = 40, buttonMode = 1;
        SetPicture(*control, Format(u"NGImg/SolPortrait/%s_40X40.tga", GroupName(kPortraitGroups, portrait.group)),
            { 0, size * row, size, size * (row + 1) });
        // Only mode 1 leaves a button its four separate looks; with any other mode the one picture
        // serves for all of them.
        if (auto* const button = dynamic_cast<CDUIButton*>(control))
            button->SetStaticLook(mode != buttonMode);
        return true;
    }

    // Column and row are worked out from two separate numbers. With 5 for both and cells of 32 by
    // 32, index 7 starts at 64, 32. With 1 for both the cells lie below each other, and a
    // rowDivisor above the highest index keeps them all in the top row.
    bool SetCellOfStrip(CDUIControl* control, int32_t index, int32_t columns, int32_t rowDivisor, int32_t cellWidth,
        int32_t cellHeight, const char16_t* path)
    {
        // Columns and rowDivisor are divided by below, so 0 has to be turned away here.
        if (!control || !path || !*path || index < 0 || columns < 1 || rowDivisor < 1 || cellWidth < 1 ||
            cellHeight < 1)
            return false;
        const int32_t left = cellWidth * (index % columns), top = cellHeight * (index / rowDivisor);
        SetPicture(*control, path, { left, top, left + cellWidth, top + cellHeight });
        return true;
    }
}

bool SetSkillIconToControl(CDUIControl* control, int32_t sheet, int32_t cell)
{
    return SetCell(control, IconSheet::Skill, sheet, cell);
}

bool SetUpgradeKindIconToControl(CDUIControl* control, int32_t sheet, int32_t cell)
{
    return SetCell(control, IconSheet::UpgradeKind, sheet, cell);
}

bool SetHeroSkillIconToControl(CDUIControl* control, int32_t sheet, int32_t cell)
{
    return SetCell(control, IconSheet::HeroSkill, sheet, cell);
}

bool SetBattleGaugeIconToControl(CDUIControl* control, int32_t sheet, int32_t cell)
{
    return SetCell(control, IconSheet::BattleGauge, sheet, cell);
}

bool SetSkillIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip)
{
    return SetCellWithTip(control, IconSheet::Skill, sheet, cell, toolTip);
}

// Works for a skill that has a record and for kAttackSkill, which may have none and then takes a
// fixed order and a fixed text. Whatever fails on the way, a control that exists is hidden, and a
// later call that succeeds shows it again.
bool SetSkillButtonIcon(CDUIControl* control, SkillId skill)
{
    constexpr int32_t kAttackOrder = 30, kAttackText = 912;
    const cltOrderManager& orders = pclClient->GetOrderManager();
    const SkillRecord* const record = pclClient->GetSkillManager().GetSkill(skill);
    // These start without a value. They are read only after GetOrderParams has answered true, so
    // the order of the conditions below must stay.
    int32_t sheet, cell;
    const bool known =
        control && (record || skill == kAttackSkill) &&
        orders.GetOrderParams(record ? orders.FindOrderIndex(record->GetMagic()) : kAttackOrder, sheet, cell) &&
        SetSkillIconWithText(control, sheet, cell, record ? record->name : GetText_Interface(kAttackText));
    if (control)
        control->SetVisible(known);
    return known;
}

bool SetUpgradeKindIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip)
{
    return SetCellWithTip(control, IconSheet::UpgradeKind, sheet, cell, toolTip);
}

bool SetHeroSkillIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip)
{
    return SetCellWithTip(control, IconSheet::HeroSkill, sheet, cell, toolTip);
}

bool SetBattleGaugeIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip)
{
    return SetCellWithTip(control, IconSheet::BattleGauge, sheet, cell, toolTip);
}

bool SetItemIcon(CDUIControl* control, ItemKind kind)
{
    int32_t sheet = 0, cell = 0;
    if (!control || !pclClient->GetItemManager().GetItemIcon(kind, &sheet, &cell))
        return false;
    // SetCell writes the rectangle only into an element that exists, so a bare control gets an
    // empty one first.
    if (!control->GetElement(0))
        control->SetElement(0, {});
    return SetCell(control, IconSheet::Item, sheet, cell);
}

bool SetStripCell(CDUIControl* control, int32_t index, int32_t columns, int32_t rowDivisor, int32_t cellWidth,
    int32_t cellHeight, const char16_t* path)
{
    return SetCellOfStrip(control, index, columns, rowDivisor, cellWidth, cellHeight, path);
}

// The button's four looks lie side by side from the cell on; it keeps the first and finds the others itself.
bool SetButtonStripCell(CDUIControl* control, int32_t index, int32_t columns, int32_t rowDivisor, int32_t cellWidth,
    int32_t cellHeight, const char16_t* path)
{
    return SetCellOfStrip(control, index, columns, rowDivisor, cellWidth, cellHeight, path);
}

// --- Portraits ---

bool SetCharPortrait(CDUIControl* control, int32_t kind, bool enabled)
{
    Portrait portrait;
    if (!FindPortrait(control, kind, portrait))
        return false;
    constexpr int32_t wide = 73, high = 89;
    // The pictures of the employee group have no enabled and disabled versions, so their file name
    // takes no ending and the flag has no effect.
    const char16_t* const look = portrait.group == kEmployees ? u"" : enabled ? u"_Enable" : u"_Disable";
    // Cells are 73 by 89 pixels, of which the last column and the last row are left out. Column 1,
    // row 2 is cut from 73, 178 to 145, 266.
    SetPicture(*control, Format(u"NGImg/SolPortrait/%s%s.tga", GroupName(kPortraitGroups, portrait.group), look),
        { wide * portrait.column, high * portrait.row, wide * portrait.column + 72, high * portrait.row + 88 });
    // The control itself is resized to the shape of a cell: the smaller side stays and the other
    // follows from it. One of 73 by 100 becomes 73 by 89, one of 80 by 80 becomes 65 by 80.
    // Multiplying before dividing keeps the whole-number result close.
    if (control->GetWidth() < control->GetHeight())
        control->SetHeight(control->GetWidth() * high / wide);
    else
        control->SetWidth(control->GetHeight() * wide / high);
    return true;
}

// Takes the row from the portrait cell even for the heroes in kOwnRows; that is its one difference
// from SetCharPortraitSmall.
bool SetCharPortraitSmallPlain(int32_t mode, CDUIControl* control, int32_t kind)
{
    Portrait portrait;
    return FindPortrait(control, kind, portrait) && SetSmallPortrait(mode, control, portrait, portrait.row);
}

bool SetCharPortraitSmall(int32_t mode, CDUIControl* control, int32_t kind)
{
    Portrait portrait;
    if (!FindPortrait(control, kind, portrait))
        return false;
    const char* const code = pclClient->GetKindInfoSet().GetKindCode(kind < 0 ? OwnKind() : kind);
    // The code may be null, and comparing a string_view with a null pointer is undefined, so it is
    // tested first. Then nothing matches and the portrait's own row is used.
    const auto own = std::find_if(std::begin(kOwnRows), std::end(kOwnRows),
        [&](const OwnRow& row) { return code && std::string_view(row.code) == code; });
    return SetSmallPortrait(mode, control, portrait, own == std::end(kOwnRows) ? portrait.row : own->row);
}

bool SetHeroPortraitLarge(CDUIControl* control, int32_t kind)
{
    Portrait portrait;
    if (!FindPortrait(control, kind, portrait))
        return false;
    // The rows are 143 pixels apart and the last pixel each way is left out: row 2 runs from 286
    // to 428. The column is not used.
    SetPicture(*control, Format(u"NGImg/SolPortrait/%s_125X143.tga", GroupName(kHeroGroups, portrait.group)),
        { 0, 143 * portrait.row, 124, 143 * portrait.row + 142 });
    return true;
}

// --- Values and lists ---

int32_t GetControlNumber(const CDUIControl* control)
{
    const auto* const editBox = dynamic_cast<const CDUIEditBox*>(control);
    const auto* const label = dynamic_cast<const CDUIStatic*>(control);
    std::string digits;
    // A character outside ASCII becomes an 'x', which stops the parser, so the whole text is
    // refused instead of being cut down to some digit.
    for (const char16_t character : std::u16string_view(editBox ? editBox->GetText() : label ? label->GetText() : u""))
        digits += character < 128 ? char(character) : 'x';
    int32_t number = -1;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    // The number counts only if the parser has read to the end: "12a" and the grouped "1,234" both
    // give -1. An empty text passes this test, and the -1 set above is then the answer.
    if (end != digits.data() + digits.size())
        return -1;
    return error == std::errc::result_out_of_range ? std::numeric_limits<int32_t>::max() : number;
}

void SetEditNumber(CDUIEditBox* editBox, int32_t number)
{
    if (editBox)
        editBox->SetText(Format(u"%d", number));
}

// Reads the digits and passes over everything else, so its own "1,234" is read back as 1234. A
// negative max counts as 0.
int64_t LimitNumber(CDUIEditBox* editBox, int64_t max, bool grouped)
{
    if (!editBox)
        return 0;
    const std::u16string typed = editBox->GetText();
    int64_t number = 0;
    max = std::max<int64_t>(max, 0);
    for (const char16_t character : typed)
        if (const int64_t digit = character - u'0'; digit >= 0 && digit <= 9)
            number = number <= (max - digit) / 10 ? number * 10 + digit : max;
    // Needed when a digit is larger than max: with max 3 and "7", (3 - 7) / 10 rounds to 0, the 7
    // gets through the loop and is brought down here.
    number = std::min(number, max);
    // An empty box stays empty, so the player can delete everything before typing anew; the answer
    // is then 0.
    const std::u16string shown = typed.empty() ? typed : grouped ? GroupedNumber(number) : Format(u"%lld", number);
    // Text that is right already is left alone. Otherwise the second argument says how much longer
    // the text has become: from "1234" to "1,234" it is 1.
    if (shown != typed)
        editBox->ReplaceText(shown.c_str(), int32_t(shown.size()) - int32_t(typed.size()));
    if (uint32_t color = 0xFFFFFFFF; grouped)
    {
        pclClient->GetAmountColor(number, &color);
        editBox->SetTextColor(color);
    }
    return number;
}

void SetMoney(CDUIControl* control, int64_t amount, const char16_t* unit)
{
    uint32_t color = 0xFFFFFFFF;
    if (!control)
        return;
    control->SetCaptionText(GroupedNumber(amount, unit ? unit : u"").c_str());
    const bool hasColor = pclClient->GetAmountColor(amount, &color) > 0;
    // No colour is passed on unless GetAmountColor answers above 0, which also takes away the
    // colour of an earlier, larger amount.
    control->SetPassingTextColor(hasColor ? std::optional<Color>(color) : std::nullopt); // a small one has none
}

// Unlike a control, the column is given a colour every time; it starts as white in case the lookup
// sets none.
void SetMoney(CDUIListBoxItem& row, int32_t column, int64_t amount, const char16_t* unit)
{
    uint32_t color = 0xFFFFFFFF;
    pclClient->GetAmountColor(amount, &color);
    row.SetColumnText(column, GroupedNumber(amount, unit ? unit : u""));
    row.SetColumnColor(column, color);
}

void SortComboBoxItems(CDUIComboBox* comboBox)
{
    if (!comboBox)
        return;
    // The items are copied out because the box is emptied before it is filled again in the new
    // order.
    std::vector<CDUIComboBoxItem> items;
    for (int32_t i = 0; i < comboBox->GetCount(); i++)
        items.push_back(*comboBox->GetItem(i));
    // Texts are compared by character code, not by language or by value: "10" comes before "9" and
    // capitals before small letters. Equal texts keep their order.
    std::stable_sort(items.begin(), items.end(), [](const auto& a, const auto& b) { return a.text < b.text; });
    comboBox->RemoveAllItems();
    for (const CDUIComboBoxItem& item : items)
        comboBox->AddItem(item);
}

void SortListBoxItems(CDUIListBox* listBox, int32_t column, int32_t first)
{
    if (!listBox || column < 0 || column >= CDUIListBoxItem::kColumns)
        return;
    std::vector<CDUIListBoxItem> items;
    for (int32_t i = 0; i < listBox->GetCount(); i++)
        items.push_back(*listBox->GetItem(i));
    // Rows before first stay on top, unsorted. Of 4 rows, first = 1 sorts the last three; a first
    // of 4 or more sorts none, and a negative one sorts all.
    const auto from = items.begin() + std::clamp<std::ptrdiff_t>(first, 0, std::ptrdiff_t(items.size()));
    std::stable_sort(from, items.end(),
        [&](const auto& a, const auto& b) { return a.columns[size_t(column)].text < b.columns[size_t(column)].text; });
    listBox->RemoveAllItems();
    for (const CDUIListBoxItem& item : items)
        listBox->AddItem(item);
}

ListBoxSelection GetListBoxSelection(CDUIListBox* listBox)
{
    const int32_t row = listBox ? listBox->GetNextSelectedIndex() : -1;
    // With nothing selected, row is 0 just as for the first row, so callers have to test item and
    // not row.
    return row < 0 ? ListBoxSelection() : ListBoxSelection{ listBox, listBox->GetItem(row), row };
}

// A null entry is skipped but keeps its place in the count. An index that fits no button, such as
// -1, releases them all.
void SelectButton(std::span<CDUIButton* const> buttons, int32_t index)
{
    constexpr uint32_t chosenOptions = OBJ_OPTION_MSG_OFF | OBJ_OPTION_MOUSEOVER_ON;
    for (size_t i = 0; i < buttons.size(); i++)
        if (buttons[i])
        {
            buttons[i]->SetSelected(int32_t(i) == index);
            buttons[i]->SetOptionFlag(chosenOptions, int32_t(i) == index);
        }
}

// Adds the picture to what SelectButton does, so it need not be called as well; ChooseTabInWhite
// adds the text colour in the same way.
void ChooseTab(std::span<CDUIButton* const> tabs, int32_t index)
{
    SelectButton(tabs, index);
    for (size_t i = 0; i < tabs.size(); i++)
        if (tabs[i])
            tabs[i]->SetTexture(
                int32_t(i) == index ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
}

void ChooseTabInWhite(std::span<CDUIButton* const> tabs, int32_t index)
{
    constexpr Color white = 0xFFFFFFFF, grey = 0xFF797D81;
    ChooseTab(tabs, index);
    for (size_t i = 0; i < tabs.size(); i++)
        if (tabs[i])
            tabs[i]->SetTextColor(int32_t(i) == index ? white : grey);
}

void SetTaggedText(CDUIEditBox& box, std::u16string_view text)
{
    std::u16string lines(text);
    // Pairs have to go first: if single \r were replaced before them, each \r\n would turn into
    // two line ends. As it is, "a\r\nb\rc" becomes three lines.
    Replace(lines, u"\r\n", u"\n");
    std::ranges::replace(lines, u'\r', u'\n');
    box.ClearText();
    box.AppendText(lines.c_str(), 0xFFFFFFFF);
    box.GetScrollBar().SetTrackPos(0); // unlike news, it is read from its beginning
}
