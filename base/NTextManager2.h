// Texts in named groups, each from one or more table files that can be read again while the program runs.
#pragma once

#include <cstdint>
#include <deque>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

class NDataReader;

class NTextManager2
{
public:
    class TextGroup
    {
    public:
        explicit TextGroup(std::u16string_view name) : name(name) {}

        bool LoadFile(std::u16string_view path); // table [Table]: key, text, unless SetColumns says otherwise
        bool LoadFromContext(std::u16string_view table);
        void SetText(std::u16string_view key, std::u16string_view text);
        const char16_t* GetText(std::u16string_view key) const; // empty when it is missing
        bool Reload();                                          // false when a file failed
        int32_t GetTextCount() const { return int32_t(texts.size()); }

        const std::u16string name;

    private:
        void Read(NDataReader& reader);

        std::vector<std::u16string> files;
        std::unordered_map<std::u16string, std::u16string> texts;
    };

    static void SetColumns(int32_t key, int32_t text); // of all groups' files, from 0 on

    bool AddGroup(std::u16string_view name); // names match in any letter case
    TextGroup* FindGroup(std::u16string_view name);
    bool LoadFromGroupList(std::u16string_view path); // table [Table]: group, file
    bool LoadFromGroupListContext(std::u16string_view table);
    bool LoadGroupFile(std::u16string_view group, std::u16string_view path);
    bool LoadGroupFromContext(std::u16string_view group, std::u16string_view table);
    const char16_t* GetText(std::u16string_view group, std::u16string_view key); // null when there is no such group
    const char16_t* GetTextById(std::u16string_view group, int32_t id);
    bool SetText(std::u16string_view group, std::u16string_view key, std::u16string_view text);
    bool SetTextById(std::u16string_view group, int32_t id, std::u16string_view text);
    bool Reload();
    bool ReloadGroup(std::u16string_view group);
    int32_t GetTextCount() const;

private:
    void ReadGroupList(NDataReader& reader);

    static inline int32_t keyColumn = 0, textColumn = 1;
    std::deque<TextGroup> groups; // their texts stay where they are when more groups come
};
