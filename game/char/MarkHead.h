// The name and guild of a character, written over any figure that stands for him.
#pragma once

#include "engine/Char3DKey.h"

class cltCharClient;
class cltCharHeadMark;

void MarkHead(const cltCharClient& character, cltCharHeadMark& mark, Char3DKey figure);
