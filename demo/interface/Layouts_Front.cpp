// The windows between the start of the program and the game, for a screen of 1024 x 768.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FrontArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/notice/CFNoticeAdminDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"

using namespace demo;

// Gives the login, on-screen keyboard, character choice and notice windows their look as constant
// tables: a row names a control and sets its rectangle, art, colour, font size and text number. A
// DRAWN_LAYOUT line then ties a table to a dialog class, or DRAWN_LAYOUT_OF to a number, together
// with the window's size, position and back. Rectangles are left, top, right, bottom, counted from
// the window's own corner. Names are plain strings, so a misspelt one still compiles.
static constexpr ControlPlace kLogin[] = {
    { u"imagestatic_LoginDecorate", { 40, 128, 380, 352 }, {}, &kPlateArt },
    { u"imagestatic_main_logo", { 10, 10, 410, 130 }, {}, &kLogoArt },
    { .name = u"statictext_msg", .place = { 56, 138, 364, 160 }, .color = kGold },
    { .name = u"statictext_Channel", .place = { 52, 170, 142, 194 }, .color = kDimText, .text = 9010 },
    { .name = u"statictext_UserID", .place = { 52, 202, 142, 226 }, .color = kDimText, .text = 9011 },
    { .name = u"statictext_PassWord", .place = { 52, 234, 142, 258 }, .color = kDimText, .text = 9012 },
    { u"combobox_NONAME1", { 152, 170, 360, 192 } },
    { u"editbox_NONAME1", { 152, 202, 360, 226 } },
    { u"editbox_NONAME2", { 152, 234, 360, 258 } },
    { .name = u"checkbox_NONAME1", .place = { 152, 264, 340, 281 }, .color = kDimText, .text = 9013 },
    { u"checkbox_softkeyboard", { 152, 285, 169, 302 } },
    { .name = u"statictext_softkeyboard", .place = { 172, 285, 360, 303 }, .color = kDimText, .text = 9017 },
    { .name = u"button_login", .place = { 88, 308, 238, 344 }, .art = &kMainButtonArt, .fontSize = 16, .text = 9014 },
    { .name = u"button_cancel", .place = { 250, 312, 340, 340 }, .text = 9015 },
};
// 302 is (1024 - 420) / 2, which centres the window across the screen. The window has kNoArt, so
// the plate in the first row is what gives it a back.
DRAWN_LAYOUT(CFLoginDlg, { { 420, 360 }, { 302, 196 }, &kNoArt }, kLogin);

static constexpr ControlPlace kKeyboard[] = { { kCaption, { 12, 4, 300, 26 }, {}, nullptr, kGold, 14, 9017 },
    { u"button_key", { 14, 69, 46, 99 } }, { u"button_systemkey", { 14, 33, 82, 61 } } }; // it lays the keys out itself
// The top, 540, is where the login button ends on the screen (196 + 344), so the keyboard leaves
// that button free. Moving the login window means moving this one too.
DRAWN_LAYOUT_OF(671, { { 460, 222 }, { 282, 540 } }, kKeyboard);

// The slots step down by 80 from 96, so the fifth ends at 416 + 74 = 490, above the make and
// delete buttons at 510. A sixth would run into them. button_sol5 has a row of its own below those
// buttons, though its name also fits button_sol%d.
static constexpr ControlPlace kSelectChar[] = {
    { u"imagestatic_servername", { 12, 14, 332, 54 }, {}, &kRibbonArt },
    { .name = u"statictext_servername",
        .place = { 12, 14, 332, 54 },
        .color = kGold,
        .fontSize = 20,
        .format = kLineCentre },
    { u"imagestatic_charname1", { 352, 628, 672, 668 }, {}, &kRibbonArt },
    { .name = u"statictext_charname1", .place = { 352, 628, 672, 668 }, .fontSize = 18, .format = kLineCentre },
    { .name = u"statictext_delreserveinfo1",
        .place = { 352, 66, 672, 90 },
        .color = 0xFFFF9C80,
        .format = kLineCentre },
    { u"imagestatic_charslot1", { 312, 90, 712, 620 }, {}, &kNoArt },
    { .name = u"button_deleteok1", .place = { 392, 96, 506, 122 }, .text = 9024 },
    { .name = u"button_deletecancel1", .place = { 518, 96, 632, 122 }, .text = 9025 },
    { u"button_sol%d", { 757, 96, 1012, 170 }, { 0, 80 }, &kSlotArt },
    { .name = u"statictext_solname%d", .place = { 830, 110, 1000, 132 }, .step = { 0, 80 }, .fontSize = 16 },
    { .name = u"statictext_sollevel%d", .place = { 830, 134, 1000, 154 }, .step = { 0, 80 }, .color = kGold },
    { .name = u"button_select", .place = { 422, 690, 602, 730 }, .art = &kMainButtonArt, .fontSize = 18, .text = 9020 },
    { .name = u"button_sol5", .place = { 757, 546, 1012, 574 }, .text = 14312 },
    { .name = u"button_make", .place = { 757, 510, 880, 538 }, .text = 9021 },
    { .name = u"button_delete", .place = { 889, 510, 1012, 538 }, .text = 9022 },
    { .name = u"button_selectserver", .place = { 16, 696, 146, 724 }, .text = 9023 },
    { .name = u"button_return", .place = { 156, 696, 286, 724 }, .text = 9026 },
};
DRAWN_LAYOUT(CFSelectCharDlg, { { 1024, 768 }, {}, &kNoArt }, kSelectChar);

static constexpr ControlPlace kNotice[] = { { u"colorstatic_message", { 20, 8, 580, 52 }, {}, &kNoArt } };
DRAWN_LAYOUT(CFNoticeAdminDlg, { { 600, 56 }, { 0, 24 }, &kPlateArt }, kNotice);

static constexpr ControlPlace kNotify[] = {
    { .name = u"statictext_title", .place = { 24, 3, 296, 25 }, .color = kGold },
    { u"editbox_message", { 16, 40, 304, 170 }, {}, &kNoArt },
    { .name = u"button_close", .place = { 110, 178, 210, 204 }, .text = 22 },
};
// Centred both ways: (1024 - 320) / 2 = 352 and (768 - 216) / 2 = 276.
DRAWN_LAYOUT(CFNotifyMsgDlg, { { 320, 216 }, { 352, 276 } }, kNotify);
