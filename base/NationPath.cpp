#include "base/NationPath.h"

#include "core/Case.h"

#include <algorithm>

struct NationFormat
{
    std::u16string_view language;
    int32_t serviceArea; // 0: by language only
    std::u16string_view extension;
    int32_t code;
};

static constexpr NationFormat kFormats[] = {
    { u"KOR", 1, u".VKR", 6 },
    { u"TWN", 5, u".VKR", 6 },
    { u"INA", 11, u".VID", 5 },
    { u"THA", 7, u".VTH", 8 },
    { u"GER", 0, u".VEU", 9 },
    { u"JPN", 0, u".VJP", 7 },
    { u"ENG", 0, u".VNA", 10 },
    { u"CHN", 4, u".VCN", 11 },
};

static int32_t area = 0;

static int32_t Map(std::u16string_view path, std::u16string& out, const NationFormat* format)
{
    out = path;
    std::ranges::transform(out, out.begin(), [](char16_t c) { return c >= u'a' && c <= u'z' ? char16_t(c - 32) : c; });
    constexpr std::u16string_view kTable = u".NDT";
    const bool inFolder = out.find(u"LANG/") != out.npos || out.find(u"LANG\\") != out.npos;
    if (!format || !inFolder || out.find(kTable) == out.npos)
        return 1;
    for (size_t at = 0; (at = out.find(kTable, at)) != out.npos; at += kTable.size())
        out.replace(at, kTable.size(), format->extension);
    return format->code;
}

void SetNationPathArea(int32_t serviceArea) { area = serviceArea; }

int32_t MapNationPathW(std::u16string_view path, std::u16string& out)
{
    const auto format = std::ranges::find(kFormats, area, &NationFormat::serviceArea);
    return Map(path, out, area && format != std::end(kFormats) ? format : nullptr);
}

int32_t MapNationPathForLanguageW(std::u16string_view path, std::u16string& out, std::u16string_view language)
{
    const auto format = std::ranges::find_if(kFormats, [&](auto& f) { return EqualNoCase(f.language, language); });
    return Map(path, out, format != std::end(kFormats) ? format : nullptr);
}
