/*
 * Fills the kinds and rides of a cltKindInfoSet from the tables under CharInfo. LoadKinds creates
 * the kind records and their codes, and LoadRides the rides; the other steps look a record up, by
 * the number of its key or by its code, and add to it, so those two come before whatever uses
 * their records. The key numbers come from KindIndexHash, which has to be loaded earlier. In each
 * table step a lambda works on captured variables that the reader fills with the columns of one
 * row.
 */
#include "game/char/KindTableReader.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "engine/world/N3DCAnimDataFile.h"
#include "game/char/CharActions.h"
#include "game/char/KindIndexHash.h"
#include "game/common/AttackWords.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"
#include "platform/CodePage.h"

#include <algorithm>

static constexpr int32_t kDefaultValue3 = 110;

// "KIND_HEROMSWD3" -> "HEROMSWD3"
static std::string CodeOfKey(std::u16string_view key)
{
    // Without an underscore find gives npos, and npos + 1 is 0, so the key stays whole. The cut to
    // 31 leaves room for the closing zero in the 32-character buffers that codes are read into.
    const std::string narrow = platform::ToCodePage(Left(key, 127));
    return narrow.substr(narrow.find('_') + 1).substr(0, 31);
}

cltKindInfo* KindTableReader::Find(const std::string& code) const
{
    return set.GetKindInfo(set.FindKindIndexByCode(code.c_str()));
}

void KindTableReader::LoadKinds()
{
    std::u16string key;
    // The number column is read only to reach the columns behind it; the kind's number is the one
    // KindIndexHash has for the key.
    int32_t number, value1 = 0, value2 = 0;
    const auto row = [&]
    {
        const int32_t kind = KindIndexHash::FindIndex(key.c_str());
        if (kind < 1 || kind > cltKindInfoSet::kMaxKind)
            return;
        auto& slot = set.kinds[size_t(kind)];
        // The later row replaces the whole record. The old code has to go as well, or Find would
        // lead from it to the new kind.
        if (slot) // a second key for it: the first names nobody any more
            std::erase_if(set.codes, [=](const auto& known) { return known.second == kind; });
        slot = std::make_unique<cltKindInfo>();
        slot->kind = slot->baseKind = kind;
        slot->value1 = value1;
        slot->value2 = value2;
        slot->value3 = kDefaultValue3;
        const std::string code = CodeOfKey(key);
        CopyText(slot->code, std::size(slot->code), code);
        slot->SetModelName(slot->code);
        // Two keys can end in the same code, for one because codes are cut to 31 characters. The
        // lower number then keeps it, whatever the row order: of kinds 120 and 80, Find gives 80.
        const auto [place, isNew] = set.codes.emplace(code, kind);
        if (!isNew)
            place->second = std::min(place->second, kind);
    };
    ReadSection(u"CharInfo\\CharKindInfo.ndt", nullptr, u"CHARKIND_INFO", row, key, number, value1, value2);
}

void KindTableReader::LoadCraftLists()
{
    std::u16string key, skill;
    int32_t limit = 0, list = 0;
    const auto row = [&]
    {
        cltKindInfo* const kind = set.GetKindInfo(KindIndexHash::FindIndex(key.c_str()));
        // The list number comes from the table and is used as an index, so a row with anything but
        // 0 or 1 is dropped.
        if (kind && (list == 0 || list == 1))
            kind->craftLists[list].Add(FindMakeSkillIndex(skill.c_str()), limit);
    };
    ReadSection(u"CharInfo\\MakeSkillInfo.ndt", nullptr, u"MAKESKILLSET_INFO", row, key, skill, limit, list);
}

void KindTableReader::LoadImmunities()
{
    // The columns are not in the order of the bits: TRUE in the first and third gives 2 | 1 = 3.
    static constexpr uint32_t kBits[] = { 2, 4, 1, 8 };
    std::u16string key;
    std::u16string_view immune[4];
    const auto row = [&]
    {
        if (cltKindInfo* const kind = set.GetKindInfo(KindIndexHash::FindIndex(key.c_str())))
            for (size_t i = 0; i < std::size(kBits); i++)
                if (EqualNoCase(immune[i], u"TRUE"))
                    kind->immuneFlags |= kBits[i];
    };
    ReadSection(LanguagePath(u"CharInfo/CharImmune.ndt"), nullptr, u"immune", row, key, immune);
}

