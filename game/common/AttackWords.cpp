/*
 * Translates between the fixed words in data tables, the numbers that stand for them and the texts
 * shown to the player. Each table of Word rows serves both ways: FindValue goes from key to
 * number, FindWord from number to row, and NameOf from row to text. The public functions merely
 * choose a table and the answer for an unknown word. Searches are linear and stop at the first
 * match, so keys and values must stay unique within a table.
 */
#include "game/common/AttackWords.h"

#include "game/common/Texts.h"

#include <algorithm>
#include <iterator>
#include <string_view>

// One row of any table below. Tables without pictures leave the last member out and get three
// zeros.
struct Word
{
    std::u16string_view key;
    int32_t value;
    int32_t text;            // of the AttackType table
    int32_t picture[3] = {}; // for a grid: number, sheet and cell
};

// Rows are found by value, not by position, so their order is free and gaps are allowed: 29 has no
// row and counts as unknown. Different values may share text and picture, as 2 and 3 do, yet
// remain distinct numbers.
static constexpr Word kAttackGrids[] = {
    { u"AT_GRID_ONE", 1, 1, { 7, 1, 0 } },
    { u"AT_GRID_CROSS", 2, 2, { 10, 1, 4 } },
    { u"AT_GRID_CROSS2", 3, 2, { 10, 1, 4 } },
    { u"AT_GRID_COLUMN", 9, 3, { 12, 1, 2 } },
    { u"AT_GRID_COLUMN2", 10, 3, { 12, 1, 2 } },
    { u"AT_GRID_LINE", 11, 4, { 8, 1, 1 } },
    { u"AT_GRID_STTWO", 4, 5, { 9, 1, 3 } },
    { u"AT_GRID_STTWO2", 5, 5, { 9, 1, 3 } },
    { u"AT_GRID_ABR", 6, 6, { 8, 1, 1 } },
    { u"AT_GRID_ALL", 7, 7, { 11, 1, 5 } },
    { u"AT_GRID_ALLEXCEPTSELF", 8, 55, { 11, 1, 5 } },
    { u"AT_GRID_SWD", 12, 8, { 11, 2, 0 } },
    { u"AT_GRID_SPR", 13, 9, { 11, 2, 1 } },
    { u"AT_GRID_AXE", 14, 10, { 11, 2, 2 } },
    { u"AT_GRID_GUN", 15, 11, { 11, 2, 5 } },
    { u"AT_GRID_BOW", 16, 12, { 11, 2, 4 } },
    { u"AT_GRID_CAN", 17, 13, { 11, 2, 6 } },
    { u"AT_GRID_STF", 18, 14, { 11, 2, 7 } },
    { u"AT_GRID_GTR", 19, 69, { 11, 2, 8 } },
    { u"AT_GRID_SAW", 20, 68, { 11, 2, 3 } },
    { u"AT_GRID_RANGE", 21, 50, { 11, 1, 7 } },
    { u"AT_GRID_MELEE", 22, 51, { 11, 1, 6 } },
    { u"AT_GRID_MAGIC", 23, 52, { 11, 2, 7 } },
    { u"AT_GRID_HERO", 24, 53, { 11, 1, 0 } },
    { u"AT_GRID_CROSSRANDOM", 25, 2, { 10, 1, 4 } },
    { u"AT_GRID_RANDOM", 26, 7, { 11, 1, 5 } },
    { u"AT_GRID_WHIP", 27, 4, { 8, 1, 8 } },
    { u"AT_GRID_BOWFAN", 28, 117, { 8, 1, 9 } },
    { u"AT_GRID_BACKONE", 30, 117, { 8, 1, 9 } },
};

// Numbered independently of kAttackGrids: 4 is BF_AT_GRID_LINE here but AT_GRID_STTWO there.
// GetAttackGridName and GetAttackGridPicture search only the other table, so numbers from this one
// must not be passed to them.
static constexpr Word kBFAttackGrids[] = {
    { u"BF_AT_GRID_ONE", 1, 1, { 7, 0, 0 } },
    { u"BF_AT_GRID_STTWO", 2, 2, { 10, 0, 0 } },
    { u"BF_AT_GRID_COLUMN", 3, 2, { 10, 0, 0 } },
    { u"BF_AT_GRID_LINE", 4, 3, { 12, 0, 0 } },
    { u"BF_AT_GRID_TRIANGLE", 5, 3, { 12, 0, 0 } },
    { u"BF_AT_GRID_CROSS", 6, 4, { 8, 0, 0 } },
    { u"BF_AT_GRID_WIDTH", 7, 5, { 9, 0, 0 } },
    { u"BF_AT_GRID_HEIGHT", 8, 5, { 9, 0, 0 } },
    { u"BF_AT_GRID_DIA", 9, 6, { 8, 0, 0 } },
    { u"BF_AT_GRID_BOX", 10, 7, { 11, 0, 0 } },
    { u"BF_AT_GRID_SWD", 11, 55, { 11, 0, 0 } },
    { u"BF_AT_GRID_SPR", 12, 8, { 11, 0, 0 } },
    { u"BF_AT_GRID_AXE", 13, 9, { 11, 0, 0 } },
    { u"BF_AT_GRID_GUN", 14, 10, { 11, 0, 0 } },
    { u"BF_AT_GRID_BOW", 15, 11, { 11, 0, 0 } },
    { u"BF_AT_GRID_CAN", 16, 12, { 11, 0, 0 } },
    { u"BF_AT_GRID_STF", 17, 13, { 11, 0, 0 } },
    { u"BF_AT_GRID_GTR", 18, 14, { 11, 0, 0 } },
    { u"BF_AT_GRID_SAW", 19, 69, { 11, 0, 0 } },
    { u"BF_AT_GRID_RANGE", 20, 68, { 11, 0, 0 } },
    { u"BF_AT_GRID_MELEE", 21, 50, { 11, 0, 0 } },
    { u"BF_AT_GRID_MAGIC", 22, 51, { 11, 0, 0 } },
    { u"BF_AT_GRID_HERO", 23, 53, { 11, 0, 0 } },
    { u"BF_AT_GRID_ALLEXCEPTSELF", 24, 55, { 11, 0, 0 } },
    { u"BF_AT_GRID_MAPRANDOMTARGET", 25, 55, { 11, 0, 0 } },
    { u"BF_AT_GRID_CROSSRANDOM", 26, 4, { 8, 0, 0 } },
    { u"BF_AT_GRID_RANDOM", 27, 55, { 11, 0, 0 } },
    { u"BF_AT_GRID_WHIP", 28, 69, { 11, 0, 0 } },
    { u"BF_AT_GRID_BOWFAN", 29, 117, { 8, 0, 0 } },
};

