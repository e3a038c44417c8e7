/*
 * Turns quest data into what the player reads: clear conditions with their progress, accept
 * conditions, time limits and rewards. A clear condition is packed into a Task with the character
 * and his progress; Describe looks for its kind in a table of plain texts first, then in a switch
 * that passes groups of kinds on to helpers. The wording comes from numbered texts whose places
 * are filled by name or in order. Rewards have two parallel forms, lines joined into one string
 * and rows added to a list box.
 */
#include "game/quest/QuestTexts.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "game/battlefield/FamePoints.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMonsterBook.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/Texts.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/cltCorpsManager.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/records/ServerInfo.h"
#include "present/cltClientBonusTimeManager.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <iterator>
#include <type_traits>

static const char16_t* Words(int32_t text) { return GetText_QuestCondition(text); }

// The pairs alternate between the name of a place in the text and its value. Names that begin with
// "$" take numbers here, the others take text.
template <class... Pairs>
static std::u16string Fill(int32_t text, const Pairs&... pairs)
{
    char16_t line[1024];
    FormatNamedText(line, Words(text), pairs...);
    return line;
}

// Some editions write these with "%d", others with "#num#": the values come in the same order.
template <class... Args>
static std::u16string FillInOrder(int32_t text, const Args&... args)
{
    // The values carry no real names, just "$" for a number or nothing for text, so the arguments
    // must stand in the order in which the text uses them.
    const NamedValue values[] = { { std::is_integral_v<Args> ? u"$" : u"", FormatArg(args) }... };
    // Only the result 1 counts as filled; after any other the same text is read as a "%" format.
    if (char16_t line[1024]; FillNamedText(line, std::size(line), Words(text), values) == 1)
        return line;
    return Format(std::u16string_view(Words(text)), args...);
}

static std::u16string MapTitle(int32_t map) // empty without one
{
    char16_t title[100] = {};
    return pclLogic->GetMapManager().MakeMapTitle(map, title, false, false) ? title : u"";
}

static std::u16string MapTitleOrName(int32_t map)
{
    const std::u16string title = MapTitle(map);
    const char16_t* const name = pclLogic->GetMapManager().GetMapName(map);
    // The name is taken only when there is one, as a string can't be made from a null pointer.
    return !title.empty() || !name ? title : name;
}

static std::u16string StepTitle(int32_t step)
{
    // A step's text is found by its quest and its own number together, so the quest is looked up
    // first.
    const cltQuestStepText* const text = Quests().GetQuestSubRecord(step, Quests().FindQuestOfUnique(step));
    return text ? text->title.GetText() : u"";
}

static std::u16string GiverName(int32_t quest) { return FindKindName(Quests().FindListedQuest(quest)); }

static void AddLine(std::u16string& text, std::u16string_view line)
{
    // The break goes in front of each line but the first, so the text neither starts nor ends with
    // one.
    if (!text.empty())
        text += u"\r\n";
    text += line;
}

// --- Conditions ------------------------------------------------------------------------------------------------------

namespace
{
    // The two parts stay separate so that a caller can place the counter on its own;
    // DescribeClearConditions simply joins them.
    struct QuestConditionText
    {
        std::u16string description, progress;
    };

    // Kinds that need no more than their text.
    struct PlainText
    {
        // The form decides where Describe puts the numbers: nowhere, in the progress part, or
        // inside the description.
        enum Form : uint8_t
        {
            Alone,
            Counted,     // behind it "(3/10)"
            ItemCounted, // with the item's name, behind it "(3/10)"
            InText,      // the two numbers stand in it
        };
        int16_t kind, text;
        Form form = Alone;
    };
    // The rows come from the included list. A kind that stands here is answered before the switch
    // in Describe, so a case for it there would never be reached.
    constexpr PlainText kPlainTexts[] = {
#define QUEST_TEXT(kind, text, form) { kind, text, PlainText::form },
#include "game/quest/QuestTexts.inc"
#undef QUEST_TEXT
    };

    // Everything needed to describe one condition. It holds references only, so it must not
    // outlive the call that builds it.
    struct Task
    {
        const cltCharCommon& who;
        const cltPersonInfoChild& person;
        const cltQuestStepInfo& step;
        const QuestClearCondition& condition;
        const QuestConditionProgress& progress;
        bool isDone;

