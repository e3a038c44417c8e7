// The item shop.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/ItemArt.h"
#include "demo/interface/Palette.h"
#include "demo/interface/ShopArt.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/trade/CFItemShopDlg.h"

using namespace demo;

// The size of a picture of goods. Only the Picture helper takes it from here: the windows that
// show a single item repeat it in numbers, such as 14 to 147 and 34 to 132, and the new goods run
// from 25 to 158. A new size has to be carried into those places too.
static constexpr Size kPicture = { 133, 98 };
// The steps between goods, across and down. Four columns start at 0, 146, 292 and 438, and the
// last picture ends at 571 in a list 580 wide. The buttons of the second row end at 184 + 198 =
// 382, within its height of 400, so there is no room for a third row.
static constexpr int32_t kAcross = 146, kDown = 198;

// Keeps a name in the layout without giving it a place or a picture. It is for controls that the
// window's list still names but that have no use here. Deleting such a line is not the same thing,
// because the name would then be absent from the list.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }

// Small text for labels, grey unless the caller gives another colour, as the title of the new
// goods does with kGold.
static constexpr ControlPlace Text(std::u16string_view name, Rect place, int32_t text, Color color = kGrey)
{
    return { .name = name, .place = place, .color = color, .fontSize = 13, .text = text };
}

// One of the goods in its place; all stand alike.
static constexpr ControlPlace Goods(std::u16string_view name, Rect place, Color color = 0xFFE8E4D8)
{
    // Designated initialisers must follow the order in which the members are declared, so a new
    // one can't be put just anywhere. The sixth item stands in column 1 of row 1, which moves it
    // by 146 across and 198 down: a name at { 0, 122 } comes to { 146, 320 }.
    return { .name = name,
        .place = place,
        .step = { kAcross, 0 },
        .color = color,
        .fontSize = 13,
        .perRow = 4,
        .rowStep = { 0, kDown } };
}
// Starts from Goods so that the picture keeps the common steps, then replaces only the art. The
// caller gives just the corner, and the size comes from kPicture.
static constexpr ControlPlace Picture(std::u16string_view name, Point corner)
{
    ControlPlace place = Goods(name, { corner.x, corner.y, corner.x + kPicture.width, corner.y + kPicture.height });
    place.art = &kNoArt;
    return place;
}
// A mark of 40 by 55 laid over the picture of the goods. Its corner { 4, 22 } is 4 to the right of
// the picture's own, and the new goods in kShop keep the same offset with 29 against 25.
static constexpr ControlPlace Ribbon(std::u16string_view name, Point corner)
{
    ControlPlace place = Goods(name, { corner.x, corner.y, corner.x + 40, corner.y + 55 });
    place.art = &kNoArt;
    return place;
}
// Sets the text on a finished Goods entry. The number is the same for every item in the grid,
// since no step for the text is given.
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    ControlPlace button = Goods(name, place);
    button.text = text;
    return button;
}

// The second heading starts at 292, which is two steps of 146, so it stands over the third column
// and the first heading over the first two. Each line below describes the first item only; the
// grid in Goods supplies the others. Names, prices and pictures have no content here and must be
// filled in for each item.
static constexpr ControlPlace kGoods[] = {
    { .name = u"statictext_recommenditem", .place = { 0, 0, 200, 18 }, .color = kGold, .text = 13036 },
    { .name = u"statictext_popularitem", .place = { 292, 0, 492, 18 }, .color = kGold, .text = 13046 },
    Picture(u"imagestatic_itemimg%d", { 0, 22 }),
    Ribbon(u"imagestatic_itemtype%d", { 4, 22 }),
    Goods(u"colorstatic_itemname%d", { 0, 122, 133, 140 }),
    Goods(u"statictext_itemmoney%d", { 0, 140, 133, 158 }, kGold),
    { .name = u"statictext_itempoint%d", .place = { 0, 0, 1, 1 }, .art = &kNoArt },
    Button(u"button_itempresent%d", { 0, 162, 62, 184 }, 13056),
    Button(u"button_itembuy%d", { 66, 162, 133, 184 }, 135),
};
DRAWN_LAYOUT(CFItemShopListDlg, { { 580, 400 }, {}, &kNoArt }, kGoods);

