// The name and guild of a character, written over any figure that stands for him.
#pragma once

#include "engine/Char3DKey.h"

#include <string_view>

class cltCharClient;
class cltCharHeadMark;

void MarkHead(const cltCharClient& character, cltCharHeadMark& mark, Char3DKey figure,
    std::u16string_view behindName = {}); // what game masters read

bool ToggleNames(); // over everybody's heads, as the server orders it; true: they are shown now
