// What else smiths and their like do with things: enchanting, talismans, mounts, special strengthening, repairs by a
// master, exchanges. The work stands above, the bag below.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Places.h"
#include "demo/interface/ShopArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFKZStoneRepairAndCombineDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/item/CFSkillMasterRepair.h"
#include "dialogs/item/FEnchantTalismanDlg.h"

using namespace demo;

// Windows for work on things are laid out here as tables, most of them 278 wide, with the work
// above and a field for the bag below. Small functions such as Heading, Things, Line, Push and
// Field each make one entry of a table, and the shared places keep gauge, words, buttons and bag
// on the same spots from window to window. DRAWN_LAYOUT then ties a table to a dialog class, while
// DRAWN_LAYOUT_OF takes a number in place of the class. Moving a shared place moves it in each
// table that uses it, so the entries written out by hand have to be checked along with it.
static constexpr Rect kTitle = { 30, 4, 248, 24 }, kGauge = { 16, 190, 262, 198 }, kBag = { 16, 236, 262, 368 },
                      kWords = { 22, 128, 256, 182 }, kWordsBack = { 16, 124, 262, 186 };
// Three buttons of 80 with 3 between them fill the width from 16 to 262, the same edges as kBag
// and kGauge. Those below a shared gauge begin at 204, 6 under its end at 198.
static constexpr Rect kFirstButton = { 16, 204, 96, 228 }, kMiddleButton = { 99, 204, 179, 228 },
                      kLastButton = { 182, 204, 262, 228 };

// Lies on kGauge, the same place as imagestatic_gaugebarbg, so in tables that have both the bar
// covers its ground exactly. The name is left to the caller, because one window calls its bar
// imagestatic_parameter.
static constexpr ControlPlace Bar(std::u16string_view name)
{
    return { .name = name, .place = kGauge, .art = &kGaugeArt, .part = { 0, 0, 60, 5 } };
}
// Fixes the height at 66 to 92 and leaves only the left edge open. That suits tables whose things
// stand at 56; where they stand at 40 the sign is written out with Heading instead.
static constexpr ControlPlace Plus(std::u16string_view name, int32_t x)
{
    return Heading(name, { x, 66, x + 26, 92 }, 9253, 20);
}

// --- Three things make one ---

static constexpr ControlPlace kEnchanting[] = {
    Heading(u"statictext_title", kTitle, 4646),
    Things(u"listview_target", { 28, 56 }),
    Plus(u"statictext_plus1", 84),
    Things(u"listview_sacrifice", { 116, 56 }),
    Plus(u"statictext_plus2", 172),
    Things(u"listview_material", { 204, 56 }),
    Line(u"statictext_target", { 10, 102, 92, 120 }, 4),
    Line(u"statictext_sacrifice", { 98, 102, 180, 120 }, 40001),
    Line(u"statictext_material", { 186, 102, 268, 120 }, 9252),
    Picture(u"statictext_imgexplainbg", kWordsBack),
    Lines(u"editbox_explain", kWords, 0, 12),
    Picture(u"imagestatic_gaugebarbg", kGauge, kFieldArt),
    Bar(u"imagestatic_gaugebar"),
    Push(u"button_auto", kFirstButton, 5129),
    Push(u"button_run", kMiddleButton, 4646),
    Push(u"button_help", kLastButton, 9960),
    Field(u"statictext_solinven", kBag),
};
// The bag ends at 368, so 380 leaves 12 below it. The other windows with a bag in this width keep
// the same 12.
DRAWN_LAYOUT(CFEnchantDlg, { { 278, 380 } }, kEnchanting);

// Laid out like the table above, with the same places for things, signs, words and gauge. The one
// button is not a shared place: it is 100 wide and stands in the middle, from 89 to 189 in a
// window of 278.
static constexpr ControlPlace kTalisman[] = {
    Heading(u"statictext_title", kTitle, 7715),
    Things(u"listview_target", { 28, 56 }),
    Plus(u"statictext_plus1", 84),
    Things(u"listview_sacrifice", { 116, 56 }),
    Plus(u"statictext_plus2", 172),
    Things(u"listview_material", { 204, 56 }),
    Line(u"statictext_target", { 10, 102, 92, 120 }, 40002),
    Line(u"statictext_sacrifice", { 98, 102, 180, 120 }, 40003),
    Line(u"statictext_material", { 186, 102, 268, 120 }, 4237),
    Picture(u"statictext_imgexplainbg", kWordsBack),
    Lines(u"editbox_explain", kWords, 0, 12),
    Picture(u"imagestatic_gaugebarbg", kGauge, kFieldArt),
    Bar(u"imagestatic_gaugebar"),
    Push(u"button_run", { 89, 204, 189, 228 }, 9606),
    Field(u"statictext_solinven", kBag),
};
DRAWN_LAYOUT(FEnchantTalismanDlg, { { 278, 380 } }, kTalisman);

