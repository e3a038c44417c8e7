// How the character is dressed, and what stands over its head.
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/CharActions.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/MarkHead.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "net/records/DAVLeague.h"
#include "present/HeadAnchor.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltCharChatBalloon.h"
#include "present/cltCharHeadMark.h"
#include "present/cltCharNameTag.h"
#include "present/cltShapeManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>

// Dresses a character's field figure, plays its level-up lights and keeps the marks over its head.
// Clothes take one path: the stored appearance is copied, changed for team skins or the simple
// model option, and handed to the shape manager with motion and mount. Lights look for the
// character in a fight first, then in the house, then on the road. The marks are rebuilt at
// intervals, but StepMarks adjusts their height on each call. The field figure cannot be dressed
// until its model is ready and DressModel has made the appearance info.
static constexpr cltCharAppearance kUniformLook{};
static constexpr CharFlag kAnyChief = cltCharStatus::Chief | cltCharStatus::SecondChief;

// --- Dress -----------------------------------------------------------------------------------------------------------

// Once the model is there: which parts of it can be exchanged.
void cltCharClient::DressModel(NCharManager& models)
{
    // UpdateModel comes here while look is empty, so a model is dressed once; ReleaseModelParts
    // empties look for the next. RefreshAppearance gives up without it, so it is filled first.
    look.reset(CreateAppearanceInfo());
    pclClient->GetShapeManager().DeclareSlots(look.get(), kind, modelKey);
    models.CollectAppearanceInfo(modelKey, look.get());
    RefreshAppearance(false);
}

// Whoever is in a house has a figure of its own there. It changes clothes where it sits; another kind needs a new one.
static void DressAtHome(const cltCharClient& self)
{
    cltHousingCharManager& people = pclClient->GetHousingChars();
    cltHousingCharInfo* const before = people.GetOwnChar();
    const cltKindInfo* const shown = before ? FindKindInfo(before->GetKind()) : nullptr;
    if (!shown || !shown->HasAtbFlag(KindFlag::HERO))
        return; // what a supper has made of him stays
    if (before->GetKind() == self.GetKind())
        return before->DressAnew();
    // Read before AddChar fills the own slot again, so that the new figure gets the same tile.
    const Point tile = before->GetTile();
    people.AddChar(
        cltHousingCharManager::kOwnSlot, self.GetCharUnique(), self.GetKind(), self.GetName(), tile.x, tile.y);
    pclClient->GetHousingManager().FollowOwnFigure();
}

// False means that the field figure was not touched, for example because its model is not ready;
// the figure at home may have been dressed all the same. With force, the team skin is tried
// without the Battleground test.
bool cltCharClient::RefreshAppearance(bool force)
{
    if (force && IsOwn() && GetInHouse()) // where he is seen; his figure on the road may come later
    {
        GetSolAppearance(appearance, 0);
        DressAtHome(*this);
    }
    NCharManager* const figures = FiguresOf(modelKey);
    if (!figures || !look || !kindInfo || !IsModelReady())
        return false;
    if (IsOwn())
        GetSolAppearance(appearance, 0);
    // A copy, so that skins and the simple look do not get into appearance: StepMount reads the
    // worn mount from there.
    cltCharAppearance worn = appearance;
    const cltCharClient* const own = FindOwnChar();
    const bool bothTimed =
        own && status.Test(cltCharStatus::Battleground) && own->GetStatus().Test(cltCharStatus::Battleground);
    if (force || bothTimed)
        ApplySkinLook(worn);
    if (!IsOwn() && GetClientConfig().simpleCharModelInUse && HasKindFlag(KindFlag::USERCHAR))
    {
        // This comes after the skin and replaces it too: under this option other players keep
        // nothing but their hair and its map.
        worn = kUniformLook;
        worn.hair = appearance.hair;
        worn.hairMap = appearance.hairMap;
    }

    // No flags at all means no choice, so everything is shown. A battle action adds the weapons
    // even when the choice leaves them out: kShowMount alone becomes kShowMount with kShowWeapons.
    const uint32_t chosen = person ? person->GetShowFlags() : 0;
    // The request points at worn, so it is good for this call alone. When Animate asks for the
    // refresh, shownAnimation still holds the motion before, and both the old and the new one are
    // passed on.
    ShapeRequest request{ .character = modelKey,
        .info = look.get(),
        .appearance = &worn,
        .kind = kind,
        .previousMotion = force ? 0 : shownAnimation, // another weapon is put in its place anew
        .motion = animation,
        .visibility = (chosen ? chosen : uint32_t(kShowAll)) | (IsBattleAction(animation) ? kShowWeapons : 0u),
        .mount = mount ? mount->type : -1 };
    cltShapeManager& shapes = pclClient->GetShapeManager();
    shapes.ApplyShape(request, nullptr, true);
    shapes.ApplyAppearance(figures, request, *glows);
    return true;
}

