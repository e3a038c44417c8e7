// The furniture that the steward looks after, and the rows in which he lists it: a picture, and the name.
#pragma once

#include "game/housing/HouseMessages.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

bool IsInHisCare(const SofumRecord& record); // it stands in the house, and is no garden or workshop
void ShowPiece(const SofumRecord& record, CDUIListView& icon, CDUIColorStatic& name);
void ShowRowChosen(CDUIImageStatic& back, bool isChosen);
