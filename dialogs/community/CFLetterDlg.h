// The letters that arrived.
#pragma once

#include "ui/CDialogInterface.h"

class cltLetterUnit;

class CFLetterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 42;

    bool AddLetter(const cltLetterUnit& letter);
    void SetActionEnabled(bool on);
};
