// One of these rooms.
#pragma once

#include "ui/CDialogInterface.h"

class CFServerFightIntoRoomInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 682;

    void SetRoom(const void* record);
};
