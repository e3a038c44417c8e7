// The folder against which every data file's name is resolved. ".\Data\x.ndt", "Data\x.ndt" and "\Data\x.ndt" all lie
// in it; "..\x" lies beside it, where platform/Paths.h lets nobody go.
#pragma once

#include <cstdint>

bool InitPathSystem(); // before the first data file is named; the base becomes the program's own folder
void ShutdownPathSystem();

const char* GetBaseDirA();
const char16_t* GetBaseDirW();
void SetBaseDirA(const char* folder); // at start-up alone: it takes no lock
void SetBaseDirW(const char16_t* folder);

// Absolute names get no special treatment. False without a name.
bool ResolvePathA(const char* name, char* out, int32_t size);
bool ResolvePathW(const char16_t* name, char16_t* out, int32_t size);

// Whoever opens the file then has the patcher fetch it when it is missing.
inline bool ResolvePathLoggedA(const char* name, char* out, int32_t size) { return ResolvePathA(name, out, size); }
inline bool ResolvePathLoggedW(const char16_t* name, char16_t* out, int32_t size)
{
    return ResolvePathW(name, out, size);
}
