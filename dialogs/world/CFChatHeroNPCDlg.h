// Talk with a hero.
#pragma once

#include "ui/CDialogInterface.h"

// Gives other code the window's id and its calls for opening and refreshing.
class CFChatHeroNPCDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 190;

    void OpenForNpc(int32_t kind);
    void RefreshMakeSkillInfo();
    void RefreshLifeSkillInfo();
};
