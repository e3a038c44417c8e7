// The tables behind CMagicAttribute: what each magic does at each grade, and what it looks like.
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "game/battle/CMagicAttribute.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/CharActions.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/AttackWords.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"
#include "platform/CodePage.h"

#include <algorithm>

// A word of the tables and the number the game stores for it.
struct MagicWord
{
    std::u16string_view word;
    int32_t value;
};

// Returns `missing` for an unknown word, so callers must pass a value that no entry of the list
// uses if they want to tell the two apart.
template <size_t N>
static int32_t FindWord(const MagicWord (&words)[N], std::u16string_view word, int32_t missing)
{
    const auto found = std::ranges::find(words, word, &MagicWord::word);
    return found == std::end(words) ? missing : found->value;
}

static constexpr MagicWord kTargets[] = { { u"ENEMY", 1 }, { u"ENEMYGUN", 2 }, { u"ENEMYBOW", 3 },
    { u"ENEMYCANNON", 4 }, { u"ENEMYSWORD", 5 }, { u"ENEMYSPEAR", 6 }, { u"ENEMYAXE", 7 }, { u"ENEMYSTAFF", 8 },
    { u"ENEMYGTR", 9 }, { u"ENEMYSAW", 10 }, { u"ENEMYWHIP", 11 }, { u"ENEMYMELEE", 12 }, { u"ENEMYRANGE", 13 },
    { u"ENEMYEXCEPTHERO", 14 }, { u"SELF", 15 }, { u"FRIENDLY", 16 }, { u"FRIENDLYRANGE", 17 },
    { u"FRIENDLYMELEE", 18 }, { u"HEAL", 19 }, { u"ALL", 20 }, { u"DEADALLY", 21 }, { u"SYNCOPEALLY", 22 },
    { u"ENEMYHERO", 23 }, { u"FRIENDLYNOSELF", 24 }, { u"FRIENDLYNOSELFHERO", 25 } };
static constexpr MagicWord kReaches[] = { { u"AT_REACH_0", 0 }, { u"AT_REACH_1", 1 }, { u"AT_REACH_2", 2 } };
static constexpr MagicWord kActivations[] = { { u"ACTIVE", 1 }, { u"PASSIVE", 2 }, { u"SUB", 3 }, { u"SUB2", 4 },
    { u"ACTIVESUB2", 5 }, { u"PASSIVE2", 6 } };
static constexpr MagicWord kWeaponGroups[] = { { u"WPNTYPE_MELEE", 1 }, { u"WPNTYPE_RANGE", 2 },
    { u"WPNTYPE_MAGIC", 3 } };
static constexpr MagicWord kBurns[] = { { u"BURNON", 1 }, { u"BURNOFF", 2 } };
static constexpr MagicWord kOptions[] = { { u"ATB_CANCELLATION", 1 } };
// OBJ_THUNDER is 0, so a magic without an object needs -1, which ReadAnimation passes as the
// missing value.
static constexpr MagicWord kObjects[] = { { u"OBJ_THUNDER", 0 }, { u"OBJ_FIREBALL14", 1 }, { u"OBJ_STAMPEDE", 2 },
    { u"OBJ_METEOR", 3 }, { u"OBJ_RAINOFFIRE1", 4 }, { u"OBJ_RECALL", 5 }, { u"OBJ_FIREBALL", 6 }, { u"OBJ_RUSH", 7 } };

// The copy gives the key a terminating zero, which a view into a cell need not have. The result is
// -1 or a number from 1 up, not 0.
static int32_t FindMagic(std::u16string_view key) { return FindMagicIndex(std::u16string(key).c_str()); }

// --- What a magic does -----------------------------------------------------------------------------------------------

static constexpr int32_t kColumns = 98;

// Ties a column of the table, counted from 1, to the field that takes its number.
struct NumberColumn
{
    int32_t column;
    int32_t MagicAttribute::*value;
};

