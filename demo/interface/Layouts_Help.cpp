// The book of help with what stands in it, and that of game masters.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "demo/texts/DemoText.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFHappyLevelupDlg.h"
#include "dialogs/notice/CMsgBox2Dlg.h"
#include "dialogs/notice/CMsgBox3Dlg.h"

using namespace demo;

// Lays out the help book, the message of a new level and the offer of a scroll, supplies their
// English words, and writes two tables that link the texts by number. WriteHelp lists which title
// belongs to which explanation; WriteLevelNews lists which level brings which message and which
// help button. Both pass numbers and no words to SaveRows, so the DEMO_TEXTS blocks and the tables
// have to agree. Each writer returns what SaveRows returned, and DEMO_PART hands it on under a
// name.
static constexpr ControlPlace kHelp[] = {
    { .name = u"imagestatic_left", .place = { 10, 64, 254, 392 }, .art = &kPanelArt },
    { .name = u"imagestatic_right", .place = { 262, 34, 630, 392 }, .art = &kPanelArt },
    { .name = u"statictext_title", .place = { 12, 5, 300, 24 }, .color = kGold, .text = 9960 },
    { .name = u"editbox_find", .place = { 10, 34, 196, 58 } },
    { .name = u"button_find", .place = { 200, 34, 254, 58 }, .text = 9961 },
    { .name = u"listbox_contents", .place = { 16, 70, 248, 386 } },
    { .name = u"editbox_description", .place = { 274, 44, 620, 384 }, .fontSize = 15 },
};
// The list of contents lies 6 pixels inside the left panel on every side: 16, 70, 248, 386 within
// 10, 64, 254, 392. Move the panel and the list together, and likewise the right panel and the
// description.
DRAWN_LAYOUT(CFGameHelperDlg, { { 640, 402 } }, kHelp);

static constexpr ControlPlace kNewLevel[] = {
    { .name = u"colorstatic_note01", .place = { 14, 36, 286, 56 }, .color = kGold },
    { .name = u"colorstatic_note02", .place = { 14, 58, 286, 112 } },
    { .name = u"button_help", .place = { 14, 118, 146, 142 }, .text = 9963 },
    { .name = u"button_close", .place = { 154, 118, 286, 142 } },
};
DRAWN_LAYOUT(CFHappyLevelupDlg, { { 300, 152 } }, kNewLevel);

// Serves both message boxes below, so a change here reaches the two. No text numbers are set, so
// the layout fixes no words for either of them.
static constexpr ControlPlace kOffer[] = {
    { .name = u"statictext_title", .place = { 12, 4, 300, 26 }, .color = kGold },
    { .name = u"colorstatic_explain1", .place = { 16, 38, 324, 76 } },
    { .name = u"radiobutton_7Days", .place = { 16, 82, 324, 100 } },
    { .name = u"radiobutton_30days", .place = { 16, 106, 324, 124 } },
    { .name = u"button_ok", .place = { 62, 134, 162, 160 } },
    { .name = u"button_cancel", .place = { 178, 134, 278, 160 } },
};
DRAWN_LAYOUT(CMsgBox2Dlg, { { 340, 172 } }, kOffer);
DRAWN_LAYOUT(CMsgBox3Dlg, { { 340, 172 } }, kOffer);

// Words between # marks stand for values to be put in; keep them when rewording. The 7 days use
// num1 and the 30 days num2, so the two offers can ask for different amounts of the same item.
DEMO_TEXTS(ScrollOffer, { 21, 1198, u"#ScrollName# does this for you. For how long do you want it?" },
    { 21, 1200, u"7 days for #num1# x #itemname#" }, { 21, 1206, u"30 days for #num2# x #itemname#" });
// Number 9963 is the one kNewLevel gives its help button. Numbers 20 to 23 of group 10 are those
// that WriteLevelNews sets against levels, so a new message needs a text here and a row there.
DEMO_TEXTS(NewLevel, { 8, 9963, u"Read more" }, { 8, 874, u"Close" }, { 8, 4099, u"Well done, #charname#!" },
    { 10, 20, u"The smith can make your weapons stronger." },
    { 10, 21, u"You are known well enough to found a guild." }, { 10, 22, u"Stones give a weapon a power of its own." },
    { 10, 23, u"Choose a title that tells what you have done." });
DEMO_TEXTS(HelpWindow, { 8, 9960, u"Help" }, { 8, 9961, u"Find" }, { 8, 1007, u"A word of the title" });

