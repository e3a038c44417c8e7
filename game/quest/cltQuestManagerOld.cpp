/*
 * Holds the quest records and answers questions about quests, steps and form names once Init has
 * read the data files. A quest's number is its index in the record list; a step number goes
 * through an index to a quest and a slot there. Lookups that find nothing answer with null, -1, 0
 * or another neutral value, so callers can pass unchecked numbers and chain one lookup into the
 * next. The form list is kept beside the records and supplies names and the condition on a
 * character's kind. Init has to run before the lookups, because its loaders build on each other's
 * results.
 */
#include "game/quest/cltQuestManagerOld.h"

#include "base/NTextManager.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/dungeon/MiddleRewardRegistry.h"
#include "game/quest/OtherFormName.h"
#include "game/quest/QuestAlarmManager.h"
#include "platform/Prompt.h"

cltQuestManagerOld& Quests() { return pclLogic->GetQuestManager(); }

// The list file is expanded in place: QUEST_FORM(5, Abc) would become { 5, u"Abc" }, since the
// empty u"" joins the stringized name and makes it UTF-16. The names are literals, so the pointers
// stay valid for the whole run.
cltQuestManagerOld::cltQuestManagerOld()
    : quests(kQuests),
      forms{
#define QUEST_FORM(number, name) QuestForm{ number, u"" #name },
#include "game/quest/QuestForms.inc"
#undef QUEST_FORM
      },
      alarms(std::make_unique<QuestAlarmManager>()), middleRewards(std::make_unique<MiddleRewardRegistry>())
{
}

// Defined here because the unique_ptr members need the complete types, which the header only
// declares.
cltQuestManagerOld::~cltQuestManagerOld() = default;

void cltQuestManagerOld::Init()
{
    {
        NTextManager texts; // needed no longer once the quests have theirs
        texts.Load(Format(u"LANG/%s/TextMgr/TextMgr_Quest_%s.ntx", GetTextLanguage(), GetTextLanguage()));
        if (texts.HasKeylessText())
            platform::ShowPrompt({}, u"NTextManagerA overflow buffer []");
        // Types come first: they empty each record and fill in its step numbers, which
        // LoadNewQuestInfo then walks slot by slot.
        LoadNewQuestType(texts);
        LoadNewQuestInfo(texts);
    }
    initInfo.LoadData(*this);
    oneDayQuests.LoadData(*this);
    LoadQuestTypeInfo();
    LoadNPCGreetings();
    // Limits blank form names, by which LoadQuestTypeInfo finds its quests, so they follow it.
    // They also remove and replace steps, so the index is built after them.
    ApplyQuestLimits();
    BuildStepIndex();
    alarms->LoadQuestAlarmInfo(*this);
}

// A step that two quests name belongs to the first.
void cltQuestManagerOld::BuildStepIndex()
{
    steps.clear();
    for (int32_t quest = 0; quest < kQuests; ++quest)
        for (int32_t slot = 0; slot < cltQuestRecord::kSteps; ++slot)
            if (const int32_t step = quests[quest].GetStep(slot); step > 0)
                steps.try_emplace(step, StepPlace{ quest, slot });
}

const char16_t* cltQuestManagerOld::GetQuestTitle(int32_t quest) const
{
    const cltQuestRecord* record = GetQuestInfo(quest);
    return record ? record->GetTitle() : nullptr;
}

const char16_t* cltQuestManagerOld::GetGoodbyeText(int32_t quest) const
{
    // The cast turns a negative number into a huge one, so one comparison covers both ends. Unlike
    // GetQuestInfo this lets 0 through to the unused first record.
    return uint32_t(quest) < kQuests ? quests[quest].goodbye.GetText() : nullptr;
}

int32_t cltQuestManagerOld::GetFormType(int32_t quest) const
{
    const cltQuestRecord* record = GetQuestInfo(quest);
    return record ? record->formType : cltQuestRecord::kSingle;
}

