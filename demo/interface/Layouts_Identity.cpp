// Who a player is: his second password, one-time keys, agreements, heroes put aside, and the changes of a hero.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FrontArt.h"
#include "demo/interface/HeroArt.h"
#include "demo/interface/IdentityArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/login/CFChangeCharDlg.h"
#include "dialogs/login/CFExtraInvenInfoDlg.h"
#include "dialogs/login/CFOtpConfirmDlg.h"
#include "dialogs/login/SecondPassword.h"
#include "dialogs/mercenary/CFHeroNextGradeDlg.h"
#include "dialogs/mercenary/CFHeroSpecializationDlg.h"

using namespace demo;

// --- A pad of digits, whose places change each time ---

static constexpr Size kKey = { 52, 30 };
// The first step leads to the next key in a row, the second to the next row. A key is 52 by 30, so
// steps of 58 and 36 leave a gap of 6 both ways. A step smaller than the key would make neighbours
// overlap and share clicks.
static constexpr Point kNextKey = { 58, 0 }, kNextKeys = { 0, 36 };

// The corner is the upper left of the first key, and all the others follow from it. With { 16, 134
// } the fifth key ends at x 300, since 16 + 4 * 58 + 52 = 300, and the second row ends at y 200.
// Whatever stands below the pad has to start after that.
static constexpr ControlPlace Keys(Point corner)
{
    return Many(
        { .name = u"button_num%d", .place = { corner.x, corner.y, corner.x + kKey.width, corner.y + kKey.height } },
        kNextKey, 5, kNextKeys);
}
// Takes the same corner as Keys and must be given the same one, or the digits slip off their keys.
// A digit is 30 by 24, so insets of 11 and 3 centre it on a key of 52 by 30: 11 + 30 + 11 = 52 and
// 3 + 24 + 3 = 30.
static constexpr ControlPlace Digits(Point corner)
{
    // The digits use the same steps and the same five to a row as the keys, so the centring worked
    // out for the first key holds for the whole pad.
    return Many({ .name = u"imagestatic_num%d",
                    .place = { corner.x + 11, corner.y + 3, corner.x + 41, corner.y + 27 },
                    .art = &kKeyDigitArt },
        kNextKey, 5, kNextKeys);
}

// The password is shown on a button drawn with the art of a field, not in an edit box. The pad
// starts at y 134, ten below that field, and ends at 200, which leaves 14 before the row with
// button_confirm.
static constexpr ControlPlace kAsked[] = {
    Heading(u"colorstatic_title", { 16, 5, 284, 25 }, 40074),
    Lines(u"editbox_notice", { 16, 34, 302, 74 }),
    Lines(u"editbox_notice2", { 16, 76, 302, 94 }, 40075, 12),
    Line(u"colorstatic_SecondPW", { 16, 105, 100, 125 }, 136),
    { .name = u"button_secondpass", .place = { 104, 100, 240, 124 }, .art = &kFieldButtonArt },
    Push(u"button_backspace", { 246, 100, 302, 124 }, 17892),
    Keys({ 16, 134 }),
    Digits({ 16, 134 }),
    Push(u"button_confirm", { 104, 214, 214, 240 }, 31134),
    Push(u"button_init", { 220, 214, 302, 240 }, 40076),
};
DRAWN_LAYOUT_OF(151, { { 318, 254 } }, kAsked);

// The same window as kAsked with a second field put in at y 130. That line pushes the pad, the
// last button and the window's lower edge down by 30 each: 134 to 164, 214 to 244 and 254 to 284.
// A change to the shared upper part belongs in both lists.
static constexpr ControlPlace kChosen[] = {
    Heading(u"colorstatic_title", { 16, 5, 284, 25 }, 40077),
    Lines(u"editbox_notice", { 16, 34, 302, 74 }),
    Lines(u"editbox_notice2", { 16, 76, 302, 94 }, 0, 12),
    Line(u"colorstatic_SecondPW", { 16, 105, 100, 125 }, 136),
    { .name = u"button_secondpass", .place = { 104, 100, 240, 124 }, .art = &kFieldButtonArt },
    Push(u"button_backspace", { 246, 100, 302, 124 }, 17892),
    Line(u"colorstatic_SecondPassConfirm", { 16, 135, 100, 155 }, 40078),
    { .name = u"button_secondpassconfirm", .place = { 104, 130, 240, 154 }, .art = &kFieldButtonArt },
    Keys({ 16, 164 }),
    Digits({ 16, 164 }),
    Push(u"button_regist", { 104, 244, 214, 270 }, 28468),
};
DRAWN_LAYOUT_OF(152, { { 318, 284 } }, kChosen);

