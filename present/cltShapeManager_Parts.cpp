/*
 * Turns the looks and equipment of a request into names of models and textures on its appearance
 * info. ApplyShape walks through the slots, ApplyPart sends each one to the scale, to a node or to
 * the body, and the names of items and choices come from BuildPartKey. The request is also written
 * to: choosing equipment may clear the visibility bits of hat and mask, and placing a weapon sets
 * weaponInHand. Slots handled later see these changes, so their order matters.
 */
#include "core/Utf.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "game/char/CharActions.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "game/item/cltItemManagerClient.h"
#include "present/cltShapeManager.h"

#include <array>
#include <cstring>

namespace
{
    constexpr int32_t kPlainKind = 5246;
    constexpr int32_t kWholeSuit = 3; // model category: armour, trousers and boots in one

    const cltItemManagerClient& Items() { return pclLogic->GetItemManager(); }

    const cltItemInfo* FindItem(int32_t unique) { return unique > 0 ? FindItemInfo({ unique }) : nullptr; }

    // Reads the appearance as 24 numbers in a row, so that a slot's id can pick its item:
    // equipment starts at index 5, items on nodes at 10. The first 48 bytes of cltCharAppearance
    // must keep that order, or figures wear the wrong things.
    std::array<int16_t, 24> ValuesOf(const cltCharAppearance& appearance)
    {
        std::array<int16_t, 24> values;
        std::memcpy(values.data(), &appearance, sizeof values);
        return values;
    }

    bool IsSpecialHero(int32_t kind) { return IsKestroKind(kind) || IsSuperHeroBowKind(kind); }
    bool IsPartModel(const cltItemInfo* item) { return item && item->HasFlag(cltItemInfo::FitsBody); }

    // The item's own words on its look; the tables name none of these columns.
    int32_t ModelCategory(const cltItemInfo& item) { return item.GetClassValue(cltItemInfo::ValueB); }
    bool HidesBody(const cltItemInfo& item) { return item.GetClassValue(cltItemInfo::LookValue2) != 0; }
    int32_t SizePercent(const cltItemInfo& item) { return item.extraValue; }

    std::string Cut(std::string text, size_t length) { return text.substr(0, length); }

    std::string ModelName(int32_t item, ItemTypeFlag model)
    {
        // An item without a model of this sort gives an empty name, which the callers take as no
        // model.
        const char16_t* name = item > 0 ? Items().GetShortTextIfFlag(item, model) : nullptr;
        return name ? ToUtf8(name) : std::string();
    }
}

void cltShapeManager::ApplyShape(ShapeRequest& request, void*, bool placeWeapons)
{
    const auto* kind = FindKindInfo(request.kind);
    if (!request.info || !request.appearance || !kind || request.character.IsNone())
        return;
    // Must agree with the test in DeclareSlots, which registers body parts only for such kinds.
    const bool dressed = kind->HasAtbFlag(KindFlag::USERCHAR) || IsDefenceKind(request.kind);
    // The looks go first: ChooseHead reads the hat's visibility as the request brought it, while
    // ChooseEquipment may clear it. The hat node further down then sees the cleared bit.
    if (dressed)
        for (const ShapeTable table : { ShapeTable::Appearance, ShapeTable::Equipment })
            for (int32_t id = 0; id < 5; id++)
                ApplyPart(request, *FindShapeSlot(table, id));

    if (kind->HasAtbFlag(KindFlag::MONSTER | KindFlag::SYSTEMNPC))
        return;
    for (const int32_t node : { kMainWeaponNode, kSecondWeaponNode, kHatNode, kBodyNode })
    {
        if (node >= kHatNode && !dressed)
            continue;
        // Only meant for the two weapon nodes; for hat and body the test below never gets as far
        // as using it.
        const int32_t back = node == kMainWeaponNode ? kMainWeaponBack : kSecondWeaponBack;
        if (node >= kHatNode || !placeWeapons || !SetWeaponPlacement(request, node, back))
            ApplyPart(request, *FindShapeSlot(ShapeTable::Attach, node));
    }
}

