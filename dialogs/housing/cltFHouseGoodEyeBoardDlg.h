// The best houses.
#pragma once

#include "ui/CDialogInterface.h"

class cltFHouseGoodEyeBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 576;

    void SetBoardMode(int32_t mode);
    void SetBoardPage(const void* record, int32_t pages);
};
