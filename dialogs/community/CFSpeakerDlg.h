// A loudspeaker line over the screen.
#pragma once

#include "ui/CDialogInterface.h"

class CFSpeakerDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 691;

    void ShowSpeaker(int32_t personId, const char16_t* name, const char16_t* text, int32_t type, int32_t value);
};