void KindTableReader::LoadRides()
{
    std::u16string key, type, kind;
    int32_t number, flag = 0;
    const auto row = [&]
    {
        const int32_t ride = FindRideKindIndex(key.c_str());
        if (ride < 1 || ride > cltKindInfoSet::kMaxRide)
            return;
        auto& slot = set.rides[size_t(ride)];
        slot = std::make_unique<RideInfo>();
        // A type without a number is -1 and becomes 255 in this cast.
        slot->type = uint8_t(FindRideTypeIndex(type.c_str()));
        CopyText(slot->code, std::size(slot->code), CodeOfKey(key));
        slot->flag = flag > 0;
        slot->kind = KindIndexHash::FindIndex(kind.c_str());
    };
    ReadSection(u"CharInfo\\RideKindInfo.ndt", nullptr, u"RIDEKIND_INFO", row, key, number, type, kind, flag);
}

static KindViewPlacement FindPlacement(const N3DCAnimDataFile& models, const char* model)
{
    KindViewPlacement view;
    const struct
    {
        const char* setting;
        float& value;
    } values[] = {
        { "UIDIFFSCALE", view.scale },
        { "UIDIFFXPOS", view.x },
        { "UIDIFFYPOS", view.y },
        { "UIDIFFZPOS", view.z },
        { "ADJUSTXPOS", view.adjustX },
        { "ADJUSTYPOS", view.adjustY },
        { "ADJUSTZPOS", view.adjustZ },
    };
    // The settings are whole hundredths: "150" gives 1.5. The table holds references into view, so
    // each value lands directly in the result, and a setting that the model lacks leaves the
    // default of KindViewPlacement.
    for (const auto& [setting, value] : values)
        if (const char* const hundredths = models.GetModelSetting(model, setting))
            value = float(std::atoi(hundredths)) / 100;
    return view;
}

void KindTableReader::LoadModelData(const N3DCAnimDataFile& models)
{
    constexpr int32_t kFramesPerSecond = 30;
    const int32_t system = KindIndexHash::FindIndex(u"KIND_SYSTEM");
    for (auto& kind : set.kinds)
    {
        if (!kind || kind->kind == system || !*kind->modelName)
            continue;
        kind->view = FindPlacement(models, kind->modelName);
        // Heroes and defence kinds keep only the sequences they can use; other kinds take all of
        // them. IsDefenceKind needs the families of KindIndexHash to be loaded.
        const bool ownWeaponOnly = IsHeroKindIndex(kind->kind) || IsDefenceKind(kind->kind);
        for (const auto& sequence : models.GetSequences(kind->modelName))
        {
            // Sequence ids run in tens, one action per ten and one weapon per place in it. Id 27
            // gives action 26 / 10 + 1 = 3 and weapon 26 % 10 = 6.
            const int32_t action = (sequence.id - 1) / 10 + 1;
            // From Whip upwards the kind's own weapon is taken instead of the one in the id, so
            // the test below never drops a sequence of such a kind. weaponType must therefore be
            // set before this step.
            const WeaponType weapon =
                kind->weaponType >= WeaponType::Whip ? kind->weaponType : WeaponType((sequence.id - 1) % 10);
            // What stays is a set animation, a sequence of his own weapon, or a sword sequence of
            // an action that needs no particular weapon.
            if (ownWeaponOnly && !IsSetAnimationNumber(sequence.id) && weapon != kind->weaponType &&
                !(weapon == WeaponType::Sword && IsWeaponFreeAction(action)))
                continue;
            AniEntry entry;
            entry.number = sequence.id;
            entry.speed = int32_t(sequence.b * 100);
            // Seconds become frames at 30 a second: 0.5 gives 15. Very short times would round
            // down to 0, so 0.02 is raised to 1.
            entry.frames = std::max(1, int32_t(sequence.a * kFramesPerSecond));
            entry.fourth = int32_t(sequence.c);
            // The names end with a null. Events that are missing or not later than 0 are left out
            // and the rest close up, so the place in frames does not tell which event it was. The
            // array needs room for as many hits as there are names.
            for (int32_t i = 0; const char* const event = GetHitEventName(i); i++)
                if (const auto time = sequence.keys.find(event); time != sequence.keys.end() && time->second > 0)
                    entry.hits.frames[entry.hits.count++] =
                        int16_t(std::max(1, int32_t(time->second * kFramesPerSecond)));
            const auto trail = sequence.pairs.find("ENABLETRAIL");
            entry.trail = trail != sequence.pairs.end() && trail->second == "TRUE";
            kind->AddAnimation(entry);
        }
    }
    // A ride has no model name of its own here; its code serves as one.
    for (auto& ride : set.rides)
        if (ride && *ride->code)
            ride->view = FindPlacement(models, ride->code);
}

