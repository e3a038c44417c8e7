/*
 * Tells the player how much gold a blessing has saved and offers to revive everyone with an item
 * from the bag. Show picks the buff from the kind, looks up the item behind it and fills in the
 * texts. The button runs UseAllRevive, which searches the bag, sends the use request and closes
 * the window, or says why it cannot.
 */
#include "dialogs/mercenary/CFNotifyBlessAffectDlg.h"

#include "base/NamedText.h"
#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

const DialogLayout& CFNotifyBlessAffectDlg::Layout() const
{
    using D = CFNotifyBlessAffectDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13094, u"statictext_Title", kLineCentre),
        Bind<&D::notice>(13095, u"statictext_Notice", DT_VCENTER),
        Bind<&D::notice2>(13096, u"statictext_Notice2", kLineCentre),
        Bind<&D::item>(13097, u"listview_Item"),
        Unnamed<CDUIButton>(13098, u"button_AllRevive", Tip{ texts::RevivesAll }, Click<&D::UseAllRevive>),
        CloseButton(u"button_Close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyBlessAffect/DLG_NotifyBlessAffect.ddf",
        .dialog = u"dialog_NotifyBlessAffect",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyBlessAffectDlg, CFNotifyBlessAffectDlg::kId);

void CFNotifyBlessAffectDlg::OnCreate()
{
    constexpr int32_t kHigher = 100;
    const Size screen = ui::ScreenSize();
    // Centred, then 100 higher: a window 200 high on a screen of 768 lands at 284 - 100 = 184.
    SetPosition((screen.width - GetWidth()) / 2, (screen.height - GetHeight()) / 2 - kHigher);
}

void CFNotifyBlessAffectDlg::Show(int64_t gold, int32_t kind)
{
    constexpr int32_t kTitle = 4704, kNotice = 4705, kSaved = 4706, kFirstBlessing = 3;
    // A kind of 3 means the first blessing; any other value is taken as the second.
    const int32_t buff = kind == kFirstBlessing ? BUFF_POWERBATTLE3 : BUFF_POWERBATTLE4;
    const cltItemInfo* const source = FindItemInfo({ pclClient->GetCharManager().GetBuffKinds().GetItemUnique(buff) });
    title->SetText(InterfaceText(kTitle).Get());
    notice->SetText(InterfaceText(kNotice).Get());
    notice2->SetText(InterfaceText(kSaved).With(u"CharGold", GroupedNumber(gold).c_str()));
    // The item is shown only while its buff is still in force, so a blessing that has just run out
    // leaves the place empty.
    item->SetVisible(source && FindOwnPerson()->HasBuff(buff));
    if (source)
        SetItemInfoToListView(item, &source->GetBaseItem());
    SetVisible(true);
}

void CFNotifyBlessAffectDlg::UseAllRevive()
{
    constexpr int32_t kReviveAll = 65, kNotNow = 1378, kNone = 1377, kUsed = 29;
    cltPersonInfoChild* const self = FindOwnPerson();
    const PickedItem found = BagSearch::FindUsable(kReviveAll);
    // The refusal mark tells "not now" from "none in the bag"; without an own person it is the
    // latter. The window stays open in both cases.
    if (!found)
        return Tell(NotifyText(self && self->GetRefusalMarks()[0] ? kNotNow : kNone), kLineGold);
    pclClient->QueueEffectSound(kUsed);
    Send(UseRequestOf(found), MakeUse(found));
    CloseDialog();
}