void cltShapeManager::ApplyPart(ShapeRequest& request, const ShapePartSlot& part)
{
    if (!request.info || !request.appearance)
        return;
    switch (part.kind)
    {
        case ShapeSlotKind::Scale: ApplyScale(request); break;
        case ShapeSlotKind::Attached: ApplyAttached(request, part); break;
        case ShapeSlotKind::Part: ApplyBodyPart(request, part); break;
        default: break; // textures come with their parts
    }
}

void cltShapeManager::ApplyScale(ShapeRequest& request)
{
    const auto& look = *request.appearance;
    // A size of 0 counts as 100 percent. A mount multiplies it: size 120 on a mount with 150 gives
    // 1.2 * 1.5 = 1.8. With request.mount at -1 the appearance's mount is ignored.
    float scale = look.size ? float(look.size) / 100 : 1;
    const auto* mount = request.mount != -1 ? FindItem(look.mount) : nullptr;
    if (mount && SizePercent(*mount) > 0)
        scale *= float(SizePercent(*mount)) / 100;
    request.info->SetOverallScale(scale);
}

// --- Models on nodes -------------------------------------------------------------------------------------------------

void cltShapeManager::ApplyAttached(ShapeRequest& request, const ShapePartSlot& part)
{
    const std::string node = GetNodeName(part.id, request.kind);
    if (!HasNode(request.character, node.c_str()))
        return;
    const auto values = ValuesOf(*request.appearance);
    int32_t item = values[size_t(part.id) + 10];
    // All the given bits must be set, so a helmet needs both its own bit and that of the
    // equipment.
    const auto shows = [&](uint32_t bits) { return (request.visibility & bits) == bits; };
    // Below game state 10, and for kinds without a hero's index, the choices of what to hide do
    // not count here.
    if (pclClient->GetGameState() >= 10 && IsHeroKindIndex(request.kind))
    {
        const auto* mount = request.mount != -1 ? FindItem(request.appearance->mount) : nullptr;
        // Weapons, and the body node on a mount that hides the body, are cleared at once, whatever
        // item is there.
        if ((part.id <= kSecondWeaponNode && !shows(kShowWeapons)) ||
            (part.id == kBodyNode && mount && HidesBody(*mount)))
            return request.info->ClearItem(node.c_str());
        // Setting the item to 0 instead of returning lets a hidden hat make way for the helmet
        // below. For the body and the mask it leads to an empty key, which clears the node.
        if ((part.id == kHatNode && !shows(kShowHat)) || (part.id == kBodyNode && !shows(kShowBody)) ||
            (part.id == kFaceNode && !shows(kShowMask)))
            item = 0;
    }
    // Hat and helmet share this node, and the hat comes first. A helmet that is itself a part of
    // the body is dropped again in AttachAt, as ChooseEquipment shows it.
    if (part.id == kHatNode && !item && shows(kShowHelmet | kShowEquipment))
        item = request.appearance->helmet;
    AttachAt(request, part.id, node, item);
}

void cltShapeManager::AttachAt(ShapeRequest& request, int32_t attachNode, const std::string& node, int32_t item)
{
    // An item that replaces a part of the body hangs on no node.
    const std::string key =
        IsPartModel(FindItem(item)) ? std::string() : BuildPartKey(ShapeTable::Attach, attachNode, request.kind, item);
    // The node is cleared rather than left alone, or the item worn before would stay on it.
    if (key.empty())
        request.info->ClearItem(node.c_str());
    else
        request.info->SetItem(node.c_str(), key.c_str(), "DM");
}

