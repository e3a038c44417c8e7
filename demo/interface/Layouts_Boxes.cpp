#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"

using namespace demo;

static constexpr ControlPlace kMsgBox[] = {
    { u"statictext_title", { 14, 4, 270, 26 } },
    { u"editbox_message", { 18, 42, 302, 110 } },
    { u"button_OK", { 52, 120, 152, 146 } },
    { u"button_Cancel", { 168, 120, 268, 146 } },
    { .name = u"checkbox_noconfirm", .place = { 18, 94, 300, 112 }, .text = 9002 },
    { u"colorstatic_MsgResult", { 18, 66, 302, 110 } },
    { u"statictext_GetBingoItem", { 18, 42, 302, 62 } },
};
// Nothing lies over it, whatever came up in between.
constexpr WindowPlace kQuestion{ { 320, 160 }, {}, nullptr, DLG_OPTION_LASTDRAW | DLG_OPTION_TOPDRAW };
DRAWN_LAYOUT(CFMsgBoxDlg, kQuestion, kMsgBox);

static constexpr ControlPlace kItemBox[] = {
    { u"statictext_title", { 10, 4, 270, 26 } },
    { u"imagestatic_ViewItem", { 18, 42, 58, 82 }, {}, &kNoArt },
    { u"colorstatic_GetItemName", { 66, 44, 302, 62 } },
    { u"colorstatic_Msg", { 66, 64, 302, 110 } },
    { u"button_OK", { 52, 120, 152, 146 } },
    { u"button_Cancel", { 168, 120, 268, 146 } },
};
DRAWN_LAYOUT(CMsgBox_ItemViewDlg, kQuestion, kItemBox);

static constexpr ControlPlace kWorldList[] = {
    { u"imagestatic_listback", { 12, 36, 292, 196 }, {}, &demo::kPanelArt },
    { .name = u"statictext_title", .place = { 10, 4, 270, 26 }, .text = 9000 },
    { .name = u"listbox_SEVERLIST", .place = { 16, 42, 288, 192 }, .rowHeight = 28 },
    { .name = u"button_connection", .place = { 92, 204, 212, 230 }, .text = 9001 },
};
DRAWN_LAYOUT(CFSelectWorldListDlg, { 304, 242 }, kWorldList);
