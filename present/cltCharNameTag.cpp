/*
 * Hangs a character's name on a plate over its figure or its mount. Build makes the whole scene
 * branch, or leaves it alone when name and character are unchanged. Update then keeps its height
 * current and takes it down once the character has no figure or the camera comes close. The flag
 * built is set only after the branch hangs in the scene, so Release knows whether there is
 * something to detach. Colour, mount and base height are read only in Build.
 */
#include "present/cltCharNameTag.h"

#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltCharNameColorManager.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "net/records/ServerInfo.h"
#include "present/HeadAnchor.h"
#include "present/IFreeTypeResourceManager.h"
#include "present/KZ3DFontString.h"
#include "present/ScreenSpace.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiSourceTexture.h"

#include <cmath>

namespace
{
    constexpr float kModelUnits = 40;
    constexpr uint32_t kTextSize = 9;

    struct Rgb
    {
        int red = 255, green = 255, blue = 255;
        operator NiColorA() const { return { float(red) / 255, float(green) / 255, float(blue) / 255 }; }
    };

    constexpr Rgb kByIndex[] = { { 248, 255, 63 }, { 152, 255, 60 }, { 0, 183, 52 }, { 66, 236, 255 }, { 58, 123, 255 },
        { 156, 136, 255 }, { 255, 164, 254 }, { 255, 36, 128 }, { 255, 202, 5 } };

    constexpr uint64_t Bit(int number) { return uint64_t(1) << number; }

    Rgb ColourOf(cltCharClient& character)
    {
        const auto& status = character.GetStatus();
        Rgb colour;
        const auto* kind = character.GetKindInfo();
        const CharId unique = character.GetCharUnique();
        if (kind && kind->HasAtbFlag(Bit(3))) // townspeople
        {
            colour = { 255, 170, 5 };
            if (kind->HasAtbFlag(Bit(6)))
                colour = { 255, 140, 254 };
            else if (kind->HasAtbFlag(Bit(9) | Bit(45)))
                colour = { 22, 181, 255 };
        }
        else if (unique.value >= 22'000 && unique.value <= 23'499)
            colour = { 255, 213, 46 };
        else if (status.Test(entered::First | entered::Second | cltCharStatus::ThirdLeague))
        {
            // An index outside 0 to 8 gives white, the default of Rgb.
            const int32_t index = character.GetNameColourIndex();
            colour = index >= 0 && size_t(index) < std::size(kByIndex) ? kByIndex[index] : Rgb();
        }

        // A side's colour overrides every case above. Its lowest byte is red: 0xFF8040 gives red
        // 64, green 128 and blue 255.
        if (const std::optional<uint32_t> side = GetSideColour(character))
            colour = { int(*side & 255), int(*side >> 8 & 255), int(*side >> 16 & 255) };
        return colour;
    }
}

cltCharNameTag::cltCharNameTag() = default;
cltCharNameTag::~cltCharNameTag() { Release(); }

bool cltCharNameTag::IsHidden(Char3DKey character) const { return character.IsNone() || IsCameraCloseUp(); }

void cltCharNameTag::Build(const char16_t* newName, Char3DKey key, cltCharClient* character)
{
    auto* models = FiguresOf(key);
    if (!newName || !character || !models || IsHidden(key))
    {
        Release();
        return;
    }
    // An empty name leaves the present tag as it is, whereas a null one takes it down.
    if (!*newName || (built && name == newName && owner == character))
        return;
    const NiNode* root = models->GetCharRootNode(key);
    const float scale = root ? root->GetScale() : 0;
    Release();
    // A scale of 0 has no inverse for the node below, so such a figure, or one without a root,
    // stays without a tag.
    if (scale == 0)
        return;
    name = newName;
    owner = character;

    const NiColorA colour = ColourOf(*character);
    text = new KZ3DFontString(
        cltFreeTypeCharSetManager::GetInstance(), 0, newName, kTextSize, &colour, KZ3DFontString::kCentred);

    // A rider's name hangs on the mount.
    const Char3DKey mount = character->GetMount();
    const bool rides = !mount.IsNone() && models->HasCharNode(mount, "ROOT");
    const Char3DKey carrier = rides ? mount : key;
    NiPoint3 top, base, upper, lower;
    models->GetCharBounds(carrier, upper, lower);
    if (!models->GetCharNodePosition(carrier, "NAMEDM1", top))
        top = upper;
    if (!models->GetCharNodePosition(carrier, "ROOT", base))
        base = lower;
    const float size = rides ? models->GetCharRootNode(mount)->GetScale() : scale;
    const float height = rides ? MeasureRider(*models, key, mount).height : top.z - base.z;
    // Dividing by the scale gives the height of the unscaled figure: 3 in the world at scale 2
    // becomes 60 units.
    baseHeight = size == 0 ? 0 : height * kModelUnits / size;
    const auto& raise = character->GetNameRaise();
    constexpr float kStep = 5;
    baseHeight +=
        kStep * float(pclClient->HasServerAttribute(kServerSeveralServers) + (raise.height > 0) + (raise.on != 0));

    plate = std::make_unique<NkBillUnit>();
    plate->CreateRowNoDepth(text->GetWidth() * kModelUnits + 530, text->GetHeight() * kModelUnits + 396, 1, 1, 1, 2);
    static const NiPointer<NiSourceTexture> picture = NiSourceTexture::Create(u".\\NGimg\\RankMark_BG.tga");
    plate->SetTexture(picture);
    plate->SetAlpha(picture ? 0.4f : 0);

    node = new NiNode;
    // The inverse cancels the figure's own scale: at 0.5 the node gets 2.
    usualScale = rides ? 1 : std::abs(1 / scale);
    node->SetScale(usualScale);
    plate->GetNode()->AttachChild(text->GetNode());
    node->AttachChild(plate->GetNode());
    // Where attaching fails, built stays false, so the next Build tries again and Release detaches
    // nothing.
    if (!models->AttachToNamedNode(carrier, "ROOT", node))
        return;
    hangsOn = carrier;
    built = true;
    Place();
    node->UpdateProperties();
    node->UpdateEffects();
    SetVisible(true);
}

void cltCharNameTag::Place()
{
    constexpr float kGap = 8;
    // With a base of 60 and marks of 12 the name stands at 80; without marks it stands at 60, with
    // no gap.
    node->SetTranslate(0, 0, baseHeight + (marksHeight > 0 ? marksHeight + kGap : 0));
    node->Update(0);
}

void cltCharNameTag::Update()
{
    if (!built)
        return;
    // The tag is taken down here, not just culled, so only a new Build brings it back. The owner
    // must stay alive while built is set.
    if (IsHidden(owner->GetChar3DKey()))
        return Release();
    SetVisible(true);
    Place();
}

void cltCharNameTag::SetSize(float factor)
{
    // The factor works on usualScale. Build sets the node back to that scale, so a factor has to
    // be given again after a rebuild.
    if (!node || node->GetScale() == usualScale * factor)
        return;
    node->SetScale(usualScale * factor);
    node->Update(0);
}

void cltCharNameTag::SetVisible(bool on)
{
    if (node)
        node->SetCulled(!on);
}

void cltCharNameTag::Release()
{
    // Detaching needs hangsOn and node, so it comes before both are cleared.
    if (auto* models = built ? FiguresOf(hangsOn) : nullptr)
        models->DetachFromNamedNode(hangsOn, "ROOT", node);
    name.clear();
    text = nullptr;
    plate.reset();
    node = nullptr;
    hangsOn = {};
    built = false;
}