void KindTableReader::LoadSoundEvents()
{
    char code[32];
    std::u16string events[6];
    const auto row = [&]
    {
        if (cltKindInfo* const kind = Find(code))
            for (size_t i = 0; i < std::size(events); i++)
                kind->soundEvents[i] = std::max(0, FindEffectEventId(events[i].c_str()));
    };
    ReadTable(u"CharInfo/CharSoundEffectInfo.ndt", nullptr, row, code, events);
}

void KindTableReader::LoadEtcInfo()
{
    constexpr size_t kExplains = 5;
    char code[60];
    int32_t pair[2], flag1, flag2, unique, explains[kExplains];
    const auto row = [&]
    {
        cltKindInfo* const kind = Find(code);
        if (!kind)
            return ShowMessageBoxF(u"not Kind", u"Kind:[%s]", code);
        std::ranges::copy(pair, kind->etcPair);
        kind->etcFlag1 = flag1 > 0;
        kind->etcFlag2 = flag2 > 0;
        kind->uniqueExplain = unique;
        // Number 0 and texts that HasText denies are skipped, so the list has no gaps. The size
        // test matters when a kind has a second row: its texts are added to the first row's, up to
        // five in all.
        for (const int32_t text : explains)
            if (text && HasText(text, 1) && kind->explains.size() < kExplains)
                kind->explains.push_back(GetText_TextmgrNPC(text));
    };
    ReadTable(LanguagePath(u"CharInfo/CharEtcInfo.ndt"), { "SetWpnType()", "cltKindInfoSet::SetCharEtcInfo" }, row,
        code, pair, flag1, flag2, unique, explains);
}

void KindTableReader::LoadOneLevelMercenaries()
{
    char code[32], base[32], next[4][32];
    int32_t level, employ, value4, values[4], value10;
    int64_t cost;
    const auto row = [&]
    {
        cltKindInfo* const kind = Find(code);
        // The same message appears for a code that is known but whose number is outside the
        // mercenary ranges.
        if (!kind || !IsSolKindIndex(kind->kind))
            return ShowMessageBoxF(u"not Kind", u"Kind:[%s]", code);
        GradeInfo& grade = kind->grade;
        grade.set = true;
        grade.heroLevel = int16_t(std::max(level, 1));
        grade.employ = employ;
        grade.value4 = value4;
        std::ranges::copy(values, grade.values);
        grade.cost = cost;
        grade.value10 = value10;
        if (const cltKindInfo* const found = Find(base))
            grade.baseKind = found->kind;
        // Unknown codes leave no hole: if the second of four is unknown, the first, third and
        // fourth fill places 0, 1 and 2, and place 3 stays as it was.
        size_t place = 0;
        for (const char* const following : next)
            if (const cltKindInfo* const found = Find(following))
                grade.next[place++] = found->kind;
    };
    ReadTable(LanguagePath(u"CharInfo/OneLevelSolInfo.ndt"),
        { "SetWpnType()", "cltKindInfoSet::SetOneLevelSolInfoData" }, row, code, level, employ, value4, values, cost,
        value10, base, next);
}

void KindTableReader::LoadMonsters()
{
    char code[60];
    int32_t values[2];
    char16_t difficulty[64];
    const auto row = [&]
    {
        cltKindInfo* const kind = Find(code);
        if (!kind)
            return ShowMessageBoxF(u"not Kind", u"Kind:[%s]", code);
        // Reads the flags of the kind, so those must be in place before this step; rows for kinds
        // that are not monsters change nothing.
        if (!kind->HasAtbFlag(KindFlag::MONSTER))
            return;
        std::ranges::copy(values, kind->monsterValues);
        if (values[1] > 1)
            kind->atbFlags |= uint64_t(KindFlag::PARTYMONSTER);
        // An unknown word counts as VERYEASY, since both give 0.
        kind->difficulty = uint8_t(FindDifficulty(difficulty));
    };
    ReadTable(u"CharInfo/CharMonsterInfo.ndt", nullptr, row, code, values, difficulty);
}
