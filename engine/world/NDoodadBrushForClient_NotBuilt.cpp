/*
 * Defines the brush's public calls without doing their work: arguments are ignored, and NOT_BUILT
 * gets the name of the method. SetDoodad passes on its result; the others return nothing.
 */
#include "core/NotBuilt.h"
#include "engine/world/NDoodadBrushForClient.h"

bool NDoodadBrushForClient::SetDoodad(uint32_t, bool) { return NOT_BUILT("NDoodadBrushForClient::SetDoodad"); }
void NDoodadBrushForClient::Release() { NOT_BUILT("NDoodadBrushForClient::Release"); }
void NDoodadBrushForClient::SetGridKind(int32_t, int32_t, int32_t) { NOT_BUILT("NDoodadBrushForClient::SetGridKind"); }
void NDoodadBrushForClient::SetRotation(int32_t) { NOT_BUILT("NDoodadBrushForClient::SetRotation"); }
void NDoodadBrushForClient::SetFootprintVisible(bool) { NOT_BUILT("NDoodadBrushForClient::SetFootprintVisible"); }
void NDoodadBrushForClient::Move(NiMeshUpdateProcess&) { NOT_BUILT("NDoodadBrushForClient::Move"); }
