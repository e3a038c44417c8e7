#include "core/NotBuilt.h"
#include "ui/ControlFillers.h"

bool SetSkillIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("SetSkillIconToControl"); }
bool SetUpgradeKindIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("SetUpgradeKindIconToControl"); }
bool SetHeroSkillIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("SetHeroSkillIconToControl"); }
bool SetBattleGaugeIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("SetBattleGaugeIconToControl"); }
bool SetSkillIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*) { return NOT_BUILT("SetSkillIconWithText"); }
bool SetUpgradeKindIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("SetUpgradeKindIconWithText");
}
bool SetHeroSkillIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("SetHeroSkillIconWithText");
}
bool SetBattleGaugeIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("SetBattleGaugeIconWithText");
}
bool SetSkillButtonIcon(CDUIButton*, int32_t) { return NOT_BUILT("SetSkillButtonIcon"); }
bool SetItemIcon(CDUIControl*, int32_t) { return NOT_BUILT("SetItemIcon"); }
bool SetStripCell(CDUIControl*, int32_t, int32_t, int32_t, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("SetStripCell");
}
bool SetButtonStripCell(CDUIControl*, int32_t, int32_t, int32_t, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("SetButtonStripCell");
}
bool SetCharPortrait(CDUIControl*, int32_t, bool) { return NOT_BUILT("SetCharPortrait"); }
bool SetCharPortraitSmall(int32_t, CDUIControl*, int32_t) { return NOT_BUILT("SetCharPortraitSmall"); }
bool SetCharPortraitSmallPlain(int32_t, CDUIControl*, int32_t) { return NOT_BUILT("SetCharPortraitSmallPlain"); }
bool SetHeroPortraitLarge(CDUIControl*, int32_t) { return NOT_BUILT("SetHeroPortraitLarge"); }
int32_t GetControlNumber(const CDUIControl*) { return NOT_BUILT("GetControlNumber"); }
void SetEditNumber(CDUIEditBox*, int32_t) { NOT_BUILT("SetEditNumber"); }
void SortComboBoxItems(CDUIComboBox*) { NOT_BUILT("SortComboBoxItems"); }
void SortListBoxItems(CDUIListBox*, int32_t, int32_t) { NOT_BUILT("SortListBoxItems"); }
ListBoxSelection GetListBoxSelection(CDUIListBox*) { return NOT_BUILT("GetListBoxSelection"); }
void SelectOneOfFiveButtons(CDUIDialog*, int32_t) { NOT_BUILT("SelectOneOfFiveButtons"); }
