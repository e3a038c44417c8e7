// The way to the goal is walked by itself.
#pragma once

#include "ui/CDialogInterface.h"

class CFRomaAutoMoveDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 440;

    void Place(bool large);
};
