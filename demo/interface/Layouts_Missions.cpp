// Missions of the day, and the talk with whom one wants to win over.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/mercenary/FPersuasionDlg.h"
#include "dialogs/quest/FMissionShortCutDlg.h"

using namespace demo;

// Lays out the window for the missions of the day, its two inner pages and the persuasion window.
// Controls that are not to be seen stay in the tables with kNoArt, either without a place or one
// unit in size. The persuasion table puts the controls of several stages on the same ground, so
// what is shown at one moment cannot be read from the table alone.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// The first tab spans 12 to 102 and the next 104 to 194, with texts 13426 and 13436.
// colorstatic_Base is a single point at 12, 62: a page of 296 by 148 placed there ends at 308, 210
// and leaves 12 free at the right and bottom.
static constexpr ControlPlace kMissions[] = {
    { .name = u"colorstatic_Title", .place = { 12, 5, 270, 24 }, .color = kGold, .text = 6800 },
    { .name = u"button_%s",
        .place = { 12, 32, 102, 56 },
        .step = { 92, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 13426,
        .textStep = 10 },
    Nowhere(u"colorstatic_SpecialMission"), Nowhere(u"colorstatic_PersuasionNpc"),
    { .name = u"colorstatic_Base", .place = { 12, 62, 13, 63 }, .art = &kNoArt },
    { .name = u"button_Close", .place = { 0, 0, 1, 1 }, .art = &kNoArt }, // the window has its cross
};
DRAWN_LAYOUT(FMissionShortCutDlg, { { 320, 222 } }, kMissions);

// The second mission button stands at 178 to 208, so the count at 122 to 174 sits between the two
// with 4 on each side. Their texts become 9542 and 9543.
static constexpr ControlPlace kTask[] = {
    Nowhere(u"colorstatic_Title"),
    { .name = u"colorstatic_NpcName", .place = { 10, 10, 286, 28 }, .color = kGold },
    { .name = u"colorstatic_MissionTitle", .place = { 10, 34, 286, 52 } },
    { .name = u"colorstatic_Mission", .place = { 10, 56, 286, 100 }, .color = kGrey, .fontSize = 13 },
    { .name = u"button_Mission%s", .place = { 88, 118, 118, 140 }, .step = { 90, 0 }, .text = 9542, .textStep = 1 },
    { .name = u"colorstatic_Count", .place = { 122, 120, 174, 138 } },
};
DRAWN_LAYOUT_OF(991, { { 296, 148 }, {}, &kPanelArt }, kTask);

// The list keeps 4 free on each side of the same 296 by 148 page.
static constexpr ControlPlace kPeople[] = {
    Nowhere(u"colorstatic_Title"),
    { .name = u"listbox_NpcList", .place = { 4, 4, 292, 144 }, .fontSize = 13 },
};
DRAWN_LAYOUT_OF(992, { { 296, 148 }, {}, &kPanelArt }, kPeople);

// The step of static_%s is negative: the first stands right at 448, the second left at 22. The two
// mood bars meet at 250, the middle of the window, and reach 100 to either side. The mission panel
// covers the ground of the bars and gifts, and the two talk lines share one place, so these sets
// must take turns.
static constexpr ControlPlace kPersuasion[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32009 },
    Nowhere(u"colorstatic_PersuasionTitle"),
    Nowhere(u"colorstatic_BagicExplain"),
    { .name = u"button_Close", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"colorstatic_NpcTalk", .place = { 20, 36, 480, 76 } },
    { .name = u"colorstatic_NpcDisPleasureTalk", .place = { 20, 36, 480, 76 }, .color = 0xFFF2A08C },
    { .name = u"button_Start", .place = { 180, 92, 320, 118 }, .text = 13446 },
    { .name = u"static_%s", .place = { 448, 88, 478, 118 }, .step = { -426, 0 } },
    { .name = u"imagestatic_BackGrondBarBack", .place = { 56, 92, 444, 112 }, .art = &kFieldArt },
    { .name = u"imagestatic_BackGrondBar", .place = { 58, 94, 442, 110 }, .art = &kNoArt },
    { .name = u"imagestatic_PleasureBar", .place = { 250, 96, 350, 108 }, .art = &kBarsArt, .part = { 0, 8, 84, 12 } },
    { .name = u"imagestatic_DispleasureBar",
        .place = { 150, 96, 250, 108 },
        .art = &kBarsArt,
        .part = { 0, 0, 84, 4 } },
    { .name = u"button_Gift%d", .place = { 60, 126, 244, 152 }, .step = { 196, 0 } },
    { .name = u"imagestatic_MissionPanel", .place = { 12, 92, 488, 156 }, .art = &kPanelArt },
    { .name = u"colorstatic_NpcMissionTalk", .place = { 20, 34, 480, 74 } },
    { .name = u"colorstatic_SpecialMission", .place = { 20, 74, 300, 90 }, .color = kGrey, .fontSize = 12 },
    { .name = u"colorstatic_MissionTitle", .place = { 22, 98, 300, 116 }, .color = kGold },
    { .name = u"colorstatic_Mission", .place = { 22, 124, 250, 144 }, .fontSize = 13 },
    { .name = u"editbox_Quiz", .place = { 22, 122, 250, 146 } },
    { .name = u"button_MissionComplete", .place = { 260, 121, 370, 147 } },
    { .name = u"button_Cancle", .place = { 376, 121, 480, 147 }, .text = 13456 },
};
DRAWN_LAYOUT(FPersuasionDlg, { { 500, 166 } }, kPersuasion);
