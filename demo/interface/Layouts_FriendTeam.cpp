// Teams of friends: tickets, who joins, who belongs, who leads.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/StageArt.h"
#include "dialogs/community/CFFriendTeamBaseDlg.h"
#include "dialogs/community/CFFriendTeamInviteDlg.h"
#include "dialogs/community/CFFriendTeamLeaderDlg.h"
#include "dialogs/community/CFFriendTeamMemberDlg.h"
#include "dialogs/event/CFTicketDlg.h"

using namespace demo;

// The size matches the place of imagestatic_leadermenubg in kLeader, 20 to 160 and 44 to 290.
static constexpr Art kMenuSheetArt{ u"DUI/Demo/FriendMenu.tga", 140, 246, false }; // lies below whom it is about

// kCaption stands here twice, so the name alone cannot tell these two apart; only place and text
// do.
static constexpr ControlPlace kBase[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32002 },
    { .name = kCaption, .place = { 16, 38, 364, 58 }, .text = 32004 },
    { .name = u"button_ticketDlg", .place = { 120, 72, 260, 98 }, .text = 31301 },
};
DRAWN_LAYOUT(CFFriendTeamBaseDlg, { { 380, 110 } }, kBase);

// Field and button differ in height, 20 and 24, but share the middle line at 54.
static constexpr ControlPlace kInvite[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32002 },
    { .name = u"editbox_ticketcode", .place = { 20, 44, 200, 64 } },
    { .name = u"button_teammake", .place = { 206, 42, 300, 66 }, .text = 31311 },
    { .name = u"button_teammake_public", .place = { 60, 80, 260, 106 }, .text = 31321 },
};
DRAWN_LAYOUT(CFFriendTeamInviteDlg, { { 320, 120 } }, kInvite);

// Two buttons to a row, and the text number grows by 10 each time. Counted from 0, number 3 lies
// at 152, 124 and takes text 31331 + 30 = 31361. Three rows end at 182 within the window's 200; a
// fourth would not fit.
static constexpr ControlPlace kMember[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32002 },
    { .name = u"colorstatic_leadername", .place = { 20, 40, 280, 60 }, .color = kGold, .fontSize = 16 },
    { .name = u"colorstatic_noleadername", .place = { 20, 64, 280, 84 }, .color = kDimText },
    { .name = u"button_member_%s",
        .place = { 20, 92, 148, 118 },
        .step = { 132, 0 },
        .text = 31331,
        .textStep = 10,
        .perRow = 2,
        .rowStep = { 0, 32 } },
};
DRAWN_LAYOUT(CFFriendTeamMemberDlg, { { 300, 200 } }, kMember);

// The pitch of the rows in both kLeader and kTickets. Their columns share it so that a member's or
// ticket's fields stay on one line; the buttons, 24 high, keep 4 pixels between them.
static constexpr Point kNext = { 0, 28 };

// Graduation and release take the same rectangle in each row, so one row should show only one of
// them. Row 9 ends at 318 and the next would run into the buttons at 336, so ten rows fit. The
// menu lies over the names: its buttons step by 35 from 60, and the sixth ends at 261, inside the
// sheet's lower edge at 290.
static constexpr ControlPlace kLeader[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32002 },
    { .name = u"colorstatic_membername%d", .place = { 20, 44, 170, 64 }, .step = kNext },
    { .name = u"colorstatic_memberlevel%d", .place = { 174, 44, 230, 64 }, .step = kNext, .color = kDimText },
    { .name = u"button_membergraduation%d",
        .place = { 234, 42, 334, 66 },
        .step = kNext,
        .fontSize = 13,
        .text = 31401 },
    { .name = u"button_member_release%d", .place = { 234, 42, 334, 66 }, .step = kNext, .fontSize = 13, .text = 31411 },
    { .name = u"button_ticketDlg", .place = { 20, 336, 150, 362 }, .text = 31301 },
    { .name = u"imagestatic_expBar", .place = { 380, 44, 480, 344 }, .art = &kGreenArt },
    { .name = u"colorstatic_expCur", .place = { 352, 350, 512, 368 }, .fontSize = 13 },
    { .name = u"colorstatic_expMax", .place = { 352, 368, 512, 386 }, .color = kDimText, .fontSize = 13 },
    { .name = u"button_ExpUse", .place = { 160, 336, 334, 362 }, .text = 31421 },
    { .name = u"imagestatic_leadermenubg", .place = { 20, 44, 160, 290 }, .art = &kMenuSheetArt },
    { .name = u"button_leader_%s", .place = { 30, 60, 150, 86 }, .step = { 0, 35 }, .text = 31501, .textStep = 10 },
};
DRAWN_LAYOUT(CFFriendTeamLeaderDlg, { { 524, 396 } }, kLeader);

// Four columns with gaps of 4 between them: 16 to 156, 160 to 290, 294 to 384 and 388 to 488. The
// last holds setpublic and removepublic on one rectangle, to be shown in turn. Ten rows end at
// 318, above the buttons at 334.
static constexpr ControlPlace kTickets[] = {
    { .name = kCaption, .place = { 12, 4, 300, 24 }, .color = kGold, .text = 32003 },
    { .name = u"colorstatic_tickettype%d",
        .place = { 16, 44, 156, 64 },
        .step = kNext,
        .color = kDimText,
        .fontSize = 13 },
    { .name = u"colorstatic_ticketcode%d", .place = { 160, 44, 290, 64 }, .step = kNext, .color = kGold },
    { .name = u"colorstatic_ticketstatus%d", .place = { 294, 44, 384, 64 }, .step = kNext, .fontSize = 13 },
    { .name = u"button_setpublic%d", .place = { 388, 42, 488, 66 }, .step = kNext, .fontSize = 13, .text = 31431 },
    { .name = u"button_removepublic%d", .place = { 388, 42, 488, 66 }, .step = kNext, .fontSize = 13, .text = 31441 },
    { .name = u"button_make", .place = { 120, 334, 250, 360 }, .text = 31451 },
    { .name = u"button_refresh", .place = { 256, 334, 386, 360 }, .text = 31461 },
};
DRAWN_LAYOUT(CFTicketDlg, { { 500, 372 }, { 262, 160 } }, kTickets);
