// The match's score.
#pragma once

#include "ui/CDialogInterface.h"

class CFWorldCupEventScoreDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 884;

    void SetPlayers(const char16_t* first, const char16_t* second, int32_t turn);
    void SetScores(int32_t first, int32_t second);
    // Takes three numbers of one type, so their order matters: first, second, then shots.
    void SetGoalMarks(int32_t first, int32_t second, int32_t shots);
};
