// The fight of guilds.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFGfGuildPoint.h"
#include "dialogs/pvp/CFGfPlayDlg.h"
#include "dialogs/pvp/CFGfTeam.h"

using namespace demo;

// Places the controls of four windows around the fight of guilds: the application, the stake of
// points, the fight itself and the team list. DRAWN_LAYOUT ties each constant table to its dialog,
// together with the window's size and its place on the screen. Application and fight are equally
// wide, stand at the same spot, 300, 160, and carry the same title text, so one covers the other
// if both are open.
static constexpr ControlPlace kApply[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8174 },
    { .name = u"editbox_explain", .place = { 12, 34, 328, 92 }, .fontSize = 13 },
    { .name = u"listview_trophy", .place = { 16, 104, 56, 144 } },
    { .name = u"editbox_itemexplain", .place = { 66, 100, 328, 150 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_apply", .place = { 120, 160, 220, 184 } },
};
DRAWN_LAYOUT(CFGfApplyDlg, { { 340, 194 }, { 300, 160 } }, kApply);

static constexpr ControlPlace kStake[] = {
    { .name = u"statictext_title", .place = { 12, 4, 250, 24 }, .color = kGold, .text = 8094 },
    { .name = u"editbox_guildinfo", .place = { 12, 34, 268, 96 }, .fontSize = 13 },
    { .name = u"statictext_pointtext", .place = { 12, 106, 110, 128 }, .color = kDimText, .text = 8104 },
    { .name = u"editbox_point", .place = { 112, 106, 180, 128 } },
    { .name = u"button_apply", .place = { 188, 105, 268, 129 }, .text = 8114 },
};
DRAWN_LAYOUT(CFGfGuildPoint, { { 280, 140 }, { 314, 380 } }, kStake);

// The three labels stand 20 apart, at 97, 117 and 137, to the left of a list that reaches from 58
// to 166. Position alone sets them beside its lines, so moving the list or changing its font means
// checking the labels too.
static constexpr ControlPlace kFight[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 24 }, .color = kGold, .text = 8174 },
    { .name = u"editbox_remaintime", .place = { 12, 32, 328, 54 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"statictext_fighter", .place = { 12, 97, 90, 117 }, .color = kDimText, .fontSize = 13, .text = 8124 },
    { .name = u"statictext_deadman", .place = { 12, 117, 90, 137 }, .color = kDimText, .fontSize = 13, .text = 8134 },
    { .name = u"statictext_general", .place = { 12, 137, 90, 157 }, .color = kDimText, .fontSize = 13, .text = 8144 },
    { .name = u"listbox_state", .place = { 92, 58, 328, 166 }, .fontSize = 13 },
    { .name = u"button_east", .place = { 92, 174, 206, 198 }, .text = 8154 },
    { .name = u"button_west", .place = { 214, 174, 328, 198 }, .text = 8164 },
    { .name = u"button_warpvillage", .place = { 92, 204, 206, 228 }, .text = 8987 },
    { .name = u"button_cancle", .place = { 214, 204, 328, 228 }, .text = 93 },
};
DRAWN_LAYOUT(CFGfPlayDlg, { { 340, 238 }, { 300, 160 } }, kFight);

// The title gets no text number here, unlike the titles of the other three windows.
static constexpr ControlPlace kTeam[] = {
    { .name = u"statictext_title", .place = { 12, 4, 200, 24 }, .color = kGold },
    { .name = u"listbox_teamlist", .place = { 10, 34, 234, 228 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFGfTeam, { { 244, 238 }, { 50, 160 } }, kTeam);
