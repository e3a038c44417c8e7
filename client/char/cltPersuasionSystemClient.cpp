/*
 * Runs the client's side of winning over an NPC with gifts and missions. LoadData fills tables
 * that lead from an NPC kind to a group, and from the group to its gifts, lines of talk and
 * period. RequestOpen remembers the slot of the NPC and asks the server; OnOpen then sets up the
 * window, and OnInfo and OnComplete change it while it is open. The answers name only the kind, so
 * effects and the talk target rely on the remembered slot.
 */
#include "game/char/cltPersuasionSystemClient.h"

#include "base/NDate.h"
#include "base/ReadTable.h"
#include "dialogs/mercenary/FPersuasionDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/LineColour.h"
#include "game/event/cltDailyMissionManagerClient.h"
#include "game/quest/cltMissionTable.h"
#include "game/world/cltEffectManager.h"
#include "net/GameRequest.h"
#include "net/records/Missions.h"
#include "present/cltScreenEffect.h"

#include <algorithm>

// --- Who they are ----------------------------------------------------------------------------------------------------

void cltPersuasionSystemClient::LoadData()
{
    const std::u16string path = LanguagePath(u"Mission/Persuasion.ndt");
    // These variables are shared by all the sections below. Each row overwrites them, so a
    // callback must copy what it wants to keep.
    int32_t key, value, columns[7];
    std::u16string name, start, end;
    ReadSection(
        path, nullptr, u"NpcData", [&] { groupOfKind[key] = value; }, key, value);
    // Columns 0 and 5 and the name are read to keep the places of the row but are not used.
    const auto addGroup = [&]
    {
        const Group group{ .limit = columns[1],
            .gifts = { columns[2], columns[3] },
            .times = columns[4],
            .talks = columns[6],
            .start = ParseDateTime(start),
            .end = ParseDateTime(end) };
        // A group without two valid dates is left out. Its kinds still have a group number, but
        // FindGroup gives null for them.
        if (IsDate(group.start) && IsDate(group.end))
            groups[key] = group;
    };
    ReadSection(path, nullptr, u"NPCGROUP", addGroup, key, name, columns, start, end);
    ReadSection(
        path, nullptr, u"ItemData",
        [&] {
            gifts[key] = { columns[0], columns[1] };
        },
        key, columns);
    ReadSection(
        path, nullptr, u"MissionGroup",
        [&] {
            // One key can have several lines, one for each type of mission, so they are gathered
            // in a list and not overwritten.
            talks[key].push_back({ cltMissionTable::GetMissionTypeFromName(name.c_str()), value });
        },
        key, name, value);
}

int32_t cltPersuasionSystemClient::GetGroupNumber(int32_t kind) const
{
    const auto found = groupOfKind.find(kind);
    return found == groupOfKind.end() ? -1 : found->second;
}

// Two lookups, kind to number and number to group. An unknown kind is searched as -1, which finds
// nothing as long as no group has that key.
const cltPersuasionSystemClient::Group* cltPersuasionSystemClient::FindGroup(int32_t kind) const
{
    const auto found = groups.find(GetGroupNumber(kind));
    return found == groups.end() ? nullptr : &found->second;
}

// which is 0 or 1, for the two gifts of a group. A gift missing from the table gives a default
// Gift, so callers need no null test.
cltPersuasionSystemClient::Gift cltPersuasionSystemClient::FindGift(const Group& group, int32_t which) const
{
    const auto found = gifts.find(group.gifts[which]);
    return found == gifts.end() ? Gift() : found->second;
}

std::u16string cltPersuasionSystemClient::GiftText(const Group& group, int32_t which) const
{
    constexpr int32_t gift = 6642;
    const Gift found = FindGift(group, which);
    const std::u16string& name = ItemName({ found.unique });
    return InterfaceText(gift).WithValues(name, found.count);
}

// Uses the server's time and not that of the computer. The first and the last second both belong
// to the period; a kind without a group is never in it.
bool cltPersuasionSystemClient::IsNpcInPeriod(int32_t kind) const
{
    const Group* const group = FindGroup(kind);
    const int64_t now = CalendarSeconds(pclLogic->GetServerTime());
    return group && now >= CalendarSeconds(group->start) && now <= CalendarSeconds(group->end);
}

// The count must stay below times: with times 3, counts 0, 1 and 2 pass and 3 does not.
bool cltPersuasionSystemClient::IsBelowLimit(int32_t kind, int32_t count) const
{
    const Group* const group = FindGroup(kind);
    return group && count < group->times;
}

// --- The talk --------------------------------------------------------------------------------------------------------

bool cltPersuasionSystemClient::RequestOpen(CharSlot charSlot, int32_t kind)
{
    const cltCharClient* const npc = FindCharacter(charSlot);
    if (!npc || !npc->HasKindFlag(KindFlag::PERSUASION) || GetGroupNumber(kind) < 0)
        return false;
    // Set before sending, because OnOpen and PlayOnNpc use it and the request itself carries only
    // the kind.
    npcSlot = charSlot;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSUASION_OPEN, sizeof kind, &kind));
    return true;
}

