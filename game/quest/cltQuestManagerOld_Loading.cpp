// Reads what quests are: a form file each, their types, and who greets whom.
#include "base/NTextManager.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/common/cltLimitManager.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/quest/OtherFormName.h"
#include "game/quest/QuestLoading.h"
#include "game/quest/cltQuestManagerOld.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <iterator>

// --- What forms and steps share --------------------------------------------------------------------------------------

void SetQuestText(QuestTextSlot& slot, const char16_t* key, const NTextManager& texts)
{
    slot.Set(key, texts.GetTextOrEmpty(key));
}

// Pages are numbered from 1: the key "Hello" reads "Hello.1", "Hello.2" and so on. The first
// number without a text ends the talk, so a gap hides the pages behind it, and an unknown key
// gives a talk without lines.
QuestConversation ReadQuestConversation(const char16_t* key, const NTextManager& texts)
{
    QuestConversation talk;
    while (talk.lines.size() < QuestConversation::kMaxLines)
    {
        const std::u16string lineKey = Format(u"%s.%d", key, talk.lines.size() + 1);
        const char16_t* const text = texts.FindText(lineKey);
        if (!text)
            break;
        talk.lines.emplace_back().Set(lineKey.c_str(), text);
    }
    return talk;
}

// The name counts only while the map is negative; a row with its own map number keeps its
// coordinates. An unknown name leaves the place as it was, and place.value is not touched in
// either case.
void ResolveQuestPlace(QuestLocation& place, const char16_t* name)
{
    const MapPosInfo* const known = place.map < 0 ? pclLogic->GetMapPosInfo().GetMapPosByKey(name) : nullptr;
    if (!known)
        return;
    place.map = known->map;
    place.x = known->x;
    place.y = known->y;
    place.area = int16_t(cltMapPosInfoManager::FindMapPosIndex(name));
}

// --- Forms -----------------------------------------------------------------------------------------------------------

static int32_t ParseKindCondition(std::u16string_view key) // 0 when unknown
{
    // The position is the result, so the order is fixed by the cases in IsKindAllowedForQuest:
    // "ALL" at index 0 gives 1 and "JUMPING" at index 7 gives 8. New keys belong at the end.
    // Letter case must match exactly.
    static constexpr std::u16string_view keys[] = { u"ALL", u"HUMAN", u"KZ", u"KZMAN", u"KZWOMAN", u"KZTRISH",
        u"SUPERHERO", u"JUMPING" };
    const auto found = std::ranges::find(keys, key);
    return found == std::end(keys) ? 0 : int32_t(found - keys) + 1;
}

static void ReadSteps(NDataLoader& file, cltQuestRecord& quest)
{
    int32_t place = 0, step = 0;
    file.FindLine(u"Bit");
    // Stops at the first row that does not read as two numbers, or after kSteps rows.
    for (int32_t row = 0; row < cltQuestRecord::kSteps && file.ReadRow(place, step); row++)
        quest.AddStep(place, step);
}

static void ReadForm(NDataLoader& file, cltQuestRecord& quest, const NTextManager& texts)
{
    // Zeroed buffers make a missing entry read as an empty key.
    char16_t formType[128] = {}, kind[50] = {}, title[2048] = {}, greeting[2048] = {}, goodbye[2048] = {};
    file.ReadKeyed(u"<Form>", formType);
    // Everything but MULTI, a missing entry included, counts as a single form.
    quest.formType = EqualNoCase(formType, u"MULTI") ? cltQuestRecord::kMulti : cltQuestRecord::kSingle;
    if (file.FindLine(u"<Accept Condition>", 1))
        file.ReadRow(quest.typeLevel);
    if (file.ExpectLine(u"<LimitLevel Condition>", 1))
        file.ReadRow(quest.limitLevel);
    file.ReadKeyed(u"<Kind Condition>", kind);
    quest.kindCondition = ParseKindCondition(kind);
    ReadSteps(file, quest);

    file.ReadKeyed(u"<Title>", title);
    SetQuestText(quest.title, title, texts);
    file.ReadKeyed(u"<Greeting Conversation>", greeting);
    quest.greeting = ReadQuestConversation(greeting, texts);
    file.ReadKeyed(u"<GoodBye Conversation>", goodbye);
    SetQuestText(quest.goodbye, goodbye, texts);
    QuestLocation& place = quest.location;
    char16_t placeName[50] = {};
    // The name is resolved only after the whole row was read, so a missing section leaves the
    // location at its defaults.
    if (file.FindLine(u"<Quest Location>", 1) && file.ReadRow(place.map, place.x, place.y, place.value, placeName))
        ResolveQuestPlace(place, placeName);
    quest.isLoaded = true;
}

