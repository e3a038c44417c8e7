/*
 * Gives the backdrop and the small login window their drawn layouts. Each table lists controls by
 * name with a place as left, top, right and bottom, and DRAWN_LAYOUT ties that table to the
 * dialog's class together with the window's size and art.
 */
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/FrontArt.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"

using namespace demo;

// The points at which the backdrop's corner and the figure's feet stand.
static constexpr ControlPlace kBackdrop[] = {
    { u"statictext_nifpoint", { 0, 0, 1, 1 } },
    { u"statictext_charpoint", { 0, kFrontFeet.y, kFrontFeet.x, kFrontFeet.y + 1 } }, // its width grows with the screen
};
DRAWN_LAYOUT(CFNIFBackDlg, { { 1024, 768 }, {}, &kNoArt }, kBackdrop);

// The plate covers the whole 380 by 190 window, whose own art is kNoArt, so resizing one means
// resizing the other.
static constexpr ControlPlace kSimpleLogin[] = {
    { u"imagestatic_bg", { 0, 0, 380, 190 }, {}, &kPlateArt },
    { .name = u"statictext_title", .place = { 20, 14, 360, 40 }, .color = 0xFFE6CC8A, .fontSize = 18, .text = 9027 },
    { .name = u"statictext_servername", .place = { 20, 50, 360, 72 } },
    { .name = u"statictext_charname", .place = { 20, 76, 360, 100 }, .fontSize = 18 },
    { .name = u"button_ok", .place = { 40, 134, 200, 170 }, .art = &kMainButtonArt, .fontSize = 16, .text = 6344 },
    { .name = u"button_cancel", .place = { 214, 138, 340, 166 }, .text = 9028 },
};
DRAWN_LAYOUT(CFSimpleLoginDlg, { { 380, 190 }, {}, &kNoArt }, kSimpleLogin);