// The first two results only show a line and open no window. The others open it, and only kTalks
// goes on to gifts and missions. A message that is too short for its record or names a kind
// without a group is dropped.
void cltPersuasionSystemClient::OnOpen(const cltMsg& msg)
{
    constexpr int32_t comeLater = 3366, hasEnough = 3365, refuses = 2967, minute = 60;
    const auto news = msg.Body<PersuasionTalk>();
    const Group* const group = news ? FindGroup(news->kind) : nullptr;
    if (!group)
        return;
    // 125 seconds are shown as 2 minutes and 5 seconds.
    if (news->result == PersuasionTalk::kComeLater)
        return ShowLine(
            NotifyText(comeLater).WithValues(int32_t(news->seconds) / minute, int32_t(news->seconds) % minute));
    if (news->result == PersuasionTalk::kHasEnough)
        return ShowLine(NotifyText(hasEnough).Get());
    auto* const window = pclClient->GetOrOpenDialog<FPersuasionDlg>();
    if (!window)
        return;
    const bool talks = news->result == PersuasionTalk::kTalks;
    // Displeasure that has reached the group's limit leads to the mission page; below it, gifts
    // can still be given. OnInfo uses the same rule, so change both together.
    window->SetPage(!talks                              ? FPersuasionDlg::kGreeting
                    : news->displeasure >= group->limit ? FPersuasionDlg::kMission
                                                        : FPersuasionDlg::kGifts);
    window->OpenWith(news->kind, news->pleasure, news->displeasure);
    window->OfferStart(news->result == PersuasionTalk::kMayBegin);
    if (news->result == PersuasionTalk::kRefuses)
        window->SetTalk(NpcText(refuses).Get());
    pclClient->SetTalkTarget(npcSlot);
    if (!talks)
        return;
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(FPersuasionDlg::kId);
    pclClient->GetScreenEffect().SetNpcTalkMode(true, news->kind);
    window->SetGiftTexts(GiftText(*group, 0), GiftText(*group, 1));
    // this-> is needed because the local bool of the same name hides the member. If the group has
    // no line for this mission, the window keeps its text.
    if (const auto lines = this->talks.find(group->talks); lines != this->talks.end())
        if (const auto line = std::ranges::find(lines->second, news->mission, &Talk::mission);
            line != lines->second.end())
            window->SetTalk(NpcText(line->text).Get());
}

void cltPersuasionSystemClient::OnInfo(const cltMsg& msg)
{
    constexpr int32_t missing = 154;
    const auto mood = msg.Body<PersuasionMood>();
    const Group* const group = mood ? FindGroup(mood->kind) : nullptr;
    // Takes the window only if it is open. Unlike OnOpen, a change of mood must not bring back a
    // window the player has closed.
    auto* const window = FindOpenDialog<FPersuasionDlg>();
    if (!group)
        return;
    // Comes before the test of the window, so the player is told of the missing gift even with the
    // window closed. The name is that of the group's first gift.
    if (mood->code == PersuasionMood::kNoGift)
        ShowLine(NotifyText(missing).With(u"itemname", ItemName({ FindGift(*group, 0).unique })));
    if (mood->code != PersuasionMood::kChanged || !window)
        return;
    window->SetPage(mood->displeasure >= group->limit ? FPersuasionDlg::kMission : FPersuasionDlg::kGifts);
    window->AnimateTo(mood->pleasure, mood->displeasure);
}

// Only the value 1 counts as won; any other value, or a closed window, changes nothing.
void cltPersuasionSystemClient::OnComplete(const cltMsg& msg)
{
    const auto isWon = msg.Body<int32_t>();
    auto* const window = FindOpenDialog<FPersuasionDlg>();
    if (isWon && *isWon == 1 && window)
        window->SetCleared();
}

void cltPersuasionSystemClient::OnNpcData(const cltMsg& msg)
{
    const auto npc = msg.Body<PersuasionNpc>();
    if (!npc)
        return;
    // Must come first, since IsNpcInPeriod below compares with the server time set here.
    pclLogic->SetServerTime(npc->now);
    if (auto* const window = pclClient->GetOrOpenDialog<FMissionShortCutDlg>())
        window->SetPersuasionNpc(*npc, IsNpcInPeriod(npc->kind));
}

// --- What he wants done ----------------------------------------------------------------------------------------------

void cltPersuasionSystemClient::PlayOnNpc(const char16_t* effect, int32_t sound) const
{
    const cltCharClient* const npc = FindCharacter(npcSlot);
    if (!npc)
        return;
    pclClient->GetEffectManager().PlayEffect(npc->GetChar3DKey(), GetEffectIndex(effect), true);
    pclClient->QueueEffectSound(int16_t(sound));
}

void cltPersuasionSystemClient::OnMissionEvent(int32_t operation, int32_t, int32_t id, const MissionProgress*, int32_t)
{
    constexpr int32_t begins = 4783, done = 4784, thanks = 3400;
    const MissionStart* const start = pclClient->GetMission().FindStartRow(id);
    // The start row's value is read as an NPC kind, so missions from people without a persuasion
    // group get no effect here.
    if (operation == kMissionBegins && start && GetGroupNumber(start->value) >= 0)
        PlayOnNpc(u"EFT_MISSION_START_NPC", begins);
    else if (operation == kMissionDone)
    {
        PlayOnNpc(u"EFT_MISSION_CLEAR_NPC", done);
        // Shown even when PlayOnNpc found nobody.
        ShowLine(NotifyText(thanks).Get());
    }
    else if (operation == kMissionGoesOn)
        RefreshDialog<FPersuasionDlg>();
}
