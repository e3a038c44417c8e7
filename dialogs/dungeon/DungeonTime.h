#pragma once

#include <cstdint>
#include <string>

class CDialogInterface;

std::u16string DungeonTimeText(int32_t milliseconds); // hours, minutes and seconds
void FormatDungeonTimeLeft(uint32_t milliseconds, char16_t* text, int32_t size);
// Asks whether the player goes to the titans' world, maybe for the battleground.
void GoToTitanPrompt(CDialogInterface* dialog, bool toBattleground = false);
