// The special missions among them.
#pragma once

#include "ui/CDialogInterface.h"

class FSpecialMissionDlg : public CDialogInterface
{
public:
    void SetNpcEntry(int32_t slot, int32_t kind);
    void RemoveNpc(int32_t kind);
};
