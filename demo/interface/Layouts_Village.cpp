// The windows round the game, for a screen of 1024 x 768.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/menu/CFPannel.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/CFToolBarDlg.h"

using namespace demo;

// Each table of named controls is tied to its window by the macro after it, and a row that leaves
// a member out takes that member's default. Rectangles are left, top, right, bottom, counted from
// the window's own corner. Here the title fills y 0 to 19 and the ring the rest, down to 189; the
// map image keeps 8 from the sides and 7 from the ring's top and bottom. A button 18 wide gets a
// strip 72 wide, room for four pictures side by side, and the strips lie 18 apart in the picture.
static constexpr ControlPlace kMiniMap[] = {
    { u"imagestatic_minimapimg", { 8, 26, 164, 182 }, {}, &kNoArt },
    { u"statictext_background", { 0, 19, 172, 189 }, {}, &kMapRingArt },
    { u"imagestatic_mapname", { 0, 0, 172, 19 }, {}, &kTitleArt },
    { .name = u"statictext_mapname", .place = { 8, 0, 150, 19 }, .color = kGold },
    { u"imagestatic_PVP", { 4, 22, 22, 40 }, {}, &kNoArt },
    { .name = u"statictext_myposition", .place = { 46, 150, 126, 168 }, .art = &kShadeArt, .fontSize = 13 },
    { .name = u"button_zoomin", .place = { 2, 148, 20, 166 }, .art = &kMapButtonArt, .part = { 0, 0, 72, 18 } },
    { .name = u"button_zoomout", .place = { 16, 166, 34, 184 }, .art = &kMapButtonArt, .part = { 0, 18, 72, 36 } },
    { .name = u"button_mini", .place = { 153, 1, 171, 18 }, .art = &kMapButtonArt, .part = { 0, 36, 72, 54 } },
    { .name = u"button_worldmap", .place = { 146, 158, 164, 176 }, .art = &kMapButtonArt, .part = { 0, 72, 72, 90 } },
};
// The size has to match the ring's right and lower edges, 172 and 189. The window needs no picture
// of its own, because the title and the ring cover it between them.
DRAWN_LAYOUT(CFMiniMapDlg, { { 172, 189 }, {}, &kNoArt }, kMiniMap);

// --- The menu: a place for each button is found when it is offered ---

static constexpr ControlPlace MenuButton(std::u16string_view name, MenuSign sign)
{
    // The sign is looked up while the table is built, at compile time, so PictureOf has to stay
    // constexpr and the picture it points to must be a static object. It gives both the picture
    // and the part to cut from it.
    const auto [art, part] = PictureOf(sign);
    // Two columns hold all that a hero is offered, and end above his notes.
    return { .name = name, .place = { 0, 0, 34, 31 }, .art = art, .part = part };
}

