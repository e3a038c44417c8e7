/*
 * Passes AddLine to NOT_BUILT and stores nothing of the line.
 */
#include "client/present/NpcTalkRecord.h"

#include "core/NotBuilt.h"

void NpcTalkRecord::AddLine(int32_t, int32_t, int32_t, const char16_t*) { NOT_BUILT("add line"); }
