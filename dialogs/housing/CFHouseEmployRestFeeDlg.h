// What rest costs an employer.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseEmployRestFeeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 556;

    void SetEmployee(const char16_t* name, int32_t idLow, int32_t idHigh);
};
