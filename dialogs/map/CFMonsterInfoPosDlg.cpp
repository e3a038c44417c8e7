/*
 * Lists up to ten places where a kind of monster is found on one map, and sends the player to the
 * one he selects. SetMonsterPos fills the list and shows the window; GoThere later uses the map
 * stored there and the coordinates kept in the selected row.
 */
#include "dialogs/map/CFMonsterInfoPosDlg.h"

#include "dialogs/map/TravelRules.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFMonsterInfoPosDlg::Layout() const
{
    using D = CFMonsterInfoPosDlg;
    static constexpr ListColumn columns[] = { { 150 }, { 60 }, { 60 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(391, u"statictext_title"),
        Bind<&D::places>(392, u"listbox_pos", Columns(columns)),
        Unnamed<CDUIButton>(393, u"button_automove", Click<&D::GoThere>),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(394, u"button_help", kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MonsterInfo/DLG_MonsterInfoPos.ddf",
        .dialog = u"dialog_MonsterinfoPos",
        .controls = controls,
        .isAnyName = true };
    return layout;
}
REGISTER_DIALOG(CFMonsterInfoPosDlg, CFMonsterInfoPosDlg::kId);

void CFMonsterInfoPosDlg::SetMonsterPos(int32_t kind, int32_t newMap)
{
    constexpr size_t max = 10;
    constexpr Color ink = 0xFF633D1D;
    map = newMap;
    char16_t name[100];
    // A map for which no title can be made closes the window, and the list is left as it was.
    if (!pclClient->GetMapManager().MakeMapTitle(map, name, false, false))
        return CloseDialog();
    title->SetText(FindKindName(kind));
    places->RemoveAllItems();
    const int32_t side = pclClient->HasServerAttribute(kServerSeveralServers);
    const auto add = [&](int32_t x, int32_t y)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, name);
        // The number is stored beside the text, because GoThere reads it back from columns 1 and
        // 2; the column order must match there.
        row.SetColumnTextAndValue(1, Format(u"X: %d", x), x);
        row.SetColumnTextAndValue(2, Format(u"Y: %d", y), y);
        row.SetColor(ink);
        places->AddItem(row);
    };
    // Dungeon maps take their places from the dungeon's own data, by its kind and not by the map.
    if (const int32_t dungeon = pclClient->GetMapManager().GetIndunKind(map); dungeon > 0)
        for (const IndunCell& cell : pclLogic->GetIndunManager().GetKindPositions(kind, dungeon, max))
            add(cell.x, cell.y);
    else
        for (const NPCGroupCell& cell : pclClient->GetNPCManager().ListGroupPositionsWithKind(side, kind, map, max))
            add(cell.x, cell.y);
    // Battlefields are asked only if nothing was found above. They match by their road map, and
    // the limit of ten is kept by hand here.
    if (!places->GetCount())
        for (const BFMonsterMap* const field : pclLogic->GetBattlefieldData().ListMonsterMaps(kind))
            if (field->road == map && places->GetCount() < int32_t(max))
                add(field->x, field->y);
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

void CFMonsterInfoPosDlg::GoThere()
{
    const CDUIListBoxItem* const row = places->GetSelectedItem();
    cltCharClient* const self = FindOwnChar();
    // Without a selected row, or if the travel rules refuse the map, nothing happens.
    if (row && self && MayTravelTo(map, true))
        self->MoveToMapPos(int16_t(map), int16_t(row->columns[1].userValue), int16_t(row->columns[2].userValue));
}
