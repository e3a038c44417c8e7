// The sign of a help that points and miles buy.
#pragma once

#include <cstdint>

class CDUIButton;

void ShowHelpIcon(CDUIButton& button, int32_t column); // of the sheet