// Plain numbers that FillAttribute copies without a check. Columns that hold words, flags or
// growth pairs are left out here and read one by one there. Columns and record places differ:
// column 52 fills value72.
static constexpr NumberColumn kNumbers[] = {
    { 3, &MagicAttribute::value2 },
    { 4, &MagicAttribute::grade },
    { 5, &MagicAttribute::maxLevel },
    { 6, &MagicAttribute::value5 },
    { 7, &MagicAttribute::value6 },
    { 13, &MagicAttribute::levelBase },
    { 14, &MagicAttribute::levelStep },
    { 16, &MagicAttribute::value20 },
    { 17, &MagicAttribute::powerBase },
    { 18, &MagicAttribute::powerStep },
    { 19, &MagicAttribute::rateBase },
    { 20, &MagicAttribute::rateStep },
    { 21, &MagicAttribute::value25 },
    { 22, &MagicAttribute::value26 },
    { 23, &MagicAttribute::power2Base },
    { 24, &MagicAttribute::power2Step },
    { 44, &MagicAttribute::value62 },
    { 45, &MagicAttribute::value63 },
    { 46, &MagicAttribute::value64 },
    { 47, &MagicAttribute::value65 },
    { 48, &MagicAttribute::value66 },
    { 49, &MagicAttribute::value67 },
    { 50, &MagicAttribute::value68 },
    { 52, &MagicAttribute::value72 },
    { 53, &MagicAttribute::value73 },
    { 54, &MagicAttribute::value74 },
    { 55, &MagicAttribute::value75 },
    { 56, &MagicAttribute::value76 },
    { 57, &MagicAttribute::value77 },
    { 58, &MagicAttribute::value78 },
    { 59, &MagicAttribute::value79 },
    { 60, &MagicAttribute::manaBase },
    { 61, &MagicAttribute::manaStep },
    { 63, &MagicAttribute::value82 },
    { 65, &MagicAttribute::value83 },
    { 66, &MagicAttribute::lifeMax },
    { 67, &MagicAttribute::lifeMin },
    { 68, &MagicAttribute::value86 },
    { 70, &MagicAttribute::value88 },
    { 71, &MagicAttribute::value90 },
    { 72, &MagicAttribute::value91 },
    { 73, &MagicAttribute::value92 },
    { 75, &MagicAttribute::value93 },
    { 76, &MagicAttribute::value94 },
    { 79, &MagicAttribute::value97 },
    { 80, &MagicAttribute::value98 },
    { 81, &MagicAttribute::value99 },
    { 83, &MagicAttribute::value106 },
    { 85, &MagicAttribute::value101 },
    { 86, &MagicAttribute::value102 },
    { 87, &MagicAttribute::value103 },
    { 88, &MagicAttribute::value104 },
    { 89, &MagicAttribute::value105 },
    { 94, &MagicAttribute::value107 },
    { 95, &MagicAttribute::value108 },
    { 96, &MagicAttribute::value109 },
    { 97, &MagicAttribute::value110 },
    { 98, &MagicAttribute::value111 },
};

// In the order of MagicAttribute::growth, which GetGrowth indexes by pair. That is why 38, the
// column for escape, stands last instead of between 36 and 40.
static constexpr int32_t kGrowthColumns[] = { 26, 28, 30, 32, 34, 36, 40, 42, 90, 92, 38 }; // base; the step is next

// One row of the table as text. The accessors take column numbers from 1, as the lists above do,
// and subtract one; they do not check the range.
struct MagicCells
{
    std::u16string_view cell[kColumns];

    std::u16string_view Word(int32_t column) const { return cell[column - 1]; }
    std::u16string Text(int32_t column) const { return std::u16string(cell[column - 1]); }
    int32_t Number(int32_t column) const { return int32_t(ParseInteger(cell[column - 1])); }
    bool IsTrue(int32_t column) const { return cell[column - 1] == u"TRUE"; }
};

// "WPNTYPE_GUN+WPNTYPE_BOW": a bit for each.
static uint32_t ParseWeaponTypeList(std::u16string_view list)
{
    // Names are looked up among the loaded weapon types, and one that is unknown is skipped
    // without a message. Blanks are removed first, so names may be written with spaces around the
    // plus sign.
    const auto& types = pclLogic->GetAttackTypeInfoManager();
    std::u16string packed(list);
    std::erase(packed, u' ');
    uint32_t mask = 0;
    for (const std::u16string_view name : Split(packed, u"+"))
        if (const WeaponType type = types.FindWpnTypeIndex(std::u16string(name).c_str()); type != WeaponType::None)
            mask |= WeaponBit(type);
    return mask;
}

