/*
 * Poll only passes the settings file's name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DSettings.h"

void N3DSettings::Poll() { NOT_BUILT("n3dconfig.ini"); }
