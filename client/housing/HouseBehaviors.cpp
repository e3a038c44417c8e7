// What furniture does: chairs, beds, chests, post boxes, and the menu that any piece has.
#include "core/Random.h"
#include "dialogs/housing/CFHouseChestDlg.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"
#include "dialogs/housing/CHouseFacility_RightclickDlg.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "game/cltClient.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/housing/NActor.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NDecoration.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/housing/cltSupperChangeTable.h"
#include "game/item/cltItemInfo.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>
#include <cstring>

using namespace DECSYS;

namespace
{
    constexpr int16_t kRefusal = 184;

    // The result is false in every case, so that Execute can tell the player and report failure in
    // one return.
    bool Refuse(int32_t text, bool isHeard = true)
    {
        CDialogInterface::Tell(NotifyText(text));
        if (isHeard)
            pclClient->QueueEffectSound(kRefusal);
        return false;
    }

    // Base of the furniture actions below. An Execute may run for the player or for a guest, so
    // what concerns only the player, such as messages to the server, has to be guarded with IsOwn.
    class HouseBehavior : public NBehavior
    {
    public:
        using NBehavior::NBehavior;

    protected:
        static bool IsEditing() { return House().IsEditingOwnHouse(); }
        const SofumRecord* GetRecord() const
        {
            // Goes from the placed decoration to its number and from there to the record. The
            // callers treat null as a piece that can't be used.
            return House().FindSofum(House().GetSofumNumber(entity.GetDecoration()));
        }
        static cltHousingCharInfo* GetPerson(const NActor& actor)
        {
            return pclClient->GetHousingChars().GetChar(actor.GetCharID());
        }
        static bool IsOwn(const cltHousingCharInfo& person)
        {
            return person.GetSlot() == cltHousingCharManager::kOwnSlot;
        }
        // Who sits down or gets up has stopped eating, resting or gathering.
        static void EndWork(const cltHousingCharInfo& person)
        {
            auto* const bar = pclClient->GetDialog<cltFProgressBarDlg>();
            // The slot goes along because the person may be a guest, whose standing up must not be
            // taken for the player's.
            if (bar && bar->IsVisible())
                bar->CancelFor(person.GetSlot());
        }
        bool IsTooFar(const NActor& actor) const
        {
            // Compares squares, which saves the root: with a range of 200, a distance of 250 gives
            // 62500 against 40000 and is too far. Exactly 200 is still near enough, and a piece
            // without the property can be used from anywhere.
            const auto* const range = entity.GetDecoration().properties.Find<NPropertyRange>();
            return range && (actor.GetWorldTranslation() - entity.GetWorldTranslation()).SqrLength() >
                                range->value * range->value;
        }
        // Others in the house see what the player does.
        void TellServer(const NActor& actor, int32_t kind) const
        {
            // Guests run through the same behaviors here, so without this test their actions would
            // be sent from this client as well.
            const cltHousingCharInfo* const person = GetPerson(actor);
            if (!person || !IsOwn(*person))
                return;
            const NiPoint3 place = entity.GetWorldTranslation();
            HouseInteraction told{ .charId = person->GetUnique(),
                .kind = kind,
                .x = place.x,
                .y = place.y,
                .z = place.z,
                .sofum =
                    int16_t(kind == HouseInteraction::kSupper ? -1 : House().GetSofumNumber(entity.GetDecoration())) };
            // Copies one byte less than the field holds, so a long name is cut and the last byte
            // is left as the end of the string.
            std::memcpy(told.behavior, name.data(), std::min(name.size(), sizeof told.behavior - 1));
            pclClient->SendMsg(cltMsg(HouseInteraction::kRequest, told));
        }
    };

