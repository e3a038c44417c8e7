// The house's letter box: a guest leaves a present for the owner, who finds it here.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;
class CFHousePostBoxRecieveDlg;
class CFHousePostBoxSendDlg;
class CFSolInven;

class CFHousePostBoxDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 570 };
    enum Mode : int32_t
    {
        kSend = 0,
        kReceive = 1,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    // Uses the pages and controls directly, so the window must have been created.
    void SetPostBoxMode(int32_t newMode);
    // Only for a created window, as bag is null until OnCreate.
    CFSolInven& GetBag() const { return *bag; }

private:
    void OnCreate() override;
    void AskForList();

    // bagPlace shows nothing of its own; its position is where the bag goes.
    CDUIColorStatic *notice, *bagPlace;
    CDUIStatic* title;
    CDUIButton* refresh;
    CFSolInven* bag = nullptr;
    CFHousePostBoxRecieveDlg* received = nullptr;
    CFHousePostBoxSendDlg* sending = nullptr;
    // Starts at receiving, so Action leaves the sending page alone until a mode is set.
    int32_t mode = kReceive;
};