// --- A thing and what makes it stronger ---

static constexpr ControlPlace kSpecial[] = {
    Heading(u"statictext_title", kTitle, 40004),
    { .name = u"button_Normal", .place = { 16, 28, 138, 46 }, .art = &kTabArt, .fontSize = 12, .text = 40005 },
    { .name = u"button_Safe", .place = { 140, 28, 262, 46 }, .art = &kTabArt, .fontSize = 12, .text = 40006 },
    Things(u"listview_target", { 62, 56 }),
    Plus(u"statictext_plus", 126),
    Things(u"listview_material", { 170, 56 }),
    Line(u"statictext_target", { 40, 102, 130, 120 }, 4),
    Line(u"statictext_material", { 148, 102, 238, 120 }, 9252),
    Picture(u"statictext_imgexplainbg", kWordsBack),
    Lines(u"colorstatic_explain", kWords, 0, 12),
    Heading(u"statictext_point", { 22, 166, 256, 184 }, 0, 12),
    Picture(u"imagestatic_gaugebarbg", kGauge, kFieldArt),
    Bar(u"imagestatic_gaugebar"),
    Push(u"button_autoinsert", kFirstButton, 5129),
    Push(u"button_start", kMiddleButton, 4649),
    Push(u"button_help", kLastButton, 9960),
    Field(u"statictext_solinven", kBag),
};
// Here a number ties the table to its window, not a class. The two tabs take the strip from 28 to
// 46, which is why the things begin no higher than 56. statictext_point, from 166 to 184, lies
// over the lower end of kWords, so long words and points would meet there.
DRAWN_LAYOUT_OF(128, { { 278, 380 }, { 60, 0 } }, kSpecial);

// Without tabs the things move up by 16, to 40, and the names under them from 102 to 86. Plus()
// would put its sign at 66, so the sign is written out at 50. The room won this way, between the
// words that end at 164 and the gauge at 190, holds the line for the gold.
static constexpr ControlPlace kMount[] = {
    Heading(u"statictext_title", kTitle, 40007),
    Things(u"listview_target", { 62, 40 }),
    Heading(u"statictext_plus", { 126, 50, 152, 76 }, 9253, 20),
    Things(u"listview_material", { 170, 40 }),
    Line(u"statictext_target", { 40, 86, 130, 104 }, 9090),
    Line(u"statictext_material", { 148, 86, 238, 104 }, 4237),
    Picture(u"statictext_imgexplainbg", { 16, 108, 262, 164 }),
    Lines(u"colorstatic_explain", { 22, 112, 256, 160 }, 0, 12),
    Line(u"colorstatic_goldtxt", { 16, 168, 90, 186 }, 14366),
    { .name = u"editbox_needgold", .place = { 92, 166, 262, 187 }, .art = &kNoArt },
    Picture(u"imagestatic_gaugebarbg", kGauge, kFieldArt),
    Bar(u"imagestatic_gaugebar"),
    Push(u"button_autoinsert", kFirstButton, 5129),
    Push(u"button_start", kMiddleButton, 4649),
    Push(u"button_help", kLastButton, 9960),
    Field(u"statictext_solinven", kBag),
};
// The second pair is the corner of the window on the screen; the tables that share the places
// above differ in it and not in their size.
DRAWN_LAYOUT(CFRideStrengthenDlg, { { 278, 380 }, { 60, 90 } }, kMount);