// Here the value stands in a real edit box, though it keeps the place that button_secondpass has
// in kAsked. The keys can't come from Keys because they carry kNoArt, so their rectangle { 16,
// 134, 68, 164 } is written out and has to stay equal to what Keys({ 16, 134 }) gives. The backing
// picture, 14 to 302 and 130 to 204, frames the pad with a few pixels to spare.
static constexpr ControlPlace kOneTime[] = {
    Heading(u"statictext_title", { 16, 5, 284, 25 }, 40079),
    Lines(u"colorstatic_notice2", { 16, 34, 302, 74 }, 40080),
    Lines(u"colorstatic_notice", { 16, 76, 302, 94 }, 0, 12),
    Line(u"colorstatic_otpedittitle", { 16, 105, 100, 125 }, 136),
    { .name = u"editbox_otpedit", .place = { 104, 100, 240, 124 } },
    Push(u"button_backspace", { 246, 100, 302, 124 }, 17892),
    Picture(u"imagestatic_noticeback", { 14, 130, 302, 204 }), // the digits lie below their keys here
    Many(Picture(u"button_num%d", { 16, 134, 68, 164 }, kNoArt), kNextKey, 5, kNextKeys),
    Digits({ 16, 134 }),
    Push(u"button_confirm", { 104, 214, 214, 240 }, 31134),
};
DRAWN_LAYOUT(CFOtpConfirmDlg, { { 318, 254 } }, kOneTime);

static constexpr ControlPlace kForget[] = {
    Heading(u"statictext_title", { 12, 4, 300, 24 }, 40081),
    Lines(u"editbox_explain", { 16, 36, 324, 96 }, 40082),
    Push(u"button_initialize", { 110, 106, 230, 130 }, 40083),
};
DRAWN_LAYOUT_OF(53, { { 340, 142 } }, kForget);

// --- The proof that the account is one's own ---

static constexpr WindowPlace kProofPart{ { 328, 90 }, {}, &kNoArt };

// The field static_childDlgPos runs from 16 to 344 and from 146 to 236, which is 328 by 90,
// exactly the size in kProofPart. The two sizes must change together, or a part will no longer
// fill its opening or will reach the buttons at y 244. The choices above are 100 wide with a step
// of 108, so three of them end at 340 inside the width of 360.
static constexpr ControlPlace kProof[] = {
    Heading(u"statictext_title", { 12, 4, 320, 24 }, 40084),
    Picture(u"imagestatic_secondpassexplainbg", { 14, 32, 346, 92 }),
    Lines(u"colorstatic_secondpassexplain", { 20, 36, 340, 88 }, 40085),
    Line(u"static_selectexplain", { 16, 98, 340, 116 }, 40219, kGold),
    Many({ .name = u"check_authselect%d", .place = { 24, 120, 124, 138 }, .text = 40222 }, { 108, 0 }, 1),
    Field(u"static_childDlgPos", { 16, 146, 344, 236 }),
    Push(u"button_ok", { 76, 244, 176, 268 }, 31134),
    Push(u"button_cancle", { 184, 244, 284, 268 }, 9607),
};
DRAWN_LAYOUT(CFSecondPassAuthBaseDlg, { { 360, 280 } }, kProof);

// Places in this list count from the corner of the part, not of the window around it, so they must
// stay within 328 by 90. The number boxes are 60 wide with a step of 68: the first starts at 8,
// the second at 76, the third at 144.
static constexpr ControlPlace kByPhone[] = {
    Many({ .name = u"check_agree%d", .place = { 8, 4, 320, 22 }, .text = 40225 }, { 0, 22 }, 1),
    Many(Field(u"editbox_num%d", { 8, 56, 68, 80 }), { 68, 0 }),
};
DRAWN_LAYOUT(CFSecondPassAuthPhoneDlg, kProofPart, kByPhone);

