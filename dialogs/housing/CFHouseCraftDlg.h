// Lets an employee craft.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseCraftDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 567;

    void ShowFor(int64_t employee);
};
