#include "dialogs/mercenary/CFBookMarkDlg.h"

#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

static constexpr CollectionPage kPages[] = { { 6, 525, InterfaceText(4248) }, { 7, 527, InterfaceText(4201) },
    { 8, 659, InterfaceText(4249) }, { 9, 727, InterfaceText(4533) }, { 10, 1015, InterfaceText(7307) },
    { 11, 1017, InterfaceText(7308) }, { 12, 1019, InterfaceText(7309) } };

std::span<const CollectionPage> GetCollectionPages() { return kPages; }

const DialogLayout& CFBookMarkDlg::Layout() const
{
    using D = CFBookMarkDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6793, u"imagestatic_bg", kNoMouse),
        Bind<&D::entries>(6800, u"button_bookmarkhave%d", From(1), kLineCentre, kHidden, Click<&D::OpenEntry>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FBookMarkDlg/DLG_FBookMark.ddf",
        .dialog = u"dialog_bookmark",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .popup = true };
    return layout;
}
REGISTER_DIALOG(CFBookMarkDlg, CFBookMarkDlg::kId);

void CFBookMarkDlg::OnCreate()
{
    constexpr int32_t firstOfEquipment = 4;
    const cltLimitManager* const limits = pclClient->GetLimitManager();
    const bool all = !limits || !limits->GetSystemLimit(LIMIT_ITEM_COLLECTION);
    for (int32_t entry = 0; entry < int32_t(std::size(kPages)); entry++)
    {
        entries[entry]->SetText(kPages[entry].name.Get());
        entries[entry]->SetVisible(all || entry < firstOfEquipment);
    }
}

void CFBookMarkDlg::OpenEntry(int32_t entry)
{
    auto* const book = pclClient->GetDialog<CFPGameInfoDlg>();
    if (book && entry < int32_t(std::size(kPages)))
        book->SelectPage(kPages[entry].page);
}

void CFBookMarkDlg::ShowPage(int32_t page)
{
    SetVisible(true);
    for (int32_t entry = 0; entry < int32_t(std::size(kPages)); entry++)
        entries[entry]->SetSelected(kPages[entry].page == page);
}
