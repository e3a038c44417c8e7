#pragma once

#include <cstdint>

class CDialogInterface;

void FormatDungeonTimeLeft(uint32_t milliseconds, char16_t* text, int32_t size);
void GoToTitanPrompt(CDialogInterface* dialog); // asks whether the player goes to the titans' dungeon