// Follows the table for mounts, with other names: statictext_goldtemp holds the sign between the
// two things, with the same number 9253 and size 20 as statictext_plus there. The coin is drawn at
// its own size, 16 by 16, and the sum begins to the right of it at 40. Two buttons of 100 with 6
// between them leave 36 free on both sides.
static constexpr ControlPlace kDress[] = {
    Heading(u"statictext_title", { 12, 4, 248, 24 }, 40008),
    Things(u"listview_targetitem", { 62, 40 }),
    Heading(u"statictext_goldtemp", { 126, 50, 152, 76 }, 9253, 20),
    Things(u"listview_material", { 170, 40 }),
    Line(u"statictext_text1", { 40, 86, 130, 104 }, 4),
    Line(u"statictext_text2", { 148, 86, 238, 104 }, 9252),
    Picture(u"imagestatic_titlestone", { 16, 108, 262, 164 }),
    Lines(u"statictext_itemtext", { 22, 112, 256, 160 }, 0, 12),
    { .name = u"imagestatic_gold", .place = { 16, 169, 32, 185 }, .art = &kCoinArt, .part = { 0, 0, 16, 16 } },
    Line(u"statictext_gold", { 40, 168, 262, 186 }),
    Bar(u"imagestatic_parameter"),
    Push(u"button_auto", { 36, 204, 136, 228 }, 9789),
    Push(u"button_start", { 142, 204, 242, 228 }, 4649),
    Field(u"statictext_solinven", kBag),
};
// Has the same size as the windows before it because it uses the same kGauge and kBag.
DRAWN_LAYOUT(CFEquipBoxStrengthenDlg, { { 278, 380 }, { 60, 0 } }, kDress);

// --- A player who knows the craft repairs it for another: his side of the window ends above the bag ---

static constexpr ControlPlace kMaster[] = {
    Heading(u"statictext_title", { 12, 4, 330, 24 }, 40009),
    Heading(u"statictext_skillmastername", { 16, 34, 352, 52 }),
    Line(u"statictext_explain", { 16, 54, 288, 72 }, 40010),
    Picture(u"imagestatic_upback", { 16, 78, 354, 186 }),
    Line(u"statictext_repairitem", { 26, 98, 90, 116 }, 4),
    Line(u"statictext_needitem", { 26, 148, 90, 166 }, 4237),
    Many(Things(u"listview_%s", { 92, 84 }), { 0, 50 }),
    Line(u"statictext_repairitemname", { 146, 98, 348, 116 }),
    Line(u"statictext_needitemname", { 146, 148, 348, 166 }),
    Line(u"statictext_repairneedlevel", { 26, 192, 120, 210 }, 40011),
    Line(u"statictext_repairneedlevelname", { 126, 192, 352, 210 }),
    Line(u"statictext_repairmoney", { 26, 212, 120, 230 }, 14366),
    Line(u"statictext_repairmoneyname", { 126, 212, 352, 230 }),
    { .name = u"imagestatic_agreecomplate", .place = { 130, 236, 240, 254 }, .art = &kAgreedArt },
    Field(u"statictext_solinven", { 62, 262, 308, 394 }),
    Push(u"button_deleteitem", { 57, 402, 137, 426 }, 40227),
    Push(u"button_additem", { 57, 402, 137, 426 }, 9821),
    Push(u"button_autoinput", { 145, 402, 225, 426 }, 5129),
    Push(u"button_agree", { 233, 402, 313, 426 }, 9813),
    Push(u"buttonhelp_help", { 294, 48, 354, 72 }, 9960),
};
// The bag keeps its size of 246 by 132 and stands in the middle of the wider window, with 62 free
// on both sides. button_deleteitem and button_additem have the same place, so one of them has to
// be hidden while the other shows. The two lists lie 50 apart through Many, at 84 and 134, and the
// labels beside them follow by hand at 98 and 148.
DRAWN_LAYOUT(CFSkillMasterRepair, { { 370, 438 } }, kMaster);

// --- A stack of stones ---

static constexpr ControlPlace kStoneStack[] = {
    Heading(u"statictext_title", { 12, 4, 240, 24 }),
    Things(u"listview_item", { 16, 38 }),
    Heading(u"statictext_itemname", { 70, 38, 264, 56 }),
    Line(u"statictext_label1", { 70, 60, 150, 78 }, 8214),
    Line(u"statictext_totalitemnum", { 154, 60, 264, 78 }),
    Line(u"statictext_label2", { 16, 98, 90, 118 }, 70877),
    Field(u"imeedit_actionitemnum", { 94, 96, 164, 120 }),
    Heading(u"statictext_mode", { 172, 98, 264, 118 }),
    Push(u"button_ok", { 16, 132, 96, 156 }, 31134),
    Push(u"button_cancel", { 100, 132, 180, 156 }, 9607),
    Push(u"button_HELP", { 184, 132, 264, 156 }, 9960),
};
// The middle of the window is at 372 + 140 = 512. To keep it there when the width changes, the
// left edge must move by half the difference.
DRAWN_LAYOUT(CFKZStoneRepairAndCombineDlg, { { 280, 168 }, { 372, 260 } }, kStoneStack);

