/*
 * Definitions of DialogModelSet that load and show nothing: each operation only hands its
 * description to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "ui/DialogModelSet.h"

// Empty but complete, because the destructor below destroys a map of unique_ptr to it.
struct DialogModelSet::Model
{
};
DialogModelSet::DialogModelSet() = default;
DialogModelSet::~DialogModelSet() = default;
bool DialogModelSet::LoadModel(int32_t, const char16_t*, float) { return NOT_BUILT("load model of dialog model set"); }
void DialogModelSet::PlaceModel(int32_t, int32_t, int32_t) { NOT_BUILT("place model of dialog model set"); }
void DialogModelSet::ShowModel(int32_t) { NOT_BUILT("show model of dialog model set"); }
void DialogModelSet::HideModel(int32_t) { NOT_BUILT("hide model of dialog model set"); }
void DialogModelSet::HideAll() { NOT_BUILT("hide all of dialog model set"); }
