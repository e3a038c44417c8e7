// Words and answers that the windows about people of a house share.
#pragma once

#include "dialogs/housing/HouseMenuTree.h"

#include <span>
#include <string_view>

class CDUIButton;
class cltSolInfo;
struct HouseSolHall;
struct SolRecord;

std::u16string NameOrKind(std::u16string_view name, int32_t kind); // he may have no name of his own
std::u16string NameOf(const HouseSolHall& sol);
std::u16string NameOf(const SolRecord& sol);

void ShowMenuAnswers(std::span<CDUIButton* const> buttons, std::span<const HouseMenuEntry> entries);
