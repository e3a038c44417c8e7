// A mercenary speaks.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFSolTalk : public CDialogInterface
{
public:
    static constexpr int32_t kId = 180;

    void ShowSolState(const cltMsg& msg);
    void BeginClose();
};
