// A game master asks for a talk; he waits for ten minutes.
#pragma once

#include "ui/CDialogInterface.h"

#include <string>

class CDUIColorStatic;
class CDUIStatic;

class CFRequestGMChatDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 546 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetRequester(const char16_t* newName);

private:
    void Accept();
    void Refuse();
    void End(uint8_t why);

    CDUIStatic* timeLeft;
    CDUIColorStatic* explanation;
    std::u16string name;
    uint32_t start = 0;
};