// Titles have even numbers, what there is to say the next odd one. Braces hold the number of the help buttons.
DEMO_TEXTS(HelpTopics, { 24, 100, u"@First steps" }, { 24, 102, u"Walking {1}" },
    { 24, 103,
        u"W, A, S and D move you, and a click on the ground sends you there. Hold the right mouse button to look round; "
        u"the wheel brings the view closer.\\r\\rThe map in the corner shows gates and people. A click on its globe opens the whole world." },
    { 24, 104, u"People and their quests {40}" },
    { 24, 105,
        u"Click on somebody to talk. Who has work for you carries a golden sign over his head: an exclamation mark for an offer, a question mark for a reward.\\r\\rThe book of quests keeps what you have taken on, and shows you the way." },
    { 24, 106, u"Fights {144}" },
    { 24, 107,
        u"Walk into an enemy, or click on him, and both sides line up. In your turn choose one of your companions, then his target. End the turn when everybody has done his part.\\r\\rWho has fallen can be brought back to his feet by a healer or in the hospital." },
    { 24, 110, u"@Your things" }, { 24, 112, u"Bag and equipment {405}" },
    { 24, 113,
        u"Drag a thing to where it is worn, or click it twice. The number on a potion tells how many are left. What you put on the quick bar is used with a key." },
    { 24, 114, u"Repairs {148}" },
    { 24, 115,
        u"Weapons and armour wear out. A small hammer on a companion's card warns you. Gerda at the smithy mends everything for a few coins." },
    { 24, 116, u"Better weapons {404}" },
    { 24, 117,
        u"The smith can strengthen a weapon with metal. Each step makes it stronger, and each step is less certain than the last." },
    { 24, 118, u"Enchanting {423}" },
    { 24, 119, u"Stones give a weapon a power of their own. A new stone takes the place of the old power." },
    { 24, 120, u"Making things {22}" },
    { 24, 121,
        u"With the right materials you can make things yourself. The more often you do it, the more you can make." },
    { 24, 150, u"@Your house" }, { 24, 152, u"At home {187}" },
    { 24, 153,
        u"The house on the menu bar takes you home. The button at the upper right shows what can be done there: look at the house's book, furnish it, see who works there, or leave.\\r\\rSteward Albert knows what the house lacks." },
    { 24, 154, u"Furnishing {188}" },
    { 24, 155,
        u"Choose a piece from the box, click where it shall stand, and turn it. Red means that it does not fit. What you do not need goes back into the store of furniture.\\r\\rWenzel's show house has more of it." },
    { 24, 156, u"Who works there {196}" },
    { 24, 157,
        u"Cooks and craftsmen work for you. Call them when there is something to do, and send them on leave when they are tired." },
    { 24, 158, u"Talking with them {197}" },
    { 24, 159, u"They tell you what they can do, how they are, and sometimes what they wish for." },
    { 24, 160, u"Things made at home {198}" },
    { 24, 161, u"Bring the materials and choose what shall be made. Each of them learns up to two crafts." },
    { 24, 162, u"New jobs {189}" },
    { 24, 163, u"Alfredo finds work in your house for mercenaries, and brings workers back into your squad." },
    { 24, 164, u"The garden {193}" }, { 24, 165, u"A bed of herbs wants care. The better the bed, the more it gives." },
    { 24, 166, u"What is special {194}" },
    { 24, 167, u"In other houses some pieces are special. Look at them closely: it earns praise for both of you." },
    { 24, 168, u"A kind word {195}" },
    { 24, 169, u"Before you leave another's house you can write a line to its owner." }, { 24, 170, u"Lodgers {199}" },
    { 24, 171, u"Mercenaries can live in your house. Give them what they wish for, and they learn something new." },
    { 24, 172, u"A supper {201}" },
    { 24, 173, u"Use a feast at home, choose who is asked to the table, and try it yourself: it has its surprises." },
    { 24, 174, u"Training {412}" },
    { 24, 175, u"Who trains at home learns without a fight, for some gold and potions." },
    { 24, 130, u"@Other players" }, { 24, 132, u"Talking {402}" },
    { 24, 133,
        u"Press Enter and write. The tabs choose who hears you: everybody near by, your party or your guild.\\r\\rA right click on a name opens what you can do with that player: trade, invite him, or talk to him alone." },
    { 24, 134, u"Parties {20}" },
    { 24, 135, u"Up to three players go together. They see each other on the map and share what they learn." },
    { 24, 136, u"Guilds {401}" },
    { 24, 137, u"A guild has a hall, a bank and a craft of its own. The clerk in the city hall founds one." },
    { 24, 138, u"Letters and parcels {207}" },
    { 24, 139,
        u"The post office carries things and money to players who are not here. They wait there until fetched." },
    { 24, 140, u"Titles {424}" },
    { 24, 141, u"What you have done gives you titles. Choose one, and others see it over your head." });

// Builds the table of topics from ranges of numbers, without looking whether the texts exist. Each
// even number within a range becomes a row, so a gap inside a chapter would list a title that has
// no words.
static bool WriteHelp()
{
    // First and last title of each chapter, both included. Their order here is the order of the
    // rows, which is why 150 to 174 comes before 130 to 140. A topic added at a chapter's end
    // needs the last number raised: 108 would need { 100, 108 }.
    constexpr int32_t chapters[][2] = { { 100, 106 }, { 110, 120 }, { 150, 174 }, { 130, 140 } };
    std::u16string rows;
    // The first title of a chapter is its heading, whose text begins with @. It has no
    // explanation, so its second field stays empty: 100 gives 100, a tab and nothing more. Other
    // titles point to the number after them, so 102 gives 102 and 103.
    for (const auto& [first, last] : chapters)
        for (int32_t title = first; title <= last; title += 2)
            rows += Format(u"%d\t%s\r\n", title, title == first ? u"" : Format(u"%d", title + 1));
    // The heading line is passed without a line end, while each row brings its own.
    return SaveRows(u"LANG\\eng\\Help.ndt", u"title\ttext", rows);
}
DEMO_PART(HelpTopics, WriteHelp);

static bool WriteLevelNews()
{
    // The first row reads: at level 5 show text 20, about the smith, with help button 404, the
    // number in braces behind Better weapons. The next rows lead in the same way to Guilds with
    // 401, Enchanting with 423 and Titles with 424. If a number in braces changes, its row here
    // has to follow.
    return SaveRows(u"LANG\\ALL\\Happyup.ndt", u"level\ttext\thelp\tshown",
        u"5\t20\t404\t1\r\n10\t21\t401\t1\r\n15\t22\t423\t1\r\n20\t23\t424\t1\r\n");
}
DEMO_PART(LevelNews, WriteLevelNews);
