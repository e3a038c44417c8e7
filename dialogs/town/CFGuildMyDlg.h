// The player's own guild.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildMyDlg : public CDialogInterface
{
public:
    void RefreshMyGuild();
};
