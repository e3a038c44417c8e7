// The colour in which one writes in a private chat.
#pragma once

#include "ui/CDialogInterface.h"

class CFPrivateChatFontDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 75;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void Choose(int32_t button);
    void Mark(int32_t colour);

    CDUIButton* colours[10];
};
