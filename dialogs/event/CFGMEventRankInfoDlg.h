// The event's ranks.
#pragma once

#include "ui/CDialogInterface.h"

class CFGMEventRankInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 755;

    void SetEvent(int32_t map, const char16_t* title, int32_t serial);
    void SetRankList(const void* record, int32_t own, int32_t rank);
};
