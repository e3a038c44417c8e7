// Whom the player has typed, to invite him or the like. Empty: nobody, or himself, which he is told.
#pragma once

#include "game/common/TextId.h"

#include <string>

class CDUIEditBox;

std::u16string TypedOther(const CDUIEditBox& name, TextId thatIsYou);
