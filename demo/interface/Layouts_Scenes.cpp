// Short scenes: whoever speaks stands large before the darkened village.
#include "demo/interface/ContentsArt.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "demo/interface/VillageArt.h"
#include "dialogs/event/CFLiteCutSceneBaseDlg.h"
#include "dialogs/event/CFSmallLiteCutSceneDlg.h"

using namespace demo;

// Places for a large and a small kind of scene. The large one uses two windows with this same
// placement and no art of their own: one holds the stage picture, the other the speaker and the
// speech. The small one is a strip with a portrait.
static constexpr WindowPlace kOverAll{ { 800, 600 }, {}, &kNoArt, DLG_OPTION_LASTDRAW }; // also the talk that led to it

static constexpr ControlPlace kBehind[] = {
    { .name = u"imagestatic_BG", .place = { 0, 0, 800, 600 }, .art = &kStageArt },
    { .name = u"button_dummy", .place = { 0, 0, 10, 10 } },
};
DRAWN_LAYOUT(CFLiteCutSceneBaseDlg, kOverAll, kBehind);

// The model places and the texts are centred on x 400. statictext_modelBase ends at 420, which
// leaves 20 above the speech panel.
static constexpr ControlPlace kStagePlaces[] = {
    { .name = u"statictext_modelUpper", .place = { 250, 0, 550, 10 } },
    { .name = u"statictext_modelBase", .place = { 290, 0, 510, 420 } },
    { .name = u"imagestatic_speechBG", .place = { 0, 440, 800, 600 }, .art = &kPanelArt },
    { .name = u"statictext_name", .place = { 90, 452, 710, 476 }, .color = kGold, .fontSize = 20 },
    { .name = u"colorstatic_speech", .place = { 90, 484, 710, 558 }, .fontSize = 18 },
    { .name = u"button_next", .place = { 620, 562, 710, 588 }, .text = 28008 },
};
DRAWN_LAYOUT(CFLiteCutSceneCoreDlg, kOverAll, kStagePlaces);

static constexpr ControlPlace kSmall[] = {
    { .name = u"imagestatic_BG", .place = { 0, 0, 560, 86 }, .art = &kFieldArt },
    { .name = u"imagestatic_portrait", .place = { 14, 14, 82, 82 }, .art = &kNoArt },
    { .name = u"statictext_name", .place = { 98, 10, 540, 32 }, .color = kGold, .fontSize = 16 },
    { .name = u"statictext_speech", .place = { 98, 36, 546, 84 }, .fontSize = 15 },
};
// The window has no art, so imagestatic_BG serves as its ground and must keep the same 560 by 86.
DRAWN_LAYOUT(CFSmallLiteCutSceneDlg, { { 560, 86 }, {}, &kNoArt }, kSmall);
