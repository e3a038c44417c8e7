// Small windows of company: friends, the guild's room, notices for others, what a guild makes for its members.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFCommunityGuildCraft.h"
#include "dialogs/community/CFFreeBoardViewDlg.h"
#include "dialogs/community/CFFriendDlg.h"
#include "dialogs/community/CFGuildRoomDlg.h"

using namespace demo;

// Lays out small community windows as constant tables. A table lists controls by name, with left,
// top, right and bottom edges counted from the window's own corner. A DRAWN_LAYOUT line then ties
// the table to a dialog class, or DRAWN_LAYOUT_OF to a number, and gives the window's size and,
// for some, its place on the screen. A control with text 0 or no text number gets no words from
// its table.
static constexpr ControlPlace kFriendsWindow[] = {
    Heading(u"statictext_title", { 12, 4, 200, 24 }, 10445),
    { .name = u"listbox_friend", .place = { 12, 32, 248, 252 } },
    Lines(u"editbox_friend_greed", { 14, 258, 246, 298 }, 0, 13),
    Lines(u"editbox_friend_explain", { 14, 258, 246, 278 }, 40148, 13),
    Field(u"editbox_friend_name", { 14, 302, 166, 326 }),
    Push(u"button_friend_add", { 172, 302, 246, 326 }, 9858),
    Push(u"button_friend_addmode", { 12, 334, 88, 358 }, 9841),
    Push(u"button_friend_whisper_chat", { 92, 334, 168, 358 }, 9900),
    Push(u"button_friend_del", { 172, 334, 248, 358 }, 9859),
};
// The greeting and the explanation both start at 14, 258, so if both were visible their words
// would run into each other.
DRAWN_LAYOUT(CFFriendDlg, { { 260, 370 }, { 670, 60 } }, kFriendsWindow);

// Here the greeting reaches down to 328, over the row of the name field and its add button (302 to
// 326), while the explanation stops at 298 and leaves that row free.
static constexpr ControlPlace kGuildRoom[] = {
    Heading(u"statictext_title", { 12, 4, 200, 24 }, 40149),
    Line(u"statictext_guildmeet", { 14, 30, 246, 48 }, 9360, kGold),
    { .name = u"listbox_guildinfo", .place = { 12, 50, 248, 252 } },
    Lines(u"colorstatic_greeting", { 14, 258, 246, 328 }, 0, 13),
    Lines(u"colorstatic_guild_explain", { 14, 258, 246, 298 }, 40150, 13),
    Field(u"editbox_guild_name", { 14, 302, 166, 326 }),
    Push(u"button_guild_add", { 172, 302, 246, 326 }, 14682),
    Push(u"button_guild_addmode", { 32, 334, 128, 358 }, 40151),
    Push(u"button_chat", { 132, 334, 228, 358 }, 9900),
};
DRAWN_LAYOUT(CFGuildRoomDlg, { { 260, 370 }, { 670, 60 } }, kGuildRoom);

// Buttons at the right edge of the screen.
static constexpr ControlPlace Gate(int32_t text) { return Push(u"button_join", { 0, 0, 64, 24 }, text); }

static constexpr ControlPlace kTeamGate[] = { Gate(4404) };
static constexpr ControlPlace kGuildGate[] = { Gate(4220) };
DRAWN_LAYOUT_OF(27, { { 64, 24 }, { 960, 470 }, &kNoArt }, kTeamGate);
// Starts at 498 because the other gate ends at 470 + 24 = 494, which leaves a gap of 4. Both reach
// 960 + 64 = 1024, the right edge.
DRAWN_LAYOUT_OF(153, { { 64, 24 }, { 960, 498 }, &kNoArt }, kGuildGate);

static constexpr ControlPlace kPartyNotice[] = {
    Heading(u"statictext_title", { 30, 4, 330, 24 }, 40152),
    Field(u"edit_explain", { 16, 38, 344, 62 }),
    Push(u"button_regist", { 130, 74, 230, 98 }, 9392),
};
DRAWN_LAYOUT_OF(172, { { 360, 110 }, { 332, 240 } }, kPartyNotice);

// The two action buttons have no text number, unlike the two beside them. All four are 90 wide
// with gaps of 4.
static constexpr ControlPlace kNotice[] = {
    Heading(u"statictext_title", { 12, 4, 340, 24 }, 40153),
    Line(u"statictext_text", { 16, 36, 90, 54 }, 14012),
    Heading(u"statictext_name", { 94, 36, 384, 54 }),
    Field(u"editbox_contents", { 14, 60, 386, 220 }),
    Push(u"button_action1", { 14, 230, 104, 254 }),
    Push(u"button_action2", { 108, 230, 198, 254 }),
    Push(u"button_chat", { 202, 230, 292, 254 }, 9900),
    Push(u"button_master", { 296, 230, 386, 254 }, 9859),
};
DRAWN_LAYOUT(CFFreeBoardViewDlg, { { 400, 266 } }, kNotice);

// The step from one order to the next: 44 wide plus a gap of 12. Pictures start at 16, 72, 128,
// 184 and 240; a sixth would end at 340, outside the width of 312.
static constexpr Point kNextOrder = { 56, 0 };

// Back, item and shade use the same corner and the same step, so move all three together or they
// come apart.
static constexpr ControlPlace kOrders[] = {
    Heading(kCaption, { 12, 4, 260, 24 }, 40232),
    Heading(u"colorstatic_reserveinfo1", { 16, 34, 296, 52 }),
    Line(u"colorstatic_reserveinfo2", { 16, 54, 296, 72 }),
    Many(Picture(u"imagestatic_itemback%d", { 16, 80, 60, 124 }, kPlaceArt), kNextOrder),
    Many(Picture(u"listview_item%d", { 16, 80, 62, 126 }, kNoArt), kNextOrder),
    Many(Picture(u"imagestatic_disable%d", { 16, 80, 60, 124 }, kShadeArt), kNextOrder),
    Push(u"button_start", { 52, 136, 152, 160 }, 10125),
    Push(u"button_cancel", { 160, 136, 260, 160 }, 70757),
};
DRAWN_LAYOUT(CFCommunityGuildCraft, { { 312, 172 } }, kOrders);
