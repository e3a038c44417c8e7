/*
 * Renames a mercenary of the squad or of the house once the player has agreed. SetSquadTarget or
 * SetHouseTarget looks the mercenary up and hands him to Open, which stores the target and shows
 * the window. Confirm then checks the state and the typed name, asks, and on agreement sends a
 * SolNameRequest. The member field steers Confirm: it is set for the squad and cleared for the
 * house.
 */
#include "dialogs/mercenary/CFSolChangeNameDlg.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/Mercenaries.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"

const DialogLayout& CFSolChangeNameDlg::Layout() const
{
    using D = CFSolChangeNameDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5356, u"statictext_title"),
        Unnamed<CDUIStatic>(5357, u"statictext_oldname"),
        Unnamed<CDUIStatic>(5358, u"statictext_newname"),
        Bind<&D::oldName>(5359, u"editbox_oldname"),
        Bind<&D::newName>(5360, u"editbox_newname", Enter<&D::Confirm>),
        Unnamed<CDUIButton>(5361, u"button_confirm", Click<&D::Confirm>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolChangeName/DLG_SolChangeName.ddf",
        .dialog = u"dialog_SolChangeName",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolChangeNameDlg, CFSolChangeNameDlg::kId);

void CFSolChangeNameDlg::OnCreate()
{
    constexpr int32_t kLongest = 23;
    oldName->SetMode(CDUIEditBox::kReadOnly, true);
    // The box takes more characters than LongestName allows, so Confirm has to check the length
    // again.
    newName->SetMaxLength(kLongest);
}

void CFSolChangeNameDlg::Open(Target who, int64_t id, int32_t newKind, std::u16string_view name)
{
    target = who;
    solId = id;
    kind = newKind;
    // A mercenary without a name of his own is shown under the name of his kind.
    oldName->SetText(name.empty() ? FindKindName(kind) : name);
    newName->ClearText();
    SetVisible(true);
}

void CFSolChangeNameDlg::SetSquadTarget(int32_t place)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Places below 1 are refused; then, as with an unused slot, the window and its target stay as
    // they were.
    const cltSolInfo* const sol = self && place > 0 ? self->GetSol(place) : nullptr;
    if (!sol || !sol->IsUsed())
        return;
    member = PickedMember::InSquad(place);
    Open(kOfSquad, sol->GetSolId(), sol->GetKind(), self->GetSolName(place));
}

void CFSolChangeNameDlg::SetHouseTarget(int64_t id, Target who)
{
    cltHousingManagerClient& house = pclClient->GetHousingManager();
    // A member left over from an earlier squad rename would send Confirm down the squad path.
    member = {};
    // The id is searched only among those that fit who; if nobody is found, or who is kOfSquad,
    // Open is not called.
    if (const HouseEmployee* const employee = who == kWorksInHouse ? house.FindEmployee(id) : nullptr)
        Open(who, id, employee->shownKind, employee->name);
    else if (const HouseSolHall* const sol = who == kLivesInHouse ? house.FindSolHall(id) : nullptr)
        Open(who, id, sol->kind, sol->name);
}

// Counts UTF-16 units, as size() does in Confirm. A name of 10 units passes where the limit is 12
// but is too long in area 5, where it is 9.
static size_t LongestName()
{
    constexpr int32_t kArea4 = 4, kArea5 = 5;
    const int32_t area = pclClient->GetServiceArea();
    return area == kArea4 ? 8 : area == kArea5 ? 9 : 12;
}

void CFSolChangeNameDlg::Confirm()
{
    constexpr int32_t kNotHis = 3179, kTooLong = 814, kBadName = 227, kBadNameMore = 226, kNoItem = 476;
    constexpr int32_t kTitle = 786, kQuestion = 785, kHouseTitle = 4385, kHouseQuestion = 4386, kRefused = 3,
                      kNameItem = 27;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!IsVisible() || !self)
        return;
    if (member && !member.IsThere())
        return CloseDialog(); // somebody else would get his name
    // Stays null for the house, which skips the check for lent members and selects the house
    // question below.
    const cltSolInfo* const sol = member ? self->GetSol(member.GetPlace()) : nullptr;
    const std::u16string name = newName->GetText();
    if (sol && IsLent(*sol))
        return Tell(NotifyText(kNotHis));
    if (name.size() > LongestName())
        return Tell(NotifyText(kTooLong).WithValues(int32_t(LongestName())));
    // An empty name is allowed: the question then shows the name of the kind, and the request
    // carries the empty text.
    if (!name.empty() && !IsValidNameText(name.c_str()))
    {
        pclClient->QueueEffectSound(kRefused);
        Tell(Format(u"%s\r\n%s", NotifyText(kBadName).Get(), NotifyText(kBadNameMore).Get()));
        return newName->ClearText();
    }
    // A negative result means that the item is not there, so nothing is asked or sent.
    if (self->GetMaster().GetItemInfo()->FindItemByKind(kNameItem) < 0)
    {
        pclClient->QueueEffectSound(kRefused);
        return Tell(NotifyText(kNoItem));
    }
    const char16_t* const kindName = FindKindName(kind);
    const char16_t* const shownName = name.empty() ? kindName : name.c_str();
    // Places count from 0 but the player reads slots from 1: place 2 appears as slot 3.
    const std::u16string question = sol ? InterfaceText(kQuestion).With(u"$slot", member.GetPlace() + 1, u"kindname",
                                              kindName, u"solname", shownName)
                                        : InterfaceText(kHouseQuestion).With(u"changename", shownName);
    // Copies of the fields are captured, so the request matches the mercenary named in the
    // question even if the dialog gets another target before the answer.
    const auto rename = [this, who = member, id = solId, where = target, name]
    {
        SolNameRequest request{ .id = id, .target = where };
        // For the house, place keeps the default of the record.
        if (who)
            request.place = who;
        request.name = name;
        Send(request);
        CloseDialog();
    };
    if (member)
        AskAbout(InterfaceText(kTitle), question, rename, member);
    else
        AskAbout(InterfaceText(kHouseTitle), question, rename);
}
