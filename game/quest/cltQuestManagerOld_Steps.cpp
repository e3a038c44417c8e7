// Reads the steps of each quest: whom they are for, what they ask, what they give, what is said.
#include "base/NTextManager.h"
#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "game/battle/MagicIndex.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/common/ClassTypes.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/community/cltCorpsManager.h"
#include "game/dungeon/MiddleRewardRegistry.h"
#include "game/quest/OtherFormName.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/QuestKeywords.h"
#include "game/quest/QuestLoading.h"
#include "game/quest/cltQuestManagerOld.h"

#include <algorithm>
#include <limits>

// --- What a step asks ------------------------------------------------------------------------------------------------

struct StepKeyword
{
    // Compared exactly, letter case included.
    std::u16string_view key;
    int32_t value;
};

// The value is written only on a match, so callers may pass a field that already holds something.
static bool FindKeyword(std::span<const StepKeyword> keywords, std::u16string_view key, int32_t& value)
{
    const auto found = std::ranges::find(keywords, key, &StepKeyword::key);
    if (found == keywords.end())
        return false;
    value = found->value;
    return true;
}

// The row's two texts mean something else for each kind. False refuses the row.
static bool SetConditionValues(
    QuestClearCondition& condition, const char16_t* what, const char16_t* count, const NTextManager& texts)
{
    using enum QuestCondition;
    static constexpr StepKeyword slots[] = { { u"ARMOR", 3 }, { u"WEAPON", 0 }, { u"HELMET", 2 }, { u"PANTS", 4 },
        { u"BOOTS", 6 }, { u"RING", 11 } };
    static constexpr StepKeyword views[] = { { u"BASIC", 0 }, { u"POS", 1 }, { u"ITEM", 2 } };
    // Added to the grades read from the file, so 3 is stored as 8. The tests for more than 5 below
    // therefore demand a grade of at least 1 in the file.
    constexpr int32_t plainGrade = 5; // grades are told without it
    const cltKindInfoSet& kinds = pclLogic->GetKindInfoSet();

    // Both texts are first taken as numbers. The cases below overwrite the ones that are really
    // names or words, and refuse what cannot be used.
    condition.value = int32_t(ParseInteger(what));
    // Capped so that adding the plain grade cannot overflow: at most 2147483642 + 5 = 2147483647.
    condition.target =
        int32_t(std::min<int64_t>(ParseInteger(count), std::numeric_limits<int32_t>::max() - plainGrade));
    switch (QuestCondition(condition.kind))
    {
        case SELLMARKET:
        case BUYMARKET: return condition.value >= 1;
        case KILLMON:
        case OPENSOLDETAILINFO:
        case QUESTINFO:
        case GONPC:
        case GONPCNRETURN:
        case BATTLEMON:
        // The first text is a character's code here; an index below 1 refuses the row.
        case RESQUE: condition.value = kinds.FindKindIndexByWideCode(what); return condition.value >= 1;
        case USEITEM:
        case USEITEMINBATTLE:
        case ITEM:
        case MAKEITEM:
        case SELLFIXEDPRICENPCCOUNT:
        case SELLCURPRICENPCCOUNT:
        case BUYHOSPITAL:
        // The first text must be the number of a known item. The count is taken as it stands,
        // whereas DISSOLVE also demands one above 0.
        case READITEM: return FindItemInfo({ condition.value });
        case DISSOLVE: return condition.target > 0 && FindItemInfo({ condition.value });
        case ENCHANTITEM2:
            condition.target += plainGrade;
            return condition.target > plainGrade && FindItemInfo({ condition.value });
        case ITEMSTRENGTHEN: condition.target += plainGrade; return condition.target > plainGrade;
        // No particular item is meant, so the first text is dropped and the grade alone decides.
        case ENCHANTITEM3:
            condition.value = 0;
            condition.target += plainGrade;
            return condition.target > plainGrade;
        case USEMAGIC:
        case USEMAGIC_TRANSFORM: condition.value = FindMagicIndex(what); return true;
        case EQUIPPOS:
        // The word for the slot replaces the number: WEAPON gives 0, HELMET 2, RING 11. An unknown
        // word refuses the row.
        case EQUIPNUM: return FindKeyword(slots, what, condition.value);
        case MONINFO:
            condition.value = kinds.FindKindIndexByWideCode(what);
            // The second text is a word too, not a count: BASIC, POS or ITEM become 0, 1 or 2.
            return FindKeyword(views, count, condition.target) && condition.value >= 1;
        case QUIZ:
            // The text is registered and its hash stored as the value, so the condition carries a
            // number like the other kinds.
            condition.value = RegisterQuestTextHash(what, texts);
            condition.target = 0;
            return true;
        case CLSLEVEL:
        {
            int32_t variant = 0;
            // The name becomes a mask of classes, with the variant kept in the flag; the target
            // stays the number from the second text. A name without classes refuses the row.
            const uint64_t classes = GetClassMaskByName(what, &variant);
            condition.value = int32_t(classes);
            condition.flag = uint8_t(variant);
            return classes > 0;
        }
        case OPENCORPSINFO:
        case CORPSSTRENGTHEN:
        case CORPSCOMPOSE:
        case CORPSSOLNUM:
        case CORPSLEVEL: condition.value = pclLogic->GetCorpsManager().FindCorpsByName(what); return true;
        case PERSUASION: condition.value = kinds.FindKindIndexByWideCode(what); return true;
        case TRADINGPOSTBUYITEMNUM:
        // What is traded does not matter here, so the first text is dropped and the count remains.
        case TRADINGPOSTSELLITEMNUM: condition.value = 0; return true;
        default: return true;
    }
}

