// Players teach each other, and guide newcomers.
#include "demo/interface/DavArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFInstructAcceptDlg.h"
#include "dialogs/community/CFInstructInfoDlg.h"
#include "dialogs/community/CFMentorDlg.h"
#include "dialogs/community/CFMentorInviteDlg.h"

using namespace demo;

// Fixed tables place the controls of the windows for lessons and for mentors, from the question
// whether to accept up to the lists of people and rewards. Small, Tab and Title each make one
// entry and settle its font, art or colour, so that a table gives just name, place and text
// number. DRAWN_LAYOUT then ties each table to its dialog class, with the size and mostly also the
// corner of the window. Entries with other needs, such as lists without a text number, are written
// out in full.
static constexpr ControlPlace Small(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}
// Differs from Small in its art alone; a button made with Small would not look like a tab.
static constexpr ControlPlace Tab(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .art = &kTabArt, .fontSize = 13, .text = text };
}
// The strip is fixed, from 12 to 200, so a long title needs an entry of its own.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text)
{
    return { .name = name, .place = { 12, 4, 200, 24 }, .color = kGold, .text = text };
}

// The two entries without a place have kNoArt, so they draw no ground over that of the window. The
// cross is named by kCross and has to be placed here, beside button_mini, which ends 7 before it.
static constexpr ControlPlace kLesson[] = {
    { .name = u"statictext_bg", .art = &kNoArt },
    Title(u"statictext_title", 14582),
    Tab(u"button_makeskill", { 10, 32, 180, 56 }, 14592),
    Tab(u"button_monsterinfo", { 184, 32, 354, 56 }, 14602),
    { .name = u"statictext_list", .art = &kNoArt },
    { .name = u"listbox_instruct", .place = { 8, 60, 356, 330 }, .fontSize = 13 },
    Small(u"button_pageprev", { 130, 334, 154, 356 }, 9542),
    { .name = u"statictext_pagestate", .place = { 158, 334, 206, 356 }, .fontSize = 13 },
    Small(u"button_pagenext", { 210, 334, 234, 356 }, 9543),
    Small(u"radiobutton_namesort", { 12, 362, 122, 380 }, 9950),
    Small(u"radiobutton_levelsort", { 126, 362, 236, 380 }, 9951),
    Small(u"radiobutton_gradesort", { 240, 362, 350, 380 }, 5586),
    Small(u"statictext_inputtitle", { 12, 388, 96, 408 }, 14632),
    { .name = u"imeedit_searchinput", .place = { 100, 386, 296, 408 }, .fontSize = 13 },
    Small(u"button_search", { 300, 386, 354, 408 }, 9952),
    { .name = u"statictext_explain", .place = { 12, 414, 350, 450 }, .fontSize = 13 },
    Small(u"button_instruct", { 122, 454, 242, 480 }, 14642),
    Small(u"button_mini", { 312, 4, 332, 24 }, 9850),
    { .name = kCross, .place = { 339, 3, 360, 24 }, .art = &kCloseArt },
};
// Brings its own ground, kDavLogArt. The size and the places in the table have to suit that
// picture.
DRAWN_LAYOUT(CFInstructInfoDlg, { { 364, 490 }, { 560, 110 }, &kDavLogArt }, kLesson);

// Names begin with static_ here, not with statictext_ as in the other tables; they must stay so.
static constexpr ControlPlace kOffer[] = {
    Title(u"static_title", 14582),
    { .name = u"static_message", .place = { 14, 36, 306, 86 } },
    { .name = u"button_accept", .place = { 50, 94, 150, 118 }, .text = 9851 },
    { .name = u"button_cancel", .place = { 170, 94, 270, 118 }, .text = 9852 },
};
// The middle is at 352 + 160 = 512.
DRAWN_LAYOUT(CFInstructAcceptDlg, { { 320, 130 }, { 352, 220 } }, kOffer);

// Three buttons of 124 with 6 between them reach from 8 to 392, the same edges as the list above
// them.
static constexpr ControlPlace kMentors[] = {
    Title(u"statictext_mentor_title", 14652),
    { .name = u"colorstatic_desc", .place = { 14, 32, 390, 70 }, .fontSize = 13, .text = 14662 },
    { .name = u"statictext_mentorusers", .place = { 14, 76, 170, 98 }, .text = 14672 },
    { .name = u"combobox_usertype", .place = { 230, 76, 392, 98 } },
    { .name = u"listbox_users", .place = { 8, 104, 392, 320 }, .fontSize = 13 },
    Small(u"button_request", { 8, 328, 132, 352 }, 14682),
    Small(u"button_whisper", { 138, 328, 262, 352 }, 9900),
    Small(u"button_register", { 268, 328, 392, 352 }, 7205),
};
// Size and corner are the same as for the table kPair, so either window appears on the same spot.
DRAWN_LAYOUT(CFMentorDlg, { { 400, 362 }, { 312, 160 } }, kMentors);

// List, title and the row of buttons keep the edges of kMentors; the lines above the list differ,
// so it begins at 120 instead of 104.
static constexpr ControlPlace kPair[] = {
    Title(u"statictext_mentor_title", 14652),
    { .name = u"statictext_mentor_type", .place = { 14, 32, 130, 52 }, .text = 14692 },
    { .name = u"statictext_user_name", .place = { 132, 32, 390, 52 }, .color = kGold },
    { .name = u"statictext_mentordesc", .place = { 14, 54, 390, 92 }, .fontSize = 13, .text = 14702 },
    { .name = u"statictext_rewarditems", .place = { 14, 96, 200, 116 }, .text = 14712 },
    { .name = u"listbox_rewards", .place = { 8, 120, 392, 320 }, .fontSize = 13 },
    Small(u"button_whisper", { 8, 328, 132, 352 }, 9900),
    Small(u"button_party", { 138, 328, 262, 352 }, 9902),
    Small(u"button_delete", { 268, 328, 392, 352 }, 14722),
};
DRAWN_LAYOUT(CFMentorRewardDlg, { { 400, 362 }, { 312, 160 } }, kPair);

// The question has two lines of room and no ground; the buttons leave 30 free on both sides.
static constexpr ControlPlace kInvitation[] = {
    Title(u"statictext_title", 14652),
    { .name = u"editbox_Mentor_Invite", .place = { 14, 34, 266, 88 }, .art = &kNoArt },
    { .name = u"button_Accept", .place = { 30, 96, 130, 120 }, .text = 9851 },
    { .name = u"button_Cancel", .place = { 150, 96, 250, 120 }, .text = 9852 },
};
DRAWN_LAYOUT(CFMentorInviteDlg, { { 280, 132 } }, kInvitation);
