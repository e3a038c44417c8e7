/*
 * Lists the experience each squad member gained and folds the window to a small bar and back. Fill
 * rebuilds the list from the player's own person and an array with the same order of places. Fold
 * swaps size, picture and list visibility, relying on the open size that OnCreate measured.
 */
#include "dialogs/community/CFPartyExpGetDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFPartyExpGetDlg::Layout() const
{
    using D = CFPartyExpGetDlg;
    constexpr int32_t foldButton = 2;
    static constexpr ListColumn columns[] = { { 235, kLineCentre, texts::GuildName },
        { 105, kLineCentre, texts::Experience } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7133, u"statictext_title", InterfaceText(2724)),
        Bind<&D::list>(7134, u"listbox_exp", Columns(columns), HeaderColour{ 0xFFFFA5FF }),
        On<&D::Fold>(foldButton),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PartyExpGet/DLG_PartyExpGet.ddf",
        .dialog = u"dialog_PartyExpGet",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFPartyExpGetDlg, CFPartyExpGetDlg::kId);

void CFPartyExpGetDlg::OnCreate()
{
    // Must be taken before the first Fold, which changes the window's size and reads this to
    // restore it.
    openSize = { GetWidth(), GetHeight() };
    list->SetItemHeight(18);
    SetPosition(500, 300);
}

void CFPartyExpGetDlg::Fill(const int64_t (&experience)[9])
{
    constexpr Color heroColour = 0xFFFFCA05;
    list->RemoveAllItems();
    cltPersonInfoChild* const person = FindOwnPerson();
    // Without an own person the list just stays empty. One index serves both the squad and the
    // gains, so skipping an unused place keeps names and numbers paired.
    for (int32_t place = 0; person && place < int32_t(std::size(experience)); place++)
    {
        const cltSolInfo* const member = person->GetSol(place);
        if (!member || !member->IsUsed())
            continue;
        CDUIListBoxItem row;
        row.columns[0].text = person->GetSolName(place);
        row.columns[1].text = Words(u"#number#").With(u"$8number", experience[place]);
        // Only place 0 gets the hero colour, in both columns.
        for (int32_t column = 0; column < 2 && place == 0; column++)
            row.columns[size_t(column)].color = heroColour;
        list->AddItem(row);
    }
}

// Its right edge stays.
void CFPartyExpGetDlg::Fold()
{
    constexpr Size bar{ 200, 27 }, picture{ 353, 241 };
    folded = !folded;
    const Size size = folded ? bar : openSize, shown = folded ? bar : picture;
    list->SetVisible(!folded);
    SetBackgroundTexture(
        folded ? u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga" : u"DUI/Interface/PartyExpGet_353x241.tga");
    SetBackgroundTextureRect(0, 0, shown.width, shown.height);
    // The arguments are computed from the old width. At x 500 and width 353, folding to 200 gives
    // x 653.
    SetLocationAndSize(GetX() + GetWidth() - size.width, GetY(), size.width, size.height);
    KeepOnScreen();
}
