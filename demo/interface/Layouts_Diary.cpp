// The diary: a page of old paper.
#include "demo/interface/BookArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "dialogs/pvp/CFDiaryMainDlg.h"
#include "dialogs/pvp/CFDiaryWorkDlg.h"

using namespace demo;

static constexpr Color kInk = 0xFF3F3526;
static constexpr int32_t kRow = 22;

static constexpr ControlPlace kBook[] = {
    { .name = u"statictext_title", .place = { 40, 22, 333, 48 }, .color = kInk, .fontSize = 20 },
    { .name = u"button_help", .place = { 312, 10, 333, 31 }, .text = 9541 },
    { .name = u"button_close", .place = { 338, 10, 359, 31 }, .art = &kCloseArt, .color = 0 },
    { .name = u"button_tab0", .place = { 20, 76, 112, 100 }, .art = &kTabArt, .fontSize = 13 },
    { .name = u"imagestatic_new", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    { .name = u"imagestatic_event", .place = { 240, 52, 322, 72 }, .art = &kNoArt },
    { .name = u"statictext_BinggoTitle", .place = { 180, 78, 350, 98 }, .color = 0xFF8E342B, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryMainDlg, { { 373, 430 }, { 100, 100 }, &kRightPageArt }, kBook);

static constexpr ControlPlace kToday[] = {
    { .name = u"listbox_work", .place = { 20, 0, 353, 10 * kRow }, .art = &kNoArt, .color = kInk, .rowHeight = kRow },
    { .name = u"button_listC_%d", .place = { 330, 1, 351, kRow - 1 }, .step = { 0, kRow }, .text = 9398 },
    { .name = u"button_prev", .place = { 130, 262, 160, 284 }, .text = 9542 },
    { .name = u"statictext_page", .place = { 164, 262, 208, 284 }, .color = kInk },
    { .name = u"button_next", .place = { 212, 262, 242, 284 }, .text = 9543 },
    { .name = u"button_Binggo", .place = { 250, 261, 350, 285 }, .fontSize = 13 },
};
DRAWN_LAYOUT(CFDiaryWorkDlg, { { 373, 300 }, {}, &kNoArt }, kToday);
