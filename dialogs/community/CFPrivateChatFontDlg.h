// The colour in which one writes in a private chat or a quiz room: the parent keeps it.
#pragma once

#include "ui/CDialogInterface.h"

struct ChatColourOwner
{
    virtual ~ChatColourOwner() = default;
    virtual int32_t GetColour() const = 0; // of the palette
    virtual void SetColour(int32_t index) = 0;
};

class CFPrivateChatFontDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 75 };

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    ChatColourOwner& Writer() const;
    void Choose(int32_t button);
    void Mark(int32_t colour);

    CDUIButton* colours[10];
};
