/*
 * Keeps the player's missions by id and turns them into menu notices, list rows and lines of
 * progress. News comes in through OnDailyMission, which updates the map first, because the texts
 * and the list are built from what is stored there. It then hands the event to the IMission
 * registered for the way the mission starts. The request and check methods go the other way: they
 * compare the stored progress with what the player has or did and send a message, but leave the
 * map as it is until the next news.
 */
#include "game/event/cltDailyMissionManagerClient.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/event/EventCharRecord.h"
#include "game/event/cltEventCharManager.h"
#include "game/quest/IMission.h"
#include "game/quest/cltMissionTable.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/Missions.h"

#include <algorithm>

// --- What becomes of them --------------------------------------------------------------------------------------------

void cltDailyMissionManagerClient::OnDailyMission(int32_t operation, int32_t id, const MissionProgress& progress)
{
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftMissionButton, true);
    // Storing comes before everything that reads the map, such as GetProgressText below. A mission
    // that ends is stored and erased at once, so an end for an unknown id does no harm and Find
    // gives null for it afterwards.
    missions[id] = progress;
    if (operation == kMissionEnds)
        missions.erase(id);
    // A mission whose start kind has no system stays in the map, but gets no line, no new list and
    // no event from here.
    IMission* const system = FindSystem(id);
    if (!system)
        return;
    // A mission that goes on with a count of 0 stays quiet; the line appears from the first step
    // on.
    if (operation == kMissionGoesOn && progress.current)
        ShowLine(GetProgressText(id));
    RefreshList();
    // The caller's record is passed on, not the stored one, which is already gone if the mission
    // has ended.
    system->OnMissionEvent(operation, 0, id, &progress, 0);
}

// Takes two steps: the mission table gives the start kind of the id, and that kind is the key in
// systems. Callers must expect null for a kind nobody registered.
IMission* cltDailyMissionManagerClient::FindSystem(int32_t id) const
{
    const auto found = systems.find(pclClient->GetMission().GetStartKind(id));
    return found == systems.end() ? nullptr : found->second;
}

// Builds the whole list anew from the map, so a changed, new or erased mission needs no handling
// of its own. Without the window nothing is built.
void cltDailyMissionManagerClient::RefreshList() const
{
    auto* const window = pclClient->GetOrOpenDialog<FMissionShortCutDlg>();
    if (!window)
        return;
    std::vector<SpecialMission> list;
    for (const auto& [id, progress] : missions)
    {
        // The table may have no row for an id, hence the test for null. For a mission started by a
        // person, the row's value is the kind that gives that person's name; other starters are
        // left out.
        const MissionStart* const start = pclClient->GetMission().FindStartRow(id);
        if (start && start->starter == MissionStart::kPerson && progress.state != MissionProgress::kRemoved)
            list.push_back({ FindKindName(start->value), GetName(id), GetProgressText(id) });
    }
    window->SetSpecialMissions(std::move(list));
}

int32_t cltDailyMissionManagerClient::FindMissionId(int32_t starter, int32_t value) const
{
    return pclClient->GetMission().FindStartIndex(starter, value);
}

// The pointer leads into the map. Don't keep it beyond the next OnDailyMission, which may
// overwrite or erase the entry.
const MissionProgress* cltDailyMissionManagerClient::Find(int32_t id) const
{
    const auto found = missions.find(id);
    return found == missions.end() ? nullptr : &found->second;
}

// --- What the player does --------------------------------------------------------------------------------------------

void cltDailyMissionManagerClient::RequestHandIn(int32_t id)
{
    constexpr int32_t craft = 30, missing = 154;
    const MissionProgress* const mission = Find(id);
    if (!mission)
        return;
    // Kind 30 is checked here before anything is sent: with 3 of 5 items in the squad the player
    // reads which item is missing and no request goes out. A target of 0 names no item, so the
    // count is skipped.
    if (mission->kind == craft && mission->target && CountInSquad(mission->target) < mission->required)
        return ShowLine(NotifyText(missing).With(u"itemname", ItemName({ mission->target })));
    // The system is looked up just to see that there is one; the message itself needs no more than
    // the id. The mission stays in the map until news of it arrives.
    if (FindSystem(id))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_DAILYMISSION, MissionRequest{ .id = id, .operation = kMissionDone }));
}

