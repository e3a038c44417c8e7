// The world map.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/map/CFWorldMapFavoritePopupDlg.h"
#include "dialogs/map/CFWorldMapPopUpDlg.h"

using namespace demo;

// Sets out the world map window and its two small popups. The map pictures are 640 by 480 and are
// shown through Tiles as upright strips side by side, several such layers sharing one area. The
// controls for region, favourites and clearness stand in a row beneath.
static constexpr Art kContinentArt{ u"DUI/Image/WorldMap/Heartland.tga", 640, 480, false };
static constexpr Art kEarthArt{ u"DUI/Image/WorldMap/Earth.tga", 640, 480, false };

// Place and part are both 160 by 480 and both advance by 160, so each strip shows its own piece
// unscaled. The third, for example, stands at 330 to 490 and shows 320 to 480 of the picture. Four
// strips cover the full 640.
static constexpr ControlPlace Tiles(std::u16string_view name, const Art* art)
{
    return { .name = name,
        .place = { 10, 30, 170, 510 },
        .step = { 160, 0 },
        .art = art,
        .part = { 0, 0, 160, 480 },
        .partStep = { 160, 0 } };
}

// imagestatic_mainmap is a square of 480, centred over the strips in a window 660 wide.
static constexpr ControlPlace kWorldMap[] = {
    { .name = u"static_title", .place = { 40, 4, 620, 26 }, .color = kGold, .fontSize = 16, .text = 9200 },
    Tiles(u"imagestatic_earthmapimage%d", &kEarthArt),
    Tiles(u"imagestatic_mapimage%d", &kContinentArt),
    Tiles(u"imagestatic_mainmapimage%d", &kContinentArt),
    Tiles(u"imagestatic_roadmapimage%d", &kContinentArt),
    { .name = u"imagestatic_mainmap", .place = { 90, 30, 570, 510 }, .art = &kNoArt },
    { .name = u"combobox_region", .place = { 12, 518, 172, 542 } },
    { .name = u"button_showworldmap", .place = { 178, 518, 248, 542 }, .text = 9201 },
    { .name = u"button_favorite", .place = { 252, 518, 330, 542 }, .text = 9976 },
    { .name = u"statictext_curpoint", .place = { 334, 518, 426, 542 }, .fontSize = 13 },
    { .name = u"button_mapalphaprev", .place = { 430, 520, 452, 540 }, .text = 9105 },
    { .name = u"statictext_mapalphabar", .place = { 454, 526, 550, 534 }, .art = &kFieldArt }, // how clear the map is
    { .name = u"imagestatic_mapalphapoint", .place = { 456, 522, 470, 538 }, .art = &kSelectArt },
    { .name = u"button_mapalphanext", .place = { 554, 520, 576, 540 }, .text = 9106 },
    { .name = u"button_showinterface", .place = { 582, 520, 648, 540 }, .fontSize = 13, .text = 9202 },
};
DRAWN_LAYOUT(CFWorldMapDlg, { { 660, 552 } }, kWorldMap);

static constexpr ControlPlace kPlace[] = {
    { .name = u"button_warp", .place = { 4, 4, 116, 28 }, .text = 9203 },
    { .name = u"button_automove", .place = { 4, 30, 116, 54 }, .text = 9204 },
};
DRAWN_LAYOUT(CFWorldMapPopUpDlg, { { 120, 58 }, {}, &kDropArt }, kPlace);

static constexpr ControlPlace kFavorites[] = {
    { .name = u"button_showdlg", .place = { 4, 4, 176, 26 }, .text = 5299 },
    { .name = u"button_List%d", .place = { 4, 30, 176, 50 }, .step = { 0, 21 }, .art = &kFieldButtonArt },
};
// Five favourites fit: the last covers 114 to 134, which leaves 4 below.
DRAWN_LAYOUT(CFWorldMapFavoritePopupDlg, { { 180, 138 }, {}, &kDropArt }, kFavorites);
