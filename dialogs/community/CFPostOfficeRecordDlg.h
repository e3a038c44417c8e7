// What was sent and received by post; a page of the post office.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFPostOfficeRecordDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 177 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void AskForList();
    void Fill();

    CDUIListBox* list;
};
