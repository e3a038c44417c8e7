/*
 * Gives PlaceObject a body that only invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "tools/cltDevBFObject.h"

void cltDevBFObject::PlaceObject() { NOT_BUILT("cltDevBFObject::PlaceObject"); }
