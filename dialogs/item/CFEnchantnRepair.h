// Enhancing and repairing.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFEnchantnRepair : public CDialogInterface
{
public:
    static constexpr int32_t kId = 125;

    void SelectTab(int32_t tab);
    void OnMasterRepair(const cltMsg& msg);
};