// The two agreements stand where the first two of kByPhone stand, 22 apart, and the field starts
// at the same y 56. Switching between the two parts therefore leaves the lines in place.
static constexpr ControlPlace kByMail[] = {
    { .name = u"check_agree1", .place = { 8, 4, 320, 22 }, .text = 40220 },
    { .name = u"check_agree2", .place = { 8, 26, 320, 44 }, .text = 40221 },
    Field(u"editbox_emailaddress", { 8, 56, 272, 80 }),
};
DRAWN_LAYOUT(CFSecondPassAuthEmailDlg, kProofPart, kByMail);

static constexpr ControlPlace kByQuestion[] = {
    Field(u"combo_question", { 8, 10, 320, 32 }),
    Field(u"editbox_answer", { 8, 44, 320, 68 }),
};
DRAWN_LAYOUT(CFSecondPassAuthQADlg, kProofPart, kByQuestion);

// The name of the boxes takes a text through %s where other rows take a number through %d. The
// boxes step by 28 like the three labels, which are written out one by one. A box is 24 high and
// its label 20, so each label starts 2 lower to share its middle: 84 and 86, 112 and 114, 140 and
// 142.
static constexpr ControlPlace kCard[] = {
    Heading(kCaption, { 12, 4, 240, 24 }, 40230),
    Lines(u"colorstatic_Info_View", { 16, 36, 284, 76 }, 40087),
    Line(u"colorstatic_Line_A_Quest", { 60, 86, 140, 106 }, 40088),
    Line(u"colorstatic_Line_B_Quest", { 60, 114, 140, 134 }, 40089),
    Line(u"colorstatic_Line_C_Quest", { 60, 142, 140, 162 }, 40090),
    Many(Field(u"editbox_Line_%s_Input", { 144, 84, 224, 108 }), { 0, 28 }),
    Push(u"button_Ok", { 46, 176, 146, 200 }, 31134),
    Push(u"button_Cancel", { 154, 176, 254, 200 }, 9607),
};
DRAWN_LAYOUT_OF(535, { { 300, 212 } }, kCard);

static constexpr ControlPlace kKeyOnly[] = {
    Heading(kCaption, { 12, 4, 220, 24 }, 40079),
    Field(u"editbox_otpkey", { 40, 42, 220, 66 }),
    Push(u"button_ok", { 26, 80, 126, 104 }, 31134),
    Push(u"button_cancel", { 134, 80, 234, 104 }, 9607),
};
DRAWN_LAYOUT_OF(536, { { 260, 116 } }, kKeyOnly);

// The window moves the keys itself: rows of twelve, the wide ones beside them.
static constexpr ControlPlace kKeyboard[] = {
    { .name = u"button_key", .place = { 14, 69, 46, 97 } },
    { .name = u"button_systemkey", .place = { 14, 33, 82, 61 }, .fontSize = 13 },
};
// The size has to hold the keys wherever the window moves them, since the list gives only one
// sample of each kind. The left edge at 284 centres the window across a screen 1024 wide: (1024 -
// 456) / 2 = 284.
DRAWN_LAYOUT_OF(671, { { 456, 216 }, { 284, 530 } }, kKeyboard);

// The terms and the page number have no text number here, so their words must be set while the
// program runs. The text keeps 10 clear of its backing at the sides and 8 above and below. The
// page keys and the two buttons at the bottom are each set evenly about x 300, the middle of the
// window.
static constexpr ControlPlace kTerms[] = {
    Heading(kCaption, { 12, 4, 300, 24 }, 40231),
    Picture(u"imagestatic_bg0", { 14, 34, 586, 400 }),
    Lines(u"colorstatic_terminfo", { 24, 42, 576, 392 }),
    Push(u"button_prev", { 230, 408, 270, 430 }, 9542),
    Line(u"statictext_page", { 276, 410, 324, 428 }),
    Push(u"button_next", { 330, 408, 370, 430 }, 9543),
    { .name = u"checkbox_agreeterms", .place = { 200, 440, 420, 458 }, .text = 40091 },
    Push(u"button_accept", { 194, 468, 294, 494 }, 5401),
    Push(u"button_cancel", { 306, 468, 406, 494 }, 305),
};
DRAWN_LAYOUT_OF(740, { { 600, 508 }, { 212, 120 } }, kTerms);

// --- Heroes that are put aside ---

static constexpr Point kNextHero = { 152, 0 };

