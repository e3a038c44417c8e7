// What the player has drawn, and whether he goes on.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFCardGachaMsgBoxDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 795 };
    enum Kind : int32_t
    {
        kGoOn = 1,
        kLastRound = 2,
        kNoTicket = 3, // one could go on with another
    };

    const DialogLayout& Layout() const override;
    void SetMessage(const std::u16string& text, Kind newKind);

private:
    void Accept();
    void Refuse();
    void Leave();

    CDUIEditBox* message;
    CDUIButton *ok, *cancel;
    Kind kind = kGoOn;
};