// From imagestatic_pos at { 190, 124 } there is room for the list of 580 by 400: it would end at
// 770 and 524, above the search row at 533. Two new goods fit on the left with a step of 166, the
// second ending at 363 + 166 = 529. Tab texts rise by 10, not by 1, so the second tab takes 13076.
static constexpr ControlPlace kShop[] = {
    { .name = u"imagestatic_title", .place = { 10, 4, 11, 5 }, .art = &kNoArt },
    { .name = u"statictext_myinfotitle", .place = { 40, 4, 700, 24 }, .color = kGold, .text = 13006 },
    { .name = u"statictext_mallmsg%d",
        .place = { 14, 34, 760, 52 },
        .step = { 0, 18 },
        .color = 0xFFBFD6F2,
        .fontSize = 13 },
    { .name = u"button_tab%d",
        .place = { 14, 92, 105, 116 },
        .step = { 93, 0 },
        .art = &kTabArt,
        .fontSize = 13,
        .text = 13066,
        .textStep = 10 },
    { .name = u"imagestatic_pos", .place = { 190, 124, 191, 125 }, .art = &kNoArt },
    Text(u"statictext_textmoney", { 14, 124, 170, 142 }, 13016),
    { .name = u"statictext_mymoney", .place = { 14, 142, 170, 164 }, .color = kGold, .fontSize = 16 },
    Text(u"statictext_textnewitemtitle", { 14, 180, 170, 198 }, 13026, kGold),
    { .name = u"imagestatic_newitemimg%d", .place = { 25, 202, 158, 300 }, .step = { 0, 166 }, .art = &kNoArt },
    { .name = u"imagestatic_itemtype%d", .place = { 29, 202, 69, 257 }, .step = { 0, 166 }, .art = &kNoArt },
    { .name = u"colorstatic_newitemname%d", .place = { 14, 302, 170, 320 }, .step = { 0, 166 }, .fontSize = 13 },
    { .name = u"statictext_newitemmoney%d",
        .place = { 14, 320, 170, 338 },
        .step = { 0, 166 },
        .color = kGold,
        .fontSize = 13 },
    Nowhere(u"statictext_newitempoint%d"),
    { .name = u"button_newitempresent%d",
        .place = { 25, 341, 87, 363 },
        .step = { 0, 166 },
        .fontSize = 13,
        .text = 13056 },
    { .name = u"button_newitembuy%d", .place = { 91, 341, 158, 363 }, .step = { 0, 166 }, .fontSize = 13, .text = 135 },
    { .name = u"editbox_search", .place = { 190, 534, 360, 556 } },
    { .name = u"button_search", .place = { 366, 533, 436, 557 }, .fontSize = 13, .text = 9527 },
    { .name = u"button_prev", .place = { 610, 533, 642, 557 }, .text = 9542 },
    { .name = u"statictext_page", .place = { 646, 533, 726, 557 } },
    { .name = u"button_next", .place = { 730, 533, 762, 557 }, .text = 9543 },
    Nowhere(u"button_addtulcoin"), // there is no page that sells crystals
    Nowhere(u"button_setpass"),
    { .name = u"button_exit", .place = { 0, 0, 1, 1 }, .art = &kNoArt }, // the window has its cross
};
DRAWN_LAYOUT(CFItemShopDlg, { { 776, 568 }, { 40, 50 } }, kShop);

// --- One of the goods ------------------------------------------------------------------------------------------------

static constexpr ControlPlace kDetail[] = {
    { .name = kCaption, .place = { 12, 4, 350, 24 }, .color = kGold, .text = 79215 },
    { .name = u"imagestatic_itemimg", .place = { 14, 34, 147, 132 }, .art = &kNoArt },
    { .name = u"colorstatic_itemname", .place = { 158, 36, 380, 56 }, .color = kGold },
    { .name = u"statictext_itemprice", .place = { 158, 58, 380, 76 }, .fontSize = 13 },
    { .name = u"colorstatic_itemexplain", .place = { 158, 82, 380, 170 }, .fontSize = 13, .format = DT_WORDBREAK },
    { .name = u"button_present", .place = { 14, 140, 78, 164 }, .fontSize = 13, .text = 13056 },
    { .name = u"button_buy", .place = { 83, 140, 147, 164 }, .fontSize = 13, .text = 135 },
    Nowhere(u"button_preview"),
    Nowhere(u"button_cancel"),
};
// The two buttons together are as wide as the picture above them, from 14 to 147. The explanation
// asks for DT_WORDBREAK so that a long text wraps within its 222 pixels instead of running on in
// one line.
DRAWN_LAYOUT_OF(522, { { 394, 182 }, { 230, 220 } }, kDetail);

