#include "dialogs/corps/CFCorpsSolSelect.h"

#include "base/CDeltavalue.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/world/cltCorpsManager.h"
#include "net/GameMsg.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFCorpsSolSelect::Layout() const
{
    using D = CFCorpsSolSelect;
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
        Unnamed<CDUIStatic>(15413, u"statictext_statText0", kNoMouse),
        Unnamed<CDUIStatic>(15414, u"statictext_statText1", kNoMouse),
        Unnamed<CDUIStatic>(15415, u"statictext_statText2", kNoMouse),
        Unnamed<CDUIStatic>(15416, u"statictext_statText3", kNoMouse),
        Unnamed<CDUIStatic>(15417, u"statictext_statText4", kNoMouse),
        Unnamed<CDUIStatic>(15418, u"statictext_statText5", kNoMouse),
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
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolSelect, CFCorpsSolSelect::kId);

void CFCorpsSolSelect::OnCreate()
{
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    CentreOnScreen();
    backdrop->SetLocationAndSize(-GetX(), -GetY(), pclClient->GetScreenWidth(), pclClient->GetScreenHeight());
}

void CFCorpsSolSelect::SetCorps(int32_t newCorps)
{
    corps = newCorps;
    chosen = 0;
    if (const auto* const manager = pclClient->GetCorpsManager())
        manager->CollectCorpsKinds(corps, kinds);
    pager.SetCount(int32_t(kinds.size()), kPlaces);
    pager.SetPage(0);
    ShowPage();
    ShowDetails();
}

void CFCorpsSolSelect::ShowPage()
{
    constexpr int32_t red = 4, colours = 3, border = 4;
    constexpr double dark = -0.7;
    for (int32_t place = 0; place < kPlaces; place++)
    {
        CDUIImageStatic& portrait = *portraits[size_t(place)];
        const size_t index = size_t(pager.First() + place);
        portrait.ResetBehavior();
        portrait.SetVisible(index < kinds.size());
        if (index >= kinds.size())
            continue;
        SetCharPortrait(&portrait, kinds[index], true);
        for (int32_t channel = red; channel < red + colours && !pclClient->GetCorpsManager()->IsCorpsKind(kinds[index]);
             channel++)
            portrait.AddBehaviorKey(channel, 300, dark, CDeltavalue::Linear);
    }
    const int32_t place = chosen - pager.First();
    const bool isHere = place >= 0 && place < kPlaces && chosen < int32_t(kinds.size());
    frame->SetVisible(isHere);
    if (isHere)
        frame->SetLocation(portraits[size_t(place)]->GetX() - border, portraits[size_t(place)]->GetY() - border);
}

void CFCorpsSolSelect::Choose(int32_t place)
{
    if (pager.First() + place >= int32_t(kinds.size()))
        return;
    chosen = pager.First() + place;
    ShowPage();
    ShowDetails();
}

void CFCorpsSolSelect::ShowDetails()
{
    constexpr int32_t full = 1000, gaugeWidth = 137, icon = 39;
    const cltKindInfo* const kind = chosen < int32_t(kinds.size()) ? FindKindInfo(kinds[size_t(chosen)]) : nullptr;
    if (!kind)
        return;
    const auto stats = GetKindStats(*kind);
    for (size_t i = 0; i < stats.size(); i++)
    {
        gauges[i]->SetWidth(std::clamp(stats[i], 0, full) * gaugeWidth / full);
        values[i]->SetText(Format(u"%d", stats[i]));
    }
    known = FindKindSkills(*kind);
    ShowSkills(skills, known.plain);
    ShowSkills(specialSkills, known.special);

    const SolNotifyImage* const image = ShowKindPicture(*picture, *kind);
    weapon->SetVisible(image && image->icon > 0);
    if (!image)
    {
        name->SetText(FindKindName(kind->GetKind()));
        description->SetText(u"");
        return;
    }
    name->SetText(TextId{ .table = 9, .id = image->titleText }.Get());
    description->SetText(NpcText(image->descriptionText).Get());
    if (image->icon > 0)
    {
        weapon->SetTexture(u"dui/image/solnotify/button_39x39_00_000.tga");
        weapon->SetTextureRect({ (image->icon - 1) * icon, 0, image->icon * icon, icon });
    }
}

void CFCorpsSolSelect::Note(const std::vector<int32_t>& row, int32_t place) const
{
    const cltKindInfo* const kind = chosen < int32_t(kinds.size()) ? FindKindInfo(kinds[size_t(chosen)]) : nullptr;
    if (kind && size_t(place) < row.size())
        SkillNote{ noteFrame, noteText, noteArea }.Show(*kind, row[size_t(place)], &row == &known.special);
}

void CFCorpsSolSelect::HideNote() { SkillNote{ noteFrame, noteText, noteArea }.Hide(); }

void CFCorpsSolSelect::Accept()
{
    constexpr int32_t notAllowed = 3217, oneWaits = 3218;
    cltCharClient* const self = FindOwnChar();
    if (!self || chosen >= int32_t(kinds.size()))
        return;
    const int32_t kind = kinds[size_t(chosen)];
    if (self->GetWaitingCorps().kind > 0)
        return Tell(NotifyText(oneWaits));
    if (!pclClient->GetCorpsManager()->IsCorpsKind(kind))
        return Tell(NotifyText(notAllowed));
    Send(GAMEMSG_REQUEST_CORPS_SOL_CREATE, kind);
}

void CFCorpsSolSelect::GoBack()
{
    if (pclClient->GetDialog<CFCorpsCreate>())
        return;
    if (auto* const carousel = pclClient->GetOrOpenDialog<CFCorpsCreate>())
        carousel->SelectCorps(corps);
    CloseDialog();
}