// --- Exchanges ---

static constexpr ControlPlace kGearExchange[] = {
    Heading(u"statictext_title", { 12, 4, 240, 24 }, 40012),
    Picture(u"imagestatic_bg", { 16, 32, 262, 112 }),
    Lines(u"colorstatic_explain", { 22, 36, 256, 108 }, 0, 13),
    Things(u"listview_inven", { 16, 120 }),
    Line(u"statictext_textchangeitem", { 70, 120, 122, 138 }, 4),
    Line(u"statictext_changeitem", { 124, 120, 262, 138 }),
    Line(u"statictext_textneeditem", { 70, 144, 122, 162 }, 40013),
    Line(u"statictext_needitem", { 124, 144, 262, 162 }),
    Push(u"button_exchange", { 89, 174, 189, 198 }, 1379),
    Field(u"statictext_item_inven", { 16, 206, 262, 338 }),
};
// The work needs less room here, so the bag begins at 206 instead of 236, and the window is lower
// by the same 30: 350 instead of 380. The bag itself is as large as kBag.
DRAWN_LAYOUT_OF(530, { { 278, 350 }, { 60, 0 } }, kGearExchange);

// The upper part holds nothing but statictext_childdlgpos, as wide as the window. The table kBooks
// below fits there: placed at 28 with its height of 184, it ends at 212, where the bag begins.
static constexpr ControlPlace kBookWindow[] = {
    Heading(u"statictext_title", { 12, 4, 240, 24 }, 40014),
    Field(u"statictext_childdlgpos", { 0, 28, 278, 208 }),
    Field(u"statictext_solinven", { 16, 212, 262, 344 }),
};
// The bag ends at 344, and 12 below it make 356. A change to the height of kBooks has to be
// carried into the bag and into this number.
DRAWN_LAYOUT_OF(133, { { 278, 356 }, { 60, 90 } }, kBookWindow);

// Its places count from the corner of its own small window and not from that of the book window.
// The rim around the talk leaves 4 at the sides of the words and 2 above and below them.
static constexpr ControlPlace kBooks[] = {
    Heading(u"statictext_npcname", { 16, 4, 262, 22 }),
    Picture(u"imagestatic_chatBack", { 16, 26, 262, 96 }, kRimArt),
    Lines(u"editbox_chat", { 20, 28, 258, 94 }, 0, 13),
    Things(u"listview_inven", { 16, 104 }),
    Line(u"statictext_itemname", { 70, 106, 116, 124 }, 40015),
    Line(u"statictext_bookname", { 118, 106, 262, 124 }),
    Line(u"statictext_itemnum", { 70, 130, 140, 150 }, 70877),
    Field(u"editbox_exchangenum", { 144, 128, 204, 152 }),
    Push(u"button_exchange", { 89, 156, 189, 180 }, 1379),
};
// No corner is given, and the ground is kNoArt, so the window brings no frame of its own.
DRAWN_LAYOUT_OF(237, { { 278, 184 }, {}, &kNoArt }, kBooks);

// --- A material for another, as luck will have it ---

static constexpr ControlPlace kMaterials[] = {
    Heading(u"statictext_title", { 12, 4, 240, 24 }, 40016),
    Lines(u"statictext_explain", { 16, 34, 262, 70 }, 40017, 13),
    Things(u"listview_curitem", { 62, 78 }),
    Things(u"listview_insertitem", { 170, 78 }),
    Line(u"statictext_itemname_title", { 16, 134, 70, 152 }, 4),
    Line(u"statictext_itemname", { 74, 134, 262, 152 }),
    Line(u"statictext_itemcount_title", { 16, 158, 88, 178 }, 70877),
    Field(u"editbox_itemcount", { 92, 156, 152, 180 }),
    Push(u"button_insert", { 162, 156, 262, 180 }, 9821),
    Push(u"button_exchange", { 14, 206, 96, 230 }, 1379),
    Push(u"button_cancel", { 98, 206, 180, 230 }, 9609),
    Push(u"button_cancelall", { 182, 206, 264, 230 }, 9525),
};
// The entries end at 230 while the window goes on to 384, so its height cannot be worked out from
// the table.
DRAWN_LAYOUT_OF(603, { { 278, 384 } }, kMaterials);
