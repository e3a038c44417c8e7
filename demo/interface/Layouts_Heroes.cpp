// The making of heroes, for a screen of 1024 x 768.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FrontArt.h"
#include "demo/interface/HeroArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "dialogs/login/CFCreateCharNameFigureDlg.h"
#include "dialogs/login/CFNotifyMakeCharDlg.h"

using namespace demo;

// Places the controls of two full screens for making a hero, one for kind and weapon and one for
// name and looks, and of a small notice. Both screens are 1024 by 768 and have no art of their
// own; plates and ribbons are controls like the rest. kTitle serves both screens, for the ribbon
// and for the words on it, and is centred: its edges lie 160 to either side of 512. The main
// button and the cancel button also keep their places from one screen to the other.
static constexpr Rect kTitle = { 352, 0, 672, 40 };

// Weapons that the edition lacks have no place.
constexpr ControlPlace JobPlace(const char16_t* name, int32_t column, int32_t row, int32_t job)
{
    // Tiles of 72 stand 82 apart, which leaves gaps of 10. The job counts from 0 and picks a strip
    // of the picture, 72 high and as wide as the picture. button_job9 passes column 1, row 1 and
    // job 8, so it stands at 142, 262 and shows the strip from 576 to 648.
    constexpr int32_t size = 72, step = 82;
    const int32_t left = 60 + column * step, top = 180 + row * step;
    return { .name = name,
        .place = { left, top, left + size, top + size },
        .art = &kJobArt,
        .part = { 0, job * size, kJobArt.width, job * size + size } };
}

// The entries stat_center and stat_1 to stat_5 are single pixels that mark points and carry
// colours. The five lie on a circle of radius 78 around 512, 520, a fifth of a turn apart: stat_1
// is 78 above the centre, stat_2 is 74 to the right and 24 up, which is 78 times the sine and
// cosine of 72 degrees. The labels stand just outside their points and have to move with them. The
// kind buttons count their texts up from 9461, and 9464 already belongs to a label, so three have
// texts of their own.
static constexpr ControlPlace kKindJob[] = {
    { u"imagestatic_titleBack", kTitle, {}, &kRibbonArt },
    { .name = u"statictext_Title",
        .place = kTitle,
        .color = kGold,
        .fontSize = 20,
        .text = 9460,
        .format = kLineCentre },
    { .name = u"button_kind%d", .place = { 40, 110, 140, 138 }, .step = { 104, 0 }, .text = 9461, .textStep = 1 },
    JobPlace(u"button_job1", 0, 0, 0),
    JobPlace(u"button_job2", 1, 0, 1),
    JobPlace(u"button_job6", 0, 1, 5),
    JobPlace(u"button_job9", 1, 1, 8),
    { u"imagestatic_weaponBack", { 352, 90, 672, 650 }, {}, &kKindPlateArt },
    { u"imagestatic_weaponImg", { 452, 106, 572, 226 }, {}, &kWeaponArt },
    { .name = u"statictext_selectedWeaponName",
        .place = { 372, 228, 652, 254 },
        .color = kGold,
        .fontSize = 20,
        .format = kLineCentre },
    { u"colorstatic_weaponDesc1", { 376, 268, 540, 288 }, {}, &kNoArt },
    { u"colorstatic_weaponDesc2", { 376, 292, 540, 312 }, {}, &kNoArt },
    { u"imagestatic_attackPattern", { 556, 264, 652, 360 }, {}, &kPatternArt },
    { .name = u"statictext_stat1",
        .place = { 452, 416, 572, 434 },
        .color = kDimText,
        .text = 9464,
        .format = kLineCentre },
    { .name = u"statictext_stat2", .place = { 592, 478, 668, 496 }, .color = kDimText, .text = 9465 },
    { .name = u"statictext_stat3", .place = { 552, 590, 652, 608 }, .color = kDimText, .text = 9466 },
    { .name = u"statictext_stat4", .place = { 392, 590, 476, 608 }, .color = kDimText, .text = 9467 },
    { .name = u"statictext_stat5", .place = { 366, 478, 436, 496 }, .color = kDimText, .text = 9468 },
    { .name = u"stat_center", .place = { 512, 520, 513, 521 }, .color = 0xFFF0D794 },
    { .name = u"stat_1", .place = { 512, 442, 513, 443 }, .color = 0xFFE0724C },
    { .name = u"stat_2", .place = { 586, 496, 587, 497 }, .color = 0xFF6FA8E0 },
    { .name = u"stat_3", .place = { 558, 583, 559, 584 }, .color = 0xFF7FCF6A },
    { .name = u"stat_4", .place = { 466, 583, 467, 584 }, .color = 0xFFF0D794 },
    { .name = u"stat_5", .place = { 438, 496, 439, 497 }, .color = 0xFFB58AE8 },
    { .name = u"button_ok", .place = { 422, 690, 602, 730 }, .art = &kMainButtonArt, .fontSize = 18, .text = 9469 },
    { .name = u"button_cancel", .place = { 16, 696, 146, 724 }, .text = 9470 },
};
DRAWN_LAYOUT(CFCreateCharKindJobDlg, { { 1024, 768 }, {}, &kNoArt }, kKindJob);

