// The two speakers of a scene.
#pragma once

#include "ui/CDialogInterface.h"

class CFTalkBox : public CDialogInterface
{
public:
    static constexpr int32_t kId = 118;

    void SetDuration(int32_t side, uint32_t milliseconds);
    void SetText(int32_t side, const char16_t* text);
    void SetSpeaker(int32_t side);
};
