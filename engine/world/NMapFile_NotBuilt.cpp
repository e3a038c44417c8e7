/*
 * Defines eight methods of NMapFile that read no file: each passes its name to NOT_BUILT and,
 * Close apart, returns what that yields. NMapFile.cpp defines Open as well, so a program can link
 * only one of the two.
 */
#include "core/NotBuilt.h"
#include "engine/world/NMapFile.h"

bool NMapFile::Open(const char*) { return NOT_BUILT("NMapFile::Open"); }
void NMapFile::Close() { NOT_BUILT("NMapFile::Close"); }
bool NMapFile::SelectBlock(int32_t) { return NOT_BUILT("NMapFile::SelectBlock"); }
int32_t NMapFile::GetProperty(int32_t) const { return NOT_BUILT("NMapFile::GetProperty"); }
int32_t NMapFile::GetMapTypeValue() const { return NOT_BUILT("NMapFile::GetMapTypeValue"); }
CellKey NMapFile::GetMapSize() const { return NOT_BUILT("NMapFile::GetMapSize"); }
const std::byte* NMapFile::GetBlockArray(int32_t) const { return NOT_BUILT("NMapFile::GetBlockArray"); }
int32_t NMapFile::GetBlockEntryValue(int32_t, int32_t) const { return NOT_BUILT("NMapFile::GetBlockEntryValue"); }
