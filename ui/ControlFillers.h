// Puts a picture or a value into a control. False without a control, or when kind or icon is unknown.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "core/ItemKind.h"
#include "core/SkillId.h"

#include <cstdint>
#include <span>
#include <string_view>

class CDUIButton;
class CDUIComboBox;
class CDUIControl;
class CDUIDialog;
class CDUIEditBox;
class CDUIListBox;
struct CDUIListBoxItem;

// A cell of an icon sheet; below 0: cell 44.
bool SetSkillIconToControl(CDUIControl* control, int32_t sheet, int32_t cell);
bool SetUpgradeKindIconToControl(CDUIControl* control, int32_t sheet, int32_t cell);
bool SetHeroSkillIconToControl(CDUIControl* control, int32_t sheet, int32_t cell);
bool SetBattleGaugeIconToControl(CDUIControl* control, int32_t sheet, int32_t cell);
// The same onto a button, with its tool tip.
bool SetSkillIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip);
bool SetUpgradeKindIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip);
bool SetHeroSkillIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip);
bool SetBattleGaugeIconWithText(CDUIControl* control, int32_t sheet, int32_t cell, const char16_t* toolTip);
bool SetSkillButtonIcon(CDUIControl* control, SkillId skill); // with its name; none hides

bool SetItemIcon(CDUIControl* control, ItemKind kind);
bool SetStripCell(CDUIControl* control, int32_t index, int32_t columns, int32_t rowDivisor, int32_t cellWidth,
    int32_t cellHeight, const char16_t* path);
bool SetButtonStripCell(CDUIControl* control, int32_t index, int32_t columns, int32_t rowDivisor, int32_t cellWidth,
    int32_t cellHeight, const char16_t* path);

// Portraits; a kind below 0 is the player's own.
bool SetCharPortrait(CDUIControl* control, int32_t kind, bool enabled);
bool SetCharPortraitSmall(int32_t mode, CDUIControl* control, int32_t kind); // mode 1: the four looks of a button
bool SetCharPortraitSmallPlain(int32_t mode, CDUIControl* control, int32_t kind);
bool SetHeroPortraitLarge(CDUIControl* control, int32_t kind);

int32_t GetControlNumber(const CDUIControl* control); // -1: no number; one that is too large is the largest
void SetEditNumber(CDUIEditBox* editBox, int32_t number);
// Brings a typed number down to the most that is allowed, in the box too, and answers it. No number is 0. Grouped: the
// box shows "1,234"; the caret stays at its digit.
int64_t LimitNumber(CDUIEditBox* editBox, int64_t max, bool grouped = false);
// "1,234 gold" in the amount's colour; also in a list's column.
void SetMoney(CDUIControl* control, int64_t amount, const char16_t* unit = nullptr);
void SetMoney(CDUIListBoxItem& row, int32_t column, int64_t amount, const char16_t* unit = nullptr);

// Into a box that is only read: lines with colour tags, each in the colour that it begins with.
void SetTaggedText(CDUIEditBox& box, std::u16string_view text);

void SortComboBoxItems(CDUIComboBox* comboBox);
void SortListBoxItems(CDUIListBox* listBox, int32_t column, int32_t first);

struct ListBoxSelection
{
    Idle<CDUIListBox*> listBox;
    CDUIListBoxItem* item = nullptr;
    int32_t row = 0;
};
ListBoxSelection GetListBoxSelection(CDUIListBox* listBox);

// Tabs and the like: the chosen button stays pressed and takes no clicks.
void SelectButton(std::span<CDUIButton* const> buttons, int32_t index);
// … and has another picture than the others.
void ChooseTab(std::span<CDUIButton* const> tabs, int32_t index);
void ChooseTabInWhite(std::span<CDUIButton* const> tabs, int32_t index); // the others' words are grey
inline void SelectOneOfFiveButtons(std::span<CDUIButton* const, 5> buttons, int32_t index)
{
    SelectButton(buttons, index);
}