// The three backings are written out at x 14, 166 and 318, while everything on them moves by
// kNextHero, which is 152. If that step changes, the backings must be changed by hand. The chosen
// mark stops at y 282, just above the buttons at 286, so it doesn't cover them. For the third hero
// the delete button starts at 20 + 2 * 152 = 324.
static constexpr ControlPlace kPutAside[] = {
    Heading(u"statictext_title", { 40, 4, 440, 24 }, 40092),
    Lines(u"colorstatic_explain", { 16, 34, 464, 72 }, 40093),
    Picture(u"imagestatic_solslot0", { 14, 78, 162, 318 }),
    Picture(u"imagestatic_solslot1", { 166, 78, 314, 318 }),
    Picture(u"imagestatic_solslot2", { 318, 78, 466, 318 }),
    Many(Picture(u"imagestatic_solimage%d", { 64, 86, 112, 134 }, kNoArt), kNextHero),
    Many(Lines(u"statictext_solinfo%d", { 20, 140, 158, 244 }, 0, 12), kNextHero),
    Many(Line(u"colorstatic_remain%d", { 20, 246, 158, 264 }), kNextHero),
    Many(Push(u"button_delete%d", { 20, 286, 86, 310 }, 9022), kNextHero),
    Many(Push(u"button_cancel%d", { 90, 286, 156, 310 }, 31081), kNextHero),
    Many(Picture(u"imagestatic_solfocus%d", { 14, 78, 162, 282 }, kChosenArt), kNextHero),
    Push(u"button_prev", { 170, 326, 210, 348 }, 9542),
    Line(u"statictext_pagenum", { 216, 328, 264, 346 }),
    Push(u"button_next", { 270, 326, 310, 348 }, 9543),
    Push(u"button_getchar", { 130, 358, 236, 382 }, 9609),
    Push(u"button_delchar", { 244, 358, 350, 382 }, 9022),
};
DRAWN_LAYOUT_OF(678, { { 480, 394 } }, kPutAside);

// --- More bags ---

static constexpr Point kNextBag = { 138, 0 };

// Four bags fit: each is 132 wide and the step is 138, so the fourth runs from 428 to 560 and
// leaves the same margin of 14 on the right as on the left. The heading imagestatic_slotnum1 is
// shrunk to a single pixel in the corner. The button has no text number, so its words must be set
// elsewhere.
static constexpr ControlPlace kBags[] = {
    Heading(u"statictext_title", { 12, 4, 500, 24 }, 40094),
    Lines(u"editbox_notice", { 16, 34, 560, 54 }, 40095),
    Many(Picture(u"imagestatic_slotbg%d", { 14, 62, 146, 134 }, kBagChoiceArt), kNextBag),
    Heading(u"imagestatic_slotnum1", { 0, 0, 1, 1 }),
    Many(Lines(u"statictext_slotinfo%d", { 22, 76, 140, 128 }, 0, 13), kNextBag),
    Push(u"button_action", { 232, 146, 342, 170 }),
};
DRAWN_LAYOUT(CFExtraInvenInfoDlg, { { 574, 182 } }, kBags);

// --- A hero becomes another: he stands in the middle of the screen ---

static constexpr Point kNextPart = { 0, 56 }, kNextBar = { 0, 20 };

// Puts one trade on a grid of keys, with column and row counted from 0. The job picks the strip of
// kJobArt and is independent of both the place and the number in the name: button_weapon7 stands
// in column 0 of row 1 but shows strip 8.
static constexpr ControlPlace JobKey(std::u16string_view name, int32_t column, int32_t row, int32_t job)
{
    constexpr int32_t size = 72, step = 82;
    // A step of 82 leaves 10 between keys of 72. Column 2 of row 0 gives left 76 + 2 * 82 = 240
    // and top 134, so the key ends at 312, still on the plate that ends at 358.
    const int32_t left = 76 + column * step, top = 134 + row * step;
    // The part is as wide as the whole art and one key high, so the strips lie below one another.
    // Job 5 takes the rows from 360 to 432. A job whose strip would end below the art has no
    // picture to show.
    return { .name = name,
        .place = { left, top, left + size, top + size },
        .art = &kJobArt,
        .part = { 0, job * size, kJobArt.width, job * size + size } };
}
// The caller chooses the direction through next: { 0, 44 } sets the buttons in a column, { 43, 0 }
// in a row. The art always moves down by 40 for the next button, whichever way the places go, so
// each one gets its own strip.
static constexpr ControlPlace Turns(std::u16string_view name, Point corner, Point next)
{
    return { .name = name,
        .place = { corner.x, corner.y, corner.x + 40, corner.y + 40 },
        .step = next,
        .art = &kTurnArt,
        .part = { 0, 0, 160, 40 },
        .partStep = { 0, 40 } };
}

