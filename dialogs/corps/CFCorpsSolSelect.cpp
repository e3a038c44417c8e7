/*
 * Lets the player look through the mercenaries of one corps and asks the server to create the
 * chosen one. SetCorps has to follow the opening, since it hands the kinds to SolGallery, whose
 * pages and choice the rest builds on. Accept reads that choice, checks it and sends it, and
 * leaves the window open. GoBack returns to the choice of the corps, with the same corps selected.
 */
#include "dialogs/corps/CFCorpsSolSelect.h"

#include "dialogs/corps/CFCorpsCreate.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "net/GameRequest.h"
#include "present/cltTutorialManager.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <utility>

const DialogLayout& CFCorpsSolSelect::Layout() const
{
    using D = CFCorpsSolSelect;
    // Each name takes the place of %s in imagestatic_%s, so the first one binds
    // imagestatic_bgImage.
    static constexpr const char16_t* decoration[] = { u"bgImage", u"selectedSolNameBG", u"selectedSolInfoBG",
        u"selectedSolBG", u"solListBG", u"skillBG", u"decoTR", u"decoTL", u"decoBR", u"decoBL", u"border0", u"border1",
        u"border2", u"statBG0", u"statBG1", u"statBG2", u"statBG3", u"statBG4", u"statBG5" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::backdrop>(15380, u"imagestatic_bgImage2", kNoMouse),
        Unnamed<CDUIImageStatic>(10, u"imagestatic_%s", Each{ decoration }, kNoMouse),
        Bind<&D::weapon>(15384, u"imagestatic_selectedSolWeapon", kNoMouse),
        Bind<&D::name>(15381, u"statictext_selectedSolName", kLineCentre, kNoMouse),
        Bind<&D::description>(15382, u"colorstatic_selectedSolInfo"),
        Bind<&D::picture>(15383, u"imagestatic_selectedSol", kNoMouse),
        Unnamed<CDUIStatic>(15379, u"statictext_baseStatText", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(15378, u"statictext_title", kLineCentre, kNoMouse),
        Bind<&D::portraits>(15386, u"imagestatic_sol%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
        Bind<&D::frame>(15385, u"imagestatic_selectedSolBorder", kNoMouse | kHidden),
        Bind<&D::gauges>(15399, u"imagestatic_statGauge%d", From(0), kNoMouse),
        Bind<&D::values>(15406, u"statictext_statValue%d", From(0), kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(15413, u"statictext_statText0", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(15414, u"statictext_statText1", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(15415, u"statictext_statText2", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(15416, u"statictext_statText3", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(15417, u"statictext_statText4", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(15418, u"statictext_statText5", kLineRight, kNoMouse),
        Bind<&D::skills>(15420, u"button_skill%d", From(0), When<EVENT_DUI_BUTTON_MOUSEOVER, &D::NoteSkill>,
            When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideNote>),
        Bind<&D::specialSkills>(15432, u"button_specialskill%d", From(0),
            When<EVENT_DUI_BUTTON_MOUSEOVER, &D::NoteSpecialSkill>, When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideNote>),
        Unnamed<CDUIButton>(15376, u"button_accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(15377, u"button_back", Click<&D::GoBack>),
        PageButton<&D::pager, -1, &D::ShowPage>(15444, u"button_left"),
        PageButton<&D::pager, +1, &D::ShowPage>(15445, u"button_right"),
        Bind<&D::noteFrame>(15448, u"imagestatic_SkillInfoBox", kNoMouse | kHidden),
        Bind<&D::noteText>(15449, u"colorstatic_SkillInfo", kNoMouse | kHidden),
        Bind<&D::noteArea>(15447, u"imagestatic_SkillInfo", kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/CorpsSolSelect.ddf",
        .dialog = u"dialog_Corps_Sol_Select",
        .controls = controls,
        .reopen = Reopen::Closes,
        .away = Away::InFights | Away::OnBattlegrounds }; // it fills the screen, and has no way out
    return layout;
}
REGISTER_DIALOG(CFCorpsSolSelect, CFCorpsSolSelect::kId);

void CFCorpsSolSelect::OnCreate()
{
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    CentreOnScreen();
    // The backdrop is placed relative to the dialog, so the negated position of the dialog moves
    // it to the corner of the screen: a dialog at 320, 180 puts it at -320, -180. This must come
    // after the centring, which sets that position.
    backdrop->SetLocationAndSize(-GetX(), -GetY(), pclClient->GetScreenWidth(), pclClient->GetScreenHeight());
}

// Remembers the corps for GoBack and replaces the kinds of the gallery with those of this corps.
void CFCorpsSolSelect::SetCorps(int32_t newCorps)
{
    corps = newCorps;
    std::vector<int32_t> members;
    pclClient->GetCorpsManager().CollectCorpsKinds(corps, members);
    SetKinds(std::move(members));
}

// Accept refuses by the same test, so a kind that is dark here cannot be requested. Both must
// change together.
bool CFCorpsSolSelect::IsDark(int32_t kind) const { return !pclClient->GetCorpsManager().IsCorpsKind(kind); }

// The base shows what all galleries share; this adds the second row of skill buttons, which the
// base knows nothing of.
void CFCorpsSolSelect::ShowDetails()
{
    SolGallery::ShowDetails();
    ShowSkills(specialSkills, known.special);
}

// Does nothing without an own character or a choice; a kind of 0 or less means that none is
// chosen.
void CFCorpsSolSelect::Accept()
{
    constexpr int32_t notAllowed = 3217, oneWaits = 3218;
    cltCharClient* const self = FindOwnChar();
    const int32_t kind = GetChosen();
    if (!self || kind <= 0)
        return;
    // Only one mercenary may wait at a time. This is tested before the kind, so a player who has
    // one waiting gets 3218 even for a dark kind.
    if (self->GetWaitingCorps().kind > 0)
        return Tell(NotifyText(oneWaits));
    if (!pclClient->GetCorpsManager().IsCorpsKind(kind))
        return Tell(NotifyText(notAllowed));
    Send(GAMEMSG_REQUEST_CORPS_SOL_CREATE, kind);
    // Starts right after the request is sent, without waiting for its answer.
    pclClient->GetTutorial().StartForUserChar(); // the login left it out while this window was open
}

// If the carousel is open already, nothing happens and this window stays. Otherwise the carousel
// opens and turns to the corps that was shown here.
void CFCorpsSolSelect::GoBack()
{
    if (pclClient->GetDialog<CFCorpsCreate>())
        return;
    if (auto* const carousel = pclClient->GetOrOpenDialog<CFCorpsCreate>())
        carousel->SelectCorps(corps);
    // Comes last, because the lines above still read the corps from this dialog. It closes even if
    // no carousel could be opened.
    CloseDialog();
}
