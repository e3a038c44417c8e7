/*
 * Each method here ignores its arguments, changes no field of the dialog and passes its own
 * qualified name to NOT_BUILT. Keep each string equal to the method's name, since it is what tells
 * the reports apart.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolEquipInven.h"

void CFSolEquipInven::SetSquad(const void*, const char16_t*) { NOT_BUILT("CFSolEquipInven::SetSquad"); }
void CFSolEquipInven::SelectMember(int32_t) { NOT_BUILT("CFSolEquipInven::SelectMember"); }
void CFSolEquipInven::SetMode(int32_t) { NOT_BUILT("CFSolEquipInven::SetMode"); }
void CFSolEquipInven::ShowHallSol(int32_t) { NOT_BUILT("CFSolEquipInven::ShowHallSol"); }
void CFSolEquipInven::ShowHallSolSecond(int32_t) { NOT_BUILT("CFSolEquipInven::ShowHallSolSecond"); }
void CFSolEquipInven::ShowHallSolRecord(const void*) { NOT_BUILT("CFSolEquipInven::ShowHallSolRecord"); }
void CFSolEquipInven::UpdateModel(int32_t) { NOT_BUILT("CFSolEquipInven::UpdateModel"); }
void CFSolEquipInven::PreviewSkin(const void*) { NOT_BUILT("CFSolEquipInven::PreviewSkin"); }
