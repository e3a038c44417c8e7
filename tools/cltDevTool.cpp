/*
 * Gives the developer tools their shared opening and closing, and helpers for lists and typed
 * text. A derived window fills itself in OnOpen and cleans up in OnClose. The Fill helpers store a
 * number with each name, which ChosenValue reads back and SelectByValue looks for.
 */
#include "tools/cltDevTool.h"

#include "base/PathText.h"
#include "base/Strings.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

void cltDevTool::Show()
{
    // Filling comes first, so the window is never shown with the contents of its last opening. It
    // also runs when Show is called on an open window.
    OnOpen();
    PlannedDialog::Show();
}

void cltDevTool::Hide()
{
    // OnClose runs while the window is still visible.
    OnClose();
    PlannedDialog::Hide();
}

void cltDevTool::Note(const char16_t* title, const std::u16string& text) { ShowBox(Words(title), text); }

// --- Lists -----------------------------------------------------------------------------------------------------------

void cltDevTool::AddRow(CDUIListBox& list, const std::u16string& text, int64_t value)
{
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, text, value);
    list.AddItem(row);
}

int64_t cltDevTool::ChosenValue(CDUIListBox& list, int64_t none)
{
    const CDUIListBoxItem* const row = list.GetSelectedItem();
    return row ? row->columns[0].userValue : none;
}

int64_t cltDevTool::ChosenValue(CDUIComboBox& combo, int64_t none)
{
    const CDUIComboBoxItem* const row = combo.GetSelectedItem();
    return row ? row->data : none;
}

void cltDevTool::SelectByValue(CDUIComboBox& combo, int64_t value)
{
    // The search runs from the end, so the last of equal values wins. If none matches, row ends at
    // -1 and the selection is cleared.
    int32_t row = combo.GetCount() - 1;
    while (row >= 0 && combo.GetItem(row)->data != value)
        row--;
    combo.SetSelectedIndex(row);
}

void cltDevTool::FillKinds(CDUIComboBox& combo, uint64_t flags)
{
    combo.RemoveAllItems();
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
        if (const cltKindInfo* const info = FindKindInfo(kind); info && info->HasAtbFlag(flags))
            combo.AddTextItem(FindKindName(kind), kind);
}

void cltDevTool::FillItemsOfType(CDUIComboBox& combo, ItemClass type)
{
    constexpr int32_t all = 1;
    combo.RemoveAllItems();
    pclLogic->GetItemManager().FillItemListOfType(combo, type, all, false);
}

void cltDevTool::FillRanks(CDUIComboBox& combo)
{
    combo.RemoveAllItems();
    // Rank -3 is stored as grade 2 and rank 10 as grade 15.
    for (int32_t rank = kMinRank; rank <= kBestRank; rank++)
        combo.AddTextItem(Format(u"%d", rank), rank + kPlainGrade);
}

void cltDevTool::FillSkills(CDUIComboBox& combo)
{
    combo.RemoveAllItems();
    // Skill numbers start at 1, and those without a name are left out.
    for (SkillId skill{ 1 }; skill.value < cltSkillManager::kSkills; skill.value++)
        if (const std::u16string name = pclLogic->GetSkillManager().GetSkillName(skill); !name.empty())
            combo.AddTextItem(name, skill.value);
}

void cltDevTool::FillMaps(CDUIComboBox& combo)
{
    combo.RemoveAllItems();
    const cltMapManager& maps = pclLogic->GetMapManager();
    char16_t title[100];
    // The order of the conditions matters: title holds nothing readable until MakeMapTitle has
    // succeeded.
    for (int32_t map = 0; map < cltMapManager::kMaps; map++)
        if (maps.IsDefinedMap(map) && !maps.IsRestrictedMap(map) && maps.MakeMapTitle(map, title, false, false) &&
            *title && std::u16string_view(title) != u"NoName")
            combo.AddTextItem(title, map);
}

// --- What is typed ---------------------------------------------------------------------------------------------------

int32_t NumberIn(const CDUIEditBox& box, size_t characters)
{
    // Nine digits, the default, always fit: 999999999 is below the int32_t limit of 2147483647.
    return int32_t(ParseInteger(Left(box.GetText(), characters)));
}

void PutNumber(CDUIEditBox& box, int64_t number) { box.SetText(Format(u"%d", number)); }

std::u16string PathIn(const CDUIEditBox& box, std::u16string_view ending)
{
    std::u16string path(box.GetText());
    // ExtensionStart equals the length when there is no extension. An empty box stays empty, so a
    // caller can still tell that no name was typed.
    if (!path.empty() && pathtext::ExtensionStart(path) == path.size())
        path += ending;
    return path;
}
