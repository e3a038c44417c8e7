// Asks whether the player joins a raid group.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFRaidGroupInviteSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 669;

    const DialogLayout& Layout() const override;
    void Action() override;
    // The prefix on newGroup and newFlags keeps them apart from the fields group and flags, which
    // they would otherwise hide.
    void SetInvite(const char16_t* name, int32_t newGroup, int16_t newFlags);

private:
    void OnCreate() override;
    void Accept();
    void Refuse();

    // Null until it is set, so no method may use it before then.
    CDUIEditBox* text = nullptr;
    int32_t group = 0;
    int16_t flags = 0;
    uint32_t openedAt = 0;
};
