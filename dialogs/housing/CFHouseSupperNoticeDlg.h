// Supper is ready.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSupperNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 585;

    void StartSupperNotice(int32_t unique, uint32_t milliseconds, int32_t value);
};
