// Words between players: private chats, the post office, notices.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFPostOfficeRecordDlg.h"
#include "dialogs/community/CFPostOfficeRecvDlg.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"
#include "dialogs/community/CFPrivateChatDlg.h"
#include "dialogs/community/CFPrivateChatFontDlg.h"
#include "dialogs/community/CFPrivateChatInviteListDlg.h"
#include "dialogs/community/CFPrivateChatMemberListDlg.h"
#include "dialogs/community/CFPrivateChatPopUpMenuDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"

using namespace demo;

// Constant tables describe the windows in which players write to each other: private chat with its
// side windows, the post office with three pages, notices and a public board. Caption and
// SmallButton build entries that recur, and the finished tables are handed to DRAWN_LAYOUT with
// the dialog class and the window's size, corner and background. The post office pages take their
// corner from kPage, the same rectangle that the base window gives to statictext_childpos, so base
// and pages move together. Sizes are written out by hand and have to be kept in step with the
// tables.
static constexpr Size kCell = { 44, 44 };

// Builds a gold label of size 13 from a name, a rectangle and a text number, and leaves every
// other field at its default. Being constexpr, it can be used inside the constant tables.
static constexpr ControlPlace Caption(std::u16string_view name, Rect place, int32_t text)
{
    // Designated initialisers must follow the order in which ControlPlace declares its fields, so
    // a new one has to go in its proper position or this will not compile.
    return { .name = name, .place = place, .color = kGold, .fontSize = 13, .text = text };
}

// --- Private chats ---------------------------------------------------------------------------------------------------

static constexpr ControlPlace SmallButton(std::u16string_view name, int32_t place, int32_t text)
{
    // Turns a slot number into a rectangle: buttons are 50 wide with 3 between them. Slot 0 covers
    // 8 to 58 and slot 4 covers 220 to 270, flush with the chat text above. Slot 5 would start at
    // 273 and run out of the window, so 0 to 4 is the usable range.
    return { .name = name, .place = { 8 + 53 * place, 240, 58 + 53 * place, 260 }, .fontSize = 12, .text = text };
}