// False for a row that cannot be read, an unknown key or refused values alike; the caller takes
// each of these as the end of the list.
static bool ParseClearCondition(
    NDataReader& file, QuestClearCondition& condition, std::u16string (&values)[2], const NTextManager& texts)
{
    char16_t key[128] = {}, what[128] = {}, count[128] = {}, placeName[50] = {};
    QuestLocation& place = condition.location;
    // A negative map is the sign for ResolveQuestPlace to go by the place's name, hence -1 as the
    // fallback.
    NumberOr<-1> map;
    if (!file.ReadRow(key, what, count, map, place.x, place.y, place.value, placeName, condition.text))
        return false;
    place.map = map;
    const QuestConditionKind* const kind = FindQuestCondition(key);
    if (!kind)
        return false;
    condition.kind = int16_t(kind->code);
    ResolveQuestPlace(place, placeName);
    // The raw texts are kept beside the parsed condition, since SetConditionValues may turn them
    // into indexes, masks or hashes.
    values[0] = what;
    values[1] = count;
    return SetConditionValues(condition, what, count, texts);
}

static bool ReadConditions(NDataReader& file, cltQuestStepInfo& step, const NTextManager& texts)
{
    // A step without this section is refused as a whole, through ReadStep.
    if (!file.FindElementOfSection(u"Clear Condition"))
        return false;
    file.NextLine(); // headings
    while (step.conditionCount < cltQuestStepInfo::kConditions)
    {
        QuestClearCondition condition;
        // The slot behind the last counted one. A refused row may leave its texts there, but the
        // count is not raised, so they do not belong to the step.
        std::u16string(&values)[2] = step.conditionTexts[step.conditionCount];
        // The first bad row ends the list, and good rows behind it are not read.
        if (!ParseClearCondition(file, condition, values, texts))
            break;
        step.conditions[step.conditionCount++] = condition;
        file.NextLine();
    }
    // At least one condition has to be usable, or the step is refused.
    return step.conditionCount > 0;
}

// --- What it gives ---------------------------------------------------------------------------------------------------

static void ParseCompleteReward(NDataReader& file, QuestCompleteReward& reward)
{
    static constexpr StepKeyword kinds[] = { { u"MONEY", QuestRewardEntry::kMoney },
        { u"CHAREXP", QuestRewardEntry::kExperience }, { u"ITEM", QuestRewardEntry::kItem },
        { u"NCOIN", QuestRewardEntry::kCoin }, { u"MAKESKILL", QuestRewardEntry::kMakeSkill } };
    constexpr int32_t max = 10;
    // Reads up to ten rows and stops early at one that cannot be read or has an unknown key. A
    // kind may occur more than once.
    for (int32_t row = 0; row < max; row++, file.NextLine())
    {
        QuestRewardEntry entry;
        char16_t key[32] = {}, first[128] = {}, second[128] = {};
        int32_t kind = 0;
        if (!file.ReadRow(entry.group, key, first, second) || !FindKeyword(kinds, key, kind))
            return;
        entry.kind = QuestRewardEntry::Kind(kind);
        if (entry.kind == QuestRewardEntry::kMakeSkill)
            entry.value = cltSkillManager::ParseMakeSkillKind(first);
        else
        {
            // Items swap the two columns. ITEM with 120 and 3 means value 120 and amount 3, while
            // MONEY with 500 takes the amount 500 from the first column and the value from the
            // second.
            const bool isItem = entry.kind == QuestRewardEntry::kItem;
            entry.amount = ParseInteger(isItem ? second : first);
            entry.value = int32_t(ParseInteger(isItem ? first : second));
        }
        reward.Add(entry);
    }
}

