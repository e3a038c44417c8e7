// Who casts a skill in a match of the league is seen for a moment.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOABattleMagicDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 894 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowMagic(int32_t kind);

private:
    void OnCreate() override;

    CDUIImageStatic *frame = nullptr, *picture = nullptr;
    Size drawn; // of the picture, as laid out
    uint32_t start = 0;
    bool fades = false;
};
