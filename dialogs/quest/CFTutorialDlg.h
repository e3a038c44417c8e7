// Hints for newcomers, with pictures of the keys and the mouse.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;

void PlaceHint(CDialogInterface& dialog); // below all windows, and the world behind it stays within the mouse's reach

class CFTutorialDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 784 };

    const DialogLayout& Layout() const override;

    void SetHintType(int32_t type); // 0 … 4

private:
    void OnCreate() override;
    void Action() override;
    static void ShowFrame(CDUIImageStatic& picture, int32_t frame);

    CDUIColorStatic* message = nullptr;
    CDUIImageStatic *keyboard, *mouse;
    int32_t hint = 0;
    bool blinks = true;
};
