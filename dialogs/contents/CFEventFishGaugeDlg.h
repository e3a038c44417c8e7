// The pull on the line.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventFishGaugeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 812;

    void SetPaused(bool on);
    void OnSpaceKey();
    bool IsGaugeActive() const;
};