        int32_t Value() const { return condition.value; }
        int32_t Target() const { return condition.target; }
        // With a target of 10, a count of 3 gives 3 and a count of 12 gives 10.
        int32_t Reached() const { return std::min(progress.count, Target()); } // also when it is done
        // A finished condition shows its full target, whatever count is still stored: 3 of 10
        // turns into 10 of 10.
        int32_t Current() const { return isDone ? Target() : Reached(); }
        // Doesn't cap the count: 12 of 10 stays 12 until the condition is done. Callers that want
        // a cap apply std::min first.
        int32_t Own(int32_t count) const { return isDone ? Target() : count; } // what the character himself has

        bool Describe(QuestConditionText& out) const;
        std::u16string DescribePlace() const;
        std::u16string DescribeOwned() const;
        bool DescribeKind(QuestConditionText& out) const;
        bool DescribeItem(QuestConditionText& out) const;
    };
}

static std::u16string Count(int32_t current, int32_t target) { return Format(u"(%d/%d)", current, target); }

// Only slots 11 and 12 depend on byNumber: slot 11 gives 76 where pieces are counted and 70 where
// the place is just named. Slots without a text give 0.
static int32_t GetPositionText(int32_t slot, bool byNumber)
{
    switch (slot)
    {
        case 0: return 68;
        case 2: return 66;
        case 3: return 67;
        case 4: return 72;
        case 5: return 74;
        case 6: return 73;
        case 10: return 69;
        case 11: return byNumber ? 76 : 70;
        case 12: return byNumber ? 77 : 71;
        default: return 0;
    }
}

// Magic and skills are numbered separately, so the skill that belongs to the magic has to be found
// first. Describe takes an empty name as the sign to use a wording without one.
static std::u16string GetMagicSkillName(int32_t magic)
{
    const cltSkillManager& skills = pclLogic->GetSkillManager();
    return skills.GetSkillName(skills.FindSkillIndexByMagic(magic));
}

std::u16string Task::DescribePlace() const
{
    using enum QuestCondition;
    const bool isDungeon = QuestCondition(condition.kind) == GOINSTANCE_MAP;
    // For a dungeon the value is a kind of dungeon and not a map, so the first map of that kind
    // lends its name.
    const int32_t map = isDungeon ? pclLogic->GetMapManager().GetFirstMapOfIndunKind(Value()) : Value();
    const std::u16string title = MapTitle(map), shown = MapTitleOrName(map);
    // These kinds are content with the plain map name, so they are handled before the test for a
    // title.
    switch (QuestCondition(condition.kind))
    {
        case GOMAP:
        case GOTBS_MAP:
        case CLEARAFTERGOMAP: return FillInOrder(160, shown);
        case GOINSTANCE_MAP: return FillInOrder(160, shown) + Fill(292, u"$cur", Current(), u"$max", Target());
        default: break;
    }
    // The kinds below need a real title. Without one the description is empty, yet Describe still
    // reports the condition as known.
    if (title.empty())
        return {};
    switch (QuestCondition(condition.kind))
    {
        case OPENHUNTMAPINFO: return FillInOrder(210, title);
        case TBS_MAP: return Fill(267, u"map", title);
        case GOTBS_NORMAL: return Fill(271, u"map", title);
        case GOTBS_HARD: return Fill(272, u"map", title);
        // This text has its target under "$cur"; no progress is shown.
        case TBS_TYPE: return Fill(268, u"map", title, u"$cur", Target());
        // Reached leaves the stored count as it is when the step is done, where Current would jump
        // to the target.
        default: return Fill(252, u"map", title, u"$cur", Reached(), u"$max", Target()); // hunts
    }
}

