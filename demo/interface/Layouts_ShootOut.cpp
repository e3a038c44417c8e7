// The penalties on the green.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFEventTournamentApplyDlg.h"
#include "dialogs/event/CFEventTournamentTableDlg.h"

using namespace demo;

static constexpr Art kRowsArt{ u"DUI/Demo/BracketNames.tga", 480, 24, false },
    kLineArt{ u"DUI/Demo/BracketLine.tga", 32, 2, false };

static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 12, 4, 280, 24 }, .color = kGold },
    { .name = u"statictext_eventexplain", .place = { 12, 34, 308, 92 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"statictext_explain",
        .place = { 12, 98, 308, 118 },
        .color = kGold,
        .fontSize = 13,
        .format = kLineLeft },
    { .name = u"colorstatic_waitcount", .place = { 12, 122, 308, 146 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_apply", .place = { 12, 156, 112, 180 }, .text = 31024 },
    { .name = u"button_giveup", .place = { 12, 156, 112, 180 }, .text = 31034 },
    { .name = u"button_showtable", .place = { 120, 156, 220, 180 }, .text = 31014 },
};
DRAWN_LAYOUT(CFEventTournamentApplyDlg, { { 320, 192 }, { 300, 160 } }, kApply);

static constexpr ControlPlace kTable[] = {
    { .name = u"statictext_title", .place = { 12, 4, 560, 24 }, .color = kGold, .text = 31004 },
    { .name = u"imagestatic_tablebg", .place = { 16, 40, 584, 380 }, .art = &kNoArt },
    { .name = u"statictext_namebg", .place = { 16, 40, 176, 64 }, .art = &kRowsArt, .part = { 0, 0, 160, 24 } },
    { .name = u"statictext_namebase", .place = { 16, 40, 176, 64 } },
    { .name = u"imagestatic_LineBase", .place = { 16, 40, 32, 42 }, .art = &kLineArt, .part = { 0, 0, 16, 2 } },
};
DRAWN_LAYOUT(CFEventTournamentTableDlg, { { 600, 396 }, { 212, 180 } }, kTable);