static void ReadRewards(NDataReader& file, cltQuestStepInfo& step)
{
    // Moves to an element and past its headings, so that the next ReadRow meets the first row of
    // data. The three rewards are optional and independent of each other.
    const auto begin = [&](const char16_t* element)
    {
        const bool found = file.FindElementOfSection(element);
        if (found)
            file.NextLine(); // headings
        return found;
    };
    QuestMiddleReward& middle = step.middleReward;
    if (begin(u"Middle Reward"))
        file.ReadRow(middle.money, middle.item, middle.itemCount);
    if (begin(u"Complete Reward"))
        ParseCompleteReward(file, step.completeReward);
    if (!begin(u"Complete Select Reward"))
        return;
    std::vector<QuestCompleteReward::Choice>& choices = step.completeReward.choices;
    // A row with item 0 or count 0 ends the choices just as an unreadable one does, and so does
    // reaching kMaxChoices.
    for (QuestCompleteReward::Choice choice; choices.size() < QuestCompleteReward::kMaxChoices &&
                                             file.ReadRow(choice.item, choice.count) && choice.item && choice.count;
         file.NextLine())
        choices.push_back(choice);
}

// Who hands an item out on the way is remembered, also for the steps that this one waits for.
static void RegisterMiddleReward(MiddleRewardRegistry& registry, const cltQuestStepInfo& step)
{
    // A middle reward of money alone is not registered.
    if (step.middleReward.item <= 0)
        return;
    registry.Register(step.step, step.middleReward.item, step.quest);
    // GetCondition gives null behind the last condition, which ends the loop. If step 20 hands out
    // item 300 and waits for step 10, the item is registered under 20 and under 10, both times
    // with the quest of step 20.
    for (int32_t i = 0; const QuestClearCondition* const condition = step.GetCondition(i); i++)
        if (const auto kind = QuestCondition(condition->kind);
            kind == QuestCondition::CLEARQUEST || kind == QuestCondition::CLEARQUEST2)
            registry.Register(condition->value, step.middleReward.item, step.quest);
}

// --- What is said ----------------------------------------------------------------------------------------------------

static void ReadStepTexts(NDataReader& file, int32_t step, cltQuestStepText& text, const NTextManager& texts)
{
    // Gives the element's text key, or an empty one when the element is missing. The buffer is new
    // for each call, so no key carries over from the element before.
    const auto readKey = [&](const char16_t* element)
    {
        char16_t key[2048] = {};
        if (file.FindElementOfSection(element))
            file.ReadRow(key);
        return std::u16string(key);
    };
    SetQuestText(text.title, readKey(u"Title").c_str(), texts);
    text.greeting = ReadQuestConversation(readKey(u"Greeting Conversation").c_str(), texts);
    // Unlike the other talks this is exactly one line, stored under the key itself without a ".1"
    // behind it.
    text.middle = {};
    SetQuestText(text.middle.lines.emplace_back(), readKey(u"Middle Conversation").c_str(), texts);
    text.complete = ReadQuestConversation(readKey(u"Complete Conversation").c_str(), texts);
    text.stepBeforeMissing = ReadQuestConversation(readKey(u"PrevQuest NoneConversation").c_str(), texts);

    if (file.FindElementOfSection(u"Image"))
    {
        file.NextLine();
        // Entries that hold no number become -1, which the check below accepts. Without an Image
        // element the three fields keep their earlier values.
        NumberOr<-1> start, middle, clear;
        file.ReadRow(start, middle, clear);
        text.startImage = start;
        text.middleImage = middle;
        text.clearImage = clear;
    }
    const struct
    {
        int32_t image;
        const char16_t* name;
    } images[] = { { text.startImage, u"StartSpr" }, { text.middleImage, u"Middlespr" },
        { text.clearImage, u"ClearSpr" } };
    // Accepted are -1 to 255. A number outside, such as 256, is reported with the step and the
    // column's name, but it stays stored and the step is still used.
    for (const auto& [image, name] : images)
        if (image < -1 || image > 255)
        {
            char16_t fault[256];
            FormatNamedText(fault, GetText_MessageBox(405), u"$quest", step, u"text", name);
            platform::ShowPrompt(u"Quest Error", fault);
        }
}

