// The web pages of the edition.
#pragma once

#include <cstdint>

class cltUrlManager
{
public:
    bool LoadData();

    void ShellOpen(const char16_t* address, int32_t showMode); // in the player's browser; "" and "NULL": nothing
    void OpenUrl(int32_t link, int32_t showMode);              // 0..31; some open in a dialog
    const char16_t* GetLink(int32_t index) const;              // null: none
    const char16_t* GetBlog(int32_t index) const;              // 0..11
    int32_t FindChannelCode(int32_t number) const;
    int32_t FindLinkIndex(const char16_t* key) const; // 0: unknown
};