    class NBehaviorMenu final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor& actor) override
        {
            const SofumRecord* const record = GetRecord();
            const cltItemInfo* const item = record ? cltHousingManagerClient::GetItem(*record) : nullptr;
            // The item is tested for null before its class is read. Wallpaper and the home itself
            // get no menu, and nothing opens while the player is editing his house.
            if (IsEditing() || !item || item->GetClass() == ItemClass::HouseWallpaper ||
                item->GetClass() == ItemClass::HouseMyHome)
                return false;
            if (IsTooFar(actor))
                return Refuse(1727);
            if (auto* const menu = pclClient->GetOrOpenDialog<CFHouseObjRClickDlg>())
                menu->Open(entity.GetDecoration(), pclClient->GetMousePos());
            return true;
        }
    };

    class NBehaviorDialog final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor&) override
        {
            const auto* const type = entity.GetDecoration().properties.Find<NPropertyDialogType>();
            const SofumRecord* const record = GetRecord();
            // Both ends of the range are included. Types outside it, such as those
            // NBehaviorOnlyDialog serves, are turned away without a message.
            if (IsEditing() || !record || !type || type->value < ChestType::Cabinet || type->value > ChestType::Other)
                return false;
            if (auto* const chest = pclClient->GetOrOpenDialog<CFHouseChestDlg>())
                chest->Open(uint8_t(type->value), record->score, record->number);
            return true;
        }
    };

    class NBehaviorOnlyDialog final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor&) override
        {
            constexpr int16_t kLid = 147;
            const auto* const type = entity.GetDecoration().properties.Find<NPropertyDialogType>();
            const SofumRecord* const record = GetRecord();
            if (IsEditing() || !type || !record)
                return false;
            if (type->value == ChestType::Facility)
            {
                // A negative number means that no facility belongs to this piece; then no menu is
                // opened and the result is false.
                const int32_t facility = House().FindFacilityOf(record->number);
                auto* const menu = facility >= 0 ? pclClient->GetOrOpenDialog<CHouseFacility_RightclickDlg>() : nullptr;
                if (menu)
                    menu->OpenFacilityMenu(facility);
                return menu;
            }
            auto* const box =
                type->value == ChestType::PostBox ? pclClient->GetOrOpenDialog<CFHousePostBoxDlg>() : nullptr;
            if (!box)
                return false;
            // Mode 1 goes to a house the player owns and 0 to anyone else's. It is set before Show
            // so that the box appears in the right one.
            box->SetPostBoxMode(House().IsOwnedByPlayer() ? 1 : 0);
            box->Show();
            pclClient->QueueEffectSound(kLid);
            return true;
        }
    };

    // Chairs and beds: one takes a place, and the next click gives it back.
    template <bool isBed>
    class TakePlace final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor& actor) override
        {
            cltHousingCharInfo* const person = GetPerson(actor);
            if (IsEditing() || !person)
                return false;
            EndWork(*person);
            // The old place is given up only when the new piece has one free. If it is full he
            // stays where he sits and AttachActor decides the rest.
            if (actor.IsAttached() && actor.GetEntity() != &entity && entity.GetFreePlaces())
                actor.DetachFromEntity(); // he changes places
            if (!entity.AttachActor(actor))
            {
                if (!IsOwn(*person))
                    return false; // a guest came too late: the player, who may sit there, hears nothing of it
                // The click has failed, so the piece must go back to a behavior that can be chosen
                // again. A bed returns to its choice of sleeping and menu if it has one; a bed
                // without it, and any chair, returns to its first behavior.
                if (!isBed || !entity.SetCurrentBehavior("MenuAndSleeping"))
                    entity.SelectFirstBehavior();
                return Refuse(isBed ? 1585 : 1586, isBed);
            }
            if (isBed)
                person->Sleep();
            else
                person->Seat();
            // Sent only after the place was taken, so others never see a seat that was refused.
            TellServer(actor, isBed ? HouseInteraction::kLieDown : HouseInteraction::kSeat);
            return true;
        }
        // These names have to match the registrations at the end, which lead to LeavePlace. That
        // is how the next click on the same piece gets the person up.
        std::string_view GetNextBehaviorName() override { return isBed ? "Wakeup" : "Standup"; }
    };

    template <bool isBed>
    class LeavePlace final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor& actor) override
        {
            cltHousingCharInfo* const person = GetPerson(actor);
            if (IsEditing() || !person)
                return false;
            EndWork(*person);
            // Comes before the change of pose and the message, and needs no check for a free place
            // as TakePlace does.
            entity.DetachActor(actor);
            if (isBed)
                person->WakeUp();
            else
                person->StandUp();
            TellServer(actor, isBed ? HouseInteraction::kWakeUp : HouseInteraction::kStandUp);
            return true;
        }
        std::string_view GetNextBehaviorName() override
        {
            // A piece that offers a choice returns to it, so the next click can open the menu
            // again. Any other returns to the first behavior of its specification, which must
            // therefore list at least one.
            const std::string_view choice = isBed ? "MenuAndSleeping" : "MenuAndSeating";
            return entity.FindBehavior(choice) ? choice : entity.GetDecoration().GetSpec().behaviors[0]->name;
        }
    };

    class NBehaviorSupperBuf final : public HouseBehavior
    {
        using HouseBehavior::HouseBehavior;
        bool Execute(NActor& actor) override
        {
            cltHousingCharInfo* const person = GetPerson(actor);
            if (IsEditing() || !person)
                return false;
            if (IsTooFar(actor))
                return Refuse(1728);
            const bool own = IsOwn(*person);
            // Whether the supper is used up is known only for the player, so a guest's meal is
            // shown without asking. The refusal comes before Eat and TellServer, so nobody sees a
            // meal that does not take place.
            if (own && House().HasEaten())
                return Refuse(1729, false);
            person->Eat();
            TellServer(actor, HouseInteraction::kSupper);
            constexpr int32_t kEating = 3;
            constexpr float kSeconds = 10;
            // Only the player gets a bar, and with it EndSupper after ten seconds. For a guest the
            // pointer is null and just the eating is shown.
            if (auto* const bar = own ? pclClient->GetOrOpenDialog<cltFProgressBarDlg>() : nullptr)
            {
                bar->Start(kEating, kSeconds, EndSupper, 0);
                bar->SetText(InterfaceText(3994).Get());
                bar->Begin();
            }
            return true;
        }

    private:
        // Each dish has seven beasts into which it may turn a guest.
        static void EndSupper(int32_t, int32_t result, int32_t)
        {
            // The bar may also report that it is still running; he must go on eating then. Any
            // other result ends the pose, whether the meal was finished or not.
            if (cltHousingCharInfo* const self = pclClient->GetHousingChars().GetOwnChar();
                self && result != cltFProgressBarDlg::kRunning)
                self->Stop();
            if (result == cltFProgressBarDlg::kCancelled)
                return CDialogInterface::Tell(NotifyText(1638));
            // The supper is checked again here because it may have been cleared away or eaten
            // while the bar ran. Only a finished meal looks up a change.
            const SupperChange* const change =
                result == cltFProgressBarDlg::kDone && House().GetInfo().supperOn && !House().HasEaten()
                    ? pclClient->GetSupperChange().FindSupperChange(House().GetInfo().supper)
                    : nullptr;
            // With seven kinds the index runs from 0 to 6. No change gives -1, and an entry of 0
            // or less sends nothing either, so a dish can also have no effect.
            const int32_t kind = change ? change->kinds[size_t(RandomBelow(int32_t(change->kinds.size())))] : -1;
            if (kind > 0)
                CDialogInterface::Send(SupperShape::kRequest, SupperShapeRequest{ .kind = kind });
        }
    };
}

