// A facility of the house.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CHouseFacilityDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 578;

    void SetFacilityIndex(int32_t index);
    void SetFacilityHeader(int32_t type, int32_t level, int64_t cost, int64_t income, float rate);
    void ResetFacilityRows();
    void SetFacilityRow(int32_t row, int32_t value, float rate, int32_t minutes);
    void FillFacilityRows(const cltMsg& msg);
};
