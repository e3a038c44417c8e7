// Matches to watch.
#pragma once

#include "ui/CDialogInterface.h"

// The header needs no more of cltMsg, which it uses by reference alone.
class cltMsg;

class CFLOAObserveDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 906;

    void SetBattleList(const cltMsg& msg);
    void ShowListPage(int32_t page);
};
