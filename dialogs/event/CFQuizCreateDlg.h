// Opens a quiz room: its name, who may come, and how many.
#pragma once

#include "game/item/PickedItem.h"
#include "game/item/UseItemRecord.h"
#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUIEditBox;

class CFQuizCreateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 473 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void OpenWithItem(const PickedItem& ticket); // that pays for the room

private:
    void OnCreate() override;
    void OpenTitleInput();
    void OpenCountInput();
    void RequestCreateRoom();
    void ShowGuide();

    CDUIEditBox *title, *count;
    CDUIButton *openTitle, *openCount, *create;
    CDUIComboBox* whom;
    PickedItem item; // that opens the room
};