// The right half of a line of figures, whose left half comes from Label. The text has no number
// because the amount is known only while the window is open. It starts at 260, two after the label
// ends.
static constexpr ControlPlace Value(std::u16string_view name, int32_t y, Color color = 0xFFE8E4D8)
{
    return { .name = name, .place = { 260, y, 364, y + 20 }, .color = color };
}
// Must be given the same y as the Value beside it, since nothing else ties the two halves of a
// line together.
static constexpr ControlPlace Label(std::u16string_view name, int32_t y, int32_t text)
{
    return Text(name, { 158, y, 258, y + 20 }, text);
}

// The amount is chosen in a box of 22, set one higher than its label of 20 so that their middles
// meet at y 92. The lines below it run from the sum to the purse and then to what is left.
static constexpr ControlPlace kBuying[] = {
    { .name = u"statictext_title", .place = { 12, 4, 330, 24 }, .color = kGold, .text = 135 },
    { .name = u"imagestatic_itemimg", .place = { 14, 34, 147, 132 }, .art = &kNoArt },
    { .name = u"statictext_itemname", .place = { 158, 34, 364, 54 }, .color = kGold },
    Label(u"statictext_textitemmoney", 58, 13146),
    Value(u"statictext_itemmoney", 58),
    Label(u"statictext_textitemnum", 82, 13156),
    { .name = u"combobox_itemnum", .place = { 304, 81, 364, 103 }, .fontSize = 13 },
    Label(u"statictext_textbuymoney", 108, 13166),
    Value(u"statictext_buymoney", 108, kGold),
    Label(u"statictext_textmytulcoin", 130, 13016),
    Value(u"statictext_mytulcoin", 130),
    Label(u"statictext_textaftermoney", 152, 13176),
    Value(u"statictext_aftermoney", 152),
    Nowhere(u"statictext_NONAME%d"),
    Nowhere(u"radiobutton_buytcoin"), // there is no second purse to choose
    Nowhere(u"button_addtcoin"),
    { .name = u"button_buy", .place = { 158, 184, 258, 208 }, .text = 13226 },
    { .name = u"button_cancel", .place = { 264, 184, 364, 208 }, .text = 24 },
};
DRAWN_LAYOUT_OF(520, { { 378, 222 }, { 240, 200 } }, kBuying);

// The lines down to y 152 match kBuying and should be changed with it. The giver and the receiver
// come below them, which moves the buttons from 184 to 268 and the lower edge from 222 to 306, 84
// in both cases. The two boxes for the receiver are 22 high and start one above their labels.
static constexpr ControlPlace kGiving[] = {
    { .name = u"statictext_title", .place = { 12, 4, 330, 24 }, .color = kGold, .text = 13216 },
    { .name = u"imagestatic_itemimg", .place = { 14, 34, 147, 132 }, .art = &kNoArt },
    { .name = u"statictext_itemname", .place = { 158, 34, 364, 54 }, .color = kGold },
    Label(u"statictext_textitemmoney", 58, 13146),
    Value(u"statictext_itemmoney", 58),
    Label(u"statictext_textitemnum", 82, 13156),
    { .name = u"combobox_itemnum", .place = { 304, 81, 364, 103 }, .fontSize = 13 },
    Label(u"statictext_textbuymoney", 108, 13166),
    Value(u"statictext_buymoney", 108, kGold),
    Label(u"statictext_textmytulcoin", 130, 13016),
    Value(u"statictext_mytulcoin", 130),
    Label(u"statictext_textaftermoney", 152, 13176),
    Value(u"statictext_aftermoney", 152),
    Text(u"statictext_textsendpserson", { 14, 184, 150, 204 }, 13186),
    { .name = u"statictext_sendperson", .place = { 158, 184, 364, 204 } },
    Text(u"statictext_textreceiveid", { 14, 210, 150, 230 }, 13196),
    { .name = u"editbox_receiveid", .place = { 158, 209, 364, 231 } },
    Text(u"statictext_textreceivecharname", { 14, 236, 150, 256 }, 13206),
    { .name = u"editbox_receivecharname", .place = { 158, 235, 364, 257 } },
    Nowhere(u"statictext_NONAME%d"),
    Nowhere(u"statictext_textwhomember"), // all are members of one house
    Nowhere(u"radiobutton_braxel"),
    Nowhere(u"radiobutton_tulvane"),
    Nowhere(u"radiobutton_buytcoin"),
    Nowhere(u"button_addtcoin"),
    { .name = u"button_present", .place = { 158, 268, 258, 292 }, .text = 13226 },
    { .name = u"button_cancel", .place = { 264, 268, 364, 292 }, .text = 24 },
};
DRAWN_LAYOUT_OF(521, { { 378, 306 }, { 240, 170 } }, kGiving);

