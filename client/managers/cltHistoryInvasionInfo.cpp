/*
 * Keeps what is known of each historical invasion and shows the notices about them. The
 * constructor reads names, texts and pictures from a table into kinds; UpdateState later adds the
 * times from the server, and ForgetServer removes just those. IsOpen combines both for Warp.
 * Notices from the server pass through FindWords and end in ShowNotice.
 */
#include "present/managers/cltHistoryInvasionInfo.h"

#include "base/NDate.h"
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/Contests.h"

#include <algorithm>

static int32_t FindInvasion(std::u16string_view key)
{
    // The position in this list is the kind, which also indexes the server's arrays in
    // UpdateState, so the order must stay: HICURSE is 1.
    static constexpr std::u16string_view keys[] = { u"HIIMJIN", u"HICURSE", u"HITHREE", u"HIGUN", u"HIRABBIT",
        u"HIZOMBIE" };
    const auto* const found =
        std::ranges::find_if(keys, [&](std::u16string_view each) { return EqualNoCase(each, key); });
    // -1 for a key that isn't listed.
    return found == std::end(keys) ? -1 : int32_t(found - keys);
}

cltHistoryInvasionInfo::cltHistoryInvasionInfo()
{
    Info info;
    std::u16string_view key;
    ReadSection(
        LanguagePath(u"HistoryInvasionInfoClient.ndt"), nullptr, u"HistoryInvasionInfoClient",
        [&]
        {
            // Rows with an unlisted key are skipped. Of two rows with the same key the first
            // stays, as try_emplace doesn't overwrite.
            info.kind = FindInvasion(key);
            if (info.kind >= 0)
                kinds.try_emplace(info.kind, info);
        },
        key, info.nameText, info.explanation, info.wonText, info.lostText, info.picture, info.pictureCentre);
}

void cltHistoryInvasionInfo::ForgetServer()
{
    // The table's texts and pictures stay; they are read only in the constructor.
    for (auto& [kind, info] : kinds)
    {
        info.opens = {};
        info.isPlanned = info.wasOpened = false;
    }
}

const cltHistoryInvasionInfo::Info* cltHistoryInvasionInfo::GetInfo(int32_t kind) const
{
    const auto found = kinds.find(kind);
    return found == kinds.end() ? nullptr : &found->second;
}

int32_t cltHistoryInvasionInfo::GetMinutesLeft(const Info& info) const
{
    constexpr int32_t minute = 60;
    // Both times are cut to whole minutes before subtracting. Opening at second 120, second 119
    // gives 2 - 1 = 1 and second 120 gives 0; later it goes negative.
    return int32_t(CalendarSeconds(info.opens) / minute - CalendarSeconds(pclClient->GetServerTime()) / minute);
}

bool cltHistoryInvasionInfo::IsOpen(const Info& info) const
{
    // The plan comes first, because opens and wasOpened may be left over from an earlier message.
    return info.isPlanned && (info.wasOpened || GetMinutesLeft(info) <= 0);
}

void cltHistoryInvasionInfo::UpdateState(const cltMsg& msg)
{
    const auto times = msg.Body<InvasionTimes>();
    for (auto& [kind, info] : kinds)
    {
        // A message without a valid body changes nothing.
        if (!times)
            return;
        // An invasion no longer planned keeps its old times, which IsOpen then ignores.
        info.isPlanned = times->isPlanned[kind] == 1;
        if (!info.isPlanned)
            continue;
        info.opens = times->opens[kind];
        info.wasOpened = times->isOpen[kind];
    }
}

void cltHistoryInvasionInfo::Warp(int32_t kind)
{
    constexpr int32_t notFromHere = 12;
    cltCharClient* const self = FindOwnChar();
    const Info* const info = GetInfo(kind);
    if (!self)
        return;
    // On such a map the player gets a red line and no request goes out.
    if (self->IsOnMapWithFlag())
        return ShowLine(NotifyText(notFromHere), kLineRed);
    if (info && IsOpen(*info))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_HISTORYINVASIONWARP, sizeof kind, &kind));
}

// --- Notices ---------------------------------------------------------------------------------------------------------

void cltHistoryInvasionInfo::ShowNotice(const char16_t* text, int32_t value)
{
    // Without the dialog the notice is dropped.
    if (auto* const banner = pclClient->GetOrOpenDialog<CFHistoryInvasionEventMsgDlg>())
        banner->AddMessage(text, value);
}

// The words themselves, or where they stand.
static std::u16string FindWords(std::u16string_view text, int32_t table)
{
    constexpr std::u16string_view prefix = u"textkey_";
    if (!text.starts_with(prefix))
        return std::u16string(text);
    // "textkey_15" gives text 15 of the table; a number below 1 gives an empty text.
    const auto number = int32_t(ParseInteger(text.substr(prefix.size())));
    return number < 1 ? std::u16string() : std::u16string(GetText(number, table));
}

void cltHistoryInvasionInfo::NoticeUpside(const cltMsg& msg)
{
    const auto news = msg.Body<BannerNews>();
    if (!news || !pclClient->IsInGame())
        return;
    const cltMapManager& maps = pclClient->GetMapManager();
    // Some news isn't shown to players who are on a nation's map.
    if (news->notOfNations && maps.GetAccessKind(maps.GetCurrentMapIndex()) == kAccessNation)
        return;
    ShowNotice(FindWords(news->text, news->table).c_str(), news->value);
}

void cltHistoryInvasionInfo::BossKillNotice(const cltMsg& msg)
{
    constexpr int32_t notices = 7;
    const auto news = msg.Body<BossNews>();
    if (!news || !pclClient->IsInGame())
        return;
    char16_t text[256];
    // Boss news carries no table number of its own, so its keys are looked up in table 7.
    const std::u16string words = FindWords(news->text, notices), player(news->player);
    FormatNamedText(text, words.c_str(), u"playername", player.c_str(), u"bossname", FindKindName(news->boss));
    ShowNotice(text, news->value);
}

void cltHistoryInvasionInfo::CloseDialogs()
{
    for (const WindowId id :
        { CFHistoryInvasionEventMsgDlg::kId, CFHistoryInvasionEventMsgLogDlg::kId, CFHistoryInvasionEventRankDlg::kId })
        pclClient->CloseDialog(id);
}
