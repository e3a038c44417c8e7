#include "dialogs/item/CFSolInfoSpecialItemDlg.h"

#include "base/ReadTable.h"
#include "dialogs/item/CFKZStoneRepairAndCombineDlg.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/cltDUIManager.h"

void CFSolInfoSpecialItemDlg::OnCreate()
{
    const std::u16string path = Format(u"Lang/%s/Menu/MenuSpecialItem.ndt", GetLanguageFolder());
    Look look;
    int32_t unused1, unused2, cellHeight;
    std::u16string_view skin;
    ReadSection(
        path, nullptr, u"Info", [&] { look.skin = skin; }, unused1, unused2, look.cell, cellHeight, look.width,
        look.buttonHeight, look.border, skin);
    int32_t action, label;
    ReadSection(
        path, nullptr, u"Link", [&] { labels[action] = label; }, action, label);
    int32_t unique, actions[8];
    ReadSection(
        path, nullptr, u"UseMenu", [&] { menus[unique].assign(std::begin(actions), std::end(actions)); }, unique,
        actions[0], actions[1], actions[2], actions[3], actions[4], actions[5], actions[6], actions[7]);
    SetUp(11942, 9, look);
}

void CFSolInfoSpecialItemDlg::ShowMenu(const ItemLocation& where, int32_t unique, Point place)
{
    constexpr int32_t onlyTheFirst = 21583;
    std::vector<Entry> entries;
    if (const auto menu = menus.find(unique); menu != menus.end())
        for (const int32_t action : menu->second)
            if (const auto label = labels.find(action); label != labels.end() && action >= 1 && action <= 8)
                entries.push_back({ action, label->second });
    if (unique == onlyTheFirst && entries.size() > 1)
        entries.resize(1);
    Open(where, entries, place);
}

void CFSolInfoSpecialItemDlg::Run(int32_t action)
{
    constexpr struct
    {
        int32_t action, dialog;
    } dialogs[] = { { 1, 128 }, { 2, 140 }, { 3, 672 }, { 8, 144 } };
    constexpr int32_t repairStones = 5, combineStones = 6;
    using Stones = CFKZStoneRepairAndCombineDlg;
    if (action == repairStones || action == combineStones)
        if (auto* const stones = pclClient->GetOrOpenDialog<Stones>())
            return stones->Open(action == repairStones ? Stones::kRepair : Stones::kCombine, item.position);
    for (const auto& entry : dialogs)
        if (CDialogInterface* const dialog =
                entry.action == action ? pclClient->GetOrOpenDialog(entry.dialog) : nullptr)
        {
            dialog->Show();
            pclClient->GetDUIManager()->ActivateDialog(dialog, false);
        }
}
