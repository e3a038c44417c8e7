// One nation.
#pragma once

#include "ui/CDialogInterface.h"

class CFNationOneNationInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 457;

    void SetNation(const void* record, int32_t mode);
    void SetGuildList(const void* record);
};
