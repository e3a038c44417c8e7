/*
 * Lets the player choose one mercenary kind out of those a marble holds, then asks for the marble
 * to be used with that choice. OpenFor stores the marble and hands the kinds to the inherited
 * gallery, which keeps the choice that GetChosen returns. ShowDetails adds to the gallery's own
 * details for that kind. The accept button leads to AskToUse, and only a confirmed question
 * reaches Use, which looks for the marble again before it sends the request.
 */
#include "dialogs/mercenary/CFSolSelectMarble.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFSolSelectMarble::Layout() const
{
    using D = CFSolSelectMarble;
    static constexpr const char16_t* corners[] = { u"TR", u"TL", u"BR", u"BL" };
    // Bind rows tie a control to a member and may route one of its events to a method; Unnamed
    // rows have no member, so the methods below have no pointer to those controls.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17301, u"imagestatic_background", kNoMouse),
        Unnamed<CDUIImageStatic>(17302, u"imagestatic_deco", kNoMouse),
        Unnamed<CDUIImageStatic>(17303, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(17304, u"imagestatic_selectedSolName", kNoMouse),
        Unnamed<CDUIImageStatic>(17305, u"imagestatic_selectedSolInfo", kNoMouse),
        Unnamed<CDUIImageStatic>(17306, u"imagestatic_selectedSolBG", kNoMouse),
        Unnamed<CDUIImageStatic>(17307, u"imagestatic_solList", kNoMouse),
        Unnamed<CDUIImageStatic>(17308, u"imagestatic_skill", kNoMouse),
        Unnamed<CDUIImageStatic>(17309, u"imagestatic_deco%s", Each{ corners }, kNoMouse),
        Unnamed<CDUIImageStatic>(17313, u"imagestatic_border%d", Numbers{ 0, 3 }, kNoMouse),
        Unnamed<CDUIImageStatic>(17335, u"imagestatic_statBG%d", Numbers{ 0, kStats }, kNoMouse),
        Unnamed<CDUIStatic>(17299, u"statictext_title", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(17300, u"statictext_baseStatText", kLineCentre, kNoMouse),
        Bind<&D::picture>(17319, u"imagestatic_selectedSol", kNoMouse),
        Bind<&D::weapon>(17320, u"imagestatic_selectedSolWeapon", kNoMouse),
        Bind<&D::name>(17316, u"statictext_selectedSolName", kLineCentre, kNoMouse),
        Bind<&D::description>(17317, u"colorstatic_selectedSolInfo", kNoMouse),
        Bind<&D::byQuest>(17318, u"colorstatic_questemploy", InterfaceText(6849), kNoMouse, kHidden),
        Bind<&D::portraits>(17322, u"imagestatic_sol%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
        Bind<&D::frame>(17321, u"imagestatic_selectedSolBorder", kNoMouse | kHidden),
        Bind<&D::gauges>(17342, u"imagestatic_statGauge%d", From(0), kNoMouse),
        Bind<&D::values>(17349, u"statictext_statValue%d", From(0), kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(17356, u"statictext_statText%d", Numbers{ 0, kStats }, kLineRight, kNoMouse),
        Bind<&D::skills>(17363, u"button_skill%d", From(0), When<EVENT_DUI_BUTTON_MOUSEOVER, &D::NoteSkill>,
            When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideNote>),
        Bind<&D::accept>(17297, u"button_accept", Click<&D::AskToUse>),
        Bind<&D::leave>(17298, u"button_close", Click<&D::CloseDialog>),
        PageButton<&D::pager, -1, &D::ShowPage>(17375, u"button_left"),
        PageButton<&D::pager, +1, &D::ShowPage>(17376, u"button_right"),
        On<&D::CloseDialog>(kCloseButton),
        Bind<&D::noteFrame>(17379, u"imagestatic_SkillInfoBox", kNoMouse | kHidden),
        Bind<&D::noteText>(17380, u"colorstatic_SkillInfo", kNoMouse | kHidden),
        Bind<&D::noteArea>(17378, u"imagestatic_SkillInfo", kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FSolSelectMarbleDlg/DLG_FSolSelectMarbleDlg.ddf",
        .dialog = u"dialog_solselectmarble",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .holds = Holds::Things };
    return layout;
}
REGISTER_DIALOG(CFSolSelectMarble, CFSolSelectMarble::kId);

void CFSolSelectMarble::OnCreate() { SetOptionFlag(DLG_OPTION_TOPDRAW, true); }

// The marble is stored before the gallery gets its kinds, so it is already known when a choice can
// be made.
void CFSolSelectMarble::OpenFor(int32_t newMarble, std::span<const int32_t> inside)
{
    marble = newMarble;
    std::vector<int32_t> found;
    // Entries of zero or below are not kinds and are dropped, with the order kept: 71, 0, 1901
    // becomes 71, 1901. The copy is needed because the span only views the caller's data.
    std::ranges::copy_if(inside, std::back_inserter(found), [](int32_t kind) { return kind > 0; });
    SetKinds(std::move(found));
}

void CFSolSelectMarble::ShowDetails()
{
    // Who otherwise joins for a quest alone.
    static constexpr int32_t questKinds[] = { 71, 78, 83, 88, 126, 134, 138, 142, 146, 150, 154, 158, 162, 166, 170,
        174, 196, 1901, 1907, 1913, 1955, 1969, 1976, 1990, 3501, 3580 };
    // The base version goes first, so that the joined skill row and the quest line are set after
    // its own work and not overwritten by it.
    SolGallery::ShowDetails();
    known.plain.insert(known.plain.end(), known.special.begin(), known.special.end()); // one row for all
    known.special.clear();
    // unique drops only neighbours that are equal, so the list must be sorted first: plain 5, 9
    // and special 5, 7 join to 5, 9, 5, 7, sort to 5, 5, 7, 9 and end as 5, 7, 9.
    std::ranges::sort(known.plain);
    const auto twice = std::ranges::unique(known.plain); // taught by books of both kinds
    known.plain.erase(twice.begin(), twice.end());
    ShowSkills(skills, known.plain);
    // The binary search needs questKinds in ascending order, so a new kind must be inserted at its
    // place and not appended. The line is set on each call, which also hides it again for a kind
    // not in the table.
    byQuest->SetVisible(std::ranges::binary_search(questKinds, GetChosen()));
}

void CFSolSelectMarble::AskToUse()
{
    constexpr int32_t title = 1511, question = 1510;
    const int32_t kind = GetChosen();
    const char16_t* const who = FindKindName(kind);
    // Without a chosen kind there is nothing to ask about, and the button does nothing.
    if (kind <= 0)
        return;
    // The text has two places for the same name. The answer uses the kind captured here, so a
    // choice changed while the question is open does not alter what was confirmed.
    Ask(MessageBoxText(title), MessageBoxText(question).With(u"selectsolname1", who, u"selectsolname2", who).c_str(),
        [this, kind] { Use(kind); });
}

void CFSolSelectMarble::Use(int32_t kind)
{
    constexpr int32_t inBattle = 121, gone = 215;
    const cltCharClient* const self = FindOwnChar();
    // The bag is searched now and not when the dialog opens, because the marble may have gone by
    // the time the player confirms.
    const PickedItem found = BagSearch::Find(marble);
    const bool fights = self && self->IsInBattle();
    // Either obstacle ends the dialog with one message; if both hold, the battle text wins.
    if (fights || !found)
    {
        Tell(NotifyText(fights ? inBattle : gone));
        return CloseDialog();
    }
    UseItemRecord use = MakeUse(found);
    // MakeUse describes the item alone, so the chosen kind has to be added before sending.
    use.choice = kind;
    Send(GAMEMSG_REQUEST_USEITEM, use);
}