// Looks that the own squad's skins bring, by the mode that the server chose.
void cltCharClient::ApplySkinLook(cltCharAppearance& worn) const
{
    static constexpr struct
    {
        int16_t hat, body, face;
    } kSkins[] = { { 11886, 11698, 3031 }, { 11885, 11697, 3032 } };
    // The cast turns a negative team into a huge number, so one test turns away both no team and a
    // team beyond the table. Team 1 gets hat 11885, body 11697 and face 3032.
    if (size_t(GetBattlegroundTeam()) >= std::size(kSkins))
        return;
    const auto& skin = kSkins[GetBattlegroundTeam()];
    worn.hat = skin.hat;
    worn.body = skin.body;
    worn.face = skin.face;
    worn.mount = 0;
}

// --- Lights ----------------------------------------------------------------------------------------------------------

bool cltCharClient::PlayInFight(int32_t effect, int32_t member) const
{
    const auto* const fighter =
        GetBattlefieldIndex() >= 0
            ? static_cast<const cltBFCharClient*>(FieldFighters().FindCharByOwner(GetCharUnique().value, member))
            : nullptr;
    const cltBattleChar* const figure = !fighter && pclClient->GetBattleManager().IsRunning()
                                            ? pclClient->GetBattleChars().FindFigure(GetSlot(), member)
                                            : nullptr;
    if (fighter || figure)
        pclClient->GetEffectManager().PlayEffect(fighter ? fighter->GetHandle() : figure->GetHandle(), effect, true);
    return fighter || figure;
}

// Who fights, or is in the house with the player, is seen there and not on the road.
static void PlayWhereSeen(const cltCharClient& character, const char16_t* key, int32_t member = 0)
{
    const int32_t effect = GetEffectIndex(key);
    // The tests stop at the first place that takes the effect, so it is not played again on the
    // road.
    if (!character.PlayInFight(effect, member) &&
        !pclClient->GetHousingChars().PlayEffectOnPerson(character.GetCharUnique(), effect))
        pclClient->GetEffectManager().PlayEffect(character.GetCarrier(), effect, true);
}

void cltCharClient::ShowLevelUp(int32_t member) { PlayWhereSeen(*this, u"EFT_LEVELUP", member); }
void cltCharClient::ShowSkillLevelUp() { PlayWhereSeen(*this, u"EFT_SKILL_LEVELUP"); }

// --- Over the head ---------------------------------------------------------------------------------------------------

cltCharHeadMark* cltCharClient::GetHeadMark() const { return headMark.get(); }
cltCharChatBalloon* cltCharClient::GetChatBalloon() const { return chatBalloon.get(); }

const char16_t* cltCharClient::GetTitleText() const
{
    // Null when there is no title to show: no person info, not a player, or title number 0.
    const bool isPlayer = cltCharManager::IsPlayer(identity.unique);
    return person && isPlayer && person->GetTitleNumber() ? owner->GetTitles().GetTitleText(person->GetTitleNumber())
                                                          : nullptr;
}

int32_t cltCharClient::GetNameColourIndex() const
{
    enum Colour : int32_t
    {
        kYellow = 0,
        kGreen = 2,
        kBlue = 4,
        kRed = 7,
        kOrange = 8,
        kWhite = 9,
    };
    if (identity.unique.value <= cltCharManager::kPlayers)
        return kWhite;
    if (HasKindFlag(KindFlag::SYSTEMNPC))
        return kBlue;
    if (HasKindFlag(KindFlag::SOL))
        return kOrange;
    constexpr int32_t notable = 4; // levels
    const cltCharClient* const own = FindOwnChar();
    // Without an own character its level counts as 0. With an own level of 20, level 24 gives red,
    // 16 green, and 17 to 23 yellow.
    const int32_t above = GetLevel() - (own ? own->GetLevel() : 0);
    return above >= notable ? kRed : above <= -notable ? kGreen : kYellow;
}

// In the title of a talk.
void cltCharClient::GetNameColor(float (&out)[4], bool first, int32_t, bool second) const
{
    // The second flag wins over the first. The loop reads the bytes from the top down: 0xFFA4FE
    // gives 255, 164 and 254, or about 1, 0.643 and 0.996.
    const uint32_t colour = second ? 0xF8FBAE : first ? 0xFFA4FE : 0x28AFF5;
    for (int32_t i = 0; i < 3; i++)
        out[i] = float(colour >> (16 - 8 * i) & 255) / 255;
    out[3] = 1;
}