// The buttons differ in name and sign alone and start on the same 34 x 31 spot, so without a place
// given later they would lie in one heap. A new button needs a row here with its own sign. The
// message at the end has a left edge of -200 and a right edge of 0: it lies outside the window, to
// the left of it, and ends at its border.
static constexpr ControlPlace kMenu[] = {
    MenuButton(u"button_itemmall", kSignBag),
    MenuButton(u"button_booty", kSignChest),
    MenuButton(u"button_stamina", kSignHeart),
    MenuButton(u"button_tiredstatus", kSignMoon),
    MenuButton(u"button_league3", kSignSwords),
    MenuButton(u"button_gotoroma", kSignWarp),
    MenuButton(u"button_friendlist", kSignFriends),
    MenuButton(u"button_village", kSignVillage),
    MenuButton(u"button_repository", kSignStorage),
    MenuButton(u"button_starstone", kSignBuffs),
    MenuButton(u"button_colossuum", kSignArena),
    MenuButton(u"button_latter", kSignLetter),
    MenuButton(u"button_houseing", kSignHouse),
    MenuButton(u"button_funiture", kSignChair),
    MenuButton(u"button_mentoropen", kSignTeacher),
    MenuButton(u"button_fasthuntrewardinfo", kSignPaw),
    MenuButton(u"button_mybuff", kSignUp),
    MenuButton(u"button_pcroom", kSignScreen),
    MenuButton(u"button_pcroomgold", kSignCoins),
    MenuButton(u"button_bonus", kSignGift),
    MenuButton(u"button_serverfight", kSignGlobe),
    MenuButton(u"button_weekendtournament", kSignCup),
    MenuButton(u"button_eventfloweraction", kSignFlower),
    MenuButton(u"button_eventoxquiz", kSignFish), // the names are the wrong way round: it opens the fishing
    MenuButton(u"button_eventfish", kSignOx),
    MenuButton(u"button_weekitsrelay", kSignRunner),
    MenuButton(u"button_gngcwtournament", kSignBanner),
    MenuButton(u"button_combat", kSignShield),
    MenuButton(u"button_auction", kSignHammer),
    MenuButton(u"button_fightgame", kSignTarget),
    MenuButton(u"button_guildboard", kSignBoard),
    MenuButton(u"button_bftleague", kSignFlags),
    MenuButton(u"button_eventnotice", kSignBell),
    MenuButton(u"button_gotogameserver", kSignWayOut),
    MenuButton(u"button_attendEvent", kSignCalendar),
    MenuButton(u"button_cardGacha", kSignCards),
    MenuButton(u"button_pointEvent", kSignCoin),
    MenuButton(u"button_bingoevent", kSignGrid),
    MenuButton(u"button_GoURL", kSignLink),
    MenuButton(u"button_battleground", kSignFlag),
    MenuButton(u"button_battlegroundgs", kSignGoal),
    MenuButton(u"button_EventNotice2", kSignNews),
    MenuButton(u"button_dailybingo", kSignRow),
    MenuButton(u"button_servermission", kSignNumber),
    MenuButton(u"button_popstage", kSignSteps),
    MenuButton(u"button_pandora", kSignOpenBox),
    MenuButton(u"button_minigame", kSignDie),
    MenuButton(u"button_introcorp", kSignHelmet),
    MenuButton(u"button_tower", kSignTower),
    MenuButton(u"button_historyinvasion", kSignClaw),
    MenuButton(u"button_fancafelink", kSignMug),
    MenuButton(u"button_loastart", kSignCrown),
    MenuButton(u"button_jar", kSignJar),
    MenuButton(u"button_itemrotation", kSignTurn),
    MenuButton(u"button_deze", kSignVote),
    MenuButton(u"button_levelpass", kSignTicket),
    MenuButton(u"button_tournament", kSignBracket),
    MenuButton(u"button_protournament", kSignMedal),
    MenuButton(u"button_guildwar", kSignAxe),
    MenuButton(u"button_menuopen", kSignMenu),
    { u"imagestatic_battlecount1", { 0, 0, 18, 28 }, {}, &kNoArt },
    { u"imagestatic_battlecount2", { 0, 0, 18, 28 }, {}, &kNoArt },
    { .name = u"statictext_itemmsg", .place = { -200, 0, 0, 20 }, .color = kGold },
};
// The window is as wide as one button. Eighteen buttons of 31 take 558 of its 560 in height, far
// fewer than the table names, so the table cannot be shown as one full column. From y 200 the
// window reaches 760, just inside a screen of 768.
DRAWN_LAYOUT(CFShortCutMenuDlg, { { 34, 560 }, { 0, 200 }, &kNoArt }, kMenu);

// --- The chat ---

static constexpr ControlPlace Tab(std::u16string_view name, int32_t text, Color color)
{
    // The tabs also share one rectangle, 46 x 20, in the strip between the chat's text, which ends
    // at 132, and the input line, which begins at 157. Only name, text number and colour tell them
    // apart; a wider tab must be changed here for all of them.
    return {
        .name = name, .place = { 0, 134, 46, 154 }, .art = &kTabArt, .color = color, .fontSize = 13, .text = text
    };
}

