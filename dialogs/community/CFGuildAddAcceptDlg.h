// Asks whether the player joins a guild.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildAddAcceptDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 155;

    void Ask(int32_t guild, int32_t charId, const char16_t* guildName, const char16_t* name);
};