// The two sets of faces lie on the same places, and so do the two sets of hairstyles; one covers
// the other if both are shown. Four tiles fit on the plate, the fourth ending at 720 + 3 * 64 + 58
// = 970. The charadjust buttons step through their picture as well: the second stands at 471 and
// takes the strip from 40 to 80.
static constexpr ControlPlace kNameFigure[] = {
    { u"imagestatic_titleBack", kTitle, {}, &kRibbonArt },
    { .name = u"statictext_title",
        .place = kTitle,
        .color = kGold,
        .fontSize = 20,
        .text = 9471,
        .format = kLineCentre },
    { u"imagestatic_bg1", { 24, 110, 324, 330 }, {}, &kPlateArt },
    { .name = u"statictext_selectSex", .place = { 44, 122, 304, 142 }, .color = kGold, .text = 9472 },
    { .name = u"button_male", .place = { 44, 148, 168, 176 }, .text = 9473 },
    { .name = u"button_female", .place = { 180, 148, 304, 176 }, .text = 9474 },
    { .name = u"statictext_name", .place = { 44, 196, 104, 216 }, .color = kGold, .text = 9475 },
    { u"editbox_charname", { 112, 194, 304, 218 } },
    { .name = u"colorstatic_nameNote",
        .place = { 44, 226, 304, 262 },
        .art = &kNoArt,
        .color = kDimText,
        .text = 9476 },
    { .name = u"button_checkdupid", .place = { 112, 278, 304, 306 }, .text = 9477 },
    { u"imagestatic_bg2", { 700, 110, 1000, 442 }, {}, &kPlateArt },
    { .name = u"statictext_text1", .place = { 720, 122, 980, 142 }, .color = kGold, .text = 9478 },
    { .name = u"button_face0%d", .place = { 720, 150, 778, 208 }, .step = { 64, 0 } },
    { .name = u"button_face1%d", .place = { 720, 150, 778, 208 }, .step = { 64, 0 } },
    { .name = u"statictext_text2", .place = { 720, 230, 980, 250 }, .color = kGold, .text = 9479 },
    { .name = u"button_hairstyle0%d", .place = { 720, 258, 778, 316 }, .step = { 64, 0 } },
    { .name = u"button_hairstyle1%d", .place = { 720, 258, 778, 316 }, .step = { 64, 0 } },
    { .name = u"statictext_text3", .place = { 720, 338, 980, 358 }, .color = kGold, .text = 9480 },
    { .name = u"button_haircolor%d", .place = { 720, 366, 778, 424 }, .step = { 64, 0 } },
    { .name = u"button_charadjust%d",
        .place = { 428, 636, 468, 676 },
        .step = { 43, 0 },
        .art = &kTurnArt,
        .part = { 0, 0, 160, 40 },
        .partStep = { 0, 40 } },
    { .name = u"button_makechar",
        .place = { 422, 690, 602, 730 },
        .art = &kMainButtonArt,
        .fontSize = 18,
        .text = 9481 },
    { .name = u"button_cancel", .place = { 16, 696, 146, 724 }, .text = 9470 },
};
DRAWN_LAYOUT(CFCreateCharNameFigureDlg, { { 1024, 768 }, {}, &kNoArt }, kNameFigure);

// imagestatic_bg draws the plate over the full 400 by 180, since the window has no art. Title and
// notice get no text numbers here.
static constexpr ControlPlace kInvitation[] = {
    { u"imagestatic_bg", { 0, 0, 400, 180 }, {}, &kPlateArt },
    { .name = u"statictext_title", .place = { 20, 16, 380, 44 }, .color = kGold, .fontSize = 20 },
    { .name = u"statictext_notice", .place = { 20, 54, 380, 110 } },
    { .name = u"button_ok", .place = { 120, 122, 280, 158 }, .art = &kMainButtonArt, .fontSize = 16 },
};
DRAWN_LAYOUT(CFNotifyMakeCharDlg, { { 400, 180 }, {}, &kNoArt }, kInvitation);
