/*
 * Gives InitFromModel, PlayResult and PlayJackpot bodies that do nothing but call NOT_BUILT with
 * the method's name.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FItemRotationSystemMain.h"

void FItemRotationSystemMain::InitFromModel() { NOT_BUILT("FItemRotationSystemMain::InitFromModel"); }
void FItemRotationSystemMain::PlayResult() { NOT_BUILT("FItemRotationSystemMain::PlayResult"); }
void FItemRotationSystemMain::PlayJackpot() { NOT_BUILT("FItemRotationSystemMain::PlayJackpot"); }
