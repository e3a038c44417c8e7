/*
 * Knows how icon sheets are divided into cells, how many sheets each kind has and which file holds
 * each one. GetIconSheetCount is also the bound that GetIconSheetPath checks before it indexes the
 * tables, so a count and its files must change together.
 */
#include "ui/IconSheets.h"

#include "core/Format.h"
#include "game/common/Language.h"

#include <iterator>

namespace
{
    constexpr IconGrid kItemGrid = { 10, 12, 400, 480 }, kSkillGrid = { 12, 12, 480, 480 },
                       kEmoticonGrid = { 15, 9, 450, 270 };

    constexpr const char16_t* kMarks[] = { u"DUI/Image/New_Icon.tga", u"DUI/Image/Event_Icon.tga",
        u"DUI/Image/Guild_Icon.tga" };

    // The third has no picture of its own: it is the common sheet.
    constexpr const char16_t* kPresets[] = { u"DUI/Image/Image_13X13_00_000.TGA", u"DUI/Image/Image_8X11_00_000.TGA",
        u"DUI/Common/Common_dxutcontrols.tga", u"DUI/Interface/SocketTooltip/material_soket7x7_00_00.tga",
        u"DUI/Image/FortuneInfo_18X18_Effect.tga", u"DUI/Image/CombatSecret_16X16.TGA",
        u"DUI/Image/BFJopIcon_20X15.TGA", u"DUI/Image/RaidTargetIcon_18X18.TGA",
        u"DUI/Image/New_SelectWorld_charIcon2_26X26.TGA", u"DUI/Image/New_SelectWorld_RecommendServer_26X26.TGA",
        u"DUI/Button/button_13X12_Page_00.TGA", u"DUI/Image/Dav_lankicon_all_128x128.tga",
        u"DUI/Image/roma_30all_495x185.tga", u"DUI/Image/image_19x18_illustrated_equip_01.tga",
        u"DUI/Image/CombatSecret_16X16.tga" };
    // An index into kPresets, the one entry whose path goes through LanguagePath; it must move
    // along when entries are put in before it.
    constexpr int32_t kPresetOfLanguage = 12;
}

Rect IconGrid::Cell(int32_t number) const
{
    // Neighbouring cells take their common edge from the same sum, so they leave no gap and do not
    // overlap, even where the cut to whole pixels rounds down.
    const auto edge = [](int32_t index, int32_t count, int32_t size)
    { return int32_t(double(float(index) / float(count)) * size); };
    // Item number 13 is column 3, row 1, which gives left 120, top 40, right 160, bottom 80. The
    // number is not checked against the grid.
    const int32_t column = number % columns, row = number / columns;
    return { edge(column, columns, width), edge(row, rows, height), edge(column + 1, columns, width),
        edge(row + 1, rows, height) };
}

const IconGrid& GetIconGrid(IconSheet kind)
{
    // Kinds other than items and emoticons share the skill grid.
    return kind == IconSheet::Item ? kItemGrid : kind == IconSheet::Emoticon ? kEmoticonGrid : kSkillGrid;
}

int32_t GetIconSheetCount(IconSheet kind)
{
    switch (kind)
    {
        case IconSheet::Item: return 71;
        case IconSheet::Skill: return 9;
        case IconSheet::HeroSkill: return 5;
        case IconSheet::Emoticon: return 2;
        case IconSheet::Mark: return int32_t(std::size(kMarks));
        case IconSheet::Preset: return int32_t(std::size(kPresets));
        // The remaining kinds have a single sheet, so only sheet 0 passes the range check.
        default: return 1;
    }
}

std::u16string GetIconSheetPath(IconSheet kind, int32_t sheet)
{
    if (sheet < 0 || sheet >= GetIconSheetCount(kind))
        return {};
    switch (kind)
    {
        case IconSheet::Item: return Format(u"DUI/Image/ITEMIMG%d_40X40_00_000.tga", sheet);
        case IconSheet::Skill:
            // Sheet 0 has no number in its file name.
            return sheet ? Format(u"NGImg/SkillIcon%d_40X40_00_000.tga", sheet) : u"NGImg/SkillIcon_40X40_00_000.tga";
        case IconSheet::HeroSkill: return Format(u"NGImg/HeroSpecSkillIcon%d_40X40_00_000.tga", sheet);
        case IconSheet::BattleGauge: return u"NGImg/BattleGageSkillIcon0_40x40.tga";
        case IconSheet::UpgradeKind: return u"NGImg/BFUpgradeKind_40X40.tga";
        // File numbers start at 1: sheet 0 is Emo001.
        case IconSheet::Emoticon: return Format(u"LANG\\ALL\\EMO\\Emo00%d.tga", sheet + 1);
        case IconSheet::Mark: return kMarks[sheet];
        case IconSheet::Preset: return sheet == kPresetOfLanguage ? LanguagePath(kPresets[sheet]) : kPresets[sheet];
    }
    return {};
}