// What the character is or owns.
std::u16string Task::DescribeOwned() const
{
    using enum QuestCondition;
    const cltPersonInfoManager& persons = pclLogic->GetPersonInfoManager();
    // The order of the arguments follows each text: 81 takes the target before the character's
    // level, while 59 and 84 take his own count first.
    switch (QuestCondition(condition.kind))
    {
        case LEVEL: return FillInOrder(81, Target(), who.GetLevel());
        case MONEY: return Fill(263, u"$num1", Target(), u"$8num2", who.GetMoney());
        case BANK: return Fill(264, u"$num1", Target(), u"$8num2", person.GetBankMoney());
        case EQUIPPOS: return FillInOrder(75, Words(GetPositionText(Value(), false)));
        case EQUIPNUM:
            return Fill(78, u"pos", Words(GetPositionText(Value(), true)), u"$curnum",
                Own(person.CountEquipped(Value())), u"$maxnum", Target());
        // The squad is capped at the target, so 7 of 5 reads as 5 of 5.
        case SOLNUM: return FillInOrder(59, Own(std::min(person.CountSquad(), Target())), Target());
        case MAKESKILL:
        {
            const char16_t* const name = cltSkillManager::GetMakeSkillName(uint8_t(Value()));
            const SkillLevel* const skill = person.GetMakeSkill(Value());
            // Both the name and the character's skill record must exist; otherwise the text is
            // empty.
            return name && skill ? Fill(82, u"skill", name, u"$destlevel", Target(), u"$curlevel", Own(skill->level))
                                 : u"";
        }
        case MYHOME_LIFESKILL:
        {
            const char16_t* const name = cltSkillManager::GetMakeSkillGroupName(Value());
            const SkillLevel* const skill = person.GetLifeSkill(Value());
            return name && skill ? Fill(246, u"what", name, u"$level", Target(), u"$curlevel", Own(skill->level)) : u"";
        }
        case HAVESOLGRADED:
        {
            int32_t count = 0;
            // Starts at 1, so place 0 is left out of the count.
            for (int32_t place = 1; place < cltPersonInfo::kSquad; place++)
                if (const cltSolInfo& sol = *person.GetSol(place); sol.IsUsed() && sol.GetSlotKind() == 0)
                    count += sol.GetKindInfo() && sol.GetKindInfo()->GetGradeInfo().grade >= Value() - 1;
            return Value() >= 1 ? Fill(123, u"$grade", Value(), u"$cur", Own(count), u"$max", Target()) : u"";
        }
        case MAKEFRIEND: return FillInOrder(84, pclClient->GetFriendList().GetFriends().size(), Target());
        case FAMEPOINT: return FillInOrder(183, GetFamePoints(), Target());
        case BATTLERANK:
        {
            // The target is a rank here and not an amount, so both ranks are shown by name, and
            // both names are needed.
            const char16_t* const wanted = persons.GetGradeName(uint8_t(Target()));
            const char16_t* const own = persons.GetGradeName(person.GetRankByte());
            return wanted && own ? FillInOrder(188, wanted, own) : u"";
        }
        default: // of a class
        {
            // Value and flag together select the classes. The same pair goes into both calls, so
            // the names and the highest level speak of the same classes.
            const std::u16string names = GetClassMaskNames(uint32_t(Value()), condition.flag);
            return FillInOrder(190, names, person.GetMaxLevelOfClass(uint32_t(Value()), condition.flag), Target());
        }
    }
}

// The description is written even when the result is false. Cases that return at once have no
// counter; those that break get one behind the switch.
bool Task::DescribeKind(QuestConditionText& out) const
{
    using enum QuestCondition;
    const std::u16string name = FindKindName(Value());
    // A kind must lie between 1 and kMaxKind and have a name. Only some of the cases below depend
    // on this; the first three return true regardless.
    const bool isMonster = Value() >= 1 && Value() <= cltKindInfoSet::kMaxKind && !name.empty();
    switch (QuestCondition(condition.kind))
    {
        case OPENSOLDETAILINFO: out.description = FillInOrder(87, name); return true;
        case GONPC:
        case GONPCNRETURN: out.description = FillInOrder(157, name); return true;
        case PERSUASION: out.description = FillInOrder(347, name, Current(), Target()); return true;
        case QUESTINFO: out.description = FillInOrder(51, name); return isMonster;
        case MONINFO:
            // The target picks a title from the monster book here, so it isn't shown as a count.
            out.description = Fill(21, u"monstername", name, u"gradename", cltMonsterBook::GetListTitle(Target()));
            return isMonster;
        case BATTLEMON: out.description = Fill(213, u"monster", name); return isMonster;
        case RESQUE: out.description = Fill(214, u"monster", name, u"$num", Target()); break;
        default: out.description = FillInOrder(42, name); break; // to be defeated
    }
    out.progress = Count(Current(), Target());
    return isMonster;
}

