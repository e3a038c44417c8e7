// The contest's ranks.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class FEventContentsRankListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 815;

    // The reference is const, so the message can't be changed through it.
    void SetRankList(const cltMsg& msg);
};