// Null is tested first, because a string_view must not be made from it. The placeholder word
// counts as no name, and MarkHead then takes the kind's name.
static bool HasOwnName(const char16_t* name) { return name && *name && std::u16string_view(name) != u"NOPERSONNAME"; }

static int32_t GuildMarkOf(const cltPersonInfoChild& person)
{
    NGuildUnit* const guild = pclClient->GetGuildManager().FindGuild(person.GetGuildIndex());
    return guild ? guild->GetMark() : person.GetGuildValue(1);
}

// The figure may be another than the one in the field; the mount is passed along only for that
// one. Person info must be there, as it is used without a test.
void MarkHead(const cltCharClient& character, cltCharHeadMark& mark, Char3DKey figure, std::u16string_view behindName)
{
    const cltPersonInfoChild& person = *character.GetPersonInfo();
    const bool isPlayer = character.GetCharUnique().value <= cltCharManager::kPlayers;
    std::u16string name = HasOwnName(character.GetName()) ? character.GetName() : FindKindName(character.GetKind());
    name += behindName;
    mark.Build({ .owner = figure,
        .mount = figure == character.GetChar3DKey() ? character.GetMount() : Char3DKey(),
        .name = name.c_str(),
        .subText = person.HasGuild() ? person.GetGuildName() : nullptr,
        .colour = pclClient->GetCharManager().GetNameColors().GetColor(character),
        .useColour = true,
        .recommended = person.GetRecommended() && !person.HasGuild(), // the guild's line stands there
        .gameMaster = IsGameMaster(&character) && !character.IsHidden(),
        .kind = character.GetKind(),
        .titleIcon = int16_t(person.GetTitleNumber()),
        .rank = isPlayer ? uint8_t(character.GetLeagueTier()) : kDAVNoTier });
    // A guild with an empty name gets the same line as none: no text and mark -1. The name Foo
    // would stand as [Foo].
    const char16_t* const guild = person.HasGuild() ? person.GetGuildName() : u"";
    mark.SetGuildLine(figure, *guild ? Format(u"[%s]", guild).c_str() : u"", *guild ? GuildMarkOf(person) : -1,
        character.GetStatus().Test(kAnyChief), character.GetKind());
}

// Now and then: a name, a guild or a title may have changed.
void cltCharClient::RefreshNamePlate()
{
    constexpr uint32_t kPlayerPause = 1000, kOtherPause = 2500;
    const bool isPlayer = identity.unique.value <= cltCharManager::kPlayers;
    const uint32_t now = pclClient->GetClock();
    if (now - namePlateClock < (isPlayer ? kPlayerPause : kOtherPause))
        return;
    namePlateClock = now;

    MarkHead(*this, *headMark, modelKey);
    nameTag->Build(GetTitleText(), modelKey, this);
}

// At 0 the pause counts as over once the client's clock itself is past it, so the next
// RefreshNamePlate builds again. Mounting and dismounting need this, because they release the name
// tag.
void cltCharClient::UpdateAttachedEffect() { namePlateClock = 0; }

void cltCharClient::ShowName(bool on)
{
    headMark->SetVisible(on);
    nameTag->SetVisible(on);
    if (!on)
        return;
    const float size = SizeOverHead(worldPos);
    headMark->SetSize(size);
    nameTag->SetSize(size);
}

void cltCharClient::StepMarks()
{
    constexpr int32_t takesPart = 3;
    if (!hero.eventContents.type || hero.eventContents.part < takesPart) // a crowd comes into view there without names
        RefreshNamePlate();
    static constexpr int32_t runs[] = { 6, 23, 24, 29, 30 }; // straight on, or sideways
    // Set before the height is read: the title stands above the marks and their raise offset, and
    // would otherwise follow the offset of the step before.
    headMark->SetRaised(mounted && mount->flag && std::ranges::count(runs, animation));
    nameTag->SetMarksHeight(headMark->GetMarksHeight() + headMark->GetRaiseOffset());
    nameTag->Update();
    chatBalloon->Update();
    constexpr int32_t bannerPlate = 0;
    // Asked on each step, so the banner comes back after another text in the balloon has closed,
    // as long as the shop is open.
    if (GetShopOpen() && *GetBannerText() && !chatBalloon->IsOpen())
        chatBalloon->ShowForChar(this, GetBannerText(), true, bannerPlate); // his shop's
    StepSigns();
}