bool Task::DescribeItem(QuestConditionText& out) const
{
    using enum QuestCondition;
    // Apart from the two market kinds, an item without a name makes the result false, though the
    // texts are filled in all the same.
    const std::u16string name = ItemName({ Value() });
    switch (QuestCondition(condition.kind))
    {
        case SELLMARKET:
        case BUYMARKET:
            out.description =
                FillInOrder(QuestCondition(condition.kind) == SELLMARKET ? 49 : 50, name.empty() ? u"NONAME" : name);
            // Known even without a name, since "NONAME" takes its place.
            return true;
        case ITEM:
            out.description = FillInOrder(22, name);
            // Counts what the character holds now instead of the stored progress. With 14 held and
            // 10 wanted it shows 10 of 10; when the step is done it shows the target even if the
            // items are gone.
            out.progress = Count(Own(std::min(person.CountMasterItems(int16_t(Value()), 0), Target())), Target());
            break;
        case DISSOLVE:
            out.description = name;
            out.progress = Count(Current(), Target());
            break;
        case SENDITEMBYPOSTFIXEDLEVEL:
            out.description = FillInOrder(28, name);
            out.progress = Fill(260, u"$num1", Current(), u"$num2", Target());
            break;
        // The grade shown is the target less 5, so a target of 8 reads as 3. Describe takes off
        // the same amount as plainGrade.
        case ENCHANTITEM2: out.description = Fill(130, u"itemname", name, u"$grade", Target() - 5); break;
        case READITEM: out.description = Fill(193, u"itemname", name); break;
        default: out.description = FillInOrder(203, name, Current(), Target()); break; // bought at the hospital
    }
    return !name.empty();
}

