// An opponent is found: half a minute to say yes. The window takes the whole screen and calls the player back to it.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;

class CFLOAAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 892 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void CloseAccept(); // what it hid comes back
    bool HasAccepted() const { return hasAccepted; }

private:
    void OnCreate() override;
    void Answer(bool accepts, bool isTimeOut);
    void Accept();
    void Decline();
    void ShowState();

    CDUIColorStatic* notice = nullptr;
    CDUIButton *ok = nullptr, *cancel = nullptr;
    std::array<CDUIStatic*, 2> digits{};
    uint32_t openedAt = 0;
    int32_t countdown = 30;
    bool hasAccepted = false;
};
