// The house's squad goes hunting.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSolHuntDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 596;

    void RefreshHunt();
    void SetSlot(int32_t slot, const void* record);
    const char16_t* GetSlotName() const;
    void EnablePartyControls(bool on);
    void SetLimitText(int32_t value);
    const void* GetParty() const;
};
