// News of a mercenary: he stands beside what there is to tell. It closes some time after the last of it.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIEditBox;
class CDUIStatic;

class CFGeneralNotify : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 122 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetMessage(int32_t kind, const char16_t* text);

private:
    CDUIStatic* figure;
    CDUIEditBox* notice;
    CharacterView view{ *this };
    uint32_t shownAt = 0; // client clock
};