// From top to bottom come the notices (0 to 44), the chat (47 to 132), the tabs (134 to 154) and
// the input line (157 to 181). Text ends at x 306 to leave a column for the small buttons from 307
// on. The buttons for size up and size down lie on the same spot, so only one of them can be seen
// at a time. A channel has a gold tab and a grey one with the same text number: 9030 serves both
// button_general and button_graygeneral, so a changed number must be changed in both rows.
static constexpr ControlPlace kChat[] = {
    { u"imagestatic_noticechatbg", { 0, 0, 326, 44 }, {}, &kChatArt },
    { u"chatedit_notice", { 4, 2, 306, 44 }, {}, &kNoArt },
    { u"imagestatic_chatbg", { 0, 47, 326, 132 }, {}, &kChatArt },
    { u"chatedit_chat", { 4, 49, 306, 131 }, {}, &kNoArt },
    { u"editbox_chat", { 0, 157, 326, 181 } },
    { .name = u"button_sizeup", .place = { 307, 113, 323, 129 }, .art = &kSmallButtonArt, .part = { 0, 0, 64, 16 } },
    { .name = u"button_sizedown", .place = { 307, 113, 323, 129 }, .art = &kSmallButtonArt, .part = { 0, 16, 64, 32 } },
    { .name = u"button_systemsizechange",
        .place = { 307, 3, 323, 19 },
        .art = &kSmallButtonArt,
        .part = { 0, 0, 64, 16 } },
    { .name = u"button_selectchat",
        .place = { 307, 135, 323, 151 },
        .art = &kSmallButtonArt,
        .part = { 0, 32, 64, 48 } },
    { .name = u"button_sysytemchatmode",
        .place = { 307, 25, 323, 41 },
        .art = &kSmallButtonArt,
        .part = { 0, 32, 64, 48 } },
    { .name = u"button_emoticon",
        .place = { 305, 91, 325, 109 },
        .art = &kNoArt,
        .color = kGold,
        .fontSize = 12,
        .text = 79218 },
    Tab(u"button_general", 9030, kGold),
    Tab(u"button_continent", 9031, kGold),
    Tab(u"button_server", 9032, kGold),
    Tab(u"button_guild", 9033, kGold),
    Tab(u"button_nation", 9034, kGold),
    Tab(u"button_classmate", 9035, kGold),
    Tab(u"button_party", 9036, kGold),
    Tab(u"button_bgteam", 9037, kGold),
    Tab(u"button_advertise", 9038, kGold),
    Tab(u"button_observer", 9039, kGold),
    Tab(u"button_raidgroup", 9040, kGold),
    Tab(u"button_bfally", 9041, kGold),
    Tab(u"button_bflg", 9042, kGold),
    Tab(u"button_bfteam", 9037, kGold),
    Tab(u"button_graygeneral", 9030, kGrey),
    Tab(u"button_graycontinent", 9031, kGrey),
    Tab(u"button_grayserver", 9032, kGrey),
    Tab(u"button_grayguild", 9033, kGrey),
    Tab(u"button_graynation", 9034, kGrey),
    Tab(u"button_grayclassmate", 9035, kGrey),
    Tab(u"button_grayparty", 9036, kGrey),
    Tab(u"button_graybgteam", 9037, kGrey),
    Tab(u"button_grayadvertise", 9038, kGrey),
    Tab(u"button_grayobserver", 9039, kGrey),
    Tab(u"button_grayraidgroup", 9040, kGrey),
    Tab(u"button_graybfally", 9041, kGrey),
    Tab(u"button_graybflg", 9042, kGrey),
    Tab(u"button_graybfteam", 9037, kGrey),
};
// From x 6 the chat reaches 332, which leaves 80 free before the cards that start at 412. Widening
// it by more than that would push it under them.
DRAWN_LAYOUT(CFChatDlg, { { 326, 182 }, { 6, 0 }, &kNoArt }, kChat);

// --- The squad's cards, beside the chat; they find the places of their parts themselves ---

static constexpr ControlPlace CardMark(std::u16string_view name, int32_t column, int32_t row)
{
    // Marks are squares of 13 in a grid, so a column and a row are enough to find one. Column 1,
    // row 3 gives the part 13, 39, 26, 52.
    constexpr int32_t size = 13;
    // The place has the same size as the part, so a mark is neither stretched nor shrunk. Its
    // corner stays at 0, 0 until the card moves it.
    return { .name = name,
        .place = { 0, 0, size, size },
        .art = &kCardMarkArt,
        .part = { column * size, row * size, (column + 1) * size, (row + 1) * size } };
}

