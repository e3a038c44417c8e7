// The invasion's ranks.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFHistoryInvasionEventRankDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 987;

    void SetEventId(int32_t event);
    void SetRanking(const cltMsg& msg);
};
