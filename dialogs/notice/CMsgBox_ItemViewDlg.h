// The message box with an item's picture and name.
#pragma once

#include "dialogs/notice/QuestionBox.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

// Adds only the filling of its controls to QuestionBox; both buttons end in Answer there, with
// true for OK and false for Cancel.
class CMsgBox_ItemViewDlg : public QuestionBox
{
public:
    static constexpr WindowId kId{ 779 };

    void Open(const MsgBoxQuestion& newQuestion) override;

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void ShowItem();
    void Ok() { Answer(true); }
    void Cancel() { Answer(false); }

    // Bound by name in Layout; Open relies on each of them.
    CDUIStatic* title;
    CDUIColorStatic* message;
    CDUIButton* ok;
    CDUIButton* cancel;
    CDUIImageStatic* picture;
    CDUIColorStatic* itemName;
};
