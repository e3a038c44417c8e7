/*
 * Answers the request to move the camera by keys with a labelled NOT_BUILT.
 */
#include "client/present/SceneHelpers.h"
#include "core/NotBuilt.h"

void MoveCameraByKeys() { NOT_BUILT("turning the camera by keys"); }