bool cltShapeManager::SetWeaponPlacement(ShapeRequest& request, int32_t attachNode, int32_t dummyNode)
{
    enum Carry : int32_t
    {
        kNotAtAll = 0,
        kInHand = 1, // whenever it is not peaceful; any other: always on the back
    };
    const auto* kind = FindKindInfo(request.kind);
    if (!request.info || !request.appearance || !kind || kind->HasAtbFlag(KindFlag::MONSTER | KindFlag::SYSTEMNPC))
        return false;
    const std::string hand = GetNodeName(attachNode, request.kind), back = GetDummyName(dummyNode, request.kind);
    // Both places are needed to move a weapon between them. On false, ApplyShape attaches it as an
    // ordinary part.
    if (!HasNode(request.character, hand.c_str()) || !HasNode(request.character, back.c_str()))
        return false;

    const int32_t carry = kind->GetColumn(cltKindInfo::CarriedWeapon);
    // With a carry value of 1, a fight puts the weapon in the hand and a peaceful motion on the
    // back. With 2 it is on the back in both.
    const bool inHand = !IsPeaceAction(request.motion) && carry == kInHand;
    // The place not in use is emptied first, so that the weapon is never seen twice.
    request.info->ClearItem((inHand ? back : hand).c_str());
    const bool isHidden =
        pclClient->GetGameState() >= 10 && IsHeroKindIndex(request.kind) && !(request.visibility & kShowWeapons);
    // Nothing is to be seen, so the other place is emptied, too. The answer is still true, which
    // keeps ApplyShape from attaching the weapon after all; weaponInHand keeps its value.
    if (carry == kNotAtAll || isHidden)
        request.info->ClearItem((inHand ? hand : back).c_str());
    else
    {
        AttachAt(request, attachNode, inHand ? hand : back, ValuesOf(*request.appearance)[size_t(attachNode) + 10]);
        request.weaponInHand = inHand;
    }
    return true;
}

// --- Parts of the body -----------------------------------------------------------------------------------------------

void cltShapeManager::ApplyBodyPart(ShapeRequest& request, const ShapePartSlot& part)
{
    Choice choice;
    if (part.table == ShapeTable::Appearance)
        choice = ChooseHead(request, part);
    else if (!ChooseEquipment(request, part, choice))
        return;
    if (choice.mapBase.empty())
        choice.mapBase = choice.key;
    request.info->SetPartModel(part.name, choice.key.c_str());
    ApplyTexture(*request.info, request.kind, part.name, choice);
}

cltShapeManager::Choice cltShapeManager::ChooseHead(const ShapeRequest& request, const ShapePartSlot& part) const
{
    const auto& look = *request.appearance;
    const bool isHead = part.id == 0, defence = IsDefenceKind(request.kind);
    const auto coversHead = [](const cltItemInfo* item) { return item && item->HasFlag(cltItemInfo::WholeHead); };
    const auto shows = [&](uint32_t bits) { return (request.visibility & bits) == bits; };
    Choice choice;
    const auto* hat = FindItem(look.hat);
    // For defence kinds a helmet does not replace the head, whatever the visibility says.
    const bool underHelmet = coversHead(FindItem(look.helmet)) && shows(kShowHelmet | kShowEquipment) && !defence;
    // For special heroes a hat marked BowHeroHead leaves the head as it is, though it covers it on
    // others.
    const bool underHat =
        coversHead(hat) && shows(kShowHat) && !(IsSpecialHero(request.kind) && hat->HasFlag(cltItemInfo::BowHeroHead));
    // Only the head gives way to the 100 model. The hair is still looked up as usual.
    if (isHead && (underHelmet || underHat))
        choice.key = std::string(part.name) + "100";
    else
    {
        choice.key = BuildPartKey(ShapeTable::Appearance, part.id, request.kind, isHead ? look.head : look.hair);
        // A choice that this model lacks is replaced. Its key is handed on, because DefaultChoice
        // may still use it for the texture or keep it.
        if (choice.key.empty() || !HasPart(request.character, part.name, choice.key.c_str()))
            choice = DefaultChoice(request, part, choice.key);
    }
    char colour[32];
    // An unknown hair colour leaves the choice's map at MAP00, or at what the default has set.
    if (!isHead && parts.FindSlot(kHairColours, look.hairMap) >= 0)
    {
        parts.GetHairMapCode(look.hairMap, colour);
        choice.map = colour;
    }
    return choice;
}

