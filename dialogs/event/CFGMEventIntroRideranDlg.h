// Announces an event.
#pragma once

#include "ui/CDialogInterface.h"

class CFGMEventIntroRideranDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 759;

    void Play();
};
