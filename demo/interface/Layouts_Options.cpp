// The options with their pages.
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/MenuArt.h"
#include "demo/interface/Palette.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/menu/ConfigPages.h"

using namespace demo;

// Lays out the options window and its four pages for graphics, sound, system and master. The
// window holds the tabs and the closing buttons, and the pages share one size that fits the space
// between them. Helpers place titles, labels, tick boxes and the parts of a slider, so that a row
// is mostly given by its height on the page. statictext_child is a single point at 12, 66: a page
// of 436 by 396 put there ends at 448, 462, level with the right edge of the buttons and 6 above
// the playing time.
static constexpr ControlPlace kOptions[] = {
    { .name = u"statictext_title", .place = { 14, 4, 300, 26 }, .color = kGold, .text = 4139 },
    { u"statictext_child", { 12, 66, 13, 67 }, {}, &kNoArt },
    { .name = u"button_tab_graphic", .place = { 12, 36, 108, 60 }, .art = &kTabArt, .text = 9100 },
    { .name = u"button_tab_sound", .place = { 110, 36, 206, 60 }, .art = &kTabArt, .text = 9101 },
    { .name = u"button_tab_system", .place = { 208, 36, 304, 60 }, .art = &kTabArt, .text = 9102 },
    { .name = u"button_tab_master", .place = { 306, 36, 402, 60 }, .art = &kTabArt, .text = 9103 },
    { .name = u"statictext_playtime", .place = { 12, 468, 448, 488 }, .color = kDimText, .fontSize = 13 },
    { .name = u"button_default", .place = { 12, 494, 132, 520 }, .text = 9104 },
    { .name = u"button_ok", .place = { 228, 494, 334, 520 }, .text = 22 },
    { .name = u"button_cancel", .place = { 342, 494, 448, 520 }, .text = 24 },
};
DRAWN_LAYOUT(CFConfigDlg, { { 460, 532 } }, kOptions);

// Shared by the four pages. A larger size would run over the playing time at 468 unless kOptions
// is changed with it.
static constexpr WindowPlace kPage{ { 436, 396 }, {}, &kPanelArt };

static constexpr ControlPlace Title(std::u16string_view name, int32_t y, int32_t text)
{
    return { .name = name, .place = { 12, y, 300, y + 20 }, .color = kGold, .text = text };
}
// At x 16 a label ends at 126, which leaves 4 before the slider's first button at 130.
static constexpr ControlPlace Label(std::u16string_view name, int32_t x, int32_t y, int32_t text)
{
    return { .name = name, .place = { x, y, x + 110, y + 22 }, .color = kDimText, .text = text };
}
static constexpr ControlPlace Tick(std::u16string_view name, int32_t column, int32_t y, int32_t text)
{
    // Column 0 spans 16 to 216 and column 1 spans 222 to 422, within the page's 436. A third
    // column would not fit.
    const int32_t x = 16 + 206 * column;
    return { .name = name, .place = { x, y, x + 200, y + 18 }, .text = text };
}
// The line's four parts stand beside its label.
static constexpr ControlPlace DownButton(std::u16string_view name, int32_t y)
{
    // The four parts of a slider must be given the same y, since each works out its own height
    // from it. From left to right they take 130 to 152, 154 to 396 and 398 to 420, with the thumb
    // on the track.
    return { .name = name, .place = { 130, y, 152, y + 22 }, .text = 9105 };
}
static constexpr ControlPlace UpButton(std::u16string_view name, int32_t y)
{
    return { .name = name, .place = { 398, y, 420, y + 22 }, .text = 9106 };
}
static constexpr ControlPlace Track(std::u16string_view name, int32_t y)
{
    // Only 16 high against the buttons' 22, so 3 is added at the top to centre it.
    return { .name = name, .place = { 154, y + 3, 396, y + 19 }, .art = &kFieldArt };
}
static constexpr ControlPlace Thumb(std::u16string_view name, int32_t y)
{
    // The thumb starts 2 inside the track and is 40 wide, so 202 of the track's 242 stay free for
    // it to move in. At 20 high it stands out over the track by 2 above and below.
    return { .name = name, .place = { 156, y + 1, 196, y + 21 }, .art = &kSelectArt, .fontSize = 13 };
}