// False: the part stays as it is.
bool cltShapeManager::ChooseEquipment(ShapeRequest& request, const ShapePartSlot& part, Choice& choice) const
{
    const auto& look = *request.appearance;
    const bool defence = IsDefenceKind(request.kind), special = IsSpecialHero(request.kind);
    // A hat or mask may say itself that it is not to be seen.
    const auto visibleItem = [&](int32_t unique, uint32_t bit) -> int32_t
    {
        const auto* item = request.visibility & bit ? FindItem(unique) : nullptr;
        if (!item)
            return 0;
        // Special heroes read the column after the one for all others. A 1 there hides the item,
        // and its bit is cleared in the request itself, so that the nodes applied later hide it as
        // well.
        if (item->GetClassValue(cltItemInfo::LookPairFirst + special) != 1)
            return unique;
        request.visibility &= ~bit;
        return 0;
    };
    const int32_t hat = visibleItem(look.hat, kShowHat), mask = visibleItem(look.face, kShowMask);
    // Defence kinds show their equipment regardless of the visibility bits.
    const bool shown = request.visibility & kShowEquipment || defence;
    const std::string plain = std::string(part.name) + "100";
    const auto useDefault = [&]
    {
        choice = DefaultChoice(request, part, choice.key);
        return true;
    };

    int32_t item = ValuesOf(look)[size_t(part.id) + 5], digit = -1;
    switch (part.id)
    {
        case kHelmetSlot:
            item = hat ? hat : item;
            // A hat needs only its own bit, which visibleItem has tested; a helmet needs its bit
            // and that of the equipment, unless it is a defence kind. Hats and helmets that hang
            // on a node end here and leave the part alone.
            if (!IsPartModel(FindItem(item)) || !(hat || (shown && (request.visibility & kShowHelmet || defence))))
                return false;
            break;
        case kArmourSlot:
        case kGlovesSlot:
            if (mask)
            {
                item = mask;
                // A mask dresses the whole body with one item, whose models differ in the last
                // character: a name SUIT000 becomes SUIT001 for the armour and SUIT002 for the
                // gloves.
                digit = part.id == kArmourSlot ? 1 : 2;
            }
            else if (!shown)
                return useDefault();
            break;
        case kTrousersSlot:
        case kBootsSlot:
        {
            // Under a mask the legs and feet take the plain model. Trousers do so without an item,
            // too, even when the equipment is hidden.
            if (mask || (part.id == kTrousersSlot && !item))
            {
                choice.key = plain;
                return true;
            }
            if (!shown)
                return useDefault();
            const auto* armour = FindItem(look.armour);
            // A whole suit replaces trousers and boots only if this model really has it. Otherwise
            // the armour falls back to its default, and the legs must keep their own items.
            if (armour && ModelCategory(*armour) == kWholeSuit &&
                HasPart(request.character, FindShapeSlot(ShapeTable::Equipment, kArmourSlot)->name,
                    BuildPartKey(ShapeTable::Equipment, kArmourSlot, request.kind, look.armour).c_str()))
            {
                choice.key = plain;
                return true;
            }
            break;
        }
    }

    const auto* info = FindItem(item);
    if (!IsPartModel(info))
        return useDefault();
    choice.key = BuildPartKey(ShapeTable::Equipment, part.id, request.kind, item, digit);
    // Boots keep a key that the model does not have, except HELMET101 and those of a whole suit;
    // other parts go to the default in that case. An empty key always does.
    const bool keepsMissing = part.id == kBootsSlot && choice.key != "HELMET101" && ModelCategory(*info) != kWholeSuit;
    if (choice.key.empty() || (!keepsMissing && !HasPart(request.character, part.name, choice.key.c_str())))
        return useDefault();
    choice.map = info->GetMapCode();
    return true;
}

cltShapeManager::Choice cltShapeManager::DefaultChoice(
    const ShapeRequest& request, const ShapePartSlot& part, const std::string& current) const
{
    const std::string name = part.name;
    const bool onHead = part.table == ShapeTable::Appearance || part.id == kHelmetSlot;
    // Trousers take no skin, so this comes before the skin is looked up.
    if (part.id == kTrousersSlot)
        return { name + "100", {} };
    const int32_t skin = request.appearance->skin;
    const auto* entry = onHead ? nullptr : parts.GetEntry(kSkins, skin);
    // With a skin code 007 and a part P, skins 3 and 4 give the model P000 with the texture base
    // P007. Any other skin in the table has a model of its own, P007. Skins go before the rules
    // for single kinds below.
    if (entry && (skin == 3 || skin == 4)) // these only colour the bare body
        return { name + "000", name + entry->code };
    if (entry)
        return { name + entry->code, {} };
    // The bare model with the texture of the key that was wanted. If none was built yet, the base
    // is empty and ApplyBodyPart puts the model's key there.
    if (IsSuperHeroBowKind(request.kind))
        return { name + "000", current };
    return { request.kind == kPlainKind ? current : name + "100", {} };
}

