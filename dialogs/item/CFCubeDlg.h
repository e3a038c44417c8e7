// The cube that joins items.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFCubeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 765;

    void OnAutoSearchAnswer(const cltMsg& msg);
    void StartSpin();
    void OnResultAnswer(const cltMsg& msg);
    bool IsBusy() const;
};