// From top to bottom the bands are the title to 27, the chat from 32 to 234, the small buttons
// from 240 to 260 and the input line from 266 to 290. A taller chat has to push down all that
// follows, and SmallButton holds its own 240 and 260. The two title buttons cut different strips,
// each 16 high, out of one picture.
static constexpr ControlPlace kPrivateChat[] = {
    { .name = u"imagestatic_bar", .place = { 0, 0, 200, 27 }, .art = &kNoArt },
    { .name = u"statictext_username", .place = { 10, 4, 200, 24 }, .color = kGold },
    { .name = u"button_resize", .place = { 206, 6, 222, 22 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_mini", .place = { 228, 6, 244, 22 }, .art = &kSmallButtonArt, .part = { 0, 16, 64, 32 } },
    { .name = u"chatedit_PrivateChat", .place = { 8, 32, 270, 234 }, .art = &kNoArt },
    SmallButton(u"button_popmenu", 0, 9861),
    SmallButton(u"button_party", 1, 9831),
    SmallButton(u"button_invite", 2, 9862),
    SmallButton(u"button_fontcolor", 3, 9863),
    SmallButton(u"button_memberlist", 4, 9864),
    { .name = u"editbox_PrivateChatInputEdit", .place = { 8, 266, 236, 290 } },
    { .name = u"button_emoticon", .place = { 240, 266, 270, 290 }, .text = 9865 },
};
// Both edges keep a margin of 8 beyond the lowest and rightmost controls, at 290 and 270.
DRAWN_LAYOUT(CFPrivateChatDlg, { { 278, 298 } }, kPrivateChat);

// Entries are 20 high with a step of 20, so they touch and leave no dead gap between them. The
// text number grows by one with each entry: the first shows 9870, the third 9872. The texts must
// therefore stay consecutive and in the order of the buttons. The selection picture starts out on
// the first entry and has the same size as one.
static constexpr ControlPlace kPrivateMenu[] = {
    { .name = u"imagestatic_select", .place = { 8, 8, 116, 28 }, .art = &kSelectArt },
    { .name = u"button_%d",
        .place = { 8, 8, 116, 28 },
        .step = { 0, 20 },
        .art = &kNoArt,
        .fontSize = 13,
        .text = 9870,
        .textStep = 1 },
};
// The height holds nine entries: 8 above, 9 times 20, and 8 below make 196. A tenth entry needs 20
// more.
DRAWN_LAYOUT(CFPrivateChatPopUpMenuDlg, { { 124, 196 }, {}, &kDropArt }, kPrivateMenu);

// The list takes the whole height under the title, since this window has no controls below it.
static constexpr ControlPlace kMembers[] = {
    { .name = u"statictext_title", .place = { 10, 5, 140, 24 }, .color = kGold, .text = 9864 },
    { .name = u"listbox_member", .place = { 8, 32, 164, 278 } },
};
DRAWN_LAYOUT(CFPrivateChatMemberListDlg, { { 172, 286 } }, kMembers);

// The list is 56 shorter than the one in kMembers, which makes room for a name field and a button
// in a window of the same size. Text 9862 serves as title, as button and as a button of the chat
// window, so rewording it changes all three.
static constexpr ControlPlace kInviteList[] = {
    { .name = u"statictext_title", .place = { 10, 5, 140, 24 }, .color = kGold, .text = 9862 },
    { .name = u"listbox_invitelist", .place = { 8, 32, 164, 222 } },
    { .name = u"editbox_visitor", .place = { 8, 228, 164, 252 } },
    { .name = u"button_invite", .place = { 40, 256, 132, 280 }, .text = 9862 },
};
DRAWN_LAYOUT(CFPrivateChatInviteListDlg, { { 172, 286 } }, kInviteList);

// One entry describes the whole column of colour bars. Each bar is 11 high and the next starts 15
// lower, while partStep moves 22 down the picture to reach the next colour. The two steps are
// independent: the first follows the window, the second the picture.
static constexpr ControlPlace kColours[] = {
    { .name = u"button_fontcolor%d",
        .place = { 8, 8, 84, 19 },
        .step = { 0, 15 },
        .art = &kColourArt,
        .partStep = { 0, 22 } },
};
// Ten bars fit: the tenth covers 143 to 154, which leaves 10 below it.
DRAWN_LAYOUT(CFPrivateChatFontDlg, { { 92, 164 }, {}, &kDropArt }, kColours);

// The two buttons, 94 wide with 8 between them, together span 12 to 208 like the list and the name
// field above. The window's width of 220 keeps that margin of 12 on both sides.
static constexpr ControlPlace kRejects[] = {
    { .name = u"statictext_title", .place = { 10, 5, 180, 24 }, .color = kGold, .text = 9866 },
    { .name = u"listbox_PrivateChatRejectList", .place = { 12, 34, 208, 220 } },
    { .name = u"editbox_charname", .place = { 12, 228, 208, 252 } },
    { .name = u"button_accept", .place = { 12, 258, 106, 282 }, .text = 9858 },
    { .name = u"button_Cancel", .place = { 114, 258, 208, 282 }, .text = 9859 },
};
DRAWN_LAYOUT(CFPrivateChatRejectDlg, { { 220, 294 } }, kRejects);

// The %02d pads numbers to two digits, so 3 becomes 03; with %d the name would differ for numbers
// below ten. Background, picture and name use the same step of 21 and must go on doing so, or they
// part from each other further down. There is room for 21 rows, the last covering 454 to 474,
// above the page buttons at 480.
static constexpr ControlPlace kEmoticons[] = {
    { .name = u"statictext_AniEmoticon_Title", .place = { 10, 5, 180, 24 }, .color = kGold, .text = 9865 },
    { .name = u"imagestatic_AniEmoSelect_%02d", .place = { 10, 34, 70, 54 }, .step = { 0, 21 }, .art = &kSelectArt },
    { .name = u"colorstatic_AniEmoticon_%02d", .place = { 12, 34, 46, 54 }, .step = { 0, 21 } },
    { .name = u"statictext_AniEmoticonName_%02d", .place = { 50, 34, 180, 54 }, .step = { 0, 21 }, .fontSize = 13 },
    { .name = u"button_AniEmoticon_Prev", .place = { 12, 480, 52, 504 }, .text = 9803 },
    { .name = u"statictext_AniEom_PageNum", .place = { 54, 480, 134, 504 } },
    { .name = u"button_AniEmoticon_Next", .place = { 138, 480, 178, 504 }, .text = 9804 },
};
DRAWN_LAYOUT(CFAniEmoticonDlg, { { 190, 516 } }, kEmoticons);

// --- The post office -------------------------------------------------------------------------------------------------

static constexpr Rect kPage{ 14, 56, 394, 470 };

// The tabs end at 54, just above the page's top at 56. statictext_childpos takes kPage itself, so
// the area has one definition. statictext_solinfo stands to the right of kPage, where there is
// space beside the narrow sending page.
static constexpr ControlPlace kPostOffice[] = {
    { .name = u"statictext_maintitle", .place = { 12, 4, 600, 24 }, .color = kGold, .text = 9843 },
    { .name = u"button_send", .place = { 14, 34, 114, 54 }, .art = &kTabArt, .fontSize = 13, .text = 9880 },
    { .name = u"button_recv", .place = { 118, 34, 218, 54 }, .art = &kTabArt, .fontSize = 13, .text = 9881 },
    { .name = u"button_record", .place = { 222, 34, 322, 54 }, .art = &kTabArt, .fontSize = 13, .text = 9882 },
    { .name = u"statictext_childpos", .place = kPage },
    { .name = u"statictext_solinfo", .place = { 400, 60, 646, 192 } },
};
// The height leaves 14 below kPage, which ends at 470, the same as the margin to its left.
DRAWN_LAYOUT(CFPostOfficeBaseDlg, { { 660, 484 } }, kPostOffice);

// The first three captions share the name kCaption, so they cannot be told apart by name. Combo
// boxes are 22 high and edit boxes 24; starting one lower, they line up on the same middle.
// listview_item is 44 by 44, exactly one kCell, so it holds a single item.
static constexpr ControlPlace kPostSend[] = {
    Caption(kCaption, { 4, 2, 130, 20 }, 79209),
    Caption(kCaption, { 138, 2, 274, 20 }, 79210),
    Caption(kCaption, { 280, 2, 374, 20 }, 79211),
    { .name = u"combobox_mode", .place = { 4, 21, 130, 43 } },
    { .name = u"editbox_charname", .place = { 138, 20, 274, 44 } },
    { .name = u"combobox_charname", .place = { 280, 21, 374, 43 } },
    { .name = u"editbox_message", .place = { 4, 50, 374, 140 } },
    { .name = u"button_aniemoticon", .place = { 4, 145, 34, 167 }, .text = 9865 },
    { .name = u"combobox_mode_server", .place = { 40, 145, 180, 167 } }, // where several worlds write to each other
    { .name = u"statictext_msglen", .place = { 200, 146, 374, 166 }, .fontSize = 12 },
    Caption(u"statictext_sendmoneytitle", { 4, 175, 90, 195 }, 392),
    { .name = u"editbox_sendmoney", .place = { 96, 173, 230, 197 } },
    Caption(u"statictext_sendfeetitle", { 240, 175, 290, 195 }, 134),
    { .name = u"statictext_sendfee", .place = { 294, 175, 374, 195 } },
    Caption(u"statictext_itemnametitle", { 4, 204, 90, 224 }, 9883),
    { .name = u"statictext_itemname", .place = { 96, 204, 230, 224 } },
    Caption(u"statictext_itemnumtitle", { 240, 204, 300, 224 }, 9805),
    { .name = u"editbox_itemnum", .place = { 310, 202, 374, 226 } },
    { .name = u"listview_item", .place = { 4, 232, 48, 276 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"colorstatic_message", .place = { 60, 232, 374, 372 } },
    Caption(u"statictext_feeratetitle", { 4, 381, 50, 401 }, 9300),
    { .name = u"statictext_feerate", .place = { 54, 381, 110, 401 } },
    { .name = u"button_sendpost", .place = { 254, 378, 374, 404 }, .text = 9884 },
};
// The corner follows kPage but the size does not: 380 by 414 is kPage's width and height worked
// out by hand, 394 less 14 and 470 less 56. Change both together.
DRAWN_LAYOUT(CFPostOfficeSendDlg, { { 380, 414 }, { kPage.left, kPage.top }, &kNoArt }, kPostSend);

// With rows 36 high, the list's 186 shows five whole rows and a sliver of the sixth. The item's
// name and the money stand beside the item, and from 200 to 244 they take up just its height.
static constexpr ControlPlace kPostReceived[] = {
    { .name = u"listbox_recvpost", .place = { 4, 4, 632, 190 }, .rowHeight = 36 },
    { .name = u"listview_recvitem", .place = { 4, 200, 48, 244 }, .art = &kPlaceArt, .cell = kCell },
    { .name = u"editbox_recvitemname", .place = { 60, 200, 300, 220 } },
    { .name = u"editbox_recvmoney", .place = { 60, 224, 300, 244 }, .color = kGold },
    { .name = u"editbox_recvmsg", .place = { 4, 254, 632, 370 } },
    { .name = u"button_getrecv", .place = { 4, 378, 124, 404 }, .text = 9817 },
    { .name = u"button_sendpost", .place = { 512, 378, 632, 404 }, .text = 9885 },
};
// This page is wider than kPage: it runs from 14 to 650 in a window of 660, and so over the place
// of statictext_solinfo.
DRAWN_LAYOUT(CFPostOfficeRecvDlg, { { 636, 414 }, { kPage.left, kPage.top }, &kNoArt }, kPostReceived);

// The list has no details beneath it, so its 366 gives ten whole rows of 36. The row height equals
// that of the received list.
static constexpr ControlPlace kPostRecord[] = {
    { .name = u"listbox_record", .place = { 4, 4, 632, 370 }, .rowHeight = 36 },
    { .name = u"button_update", .place = { 4, 378, 124, 404 }, .text = 9817 },
};
// Size and corner repeat those of the received page, so switching between the two tabs leaves the
// outline unchanged.
DRAWN_LAYOUT(CFPostOfficeRecordDlg, { { 636, 414 }, { kPage.left, kPage.top }, &kNoArt }, kPostRecord);

// --- Notices ---------------------------------------------------------------------------------------------------------

static constexpr ControlPlace kNotices[] = {
    { .name = u"statictext_title", .place = { 10, 5, 180, 24 }, .color = kGold, .text = 9886 },
    { .name = u"listbox_letterlist", .place = { 12, 34, 318, 238 } },
    { .name = u"button_NLetter1", .place = { 12, 244, 52, 268 }, .text = 9803 },
    { .name = u"statictext_pagecount", .place = { 54, 244, 114, 268 } },
    { .name = u"button_NLetter2", .place = { 116, 244, 156, 268 }, .text = 9804 },
    { .name = u"statictext_letternum", .place = { 238, 244, 318, 268 } },
    { .name = u"statictext_NLetter", .place = { 14, 274, 316, 400 }, .format = DT_WORDBREAK },
    { .name = u"button_ExpandButton", .place = { 105, 406, 225, 432 } },
};
// The notice's text wraps at its width of 302 because of DT_WORDBREAK; without it, DrawText would
// not break lines at the edge. The text ends at 400, so a longer notice does not fit above the
// button at 406. That button has no text in the table.
DRAWN_LAYOUT(CFLetterDlg, { { 330, 444 }, { 620, 140 } }, kNotices);

// --- The public board ------------------------------------------------------------------------------------------------

static constexpr ControlPlace kBoard[] = {
    Caption(u"statictext_title", { 10, 4, 300, 24 }, 14002),
    { .name = u"editbox_guidance", .place = { 8, 32, 392, 52 }, .art = &kNoArt, .fontSize = 12 },
    { .name = u"listbox_record", .place = { 8, 54, 392, 282 }, .fontSize = 13 },
    { .name = u"button_prev", .place = { 150, 286, 174, 306 }, .text = 9368 },
    { .name = u"statictext_page", .place = { 176, 286, 224, 306 } },
    { .name = u"button_next", .place = { 226, 286, 250, 306 }, .text = 9369 },
    { .name = u"imagestatic_ReadBack", .place = { 8, 312, 392, 410 }, .art = &kBoardArt },
    Caption(u"statictext_label_writer", { 16, 316, 90, 334 }, 14012),
    { .name = u"statictext_writer", .place = { 92, 316, 300, 334 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_content", .place = { 16, 338, 384, 406 }, .fontSize = 13 },
    { .name = u"editbox_content", .place = { 16, 336, 356, 404 }, .art = &kNoArt, .fontSize = 13 },
    { .name = u"button_aniemoticon", .place = { 360, 336, 388, 358 }, .text = 9865 },
    { .name = u"button_edititem", .place = { 8, 416, 100, 440 }, .fontSize = 13 },
    { .name = u"button_Ok", .place = { 104, 416, 196, 440 }, .fontSize = 13 },
    { .name = u"button_message", .place = { 104, 416, 196, 440 }, .fontSize = 13, .text = 14022 },
    { .name = u"button_chat", .place = { 200, 416, 292, 440 }, .fontSize = 13, .text = 14052 },
    { .name = u"button_deleteitem", .place = { 296, 416, 392, 440 }, .fontSize = 12, .text = 14032 },
    { .name = u"button_gmdelete", .place = { 296, 286, 392, 308 }, .fontSize = 12, .text = 14042 },
};
// Some controls share a place by design of the table: button_Ok and button_message have the same
// rectangle, and the text for reading lies almost exactly under the field for writing. Showing
// both of a pair would draw one over the other. The writing field stops at 356 to leave room for
// the emoticon button at 360.
DRAWN_LAYOUT(CFFreeBoardDlg, { { 400, 448 }, { 312, 150 } }, kBoard);
