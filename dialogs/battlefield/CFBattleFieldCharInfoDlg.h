// Who is below the mouse: shown once it rests on him.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldCharInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 640 };

    void SetCharacter(int32_t index); // -1: nobody
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Fill();

    CDUIImageStatic* back = nullptr;
    CDUIStatic *level = nullptr, *name = nullptr, *hero = nullptr, *affinity = nullptr; // how a blow would fare
    int32_t character = -1;
    uint32_t since = 0;
};
