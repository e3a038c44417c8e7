/*
 * Shows a menu for items that open other windows and runs what is chosen. OnCreate reads the look,
 * the labels and the actions of each item from a table in the language's folder. ShowMenu joins
 * actions and labels by the item's unique and remembers the member, which ShowMagics needs later.
 * What an action number does is fixed in Run, so table and switch have to agree.
 */
#include "dialogs/item/CFSolInfoSpecialItemDlg.h"

#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/item/CFKZStoneRepairAndCombineDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFMagicSkillUpDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFSkillInfoDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltLimitManager.h"
#include "present/cltItemSlotController.h"
#include "ui/cltDUIManager.h"

void CFSolInfoSpecialItemDlg::OnCreate()
{
    const std::u16string path = Format(u"Lang/%s/Menu/MenuSpecialItem.ndt", GetLanguageFolder());
    Look look;
    // The first two columns of a row are read only to get to the sizes behind them.
    int32_t unused1, unused2;
    std::u16string_view skin;
    ReadSection(
        path, nullptr, u"Info", [&] { look.skin = skin; }, unused1, unused2, look.cellWidth, look.cellHeight,
        look.width, look.buttonHeight, look.border, skin);
    int32_t action, label;
    ReadSection(
        path, nullptr, u"Link", [&] { labels[action] = label; }, action, label);
    // These variables are refilled for each row and copied by the callback. If a unique occurs
    // twice, the later row replaces the earlier list.
    int32_t unique, actions[8];
    ReadSection(
        path, nullptr, u"UseMenu", [&] { menus[unique].assign(std::begin(actions), std::end(actions)); }, unique,
        actions[0], actions[1], actions[2], actions[3], actions[4], actions[5], actions[6], actions[7]);
    // Comes last, since look must be filled before it is handed over.
    SetUp(11942, 9, look);
}

void CFSolInfoSpecialItemDlg::ShowMenu(const PickedItem& stone, int32_t newMember, Point place)
{
    const int32_t unique = stone.GetUnique();
    member = newMember;
    constexpr int32_t onlyTheFirst = 21583;
    std::vector<Entry> entries;
    // Entries keep the table's order. An action without a label or outside 1 to 8, such as a 0 in
    // an unused column, is skipped.
    if (const auto menu = menus.find(unique); menu != menus.end())
        for (const int32_t action : menu->second)
            if (const auto label = labels.find(action); label != labels.end() && action >= 1 && action <= 8)
                entries.push_back({ action, label->second });
    // For this one item the menu is cut down to its first entry, whatever the table lists.
    if (unique == onlyTheFirst && entries.size() > 1)
        entries.resize(1);
    Open(stone, entries, place);
}

void CFSolInfoSpecialItemDlg::Run(int32_t action)
{
    const auto show = [](CDialogInterface* dialog)
    {
        if (!dialog)
            return;
        if (!dialog->IsVisible())
            dialog->Show();
        pclClient->GetDUIManager().ActivateDialog(dialog, false);
    };
    using Stones = CFKZStoneRepairAndCombineDlg;
    switch (action)
    {
        case 1:
            if (IsStrengtheningOn())
                show(pclClient->GetOrOpenDialog(kSpecialStrengthenWindow));
            break;
        case 2:
            if (auto* const person = pclClient->GetOrOpenDialog<CFPersonalInfoDlg>())
            {
                show(person);
                person->SelectTab(CFPersonalInfoDlg::Favorites);
            }
            break;
        case 3: show(pclClient->GetOrOpenDialog(CFDiaryMainDlg::kId)); break;
        case 4: ShowHelp(); break;
        case 5:
        case 6:
            if (auto* const stones = pclClient->GetOrOpenDialog<Stones>())
                stones->Open(action == 5 ? Stones::kRepair : Stones::kCombine, item);
            break;
        case 8: ShowMagics(); break;
        default: break;
    }
}

// One way of strengthening is enough to open the window, which itself hides the button of a way
// that is switched off.
bool CFSolInfoSpecialItemDlg::IsStrengtheningOn()
{
    constexpr int32_t ordinary = 35;
    return !IsSwitchedOff(ordinary) || !IsSwitchedOff(LIMIT_STRENGTHEN_SAFE);
}

void CFSolInfoSpecialItemDlg::ShowHelp() const
{
    // Only these two items have a help topic; for others the entry does nothing.
    constexpr int32_t explained[] = { 21559, 21560 }, topic = 156;
    if (std::ranges::find(explained, item.GetUnique()) != std::end(explained))
        ShowGameHelper(topic);
}

void CFSolInfoSpecialItemDlg::ShowMagics() const
{
    auto* const skills = pclClient->GetOrOpenDialog<CFSkillInfoDlg>();
    if (!skills)
        return;
    skills->ShowTab(CFSkillInfoDlg::kMagics);
    skills->SelectSquadRow(member);
    skills->SetVisible(true);
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(member) : nullptr;
    // The skill window stays open on the member's row in any case. Raising a magic is offered only
    // for an existing member with known kind that is neither CORPSSOL nor lent.
    if (!sol || !sol->GetKindInfo() || sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL) || IsLent(*sol))
        return;
    if (auto* const raising = pclClient->GetOrOpenDialog<CFMagicSkillUpDlg>())
        raising->SetSol(member, sol->GetSkill(0)->skill);
}