bool Task::Describe(QuestConditionText& out) const
{
    using enum QuestCondition;
    // Replaces both parts and always returns true, so a case that ends in it counts as known even
    // when its text is empty.
    const auto tell = [&](std::u16string description, std::u16string progress = {})
    {
        out = { std::move(description), std::move(progress) };
        return true;
    };
    // The first row of this kind wins.
    if (const auto plain = std::ranges::find(kPlainTexts, condition.kind, &PlainText::kind);
        plain != std::end(kPlainTexts))
        switch (plain->form)
        {
            case PlainText::Alone: return tell(Words(plain->text));
            case PlainText::Counted: return tell(Words(plain->text), Count(Current(), Target()));
            case PlainText::InText: return tell(FillInOrder(plain->text, Current(), Target()));
            case PlainText::ItemCounted:
                // tell stands on the left so that the texts are filled before a missing item name
                // turns the result into false.
                return tell(FillInOrder(plain->text, ItemName({ Value() })), Count(Current(), Target())) &&
                       !ItemName({ Value() }).empty();
        }

    // plainGrade is taken off the target before it is shown: 7 reads as 2. gift goes into both
    // donation texts as a fixed number and doesn't come from the condition.
    constexpr int32_t plainGrade = 5, gift = 49;
    // This runs for every kind that gets past the table, whatever its value means, so
    // GetCorpsValue1 must cope with numbers that aren't a corps. Without a text number above 0 the
    // name is empty.
    const int32_t corpsText = pclLogic->GetCorpsManager().GetCorpsValue1(Value());
    const char16_t* const corps = corpsText > 0 ? GetText_Interface(corpsText) : u"";
    switch (QuestCondition(condition.kind))
    {
        case EXCHANGEBOOKFORPACK: return tell(Fill(44, u"$cur", Current(), u"$max", Target()));
        case GUILDGIVEMONEY: return tell(Fill(262, u"$num1", Current(), u"$num2", Target()));
        case USE_BURST: return tell(Fill(289, u"$cur", Current(), u"$num", Target()));
        case RIDECOLLECTION: return tell(Fill(212, u"$num", Value()));
        case ITEMSTRENGTHEN: return tell(Fill(195, u"$grade", Target() - plainGrade));
        case ENCHANTITEM3: return tell(Fill(265, u"$grade", Target() - plainGrade));

        case OPENHUNTMAPINFO:
        case TBS_MAP:
        case TBS_TYPE:
        case GOTBS_NORMAL:
        case GOTBS_HARD:
        case GOSOLHUNT:
        case GOMAP:
        case GOTBS_MAP:
        case GOINSTANCE_MAP:
        case CLEARAFTERGOMAP: return tell(DescribePlace());

        case LEVEL:
        case MONEY:
        case BANK:
        case EQUIPPOS:
        case EQUIPNUM:
        case SOLNUM:
        case MAKESKILL:
        case MYHOME_LIFESKILL:
        case HAVESOLGRADED:
        case MAKEFRIEND:
        case FAMEPOINT:
        case BATTLERANK:
        case CLSLEVEL: return tell(DescribeOwned());

        case KILLMON:
        case QUESTINFO:
        case OPENSOLDETAILINFO:
        case GONPC:
        case GONPCNRETURN:
        case MONINFO:
        case BATTLEMON:
        case RESQUE:
        // The helper fills out and decides itself whether the condition is known, so its result
        // isn't wrapped in tell.
        case PERSUASION: return DescribeKind(out);

        case SELLMARKET:
        case BUYMARKET:
        case ITEM:
        case DISSOLVE:
        case SENDITEMBYPOSTFIXEDLEVEL:
        case ENCHANTITEM2:
        case READITEM:
        case BUYHOSPITAL: return DescribeItem(out);

        case PARTYBATTLE:
        {
            constexpr int32_t points = 10; // of each battle
            const int32_t all = Target() * points;
            // Battles are shown as points. With a target of 3 and 2 battles fought it reads 20 of
            // 30; 5 battles would make 50 and are capped at 30.
            return tell(FillInOrder(46, isDone ? all : std::min(progress.count * points, all), all));
        }
        case USEMAGIC:
        case USEMAGIC_TRANSFORM:
        {
            const std::u16string name = GetMagicSkillName(Value());
            return tell(name.empty() ? Fill(159, u"$cur", Current(), u"$max", Target())
                                     : Fill(158, u"magic", name, u"$cur", Current(), u"$max", Target()));
        }
        case MAKEDONATIONTOBEGINNER:
            return tell(FillInOrder(30, gift), Fill(261, u"$num1", Current(), u"$num2", Target()));
        case COUNTDONATIONTOBEGINNER: return tell(FillInOrder(32, gift), FillInOrder(33, Current(), Target()));
        case CLEARQUEST:
        case CLEARQUEST2:
        {
            // The value is the number of a step, so its quest has to be found before the giver.
            // Unless both names are there, the text stays empty.
            const std::u16string giver = GiverName(Quests().FindQuestOfUnique(Value()));
            const std::u16string title = StepTitle(Value());
            return tell(giver.empty() || title.empty() ? u"" : Fill(48, u"npcname", giver, u"quest", title));
        }
        // The title comes from the step being described, not from the condition's value.
        case QUIZ: return tell(FillInOrder(19, StepTitle(step.step)));
        // From here on the counters use Reached, so a finished step shows the count that is stored
        // and not automatically the full target.
        case RELEASETRAP: return tell(Words(276), Count(Reached(), Target()));
        case MAKESKILL101: return tell(Words(275), Count(Reached(), Target()));
        // The value only chooses between two wordings and isn't shown.
        case KILLANY: return tell(Words(Value() ? 351 : 350), Count(Reached(), Target()));
        case OPENCORPSINFO: return tell(FillInOrder(306, corps));
        case CORPSSTRENGTHEN: return tell(FillInOrder(307, corps, Target()));
        case CORPSCOMPOSE: return tell(FillInOrder(308, corps, Target()), Count(Reached(), Target()));
        case CORPSSOLNUM: return tell(FillInOrder(309, corps, Target()));
        case CORPSLEVEL: return tell(FillInOrder(310, corps, Target()));
        default: break;
    }
    // Compared as a bare number, since QuestCondition has no name for it. Its first text takes a
    // value from the stored progress, not from the condition.
    if (constexpr int32_t byServer = 353; condition.kind == byServer) // no table names it
        return tell(FillInOrder(291, progress.value), FillInOrder(290, Current(), Target()));
    return false;
}

static const PersonQuestProgress* FindProgress(const cltCharCommon& who)
{
    return pclLogic->GetPersonInfoManager().GetQuestInfo(who.GetSlot());
}

