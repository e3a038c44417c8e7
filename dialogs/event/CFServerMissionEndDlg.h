// How the server's mission ended.
#pragma once

#include "ui/CDialogInterface.h"

// A window with a title and a coloured notice, which centres itself on creation and is given a
// numeric kind through SetEndKind.
class CDUIColorStatic;
class CDUIStatic;

class CFServerMissionEndDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 852 };

    const DialogLayout& Layout() const override;
    void SetEndKind(int32_t kind);

private:
    void OnCreate() override { CentreOnScreen(); }

    CDUIStatic* title;
    CDUIColorStatic* notice;
};
