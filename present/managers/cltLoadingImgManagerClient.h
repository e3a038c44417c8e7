// The picture of the loading screen. The server chooses it by a mode, which the next start remembers.
#pragma once

#include <cstdint>
#include <map>
#include <string>

class cltLoadingImgManagerClient
{
public:
    bool LoadData(); // false: only the usual picture is known
    const char16_t* GetImage() const;
    bool GetImageAnsi(char* out, int32_t capacity) const;

private:
    bool LoadLoadingImgFileName();

    std::map<int32_t, std::u16string> images;
};