static constexpr ControlPlace Level(std::u16string_view name, int32_t place, int32_t text)
{
    // Five levels fit on the line: place 4 spans 344 to 424.
    const int32_t x = 16 + 82 * place;
    return { .name = name, .place = { x, 32, x + 80, 50 }, .text = text };
}

// Tick rows are 22 apart and the sliders 28, at 302, 330 and 358. The last slider ends at 380, so
// another would not fit into the page's 396.
static constexpr ControlPlace kGraphicPage[] = {
    Title(u"statictext_graphicgrade", 8, 9110),
    Level(u"radiobutton_graphicleast", 0, 9111),
    Level(u"radiobutton_graphiclow", 1, 9112),
    Level(u"radiobutton_graphicbasic", 2, 9113),
    Level(u"radiobutton_graphichigh", 3, 9114),
    Level(u"radiobutton_graphichighest", 4, 9115),
    Title(u"statictext_display", 58, 9116),
    Label(u"statictext_resolution", 16, 80, 9117),
    { u"combobox_resolution", { 92, 80, 214, 102 } },
    Label(u"statictext_fps", 226, 80, 9118),
    { u"combobox_fps", { 336, 80, 420, 102 } },
    Tick(u"checkbox_fullscreen", 0, 108, 9119),
    Tick(u"checkbox_fpsgraphicmode", 1, 108, 9120),
    Title(u"statictext_option", 134, 9121),
    Tick(u"checkbox_shadow_detail", 0, 156, 9122),
    Tick(u"checkbox_shadow_soft", 1, 156, 9123),
    Tick(u"checkbox_bloom", 0, 178, 9124),
    Tick(u"checkbox_fog", 1, 178, 9125),
    Tick(u"checkbox_waterreflect", 0, 200, 9126),
    Tick(u"checkbox_particle", 1, 200, 9127),
    Tick(u"checkbox_decoration", 0, 222, 9128),
    Tick(u"checkbox_rowtexture", 1, 222, 9129),
    Tick(u"checkbox_simplecharmodel", 0, 244, 9130),
    Tick(u"checkbox_backgroundloading", 1, 244, 9131),
    Label(u"statictext_fcrendering", 16, 270, 9132),
    { u"combobox_fcrendering", { 122, 270, 214, 292 } },
    Label(u"statictext_bcrendering", 226, 270, 9133),
    { u"combobox_bcrendering", { 336, 270, 420, 292 } },
    Label(u"statictext_maxviewport", 16, 302, 9134),
    Track(u"imagestatic_viewport", 302),
    Thumb(u"statictext_viewport_thumb", 302),
    DownButton(u"button_viewport_down", 302),
    UpButton(u"button_viewport_up", 302),
    Label(u"statictext_brightness", 16, 330, 9135),
    Track(u"imagestatic_brightness", 330),
    Thumb(u"statictext_brightness_thumb", 330),
    DownButton(u"button_brightness_down", 330),
    UpButton(u"button_brightness_up", 330),
    Label(u"statictext_contrast", 16, 358, 9136),
    Track(u"imagestatic_contrast", 358),
    Thumb(u"statictext_contrast_thumb", 358),
    DownButton(u"button_contrast_down", 358),
    UpButton(u"button_contrast_up", 358),
};
DRAWN_LAYOUT(CFGraphicDlg, kPage, kGraphicPage);

// The two volume sliders have no label of their own; the tick box 24 above each serves as its
// heading. The title uses the same text as the sound tab.
static constexpr ControlPlace kSoundPage[] = {
    Title(u"statictext_playback", 8, 9101),
    Tick(u"checkbox_bgm", 0, 32, 9140),
    Track(u"imagestatic_bgm", 56),
    Thumb(u"statictext_bgm_thumb", 56),
    DownButton(u"button_bgm_down", 56),
    UpButton(u"button_bgm_up", 56),
    Tick(u"checkbox_effect", 0, 92, 9141),
    Track(u"imagestatic_effect", 116),
    Thumb(u"statictext_effect_thumb", 116),
    DownButton(u"button_effect_down", 116),
    UpButton(u"button_effect_up", 116),
    Tick(u"checkbox_guildchat", 0, 152, 9142),
    Label(u"statictext_speakertype", 16, 182, 9143),
    { u"combobox_speakertype", { 130, 182, 330, 204 } },
};
DRAWN_LAYOUT(CFSoundDlg, kPage, kSoundPage);

