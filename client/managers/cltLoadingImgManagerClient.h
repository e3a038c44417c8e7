// The picture of the loading screen.
#pragma once

#include <cstdint>

class cltLoadingImgManagerClient
{
public:
    bool LoadData();
    const char16_t* GetImage() const;
    bool GetImageAnsi(char* out, int32_t capacity) const;
};
