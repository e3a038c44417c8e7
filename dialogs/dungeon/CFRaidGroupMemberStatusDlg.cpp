/*
 * Draws a small panel with a weapon icon, a name and a life bar for each place of the raid group.
 * RefreshParty reads one party from the client's raid table and writes it into flat arrays, where
 * party and place together give the slot. The bars are scaled against a full width that OnCreate
 * measures, so it has to run before the first refresh. Show only places the panel beside its menu
 * button; the content comes from the refresh methods.
 */
#include "dialogs/dungeon/CFRaidGroupMemberStatusDlg.h"

#include "dialogs/dungeon/RaidMemberLook.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/cltClient.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFRaidGroupMemberStatusDlg::Layout() const
{
    using D = CFRaidGroupMemberStatusDlg;
    // Party number and then place, both from 1, in the order of the slots: "23" is index 5, which
    // is 1 * 3 + 2, and "101" is index 27. Another order would show people in the wrong places.
    static constexpr const char16_t* places[] = { u"11", u"12", u"13", u"21", u"22", u"23", u"31", u"32", u"33", u"41",
        u"42", u"43", u"51", u"52", u"53", u"61", u"62", u"63", u"71", u"72", u"73", u"81", u"82", u"83", u"91", u"92",
        u"93", u"101", u"102", u"103" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11600, u"imagestatic_partyback%d", Numbers{ 1, 10 }, kNoMouse),
        Bind<&D::weapons>(11496, u"imagestatic_partykind%s", Each{ places }, kNoMouse),
        Bind<&D::lives>(11527, u"imagestatic_partyuserhp%s", Each{ places }, kNoMouse),
        Bind<&D::names>(11558, u"colorstatic_partyusername%s", Each{ places }, kNoMouse),
        Bind<&D::numbers>(11589, u"statictext_partynum%d", From{ 1 }, kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroup/DLG_RaidGroupStatus.ddf",
        .dialog = u"dialog_raidgroupstatus",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRaidGroupMemberStatusDlg, CFRaidGroupMemberStatusDlg::kId);

void CFRaidGroupMemberStatusDlg::OnCreate()
{
    for (int32_t party = 0; party < kParties; party++)
        numbers[size_t(party)]->SetText(Format(u"%d", party + 1));
    constexpr int32_t shadowed = 1;
    for (CDUIColorStatic* const name : names)
        name->SetTextEffect(shadowed);
    // Measured before any refresh, because RefreshParty narrows this very bar and a later reading
    // would give the shrunken width.
    barWidth = lives[0]->GetWidth();
}

void CFRaidGroupMemberStatusDlg::Show()
{
    constexpr Point aside{ 31, 60 };
    const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    // left and top are only used if the menu exists and has told them. Otherwise the panel opens
    // where it was.
    if (int32_t left, top; menu && menu->GetButtonPos(kLeftRaidStatusButton, left, top))
        SetPosition(left + aside.x, top + aside.y);
    SetVisible(true);
}

void CFRaidGroupMemberStatusDlg::RefreshParty(int32_t party)
{
    constexpr int32_t iconWidth = 20, iconHeight = 15;
    if (party < 0 || party >= kParties)
        return;
    for (int32_t place = 0; place < RaidParty::kMembers; place++)
    {
        const auto slot = size_t(party * RaidParty::kMembers + place);
        const RaidGroupMember* const member = pclClient->GetRaidGroup().FindThere({ party, place });
        constexpr int32_t icons = 9; // of the strip; heroes of the other line have the first
        const int32_t weapon = member ? FindWeaponIcon(member->kind) : -1, icon = weapon < icons ? weapon : 0;
        // An empty place or an unknown weapon gives -1 and no icon. Icon 4 cuts the strip from 80
        // to 100, while a weapon numbered 11 falls back to 0.
        weapons[slot]->SetVisible(icon >= 0);
        if (icon >= 0)
            weapons[slot]->SetTextureRect({ icon * iconWidth, 0, (icon + 1) * iconWidth, iconHeight });
        names[slot]->SetTextColor(member ? RoleColour(*member) : 0);
        names[slot]->SetText(member ? std::u16string(member->name) : std::u16string(u" "));
        // Life is held between 0 and its maximum, and the product is formed in 64 bits so that
        // large values can't overflow. With a bar of 50, 300 of 1200 gives 12. A maximum of 0
        // would divide by zero and gives an empty bar instead.
        const int64_t width = member && member->maxLife > 0
                                  ? int64_t(barWidth) * std::clamp(member->life, 0, member->maxLife) / member->maxLife
                                  : 0;
        // Whole pixels count: 1 of 1200 on a bar of 50 rounds down to 0, and the bar is hidden
        // although some life is left.
        lives[slot]->SetVisible(width > 0);
        lives[slot]->SetWidth(int32_t(width));
    }
}

void CFRaidGroupMemberStatusDlg::RefreshAll()
{
    for (int32_t party = 0; party < kParties; party++)
        RefreshParty(party);
}
