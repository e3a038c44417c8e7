// Squad, equipment and bag in one window.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolInvenAllDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 261;

    void CloseAll();
    void StartCoolDown(int32_t unique, uint32_t milliseconds);
    void MarkTalisman(int32_t slot);
    void UnmarkTalisman(int32_t slot);
};

void RebindSquadItemViews();
