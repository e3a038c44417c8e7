// The player chooses a material from his bag, and how many of it.
#include "dialogs/item/CFSolInven.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

// A child bag supplies the choice: Action copies a newly picked item into name, icon and count,
// and LimitCount holds the typed number to the size of the stack. Both rely on the bag that
// OnCreate makes, so OnCreate must come first.
class CFMaterialRouletteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 603 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void LimitCount();

    CDUIStatic* name;
    CDUIEditBox* count;
    CDUIButton* exchange;
    CDUIListView* icon;
    CFSolInven* bag = nullptr;
};

const DialogLayout& CFMaterialRouletteDlg::Layout() const
{
    using D = CFMaterialRouletteDlg;
    static constexpr const char16_t* labels[] = { u"title", u"explain_title", u"explain", u"itemname_title" };
    static constexpr const char16_t* countLabels[] = { u"title", u"tail" };
    static constexpr const char16_t* others[] = { u"cancel", u"cancelall" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7963, u"imagestatic_back", kNoMouse),
        Unnamed<CDUIStatic>(7964, u"statictext_%s", Each{ labels }),
        Bind<&D::name>(7968, u"statictext_itemname"),
        Unnamed<CDUIStatic>(7969, u"statictext_itemcount_%s", Each{ countLabels }),
        Bind<&D::count>(7971, u"editbox_itemcount", kDigits, Change<&D::LimitCount>),
        Unnamed<CDUIButton>(7972, u"button_%s", Each{ others }),
        Bind<&D::exchange>(7974, u"button_exchange", kDisabled),
        Unnamed<CDUIButton>(7975, u"button_insert"),
        Unnamed<CDUIListView>(7976, u"listview_insertitem"),
        Bind<&D::icon>(7977, u"listview_curitem"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MaterialRoulette/DLG_MaterialRoulette.ddf",
        .dialog = u"dialog_materialroulette",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFMaterialRouletteDlg, CFMaterialRouletteDlg::kId);

void CFMaterialRouletteDlg::OnCreate()
{
    SetPosition(400, 150);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(13, 242);
}

void CFMaterialRouletteDlg::Action()
{
    // The embedded bag is run by hand from here, before its selection is asked for.
    bag->Action();
    // Without a change of selection nothing is refilled; otherwise each call would set the typed
    // count back to 1.
    const cltItem* const item = bag->TakeSelectionChanged() ? bag->GetPicked().Find() : nullptr;
    if (!item || !FindItemInfo(*item))
        return;
    name->SetText(ItemName(*item));
    SetEditNumber(count, 1);
    // The layout starts this button disabled; the first valid pick enables it.
    exchange->SetEnabled(true);
    SetItemInfoToListView(icon, item);
}

// Runs at each change of the count field. With a stack of 30 picked, the limit is 30; with nothing
// picked the number stays as typed.
void CFMaterialRouletteDlg::LimitCount()
{
    if (const cltItem* const item = bag->GetPicked().Find())
        LimitNumber(count, item->count);
}
