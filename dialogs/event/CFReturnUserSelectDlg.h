// A player who has come back confirms which of his heroes gets what he takes.
#pragma once

#include "ui/CDialogInterface.h"

class CFReturnUserSelectDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 771 };

    const DialogLayout& Layout() const override;
    void AskFor(const CDialogInterface& dialog, Answer yes); // which must still be open then

private:
    void OnCreate() override;
    void Confirm();

    DialogRef asking;
    Answer answer;
};
