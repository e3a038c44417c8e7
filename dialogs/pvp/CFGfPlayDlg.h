// A fight of guilds runs.
#pragma once

#include "ui/CDialogInterface.h"

class CFGfPlayDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 285;

    void StartPlayTimer(uint32_t milliseconds);
    void SetState(const void* record);
};
