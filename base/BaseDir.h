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

// Also has the patcher fetch the file when it is missing, and logs when that fails.
bool ResolvePathLoggedA(const char* name, char* out, int32_t size);
bool ResolvePathLoggedW(const char16_t* name, char16_t* out, int32_t size);

// The patcher's part of it, while there is one: false when it cannot provide the file.
using PatchFileRequest = bool (*)(const char* path);
void SetPatchFileRequest(PatchFileRequest request);