bool DescribeClearCondition(const cltCharCommon& who, int32_t quest, const cltQuestStepInfo& step, int32_t index,
    std::u16string& description, std::u16string& progress)
{
    const PersonQuestProgress* const person = FindProgress(who);
    const int32_t place = Quests().FindStepIndex(quest, step.step);
    const QuestClearCondition* const condition = step.GetCondition(index);
    const QuestProgressEntry* const entry = person ? person->GetEntry(quest) : nullptr;
    // Emptied before the first return, so a failed call leaves nothing of an earlier text behind.
    description.clear();
    progress.clear();
    // A negative place means that the step doesn't belong to the quest. The entry's conditions are
    // read only after these tests.
    if (place < 0 || !who.GetPersonInfo() || !entry || !condition)
        return false;
    // A text given by the condition itself replaces the whole description and leaves the progress
    // empty.
    if (constexpr int32_t conditions = 2; condition->text > 0 && HasText(condition->text, conditions))
    {
        description = Words(condition->text);
        return true;
    }
    // The current step counts as done from the Complete stage on, even while its bit isn't set.
    const bool isHandedOver = entry->currentStep == step.step && entry->stage == QuestProgressEntry::Complete;
    const Task task{ who, *who.GetPersonInfo(), step, *condition, entry->conditions[index],
        isHandedOver || (quest > 0 && person->IsStepBitDone(quest, place)) }; // the special quest comes again and again
    QuestConditionText text;
    const bool isKnown = task.Describe(text);
    // Passed on even when the kind is unknown, so the texts can be filled although the result is
    // false.
    description = std::move(text.description);
    progress = std::move(text.progress);
    return isKnown;
}

// Stops at the first condition that can't be described; out then keeps the lines before it. A step
// without conditions gives true and an empty text.
bool DescribeClearConditions(const cltCharCommon& who, int32_t quest, const cltQuestStepInfo& step, std::u16string& out)
{
    out.clear();
    for (int32_t i = 0; i < step.GetConditionCount(); i++)
    {
        std::u16string description, progress;
        if (!DescribeClearCondition(who, quest, step, i, description, progress))
            return false;
        // Lines are parted by "\n" here and not by the "\r\n" of AddLine. The progress follows its
        // description without a space.
        out += (i > 0 ? u"\n" : u"") + description + progress;
    }
    return true;
}

bool cltQuestManagerOld::DescribeQuestConditions(
    CharSlot charSlot, int32_t step, int32_t quest, char16_t* out, size_t capacity)
{
    const cltCharClient* const who = FindCharacter(charSlot);
    const PersonQuestProgress* const progress = who ? FindProgress(*who) : nullptr;
    // Step 0 stands for the special quest, which is kept in the character's progress and not in
    // the quest tables.
    const cltQuestStepInfo* const info = !progress   ? nullptr
                                         : step == 0 ? &progress->GetSpecialQuest()
                                                     : FindQuestByKey(step);
    std::u16string text;
    // info is set only when progress was found, and that only for an existing character, so who
    // can't be null here.
    const bool isKnown = info && DescribeClearConditions(*who, quest, *info, text);
    // Copied after a failure too, so out then holds what was described up to that point.
    CopyText(out, capacity, text);
    return isKnown;
}

std::u16string DescribeAcceptCondition(const QuestAcceptCondition& accept)
{
    std::u16string text;
    const auto add = [&](std::u16string_view line) { AddLine(text, line); };
    // Without an upper limit only the lowest level is named, otherwise the range. A level of 0
    // gives no line.
    if (accept.level > 0)
        add(accept.limitLevel < 1 ? FillInOrder(178, accept.level) : FillInOrder(273, accept.level, accept.limitLevel));
    // The cast keeps only the low byte, so 257 would find the name of skill 1. The test for 1 to
    // 49 on the uncast value rules this out.
    if (const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(accept.skill));
        accept.skill > 0 && accept.skill < 50 && skill)
        add(Fill(179, u"skillname", skill, u"$skilllevel", accept.skillLevel));
    // Quest 0 is left out as well as -1, which stands for having no step before.
    if (const int32_t quest = accept.stepBefore > 0 ? Quests().FindQuestOfUnique(accept.stepBefore) : -1; quest > 0)
        if (const std::u16string giver = GiverName(quest), title = StepTitle(accept.stepBefore);
            !giver.empty() && !title.empty())
            add(Fill(53, u"npcname", giver, u"quest", title));
    return text;
}

std::u16string DescribeTimeLimit(const cltQuestStepInfo& step)
{
    // The limit is in milliseconds. 3,725,000 gives 3725 seconds, shown as 1 hour, 2 minutes and 5
    // seconds; 5,400,000 leaves out the seconds, as parts of 0 are skipped. Less than 1000 gives
    // an empty text.
    const uint32_t seconds = step.timeLimit / 1000;
    const struct
    {
        int32_t text;
        const char16_t* place;
        uint32_t amount;
    } parts[] = { { 1616, u"$hour", seconds / 3600 }, { 1617, u"$minute", seconds / 60 % 60 },
        { 3068, u"$second", seconds % 60 } };
    std::u16string text;
    for (const auto& part : parts)
    {
        if (!part.amount)
            continue;
        char16_t line[128];
        FormatNamedText(line, GetText_Interface(part.text), part.place, part.amount);
        text += (text.empty() ? u"" : u" ") + std::u16string(line);
    }
    return text;
}

