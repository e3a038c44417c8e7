// Every text that the player sees, by table and number, from the tables of the edition's language. An unknown one reads
// "NULL"; the pointers stay good for the whole run. The places in a text are filled by base/NamedText.h.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>

bool LoadTextTables(); // every table of the language; each that fails shows a box and stays empty

const char16_t* GetText(int32_t id, int32_t table);
const char16_t* GetTextByKey(const char16_t* key, int32_t table);
bool HasText(int32_t id, int32_t table);

// GetText_Interface(200), GetText_Notify(185), …
#define TEXT_TABLE(number, name, file)                                                                                 \
    inline const char16_t* GetText_##name(int32_t id) { return GetText(id, number); }
#include "game/common/TextTables.inc"
#undef TEXT_TABLE

inline const char16_t* GetTextByKey_StoryBook(const char16_t* key) { return GetTextByKey(key, 23); }
inline const char16_t* GetTextByKey_Help(const char16_t* key) { return GetTextByKey(key, 24); }
inline const char16_t* GetTextByKey_Today(const char16_t* key) { return GetTextByKey(key, 27); }
inline const char16_t* GetTextByKey_TBSMission(const char16_t* key) { return GetTextByKey(key, 29); }
int32_t GetTextCount_TBSMission();
const char16_t* GetRandomCharDialogText();

// Copies a name; "]*[5" and "]**[5" stand for texts of the CharInfo table.
char16_t* ResolveTextRef(char16_t* out, size_t capacity, const char16_t* name);
char16_t* ResolveTextRefInPlace(char16_t (&name)[32]);

// A notice that the server sends as table, number and values; any other text is copied.
void ResolveEncodedText(const char16_t* source, char16_t* out, size_t capacity);

// A character's name without the mark of his server.
std::u16string_view GetCharacterName(std::u16string_view name);