// The selection, danger, automatic movement and rebirth layers cover the whole card, 47 x 61, and
// have to grow with it. The row with %d stands for several gauges: partStep moves down 4 in the
// picture for each, so the first takes y 0 to 4 and the second 4 to 8. It has no step for the
// place, so the gauges begin on one another.
static constexpr ControlPlace kCard[] = {
    { u"imagestatic_select", { 0, 0, 47, 61 }, {}, &kCardArt },
    { u"imagestatic_portrait", { 8, 0, 43, 42 }, {}, &kNoArt },
    { u"imagestatic_solgagebg", { 2, 13, 47, 61 }, {}, &kNoArt },
    { u"imagestatic_solnum", { 3, 14, 16, 27 }, {}, &kNoArt },
    { .name = u"statictext_solgage%d",
        .place = { 4, 40, 44, 43 },
        .art = &kBarsArt,
        .part = { 0, 0, 84, 4 },
        .partStep = { 0, 4 } },
    { .name = u"statictext_leveltext", .place = { 0, 23, 46, 38 }, .color = kGold, .fontSize = 13 },
    { .name = u"statictext_solhpnum", .place = { 0, 0, 40, 14 }, .color = 0xFFFFB8AC, .fontSize = 13 },
    { .name = u"statictext_solmpnum", .place = { 0, 14, 40, 28 }, .color = 0xFFAAD4FF, .fontSize = 13 },
    { u"statictext_danger", { 0, 0, 47, 61 }, {}, &kDangerArt },
    CardMark(u"imagestatic_statusgrade", 0, 0),
    CardMark(u"imagestatic_statusrepair", 0, 1),
    CardMark(u"imagestatic_statusbullet", 1, 0),
    CardMark(u"imagestatic_statuschange", 0, 2),
    CardMark(u"imagestatic_statussemiauto", 0, 3),
    CardMark(u"imagestatic_onesolbonusexp", 1, 3),
    CardMark(u"imagestatic_statustransportship", 0, 4),
    { u"imagestatic_automove", { 0, 0, 47, 61 }, {}, &kAutoMoveArt },
    { u"imagestatic_rebirthbg", { 0, 0, 47, 61 }, {}, &kNoArt },
    { u"imagestatic_rebirthturn", { 0, 0, 12, 18 }, {}, &kNoArt },
};
// This is the size of a single card, equal to the layers that cover it; the point is where a card
// starts before it is moved.
DRAWN_LAYOUT(CFPannel, { { 47, 61 }, { 412, 0 }, &kNoArt }, kCard);

// An icon of 16 is followed by its text 3 further on: the coin ends at 22 and the sum starts at
// 25. Both icons come from one picture, the second cut 16 to the right of the first. The fields
// nearly touch, so widening one means moving those after it.
static constexpr ControlPlace kToolBar[] = {
    { .name = u"imagestatic_money", .place = { 6, 4, 22, 20 }, .art = &kCoinArt, .part = { 0, 0, 16, 16 } },
    { .name = u"statictext_money", .place = { 25, 2, 134, 22 }, .color = kGold }, // of the richest, too
    { .name = u"imagestatic_attackablilty", .place = { 135, 4, 151, 20 }, .art = &kCoinArt, .part = { 16, 0, 32, 16 } },
    { .name = u"statictext_attackablilty", .place = { 154, 2, 204, 22 } },
    { .name = u"statictext_date", .place = { 206, 2, 284, 22 }, .color = kGrey, .fontSize = 13 },
    { .name = u"statictext_servername", .place = { 286, 2, 330, 22 }, .color = kGrey, .fontSize = 13 },
};
// The texts run from y 2 to 22, which leaves 2 above and below in a height of 24. The last one
// ends at 330 of 332.
DRAWN_LAYOUT(CFToolBarDlg, { { 332, 24 }, { 6, 0 }, &kShadeArt }, kToolBar); // as wide as the chat
