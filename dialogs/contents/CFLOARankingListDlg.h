// The league's ranks; child of its frame.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOARankingListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 917;

    void SetRankingPage(int32_t page, int32_t pages, const void* record, bool found);
};