// Works like ParseWeaponTypeList, but with the words of kOptions; unknown words add no bit.
static int32_t ParseOptionList(std::u16string_view list)
{
    std::u16string packed(list);
    std::erase(packed, u' ');
    int32_t options = 0;
    for (const std::u16string_view name : Split(packed, u"+"))
        options |= FindWord(kOptions, name, 0);
    return options;
}

// Turns one row of cells into a record. Unknown words for target, reach or grid are reported, and
// the rest of the row is still read. The flags are added to and not cleared, so what the record
// held before the call matters; ReadRows decides whether that is an empty record or a copy.
static void FillAttribute(
    MagicAttribute& magic, const MagicCells& row, int32_t number, bool onBattleField, const CMagicAttribute& store)
{
    magic.magic = number;
    for (const NumberColumn& column : kNumbers)
        magic.*column.value = row.Number(column.column);
    for (size_t i = 0; i < std::size(kGrowthColumns); i++)
        magic.growth[i] = { row.Number(kGrowthColumns[i]), row.Number(kGrowthColumns[i] + 1) };
    // Stored as 0 or 1, whatever positive number the cell holds.
    magic.value29 = row.Number(25) > 0;
    magic.value95 = row.IsTrue(77);
    magic.value96 = row.IsTrue(78);
    magic.secondMagic = FindMagic(row.Word(15));
    magic.thirdMagic = FindMagic(row.Word(62));
    // An unknown activation counts as ACTIVE.
    magic.activation = FindWord(kActivations, row.Word(8), 1);
    magic.category = FindAttackCategory(row.Text(9).c_str());
    magic.burn = FindWord(kBurns, row.Word(69), 0);
    magic.destroy = row.Word(74) == u"DESTROYON";

    // Target numbers start at 1, so 0 can mean that the word is unknown. In that case the record
    // keeps the target it had.
    if (const int32_t target = FindWord(kTargets, row.Word(10), 0))
        magic.target = target;
    else
        ShowMessageBoxF(u"vds3fdsfs", u"Fsdf3df:%s", row.Word(10));
    // Reach 0 is a proper value, so here the missing word is marked by -1.
    if (const int32_t reach = FindWord(kReaches, row.Word(11), -1); reach >= 0)
        magic.reach = reach;
    else
        ShowMessageBoxF(u"vd22s3fdsfs2", u"Fsdf3df:%s", row.Word(11));
    // Battlefields have grid words of their own, so the same cell is looked up in a different
    // list.
    magic.grid = onBattleField ? FindBFAttackGrid(row.Text(12).c_str()) : FindAttackGrid(row.Text(12).c_str());
    if (magic.grid < 1)
        ShowMessageBoxF(u"Fdwf3dsf", u"222fds3ff:%s", row.Word(12));

    // NULL leaves both group and mask at 0. A group word such as WPNTYPE_MELEE gives group 1 and
    // the mask the store holds for it; other text is read as a list of weapon types, with group 0.
    const bool anyWeapon = row.Word(51) == u"NULL";
    magic.weaponGroup = anyWeapon ? 0 : FindWord(kWeaponGroups, row.Word(51), 0);
    if (magic.weaponGroup)
        magic.weaponMask = store.GetWeaponGroupMask(magic.weaponGroup);
    else
        magic.weaponMask = anyWeapon ? 0 : ParseWeaponTypeList(row.Word(51));

    if (row.IsTrue(64))
        magic.flags |= MagicAttribute::UsesUpCaster;
    // The answer is kept in the record, so the gauge skills must be known before the tables are
    // read; a later change to them does not reach this flag.
    if (pclLogic->GetBattleGageSkillManager().IsGageSkill(number))
        magic.flags |= MagicAttribute::GaugeSkill;
    if (row.IsTrue(84))
        magic.flags |= 4;
    magic.kind = pclLogic->GetKindInfoSet().FindKindIndexByWideCode(row.Text(82).c_str());
}

