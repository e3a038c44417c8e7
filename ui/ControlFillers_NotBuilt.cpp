#include "core/NotBuilt.h"
#include "ui/ControlFillers.h"

bool SetSkillIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("set skill icon to control"); }
bool SetUpgradeKindIconToControl(CDUIControl*, int32_t, int32_t)
{
    return NOT_BUILT("set upgrade kind icon to control");
}
bool SetHeroSkillIconToControl(CDUIControl*, int32_t, int32_t) { return NOT_BUILT("set hero skill icon to control"); }
bool SetBattleGaugeIconToControl(CDUIControl*, int32_t, int32_t)
{
    return NOT_BUILT("set battle gauge icon to control");
}
bool SetSkillIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set skill icon with text");
}
bool SetUpgradeKindIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set upgrade kind icon with text");
}
bool SetHeroSkillIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set hero skill icon with text");
}
bool SetBattleGaugeIconWithText(CDUIControl*, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set battle gauge icon with text");
}
bool SetSkillButtonIcon(CDUIButton*, int32_t) { return NOT_BUILT("set skill button icon"); }
bool SetItemIcon(CDUIControl*, int32_t) { return NOT_BUILT("set item icon"); }
bool SetStripCell(CDUIControl*, int32_t, int32_t, int32_t, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set strip cell");
}
bool SetButtonStripCell(CDUIControl*, int32_t, int32_t, int32_t, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("set button strip cell");
}
bool SetCharPortrait(CDUIControl*, int32_t, bool) { return NOT_BUILT("set char portrait"); }
bool SetCharPortraitSmall(int32_t, CDUIControl*, int32_t) { return NOT_BUILT("set char portrait small"); }
bool SetCharPortraitSmallPlain(int32_t, CDUIControl*, int32_t) { return NOT_BUILT("set char portrait small plain"); }
bool SetHeroPortraitLarge(CDUIControl*, int32_t) { return NOT_BUILT("set hero portrait large"); }
int32_t GetControlNumber(const CDUIControl*) { return NOT_BUILT("get control number"); }
void SetEditNumber(CDUIEditBox*, int32_t) { NOT_BUILT("set edit number"); }
void SortComboBoxItems(CDUIComboBox*) { NOT_BUILT("sort combo box items"); }
void SortListBoxItems(CDUIListBox*, int32_t, int32_t) { NOT_BUILT("sort list box items"); }
ListBoxSelection GetListBoxSelection(CDUIListBox*) { return NOT_BUILT("get list box selection"); }
