// Where windows stand whose places were drawn for a screen of 1024 x 768.
#pragma once

#include <cstdint>

class CDialogInterface;

void SetScaledPosition(CDialogInterface& dialog, int32_t x, int32_t y);
void ScalePosition(CDialogInterface& dialog); // where its layout says
void PlaceAsTalk(CDialogInterface& dialog);   // so from the left, in the middle of the height
