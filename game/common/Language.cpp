/*
 * Maps a service area to a folder under LANG and a code page, and builds or rewrites data paths
 * with that folder. SetLanguageCode has to run first: the path functions use the folder it stores,
 * and LoadDefaultLanguage applies its code page before reading PatchInfo.ndt. The language of the
 * texts is kept apart from the folder, as the two may differ.
 */
#include "game/common/Language.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "platform/CodePage.h"
#include "platform/File.h"

struct Edition
{
    int32_t serviceArea;
    std::u16string_view folder;
    int32_t codePage; // of its 8-bit texts
};

static constexpr Edition kEditions[] = {
    { 1, u"kor", 949 },
    { 2, u"eng", 1252 },
    { 3, u"jpn", 932 },
    { 4, u"chn", 936 },
    { 5, u"twn", 950 },
    { 6, u"vie", 1258 },
    { 7, u"tha", 874 },
    { 8, u"rus", 1251 },
    { 9, u"ger", 1252 },
    { 10, u"tur", 1254 },
    { 11, u"ina", 1252 },
    { 12, u"fra", 1252 },
    { 13, u"esp", 1252 },
    { 14, u"bra", 1252 },
};

static std::u16string folder, textLanguage;
static int32_t codePage = 949;

bool SetLanguageCode(int32_t serviceArea)
{
    for (const Edition& edition : kEditions)
        if (edition.serviceArea == serviceArea)
        {
            folder = edition.folder;
            codePage = edition.codePage;
            return true;
        }
    // An unknown area empties the folder but keeps the code page chosen before, which is 949 at
    // the start.
    folder.clear();
    return false;
}

bool LoadDefaultLanguage()
{
    std::u16string language;
    textLanguage.clear();
    platform::SetCodePage(codePage);
    const auto first = [&]
    {
        // Kept in lower case and cut to 31 characters.
        textLanguage = LowerCase(Left(language, 31));
        return false;
    };
    return ReadSection(u"PatchInfo/PatchInfo.ndt", nullptr, u"Default Language", first, language);
}

const char16_t* GetLanguageFolder() { return folder.c_str(); }

const char16_t* GetTextLanguage() { return textLanguage.c_str(); }

const char16_t* GetServiceAreaFolder() { return folder.c_str(); }

uint32_t GetLanguageHash(const char16_t* text) { return text ? HashText(text) : 0; }

std::u16string LanguagePath(const char16_t* path) { return u"LANG/" + folder + u"/" + path; }

bool RemapLanguagePath(char16_t* out, const char16_t* path, size_t capacity)
{
    // Skips "LANG/", so the three letters at 5 to 7 are exchanged; nine characters are the least
    // that also hold the slash behind them.
    constexpr size_t kFolderAt = 5;
    if (!out || !path || std::u16string_view(path).size() < 9)
        return false;
    std::u16string mapped(path);
    // Paths outside LANG are copied as they are, and this also returns true.
    if (EqualNoCase(Left(mapped, 4), u"lang"))
    {
        mapped.replace(kFolderAt, 3, folder);
        if (!platform::FileExists(mapped))
            mapped.replace(kFolderAt, 3, u"kor");
    }
    CopyText(out, capacity, mapped);
    return true;
}
