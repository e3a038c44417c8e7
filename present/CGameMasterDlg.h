// The command window of game masters, behind its key.
#pragma once

class CGameMasterDlg
{
public:
    void Toggle();
};
