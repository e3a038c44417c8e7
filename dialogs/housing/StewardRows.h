// The rows in which the steward lists furniture: a picture, and the name.
#pragma once

#include "game/housing/HouseMessages.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

void ShowPiece(const SofumRecord& record, CDUIListView& icon, CDUIColorStatic& name);
void ShowRowChosen(CDUIImageStatic& back, bool isChosen);
