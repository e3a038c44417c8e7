// A guild's facts.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGuild_GuildInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 94;

    void SetGuildInfo(const cltMsg& msg);
};
