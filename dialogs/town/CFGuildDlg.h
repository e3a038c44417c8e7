// The guild house.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGuildDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 88;

    void OnGuildList(const cltMsg& msg);
    void OnGuildEventPointList(const cltMsg& msg);
};
