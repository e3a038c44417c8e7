/*
 * Sends the request to found a party, either from the window with a chosen mode or directly
 * through the InviteBy functions. Every way ends in SendInvitation, which checks the target and
 * the party state and then closes the window. The target is held in two fields, of which the
 * InviteBy functions fill one and clear the other.
 */
#include "dialogs/community/CFPartyModeDlg.h"

#include "dialogs/community/CFPartyDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/community/PartyModes.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFPartyModeDlg::Layout() const
{
    using D = CFPartyModeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(228, u"statictext_title"),
        Unnamed<CDUIStatic>(229, u"statictext_typetext", kLineLeft),
        Bind<&D::modes>(230, u"combobox_searchtype", Change<&D::Explain>),
        Bind<&D::explanation>(231, u"editbox_explain"),
        Bind<&D::confirm>(232, u"button_confirm", kDisabled, Click<&D::Confirm>),
        Unnamed<CDUIButton>(233, u"button_cancel", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Party/DLG_PartyMode.ddf",
        .dialog = u"dialog_TPartyMode",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFPartyModeDlg, CFPartyModeDlg::kId);

static bool IsInParty()
{
    // A party window that does not exist counts as not being in a party.
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    return party && party->IsInParty();
}

void CFPartyModeDlg::Action()
{
    // The player may get into a party while the window is open; founding another is then
    // pointless.
    if (IsInParty())
        CloseDialog();
}

void CFPartyModeDlg::Explain()
{
    const CDUIComboBoxItem* const item = modes->GetSelectedItem();
    // The entry at index 0 cannot be confirmed; choosing it disables the button again.
    confirm->SetEnabled(modes->GetSelectedIndex() > 0);
    explanation->ClearText();
    if (item && IsPartyMode(int32_t(item->data)))
        explanation->SetText(GetKindDescriptionText(int32_t(item->data)).Get());
}

void CFPartyModeDlg::Confirm()
{
    const CDUIComboBoxItem* const item = modes->GetSelectedItem();
    // Negative data is stopped here, because the cast to uint8_t would turn -1 into 255.
    if (item && item->data >= 0)
        SendInvitation(uint8_t(item->data));
}

void CFPartyModeDlg::SendInvitation(uint8_t mode)
{
    // One positive id is enough. If the check fails nothing is sent, yet the window still closes.
    if ((personId.value > 0 || charId.value > 0) && !IsInParty())
        Send(PartyFounding{ .charId = charId, .personId = personId, .mode = mode });
    CloseDialog();
}

static constexpr uint8_t kUsualMode = 1;

void CFPartyModeDlg::InviteByCharId(CharId newCharId)
{
    charId = newCharId;
    // Clearing the other id keeps a target from an earlier call out of this request.
    personId = {};
    SendInvitation(kUsualMode);
}

void CFPartyModeDlg::InviteByPersonId(PersonId newPersonId)
{
    charId = {};
    personId = newPersonId;
    SendInvitation(kUsualMode);
}

void CFPartyModeDlg::InviteByCharSlot(CharSlot slot)
{
    // The slot is checked before the lookup. An unused one passes on a default CharId, the same
    // value InviteByPersonId stores for no character.
    const cltCharClient* const target =
        pclClient->GetCharManager().IsCharSlotUsed(slot) ? FindCharacter(slot) : nullptr;
    InviteByCharId(target ? target->GetCharUnique() : CharId());
}
