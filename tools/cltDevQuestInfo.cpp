/*
 * Shows a character's quest steps and sends requests to pass or reset them. Opening fills the list
 * of givers from the quest manager and asks the server for the character's progress. The answer
 * comes in pages that are gathered in progress, and ListSteps joins them with the quest's own
 * steps and texts. The choices narrow down from giver to quest to step, so a change in one refills
 * those below it. The buttons change nothing here: the list follows when the server sends an
 * update.
 */
#include "tools/cltDevQuestInfo.h"

#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/quest/QuestMessages.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GameMaster.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <set>

const PlannedLayout& cltDevQuestInfo::Layout() const
{
    using D = cltDevQuestInfo;
    static constexpr const char16_t* changes[] = { u"Quest Pass", u"Quest Init", u"Quest Type All Pass",
        u"Quest Type All Init", u"Quest All Pass", u"Quest All Init" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::character>(2445, u"Character Unique", kDigits, Enter<&D::Request>),
        Unnamed<CDUIButton>(2093, u"Set", Click<&D::Request>),
        Bind<&D::givers>(2316, u"Quest NPC List", Change<&D::ChooseGiver>),
        Bind<&D::quests>(2425, u"Quest Type", Change<&D::ListSteps>),
        Bind<&D::steps>(2202, u""),
        Unnamed<CDUIButton>(2446, u"%s", Each(changes), Click<&D::ChangeQuests>),
        Bind<&D::wantedStep>(1605, u"Quest Unique", kDigits, Enter<&D::FindStep>),
        Unnamed<CDUIButton>(2467, u"FindQuestUnique", Click<&D::FindStep>),
        Unnamed<CDUIButton>(2, u"닫기", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2445, 130, 34, 90 },
        { 2093, 226, 34, 60 },
        { 2316, 130, 60, 220 },
        { 2425, 130, 86, 220 },
        { 2202, 10, 114, 340, 240 },
        { 2446, 360, 114, 150 },
        { 1605, 130, 362, 90 },
        { 2467, 226, 362, 124 },
        { 2, 430, 362, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Quest Information", { 520, 392 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevQuestInfo, cltDevQuestInfo::kId);

void cltDevQuestInfo::OnOpen()
{
    // Progress from an earlier opening may be another character's, so it goes before anything is
    // listed.
    progress = {};
    givers->RemoveAllItems();
    // Several quests can share a giver. The set leaves one of each, in ascending order, and quests
    // without a giver above 0 are passed over.
    std::set<int32_t> kinds;
    for (int32_t quest = 1; quest < cltQuestManagerOld::kQuests; quest++)
        if (const int32_t kind = pclLogic->GetQuestManager().FindListedQuest(quest); kind > 0)
            kinds.insert(kind);
    for (const int32_t kind : kinds)
        givers->AddTextItem(FindKindName(kind), kind);
    // This lists quests and steps at once, with empty progress; the server's answer fills in the
    // marks later.
    ChooseGiver();
    Request();
}

int32_t cltDevQuestInfo::GetCharacter() const
{
    const cltCharClient* const self = FindOwnChar();
    // A typed number wins over the own character. The result is 0 when the box is empty and there
    // is no own character, and Request then sends nothing.
    return character->GetLength() ? NumberIn(*character) : self ? self->GetCharUnique().value : 0;
}

int32_t cltDevQuestInfo::GetQuest() const { return int32_t(ChosenValue(*quests)); }

void cltDevQuestInfo::Request()
{
    if (const int32_t wanted = GetCharacter())
        Send(QuestInfoRequest{ wanted });
}

// --- What the server answers -----------------------------------------------------------------------------------------

void cltDevQuestInfo::ApplyQuestInfo(const cltMsg& msg)
{
    const auto page = msg.Body<PersonQuestPage>();
    // Pages that arrive after the window was closed are dropped, as are those that start outside
    // the range of quests.
    if (!IsVisible() || !page || page->start < 0 || page->start >= PersonQuestProgress::kQuests)
        return;
    // The first page empties the list, so that old marks are not on show while the rest arrives.
    if (page->start == 0)
        steps->RemoveAllItems();
    // The last page can reach past the final quest; GetEntry gives null there and the entry is
    // skipped.
    for (int32_t i = 0; i < PersonQuestPage::kEntries; i++)
        if (QuestProgressEntry* const entry = progress.GetEntry(page->start + i))
            *entry = page->entries[i];
    // Listing waits for the last page, since the chosen quest may be in any of them.
    if (page->isLast)
        ListSteps();
}
DIALOG_READS(GAMEMSG_RESPONSE_GETQUESTINFO, cltDevQuestInfo, ApplyQuestInfo);

void cltDevQuestInfo::ApplyQuestTypeInfo(const cltMsg& msg)
{
    const auto update = msg.Body<QuestUpdate>();
    // An update concerns one quest, so one entry is replaced and the rest of the progress stays.
    QuestProgressEntry* const entry = IsVisible() && update ? progress.GetEntry(update->quest) : nullptr;
    if (!entry)
        return;
    *entry = update->entry;
    ListSteps();
}
DIALOG_READS(GAMEMSG_RESPONSE_GETQUESTTYPEINFO, cltDevQuestInfo, ApplyQuestTypeInfo);

// --- Lists -----------------------------------------------------------------------------------------------------------

void cltDevQuestInfo::ChooseGiver()
{
    quests->RemoveAllItems();
    const cltQuestManagerOld& manager = pclLogic->GetQuestManager();
    for (const int32_t quest : manager.GetNPCQuestList(int32_t(ChosenValue(*givers, 0))))
        quests->AddTextItem(manager.GetQuestTitle(quest), quest);
    ListSteps();
}

void cltDevQuestInfo::ListSteps()
{
    // The chosen step is remembered by its number, because the rows are built anew. It is selected
    // again below if the quest still has it.
    const int32_t chosen = int32_t(ChosenValue(*steps));
    steps->RemoveAllItems();
    const cltQuestRecord* const quest = pclLogic->GetQuestManager().GetQuestInfo(GetQuest());
    const QuestProgressEntry* const entry = progress.GetEntry(GetQuest());
    // Without a quest or its progress the loop does not run and the list stays empty.
    for (int32_t slot = 0; quest && entry && slot < cltQuestRecord::kSteps; slot++)
    {
        const int32_t step = quest->GetStep(slot);
        const cltQuestStepText* const text = quest->GetStepText(slot);
        if (!step || !text)
            continue;
        // Being under way takes both: the entry names this step as the current one, and its stage
        // has got that far.
        const bool underWay = entry->currentStep == step && entry->stage >= QuestProgressEntry::UnderWay;
        // Bit n of doneSteps stands for slot n, not for the step's number. With doneSteps 5, slots
        // 0 and 2 get (O); slot 1 gets the arrow if it is under way, otherwise (X).
        AddRow(*steps,
            Format(entry->doneSteps >> slot & 1 ? u"(O)%d.%s"
                   : underWay                   ? u"(→)%d.%s"
                                                : u"(X)%d %s",
                step, text->title.GetText()),
            step);
        if (step == chosen)
            steps->SetSelectedIndex(steps->GetCount() - 1);
    }
}

void cltDevQuestInfo::FindStep()
{
    const cltQuestManagerOld& manager = pclLogic->GetQuestManager();
    const int32_t step = NumberIn(*wantedStep);
    // An empty box reads as 0, which is turned into -1 here without asking the manager.
    const int32_t quest = step > 0 ? manager.FindQuestOfUnique(step) : -1;
    if (quest < 0)
        return;
    // The order matters: ChooseGiver fills the quests of this giver, and only then can the quest
    // be selected among them. ListSteps follows because ChooseGiver listed the steps before that
    // selection.
    SelectByValue(*givers, manager.FindListedQuest(quest));
    ChooseGiver();
    SelectByValue(*quests, quest);
    ListSteps();
}

void cltDevQuestInfo::ChangeQuests(int32_t button)
{
    // The order is that of the captions in Layout, since the button's place is the index into both
    // tables.
    static constexpr uint16_t requests[] = { GAMEMSG_REQUEST_QUESTPASS, GAMEMSG_REQUEST_QUESTINIT,
        GAMEMSG_REQUEST_QUESTTYPEALLPASS, GAMEMSG_REQUSET_QUESTTYPEALLINIT, GAMEMSG_REQUEST_QUESTALLPASS,
        GAMEMSG_REQUSET_QUESTALLINIT };
    const int32_t wanted = GetCharacter(), step = int32_t(ChosenValue(*steps));
    constexpr int32_t ofQuest = 2, ofAll = 4; // from here on
    if (wanted < 1)
        return;
    // Buttons 4 and 5 need just a character. Buttons 2 and 3 send the quest's number, 0 and 1 the
    // step's, and those two need a chosen step as well. Button 3, for example, sends the chosen
    // quest with GAMEMSG_REQUSET_QUESTTYPEALLINIT.
    if (button >= ofAll)
        Send(requests[button], AllQuestsRequest{ wanted });
    else if (GetQuest() >= 0 && (button >= ofQuest || step > 0))
        Send(requests[button], QuestChangeRequest{ wanted, button >= ofQuest ? GetQuest() : step });
}