// --- Rewards ---------------------------------------------------------------------------------------------------------

static std::u16string NamedNumber(int32_t text, int64_t amount)
{
    return Format(u"%s:%s", Words(text), GroupedNumber(amount));
}

std::u16string DescribeRewardRecord(const QuestRewardRecord& reward)
{
    // The numbers of the texts that name reward.amounts, in the same order: amounts[2] goes with
    // text 7. Both must be changed together.
    static constexpr int32_t points[] = { 5, 6, 7, 8, 9, 10 };
    std::u16string text;
    if (reward.amount != 0)
        AddLine(text, Fill(257, u"$num", reward.amount));
    if (reward.money != 0)
        AddLine(text, Fill(258, u"$8num", reward.money));
    // An item that has no name gets no line, even when its number is set.
    if (const std::u16string item = ItemName({ reward.item }); reward.item != 0 && !item.empty())
        AddLine(text, Fill(3, u"itemname", item, u"$itemnum", int32_t(reward.itemCount)));
    if (reward.amount16 != 0)
        AddLine(text, Fill(259, u"$num", reward.amount16));
    for (size_t i = 0; i < std::size(points); i++)
        if (reward.amounts[i] != 0)
            AddLine(text, NamedNumber(points[i], reward.amounts[i]));
    if (reward.amount40 != 0)
        AddLine(text, NamedNumber(216, reward.amount40));
    if (const char16_t* const skill = cltSkillManager::GetMakeSkillName(reward.makeSkill); reward.makeSkill && skill)
        AddLine(text, Format(u"%s:%s", Words(177), skill));
    return text;
}

// Experience shows in another colour while more of it is given.
static int32_t GetExperienceText()
{
    constexpr int32_t plain = 257, byEvent = 278, byBuff = 288;
    constexpr int32_t experienceEvent = 20, buffs[] = { 90, 168 };
    const cltCharClient* const own = FindOwnChar();
    // The order decides when several bonuses run at once: the hourly one hides the event, and the
    // event hides the buffs. The hourly one needs no character; the other two do.
    if (pclClient->GetBonusTime().GetHourly().running)
        return byBuff;
    if (own && pclClient->GetEventSwitches().IsEventOn(experienceEvent, own->GetLevel()))
        return byEvent;
    return own && own->GetPersonInfo() &&
                   std::ranges::any_of(buffs, [&](int32_t buff) { return own->GetPersonInfo()->HasBuff(buff); })
               ? byBuff
               : plain;
}

// Much experience costs stamina where the server has it.
static bool CostsStamina(int64_t experience)
{
    // Exactly 10,000 already costs stamina; 9,999 doesn't.
    return experience >= 10'000 && pclClient->HasServerAttribute(kServerStamina);
}
static std::u16string StaminaLine() { return Format(std::u16string_view(GetText_Interface(934)), 1); }

// Entries of a kind not handled here are passed over, whereas ListCompleteReward stops at them. An
// amount of 0 still gets its line.
std::u16string DescribeCompleteReward(const QuestCompleteReward& reward)
{
    std::u16string text;
    for (const QuestRewardEntry& entry : reward.entries)
        switch (entry.kind)
        {
            case QuestRewardEntry::kMoney: AddLine(text, Fill(258, u"$8num", entry.amount)); break;
            case QuestRewardEntry::kCoin: AddLine(text, Fill(259, u"$8num", entry.amount)); break;
            case QuestRewardEntry::kExperience:
                AddLine(text, Fill(GetExperienceText(), u"$8num", entry.amount));
                // Told right behind the experience that causes it, once for each such entry.
                if (CostsStamina(entry.amount))
                    AddLine(text, StaminaLine());
                break;
            case QuestRewardEntry::kItem:
                if (const std::u16string item = ItemName({ entry.value }); !item.empty())
                    AddLine(text, Fill(3, u"itemname", item, u"$itemnum", int32_t(entry.amount)));
                break;
            case QuestRewardEntry::kMakeSkill:
                if (const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(entry.value)))
                    AddLine(text, Format(u"%s:%s", Words(177), skill));
                break;
        }
    return text;
}