// The game's windows stay: this one keeps off the chat and the squad.
static constexpr ControlPlace kAnotherHero[] = {
    { .name = u"imagestatic_titleleft", .place = { 352, 40, 672, 80 }, .art = &kRibbonArt },
    { .name = u"statictext_title",
        .place = { 352, 40, 672, 80 },
        .color = kGold,
        .fontSize = 20,
        .text = 71187,
        .format = kLineCentre },
    { .name = u"imagestatic_adjustbg", .place = { 52, 70, 358, 534 }, .art = &kPlateArt },
    { .name = u"button_tabmode%d",
        .place = { 64, 84, 156, 106 },
        .step = { 95, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 40109,
        .textStep = 1 },
    // his family
    Heading(u"statictext_tribetitle", { 70, 120, 340, 140 }, 40096),
    Many(Push(u"button_selecttribe%d", { 70, 146, 200, 174 }, 40112), { 140, 0 }, 1),
    Heading(u"statictext_tribeselecttitle", { 70, 190, 340, 210 }, 40097),
    Lines(u"colorstatic_tribeselectexplain", { 70, 214, 340, 284 }, 40098),
    Lines(u"colorstatic_tribetitleinfo", { 70, 296, 340, 336 }, 40099, 13),
    // his trade
    JobKey(u"button_weapon1", 0, 0, 0),
    JobKey(u"button_weapon2", 1, 0, 1),
    JobKey(u"button_weapon5", 2, 0, 5),
    JobKey(u"button_weapon7", 0, 1, 8),
    Many(Push(u"button_kestro_weapon%d", { 70, 134, 150, 162 }, 40114), { 88, 0 }, 1),
    Heading(u"statictext_jobtitle", { 70, 300, 340, 320 }),
    Lines(u"statictext_jobexplain", { 70, 322, 340, 386 }),
    Many(Line(u"statictext_state%d", { 70, 390, 180, 408 }, 40117), kNextBar, 1),
    { .name = u"imagestatic_gage%d",
        .place = { 192, 395, 323, 403 },
        .step = kNextBar,
        .art = &kGaugeArt,
        .part = { 0, 0, 60, 5 } },
    // his looks
    Heading(u"statictext_gendertitle", { 70, 120, 340, 140 }, 4000),
    Push(u"button_male", { 70, 146, 200, 174 }, 9473),
    Push(u"button_female", { 210, 146, 340, 174 }, 9474),
    Heading(u"statictext_shapetitle", { 70, 190, 340, 210 }, 40100),
    Many(Line(u"statictext_parttitle%d", { 70, 216, 340, 234 }, 40122), kNextPart, 1),
    Many(Push(u"button_charpartleft%d", { 70, 236, 110, 260 }, 9542), kNextPart),
    Many(Line(u"statictext_charpart%d", { 116, 238, 294, 258 }), kNextPart),
    Many(Push(u"button_charpartright%d", { 300, 236, 340, 260 }, 9543), kNextPart),
    Lines(u"statictext_shapetitleinfo", { 70, 396, 340, 450 }, 0, 13),
    Push(u"button_prev", { 70, 498, 200, 524 }, 9930),
    Push(u"button_next", { 210, 498, 340, 524 }, 5401),
    Turns(u"button_charadjust%d", { 690, 240 }, { 0, 44 }),
    { .name = u"button_changechar",
        .place = { 432, 548, 592, 586 },
        .art = &kMainButtonArt,
        .fontSize = 18,
        .text = 9272 },
    Push(u"button_cancel", { 604, 554, 704, 580 }, 9607),
};
// The window covers the whole 1024 by 768 and has no backing of its own. The groups for family,
// trade and looks lie over one another on the same plate; the first title of family and of looks
// even share one rectangle. They can be read only when one group is shown at a time. The same
// holds within trade, where the button_kestro_weapon row crosses the first row of trade keys.
DRAWN_LAYOUT(CFChangeCharDlg, { { 1024, 768 }, {}, &kNoArt }, kAnotherHero);

// The same rows for looks as in kAnotherHero, sharing kNextPart, on a plate further to the left.
// Three rows fit: the buttons of the third end at 200 + 2 * 56 = 312, and the explanation starts
// at 344, where a fourth row would run into it. Four turning buttons with a step of 43 would reach
// from 428 to 597, centred over the main button below.
static constexpr ControlPlace kPromotion[] = {
    { .name = u"imagestatic_titleleft", .place = { 352, 20, 672, 60 }, .art = &kRibbonArt },
    { .name = u"statictext_title",
        .place = { 352, 20, 672, 60 },
        .color = kGold,
        .fontSize = 20,
        .text = 40101,
        .format = kLineCentre },
    { .name = u"imagestatic_adjustbg", .place = { 24, 110, 334, 460 }, .art = &kPlateArt },
    Heading(u"statictext_shapetitle", { 44, 124, 314, 144 }, 40100),
    Many(Line(u"statictext_parttitle%d", { 44, 154, 314, 172 }, 40125), kNextPart, 1),
    Many(Push(u"button_charpartleft%d", { 44, 176, 84, 200 }, 9542), kNextPart),
    Many(Line(u"statictext_charpart%d", { 90, 178, 268, 198 }), kNextPart),
    Many(Push(u"button_charpartright%d", { 274, 176, 314, 200 }, 9543), kNextPart),
    Lines(u"statictext_shapetitleinfo", { 44, 344, 314, 440 }),
    Turns(u"button_charadjust%d", { 428, 636 }, { 43, 0 }),
    { .name = u"button_nextgrade",
        .place = { 422, 690, 602, 730 },
        .art = &kMainButtonArt,
        .fontSize = 18,
        .text = 9625 },
    Push(u"button_cancel", { 16, 696, 146, 724 }, 9607),
};
DRAWN_LAYOUT(CFHeroNextGradeDlg, { { 1024, 768 }, {}, &kNoArt }, kPromotion);

// One step serves both the headings in Rank and the rows of skills in kMastery, so a heading can't
// drift away from its row when the spacing changes.
static constexpr Point kNextLevel = { 0, 52 };

// Row counts from 0. Row 0 runs from y 82 to 102 and row 5 from 342 to 362. Its middle is that of
// the skill places beside it, which run from 72 to 112 in the first row.
static constexpr ControlPlace Rank(std::u16string_view name, int32_t row, int32_t text)
{
    return Heading(name, { 20, 82 + row * kNextLevel.y, 110, 102 + row * kNextLevel.y }, text);
}

// Skills stand three to a row with a step of 54, and the shade for each uses the same rectangle as
// its button, so the two must be moved together. The level number sits in the lower right of the
// place. The frame of the chosen skill is given once, 5 wider on every side than the first place.
// The sixth row ends at 372, which leaves 20 before the button at 392.
static constexpr ControlPlace kMastery[] = {
    Heading(u"statictext_title", { 30, 4, 270, 24 }, 40102),
    Heading(u"statictext_skillpoint", { 16, 36, 200, 56 }),
    Push(u"button_help", { 226, 34, 286, 58 }, 9960),
    Rank(u"statictext_level130", 0, 40103),
    Rank(u"statictext_level140", 1, 40104),
    Rank(u"statictext_level150", 2, 40105),
    Rank(u"statictext_level160", 3, 40106),
    Rank(u"statictext_level170", 4, 40107),
    Rank(u"statictext_level180", 5, 40108),
    Many(Picture(u"button_skill%d", { 130, 72, 170, 112 }, kPlaceArt), { 54, 0 }, 3, kNextLevel),
    Many(Heading(u"statictext_skilllevel%d", { 145, 87, 169, 107 }, 0, 13), { 54, 0 }, 3, kNextLevel),
    Many(Picture(u"imagestatic_enable%d", { 130, 72, 170, 112 }, kShadeArt), { 54, 0 }, 3, kNextLevel),
    Picture(u"imagestatic_select", { 125, 67, 175, 117 }, kChosenArt),
    Push(u"button_init", { 90, 392, 210, 416 }, 9605),
};
DRAWN_LAYOUT(CFHeroSpecializationDlg, { { 300, 428 } }, kMastery);
