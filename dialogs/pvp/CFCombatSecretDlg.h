// Asks for the number that opens a secret room.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;

// AskFor is told the room and whether the player wants to watch; room and watches are fields
// because Confirm and CloseWindow take no arguments.
class CFCombatSecretDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 491 };

    const DialogLayout& Layout() const override;
    void AskFor(const CombatRoom& newRoom, bool toWatch);

private:
    void OnCreate() override;
    void Confirm();
    void CloseWindow();

    CDUIEditBox* secret = nullptr;
    CombatRoom room;
    bool watches = false;
};
