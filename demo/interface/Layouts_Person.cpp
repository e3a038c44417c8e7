// All about the player's person: what he owns, his points, his titles.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFPointInfoDlg.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"

using namespace demo;

static constexpr Color kGold = 0xFFE6CC8A, kSoft = 0xFFB9BDC8;

static constexpr ControlPlace Tab(std::u16string_view name, int32_t place, int32_t text)
{
    return { .name = name, .place = { 12 + 98 * place, 36, 108 + 98 * place, 60 }, .art = &kTabArt, .text = text };
}

static constexpr ControlPlace kPerson[] = {
    { .name = u"statictext_MainTitle", .place = { 40, 4, 378, 26 }, .color = kGold, .fontSize = 16, .text = 9220 },
    Tab(u"button_NormalInfo", 0, 9221),
    Tab(u"button_PointInfo", 1, 9222),
    Tab(u"button_GradeInfo", 2, 9223),
    Tab(u"button_BuffInfo", 3, 4355),
    { .name = u"imagestatic_pos", .place = { 12, 66, 13, 67 }, .art = &kNoArt },
};
DRAWN_LAYOUT(CFPersonalInfoDlg, { { 418, 500 }, { 40, 120 } }, kPerson);

static constexpr WindowPlace kPage{ { 394, 422 }, {}, &kPanelArt };

static constexpr ControlPlace kAssets[] = {
    { .name = u"statictext_currentmoney_title", .place = { 12, 10, 130, 30 }, .color = kSoft, .text = 9224 },
    { .name = u"statictext_currentmoney", .place = { 140, 10, 378, 30 }, .color = kGold },
    { .name = u"statictext_bankmoney_title", .place = { 12, 32, 130, 52 }, .color = kSoft, .text = 9225 },
    { .name = u"statictext_bankmoney", .place = { 140, 32, 378, 52 }, .color = kGold },
    { .name = u"combobox_Title", .place = { 12, 60, 192, 82 } },
    { .name = u"button_ComboUpdate", .place = { 198, 59, 284, 83 }, .text = 9226 },
    { .name = u"button_titlelist", .place = { 290, 59, 380, 83 }, .text = 9227 },
    { .name = u"statictext_market", .place = { 12, 92, 300, 112 }, .color = kGold, .text = 9228 },
    { .name = u"listbox_sellitem", .place = { 10, 114, 384, 232 } },
    { .name = u"button_bufinfo", .place = { 10, 242, 130, 266 }, .art = &kTabArt, .text = 9229 },
    { .name = u"listbox_uselist", .place = { 10, 270, 384, 412 } },
};
DRAWN_LAYOUT(CFFortuneInfoDlg, kPage, kAssets);

static constexpr ControlPlace kPoints[] = {
    { .name = u"statictext_title", .place = { 12, 10, 300, 30 }, .color = kGold, .text = 9222 },
    { .name = u"statictext_point_title_%d",
        .place = { 16, 40, 200, 62 },
        .step = { 0, 30 },
        .text = 9230,
        .textStep = 1 },
    { .name = u"statictext_PointView_%d", .place = { 210, 40, 320, 62 }, .step = { 0, 30 }, .color = kGold },
    { .name = u"button_help_%d", .place = { 350, 40, 376, 62 }, .step = { 0, 30 }, .text = 9242 },
};
DRAWN_LAYOUT(CFPointInfoDlg, kPage, kPoints);

static constexpr ControlPlace kTitles[] = {
    { .name = u"statictext_MainTitle", .place = { 40, 4, 400, 26 }, .color = kGold, .text = 9243 },
    { .name = u"listbox_titlelist", .place = { 12, 36, 428, 330 } },
    { .name = u"button_apply", .place = { 12, 340, 172, 366 }, .text = 9244 },
};
DRAWN_LAYOUT(CFTitleInfoDlg, { { 440, 378 }, { 470, 160 } }, kTitles);