// Reads one table into `rows` and points the given rules at the new records. rowOf holds an index
// into rows for each rule, magic and grade, with 0 for none, so several rules can share one
// record. `rules` must not be empty: its first entry stands for the whole list when old rows are
// looked up. An overlay replaces rows that exist already and adds no new magics or grades.
void CMagicAttribute::ReadRows(
    std::u16string_view path, const TableFault& fault, std::span<const Rules> rules, bool mayOverlap, bool overlay)
{
    const char16_t* const mark = overlay ? u"[LANG] " : u"";
    const auto report = [&](const char16_t* what, std::u16string_view key)
    { ShowMessageBoxF(u"Magic Error", u"%s%s:%s", mark, what, key); };

    // Records below this index were there before the call and may be shared with other rules.
    // Index 0 means no row, so rows must hold an entry there already.
    const uint32_t firstNew = uint32_t(rows.size());
    MagicCells row;
    const auto read = [&]
    {
        const int32_t magic = FindMagic(row.Word(1)), grade = row.Number(4);
        // A row with an unknown magic is reported and passed over with true; a bad grade or a
        // forbidden overlap returns false to ReadTable.
        if (magic < 1)
        {
            report(u"Magic Kind is Negative Value or Zero", row.Word(1));
            return true;
        }
        if (grade < 0 || grade >= kGrades)
        {
            report(u"Max Grade Overflow", row.Word(1));
            return false;
        }
        // Looks at the first of the rules alone, so the rules of one call should have the same
        // rows filled.
        if (!mayOverlap && !overlay && HasRow(rules[0], magic, grade))
        {
            report(u"Magic Kind Overlap", row.Word(1));
            return false;
        }
        // The overlay may name magics or grades the main table lacks; they are skipped without a
        // message.
        if (overlay && !HasRow(rules[0], magic, grade))
            return true;
        uint32_t place = rowOf[rules[0]][size_t(magic)][size_t(grade)];
        // Writing into an old record would change it for other rules that point to it, so a new
        // one is appended. If this call has made the record itself, as when a row is repeated, it
        // is written in place.
        if (place < firstNew) // not shared with other rules yet
        {
            // Outside an overlay the new record starts as a copy of the old, so flags already set
            // and a target or reach whose new word is unknown carry over.
            rows.push_back(overlay ? MagicAttribute() : MagicAttribute(rows[place]));
            place = uint32_t(rows.size()) - 1;
        }
        // An overlay row replaces the whole record; clearing it keeps flags of an earlier row from
        // mixing in.
        if (overlay)
            rows[place] = {};
        // The first of the rules also decides which grid words apply, so battlefield rules and
        // others cannot share a call.
        FillAttribute(rows[place], row, magic, rules[0] >= BattleField && rules[0] <= BattleFieldLeague, *this);
        for (const Rules of : rules)
            rowOf[of][size_t(magic)][size_t(grade)] = place;
        return true;
    };
    ReadTable(path, fault, read, row.cell);
    // Done after the whole table is in, since rows may come in any order of grades.
    for (const Rules of : rules)
        FillMissingGrades(of);
}

void CMagicAttribute::FillMissingGrades(Rules of)
{
    // A missing grade takes the record of the grade before it. With rows for grades 0 and 3,
    // grades 1 and 2 share the record of 0, and those from 4 up that of 3. Without grade 0 the
    // magic is left alone.
    for (RowOfGrade& grades : rowOf[of])
        for (size_t grade = 1; grades[0] && grade < grades.size(); grade++)
            if (!grades[grade])
                grades[grade] = grades[grade - 1];
}

// Reads the main table and then the language's own version over it. The order matters, because the
// overlay accepts just the rows that the first pass has put in place.
void CMagicAttribute::ReadAttribute(const char16_t* path, std::initializer_list<Rules> rules, bool mayOverlap)
{
    const std::span<const Rules> of(rules.begin(), rules.size());
    ReadRows(path, { "CMagicAttribute::ReadAttribute", "LoadFail Magic.ndt()" }, of, mayOverlap, false);
    ReadRows(LanguagePath(path), nullptr, of, true, true);
}

// --- What a magic looks like -----------------------------------------------------------------------------------------

static int16_t FindEffect(std::u16string_view name)
{
    // MagicAnimationSet keeps effects in 16 bits, so the index is narrowed here.
    return int16_t(FindEffectIndexByScan(std::u16string(name).c_str()));
}

