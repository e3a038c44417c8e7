/*
 * Places the controls of two question boxes and of the list of worlds. Both boxes share one window
 * size and the same title and button places, so that they look alike whichever is opened; only the
 * middle differs.
 */
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"

using namespace demo;

// The last two entries divide the area of editbox_message, 36 to 56 and 60 to 116, so they are
// meant to stand in its stead. The checkbox just fits between the text and the buttons.
static constexpr ControlPlace kMsgBox[] = {
    { u"statictext_title", { 12, 4, 210, 26 } },
    { u"editbox_message", { 14, 36, 246, 116 } },
    { u"button_OK", { 24, 140, 120, 166 } },
    { u"button_Cancel", { 140, 140, 236, 166 } },
    { .name = u"checkbox_noconfirm", .place = { 14, 118, 244, 136 }, .text = 9002 },
    { u"colorstatic_MsgResult", { 14, 60, 246, 116 } },
    { u"statictext_GetBingoItem", { 14, 36, 246, 56 } },
};
// Nothing lies over it, whatever came up in between. It opens beside the window that asks, where that leaves room.
constexpr WindowPlace kQuestion{ { kQuestionWidth, 178 }, {}, nullptr, DLG_OPTION_LASTDRAW | DLG_OPTION_TOPDRAW };
DRAWN_LAYOUT(CFMsgBoxDlg, kQuestion, kMsgBox);

// The empty braces hold the place of the step, which comes before the art when members are not
// named.
static constexpr ControlPlace kItemBox[] = {
    { u"statictext_title", { 12, 4, 210, 26 } },
    { u"imagestatic_ViewItem", { 14, 42, 54, 82 }, {}, &kNoArt },
    { u"colorstatic_GetItemName", { 62, 44, 246, 62 } },
    { u"colorstatic_Msg", { 62, 64, 246, 130 } },
    { u"button_OK", { 24, 140, 120, 166 } },
    { u"button_Cancel", { 140, 140, 236, 166 } },
};
DRAWN_LAYOUT(CMsgBox_ItemViewDlg, kQuestion, kItemBox);

// At 28 a row, the list's 150 shows five whole rows.
static constexpr ControlPlace kWorldList[] = {
    { u"imagestatic_listback", { 12, 36, 292, 196 }, {}, &demo::kPanelArt },
    { .name = u"statictext_title", .place = { 10, 4, 270, 26 }, .text = 9000 },
    { .name = u"listbox_SEVERLIST", .place = { 16, 42, 288, 192 }, .rowHeight = 28 },
    { .name = u"button_connection", .place = { 92, 204, 212, 230 }, .text = 9001 },
};
DRAWN_LAYOUT(CFSelectWorldListDlg, { 304, 242 }, kWorldList);
