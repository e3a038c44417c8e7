// The standing orders of the automatic battle. Only game masters have them.
#include "core/WindowIds.h"
#include "game/KeptMsg.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

// Add and Remove only send requests and leave the list alone; Refresh rebuilds it from the last
// answer kept, so that answer decides what is shown.
class CFAutoBattleOrderDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kAutoBattleOrderWindow;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    void OnCreate() override;
    void Add();
    void Remove();
    void Fold();

    CDUIComboBox* choice;
    CDUIListBox* orders;
    CDUIStatic *label, *explanation;
    CDUIButton *add, *remove;
    // Taken in OnCreate, before Fold shrinks the window for the first time; unfolding needs it to
    // get back.
    int32_t openHeight = 0;
    bool isFolded = false;
};

const DialogLayout& CFAutoBattleOrderDlg::Layout() const
{
    using D = CFAutoBattleOrderDlg;
    static constexpr ListColumn columns[] = { { 160 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5230, u"statictext_title"),
        Bind<&D::label>(5231, u"statictext_order", kLineLeft),
        Bind<&D::choice>(5232, u"combobox_order"),
        Bind<&D::orders>(5233, u"listbox_currentorder", Columns(columns)),
        Bind<&D::add>(5234, u"button_addorder", Click<&D::Add>),
        Bind<&D::remove>(5235, u"button_delorder", Click<&D::Remove>),
        Bind<&D::explanation>(5236, u"statictext_explain"),
        Unnamed<CDUIButton>(5237, u"button_mini", Click<&D::Fold>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AutoBattleOrder/DLG_AutoBattleOrder.ddf",
        .dialog = u"dialog_autobattleorder",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFAutoBattleOrderDlg, CFAutoBattleOrderDlg::kId);

// Each order is one bit of a mask, so a new one needs a free power of two. A mask of 5 means the
// first and the third.
static constexpr struct
{
    int32_t bit;
    TextId name;
} kOrders[] = { { 1, InterfaceText(935) }, { 2, InterfaceText(936) }, { 4, InterfaceText(937) } };

void CFAutoBattleOrderDlg::OnCreate()
{
    openHeight = GetHeight();
    // Fold switches the state over, and isFolded starts as false, so this call closes the window
    // at first.
    Fold();
    for (const auto& order : kOrders)
        choice->AddTextItem(order.name.Get(), order.bit);
    Refresh();
}

void CFAutoBattleOrderDlg::Show() { SetVisible(IsGameMaster(FindOwnChar())); }

void CFAutoBattleOrderDlg::Refresh()
{
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_SETAUTOBATTLEORDER);
    // With no answer yet, or none that holds a number, the mask is 0 and the list stays empty.
    const int32_t given = told ? told->Body<int32_t>().value_or(0) : 0;
    orders->RemoveAllItems();
    for (const auto& order : kOrders)
        if (given & order.bit)
        {
            CDUIListBoxItem row;
            row.SetColumnTextAndValue(0, order.name.Get(), order.bit);
            orders->AddItem(row);
        }
}

void CFAutoBattleOrderDlg::Add()
{
    // The item carries the bit that OnCreate gave it, not its position.
    if (const CDUIComboBoxItem* const order = choice->GetSelectedItem())
        Send(GAMEMSG_REQUEST_ADDAUTOBATTLEORDER, int32_t(order->data));
}

void CFAutoBattleOrderDlg::Remove()
{
    // The value of the chosen row is its bit, and bits start at 1, so 0 or less means that there
    // is nothing to remove.
    if (const auto bit = int32_t(orders->GetItemUserValue(orders->GetSelectedIndex(), 0)); bit > 0)
        Send(GAMEMSG_REQUEST_DELAUTOBATTLEORDER, bit);
}

void CFAutoBattleOrderDlg::Fold()
{
    constexpr int32_t titleHeight = 26;
    isFolded = !isFolded;
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ label, choice, explanation, add, remove, orders })
        control->SetVisible(!isFolded);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), isFolded ? titleHeight : openHeight);
    // Unfolding near the lower edge of the screen could push the window beyond it, so its place is
    // put right after the size has changed.
    KeepOnScreen();
}
