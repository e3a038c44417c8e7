// The message box with an item's picture and name.
#pragma once

#include "dialogs/world/MsgBoxQuestion.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

// Open receives the whole question: its info, a block of data with its length, and a system kind.
// Both buttons end in Answer, Ok with true and Cancel with false, so whatever a reply leads to has
// one place.
class CMsgBox_ItemViewDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 779;

    int32_t Open(const MsgBoxInfo& info, const void* data, int16_t length, int32_t systemKind);

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void ShowItem();
    void Ok() { Answer(true); }
    void Cancel() { Answer(false); }
    void Answer(bool yes);

    CDUIStatic* title;
    CDUIColorStatic* message;
    CDUIButton* ok;
    CDUIButton* cancel;
    CDUIImageStatic* picture;
    CDUIColorStatic* itemName;
    MsgBoxQuestion question;
};
