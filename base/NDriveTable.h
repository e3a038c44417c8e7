// The drives by letter. Here there is one: C, which holds the player's folder.
#pragma once

#include <cstdint>
#include <optional>
#include <string>

class NDriveTable
{
public:
    struct Drive
    {
        char16_t letter = 0;
        std::u16string totalText, freeText; // "232 GB"
        const char16_t* typeName = u"";
        uint64_t total = 0, free = 0; // bytes
    };

    void Refresh();
    const Drive* GetDrive(char16_t letter) const;
    const Drive* FirstDrive() const { return GetDrive(u'C'); }
    const Drive* NextDrive(const Drive*) const { return nullptr; }

private:
    std::optional<Drive> drive;
};