// The four lines with a place have no text number, so the question, the goods, the sum and the way
// of paying must all be written in before the window is of use. Both buttons keep 44 from the
// sides.
static constexpr ControlPlace kLastQuestion[] = {
    { .name = u"statictext_textbuy", .place = { 40, 4, 260, 24 }, .color = kGold },
    { .name = u"statictext_itemname", .place = { 10, 36, 290, 56 } },
    { .name = u"statictext_buymoney", .place = { 10, 58, 290, 78 }, .color = kGold },
    { .name = u"statictext_buymode", .place = { 10, 80, 290, 98 }, .color = kGrey, .fontSize = 13 },
    Nowhere(u"statictext_textmessage"),
    { .name = u"button_buy", .place = { 44, 106, 144, 130 }, .text = 22 },
    { .name = u"button_cancel", .place = { 156, 106, 256, 130 }, .text = 24 },
};
DRAWN_LAYOUT_OF(523, { { 300, 144 }, { 280, 260 } }, kLastQuestion);

// --- Its password ----------------------------------------------------------------------------------------------------

static constexpr ControlPlace kPassword[] = {
    { .name = u"statictext_texttitle", .place = { 12, 4, 230, 24 }, .color = kGold, .text = 79232 },
    { .name = u"radiobutton_setpass", .place = { 20, 60, 120, 78 }, .text = 79234 },
    { .name = u"radiobutton_cancelpass", .place = { 140, 60, 250, 78 }, .text = 79235 },
    Text(u"statictext_textsetup", { 14, 36, 250, 54 }, 79233),
    { .name = u"button_setpassappl", .place = { 80, 84, 190, 108 }, .text = 13226 },
    Text(u"statictext_compulsionpasscancel", { 14, 120, 250, 138 }, 79236),
    { .name = u"button_compulsionapplpass", .place = { 80, 142, 190, 166 }, .text = 79237 },
    { .name = u"button_ok", .place = { 80, 184, 190, 208 }, .text = 22 },
};
// The list holds two separate requests, each with its own button: the choice of setting or
// cancelling ends at y 108, and the other begins at 120. The last button belongs to neither.
DRAWN_LAYOUT_OF(518, { { 270, 220 }, { 280, 200 } }, kPassword);

// Keys stand four to a row and are 51 wide with a step of 52. With ten keys the third row holds
// two, the second ending at 117, and button_backspace fills the rest of that row from 119 to 221.
// An eleventh key would start at 118 and lie under it.
static constexpr ControlPlace kNumberPad[] = {
    { .name = u"statictext_texttitle", .place = { 12, 4, 200, 24 }, .color = kGold, .text = 79232 },
    Text(u"statictext_textinput", { 14, 34, 221, 52 }, 79238),
    { .name = u"button_input", .place = { 14, 54, 221, 78 }, .art = &kFieldButtonArt },
    Text(u"statictext_textreinput", { 14, 82, 221, 100 }, 79239),
    { .name = u"button_reinput", .place = { 14, 102, 221, 126 }, .art = &kFieldButtonArt },
    { .name = u"button_no%d",
        .place = { 14, 138, 65, 189 },
        .step = { 52, 0 },
        .art = &kNoArt,
        .perRow = 4,
        .rowStep = { 0, 54 } },
    { .name = u"button_backspace", .place = { 119, 247, 221, 296 }, .text = 17892 },
    { .name = u"button_ok", .place = { 62, 318, 172, 342 }, .text = 22 },
};
// The keys carry kNoArt, so the window's own kNumberPadArt is the only picture behind them. Their
// places and steps must therefore agree with that picture, and neither can be changed alone.
DRAWN_LAYOUT_OF(519, { { 235, 365 }, { 560, 130 }, &kNumberPadArt }, kNumberPad);
