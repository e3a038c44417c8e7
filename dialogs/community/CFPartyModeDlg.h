// Asks somebody to found a party. Menus and lists send the question at once; the window lets the player choose how the
// party will look for members.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;

class CFPartyModeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 16 };

    const DialogLayout& Layout() const override;
    void Action() override;

    // Each closes the window.
    void InviteByCharId(CharId newCharId);
    void InviteByPersonId(PersonId newPersonId);
    void InviteByCharSlot(CharSlot slot);

private:
    void Explain();
    void Confirm();
    void SendInvitation(uint8_t mode);

    CDUIComboBox* modes;
    CDUIColorStatic* explanation;
    CDUIButton* confirm;
    CharId charId;
    PersonId personId;
};
