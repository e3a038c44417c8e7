// The one question-and-notice window. Dialogs ask through CDialogInterface::Ask, others through cltClient::ShowMsgBox.
#pragma once

#include "dialogs/world/MsgBoxQuestion.h"
#include "ui/CDialogInterface.h"

class CDUICheckBox;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFMsgBoxDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1;

    int32_t Open(const MsgBoxInfo& info, const void* data, int16_t length, int32_t systemKind);
    const MsgBoxInfo& GetInfo() const { return question.info; }
    void HideExtraControls();
    void WithdrawIfAskedBy(const CDUIDialog& window); // who goes on using it has changed his mind

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void ShowQuestion();
    void PlaceBesideOwner();
    void PlaceButtons();
    bool CanRemember() const; // the box offers "do not ask again"
    void Remember();
    void Ok() { Answer(true); }
    void Cancel() { Answer(false); }
    void Answer(bool yes);
    void CloseByPlayer();
    bool ActForSystem(bool yes) const; // false: the box stays

    CDUIStatic* title;
    CDUIColorStatic* message;
    CDUIButton* ok;
    CDUIButton* cancel;
    CDUICheckBox* dontAskAgain;
    CDUIImageStatic* itemPicture;
    CDUIColorStatic* result;
    CDUIStatic* resultTitle;

    MsgBoxQuestion question;
    uint32_t asked = 0; // questions so far
    int32_t okX = 0, cancelX = 0;
};
