// The checkout's folder: tests read data/, demo/ and tests/replay/ from it.
#pragma once

#include <filesystem>

std::filesystem::path SourceDir();
