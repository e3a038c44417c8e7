#include "dialogs/item/FRepositoryMsgDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameMsg.h"
#include "net/records/Repository.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <map>

const DialogLayout& FRepositoryMsgDlg::Layout() const
{
    using D = FRepositoryMsgDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10, u"imagestatic_head", kNoMouse),
        Unnamed<CDUIImageStatic>(11, u"imagestatic_tail", kNoMouse),
        Unnamed<CDUIStatic>(12, u"statictext_Repository", InterfaceText(6625)),
        Unnamed<CDUIStatic>(13, u"statictext_UseItem", InterfaceText(6626)),
        Bind<&D::help>(14, u"colorstatic_Help", kNoMouse),
        Bind<&D::marks>(20, u"imagestatic_ItemSelect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
        Bind<&D::names>(30, u"statictext_ItemExplain%d", From(1), kNoMouse),
        Bind<&D::icons>(40, u"listview_ItemView%d", From(1)),
        Bind<&D::ok>(50, u"button_Ok", kDisabled, Click<&D::Pay>),
        Unnamed<CDUIButton>(kCloseButton, u"button_Close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBox4Dlg.ddf",
        .dialog = u"dialog_RepositoryItemSelect",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(FRepositoryMsgDlg, FRepositoryMsgDlg::kId);

// The items that extend this page, and how many of them the player carries.
static std::map<int32_t, int32_t> FindPayment(bool lastPage)
{
    constexpr int32_t extension = 367, ofLastPage = 'B', bagStart = 15;
    std::map<int32_t, int32_t> counts;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    for (int32_t slot = bagStart; items && slot < items->GetCount(); slot++)
    {
        const cltItem& item = *items->GetRecord(slot);
        const cltItemInfo* const info = item.IsEmpty() ? nullptr : FindItemInfo(item.unique);
        if (info && info->GetKind() == extension && (info->GetSubKind() == ofLastPage) == lastPage)
            counts[item.unique] += item.count;
    }
    return counts;
}

void FRepositoryMsgDlg::Show()
{
    constexpr int32_t lastPage = 5, forLast = 7716, forOthers = 6632;
    help->SetText(InterfaceText(page == lastPage ? forLast : forOthers).Get());
    uniques = {};
    size_t row = 0;
    for (const auto& [unique, count] : FindPayment(page == lastPage))
        if (row < uniques.size())
        {
            uniques[row] = unique;
            names[row]->SetText(FindItemInfo(unique)->GetName());
            SetItemKindInfoToListView(icons[row++], unique, 0, cltItem::kPlainGrade, count);
        }
    for (size_t i = 0; i < uniques.size(); i++)
    {
        marks[i]->SetVisible(i < row);
        names[i]->SetVisible(i < row);
        icons[i]->SetVisible(i < row);
    }
    Choose(-1);
    SetVisible(true);
}

void FRepositoryMsgDlg::Choose(int32_t row)
{
    constexpr Rect plain{ 16, 1, 29, 22 }, lit{ 31, 1, 44, 22 };
    chosen = row;
    for (int32_t i = 0; i < kRows; i++)
        marks[size_t(i)]->SetTextureRect(i == row ? lit : plain);
    ok->SetEnabled(row >= 0);
}

void FRepositoryMsgDlg::Pay()
{
    constexpr int32_t unknownItem = 3363;
    if (page < 0 || chosen < 0)
        return;
    const int32_t unique = uniques[size_t(chosen)];
    if (!FindItemInfo(unique))
        return Tell(NotifyText(unknownItem));
    Send(GAMEMSG_REQUEST_PERSONREPOSITORYDURATIONUPDATE, RepositoryRent{ .page = uint8_t(page), .item = unique });
    Hide();
}
