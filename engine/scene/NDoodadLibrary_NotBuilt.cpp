/*
 * Gives the doodad library's functions bodies that load, find and clone nothing: each one passes
 * its own name to NOT_BUILT, and those with a result return whatever that yields.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NDoodadLibrary.h"

bool NDoodadLibrary::Load(const char*, const char*, const char*) { return NOT_BUILT("NDoodadLibrary::Load"); }
const DoodadKind* NDoodadLibrary::FindRecord(uint32_t) { return NOT_BUILT("NDoodadLibrary::FindRecord"); }
NDoodadOrigin* NDoodadLibrary::GetOrigin(uint32_t, bool) { return NOT_BUILT("NDoodadLibrary::GetOrigin"); }
NiNode* NDoodadLibrary::GetOriginModel(uint32_t) { return NOT_BUILT("NDoodadLibrary::GetOriginModel"); }
NiAVObject* NDoodadLibrary::CloneDoodadModel(uint32_t) { return NOT_BUILT("NDoodadLibrary::CloneDoodadModel"); }
void NDoodadLibrary::LoadAllOrigins(bool) { NOT_BUILT("NDoodadLibrary::LoadAllOrigins"); }
float GetDoodadScale(uint32_t) { return NOT_BUILT("GetDoodadScale"); }
