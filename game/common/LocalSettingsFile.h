// Small settings of this machine, by key. Read at first use, written by Save and at the end of the run.
#pragma once

#include <cstdint>
#include <map>
#include <string>

class LocalSettingsFile
{
public:
    explicit LocalSettingsFile(std::u16string_view path) : path(path) {}
    ~LocalSettingsFile();

    int32_t GetInt(const char16_t* key, int32_t missing);
    void SetInt(const char16_t* key, int32_t value);
    bool Save(); // true when there is nothing to write

private:
    void Load();

    std::u16string path;
    std::map<std::u16string, std::u16string> values;
    bool loaded = false;
};

LocalSettingsFile& GetLocalSettings(); // "config\localData.dat"
