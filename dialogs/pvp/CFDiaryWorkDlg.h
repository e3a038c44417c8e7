// Today's work.
#pragma once

#include "ui/CDialogInterface.h"

// Adds to the common dialog an id and one switch, SetNew.
class CFDiaryWorkDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 673;

    void SetNew(bool on);
};
