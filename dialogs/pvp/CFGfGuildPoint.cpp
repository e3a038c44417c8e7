/*
 * Asks how many guild points to stake and sends the application. Refresh describes the guild, or
 * hides the window when there is none to stake for; Stake checks the number and sends it, from the
 * button as well as from the Enter key.
 */
#include "dialogs/pvp/CFGfGuildPoint.h"

#include "dialogs/pvp/GuildFightSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildUnit.h"
#include "net/GameRequest.h"
#include "net/records/GuildFight.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFGfGuildPoint::Layout() const
{
    using D = CFGfGuildPoint;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5196, u"statictext_title", kLineLeft),
        Bind<&D::guild>(5197, u"editbox_guildinfo"),
        Unnamed<CDUIStatic>(5198, u"statictext_pointtext"),
        Bind<&D::points>(5199, u"editbox_point", Words(u"0"), kDigits, Enter<&D::Stake>),
        Unnamed<CDUIButton>(5200, u"button_apply", Click<&D::Stake>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GFapply/DLG_ApplyGuildpoint.ddf", .dialog = u"dialog_applyguildpoint", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFGfGuildPoint, CFGfGuildPoint::kId, SwitchedBy{ LIMIT_GUILDFIGHT });

void CFGfGuildPoint::Refresh()
{
    if (const NGuildUnit* const own = FindGuildToStakeFor())
        guild->SetText(
            InterfaceText(493).With(u"name", own->GetName(), u"$level", own->GetLevel(), u"$point", own->GetPoint()));
    else
        Hide();
}

void CFGfGuildPoint::Stake()
{
    // Looked up afresh, since the guild may have changed after the window was filled.
    const NGuildUnit* const own = FindGuildToStakeFor();
    const cltCharClient* const self = FindOwnChar();
    if (!own || !self)
        return;
    const int64_t staked = LimitNumber(points, INT32_MAX);
    // At least 1, at least twice the guild's level and no more than its points: level 10 with 500
    // points allows 20 to 500. A refused number leaves the window open for another try.
    if (staked < 1 || staked > own->GetPoint() || staked < 2 * own->GetLevel())
        return void(pclClient->ShowNotifyMsg(u"", MessageBoxText(229).Get()));
    // The window closes as soon as the request is sent, without waiting for an answer.
    Send(GAMEMSG_REQUEST_GFAPPLY, GuildFightApplication{ self->GetCharUnique(), int32_t(staked) });
    CloseDialog();
}
