// Someone made a rare stone.
#pragma once

#include "ui/CDialogInterface.h"

class FStarStoneCelebrateMsg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 974;

    void ShowResult(const char16_t* name, int32_t unique);
};
