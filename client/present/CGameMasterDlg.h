// The command window of game masters.
#pragma once

namespace platform
{
    class Window;
}

class CGameMasterDlg
{
public:
    void Init(platform::Window* window);
    void Toggle();
};
