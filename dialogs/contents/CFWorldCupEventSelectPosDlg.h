// Where to shoot, where to jump.
#pragma once

#include "ui/CDialogInterface.h"

class CFWorldCupEventSelectPosDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 883;

    void StartSelection(bool attacking);
    void StopSelection();
    // The scores come as a bare pointer without a count, so the signature doesn't tell how many
    // are expected.
    void SetPositionScores(const int32_t* scores, bool attacking);
    int32_t GetSelection() const;
};
