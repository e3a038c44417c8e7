#pragma once

#include <cstdint>
#include <string>

class CDialogInterface;

std::u16string DungeonTimeText(int32_t milliseconds); // hours, minutes and seconds
void FormatDungeonTimeLeft(uint32_t milliseconds, char16_t* text, int32_t size);
void GoToTitanPrompt(CDialogInterface* dialog); // asks whether the player goes to the titans' world
