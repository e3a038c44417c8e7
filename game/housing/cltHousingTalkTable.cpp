/*
 * Keeps the talk lines of four groups of employees, picks those that fit a code, grade, mood and
 * extra value, and finds the code to which an answer leads. LoadData must run before the lists can
 * be built. ExpandText then turns a line into what is shown: it replaces the names between # marks
 * with values from the house, the speaker and the player, and afterwards fits the particles to the
 * words so inserted. A value not yet known leaves its mark in place, and a missing gift is
 * requested from the server on the way.
 */
#include "game/housing/cltHousingTalkTable.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/housing/cltHouseEmploySkill.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameRequest.h"

#include <algorithm>
#include <optional>

static constexpr const char16_t* kGroupNames[] = { u"Null", u"Chef01", u"Chef02", u"Artisan01", u"Artisan02" };
static constexpr uint8_t kAny = 255;
static constexpr int32_t kCodes = 1024, kCommonCode = 0, kPresentCode = 53, kCommonFollow = -1;

// Rows are appended to what the groups already hold, so this is meant to run once for a table.
// Group 0 has no file and stays empty.
bool cltHousingTalkTable::LoadData()
{
    bool good = true;
    for (int32_t group = 1; group < kGroups; group++)
    {
        int32_t code, button, grade, mood, extra, nextCode, textId;
        const auto take = [&]
        {
            // Codes outside 0 to 1023 are dropped. The narrowing to a byte turns -1 into 255, so
            // both spellings of a grade or mood mean any.
            if (code >= 0 && code < kCodes)
                groups[size_t(group)].push_back(
                    { code, uint8_t(button), uint8_t(grade), uint8_t(mood), uint8_t(extra), nextCode, textId });
        };
        // The read stands before "good" in the condition, so one failed file does not keep the
        // later groups from loading.
        good = ReadTable(Format(u"Housing/HousingTalk_%s.ndt", kGroupNames[group]), nullptr, take, code, button, grade,
                   mood, extra, nextCode, textId) &&
               good;
    }
    return good;
}

// Grade and mood may be left open in the line by 255, but the extra value has to match exactly.
static bool Fits(const HousingTalkEntry& line, uint8_t grade, uint8_t mood, uint8_t extra)
{
    return (line.grade == grade || line.grade == kAny) && (line.mood == mood || line.mood == kAny) &&
           line.extra == extra;
}

int32_t cltHousingTalkTable::BuildTalkList(int32_t group, int32_t code, uint8_t grade, uint8_t mood, uint8_t extra,
    bool present, std::vector<HousingTalkEntry>& lines) const
{
    lines.clear();
    if (group < 1 || group >= kGroups)
        return 0;
    for (const HousingTalkEntry& line : groups[size_t(group)])
        if (line.code == code && Fits(line, grade, mood, extra))
            lines.push_back(line);
    // A last line with text -1 is a marker and not speech: it asks for the common lines to follow.
    // Without it the code's own lines are the whole answer.
    if (lines.empty() || lines.back().textId != kCommonFollow)
        return int32_t(lines.size());
    lines.pop_back();
    const auto own = int32_t(lines.size());
    // Common lines stand under code 0, and those with button 0 are left out. Without a present,
    // the lines that lead to code 53 are left out too.
    for (HousingTalkEntry line : groups[size_t(group)])
        if (line.code == kCommonCode && line.button && (present || line.nextCode != kPresentCode) &&
            Fits(line, grade, mood, extra))
        {
            line.code = code;
            // The button becomes the place in the list: after two own lines the common ones get 2,
            // 3 and so on. The next code stays as the table has it, so the answer still leads to
            // the same place.
            line.button = uint8_t(lines.size());
            lines.push_back(line);
        }
    return own;
}

