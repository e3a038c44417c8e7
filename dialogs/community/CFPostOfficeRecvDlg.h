// What has come by post; a page of the post office. The player reads it here and takes what it brought.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;
struct PostLetter;

class CFPostOfficeRecvDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 176 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void AskForList();
    void Fill();
    void Read();
    void Take();

    CDUIListBox* list;
    CDUIListView* item;
    CDUIStatic *itemName, *money;
    CDUIColorStatic* message;
};
