/*
 * Lists the battleground members that this client knows in two lists, one per team, highest
 * column40 first. Fill writes the rows and stores whether the battle is over and who won; Show
 * reads those two values to pick the win and lose pictures, so Fill has to run before Show for the
 * pictures to match the rows. The two ways out differ: Leave only puts the window away or closes
 * it, while Quit asks first and then sends a request through the battleground manager.
 */
#include "dialogs/battlefield/CFBGAffairResultDlg.h"

#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFBGAffairResultDlg::Layout() const
{
    using D = CFBGAffairResultDlg;
    // The order of these eight columns is also the order of the texts that Fill builds for a row;
    // change both together, since cells are matched by index alone.
    static constexpr ListColumn columns[] = { { 30, kLineCentre, texts::Number }, { 122, kLineCentre, texts::Name },
        { 40, kLineCentre, texts::Level }, { 70, kLineCentre, InterfaceText(5795) },
        { 40, kLineCentre, InterfaceText(5667) }, { 82, kLineCentre, InterfaceText(5668) },
        { 90, kLineCentre, texts::Experience }, { 60, kLineCentre, InterfaceText(5669) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14283, u"imagestatic_redflag"),
        Unnamed<CDUIImageStatic>(14284, u"imagestatic_blueflag"),
        Bind<&D::teams>(14285, u"imagestatic_team%d", From{ 1 }),
        Unnamed<CDUIStatic>(14287, u"statictext_title", InterfaceText(5666), kLineCentre),
        Bind<&D::lists>(14288, u"listbox_team%d", From{ 1 }, Columns(columns), HeaderColour{ 0xFFD7B0EC }),
        Bind<&D::quit>(14290, u"button_quit", InterfaceText(5670), Click<&D::Quit>),
        CloseButton(u"button_exit", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundAffairResult.ddf",
        .dialog = u"dialog_BGAffairResult",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFBGAffairResultDlg, CFBGAffairResultDlg::kId);

// Only those whom this client knows; the best of each team first.
void CFBGAffairResultDlg::Fill(std::span<const BattleGroundMember> members, bool ended, int32_t newWinner)
{
    constexpr Color colour = 0xFFD7B0EC;
    hasEnded = ended;
    // While the battle runs newWinner is ignored and the former value stays. Show doesn't read it
    // then, because it tests hasEnded first.
    if (ended)
        winner = newWinner;
    std::vector<BattleGroundMember> known(members.begin(), members.end());
    // Has to come before the loop below, which looks each character up again and dereferences the
    // result without a test.
    std::erase_if(known, [](const BattleGroundMember& member) { return !FindCharacterById({ member.character }); });
    // Sorting both teams at once is enough, as the loop picks out one team and keeps the order:
    // values 5 (team 0), 9 (team 1), 7 (team 0) give list 0 the rows 7, 5. Equal values stay in
    // the order they came in.
    std::ranges::stable_sort(known, std::greater{}, &BattleGroundMember::column40);
    for (int32_t team = 0; team < 2; team++)
    {
        CDUIListBox& list = *lists[size_t(team)];
        list.RemoveAllItems();
        int32_t place = 0;
        for (const BattleGroundMember& member : known)
        {
            if (member.team != team)
                continue;
            const cltCharClient& character = *FindCharacterById({ member.character });
            const std::u16string texts[] = { Format(u"%d", place++), character.GetName(),
                Format(u"%d", character.GetLevel()), Format(u"%d", member.column40), Format(u"%d", member.column20),
                Format(u"%d/%d", member.captures, member.column36), ended ? Format(u"%d", member.column44) : u"---",
                ended ? Format(u"%d", member.column48) : u"---" };
            CDUIListBoxItem row;
            for (int32_t column = 0; column < int32_t(std::size(texts)); column++)
                row.SetColumnText(column, texts[column]);
            row.SetColor(colour);
            list.AddItem(row);
        }
    }
}

void CFBGAffairResultDlg::Show()
{
    // The whole condition stands in the loop head: without an ended battle or with a winner other
    // than 0 and 1 no picture is touched. With winner 1, team 0 gets the lose picture and team 1
    // the win picture.
    for (int32_t team = 0; team < 2 && hasEnded && (winner == 0 || winner == 1); team++)
    {
        CDUIImageStatic& picture = *teams[size_t(team)];
        picture.SetTexture(
            team == winner ? u"DUI/Image/image_556X220_pvp_win_00.tga" : u"DUI/Image/image_556X220_pvp_lose_00.tga");
        picture.SetTextureRect({ 0, 0, 556, 220 });
    }
    SetVisible(true);
}

void CFBGAffairResultDlg::ShowQuitButton(bool on) { quit->SetVisible(on); }

void CFBGAffairResultDlg::Leave()
{
    const cltCharClient* const self = FindOwnChar();
    // As long as the own character still has the Battleground status the dialog is only hidden,
    // not closed; without that status, or without an own character, it is closed.
    if (self && self->GetStatus().Test(cltCharStatus::Battleground))
        Hide();
    else
        CloseDialog();
}

void CFBGAffairResultDlg::Quit()
{
    const cltCharClient* const self = FindOwnChar();
    // Nothing is asked during a fight or without an own character. RequestQuit sits in the
    // callback, so the click alone doesn't send it.
    if (self && !self->IsInBattle())
        Ask(InterfaceText(5670), InterfaceText(5684), [] { pclClient->GetBattleGround().RequestQuit(); });
}
