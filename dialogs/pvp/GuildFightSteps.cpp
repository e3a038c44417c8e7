/*
 * Small checks and lookups around a guild fight; those that turn the player away tell him why
 * themselves, so a caller needs no message of its own.
 */
#include "dialogs/pvp/GuildFightSteps.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "ui/CDialogInterface.h"

// The two names have neighbouring text numbers: side 1 takes 993.
const char16_t* GetSideName(int32_t side) { return side == 0 || side == 1 ? TextMgrText(992 + side).Get() : u""; }

bool HasUsedWarp(const cltCharStatus& status) { return status.value34 != 0; }

void AskToLeaveGuildFight(CDialogInterface& form)
{
    // Only a character known to be in battle is turned away; without one the question is still
    // asked.
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetStatus().Test(CharState::InBattle))
        return form.Tell(NotifyText(197));
    form.AskToSend(InterfaceText(93), MessageBoxText(527).Get(), GAMEMSG_REQUEST_GFCANCEL, int32_t(0));
}

// Its master decides; where the members are not known, the server does.
NGuildUnit* FindGuildToStakeFor()
{
    NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
    {
        CDialogInterface::Tell(NotifyText(194));
        return nullptr;
    }
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    // An unknown member passes like the master.
    if (!member || member->rank == kGuildMaster)
        return guild;
    pclClient->ShowNotifyMsg(u"", MessageBoxText(228).Get());
    return nullptr;
}