int32_t cltHousingTalkTable::FindNextCode(
    int32_t group, int32_t code, uint8_t button, uint8_t grade, uint8_t mood, uint8_t extra) const
{
    // From the closest match to the loosest, whatever the order in the table. For grade 2 and mood
    // 3, a line for any grade with mood 3 beats one for grade 2 with any mood.
    const uint8_t wanted[][2] = { { grade, mood }, { kAny, mood }, { grade, kAny }, { kAny, kAny } };
    if (group >= 1 && group < kGroups)
        for (const auto& [wantedGrade, wantedMood] : wanted)
            for (const HousingTalkEntry& line : groups[size_t(group)])
                if (line.code == code && line.button == button && line.grade == wantedGrade &&
                    line.mood == wantedMood && line.extra == extra)
                    return line.nextCode;
    return kNoCode;
}

int32_t cltHousingTalkTable::GetJobGroup(int32_t kind)
{
    // The order must match the groups in kGroupNames: the third name, KIND_ARTISAN01, gives group
    // 3.
    static constexpr const char16_t* kinds[] = { u"KIND_CHEF01", u"KIND_CHEF02", u"KIND_ARTISAN01", u"KIND_ARTISAN02" };
    for (int32_t i = 0; i < int32_t(std::size(kinds)); i++)
        if (kind > 0 && KindIndexHash::FindIndex(kinds[i]) == kind)
            return i + 1;
    return 0;
}

// --- Texts -----------------------------------------------------------------------------------------------------------

// What he wishes for is asked of the server, until it has said so; its number comes along with its name.
static const HousePresent* FindGift(const HouseEmployee& employee, bool asks)
{
    struct Request
    {
        int32_t item = -10;
        int16_t count = -10, unused6 = 0;
        int32_t value = -10, none = -1;
        int64_t employee = 0;
        int32_t number = 0;
        uint8_t flag = 0, unused29[3] = {};
    };
    // The unused fields name the gaps at bytes 6 and 29, so that no padding is left unset: 16
    // bytes come before the employee's id, then 8, 4 and 4 make 32.
    static_assert(sizeof(Request) == 32);
    const HousePresent* const gift = House().FindPresent(employee.id);
    // The request does not wait for its answer: this call still returns null, and a later one
    // finds the gift once it is stored.
    if (!gift && asks)
        pclClient->SendMsg(
            cltMsg(GAMEMSG_REQUEST_EMPLOYPRESENTLOG, Request{ .employee = employee.id, .number = employee.number }));
    return gift;
}

static std::optional<std::u16string> NameOf(ItemKind item) // nothing for one that this edition does not know
{
    const std::u16string& name = ItemName(item);
    return name.empty() ? std::nullopt : std::optional(name);
}

// Things of the house: the gift that he wishes for, and what the workshop and the kitchen make.
static std::optional<std::u16string> ThingOfHouse(std::u16string_view token, const HouseEmployee* speaker)
{
    const bool isCount = token.find(u"num") != token.npos;
    const auto tell = [&](ItemKind item, int32_t count) { return isCount ? Format(u"%d", count) : NameOf(item); };
    if (token.starts_with(u"gift"))
    {
        // A token for the count does not send the request; the one for the name does.
        const HousePresent* const gift = speaker ? FindGift(*speaker, !isCount) : nullptr;
        if (gift && gift->item > 0 && gift->count > 0)
            return tell({ gift->item }, gift->count);
        return {};
    }
    // Kitchen tokens read the cooks' job and atelier tokens the artisans'. Any other token returns
    // nothing, and TokenValue goes on to its own names.
    const bool cooks = token.starts_with(u"coo") || token.ends_with(u"_kitchen");
    if (!cooks && !token.starts_with(u"craftitem") && !token.ends_with(u"_atelier"))
        return {};
    const CraftJob* const job = House().FindCraft(cooks);
    return job && !job->IsEmpty() ? tell(job->item, job->item.count) : std::nullopt;
}

