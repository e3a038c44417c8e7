/*
 * Fills one window with the facts of a single kind: portrait, story, six stat gauges, name and
 * skills. ShowKind is the way in and can be called again for another kind while the window is
 * open. The skill part comes from the base class, which works on the skill controls bound in this
 * layout.
 */
#include "dialogs/league/CFLOASolDicInfoDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/league/cltDAVCharInfo.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

const DialogLayout& CFLOASolDicInfoDlg::Layout() const
{
    using D = CFLOASolDicInfoDlg;
    static constexpr const char16_t* statNumbers[] = { u"0", u"1", u"2", u"3", u"4", u"5" };
    // The skill controls belong to DAVSkillPanel, but each window binds its own copies, and the
    // panel uses them without a null check. They have to be bound here before ShowKind runs.
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(16991, u"statictext_name"),
        Bind<&D::picture>(16992, u"imagestatic_sol", kNoMouse),
        Bind<&D::story>(16993, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(16994, u"statictext_stat"),
        Unnamed<CDUIStatic>(16995, u"statictext_skill"),
        Unnamed<CDUIImageStatic>(17200, u"imagestatic_statBG%s", Each{ statNumbers }, kNoMouse),
        Bind<&D::gauges>(16997, u"imagestatic_statGauge%d", From(0), kNoMouse),
        Unnamed<CDUIStatic>(17004, u"statictext_statText%s", Each{ statNumbers }, kLineRight, kNoMouse),
        Bind<&D::skillTitle>(16996, u"statictext_skillName"),
        Bind<&D::skillButtons>(17011, u"button_skill%d", From(0), Click<&D::PickSkill>),
        Bind<&D::skillText>(17018, u"colorstatic_skillExplain"),
        Bind<&D::skillPicture>(17019, u"imagestatic_skillDesc", kNoMouse),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVSolDicInfo.ddf",
        .dialog = u"dialog_DAVSolDicInfo",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFLOASolDicInfoDlg, CFLOASolDicInfoDlg::kId);

void CFLOASolDicInfoDlg::ShowKind(int32_t kind)
{
    constexpr int32_t width = 362, height = 427, gaugeWidth = 79;
    const cltKindInfo* const info = FindKindInfo(kind);
    // An unknown kind changes nothing: the window neither opens nor loses what it showed.
    if (!info)
        return;
    if (const SolNotifyImage* const image = pclClient->GetSolNotify().FindImageForKind(info))
    {
        picture->SetTexture(image->path.c_str());
        picture->SetTextureRect({ 0, 0, width, height });
        story->SetText(NpcText(image->descriptionText).Get());
    }
    const auto stats = cltDAVCharInfo::GetStats(kind);
    for (size_t i = 0; i < gauges.size(); i++)
    {
        // The maximum belongs to the stat with the same index, so each gauge has its own scale.
        const int32_t max = pclClient->GetDAVChars().GetMaximum(int32_t(i));
        // A stat of 60 with a maximum of 120 gives 79 * 60 / 120 = 39 pixels, rounded down. The
        // clamp keeps a stat above the maximum inside the 79 pixels, and a maximum of 0 gives an
        // empty gauge instead of a division by zero.
        gauges[i]->SetWidth(max > 0 ? std::clamp(gaugeWidth * stats[i] / max, 0, gaugeWidth) : 0);
    }
    ShowKindSkills(kind);
    name->SetText(FindKindName(kind));
    SetVisible(true);
    // Opened from another window, it has to come to the front, also when it was already visible.
    pclClient->GetDUIManager().ActivateDialog(this, true);
}