// Tries the name itself, then calls itself with the form's other name. An empty name ends the
// recursion, so OtherFormName has to arrive at an empty one sooner or later.
static bool LoadForm(NDataLoader& file, std::u16string_view name)
{
    return !name.empty() &&
           (file.LoadFile(Format(u"NewQuest/%s.ndt", std::u16string(name))) || LoadForm(file, OtherFormName(name)));
}

void cltQuestManagerOld::LoadNewQuestType(const NTextManager& texts)
{
    for (const QuestForm& form : forms)
    {
        NDataLoader file;
        if (!LoadForm(file, form.name))
        {
            ShowMessageBoxF(u"cltQuestManagerOld::LoadNewQuestType", u"QuestInfo Load Error : %s",
                Format(u"NewQuest/%s.ndt", form.name));
            // The record keeps its defaults with isLoaded unset, and the remaining forms are still
            // read.
            continue;
        }
        cltQuestRecord& quest = quests[form.quest];
        // Emptied first so that steps from an earlier load do not remain beside the new ones. The
        // form name has to be set after this.
        quest = {};
        quest.form = form.name;
        ReadForm(file, quest, texts);
        // An unknown key gives 0 and is not passed on, so the form keeps its initial 1, which
        // admits every kind.
        if (quest.kindCondition > 0)
            SetKindCondition(form.quest, quest.kindCondition);
    }
}

// Sets all rows with this number, as several forms may share one. LoadNewQuestType calls it while
// looping over the same list, so it may change fields but must not add or remove rows.
void cltQuestManagerOld::SetKindCondition(int32_t quest, int32_t condition)
{
    for (QuestForm& form : forms)
        if (form.quest == quest)
            form.kindCondition = condition;
}

// --- Types, greetings ------------------------------------------------------------------------------------------------

bool cltQuestManagerOld::LoadQuestTypeInfo()
{
    static constexpr std::u16string_view subTypes[] = { u"SUB1", u"SUB2", u"SUB3", u"SUB4" };
    char16_t form[125], typeFlag[125], flags[3][125], subType[125];
    // Works on the row that ReadTable has put into the buffers above. A form name that leads to no
    // quest skips the row.
    const auto set = [&]
    {
        cltQuestRecord* const quest = GetQuestInfo(FindQuestNumberByForm(form));
        if (!quest)
            return;
        // In the order of flags[0] to flags[2], which is the order of the columns in the ReadTable
        // call. A value other than TRUE clears nothing; it leaves the flag as it was.
        static constexpr QuestFlag columns[] = { QuestFlag::OneDay, QuestFlag::Type2, QuestFlag::Type4 };
        if (EqualNoCase(typeFlag, u"TRUE"))
            quest->typeFlag = true;
        for (size_t i = 0; i < std::size(columns); i++)
            if (EqualNoCase(flags[i], u"TRUE"))
                quest->SetFlag(columns[i]);
        if (EqualNoCase(subType, u"MAIN"))
        {
            quest->subType = -1;
            quest->isMain = true;
        }
        // SUB1 to SUB4 become 0 to 3, while MAIN has set -1 above. SUB2 therefore gives 1, the
        // value that raises the Sub2 flag below. Other words leave the type unchanged.
        for (int32_t i = 0; i < std::ssize(subTypes); i++)
            if (EqualNoCase(subType, subTypes[i]))
                quest->subType = i;
        if (quest->subType == 1)
            quest->SetFlag(QuestFlag::Sub2);
    };
    return ReadTable(u"NewQuest/QuestTypeInfo.ndt",
        { "cltQuestManagerOld::LoadQuestTypeInfo", "Load QuestTypeInfo.ndt Error" }, set, form, typeFlag, flags[0],
        flags[1], flags[2], subType);
}

void cltQuestManagerOld::LoadNPCGreetings()
{
    constexpr size_t max = 50;
    char16_t kindKey[32];
    int32_t text;
    ReadTable(
        u"NewQuest/NPCGreeting.ndt", nullptr,
        [&]
        {
            const int32_t kind = pclLogic->GetKindInfoSet().FindKindIndexByWideCode(kindKey);
            // A row for an unknown kind is skipped and reading goes on; returning false is kept
            // for ending the table.
            if (!FindKindInfo(kind))
                return true;
            greetings.emplace_back(kind, text);
            // The size is tested after adding: 49 entries pass silently, the fiftieth is still
            // kept, then the box appears and reading stops.
            if (greetings.size() < max)
                return true;
            platform::ShowPrompt(u"NPCGreeting Load Error", u"MAX_NPCGREETING_NUM Error");
            return false;
        },
        kindKey, text);
}