bool cltQuestManagerOld::GetFormLocation(int32_t quest, QuestLocation& out) const
{
    const cltQuestRecord* record = GetQuestInfo(quest);
    if (record)
        out = record->location;
    return record;
}

int32_t cltQuestManagerOld::GetNPCGreeting(int32_t kind) const
{
    for (const auto& [greeter, text] : greetings)
        if (greeter == kind)
            return text;
    return -1;
}

const cltQuestStepInfo* cltQuestManagerOld::FindQuestByKey(int32_t step) const
{
    const auto found = steps.find(step);
    return found == steps.end() ? nullptr : quests[found->second.quest].GetStepInfo(found->second.slot);
}

int32_t cltQuestManagerOld::FindQuestOfUnique(int32_t step) const
{
    const auto found = steps.find(step);
    return found == steps.end() ? -1 : found->second.quest;
}

const cltQuestStepText* cltQuestManagerOld::GetQuestSubRecord(int32_t step, int32_t quest) const
{
    // The slot is sought in the given quest and not through the index, so a step that two quests
    // name can be read from either.
    const cltQuestRecord* record = GetQuestInfo(quest);
    return record ? record->GetStepText(record->FindStep(step)) : nullptr;
}

int32_t cltQuestManagerOld::GetStepUnique(int32_t quest, int32_t slot) const
{
    return uint32_t(quest) < kQuests ? quests[quest].GetStep(slot) : 0;
}

int32_t cltQuestManagerOld::FindStepIndex(int32_t quest, int32_t step) const
{
    if (quest == 0)
        return 0;
    const cltQuestRecord* record = GetQuestInfo(quest);
    return record ? record->FindStep(step) : -1;
}

const char16_t* cltQuestManagerOld::GetStepScript(int32_t step, int32_t stage) const
{
    const cltQuestStepText* text = GetQuestSubRecord(step, FindQuestOfUnique(step));
    if (!text)
        return nullptr;
    // Any stage other than 40 or 20 falls back to the greeting.
    const QuestConversation& talk = stage == kComplete   ? text->complete
                                    : stage == kUnderWay ? text->middle
                                                         : text->greeting;
    return talk.GetLine(0);
}

int32_t cltQuestManagerOld::FindQuestNumberByForm(const char16_t* name) const
{
    // Switched-off forms have an empty name and are passed over; a null or empty argument matches
    // nothing.
    for (const QuestForm& form : forms)
        if (name && *name && *form.name &&
            (EqualNoCase(form.name, std::u16string_view(name)) || EqualNoCase(OtherFormName(form.name), name)))
            return form.quest;
    return -1;
}

static const QuestForm* FindForm(const std::vector<QuestForm>& forms, int32_t quest)
{
    for (const QuestForm& form : forms)
        if (form.quest == quest)
            return &form;
    return nullptr;
}

const char16_t* cltQuestManagerOld::GetFormNameOfQuest(int32_t quest) const
{
    const QuestForm* form = FindForm(forms, quest);
    return form ? form->name : nullptr;
}

bool cltQuestManagerOld::IsKindAllowedForQuest(int32_t quest, int32_t kind, bool jumping) const
{
    const QuestForm* form = FindForm(forms, quest);
    // The numbers are the one-based places in ParseKindCondition's key list, so both must change
    // together: KZ stands third there and gives case 3. A quest without a form gets 0 and is
    // refused.
    switch (form ? form->kindCondition : 0)
    {
        case 1: return true;
        case 2: return IsPromotedHeroKind(kind);
        case 3: return IsKestroKind(kind);
        case 4: return IsKestroSwordKind(kind);
        case 5: return IsKestroStaffKind(kind);
        case 6: return IsKestroWhipKind(kind);
        case 7: return IsSuperHeroBowKind(kind);
        case 8: return jumping;
        default: return false;
    }
}
