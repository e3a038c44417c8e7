// Moves a character to another server.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFServerChangeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 841;

    void SetTargetList(const cltMsg& msg);
    void OnDuplicateName(int32_t result);
};
