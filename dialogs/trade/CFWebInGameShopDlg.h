// The web shop. Its pages open in the player's browser; this window stays in the game and brings the page back.
#pragma once

#include "ui/CDialogInterface.h"

class CFWebInGameShopDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 723 };

    void NavigateAndShow(const char16_t* address);
    void Show() override; // the shop's first page for this player
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override { SetOptionFlag(DLG_OPTION_TOPDRAW, true); }

private:
    void OpenPage();

    CDUIButton* again;
    std::u16string page;
};