void cltShapeManager::ApplyTexture(N3DCAppearanceInfo& info, int32_t kind, const char* slot, const Choice& choice) const
{
    const std::string prefix = GetTexturePrefix(kind);
    if (prefix.empty())
        return;
    // For example prefix BODY, base HAIR012 and map MAP03 give BODY|HAIR012_MAP03. A base that is
    // only the slot's name stands for no particular model, so an earlier texture is taken off.
    if (choice.mapBase.size() > 1 && choice.mapBase != slot)
        info.SetPartTexture(
            slot, (prefix + "|" + choice.mapBase + "_" + (choice.map.empty() ? "MAP00" : choice.map)).c_str());
    else
        info.ClearPartTexture(slot);
}

// --- Names of models -------------------------------------------------------------------------------------------------

std::string cltShapeManager::BuildPartKey(
    ShapeTable table, int32_t slot, int32_t kind, int32_t value, int32_t digit) const
{
    constexpr size_t kLongest = 9;
    const auto* info = FindKindInfo(kind);
    if (!info)
        return {};
    if (table == ShapeTable::Appearance)
    {
        // Only slots 0 and 1, head and hair, have codes; the others give an empty key.
        const char* code = slot == 0 ? parts.GetHeadCode(value) : slot == 1 ? parts.GetHairCode(value) : nullptr;
        return code ? Cut(code, kLongest) : std::string();
    }
    if (table == ShapeTable::Equipment)
    {
        // Cut first, then the digit: ARMOUR0005 becomes ARMOUR000 and, with digit 1, ARMOUR001.
        // The digit must be 0 to 9 to stay a single character.
        std::string name = Cut(ModelName(value, cltItemTypeInfo::PartModel), kLongest);
        if (digit >= 0 && !name.empty())
            name.back() = char('0' + digit);
        return name;
    }
    return table == ShapeTable::Attach ? AttachedKey(slot, *info, value) : std::string();
}

// "SWORD|SWD001": the folder and the model.
std::string cltShapeManager::AttachedKey(int32_t slot, const cltKindInfo& kind, int32_t item) const
{
    const std::string model = Cut(ModelName(item, cltItemTypeInfo::AttachedModel), 31);
    std::string category, key = model;
    if (slot <= kSecondWeaponNode)
    {
        // For weapons the folder comes from the kind's hand and not from the item. A GUARDSTONE
        // hand has a fixed model, so it gets a key even without an item.
        category = kind.GetHandModel(slot);
        if (category == "GUARDSTONE")
            return category + "|" + category + "000";
    }
    else
    {
        const auto* type = item > 0 ? Items().GetTypeRecordOfItem(item) : nullptr;
        // Hats and the like take the folder from the item's type, so without an item there is no
        // key, and AttachAt clears the node.
        if (!type)
            return {};
        category = ToUtf8(type->GetCode());
    }
    if (model.empty())
        return {};
    const bool male = kind.GetGender() == 1, special = IsSpecialHero(kind.GetKind());
    // A hat differs by gender and by special hero: model CAP01 becomes M_CAP01, F_CAP01, KZM_CAP01
    // or KZF_CAP01. This test comes first, so the HERO names are only for items on other nodes.
    if (slot == kHatNode)
        key = std::string(special ? "KZ" : "") + (male ? "M_" : "F_") + model;
    else if (const auto* info = FindItem(item); info && info->condition.useSwitch) // made for each kind of hero
        key = std::string(special ? "HEROKZ" : "HERO") + (male ? "M2_" : "F2_") + model;
    // Each half is cut by itself, after the prefix was added: a model name of 31 characters behind
    // M_ loses its last two.
    return Cut(category, 31) + "|" + Cut(key, 31);
}
