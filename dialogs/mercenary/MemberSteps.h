// What the windows that show one of the player's mercenaries lead to.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

class CDialogInterface;
class cltSolInfo;

// Of the squad, or CFSolEquipInven::kTrainee. Null: nobody is there.
cltSolInfo* FindMemberOrTrainee(int32_t place);

// Of the squad; its leader has none of these.
void OpenNameWindow(int32_t place);
void OpenGradeWindow(int32_t place, bool dismisses);
void AskForMoreTime(int32_t place); // of one who is rented

void ToggleBeside(const CDialogInterface& window, WindowId dialog);
