/*
 * Gives the methods of FurnitureMarks bodies that do nothing but hand their own names to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/decoration/FurnitureMarks.h"

void FurnitureMarks::SetGoodEyeActive(bool) { NOT_BUILT("FurnitureMarks::SetGoodEyeActive"); }
void FurnitureMarks::RequestGoodEyeList() { NOT_BUILT("FurnitureMarks::RequestGoodEyeList"); }
void FurnitureMarks::ResetMarks() { NOT_BUILT("FurnitureMarks::ResetMarks"); }
void FurnitureMarks::MarkDurability() { NOT_BUILT("FurnitureMarks::MarkDurability"); }
