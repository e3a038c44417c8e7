// Good news: prizes, new people, blessings, fights that were won. Most stand in the upper right corner for a while.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Places.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/item/CFBootyLottoDlg.h"
#include "dialogs/item/CelebrationDlg.h"
#include "dialogs/mercenary/CFCongratulationMaxLevelDlg.h"
#include "dialogs/mercenary/CFNotifyBlessAffectDlg.h"
#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"
#include "dialogs/mercenary/CFNotifyCongratulationDlg.h"
#include "dialogs/mercenary/CFSolAdviceDlg.h"
#include "dialogs/mercenary/CFSolCongratulationDlg.h"
#include "dialogs/starstone/FStarStoneCelebrateMsg.h"

using namespace demo;

// --- Somebody has got something ---

static constexpr ControlPlace kPrize[] = {
    Heading(u"statictext_Title", { 12, 4, 390, 24 }, 40018),
    Things(u"listview_Item", { 14, 34 }),
    Heading(u"statictext_Notice", { 70, 34, 410, 54 }),
    Line(u"statictext_Notice2", { 70, 58, 410, 78 }),
};
// The window ends at 500 + 424 = 924 across and 50 + 92 = 142 down.
DRAWN_LAYOUT(CFNotifyCongratulationDlg, { { 424, 92 }, { 500, 50 } }, kPrize);

// Much like the plain prize window, with a row of buttons below, hence 124 high instead of 92. The
// title has no text number here. The field statictext_nifpos is a single pixel high, from 56 to
// 57, so it can mark a spot but has no room for words.
static constexpr ControlPlace kShopPrize[] = {
    Heading(u"statictext_Title", { 12, 4, 390, 24 }),
    Field(u"statictext_nifpos", { 36, 56, 82, 57 }),
    Things(u"listview_Item", { 14, 34 }),
    Heading(u"statictext_Notice", { 70, 34, 410, 54 }),
    Line(u"statictext_Notice2", { 70, 58, 410, 78 }),
    Push(u"button_ToMsg", { 110, 88, 210, 112 }, 9900),
    Push(u"button_Close", { 216, 88, 316, 112 }, 874),
};
DRAWN_LAYOUT(CFNotifyCongratulationCashDlg, { { 424, 124 }, { 500, 0 } }, kShopPrize);

// The title and the button bring their texts along; colorstatic_text1 has none in this table. The
// button is centred: (110 + 210) / 2 = 160, half of 320.
static constexpr ControlPlace kHighestLevel[] = {
    Heading(u"statictext_title1", { 12, 4, 290, 24 }, 40019),
    Lines(u"colorstatic_text1", { 16, 36, 304, 92 }),
    Push(u"button_ToMsg", { 110, 98, 210, 122 }, 9900),
};
DRAWN_LAYOUT(CFCongratulationMaxLevelDlg, { { 320, 134 }, { 600, 0 } }, kHighestLevel);

// Two blocks, one above the other: the victory with its reward down to 116, then the buff from 124
// with its time and rate. The lines for reward, time and rate have no text number, so their words
// are not fixed here.
static constexpr ControlPlace kServerVictory[] = {
    Heading(u"statictext_title1", { 40, 4, 380, 24 }, 40020),
    Lines(u"colorstatic_text1", { 20, 36, 400, 74 }, 40021),
    Lines(u"colorstatic_fighterreward", { 20, 80, 400, 116 }),
    Heading(u"colorstatic_serverbuff", { 20, 124, 400, 144 }, 40022),
    Lines(u"colorstatic_bufftime", { 20, 146, 400, 164 }),
    Lines(u"colorstatic_exprate", { 20, 168, 400, 186 }),
};
// No place is given, so the default of the window's place applies.
DRAWN_LAYOUT_OF(683, { { 420, 200 } }, kServerVictory);

// --- A rare thing was made: everybody sees it for a moment ---