// The name serves three times: it is the key of the registration, it makes the variable unique,
// and it goes to the behavior, whose name TellServer sends. Renaming an entry therefore changes
// the message too. The class comes as variable arguments, so template arguments with commas would
// also pass.
#define HOUSE_BEHAVIOR(name, ...)                                                                                      \
    static const Registered<BehaviorKind> behavior##name({ #name,                                                      \
        [](NEntity& entity) -> std::unique_ptr<NBehavior> { return std::make_unique<__VA_ARGS__>(#name, entity); } })
// A choice does nothing itself but holds the names of other behaviors, so each name in the list
// needs its own registration.
#define HOUSE_CHOICE(name, ...)                                                                                        \
    static const Registered<BehaviorKind> behavior##name({ #name,                                                      \
        [](NEntity& entity) -> std::unique_ptr<NBehavior>                                                              \
        {                                                                                                              \
            return std::make_unique<NCompositeBehavior>(                                                               \
                #name, entity, std::initializer_list<std::string_view>{ __VA_ARGS__ });                                \
        } })

HOUSE_BEHAVIOR(Menu, NBehaviorMenu);
HOUSE_BEHAVIOR(GiveItem, NBehaviorMenu); // its menu offers the gift
HOUSE_BEHAVIOR(Dialog, NBehaviorDialog);
HOUSE_BEHAVIOR(MenuDialog, NBehaviorDialog);
HOUSE_BEHAVIOR(OnlyDialog, NBehaviorOnlyDialog);
// Two names share one class, here and for the beds; they differ only in the name the behavior
// carries and sends.
HOUSE_BEHAVIOR(Seating, TakePlace<false>);
HOUSE_BEHAVIOR(MenuSeating, TakePlace<false>);
HOUSE_BEHAVIOR(Standup, LeavePlace<false>);
HOUSE_BEHAVIOR(Sleeping, TakePlace<true>);
HOUSE_BEHAVIOR(MenuSleeping, TakePlace<true>);
HOUSE_BEHAVIOR(Wakeup, LeavePlace<true>);
HOUSE_BEHAVIOR(SupperBuf, NBehaviorSupperBuf);
// TakePlace and LeavePlace look for MenuAndSeating and MenuAndSleeping by these strings, so a
// change here has to be made there as well.
HOUSE_CHOICE(MenuAndSeating, "Seating", "Menu");
HOUSE_CHOICE(MenuAndSleeping, "Sleeping", "Menu");
HOUSE_CHOICE(MenuAndOpenDialog, "Dialog", "Menu");
