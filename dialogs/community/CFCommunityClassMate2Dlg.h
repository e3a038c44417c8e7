// The list of class mates.
#pragma once

#include "ui/CDialogInterface.h"

class CFCommunityClassMate2Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 162;

    void SetList(const void* record);
};