// Words other than CENTER, an empty cell included, give 1.
static int16_t FindPlace(std::u16string_view word) { return word == u"CENTER" ? 2 : 1; }

// Fills the entry of each magic with its objects and four animation sets. The sets differ in which
// columns they draw on, so the row reader passes column numbers to `set`.
void CMagicAttribute::ReadAnimation()
{
    std::u16string_view cells[23];
    const auto word = [&](int32_t column) { return cells[column - 1]; };
    // Column 0 means that the table has none: the animation is then 0, the flag false and the
    // place 1. Effects are read without that test, so their columns must be real ones.
    const auto set = [&](int32_t animation, int32_t flag, std::array<int32_t, 3> effects, std::array<int32_t, 3> places)
    {
        MagicAnimationSet result;
        result.animation = animation ? int16_t(FindActionByName(std::u16string(word(animation)).c_str())) : int16_t(0);
        result.flag = flag && word(flag) == u"TRUE";
        for (size_t i = 0; i < 3; i++)
        {
            result.effects[i] = FindEffect(word(effects[i]));
            result.places[i] = places[i] ? FindPlace(word(places[i])) : int16_t(1);
        }
        return result;
    };
    const auto row = [&]
    {
        const int32_t magic = FindMagic(word(1));
        // GetMagicEntry is dereferenced unchecked below, so unknown magics have to leave here.
        if (magic < 1)
            return ShowMessageBoxF(u"2aaFeesdaf", u"fsd5:%s", word(1));
        MagicEntry& entry = *GetMagicEntry(magic);
        entry.animationValue = int32_t(ParseInteger(word(2)));
        entry.objectType = FindWord(kObjects, word(3), -1);
        entry.alternativeObjectType = FindWord(kObjects, word(4), -1);
        entry.first = set(5, 6, { 7, 8, 9 }, {});
        // In this set effects and places alternate: the effect in column 12 has its place in 13.
        entry.second = set(10, 11, { 12, 14, 16 }, { 13, 15, 17 });
        entry.third = set(0, 0, { 20, 21, 22 }, {});
        // Shares its second and third effects with the set above; the first alone comes from
        // another column.
        entry.fourth = set(0, 0, { 23, 21, 22 }, {});
        entry.ranged = word(18) == u"RANGE";
        entry.status = FindStatusFlags(std::u16string(word(19)).c_str());
    };
    ReadTable(u"Magic/MagicAnimation.ndt", "CMagicAttribute::ReadAnimation", row, cells);
}

// Reads options, status bonuses and links between magics. Bonuses sit in the entry of the row's
// magic, while the links are gathered in one list for the whole table.
void CMagicAttribute::ReadEtcInfo()
{
    std::u16string_view key, options, bonuses[10], linked[2];
    // The list is appended to below, so reading again without this would double it.
    links.clear();
    const auto row = [&]
    {
        const int32_t magic = FindMagic(key);
        if (magic < 0)
            return;
        MagicEntry& entry = *GetMagicEntry(magic);
        entry.options = ParseOptionList(options);
        // The loop may stop early, so bonuses of an earlier reading are wiped first.
        std::ranges::fill(entry.bonuses, MagicEntry::StatusBonus());
        for (size_t i = 0; i < std::size(entry.bonuses); i++)
        {
            // Cells hold a status and its number in turn: bonus 2 comes from cells 4 and 5. The
            // first empty status ends the list, even if later cells are filled.
            const StatusFlags status = FindStatusFlags(std::u16string(bonuses[2 * i]).c_str());
            if (status.IsEmpty())
                break;
            entry.bonuses[i] = { status, int32_t(ParseInteger(bonuses[2 * i + 1])) };
        }
        const int32_t first = FindMagic(linked[0]), second = FindMagic(linked[1]);
        // A link needs two known magics; the third number is the magic of the row itself.
        if (first > 0 && second > 0)
            links.push_back({ first, second, magic });
    };
    ReadTable(u"Magic/MagicEtcInfo.ndt", { "CMagicAttribute::ReadEtcInfo", "LoadFail MagicEtcInfo.ndt()" }, row, key,
        options, bonuses, linked);
}
