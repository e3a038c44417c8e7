// The servers that a character can move to.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class cltServerListFile;

class CFKZMServerMoveDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 316 };

    void FillList(const cltServerListFile& servers);

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void Leave();
    void AskToMove();

    // FillList names the player's own server here and leaves the text empty when that server is
    // not among the rows.
    CDUIColorStatic* here;
    CDUIListBox* list;
};
