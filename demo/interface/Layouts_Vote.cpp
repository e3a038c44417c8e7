// The championship's vote, with its medals and digits.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"

using namespace demo;

// Width and height are repeated in WriteVoteArt, which draws these two files, and the two places
// must agree. The medals are four cells of 100 x 30, the digits a grid of 32 x 32, four to a row.
static constexpr Art kMedals{ u"DUI/Demo/Medals.tga", 400, 30, false },
    kDigitsArt{ u"DUI/Demo/VoteDigits.tga", 128, 96, false };

namespace demo
{
    // Draws both pictures in memory, then saves them under the names the tables use. It returns
    // false if either cannot be saved.
    static bool WriteVoteArt()
    {
        // A pair of colours for each disc, in the order of the ranks 1, 2, 3.
        constexpr Color metals[][2] = { { 0xFFF6D878, 0xFFA87820 }, { 0xFFE4E8EE, 0xFF8A929C },
            { 0xFFD99A62, 0xFF7E4A22 } };
        platform::Image medals(400, 30), digits(128, 96);
        for (int32_t i = 0; i < 3; i++)
        {
            // A disc of 28 in the middle of its cell: for i = 1 it runs from x 136 to 164, with 36
            // free on both sides. The loop stops at three, so the fourth cell gets no medal.
            const Rect disc{ i * 100 + 36, 1, i * 100 + 64, 29 };
            DrawDisc(medals, disc, metals[i][0], metals[i][1]);
            // The sum of a character and i is an int and has to be cast back. The round brackets
            // matter: with braces the string would hold two characters, not one repeated once.
            Write(medals, disc, std::u16string(1, char16_t(u'1' + i)),
                { .height = 18, .top = 0xFF2A2018, .bottom = 0xFF2A2018 });
        }
        // The division comes first and gives the row: i = 5 is column 1, row 1, at 32, 32. The
        // percent sign is number 10, at 64, 64, and the twelfth cell stays unused.
        for (int32_t i = 0; i < 11; i++)
            Write(digits, { i % 4 * 32, i / 4 * 32, i % 4 * 32 + 32, i / 4 * 32 + 32 },
                std::u16string(1, i < 10 ? char16_t(u'0' + i) : u'%'), { .height = 18, .edge = 0xFF14171E });
        // If the medals cannot be saved, the digits are not tried.
        return SaveTga(kMedals.file, medals) && SaveTga(kDigitsArt.file, digits);
    }
    DEMO_PART(VoteArt, WriteVoteArt);
}

// Sets the small size for plain texts; a text of 0 is for those given no number here.
static constexpr ControlPlace Text(std::u16string_view name, Rect place, int32_t text = 0, Color color = 0xFFE8E4D8)
{
    return { .name = name, .place = place, .color = color, .fontSize = 13, .text = text };
}

