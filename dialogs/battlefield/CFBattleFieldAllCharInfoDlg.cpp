/*
 * Sets what the client holds about a fighter beside what the server last reported of him. Show
 * fills the combo box from the field's fighters, and ShowSelected writes the text and the hatred
 * list for the one chosen there. AskServer sends the request, and SetReport stores a report under
 * its character number and brings the dialog up to date. The reports stay in the map between
 * openings, so an old one is shown until a newer one replaces it.
 */
#include "dialogs/battlefield/CFBattleFieldAllCharInfoDlg.h"

#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltKindInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIListBox.h"

const DialogLayout& CFBattleFieldAllCharInfoDlg::Layout() const
{
    using D = CFBattleFieldAllCharInfoDlg;
    static constexpr ListColumn kColumns[] = { { 60, kLineCentre, Words(u"Unique") },
        { 80, kLineCentre, Words(u"Aggro") } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::fighters>(10642, u"combobox_charlist", Change<&D::ShowSelected>),
        Bind<&D::aggro>(10643, u"listbox_aggrolist", Columns(kColumns)),
        Unnamed<CDUIButton>(10644, u"button_refresh", Click<&D::AskServer>),
        Bind<&D::text>(10645, u"colorstatic_selectcharinfo"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldAllCharInfoDlg/DLG_BattleFieldAllCharInfo.ddf",
        .dialog = u"dialog_battlefieldAllCharInfo",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldAllCharInfoDlg, CFBattleFieldAllCharInfoDlg::kId);

void CFBattleFieldAllCharInfoDlg::OnCreate()
{
    constexpr int32_t kRight = 100;
    // The layout centres the dialog, so this leaves it 100 to the right of the centre.
    MoveBy(kRight, 0);
}

void CFBattleFieldAllCharInfoDlg::Show()
{
    // Outside the battle phase nothing opens, not even when a report has just been stored.
    if (FieldRoom().GetPhase() != cltBattleFieldRoomInfoClient::kInBattle)
        return;
    // Without this a second opening would list the same fighters twice.
    fighters->RemoveAllItems();
    FieldFighters().ForEach(
        [this](const cltBFCharCommon& fighter)
        {
            // A fighter with number 12 and owner 3 reads "name(12/3)". The number is also kept as
            // the item's data, by which ShowSelected finds him again.
            fighters->AddTextItem(
                Format(u"%s(%d/%d)", fighter.GetName(), fighter.GetCharId(), fighter.GetOwner()), fighter.GetCharId());
        });
    CDialogInterface::Show();
    ShowSelected();
}

void CFBattleFieldAllCharInfoDlg::SetReport(const BFCharReport& report)
{
    reports[report.character] = report;
    // An open dialog is only rewritten, because Show would rebuild the combo box and with it the
    // player's choice.
    if (IsVisible())
        ShowSelected();
    else
        Show();
}

void CFBattleFieldAllCharInfoDlg::ShowSelected()
{
    const CDUIComboBoxItem* const item = fighters->GetSelectedItem();
    // The fighter is looked up anew by number, so one who has left the field gives null and the
    // text is emptied.
    const cltBFCharClient* const fighter = item ? FieldFighters().GetFighter(int32_t(item->data)) : nullptr;
    aggro->RemoveAllItems();
    if (!fighter)
        return text->SetCaptionText(u"");
    const cltKindInfo& kind = *fighter->GetKindInfo();
    // If no report has come for him, this adds a default one to the map, and the server's figures
    // are those defaults.
    const BFCharReport& server = reports[fighter->GetCharId()];
    text->SetText(Format(u"CommandAI : %d\nAlly : %d\nSolIndex : %d\nKind : %d\nX : %d Y : %d\nHP : %d/%d\nMP : %d/%d\n"
                         u"Server X : %d Y : %d\nServer HP : %d MP : %d\n",
                      server.ai, fighter->GetTeam(), fighter->GetSquadSlot(), fighter->GetKind(), fighter->GetCell().x,
                      fighter->GetCell().y, fighter->GetLife(), fighter->GetMaxLife(), fighter->GetMana(),
                      fighter->GetMaxMana(), server.x, server.y, server.life, server.mana) +
                  Format(u"MoveDistance : %d(%d)\nAttackDistance : %d(%d)\nViewRange : %d(%d)\n", kind.GetBfMoveRange(),
                      fighter->GetMoveRange(), kind.GetBfAttackRange(), fighter->GetAttackRange(),
                      kind.GetBfSightRange(), fighter->GetSightRange()) +
                  Format(u"Attack : %f\nDefence : %f\n", fighter->GetValues().battlefieldAttackRate,
                      fighter->GetValues().battlefieldDefenceRate));
    // Entries with a hatred of zero are left out of the list.
    for (size_t i = 0; i < std::size(server.hated); i++)
        if (server.hatred[i])
        {
            CDUIListBoxItem row;
            row.SetColumnText(0, Format(u"%d", server.hated[i]));
            row.SetColumnText(1, Format(u"%d", server.hatred[i]));
            aggro->AddItem(row);
        }
}

void CFBattleFieldAllCharInfoDlg::AskServer() { Send(kRequestBFAllCharInfo, int32_t(0)); }
