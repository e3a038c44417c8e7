// The creature that guilds feed, and how far they are.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/community/CFGCPShowHelpDlg.h"
#include "dialogs/community/CFGCPShowRankDlg.h"
#include "dialogs/community/CFGuildCumulativePointBaseDlg.h"

using namespace demo;

// The three windows below differ only in the title's text number, so place, colour and size are
// kept here once. It is constexpr because the tables that call it are.
static constexpr ControlPlace Title(int32_t text)
{
    return { .name = u"statictext_title", .place = { 12, 4, 300, 26 }, .color = kGold, .fontSize = 16, .text = text };
}

// The second background lies inside the first, at 114 to 184 within 32 to 205. The two feeding
// buttons stand above it, and the buttons for ranks and help stand on it.
static constexpr ControlPlace kFeeding[] = {
    Title(31231),
    // The help and the ranks hang from their edges.
    { .name = u"imagestatic_bg", .place = { 0, 32, 380, 205 }, .art = &kNoArt },
    { .name = u"imagestatic_bg2", .place = { 0, 114, 380, 184 }, .art = &kNoArt },
    { .name = u"button_givefood1", .place = { 20, 40, 160, 68 }, .text = 31201 },
    { .name = u"button_givefood2", .place = { 20, 76, 160, 104 }, .text = 31211 },
    { .name = u"button_showrank", .place = { 20, 124, 88, 148 }, .fontSize = 13, .text = 31221 },
    { .name = u"button_help", .place = { 92, 124, 160, 148 }, .fontSize = 13, .text = 9255 },
};
DRAWN_LAYOUT(CFGuildCumulativePointBaseDlg, { { 380, 206 } }, kFeeding);

// A row is 20 high and the next starts 24 lower, so 4 stay free between them. Row 4 starts at 38 +
// 24 * 4 = 134 and ends at 154. The step must equal the 24 in the formula, or numbered rows and
// single rows drift apart.
static constexpr ControlPlace Row(std::u16string_view name, int32_t row, int32_t left, int32_t right, Color color)
{
    return { .name = name,
        .place = { left, 38 + 24 * row, right, 58 + 24 * row },
        .step = { 0, 24 },
        .color = color,
        .fontSize = 13 };
}

// Rows 0 to 2 end at 58, 82 and 106, above the caption at 114; a fourth would cover it. The
// player's own guild uses row 4, right under the caption.
static constexpr ControlPlace kRanks[] = {
    Title(31241),
    Row(u"statictext_guildname%d", 0, 16, 150, 0xFFE8E4D8),
    Row(u"statictext_guildpoint%d", 0, 154, 224, kGold),
    { .name = kCaption, .place = { 16, 114, 150, 132 }, .color = kGrey, .fontSize = 13, .text = 2172 },
    Row(u"statictext_myguildname", 4, 16, 150, kGold),
    Row(u"statictext_myguildpoint", 4, 154, 224, kGold),
};
DRAWN_LAYOUT(CFGCPShowRankDlg, { { 380, 190 } }, kRanks);

// DT_WORDBREAK wraps the explanation at word ends within its 348 by 76 field.
static constexpr ControlPlace kHelp[] = {
    Title(31251),
    { .name = u"statictext_explain",
        .place = { 16, 36, 364, 112 },
        .fontSize = 13,
        .text = 31261,
        .format = DT_WORDBREAK },
};
DRAWN_LAYOUT(CFGCPShowHelpDlg, { { 380, 120 } }, kHelp);
