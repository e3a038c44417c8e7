// The guild hall and what opens from it.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "dialogs/town/CFGuild_GuildInfoDlg.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"

using namespace demo;

// Lays out the guild hall's two pages and the windows for one guild, for founding a guild, for
// members and for leaders. Both pages are bound to the number 88 and told apart by the 0 or 1
// after it, and they share the frame below, so its size and back are set in one place. The member
// and leader windows keep a column of menu buttons on the left and stack several faces in one pane
// on the right, so rectangles there overlap on purpose. Helpers build the recurring rows.
static constexpr WindowPlace kPage{ { 384, 366 }, {}, &kPanelArt };

// Names a control without giving it a rectangle. On the page of all guilds, button_makeguild is
// entered this way, while the own guild's page gives it a real place.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// Draws only the band behind a heading. The words are a separate row, set 4 to 8 further in from
// the left, so a band that moves needs its words moved too.
static constexpr ControlPlace Strip(std::u16string_view name, Rect place)
{
    return { .name = name, .place = place, .art = &kTitleArt };
}

// Takes the rectangle from the caller, because headings here lie on bands of different widths. Art
// is left at its default, since the band comes from Strip.
static constexpr ControlPlace Title(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGold, .text = text };
}

static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}

// The title band shows the guild's name: statictext_title gets no place, and editbox_guildname
// lies on the band in gold instead. Below it follow the guild's text to 178, the members from 184
// to 326 and three buttons of 120 with gaps of 4.
static constexpr ControlPlace kOwnGuild[] = {
    Strip(u"imagestatic_title", { 4, 4, 380, 24 }),
    Nowhere(u"statictext_title"),
    { .name = u"editbox_guildname", .place = { 10, 4, 374, 24 }, .art = &kNoArt, .color = kGold },
    Nowhere(u"imagestatic_explainbg"),
    { .name = u"editbox_guildinfo", .place = { 8, 28, 376, 178 }, .art = &kNoArt, .fontSize = 13 },
    Nowhere(u"imagestatic_title2"),
    Nowhere(u"imagestatic_listBack"),
    Nowhere(u"img_line1"),
    { .name = u"listbox_member", .place = { 8, 184, 376, 326 }, .fontSize = 13 },
    Button(u"button_makeguild", { 8, 332, 128, 356 }, 9363),
    Button(u"button_membermenu", { 132, 332, 252, 356 }, 9362),
    Button(u"button_chiefmenu", { 256, 332, 376, 356 }, 9361),
};
DRAWN_PAGE_LAYOUT(88, 0, kPage, kOwnGuild);

// The page number stands between two pairs of buttons, and the group from 72 to 312 is centred on
// 192, the middle of the 384-wide page. The list may grow only to 332, where the buttons begin.
static constexpr ControlPlace kGuilds[] = {
    Strip(u"imagestatic_title", { 4, 4, 380, 24 }),
    Title(u"statictext_title", { 10, 4, 374, 24 }, 478),
    Nowhere(u"imagestatic_listBack"),
    Nowhere(u"img_line"),
    { .name = u"listbox_guildlist", .place = { 8, 28, 376, 322 }, .fontSize = 13 },
    Nowhere(u"button_makeguild"),
    Button(u"button_tabforward", { 72, 332, 104, 356 }, 9368),
    Button(u"button_forward", { 108, 332, 140, 356 }, 9542),
    { .name = u"statictext_pagenum", .place = { 146, 332, 238, 356 } },
    Button(u"button_next", { 244, 332, 276, 356 }, 9543),
    Button(u"button_tabnext", { 280, 332, 312, 356 }, 9369),
};
DRAWN_PAGE_LAYOUT(88, 1, kPage, kGuilds);