static std::u16string TokenValue(std::u16string_view token, const HouseEmployee* speaker)
{
    constexpr int32_t kMakeSkills = 100;
    if (const auto thing = ThingOfHouse(token, speaker))
        return *thing;
    const cltCharClient* const self = FindOwnChar();
    if (token == u"employeename" && speaker)
        return std::u16string(speaker->name);
    // Without a speaker, "employeename" falls through to the player's own name.
    if (token == u"username" || token == u"employeename")
        return self ? self->GetName() : u"";
    if (token == u"myhomename")
        return std::u16string(House().GetInfo().name);
    for (int32_t i = 0; speaker && i < 2; i++)
    {
        const HouseEmployee::Skill& skill = speaker->skills[i];
        // Tokens count from 1 and the skills from 0: "job2level" reads skills[1].
        const std::u16string job = Format(u"job%d", i + 1);
        const char16_t* const name = pclClient->GetSkillManager().GetMakeSkillName(skill.kind);
        if (token == job)
            return name ? name : u"";
        if (token == job + u"level")
            return Format(u"%d", int32_t(skill.level));
        if (token == job + u"exp")
            return Format(u"%d", skill.exp);
        if (token == job + u"needexp")
            return Format(u"%d", GetLevelUpExp(kMakeSkills, skill.level + 1));
        // Null when there is no entry for the next level; the book tokens then fall through to the
        // end and keep their marks.
        const EmploySkillLevel* const next = pclLogic->GetHouseEmploySkill().GetEmploySkillLevel(skill.level + 1);
        if (token == Format(u"skillbookname%d", i + 1) && next)
            if (const auto book = NameOf({ next->material }))
                return *book;
        if (token == job + u"up_num" && next && next->count > 0)
            return Format(u"%d", next->count);
    }
    return Format(u"#%s#", token); // for a later step, as "#per#"
}

// "<a>vowel/consonant</a>" fits a particle to the syllable before it.
static std::u16string FitParticles(std::u16string_view text)
{
    constexpr std::u16string_view kBegin = u"<a>", kEnd = u"</a>";
    std::u16string fitted;
    while (true)
    {
        // When no opening mark is found, the search for the closing one starts at npos and fails
        // as well, so the single test below covers both cases.
        const size_t begin = text.find(kBegin), end = text.find(kEnd, begin);
        if (end == text.npos)
            return fitted.append(text);
        fitted += text.substr(0, begin);
        const std::u16string_view pair = text.substr(begin + kBegin.size(), end - begin - kBegin.size());
        const size_t slash = pair.find(u'/');
        // Hangul syllables start at 0xAC00 in blocks of 28, the first of each without a final
        // consonant. 0xAC00 leaves 0 and takes the part before the slash; 0xAC01 leaves 1 and
        // takes the part after it. Characters below that range, such as Latin letters and digits,
        // also take the second part.
        const bool endsInVowel = !fitted.empty() && fitted.back() >= 0xAC00 && (fitted.back() - 0xAC00) % 28 == 0;
        if (slash != pair.npos)
            fitted += endsInVowel ? pair.substr(0, slash) : pair.substr(slash + 1);
        text.remove_prefix(end + kEnd.size());
    }
}

std::u16string cltHousingTalkTable::ExpandText(const char16_t* source, const HouseEmployee* speaker)
{
    std::u16string_view text = source;
    if (text.find(u'#') == text.npos)
        return std::u16string(text);
    std::u16string expanded;
    while (!text.empty())
    {
        const size_t begin = text.find(u'#'), end = begin == text.npos ? begin : text.find(u'#', begin + 1);
        expanded += text.substr(0, begin);
        if (end == text.npos)
        {
            // The mark is dropped and the rest kept: "50# off" becomes "50 off".
            if (begin != text.npos) // a mark that stands alone
                expanded += text.substr(begin + 1);
            break;
        }
        // For "Hi #username#!" the token is "username". Its value goes straight to the output and
        // is not searched for further marks.
        expanded += TokenValue(text.substr(begin + 1, end - begin - 1), speaker);
        text.remove_prefix(end + 1);
    }
    // This has to come last, because the particle depends on the final syllable of the inserted
    // name.
    return FitParticles(expanded);
}