void cltDailyMissionManagerClient::CheckAnswer(int32_t id, const char16_t* text)
{
    constexpr int32_t wrong = 1160;
    const MissionProgress* const mission = Find(id);
    // For a quiz the target is the key of the expected text. A wrong answer and an unknown mission
    // get the same notice, and neither sends a message.
    if (!mission || !cltMissionTable::IsQuizTextEqual(mission->target, text))
        return ShowLine(NotifyText(wrong).Get());
    // The kind of the check keeps its default here, while CheckWill sends 1 and CheckSummon sends
    // 2.
    MissionAnswer answer{ .check = { .id = id } };
    answer.text = text;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_DAILYMISSION_CLIENTCHECK, answer));
}

void cltDailyMissionManagerClient::CheckWill()
{
    constexpr int32_t will = 56, needed = 10, notYet = 3364;
    const cltCharClient* const self = FindOwnChar();
    // Each mission of kind 56 gets its own notice or its own message. Without an own character the
    // loop does nothing.
    for (const auto& [id, progress] : missions)
        if (self && progress.kind == will)
        {
            if (self->HasElapsedPercent(needed))
                ShowLine(NotifyText(notYet).Get());
            else
                pclClient->SendMsg(
                    cltMsg(GAMEMSG_REQUEST_DAILYMISSION_CLIENTCHECK, MissionCheck{ .id = id, .kind = 1 }));
        }
}

void cltDailyMissionManagerClient::CheckSummon(int32_t number)
{
    constexpr int32_t summon = 57;
    // For kind 57 the target is the same key that NameOfTarget looks up in the event character
    // table, so number must be such a key too.
    for (const auto& [id, progress] : missions)
        if (progress.kind == summon && progress.target == number)
            pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_DAILYMISSION_CLIENTCHECK, MissionCheck{ .id = id, .kind = 2 }));
}

// --- What is shown ---------------------------------------------------------------------------------------------------

std::u16string cltDailyMissionManagerClient::GetName(int32_t id) const
{
    // An unknown id gives an empty text instead of a failure, as in GetDescription.
    return Find(id) ? InterfaceText(Find(id)->nameId).Get() : u"";
}

std::u16string cltDailyMissionManagerClient::GetDescription(int32_t id) const
{
    return Find(id) ? NpcText(Find(id)->descriptionId).Get() : u"";
}

namespace
{
    // Tells GetProgressText which values to hand to the text. A row's form must fit the
    // placeholders of its text, or the counts land in the wrong place.
    enum Form : uint8_t
    {
        kCounts,      // the text takes how many of how many
        kNamedCounts, // … after the target's name
        kBehind,      // they follow the text
    };
    // One row for a mission kind. The form defaults to plain counts, so a row names one only when
    // it differs.
    struct KindText
    {
        int32_t kind;
        TextId text;
        Form form = kCounts;
    };
    // Searched by kind, so the order of rows is free and gaps are allowed. Kinds 15, 41, 49, 51
    // and 52 have no row and get the general line; 56 is missing because GetProgressText answers
    // it before it looks here.
    constexpr KindText kTexts[] = { { 1, InterfaceText(6381) }, { 2, InterfaceText(6033), kNamedCounts },
        { 3, InterfaceText(6029), kNamedCounts }, { 4, QuestText(320) }, { 5, QuestText(321) },
        { 6, InterfaceText(6382) }, { 7, InterfaceText(6383) }, { 8, QuestText(322) }, { 9, QuestText(323) },
        { 10, QuestText(324) }, { 11, QuestText(325) }, { 12, QuestText(345) }, { 13, QuestText(326) },
        { 14, InterfaceText(6384) }, { 16, InterfaceText(6385) }, { 17, QuestText(327) }, { 18, QuestText(329) },
        { 19, QuestText(330) }, { 20, InterfaceText(6390) }, { 21, QuestText(331) }, { 22, QuestText(322) },
        { 23, ToolTipText(427), kBehind }, { 24, ToolTipText(428), kBehind }, { 25, ToolTipText(429), kBehind },
        { 26, ToolTipText(430), kBehind }, { 27, InterfaceText(6386) }, { 28, ToolTipText(432), kBehind },
        { 29, InterfaceText(6031), kNamedCounts }, { 30, QuestText(343), kNamedCounts },
        { 31, ToolTipText(435), kBehind }, { 32, QuestText(334) }, { 33, QuestText(333) }, { 34, QuestText(335) },
        { 35, QuestText(341) }, { 36, QuestText(346) }, { 37, QuestText(336) }, { 38, InterfaceText(6388) },
        { 39, InterfaceText(6389) }, { 40, QuestText(337) }, { 42, ToolTipText(442), kBehind },
        { 43, ToolTipText(438), kBehind }, { 44, ToolTipText(446), kBehind }, { 45, ToolTipText(443), kBehind },
        { 46, ToolTipText(440), kBehind }, { 47, ToolTipText(439), kBehind }, { 48, InterfaceText(3188), kBehind },
        { 50, QuestText(340) }, { 53, InterfaceText(6030), kNamedCounts }, { 54, QuestText(349) },
        { 55, QuestText(338), kNamedCounts }, { 57, InterfaceText(6033), kNamedCounts }, { 58, QuestText(348) } };

