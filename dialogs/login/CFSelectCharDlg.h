// The player's characters.
#pragma once

#include "ui/CDialogInterface.h"

class CFSelectCharDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 35;

    void SetCreationLimited(bool on);
    void SetJumpingMode(bool on);
    void UpdateSlotLabels(int32_t kind, int32_t position, int32_t entry);
    void SetKeepCharMode(bool on);
    void DisableKeepCharButton();
    void SelectCharacter(bool fromButton, int32_t personId);
    bool TakeEntered(); // a character was chosen since the last call
};
