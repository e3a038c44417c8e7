/*
 * Shows the chosen thing of a collection book in 3D, either by itself or worn by a figure of the
 * player's character, and makes the three books of equipment from one template. Each takes its
 * family, control names and layout file from a BookNames constant, so they differ in data alone.
 * view and hero share one place in the window, which is why both are emptied before either is
 * filled.
 */
#include "dialogs/item/OneShelfBook.h"

#include "core/WindowIds.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "present/ShapeRequest.h"

#include <utility>

void OneShelfBook::ShowModel(const CollectionShelf::Thing& thing)
{
    view.ShowItem(thing.unique, ViewArea(), { .tilt = -10, .turn = -30 });
}

// Turns position and size into edges: x 20 with a width of 100 gives a right edge of 120.
Rect OneShelfBook::ViewArea() const
{
    return { viewPlace->GetX(), viewPlace->GetY(), viewPlace->GetX() + viewPlace->GetWidth(),
        viewPlace->GetY() + viewPlace->GetHeight() };
}

// Starts from what the hero wears now and changes the one part that the class stands for; with
// another class he is shown as he is. If the item or the hero is not found, the place stays as the
// caller left it. Each call that gets through plays his sound, so the caller has to hold back
// repeats.
void OneShelfBook::ShowWorn(int32_t armour)
{
    const cltItemInfo* const info = FindItemInfo({ armour });
    const cltCharClient* const self = FindOwnChar();
    cltCharAppearance look;
    if (!info || !self || !self->GetSolAppearance(look, 0))
        return;
    const auto part = int16_t(armour);
    switch (info->GetClass())
    {
        case ItemClass::Helmet: look.helmet = part; break;
        case ItemClass::Armor: look.armour = part; break;
        case ItemClass::Glove: look.gloves = part; break;
        case ItemClass::Pants: look.trousers = part; break;
        case ItemClass::Boots: look.boots = part; break;
        default: break;
    }
    constexpr int32_t stands = 1;
    hero.Show(*viewPlace, self->GetKind(), &look, kShowHelmet | kShowEquipment, 0);
    hero.Play(stands);
    if (const cltKindInfo* const kind = FindKindInfo(self->GetKind()))
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
}

// What is worn and wielded. Jewellery is too small to be shown in 3D.
namespace
{
    constexpr BookNames kWeapons{ kWeaponFamily, 17654, 17673, 17695, 17696, { u"weapon" }, u"listview_weapon%d",
        u"listview_weapon", u"imagestatic_Registerweapon_%s", u"DUI/Data/FWeaponDictionaryDlg/DLG_WeaponDictionary.ddf",
        u"dialog_WeaponDictionary" };
    constexpr BookNames kArmour{ kDefenceFamily, 17737, 17756, 17778, 17779, { u"Defence" }, u"listview_Defence%d",
        u"listview_Defence", u"imagestatic_Register_%s", u"DUI/Data/FDefenceDictionaryDlg/DLG_DefenceDictionary.ddf",
        u"dialog_DefenceDictionary" };
    constexpr BookNames kJewellery{ kAccessoriesFamily, 17820, 17839, 17861, 17862, { u"Accessories" },
        u"listview_Accessories%d", u"listview_Accessories", u"imagestatic_Register_%s",
        u"DUI/Data/FAccessoriesDictionaryDlg/DLG_AccessoriesDictionary.ddf", u"dialog_AccessoriesDictionary" };

    template <const BookNames& names>
    class EquipmentBook : public OneShelfBook
    {
    public:
        const DialogLayout& Layout() const override
        {
            // Each book has its own static here, built at the first call and kept, so the
            // reference stays valid.
            static const DialogLayout layout = { .file = names.file,
                .dialog = names.dialog,
                .controls = CommonControls<names>(),
                .reopen = Reopen::Closes };
            return layout;
        }

    private:
        const DictionaryFamily& GetFamily() const override { return names.family; }
        void ShowModel(const CollectionShelf::Thing& thing) override
        {
            const ItemClass itemClass =
                FindItemInfo({ thing.unique }) ? FindItemInfo({ thing.unique })->GetClass() : ItemClass::None;
            // The exchange comes first and notes the new thing in any case. The same thing is
            // shown again only if both views are empty.
            if (thing.unique == std::exchange(shown, thing.unique) && (view.IsShown() || hero.IsShown()))
                return; // he greets once
            view.Clear();
            hero.Clear();
            constexpr float spin = 6;
            // Asked before the family, so a shield is shown by itself and turning even in the book
            // of armour, instead of on the hero.
            if (itemClass == ItemClass::Shield || itemClass == ItemClass::Orb)
                view.ShowItem(thing.unique, ViewArea(), { .tilt = 90, .spin = spin });
            else if (&names.family == &kDefenceFamily)
                ShowWorn(thing.unique);
            else if (&names.family == &kWeaponFamily)
                view.ShowItem(
                    thing.unique, ViewArea(), { .tilt = itemClass == ItemClass::Knuckle ? 90 : -90, .spin = spin });
        }

        int32_t shown = 0;
    };
    using CFWeaponDictionaryDlg = EquipmentBook<kWeapons>;
    using CFDefenceDictionaryDlg = EquipmentBook<kArmour>;
    using CFAccessoriesDictionaryDlg = EquipmentBook<kJewellery>;
}
REGISTER_DIALOG(CFWeaponDictionaryDlg, kWeaponDictionaryWindow);
REGISTER_DIALOG(CFDefenceDictionaryDlg, kDefenceDictionaryWindow);
REGISTER_DIALOG(CFAccessoriesDictionaryDlg, kAccessoriesDictionaryWindow);
