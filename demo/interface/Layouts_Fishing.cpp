// At the lake: rod and bait above the bag; the time that a throw takes; the old angler.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FishingArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/world/CFFishDlg.h"
#include "dialogs/world/CFFishPoint.h"

using namespace demo;

// One cell of 44 plus its gap of 2, as Icon sets them; change one and this must change too.
static constexpr int32_t kStep = 46;

// Builds a slot that holds a single cell, so a caller gives only the upper left corner.
static constexpr ControlPlace Icon(std::u16string_view name, Point corner)
{
    // For the corner 110, 36 the place becomes 110, 36, 156, 82.
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + kStep, corner.y + kStep },
        .cell = { 44, 44 },
        .cellGap = 2 };
}

// Each label is centred under its icon: the target slot spans 110 to 156 and its label 88 to 178,
// both with their middle at 133. Move a slot and its label must move by the same amount. Run and
// stop share one rectangle, so only one of them should be visible at a time.
static constexpr ControlPlace kFishing[] = {
    { .name = u"statictext_title", .place = { 10, 4, 100, 24 }, .color = kGold, .text = 13023 },
    Icon(u"listview_target", { 110, 36 }),
    Icon(u"listview_sacrifice", { 218, 36 }),
    { .name = u"statictext_target",
        .place = { 88, 84, 178, 102 },
        .color = kGold,
        .fontSize = 12,
        .text = 13033,
        .format = kLineCentre },
    { .name = u"statictext_sacrifice",
        .place = { 196, 84, 286, 102 },
        .color = kGold,
        .fontSize = 12,
        .text = 13043,
        .format = kLineCentre },
    { .name = u"editbox_explain", .place = { 30, 108, 344, 160 }, .fontSize = 13 },
    { .name = u"button_auto", .place = { 84, 168, 184, 192 }, .text = 9254 },
    { .name = u"button_run", .place = { 190, 168, 290, 192 }, .text = 13053 },
    { .name = u"button_stop", .place = { 190, 168, 290, 192 }, .text = 13063 },
    { .name = u"button_help", .place = { 124, 4, 146, 23 }, .fontSize = 13, .text = 9541 },
    { .name = u"button_mini", .place = { 150, 4, 172, 23 }, .text = 13073 },
    { .name = u"statictext_solinven", .place = { 64, 204, 310, 336 } },
};
DRAWN_LAYOUT(CFFishDlg, { { 374, 358 }, { 450, 130 } }, kFishing);

// The bar and its part are both 274 by 9, the part being the third strip of nine rows in the
// sheet. The window of 280 by 15 adds 3 pixels all round.
static constexpr ControlPlace kTime[] = {
    { .name = u"statictext_gagebar", .place = { 3, 3, 277, 12 }, .art = &kFishTimeArt, .part = { 0, 18, 274, 27 } },
};
DRAWN_LAYOUT(CFFishTimerDlg, { { 280, 15 }, { 372, 104 }, &kShadeArt }, kTime);

// The last entry is one pixel in size, so it can mark a corner but not an area; the space below it
// is left free down to 340. The texts begin at 68, 8 pixels right of the icon's edge at 60.
static constexpr ControlPlace kAngler[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold },
    { .name = u"editbox_npcname", .place = { 14, 30, 264, 50 }, .color = kGold },
    { .name = u"editbox_chat", .place = { 14, 52, 264, 106 } },
    Icon(u"listview_inven", { 14, 112 }),
    { .name = u"statictext_fishname", .place = { 68, 112, 200, 132 } },
    { .name = u"statictext_fishpoint", .place = { 68, 134, 200, 154 }, .color = kGold },
    { .name = u"editbox_exchangenum", .place = { 204, 112, 264, 134 } },
    { .name = u"button_autoinput", .place = { 14, 164, 134, 188 }, .text = 9254 },
    { .name = u"button_exchange", .place = { 144, 164, 264, 188 }, .text = 13083 },
    { .name = u"statictext_iteminven", .place = { 16, 196, 17, 197 } },
};
DRAWN_LAYOUT(CFFishPoint, { { 278, 340 }, { 60, 0 } }, kAngler);