// Both edit boxes take kNoArt and so look like plain text rather than fields. The window opens at
// the same corner and width as the one for founding a guild.
static constexpr ControlPlace kOneGuild[] = {
    Title(u"statictext_static1", { 40, 4, 300, 26 }, 9365),
    Nowhere(u"imagestatic_subback"),
    { .name = u"editbox_guildname", .place = { 12, 34, 348, 54 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_guildinfo", .place = { 12, 58, 348, 270 }, .art = &kNoArt, .fontSize = 13 },
    Button(u"button_applyguild", { 120, 280, 240, 304 }, 9364),
};
DRAWN_LAYOUT(CFGuild_GuildInfoDlg, { { 360, 316 }, { 300, 150 } }, kOneGuild);

// Here editbox_guildname keeps the default art, unlike editbox_explain above it.
static constexpr ControlPlace kFounding[] = {
    Title(u"statictext_makeguild", { 40, 4, 300, 26 }, 9366),
    Nowhere(u"imagestatic_subbg"),
    { .name = u"editbox_explain", .place = { 12, 36, 348, 96 }, .art = &kNoArt },
    { .name = u"statictext_guildname", .place = { 12, 104, 100, 126 }, .color = kGrey, .text = 9367 },
    { .name = u"editbox_guildname", .place = { 104, 104, 348, 126 } },
    Button(u"button_makeguild", { 120, 138, 240, 162 }, 9363),
};
DRAWN_LAYOUT_OF(89, { { 360, 174 }, { 300, 150 } }, kFounding);

// --- What a member does ----------------------------------------------------------------------------------------------

static constexpr Rect kWords{ 160, 66, 456, 130 };

// Menu buttons step down by 28 from 36. The faces on the right are giving money, the quest, the
// censure, the contribution and leaving; a face's title reuses the text number of its menu button,
// so change both together. Four of the faces put their words in kWords, so its size must suit the
// longest of them. The contribution lists are 98 apart: three end at 454, within the pane's 460,
// and a fourth would not fit.
static constexpr ControlPlace kMember[] = {
    Title(u"statictext_title", { 100, 4, 380, 26 }, 9362),
    Nowhere(u"imagestatic_title"),
    Strip(u"imagestatic_title1", { 156, 36, 460, 56 }),
    { .name = u"statictext_imgexplainbg", .place = { 156, 58, 460, 276 }, .art = &kPanelArt },
    Nowhere(u"img_line"),
    Nowhere(u"statictext_chiefmenu"),
    Nowhere(u"button_resourceinfo"),
    Button(u"button_givemoney", { 12, 36, 148, 60 }, 9370),
    Button(u"button_guildcontribution", { 12, 64, 148, 88 }, 9374),
    Button(u"button_guildquest", { 12, 92, 148, 116 }, 9372),
    Button(u"button_guildinduninfo", { 12, 120, 148, 144 }, 9373),
    Button(u"button_craft", { 12, 148, 148, 172 }, 9376),
    Button(u"button_censure", { 12, 176, 148, 200 }, 9375),
    Button(u"button_quitguild", { 12, 204, 148, 228 }, 9371),
    Button(u"button_help", { 12, 252, 40, 276 }, 9541),

    Title(u"statictext_GiveMoneyTitle", { 164, 36, 450, 56 }, 9370),
    { .name = u"colorstatic_GiveMoneyExplain", .place = kWords },
    { .name = u"statictext_InputMoneyText", .place = { 164, 140, 250, 162 }, .color = kGrey, .text = 9398 },
    { .name = u"editbox_InputMoney", .place = { 256, 140, 400, 162 } },
    { .name = u"statictext_gold1", .place = { 406, 140, 450, 162 }, .color = kGrey, .text = 229 },
    { .name = u"statictext_moneytext", .place = { 256, 166, 400, 186 }, .color = kGrey, .fontSize = 13 },
    Nowhere(u"statictext_gold2"), // the words above say it
    Button(u"button_GiveMoneyOK", { 256, 200, 400, 224 }, 9379),

    Title(u"statictext_QuestTitle", { 164, 36, 450, 56 }, 9372),
    { .name = u"colorstatic_QuestExplain", .place = kWords },
    Button(u"button_QuestOK", { 200, 200, 300, 224 }, 9377),
    Button(u"button_QuestNO", { 310, 200, 410, 224 }, 9378),

    Title(u"statictext_censuretitle", { 164, 36, 450, 56 }, 9375),
    { .name = u"colorstatic_censureexplain", .place = kWords },
    Button(u"button_censureok", { 200, 200, 300, 224 }, 9377),
    Button(u"button_censureno", { 310, 200, 410, 224 }, 9378),

    Title(u"statictext_guildcontribution", { 164, 36, 450, 56 }, 9374),
    { .name = u"listbox_guildcontributionday%d", .place = { 162, 66, 258, 180 }, .step = { 98, 0 }, .fontSize = 13 },
    { .name = u"statictext_allguildcontribution", .place = { 250, 190, 450, 210 }, .color = kGold },

    Title(u"statictext_QuitGuildTitle", { 164, 36, 450, 56 }, 9371),
    { .name = u"colorstatic_QuitGuildExplain", .place = kWords },
    Button(u"button_QuitOK", { 200, 200, 300, 224 }, 9377),
    Button(u"button_QuitNO", { 310, 200, 410, 224 }, 9378),
};
// The height of 288 leaves 12 below the help button and the pane, which both end at 276. A taller
// pane needs a taller window.
DRAWN_LAYOUT(CFGuild_MemberMenuDlg, { { 472, 288 }, { 430, 140 } }, kMember);

// --- What its leaders do ---------------------------------------------------------------------------------------------

static constexpr Rect kBoard{ 160, 66, 520, 200 };

// The faces on the right are the members, the requests, a question with yes and no, the money, the
// board and the policies, and the level. The ok, regist and delete buttons of a board share one
// rectangle, so only one of the three can be usable at a time. The policy face has two halves, _1
// and _2, and the second repeats the first 134 lower: fields at 66 and 200, buttons at 136 and
// 270. Move both halves by the same amount.
static constexpr ControlPlace kLeaders[] = {
    Title(u"statictext_chiefmenu", { 122, 4, 422, 26 }, 9361),
    Nowhere(u"imagestatic_title"),
    Strip(u"imagestatic_subtitle1", { 156, 36, 532, 56 }),
    { .name = u"statictext_subtitle2", .place = { 164, 36, 516, 56 }, .color = kGold },
    { .name = u"imagestatic_explainbg1", .place = { 156, 58, 532, 336 }, .art = &kPanelArt },
    Nowhere(u"imagestatic_explainbg2"),
    Nowhere(u"imagestatic_listBack"),
    Nowhere(u"img_line"),
    Nowhere(u"comboBack%s"),
    Nowhere(u"imagestatic_showrankbg"),
    Button(u"button_fire", { 12, 36, 148, 60 }, 9380),
    Button(u"button_acceptapplyer", { 12, 64, 148, 88 }, 9381),
    Button(u"button_guildnotice", { 12, 92, 148, 116 }, 9383),
    Button(u"button_guildboard", { 12, 120, 148, 144 }, 9384),
    Button(u"button_policy_notice", { 12, 148, 148, 172 }, 9385),
    Button(u"button_getmoney", { 12, 176, 148, 200 }, 9382),
    Button(u"button_managelevel", { 12, 204, 148, 228 }, 9386),
    Button(u"button_giveupvillage", { 12, 232, 148, 256 }, 9387),
    Button(u"button_destroyguild", { 12, 260, 148, 284 }, 9388),
    Button(u"button_help", { 12, 312, 40, 336 }, 9541),

    { .name = u"combobox_showrank", .place = { 162, 64, 300, 86 } },
    { .name = u"listbox_guildmember", .place = { 162, 90, 526, 296 }, .fontSize = 13 },
    { .name = u"combobox_grade", .place = { 162, 304, 280, 326 } },
    Button(u"button_appointment", { 286, 303, 396, 327 }, 9389),
    Button(u"button_guildfire", { 402, 303, 518, 327 }, 9390),
    Button(u"button_reflash", { 440, 64, 518, 86 }, 9395),

    { .name = u"listbox_guildrequest", .place = { 162, 90, 518, 296 }, .fontSize = 13 },
    Button(u"button_yes", { 220, 303, 330, 327 }, 303),
    Button(u"button_no", { 350, 303, 460, 327 }, 305),

    { .name = u"editbox_explain", .place = kBoard, .art = &kNoArt },
    Button(u"button_ok", { 220, 220, 330, 244 }, 9377),
    Button(u"button_cancel", { 350, 220, 460, 244 }, 9378),

    { .name = u"statictext_totalmoney", .place = { 164, 210, 280, 230 }, .color = kGrey, .text = 9397 },
    { .name = u"editbox_totalmoney", .place = { 284, 210, 460, 232 } },
    { .name = u"editbox_totalmoneytext", .place = { 284, 234, 460, 252 }, .art = &kNoArt, .fontSize = 12 },
    { .name = u"statictext_money", .place = { 164, 260, 280, 280 }, .color = kGrey, .text = 9398 },
    { .name = u"editbox_money", .place = { 284, 260, 460, 282 } },
    { .name = u"editbox_momeytext", .place = { 284, 284, 460, 302 }, .art = &kNoArt, .fontSize = 12 },
    Button(u"button_getguildmoney", { 284, 306, 460, 330 }, 9394),

    { .name = u"imeedit_notice_inputboard", .place = kBoard },
    { .name = u"imeedit_joboffer_inputboard", .place = kBoard },
    Button(u"button_boardok", { 270, 210, 410, 234 }, 9391),
    Button(u"button_boardregist", { 270, 210, 410, 234 }, 9392),
    Button(u"button_boarddelete", { 270, 210, 410, 234 }, 9393),

    { .name = u"editbox_Point_Policy_explain", .place = { 160, 66, 520, 130 }, .art = &kNoArt },
    { .name = u"editbox_Point_Policy_input", .place = { 160, 66, 520, 90 } },
    Button(u"button_boardok_1", { 270, 136, 410, 160 }, 9391),
    Button(u"button_boardregist_1", { 270, 136, 410, 160 }, 9392),
    Button(u"button_boarddelete_1", { 270, 136, 410, 160 }, 9393),
    Strip(u"imagestatic_subtitle2", { 160, 174, 520, 194 }),
    { .name = u"statictext_subtitle3", .place = { 168, 174, 516, 194 }, .color = kGold },
    { .name = u"editbox_Money_Policy_explain", .place = { 160, 200, 520, 264 }, .art = &kNoArt },
    { .name = u"editbox_Money_Policy_input", .place = { 160, 200, 520, 224 } },
    Button(u"button_boardok_2", { 270, 270, 410, 294 }, 9391),
    Button(u"button_boardregist_2", { 270, 270, 410, 294 }, 9392),
    Button(u"button_boarddelete_2", { 270, 270, 410, 294 }, 9393),

    { .name = u"editbox_meetetc", .place = { 160, 66, 520, 260 }, .art = &kNoArt },
    Button(u"button_guildlevelup", { 270, 280, 410, 304 }, 9396),
};
// The pane ends at 532 and 336, which leaves 12 to the right edge and to the bottom of the window.
// With its corner at 340, 120 it reaches 884 across and 468 down.
DRAWN_LAYOUT(CFGuild_ChiefMenuDlg, { { 544, 348 }, { 340, 120 } }, kLeaders);
