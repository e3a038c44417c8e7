// Up or down in the league.
#pragma once

#include "ui/CDialogInterface.h"

class CFLG3UpDownDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 226;

    void ShowGrade(bool up, int32_t grade);
};