// The tabs stand 134 apart and their text numbers 10 apart: 14176, 14186, 14196. Three end at 410,
// before the ticket's label at 424. The invisible point at 10, 70 fits the corner of a page: 584 x
// 354 from there leaves 10 at the right and below.
static constexpr ControlPlace kBase[] = {
    Text(u"statictext_MainTitle", { 10, 4, 560, 24 }, 14156, kGold),
    { .name = u"button_%s",
        .place = { 12, 34, 142, 56 },
        .step = { 134, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 14176,
        .textStep = 10 },
    Text(u"statictext_ticket", { 424, 36, 512, 54 }, 14166, kGrey),
    { .name = u"listview_icon", .place = { 516, 27, 556, 67 } },
    Text(u"statictext_ticketnum", { 558, 38, 594, 56 }, 0, kGold),
    { .name = u"imagestatic_pos", .place = { 10, 70, 11, 71 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFKOWCVotingSystemBaseDlg, { { 604, 434 }, { 160, 150 } }, kBase);

// Shared by the three pages, so they keep one size and one background.
static constexpr WindowPlace kPage{ { 584, 354 }, {}, &kPanelArt };

static constexpr ControlPlace kPrologue[] = {
    Text(u"statictext_npcname", { 20, 16, 564, 36 }, 0, kGold),
    { .name = u"imagestatic_icon%d", .place = { 24, 60, 64, 100 }, .step = { 0, 70 }, .art = &kNoArt },
    { .name = u"statictext_titlemsg%d", .place = { 80, 70, 564, 90 }, .step = { 0, 70 } },
    Text(u"statictext_eventperiod", { 24, 216, 564, 236 }, 0, kGrey),
};
DRAWN_LAYOUT_OF(940, kPage, kPrologue);

// The step of a whole row of the vote. Eight rows end at 304, above the page buttons at 318.
static constexpr Point kRow = { 0, 32 };
static constexpr ControlPlace kVote[] = {
    Text(u"statictext_smalltitle", { 16, 8, 400, 26 }, 14246, kGold),
    Text(u"statictext_column1", { 120, 30, 250, 48 }, 14206, kGrey),
    Text(u"statictext_column2", { 254, 30, 414, 48 }, 14216, kGrey),
    Text(u"statictext_column3", { 418, 30, 488, 48 }, 14226, kGrey),
    Text(u"statictext_column4", { 494, 30, 568, 48 }, 14236, kGrey),
    { .name = u"imagestatic_rankimage%d",
        .place = { 16, 50, 116, 80 },
        .step = kRow,
        .art = &kMedals,
        .part = { 0, 0, 100, 30 } },
    { .name = u"statictext_nation%d", .place = { 120, 56, 250, 74 }, .step = kRow, .fontSize = 13 },
    { .name = u"statictext_id%d", .place = { 254, 56, 414, 74 }, .step = kRow },
    { .name = u"button_vedio%d", .place = { 424, 53, 482, 77 }, .step = kRow, .fontSize = 12, .text = 14226 },
    { .name = u"button_vote%d", .place = { 496, 53, 566, 77 }, .step = kRow },
    { .name = u"button_prev", .place = { 236, 318, 266, 340 }, .text = 9542 },
    { .name = u"statictext_pagenum", .place = { 270, 318, 314, 340 } },
    { .name = u"button_next", .place = { 318, 318, 348, 340 }, .text = 9543 },
};
DRAWN_LAYOUT_OF(941, kPage, kVote);

// The step from one nation's bar to the next, used for bar, name and percentage alike.
static constexpr Point kNation = { 62, 0 };
// The item's name and the step text share one rectangle, so only one may show. A bar keeps 2
// inside its back. The percentage has four places, 11 apart though a cell is 32 wide, since a sign
// fills only its middle; the fifth sign begins the next nation, 62 to the right. Five names end at
// 525; a sixth would pass the page's edge.
static constexpr ControlPlace kNations[] = {
    Text(u"statictext_smalltitle", { 16, 8, 560, 26 }, 14256, kGold),
    { .name = u"listview_icon%d", .place = { 20, 46, 60, 86 }, .step = { 0, 70 } },
    { .name = u"statictext_itemname%d", .place = { 68, 56, 190, 76 }, .step = { 0, 70 }, .fontSize = 13 },
    { .name = u"statictext_step%d",
        .place = { 68, 56, 190, 76 },
        .step = { 0, 70 },
        .color = kGrey,
        .fontSize = 13,
        .text = 14266 },
    { .name = u"imagestatic_gaugeberback%d", .place = { 230, 70, 252, 300 }, .step = kNation, .art = &kFieldArt },
    { .name = u"imagestatic_gaugeber%d",
        .place = { 232, 72, 250, 298 },
        .step = kNation,
        .art = &kGaugeArt,
        .part = { 4, 2, 56, 3 } }, // it stands upright
    { .name = u"statictext_nation%d", .place = { 205, 306, 277, 324 }, .step = kNation, .fontSize = 12 },
    { .name = u"imagestatic_percent%s",
        .place = { 230, 38, 262, 70 },
        .step = { 11, 0 },
        .art = &kDigitsArt,
        .part = { 0, 0, 32, 32 },
        .perRow = 4,
        .rowStep = kNation },
};
DRAWN_LAYOUT_OF(942, kPage, kNations);
