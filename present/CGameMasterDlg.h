// The command window of game masters, behind its key.
#pragma once

namespace platform
{
    class Window;
}

class CGameMasterDlg
{
public:
    void Init(platform::Window*) {}
    void Toggle();
};