// 0 is a real category here, which is why an unknown word has to answer -1.
static constexpr Word kCategories[] = {
    { u"CTGRY_NONE", 0, 28 },
    { u"CTGRY_NORMAL", 1, 29 },
    { u"CTGRY_VICE", 2, 30 },
    { u"CTGRY_DEVINE", 3, 31 },
    { u"CTGRY_FROST", 4, 32 },
    { u"CTGRY_FLAME", 5, 33 },
    { u"CTGRY_POISON", 6, 34 },
    { u"CTGRY_THUNDER", 7, 35 },
};

// The values must match AttackClass, to which FindAttackClass casts them. None of them is 0, which
// leaves 0 free for an unknown word.
static constexpr Word kClasses[] = {
    { u"JT_MELEE", 1, 36 },
    { u"JT_RANGE", 2, 37 },
    { u"JT_MAGIC", 3, 38 },
    { u"JT_BOMB", 4, 39 },
};

// The values must match SynType, as they are cast to it and back. The text numbers do not run on
// with them: 9 has text 48, but 10 has 66.
static constexpr Word kCreatures[] = {
    { u"SYN_HUMAN", 1, 40 },
    { u"SYN_BEAST", 2, 41 },
    { u"SYN_METAL", 3, 42 },
    { u"SYN_ELEM", 4, 43 },
    { u"SYN_PLANT", 5, 44 },
    { u"SYN_FIRE", 6, 45 },
    { u"SYN_FROST", 7, 46 },
    { u"SYN_DEVIL", 8, 47 },
    { u"SYN_BOSS", 9, 48 },
    { u"SYN_GHOST", 10, 66 },
    { u"SYN_DEVINE", 11, 67 },
};

// The comparison is exact, case included. A null key is searched as empty text, because a
// string_view must not be made from a null pointer.
template <size_t N>
static int32_t FindValue(const Word (&words)[N], const char16_t* key, int32_t missing)
{
    const auto found = std::ranges::find(words, std::u16string_view(key ? key : u""), &Word::key);
    return found == std::end(words) ? missing : found->value;
}

// Points into the constant table, so the row stays valid for the whole run and nobody frees it;
// null when no row has the value.
template <size_t N>
static const Word* FindWord(const Word (&words)[N], int32_t value)
{
    const auto found = std::ranges::find(words, value, &Word::value);
    return found == std::end(words) ? nullptr : found;
}

// Lets a failed FindWord through as null, so callers can chain the two without a test between.
static const char16_t* NameOf(const Word* word) { return word ? GetText_AttackType(word->text) : nullptr; }

int32_t FindAttackGrid(const char16_t* key) { return FindValue(kAttackGrids, key, -1); }

int32_t FindBFAttackGrid(const char16_t* key) { return FindValue(kBFAttackGrids, key, -1); }

int32_t FindAttackCategory(const char16_t* key) { return FindValue(kCategories, key, -1); }

// The -1 for an unknown word is SynType::Unknown.
SynType FindSynType(const char16_t* key) { return SynType(FindValue(kCreatures, key, -1)); }

// Here the answer for an unknown word is 0, AttackClass::None, for which GetAttackTypeName in turn
// finds no row and gives null.
AttackClass FindAttackClass(const char16_t* key) { return AttackClass(FindValue(kClasses, key, 0)); }

const char16_t* GetAttackGridName(int32_t value) { return NameOf(FindWord(kAttackGrids, value)); }

const char16_t* GetSynTypeName(SynType type) { return NameOf(FindWord(kCreatures, int32_t(type))); }

// The letter matters only for the Range class: with C or D it gives text 96, with another letter
// text 37 from the table. Melee with C still gives text 36.
const char16_t* GetAttackTypeName(AttackClass attackClass, char16_t letter)
{
    constexpr int32_t kCannonText = 96;
    if (attackClass == AttackClass::Range && (letter == u'C' || letter == u'D'))
        return GetText_AttackType(kCannonText);
    return NameOf(FindWord(kClasses, int32_t(attackClass)));
}

// For 13 it answers 11 and sets sheet to 2 and cell to 1. An unknown value leaves sheet and cell
// untouched, so look at the answer before using them; 0 is unambiguous, since no grid in the table
// has it as its first number.
int32_t GetAttackGridPicture(int32_t value, int32_t& sheet, int32_t& cell)
{
    const Word* const grid = FindWord(kAttackGrids, value);
    if (!grid)
        return 0;
    sheet = grid->picture[1];
    cell = grid->picture[2];
    return grid->picture[0];
}