std::u16string DescribeStepReward(const cltQuestStepInfo& step)
{
    std::u16string text = DescribeCompleteReward(step.completeReward);
    // Tested first, because AddLine would put a break even before an empty text.
    if (const std::u16string more = DescribeRewardRecord(step.reward); !more.empty())
        AddLine(text, more);
    return text;
}

// All reward rows pass through here and so share one colour.
static void AddRow(CDUIListBox& list, const std::u16string& text)
{
    constexpr Color rewardColor = 0xFFFFAB8D;
    CDUIListBoxItem row;
    row.SetColumnText(0, text);
    row.SetColor(rewardColor);
    list.AddItem(row);
}

static void AddAmountRow(CDUIListBox& list, int32_t text, int64_t amount)
{
    // Leaving out zeros here lets callers hand over each field without a test.
    if (amount != 0)
        AddRow(list, Format(u"%s %s", Words(text), GroupedNumber(amount)));
}

static void AddItemRow(CDUIListBox& list, int32_t unique, int64_t count)
{
    if (const std::u16string item = ItemName({ unique }); unique != 0 && !item.empty())
        AddRow(list, Format(u"%s %s %s", Words(169), item, GroupedNumber(count)));
}

// Adds to the rows already in the list and doesn't clear it, so it can follow ListCompleteReward.
void ListRewardRecord(const QuestRewardRecord& reward, CDUIListBox& list)
{
    AddAmountRow(list, 167, reward.amount);
    AddAmountRow(list, 168, reward.money);
    AddItemRow(list, reward.item, reward.itemCount);
    AddAmountRow(list, 170, reward.amount16);
    for (int32_t i = 0; i < int32_t(std::size(reward.amounts)); i++)
        AddAmountRow(list, 171 + i, reward.amounts[i]);
    if (const char16_t* const skill = cltSkillManager::GetMakeSkillName(reward.makeSkill); reward.makeSkill && skill)
        AddRow(list, Format(u"%s %s", Words(177), skill));
    // Called once behind all the rows, not for each of them.
    list.Refresh();
}

// Returns false at the first kind it doesn't know. The rows added before it stay in the list, and
// Refresh isn't called.
bool ListCompleteReward(const QuestCompleteReward& reward, CDUIListBox& list)
{
    for (const QuestRewardEntry& entry : reward.entries)
        switch (entry.kind)
        {
            case QuestRewardEntry::kMoney: AddAmountRow(list, 168, entry.amount); break;
            case QuestRewardEntry::kExperience:
                AddAmountRow(list, 167, entry.amount);
                if (CostsStamina(entry.amount))
                    AddRow(list, StaminaLine());
                break;
            case QuestRewardEntry::kItem: AddItemRow(list, entry.value, entry.amount); break;
            case QuestRewardEntry::kCoin: AddAmountRow(list, 170, entry.amount); break;
            // Accepted without a row, so it doesn't end up in the default case and break off the
            // list.
            case QuestRewardEntry::kMakeSkill: break;
            default: return false;
        }
    list.Refresh();
    return true;
}

void ListStepReward(const cltQuestStepInfo& step, CDUIListBox& list)
{
    // The record's rows follow only when every entry of the complete reward was of a known kind.
    if (ListCompleteReward(step.completeReward, list))
        ListRewardRecord(step.reward, list);
}

// Shortens the head from its end and keeps the tail whole, so a counter behind a long name stays
// readable: "Golden Sword" and "(3/10)" may become "Golden Sw...(3/10)". The head is a copy, so
// the caller's string isn't changed.
std::u16string FitTextToWidth(const CDUIControl& control, int32_t width, std::u16string head, std::u16string_view tail)
{
    const CDUIElement* const font = control.GetElement(0);
    // Without a font nothing can be measured; everything then counts as fitting and the text comes
    // back uncut.
    const auto fits = [&](const std::u16string& text)
    { return !font || control.GetDialog()->GetTextWidth(text.c_str(), *font) <= width; };
    std::u16string text = head + std::u16string(tail);
    if (fits(text))
        return text;
    // The last try is an empty head, that is "..." and the tail. If even this is too wide, the
    // full text is returned, so the result may exceed the width.
    while (!head.empty())
    {
        head.pop_back();
        if (std::u16string shorter = Format(u"%s...%s", head, tail); fits(shorter))
            return shorter;
    }
    return text;
}
