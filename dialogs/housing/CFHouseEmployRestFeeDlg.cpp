/*
 * Quotes the price of a holiday for one employee and, once confirmed, asks for it to begin.
 * SetEmployee keeps the id and writes the question, so it has to run before Confirm can find
 * anyone. Confirm looks the employee up again, checks money and work state, and only then sends
 * the order.
 */
#include "dialogs/housing/CFHouseEmployRestFeeDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/HousingEmployees.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

// Used both for the price quoted and for the money check, so the two cannot differ.
static constexpr int32_t kFee = 1'000'000;

const DialogLayout& CFHouseEmployRestFeeDlg::Layout() const
{
    using D = CFHouseEmployRestFeeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7301, u"imagestatic_skinBG", kNoMouse),
        Unnamed<CDUIColorStatic>(7298, u"colorstatic_title", kNoMouse),
        Bind<&D::explain>(7299, u"colorstatic_explain"),
        Unnamed<CDUIColorStatic>(7300, u"colorstatic_text", eTextAlign(DT_CENTER)),
        Unnamed<CDUIButton>(7302, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(7303, u"button_cancel", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmployeeManagerRoom/DLG_EmployRestFeeDlg.ddf",
        .dialog = u"dialog_houserestfee",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseEmployRestFeeDlg, CFHouseEmployRestFeeDlg::kId);

// Stands 250 pixels left of the centre: on a screen 1024 wide, a window of 300 gets x = 362 - 250
// = 112.
void CFHouseEmployRestFeeDlg::OnCreate() { SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2 - 250, GetY()); }

void CFHouseEmployRestFeeDlg::SetEmployee(const HouseEmployee& newEmployee)
{
    // Only the id is kept, as the record may change or go while the question is open.
    employee = newEmployee.id;
    explain->SetText(Format(u"%s\n%s", InterfaceText(3381).With(u"solname", newEmployee.name),
        InterfaceText(3382).With(u"$employ_vacation_gold", kFee)));
}

void CFHouseEmployRestFeeDlg::Confirm()
{
    constexpr int16_t kTooPoor = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const HouseEmployee* const known = House().FindEmployee(employee);
    if (!self || !known)
        return;
    // Exactly 1,000,000 is enough. The money is only compared here, not taken.
    if (self->GetMoney() < kFee)
    {
        pclClient->QueueEffectSound(kTooPoor);
        return Tell(NotifyText(1429));
    }
    // Whoever talks, works or rests already is refused, and no order goes out.
    if (known->workState != HouseEmployee::kIdle)
        return Tell(NotifyText(1767));
    pclClient->CloseDialog(CFHouseEmployeeDlg::kId);
    SendHousingEmploySet(HouseEmploySet::kGoes, employee);
}
