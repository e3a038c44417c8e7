// The one question-and-notice window. Dialogs ask through CDialogInterface::Ask, others through cltClient::ShowMsgBox.
#pragma once

#include "dialogs/notice/QuestionBox.h"

class CDUICheckBox;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFMsgBoxDlg : public QuestionBox
{
public:
    static constexpr WindowId kId{ 1 };

    void Open(const MsgBoxQuestion& newQuestion) override;
    void HideExtraControls();
    void WithdrawIfAskedBy(const CDUIDialog& window);      // who goes on using it has changed his mind
    static bool IsAnsweredAlready(const MsgBoxInfo& info); // "do not ask again"

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void ShowQuestion();
    void PlaceBesideOwner();
    void PlaceButtons();
    void Remember();
    void Ok() { AnswerAndRemember(true); }
    void Cancel() { AnswerAndRemember(false); }
    void AnswerAndRemember(bool yes);

    CDUIStatic* title;
    CDUIColorStatic* message;
    CDUIButton* ok;
    CDUIButton* cancel;
    CDUICheckBox* dontAskAgain;
    CDUIImageStatic* itemPicture;
    CDUIColorStatic* result;
    CDUIStatic* resultTitle;

    int32_t okX = 0, cancelX = 0;
};