// --- Limits, report --------------------------------------------------------------------------------------------------

void cltQuestManagerOld::ApplyQuestLimits()
{
    cltLimitManager& limits = pclLogic->GetLimitManager();
    for (int32_t i = 0; i < limits.GetQuestLimitCount(); i++)
    {
        QuestLimit& limit = limits.GetQuestLimit(i);
        // A disabled limit gets -1, for which GetQuestInfo gives null, so it is skipped together
        // with limits whose form is unknown.
        const int32_t quest = limit.enabled ? FindQuestNumberByForm(limit.key) : -1;
        cltQuestRecord* const record = GetQuestInfo(quest);
        if (!record)
            continue;
        switch (limit.mode)
        {
            case QuestLimit::TypeBlock:
                // Kept in the limit because, once the form's name is blanked, the key no longer
                // finds that row.
                limit.questNumber = quest;
                // The row is blanked, not erased, so the rows behind it keep their places for
                // GetQuestFormAt. The quest's record stays too: its title and steps can still be
                // reached by number.
                for (QuestForm& form : forms)
                    if (EqualNoCase(form.name, limit.key))
                        form = { 0, u"" };
                break;
            case QuestLimit::UniqueBlock:
                limit.questNumber = quest;
                record->RemoveStep(limit.first);
                break;
            case QuestLimit::UniqueReplace: record->ReplaceStep(limit.first, limit.second); break;
        }
    }
}

bool cltQuestManagerOld::WriteQuestInfoReport() const
{
    static constexpr std::u16string_view dayNames = u"일월화수목금토";
    // The byte order mark comes first. A hex escape takes in every hex digit that follows, and it
    // ends here only because T is none; a heading that began with A to F or a digit would be
    // swallowed.
    std::u16string report =
        u"\xFEFFTypeName\tTypeLevel\tQuestIndex\tQuestLevel\tMoney\tExp\tItem\tItemCount\tDailyInit\tOneDay\tWeek\r\n";
    for (int32_t number = 1; number < kQuests; number++)
    {
        const cltQuestRecord& quest = quests[number];
        const int32_t dailyInit = quest.HasFlag(QuestFlag::HasInit) ? initInfo.GetOneDayCount(number) : 0;
        const bool isOneDay = quest.HasFlag(QuestFlag::OneDay);
        const OneDayQuestEntry* const days = isOneDay ? oneDayQuests.Find(number) : nullptr;
        std::u16string week;
        // Bit 0 is Sunday, the first of the names. A value of 34 has bits 1 and 5 set and gives
        // 월금, Monday and Friday. Quests without an entry leave the column empty.
        for (size_t day = 0; days && day < dayNames.size(); day++)
            if (days->days >> day & 1)
                week += dayNames[day];
        for (int32_t slot = 0; slot < cltQuestRecord::kSteps; slot++)
        {
            const cltQuestStepInfo* const step = quest.GetStepInfo(slot);
            if (!step)
                continue;
            // Money and experience are summed over the entries, but there is one item column, so
            // the last item entry wins: 5 of one item followed by 2 of another reports the second
            // with 2.
            int64_t money = 0, experience = 0, itemCount = 0;
            int32_t item = 0;
            for (const QuestRewardEntry& reward : step->completeReward.entries)
            {
                money += reward.kind == QuestRewardEntry::kMoney ? reward.amount : 0;
                experience += reward.kind == QuestRewardEntry::kExperience ? reward.amount : 0;
                if (reward.kind == QuestRewardEntry::kItem)
                {
                    item = reward.value;
                    itemCount = reward.amount;
                }
            }
            report += Format(u"%s\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%s\t%s\r\n", quest.form, quest.typeLevel, step->step,
                step->accept.level, money, experience, item, itemCount, dailyInit, isOneDay ? u"TRUE" : u"FALSE", week);
        }
    }
    // The text goes out as raw UTF-16 units in the machine's byte order, and the size is given in
    // bytes, not characters.
    const bool written = platform::WriteFile(
        u"OutputQuestInfo.txt", { reinterpret_cast<const char*>(report.data()), report.size() * sizeof(char16_t) });
    if (written)
        platform::ShowPrompt(u"", u"OutputQuestInfo.txt");
    return written;
}
