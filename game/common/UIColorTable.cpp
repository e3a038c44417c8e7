/*
 * Turns numbers into colours and model keys. Load fills a map of amount thresholds from a table
 * file, Lookup finds the colour index for an amount, and GetColorByIndex turns such an index into
 * a real colour.
 */
#include "game/common/UIColorTable.h"

#include "base/ReadTable.h"

#include <iterator>

// Clears first, so a second Load replaces the old thresholds. If an amount occurs twice, emplace
// keeps the first colour.
void UIColorTable::Load()
{
    colors.clear();
    int64_t from;
    int32_t color;
    ReadTable(
        u"DUI/UIColor.ndt", nullptr, [&] { colors.emplace(from, color); }, from, color);
}

// Takes the last threshold not above the amount. With 1000 for colour 3 and 5000 for colour 7,
// 4999 gives 3, 5000 gives 7 and 999 gives 0.
int32_t UIColorTable::Lookup(int64_t amount) const
{
    const auto above = colors.upper_bound(amount);
    return above == colors.begin() ? 0 : std::prev(above)->second;
}

Color GetColorByIndex(int32_t index)
{
    constexpr Color palette[] = { 0xFF000000, 0xFFE3E3E3, 0xFFFBD2D7, 0xFFBEFB48, 0xFF3030FE, 0xFFE4B200, 0xFF3DBCF2,
        0xFFF51F1F, 0xFFFF529A, 0xFFFF8A18, 0xFF26D239, 0xFF88F9ED, 0xFF44C4FF, 0xFF58DDB3, 0xFFFF8A18, 0xFFD6A0FF,
        0xFFA48BFF, 0xFFFF9393, 0xFF5AE248, 0xFFE4B200, 0xFFFEB3E8, 0xFF9DF63E, 0xFFF8FBAE, 0xFFF8B06A, 0xFF5BC1EC,
        0xFF858585, 0xFFD2C451, 0xFF90A2FF, 0xFFB9A0B2, 0xFF5EEABD, 0xFFA6C788, 0xFF85DCF5, 0xFF6EDC8D, 0xFFFF00FF,
        0xFF860000, 0xFF095A01, 0xFF7B0499, 0xFF3A210A, 0xFFFF7171, 0xFFCBFF5B };
    // The index counts from 1, so 1 takes palette[0]; 0 and 41 are passed through as colours
    // themselves.
    return index >= 1 && index <= int32_t(std::size(palette)) ? palette[index - 1] : Color(index);
}

// Number 0 gives the string "Null", a real key; only a number outside 0 to 4 gives a null pointer.
const char* GetEmployeeModelKey(int32_t number)
{
    constexpr const char* keys[] = { "Null", "Chef01", "Chef02", "Artisan01", "Artisan02" };
    return number >= 0 && number < int32_t(std::size(keys)) ? keys[number] : nullptr;
}
