// The menu of a raid's member.
#pragma once

#include "ui/CDialogInterface.h"

class CFRaidPopUpMenu : public CDialogInterface
{
public:
    static constexpr int32_t kId = 665;

    void OpenFor(int32_t party, int32_t member, int32_t x, int32_t y);
};
