/*
 * Remembers a dialog as the number of its outermost window plus its own serial, and finds it again
 * by searching that window's tree.
 */
#include "ui/DialogRef.h"

#include "game/cltClient.h"
#include "ui/CDialogInterface.h"

static CDialogInterface* FindPart(CDUIDialog& dialog, uint32_t serial)
{
    auto* const found = dynamic_cast<CDialogInterface*>(&dialog);
    if (found && found->GetSerial() == serial)
        return found;
    for (int32_t i = 0; i < dialog.GetChildCount(); i++)
        if (CDialogInterface* const part = FindPart(*dialog.GetChildDialog(i), serial))
            return part;
    return nullptr;
}

DialogRef::DialogRef(const CDialogInterface* dialog)
{
    if (!dialog)
        return;
    serial = dialog->GetSerial();
    const CDUIDialog* top = dialog;
    // Only child dialogs climb; a dialog that is its own parent ends the walk.
    while (top->GetKind() == CDUIDialog::kChild && top->GetParent() && top->GetParent() != top)
        top = top->GetParent();
    window = top->GetDialogId();
}

CDialogInterface* DialogRef::Find() const
{
    // Serial 0 means no dialog, so nothing is looked up.
    CDialogInterface* const open = serial ? pclClient->GetDialog(window) : nullptr;
    return open ? FindPart(*open, serial) : nullptr;
}