static constexpr ControlPlace kMasterpiece[] = {
    Things(u"listview_item", { 14, 14 }),
    Heading(u"colorstatic_ItemName", { 72, 16, 412, 36 }, 0, 16),
    Line(u"statictext_explain", { 72, 40, 412, 60 }),
};
DRAWN_LAYOUT(FTalismanCelebrateMsg, { { 424, 74 } }, kMasterpiece);
// Shares its table and size with the window above, so a change to a control's name or place in
// kMasterpiece reaches both dialogs.
DRAWN_LAYOUT(FStarStoneCelebrateMsg, { { 424, 74 } }, kMasterpiece);

// --- The squad ---

static constexpr ControlPlace kNewMercenary[] = {
    Heading(u"statictext_title", { 16, 5, 400, 25 }, 0, 16),
    Picture(u"imagestatic_sol", { 16, 38, 197, 251 }, kNoArt),
    Picture(u"imagestatic_weapontype", { 206, 38, 245, 77 }, kNoArt),
    Lines(u"colorstatic_explain", { 206, 86, 424, 206 }),
    Push(u"button_ok", { 262, 224, 362, 250 }, 31134),
};
// Both pictures are placed with kNoArt, so this table names no image for them. Text and button
// keep to the column right of the large picture, which ends at 197.
DRAWN_LAYOUT(CFSolCongratulationDlg, { { 440, 266 } }, kNewMercenary);

// The two backs cover the same rectangle, 14, 34 to 406, 104, and differ in their art. The notice
// lies 8 inside them at left and right, so it fits either; move all three together.
static constexpr ControlPlace kAdvice[] = {
    Heading(u"statictext_title", { 40, 7, 380, 27 }),
    Picture(u"imagestatic_backnormal", { 14, 34, 406, 104 }),
    Picture(u"imagestatic_backoldsoldier", { 14, 34, 406, 104 }, kFieldArt),
    Lines(u"statictext_notice", { 22, 40, 398, 100 }),
    Heading(u"statictext_reward", { 70, 110, 400, 128 }),
    Things(u"listview_rewarditem", { 16, 112 }),
    Lines(u"statictext_rewardnotice", { 70, 130, 400, 166 }, 0, 13),
};
DRAWN_LAYOUT(CFSolAdviceDlg, { { 420, 174 } }, kAdvice);

// Words start at 72 to leave room for the item at 16. Things is given only a corner, so the item's
// size does not show in this table.
static constexpr ControlPlace kBlessing[] = {
    Heading(u"statictext_Title", { 40, 4, 340, 24 }),
    Things(u"listview_Item", { 16, 38 }),
    Lines(u"statictext_Notice", { 72, 36, 364, 72 }),
    Line(u"statictext_Notice2", { 72, 74, 364, 94 }),
    Push(u"button_AllRevive", { 140, 102, 240, 126 }, 9333),
};
DRAWN_LAYOUT(CFNotifyBlessAffectDlg, { { 380, 138 } }, kBlessing);

// --- Booty: what luck has added ---

static constexpr ControlPlace kLuck[] = {
    Heading(u"statictext_title", { 30, 4, 210, 24 }, 40023),
    Things(u"listview_item", { 97, 38 }),
    Heading(u"statictext_itemname", { 12, 90, 228, 110 }),
    Line(u"statictext_num_1", { 40, 114, 110, 132 }),
    Line(kCaption, { 116, 114, 126, 132 }, 9106), // and what is added
    Line(u"statictext_num_2", { 130, 114, 200, 132 }, 0, 0xFFBEFB48),
    Push(u"button_lotto", { 70, 142, 170, 166 }, 31134),
};
// The two amounts and the sign between them form one row from 40 to 200, centred in the width of
// 240. Mind the last argument: for Line it is a colour, as on the second amount, while for Heading
// and Lines it is a font size, so 0 must hold the text's place before either.
DRAWN_LAYOUT(CFBootyLottoDlg, { { 240, 178 } }, kLuck);
