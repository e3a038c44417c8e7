/*
 * Returns the path that the build fixes through the SOURCE_DIR macro.
 */
#include "tests/SourceDir.h"

std::filesystem::path SourceDir() { return SOURCE_DIR; }