    // Any will do: a text without the name.
    constexpr KindText kAnyTarget[] = { { 2, InterfaceText(6034) }, { 29, InterfaceText(6032) },
        { 30, QuestText(344) } };

    // The target is a different key for each kind: a character kind, a quest's unique, a village,
    // an event character or an item. It is called for rows with kNamedCounts, so the default case
    // serves kinds 3, 30 and 53.
    std::u16string NameOfTarget(const MissionProgress& mission)
    {
        // A string must not be built from a null pointer, so a missing title or map name becomes
        // an empty one.
        const auto text = [](const char16_t* name) { return std::u16string(name ? name : u""); };
        switch (mission.kind)
        {
            case 2: return FindKindName(mission.target);
            case 29: // one of the quest's steps
            {
                const cltQuestManagerOld& quests = pclClient->GetQuestManager();
                return text(quests.GetQuestTitle(quests.FindQuestOfUnique(mission.target)));
            }
            case 55:
                return text(
                    pclClient->GetMapManager().GetMapName(pclClient->GetMapManager().FindMapByVillage(mission.target)));
            case 57:
            {
                const EventCharRecord* const record = pclLogic->GetEventCharTable().GetEventChar(mission.target);
                return record ? FindKindName(record->captain) : u"";
            }
            default: return ItemName({ mission.target });
        }
    }
}

std::u16string cltDailyMissionManagerClient::GetProgressText(int32_t id) const
{
    constexpr int32_t complete = 6667, will = 56, percent = 10;
    const MissionProgress* const mission = Find(id);
    if (!mission)
        return {};
    const int32_t current = mission->current, required = mission->required;
    // Completion comes first and hides the counts, whatever the kind.
    if (mission->state == MissionProgress::kCompleted)
        return InterfaceText(complete).Get();
    // This text takes three values, the percentage before the counts, which none of the forms
    // below can supply.
    if (mission->kind == will)
        return QuestText(339).WithValues(percent, current, required);
    const auto any = std::ranges::find(kAnyTarget, mission->kind, &KindText::kind);
    // Must come before the table, where kinds 2, 29 and 30 have a row as well, but one that would
    // ask for the name of a target below 1.
    if (any != std::end(kAnyTarget) && mission->target < 1)
        return any->text.WithValues(current, required);
    const auto line = std::ranges::find(kTexts, mission->kind, &KindText::kind);
    // The general line begins with the mission's number and ends in [2/5] for 2 of 5.
    if (line == std::end(kTexts)) // repairs, the diary and a few more have no text of their own
        return Words(u"%d없엉[%d/%d]").WithValues(mission->number, current, required);
    if (line->form == kNamedCounts)
        return line->text.WithValues(NameOfTarget(*mission), current, required);
    constexpr int32_t inBrackets = 48;
    // Kind 48 is also marked kBehind, so it has to be caught before that form: it reads [2/5]
    // where the others read (2/5).
    if (mission->kind == inBrackets)
        return Format(u"%s [%d/%d]", line->text.Get(), current, required);
    return line->form == kBehind ? Format(u"%s (%d/%d)", line->text.Get(), current, required)
                                 : line->text.WithValues(current, required);
}
