// The league's matches.
#pragma once

#include "ui/CDialogInterface.h"

class CFLG3MatchDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 222;

    void SetFighterPage(const void* record, int32_t last, int32_t page);
};
