// The fight of a whole world against one boss: how he fares, who hurts him, what happens meanwhile.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/dungeon/CFCommonIconDlg.h"
#include "dialogs/dungeon/CFWorldBossDamageMeter.h"
#include "dialogs/dungeon/CFWorldBossHP.h"
#include "game/PlayerNews.h"
#include "net/records/WorldBoss.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_WORLDBOSS_STATUS)
{
    const auto status = msg.Body<WorldBossStatus>();
    if (!status)
        return;
    // A status that arrives after the player has left closes the window instead of opening it
    // again.
    if (!CFWorldBossHP::IsPlayerThere())
    {
        if (auto* const open = GetDialog<CFWorldBossHP>())
            open->Close();
    }
    else if (auto* const life = GetOrOpenDialog<CFWorldBossHP>())
    {
        life->SetHp(*status);
        life->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER)
{
    const auto ranking = msg.Body<WorldBossRanking>();
    // The meter depends on the boss's life window: until a status has opened that one, rankings
    // are ignored.
    if (!ranking || !GetDialog<CFWorldBossHP>())
        return;
    if (!CFWorldBossHP::IsPlayerThere())
        CloseDialog(CFWorldBossDamageMeter::kId);
    else if (auto* const meter = GetOrOpenDialog<CFWorldBossDamageMeter>())
    {
        // The ranking is stored even if the meter isn't wanted visible, so it is up to date when
        // it is shown again.
        meter->SetRanking(*ranking);
        if (meter->IsWantedVisible())
            meter->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WORLDBOSS_DEATH)
{
    // The killer's name comes with the message, the boss's name from its kind.
    if (const auto death = msg.Body<WorldBossDeath>())
        ShowLine(NotifyText(3648).WithValues(death->killer, KindName(death->boss)), kLineGreen);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_WORLDBOSS_SUBEVENT)
{
    const auto told = msg.Body<WorldBossEvent>();
    // Only an alternate of exactly 1 counts as true; other values give the ordinary form.
    if (auto* const icons = told ? GetOrOpenDialog<CFCommonIconDlg>() : nullptr)
        icons->SetEvent(told->event, told->alternate == 1);
}
