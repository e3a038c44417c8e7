// Words and answers that the windows about people of a house share.
#pragma once

#include "dialogs/housing/HouseMenuTree.h"

#include <span>
#include <string_view>

class CDUIButton;
class cltSolInfo;
struct HouseSolHall;
struct SolRecord;

const char16_t* NameOrKind(const char16_t* name, int32_t kind); // he may have no name of his own
const char16_t* NameOf(const HouseSolHall& sol);
const char16_t* NameOf(const SolRecord& sol);

void ShowMenuAnswers(std::span<CDUIButton* const> buttons, std::span<const HouseMenuEntry> entries);
