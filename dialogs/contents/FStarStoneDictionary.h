// The book of star stones.
#pragma once

#include "ui/CDialogInterface.h"

class FStarStoneDictionary : public CDialogInterface
{
public:
    static constexpr int32_t kId = 977;

    void FocusStone(int32_t unique);
};
