// The name and guild of a character, written over any figure that stands for him.
#pragma once

#include "engine/Char3DKey.h"

class cltCharClient;
class cltCharHeadMark;

void MarkHead(const cltCharClient& character, cltCharHeadMark& mark, Char3DKey figure);

bool ToggleNames(); // over everybody's heads, as the server orders it; true: they are shown now
