// Those who pay with points.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/VillageArt.h"

using namespace demo;

static constexpr Color kGold = 0xFFE6CC8A, kGrey = 0xFFA8AEBA;

static constexpr ControlPlace Label(std::u16string_view name, int32_t top, int32_t text)
{
    return { .name = name, .place = { 14, top, 130, top + 18 }, .color = kGrey, .fontSize = 13, .text = text };
}

static constexpr ControlPlace kExchange[] = {
    { .name = u"statictext_title", .place = { 10, 4, 240, 24 }, .color = kGold },
    { .name = u"editbox_npcname", .place = { 14, 32, 264, 52 }, .art = &kNoArt, .color = kGold },
    { .name = u"editbox_chat", .place = { 14, 54, 264, 118 } },
    { .name = u"listview_inven", .place = { 220, 126, 264, 170 }, .cell = { 44, 44 } },
    Label(u"statictext_Ridingnametitle", 126, 12986),
    { .name = u"statictext_Ridingname", .place = { 14, 146, 214, 166 } },
    Label(u"statictext_num", 176, 136),
    { .name = u"editbox_exchangenum", .place = { 134, 174, 264, 196 } },
    Label(u"statictext_pointtitle", 202, 12996),
    { .name = u"statictext_Ridingpoint", .place = { 134, 202, 264, 220 }, .color = kGold },
    Label(u"statictext_holdpointtitle", 224, 14026),
    { .name = u"statictext_holdRidingpoint", .place = { 134, 224, 264, 242 }, .color = kGold },
    { .name = u"button_autoinput", .place = { 14, 250, 134, 274 }, .text = 14036 },
    { .name = u"button_exchange", .place = { 144, 250, 264, 274 }, .text = 14046 },
    { .name = u"statictext_iteminven", .place = { 16, 282, 17, 283 } },
};
DRAWN_LAYOUT_OF(471, { { 278, 426 }, { 60, 0 } }, kExchange);