// The numbers in the option names do not follow the order on the page: 15, 14 and 8 come after 3.
// The texts do follow it, 9151 to 9156, so a text cannot be worked out from an option's number.
// The title above the greeting goes by kCaption.
static constexpr ControlPlace kSystemPage[] = {
    Title(u"statictext_interface", 8, 9150),
    Tick(u"checkbox_option1", 0, 30, 9151),
    Tick(u"checkbox_option2", 1, 30, 9152),
    Tick(u"checkbox_option3", 0, 52, 9153),
    Tick(u"checkbox_option15", 1, 52, 9154),
    Tick(u"checkbox_option14", 0, 74, 9155),
    Tick(u"checkbox_option8", 1, 74, 9156),
    Title(u"statictext_privacy", 100, 9157),
    Tick(u"checkbox_option9", 0, 122, 9158),
    Tick(u"checkbox_option10", 1, 122, 9159),
    Tick(u"checkbox_option11", 0, 144, 9160),
    Tick(u"checkbox_option12", 1, 144, 9161),
    Tick(u"checkbox_showEquipToOther", 0, 166, 9162),
    Tick(u"checkbox_option18", 1, 166, 9163),
    Title(u"statictext_misc", 192, 9164),
    Tick(u"checkbox_option16", 0, 214, 9165),
    Tick(u"checkbox_option17", 1, 214, 9166),
    Tick(u"checkbox_AutoBattleUseQuickSlot", 0, 236, 9167),
    Tick(u"checkbox_battleeffect", 1, 236, 9168),
    Title(kCaption, 266, 9169),
    { u"editbox_greeting", { 16, 290, 330, 314 } },
    { .name = u"button_greeting", .place = { 338, 290, 420, 314 }, .text = 9170 },
    Title(u"statictext_secondpass", 326, 79216),
    { .name = u"button_secondpass", .place = { 16, 350, 130, 374 }, .text = 79217 },
};
DRAWN_LAYOUT(CFSystemDlg, kPage, kSystemPage);

// The tick boxes are written out because Tick only knows columns at 16 and 222, while these stand
// at 260 beside the help text. They are 22 apart, from 10 to 208. Row texture, particle,
// decoration and the fps controls have the same names as on the graphics page, so a lookup by name
// has to be made within one page.
static constexpr ControlPlace kMasterPage[] = {
    { u"statictext_masterhelp", { 12, 10, 250, 270 }, {}, &kNoArt },
    { .name = u"checkbox_showvillageinfo", .place = { 260, 10, 430, 28 }, .text = 9180 },
    { .name = u"checkbox_view_charunique", .place = { 260, 32, 430, 50 }, .text = 9181 },
    { .name = u"checkbox_useautofps", .place = { 260, 54, 430, 72 }, .text = 9120 },
    { .name = u"checkbox_rowtexture", .place = { 260, 76, 430, 94 }, .text = 9129 },
    { .name = u"checkbox_particle", .place = { 260, 98, 430, 116 }, .text = 9127 },
    { .name = u"checkbox_decoration", .place = { 260, 120, 430, 138 }, .text = 9128 },
    { .name = u"checkbox_CameraRotation", .place = { 260, 142, 430, 160 }, .text = 79066 },
    { .name = u"checkbox_showsky", .place = { 260, 164, 430, 182 }, .text = 79076 },
    { .name = u"checkbox_automove", .place = { 260, 186, 430, 204 }, .text = 79086 },
    { .name = u"checkbox_usecharthread", .place = { 260, 208, 430, 226 }, .text = 9131 },
    Label(u"statictext_fps", 16, 290, 9118),
    { u"combobox_fps", { 130, 290, 230, 312 } },
    { .name = u"button_load", .place = { 260, 290, 420, 314 }, .text = 9182 },
};
DRAWN_LAYOUT(CFConfigMasterDlg, kPage, kMasterPage);
