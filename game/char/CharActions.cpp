/*
 * Answers questions about character actions from constant tables. The action rows come from
 * CharActions.inc and carry letters, which the four Is...Action tests look for through HasMark.
 * Three-part sequences and hit event names have small tables of their own. Nothing here changes at
 * run time.
 */
#include "game/char/CharActions.h"

#include <algorithm>
#include <iterator>
#include <string_view>

struct ActionRow
{
    // HasMark searches by halves on this number, so the rows of CharActions.inc must stay in
    // ascending order.
    int32_t number;
    std::u16string_view name;
    std::string_view when;
};

// The name is written bare in the .inc file and #name makes the string of it; the marks come as a
// string already.
static constexpr ActionRow kActions[] = {
#define ACTION(number, name, when) { number, u"" #name, when },
#include "game/char/CharActions.inc"
#undef ACTION
};

static constexpr ActionSequence kSequences[] = { { 1, 16, 17, 22 }, { 2, 36, 37, 39 }, { 3, 40, 41, 43 } };

static constexpr const char* kHitEvents[] = { "INSTANT", "INSTANT1", "INSTANT2", "INSTANT3", "INSTANT4", "INSTANT5",
    "INSTANT6", "INSTANT7", "INSTANT8", "INSTANT9" };

int32_t FindActionByName(const char16_t* name)
{
    const auto found = std::ranges::find(kActions, std::u16string_view(name ? name : u""), &ActionRow::name);
    return found == std::end(kActions) ? 0 : found->number;
}

static bool HasMark(int32_t action, char mark)
{
    // lower_bound gives the first row that is not below the action, which may be a later one,
    // hence the test for equality. Unknown actions have no mark.
    const auto found = std::ranges::lower_bound(kActions, action, {}, &ActionRow::number);
    return found != std::end(kActions) && found->number == action && found->when.find(mark) != std::string_view::npos;
}

bool IsMoveAction(int32_t action) { return HasMark(action, 'M'); }

bool IsPeaceAction(int32_t action) { return HasMark(action, 'P'); }

bool IsBattleAction(int32_t action) { return HasMark(action, 'B'); }

bool IsWeaponFreeAction(int32_t action) { return HasMark(action, 'W'); }

const ActionSequence* FindActionSequence(int32_t number)
{
    const auto found = std::ranges::find(kSequences, number, &ActionSequence::number);
    return found == std::end(kSequences) ? nullptr : found;
}

const ActionSequence* FindSequenceOf(int32_t action)
{
    // Any of the three parts finds the whole: 16, 17 and 22 all lead to sequence 1.
    const auto found = std::ranges::find_if(kSequences, [&](const ActionSequence& sequence)
        { return sequence.start == action || sequence.loop == action || sequence.end == action; });
    return found == std::end(kSequences) ? nullptr : found;
}

bool IsSetAnimationNumber(int32_t number) { return number >= 1001 && number <= 10'000; }

const char* GetHitEventName(int32_t index)
{
    return index >= 0 && index < int32_t(std::size(kHitEvents)) ? kHitEvents[index] : nullptr;
}
