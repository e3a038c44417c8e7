/*
 * Keeps a list of the skills cast in a league match and shows it in pages of six rows.
 * AddUsedMagic puts each new cast at the front, goes back to the first page and opens the window.
 * ShowPage decides which rows are seen, from the page and the folded state, and ShowRow fills one
 * of them. Adding, folding and turning pages all end in ShowPage, so row visibility is settled in
 * one place.
 */
#include "dialogs/league/CFLOABattleUseMagicListDlg.h"

#include "game/battle/cltBattleManagerClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DefaultElements.h"
#include "ui/UiHost.h"

const DialogLayout& CFLOABattleUseMagicListDlg::Layout() const
{
    using D = CFLOABattleUseMagicListDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17088, u"statictext_title"),
        Unnamed<CDUIButton>(17089, u"button_mini", Click<&D::ToggleFolded>),
        Unnamed<CDUIImageStatic>(17090, u"imagestatic_baseback", kNoMouse),
        Bind<&D::back>(17091, u"imagestatic_back", kNoMouse),
        Bind<&D::icons>(17092, u"imagestatic_magicicon%d", From(1)),
        Bind<&D::names>(17099, u"colorstatic_usemagicname%d", From(1)),
        Bind<&D::portraits>(17106, u"imagestatic_solicon%d", From(1)),
        Bind<&D::pageBack>(17113, u"imagestatic_pageback", kNoMouse),
        PageButton<&D::pager, -1, &D::ShowPage>(17114, u"button_prev"),
        PageText<&D::pager>(17115, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &D::ShowPage>(17116, u"button_next"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVBattleUseMagicList.ddf",
        .dialog = u"dialog_floabattleusemagiclist",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFLOABattleUseMagicListDlg, CFLOABattleUseMagicListDlg::kId);

void CFLOABattleUseMagicListDlg::OnCreate()
{
    SetYieldsFocus(false);
    // The list is still empty here, so this hides all the rows.
    ShowPage();
}

void CFLOABattleUseMagicListDlg::AddUsedMagic(CharId charId, int32_t kind, int32_t magic)
{
    // A cast that arrives outside a league battle is not stored; it closes the window instead.
    if (!IsInDAVBattle())
        return CloseDialog();
    // The front is index 0, which makes the first page the newest without any sorting.
    magics.push_front({ charId, kind, magic });
    // The pager has to know the new count before the page is set and the rows are drawn. Going to
    // page 0 brings the new cast into view even if the player was reading an older page.
    pager.SetCount(int32_t(magics.size()), kRows);
    pager.SetPage(0);
    ShowPage();
    SetVisible(true);
}

void CFLOABattleUseMagicListDlg::Fold(bool on)
{
    constexpr int32_t height = 321, foldedHeight = 27;
    // Set before ShowPage below, which reads it to hide or bring back the rows.
    folded = on;
    SetLocationAndSize(GetX(), GetY(), GetWidth(), on ? foldedHeight : height);
    // Comes after the resize, since the target rectangle is taken from the new width and height.
    SetSkin(DUI_SKIN_NINE, kTextureFree, on ? Rect{ 78, 0, 102, 24 } : Rect{ 0, 0, 78, 78 }, // its own picture
        { 0, 0, GetWidth(), GetHeight() });
    // Only the parts outside the rows are switched here. The rows depend on the number of casts
    // too, so unfolding must not simply show them all.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ back, pageBack, pager.label, pager.back, pager.on })
        control->SetVisible(!on);
    ShowPage();
}

void CFLOABattleUseMagicListDlg::ShowPage()
{
    for (int32_t row = 0; row < kRows; row++)
    {
        // With 8 casts and First() at 6, rows 0 and 1 show casts 6 and 7; rows 2 to 5 point past
        // the end and are hidden.
        const int32_t place = pager.First() + row;
        const bool isShown = !folded && place < int32_t(magics.size());
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ icons[size_t(row)], names[size_t(row)], portraits[size_t(row)] })
            control->SetVisible(isShown);
        // Only now is the place known to lie inside the list, so a hidden row keeps its old
        // content.
        if (isShown)
            ShowRow(size_t(row), magics[size_t(place)]);
    }
}

void CFLOABattleUseMagicListDlg::ShowRow(size_t row, const UsedMagic& used)
{
    constexpr Color own = 0xFF00FF00, enemy = 0xFFFF0000, watched[] = { 0xFFD8CC6A, 0xFF8C8FFF };
    const cltSkillManager& skills = pclLogic->GetSkillManager();
    // What was stored is a magic, while icon, name and tip belong to a skill, so the skill is
    // looked up first.
    const SkillId skill = skills.FindSkillIndexByMagic(used.magic);
    const SkillRecord* const record = skills.GetSkill(skill);
    SetSkillButtonIcon(icons[row], skill);
    // A magic without a skill record still gets its row, with an empty name and tip.
    names[row]->SetText(record ? record->name : u"");
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ icons[row], names[row] })
        control->SetTipText(record ? GetSkillNameText(*record) : u"");
    constexpr int32_t small = 5;
    if (IsLeagueHeroKind(used.kind))
        SetHeroPortraitLarge(portraits[row], used.kind);
    else
        SetCharPortraitSmall(small, portraits[row], used.kind);
    portraits[row]->SetToolTipText(FindKindName(used.kind));

    const cltCharClient* const self = FindOwnChar();
    const cltBattleRoomInfo& room = *pclClient->GetBattleManager().GetRoom(0);
    // Without an own character the player counts as a watcher.
    const bool takesPart = self && room.IsParticipant(self->GetCharUnique());
    // A player in the match sees own casts in green and all others in red. For a watcher neither
    // side is "own", so the first participant gets the first of the watched colours and anyone
    // else the second.
    names[row]->SetTextColor(takesPart ? (used.charId == self->GetCharUnique() ? own : enemy)
                                       : watched[room.GetParticipantId(0) == used.charId ? 0 : 1]);
}
