// What a guild's chief decides.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuild_ChiefMenuDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 92;

    void ShowMenu(int32_t menu, int32_t first, int32_t second);
    void RefreshMemberList();
    void SetApplicants(const void* record);
    void OnBoardRegistered(int32_t slot, int32_t value, const char16_t* text);
    void OnGuildBuffInfo(int32_t attack, int32_t weapon, int32_t defence);
};
