/*
 * Shows a squad of up to nine members and what the picked one wears. The data come from a server
 * message through SetCharInfo or from a cltPersonInfo through SetSquadInfo; both start with Reset,
 * fill the squad, draw the portraits, show the window and pick a leader. Later clicks on a
 * portrait or caption go through PickPortrait to PickMember, which draws title, items and figure
 * from the stored state. A member's index in the squad and his place in the formation are
 * different numbers, and GetPositionByte leads from the first to the second.
 */
#include "dialogs/mercenary/CFCharInfoDlg.h"

#include "base/NamedText.h"
#include "dialogs/mercenary/WornPlaces.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltServerList.h"
#include "net/records/PersonRequests.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <cstring>

const DialogLayout& CFCharInfoDlg::Layout() const
{
    using D = CFCharInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3401, u"imagestatic_leftbg", kNoMouse),
        Bind<&D::title>(3375, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(3376, u"statictext_name"),
        Bind<&D::figure>(3378, u"statictext_modelbg"),
        Bind<&D::info>(3377, u"statictext_info", kLineCentre),
        Bind<&D::placeFrames>(4860, u"imagestatic_%s", Each{ kWornPlaceNames }, kNoMouse),
        Bind<&D::places>(4844, u"listview_%s", Each{ kWornPlaceNames }),
        Bind<&D::playsAlone>(4883, u"imagestatic_auto", kNoMouse | kHidden),
        Bind<&D::frames>(
            3379, u"imagestatic_sol%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::PickPortrait>),
        Bind<&D::captions>(
            3389, u"colorstatic_sol%d", From(0), DT_CENTER, When<EVENT_DUI_COLORSTATOC_LBUTTONDOWN, &D::PickPortrait>),
        CloseButton(u"button_close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/CharInfo/DLG_CharInfo.ddf",
        .dialog = u"dialog_CharInfo",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCharInfoDlg, CFCharInfoDlg::kId);

CFCharInfoDlg::CFCharInfoDlg() = default;
CFCharInfoDlg::~CFCharInfoDlg() = default;

void CFCharInfoDlg::OnCreate() { ScalePosition(*this); }

void CFCharInfoDlg::Hide()
{
    view.Clear();
    CDialogInterface::Hide();
}

void CFCharInfoDlg::Reset()
{
    view.Clear();
    for (cltSolInfo& member : squad)
    {
        member.CreateItemInfo();
        member.Reset();
    }
    charId = {};
    // Needed for a new squad: PickMember returns early for the index that is already picked, and
    // would otherwise leave the figure undrawn when the leader has the same index as before.
    picked = -1;
    showFlags = 0;
    masterLooks = {};
    masterName.clear();
    // Reset can run before the controls exist, and the pointers to them have no initial value.
    if (Created())
        playsAlone->SetVisible(false);
}

// --- What there is to see --------------------------------------------------------------------------------------------

// The server sends items as they lie in its memory.
static void ReadWorn(cltPItemInfo& items, const std::byte (&records)[25][56])
{
    // The records are copied byte for byte, so cltItem must keep their layout of 56 bytes. A
    // change of its size stops the build here; fields that merely change places do not.
    static_assert(sizeof(cltItem) == sizeof records[0]);
    for (int32_t i = 0; i < int32_t(std::size(records)); i++)
        if (cltItem* const item = items.GetRecord(i))
            std::memcpy(static_cast<void*>(item), records[i], sizeof *item);
}

void CFCharInfoDlg::SetCharInfo(const cltMsg& msg)
{
    constexpr int32_t lookedAtMonster = 85, othersPower = 4619, aMonster = 902;
    Reset();
    const auto body = msg.Body<PersonPrivateInfo>();
    // Reset has already run, so a message that is turned down here still removes the former squad.
    if (!body || body->charId.value < 1)
        return;
    for (size_t i = 0; i < squad.size(); i++)
        if (squad[i].ReadWire(body->members[i]) && squad[i].GetItemInfo())
            ReadWorn(*squad[i].GetItemInfo(), body->worn[i]);
    const auto first = std::ranges::find_if(squad, &cltSolInfo::IsUsed);
    // PickLeader relies on this: it uses the index it finds without a check, so one member at
    // least must be in use.
    if (first == squad.end())
        return;
    charId = body->charId;
    showFlags = body->showFlags;
    std::ranges::copy(body->masterItems, masterLooks.begin());
    char16_t name[32];
    masterName = ResolveTextRef(name, std::size(name), std::u16string(body->name).c_str());

    // Ids above kPlayers are not players: they get no equipment frames, and only the summed power
    // in place of a description.
    const bool isPlayer = charId.value <= cltCharManager::kPlayers;
    for (int32_t i = 0; i < kPlaces; i++)
    {
        places[size_t(i)]->SetVisible(isPlayer && body->showsEquipment);
        placeFrames[size_t(i)]->SetVisible(isPlayer && body->showsEquipment);
    }
    playsAlone->SetVisible(isPlayer && body->playsAlone);
    const cltKindInfo* const kind = first->GetKindInfo();
    const bool isMonster = kind && kind->HasAtbFlag(KindFlag::MONSTER);
    info->SetVisible(!isMonster);
    if (isMonster)
    {
        // Looking at a monster is reported as a quest condition, and the description is left
        // hidden.
        if (cltCharClient* const self = FindOwnChar())
            self->ReportQuestCondition(lookedAtMonster, 0, 0);
    }
    else
        info->SetText(isPlayer ? DescribePlayer(*body) : InterfaceText(othersPower).WithValues(SumPower().c_str()));
    // The portraits come before the pick, because ShowPortraits gives the captions their unpicked
    // colour and would wipe out the mark of the leader.
    ShowPortraits();
    Show();
    PickLeader();
    // This has to follow PickLeader, which has just put the leader's own name into the title.
    if (isMonster)
        title->SetText(InterfaceText(aMonster).Get()); // until one of them is picked
}

void CFCharInfoDlg::SetSquadInfo(const cltPersonInfo& person)
{
    Reset();
    for (size_t i = 0; i < squad.size(); i++)
        if (const cltSolInfo* const member = person.GetSol(int32_t(i)))
            squad[i].CopyWithItems(*member);
    const auto first = std::ranges::find_if(squad, &cltSolInfo::IsUsed);
    if (first == squad.end())
        return;
    charId = {};
    masterName = person.GetName();
    info->SetVisible(false);
    for (size_t i = 0; i < places.size(); i++)
    {
        places[i]->SetVisible(true);
        placeFrames[i]->SetVisible(true);
    }
    ShowPortraits();
    Show();
    PickLeader();
}

std::u16string CFCharInfoDlg::SumPower()
{
    int64_t power = 0;
    // Unused slots and negative powers count as 0, so 900, -1 and 100 make 1000. The sum has 64
    // bits, so nine large powers do not overflow it.
    for (cltSolInfo& member : squad)
        power += member.IsUsed() ? std::max(member.GetBattlePower(), 0) : 0;
    return GroupedNumber(power);
}

std::u16string CFCharInfoDlg::DescribePlayer(const PersonPrivateInfo& player)
{
    constexpr int32_t fromServer = 2139, power = 4044;
    std::u16string text;
    WorldRecord world;
    // The server's line is left out if its number is not found in the list.
    if (pclClient->HasServerAttribute(kServerSeveralServers) &&
        pclClient->GetServerList().FindServer(player.server, world))
        text += InterfaceText(fromServer).WithValues(world.name) + u"\r\n";
    if (!player.guild.empty())
    {
        // The space belongs to the rank: a guild without a rank name leaves none at the end of its
        // line.
        const std::u16string_view rank = NGuildManager_Client::GetRankName(player.guildLevel);
        text += Format(u"%s%s%s\r\n", std::u16string_view(player.guild), rank.empty() ? u"" : u" ", rank);
    }
    return text + InterfaceText(power).WithValues(SumPower().c_str());
}

const char16_t* CFCharInfoDlg::NameOf(int32_t member) const
{
    // A hero goes by his master's name if there is one, then comes the member's own name, then the
    // name of his kind. The pointer may lead into masterName, so it must not be kept across a
    // Reset.
    const cltSolInfo& sol = squad[size_t(member)];
    if (IsHeroKindIndex(sol.GetKind()) && !masterName.empty())
        return masterName.c_str();
    return *sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind());
}

// Everybody stands where he stands in the formation.
void CFCharInfoDlg::ShowPortraits()
{
    constexpr uint64_t unknownLevel = uint64_t(KindFlag::AUTOLEVELING);
    // Places are emptied first, because the loop below touches only those where somebody stands.
    for (size_t i = 0; i < captions.size(); i++)
    {
        captions[i]->ClearText();
        frames[i]->SetVisible(false);
    }
    for (int32_t i = 0; i < kMembers; i++)
    {
        const cltSolInfo& member = squad[size_t(i)];
        const cltKindInfo* const kind = member.GetKindInfo();
        const size_t place = member.GetPositionByte();
        // Somebody with a place of 9 or more has no frame and is left out here, though PickLeader
        // may still pick him.
        if (!member.IsUsed() || !kind || member.GetLevel() < 1 || place >= captions.size())
            continue;
        frames[place]->SetVisible(true);
        SetCharPortrait(frames[place], member.GetKind(), true);
        ColourCaption(i, false);
        captions[place]->SetText(u"\r" + (kind->HasAtbFlag(unknownLevel) ? Format(u"%s Lv ??", NameOf(i))
                                                                         : texts::NameAndLevel.With(u"name", NameOf(i),
                                                                               u"$level", member.GetLevel())));
    }
}

void CFCharInfoDlg::PickPortrait(int32_t place)
{
    // An empty place changes nothing. If two members share a place, the one with the lower index
    // is picked.
    const auto found = std::ranges::find_if(
        squad, [&](const cltSolInfo& member) { return member.IsUsed() && member.GetPositionByte() == place; });
    if (found != squad.end())
        PickMember(int32_t(found - squad.begin()));
}

// The hero, or who comes first where there is none.
void CFCharInfoDlg::PickLeader()
{
    const auto isHero = [](const cltSolInfo& member)
    { return member.IsUsed() && member.GetKindInfo() && member.GetKindInfo()->HasAtbFlag(KindFlag::HERO); };
    auto found = std::ranges::find_if(squad, isHero);
    if (found == squad.end())
        found = std::ranges::find_if(squad, &cltSolInfo::IsUsed);
    // Both searches are done before the index is taken; the callers make sure that the second one
    // finds somebody.
    PickMember(int32_t(found - squad.begin()));
}

void CFCharInfoDlg::ColourCaption(int32_t member, bool isPicked)
{
    constexpr Color usual = 0xFFFFFFFF, boss = 0xFFEE1F1F, chosen = 0xFFFDB42A;
    const cltSolInfo& sol = squad[size_t(member)];
    // The test keeps a member without a frame from reaching past the captions.
    if (const size_t place = sol.GetPositionByte(); place < captions.size())
        captions[place]->SetTextColor(isPicked                                                             ? chosen
                                      : sol.GetKindInfo() && sol.GetKindInfo()->HasAtbFlag(KindFlag::BOSS) ? boss
                                                                                                           : usual);
}

void CFCharInfoDlg::PickMember(int32_t member)
{
    // Set before the early return, because SetCharInfo puts a general title over a monster's name.
    // A click on the leader, who is picked already, must still bring his name.
    title->SetText(NameOf(member));
    if (picked == member)
        return;
    // The former member gets back his usual colour, or that of a boss.
    if (picked >= 0)
        ColourCaption(picked, false);
    picked = member;
    ColourCaption(member, true);
    cltSolInfo& sol = squad[size_t(member)];
    // Two kinds have a look of their own and the rest start from the default. A hero whose
    // character can be found takes that character's look instead.
    cltCharAppearance look = IsSuperHeroBowKind(sol.GetKind())
                                 ? cltCharAppearance{ .head = 6, .hair = 7, .hairMap = 0, .skin = 4, .size = 100 }
                             : IsKestroWhipKind(sol.GetKind())
                                 ? cltCharAppearance{ .head = 0, .hair = 6, .hairMap = 0, .skin = 3, .size = 100 }
                                 : cltCharAppearance();
    cltCharClient* const character = FindCharacterById(charId);
    if (character && IsHeroKindIndex(sol.GetKind()))
        look = character->GetAppearance(); // face and hair
    if (const cltPItemInfo* const items = sol.GetItemInfo())
    {
        // Only the first 15 of the item records have a list in the window.
        for (int32_t i = 0; i < kPlaces; i++)
            SetItemAt(*places[size_t(i)], 0, *items->GetRecord(i));
        // The order counts, since each step writes over the look: the body first, then the
        // clothes, then for a hero what his master shows in their place.
        items->Dress(look, sol.GetKind());
        if (IsHeroKindIndex(sol.GetKind()))
            cltSolInfo::ApplyLookOverrides(look, masterLooks);
    }
    // A skin, if he has one, is drawn instead of his kind. Flags of 0, as Reset leaves them and
    // SetSquadInfo keeps them, stand for kShowAll.
    view.Show(*figure, sol.GetSkin() ? sol.GetSkin() : sol.GetKind(), &look, showFlags ? showFlags : kShowAll);
}
