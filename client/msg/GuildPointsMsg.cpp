// What guilds gain: by the creature that they feed, and by quests for villages.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFGuildCumulativePointBaseDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"

#include <algorithm>
#include <cstddef>

// Acts only when the feeding character still has a slot here. The seed news may open the dialog
// itself, while the ranks and gains below go only to one that is already there.
ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_SEEDINFO)
{
    const auto seed = msg.Body<GuildPointsSeed>();
    // An empty body gives an empty slot, so the single test below covers both a message without
    // news and a character who is not found.
    const CharSlot slot = seed ? FindCharSlot(seed->charId) : CharSlot();
    if (!slot)
        return;
    auto* const dialog = GetOrOpenDialog<CFGuildCumulativePointBaseDlg>();
    if (!dialog)
        return;
    dialog->OnSeedInfo(*seed);
    SetTalkTarget(slot);
    SeeSpeakerIn(CFGuildCumulativePointBaseDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_GETLIST)
{
    const auto ranks = msg.Body<GuildPointsRanks>();
    if (auto* const dialog = ranks ? GetDialog<CFGuildCumulativePointBaseDlg>() : nullptr)
        dialog->ShowRank(*ranks);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_ADDPOINT)
{
    const auto gain = msg.Body<GuildPointsGain>();
    if (auto* const dialog = gain ? GetDialog<CFGuildCumulativePointBaseDlg>() : nullptr)
        dialog->OnAddPoint(*gain);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GCP_ERROR)
{
    const auto error = msg.Body<GuildPointsError>();
    if (error && error->kind == GuildPointsError::kNoFood)
        ShowLine(texts::StackTooSmall.With(u"itemname", ItemName({ error->unique })));
    else if (error && error->kind == GuildPointsError::kNoGuild)
        ShowLine(NotifyText(3358));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDVILLAGEQUESTCLEAR)
{
    struct Cleared
    {
        uint8_t unused0[2], kind, unused3;
        TextField<38> person;
        int16_t village[5]; // points by the village's type
        int16_t points, unused92[2];
        int32_t experience;
    };
    // The record must match the server's byte for byte: 4 bytes, then 38 two-byte units of text,
    // put village at 80. Its five numbers end at 90, and points with unused92 fill up to 96, where
    // experience begins.
    static_assert(offsetof(Cleared, village) == 80 && offsetof(Cleared, experience) == 96);
    constexpr uint8_t ofVillage = 1, ofGuild = 2;
    constexpr int32_t firstType = 1772, guildChat = 6;
    const auto cleared = msg.Body<Cleared>();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The guild's name is also where the chat line is sent, so a player without one has nowhere to
    // read it. Null and empty both count as none.
    if (!cleared || !self || !self->GetGuildName() || !*self->GetGuildName())
        return;
    const std::u16string_view person = cleared->person;
    // The first type with at least one point is taken, and later ones are not looked at. With { 0,
    // 0, 5, 0, 0 } the index is 2, so the type's name is text 1774 and $VillPoint is 5.
    const auto* const gain = std::ranges::find_if(cleared->village, [](int16_t points) { return points >= 1; });
    std::u16string text;
    // News of a village in which no type has gained matches neither branch. The text then stays
    // empty and nothing is said.
    if (cleared->kind == ofVillage && gain != std::end(cleared->village))
        text = NotifyText(1771).With(u"CharName", person, u"$GuildExp", cleared->experience, u"$GuildPoint",
            cleared->points, u"Villtype", NotifyText(firstType + int32_t(gain - cleared->village)).Get(), u"$VillPoint",
            *gain);
    else if (cleared->kind == ofGuild)
        text = NotifyText(1745).With(
            u"CharName", person, u"$GuildExp", cleared->experience, u"$GuildPoint", cleared->points);
    if (!text.empty())
        AddChatMessage(self->GetGuildName(), text.c_str(), guildChat);
}