// --- The whole -------------------------------------------------------------------------------------------------------

// False when the step cannot be used; the quest ends before it.
static bool ReadStep(NDataReader& file, const cltQuestRecord& quest, cltQuestStepInfo& step, const NTextManager& texts)
{
    QuestAcceptCondition& accept = step.accept;
    if (!file.FindElementOfSection(u"Accept Condition"))
        return false;
    file.NextLine();
    file.ReadRow(accept.level, accept.skill, accept.skillLevel, accept.stepBefore);
    // Negative entries become 0.
    for (int32_t* const value : { &accept.level, &accept.skill, &accept.skillLevel, &accept.stepBefore })
        *value = std::max(*value, 0);
    // This limit stands in the quest's form file and not in the step's, which is one more reason
    // to read the forms first.
    accept.limitLevel = quest.limitLevel;
    if (!ReadConditions(file, step, texts))
        return false;
    // Stays 0 without a TimeAttack element, so the limit becomes 0 as well.
    int32_t seconds = 0;
    if (file.FindElementOfSection(u"TimeAttack"))
        file.ReadRow(seconds);
    // From seconds to milliseconds: 90 gives 90000. Negatives are raised to 0 before the cast,
    // which would otherwise make them huge.
    step.timeLimit = uint32_t(std::max(seconds, 0)) * 1000;
    ReadRewards(file, step);
    return true;
}

// Tries the file for the current language first, then the one without a language, and then both
// again under the form's other name. An empty name ends the recursion.
static bool LoadSteps(NDataReader& file, std::u16string_view name)
{
    const std::u16string form(name), path = Format(u"NewQuest/%s/Quest_%s", form, form);
    return !name.empty() &&
           (file.Load(Format(u"%s_%s.ndt", path, GetLanguageFolder()), NDataReader::kElements) ||
               file.Load(path + u".ndt", NDataReader::kElements) || LoadSteps(file, OtherFormName(name)));
}

void cltQuestManagerOld::LoadNewQuestInfo(const NTextManager& texts)
{
    for (const QuestForm& form : forms)
    {
        NDataReader file;
        if (!LoadSteps(file, form.name))
        {
            // The box names the plain file, although the language's own and the other name were
            // tried as well. The quest keeps its step numbers but gets no step data.
            ShowMessageBoxF(u"cltQuestManagerOld::LoadNewQuestInfo", u"LoadQuestText Error : %s",
                Format(u"NewQuest/%s/Quest_%s.ndt", form.name, form.name));
            continue;
        }
        cltQuestRecord& quest = quests[form.quest];
        for (int32_t slot = 0; slot < cltQuestRecord::kSteps; slot++)
        {
            const int32_t number = quest.GetStep(slot);
            // An empty slot, or a step without a section in the file, is passed over and the next
            // slot is tried.
            if (number < 1 || !file.BeginSection(Format(u"QuestUnique:%d", number)))
                continue;
            cltQuestStepInfo step;
            step.step = number;
            step.quest = form.quest;
            // Here the quest ends: if slot 2 is refused, the later slots are not read either.
            // Their numbers stay in the record, so BuildStepIndex still lists them.
            if (!ReadStep(file, quest, step, texts))
                break;
            // Needs the step's number, quest and conditions, so it must come before the step is
            // moved into the record below.
            RegisterMiddleReward(*middleRewards, step);
            ReadStepTexts(file, number, *quest.EditStepText(slot), texts);
            *quest.EditStepInfo(slot) = std::move(step);
        }
    }
}

void cltQuestManagerOld::OnQuestEvent(int32_t conditionKind, int32_t subKey, int32_t count)
{
    // Without an own character the event is dropped; it is not kept for later.
    if (cltCharClient* const self = FindOwnChar())
        self->ReportQuestCondition(conditionKind, subKey, count);
}
