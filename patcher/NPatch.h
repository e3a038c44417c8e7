// Downloads files that the game asks for while it runs.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class NPatch
{
public:
    bool Start(const char16_t* address);
    void Stop();
    bool IsReady() const;
    void SetReady(bool on);
    bool RequestFile(const char16_t* path, int32_t mode);
    int32_t GetProgressPercent() const;
};

NPatch* GetPatcher();
bool RequestPatchFile(const char16_t* path, int32_t mode);
int32_t RequestPatchFiles(const char16_t* path, const char16_t* filter, int32_t mode);
int32_t ListPatchFiles(const char16_t* path, const char16_t* extension, std::vector<std::u16string>& files);
