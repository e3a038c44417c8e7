// A skill of the battle gauge has been learned: what that means.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFBattleGageSkillNotifyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 840 };

    const DialogLayout& Layout() const override;
    void SetExplain(int32_t kind);

private:
    void OnCreate() override;

    CDUIColorStatic* explanation = nullptr;
};
