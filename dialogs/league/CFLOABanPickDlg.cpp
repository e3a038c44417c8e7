/*
 * Drives the window where two sides pick heroes, then ban and pick mercenaries in turns, and at
 * last arrange their places. The roster supplies the entries, and an entry's number is also its
 * index in portraits, weapons, marks and taken. A click on a portrait sends a provisional choice,
 * and Select sends the final one. Bans and picks are entered only when the server's news comes in
 * through OnPick, while BeginTurn moves the tabs, lights and slot effects to the side whose turn
 * it is. Action refreshes the clock and the list every 16 ms.
 */
#include "dialogs/league/CFLOABanPickDlg.h"

#include "core/Random.h"
#include "dialogs/league/CFLOASolSkillInfoDlg.h"
#include "dialogs/league/CFLOASwitchSolDlg.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <cwctype>

namespace
{
    constexpr const char16_t* kSideNames[] = { u"A", u"B" };
    constexpr const char16_t* kGroupNames[] = { u"All", u"Melee", u"Range", u"Magic" };
    constexpr const char16_t* kPhaseIcons[] = { u"HeroPick", u"SolBan", u"SolPick", u"SwitchSol" };
    constexpr const char16_t *kBanMark = u"dui/image/Dav_mid-icon_17_51X62.tga",
                             *kPickMark = u"dui/image/Dav_mid-icon_04_51X62.tga";
    constexpr Size kMark{ 51, 62 };

    constexpr int16_t kBanSound = 4773, kPreviewSound = 4774, kTurnSound = 4775, kPickSound = 4776, kOpenSound = 4778;

    // These are base numbers to which an index is added: the four tabs use 3 to 6, and slot 2 uses
    // 12 while open and 22 once filled. More than ten slots would run from one range into the
    // next.
    enum Effect : int32_t
    {
        kSelectGlow,
        kOtherTurn,
        kOwnTurn,
        kFirstTab,
        kFirstSlot = 10, // still to be filled
        kFirstFilled = 20,
        kBanSlot = 30,
    };
    constexpr struct
    {
        int32_t effect;
        const char16_t* file;
        float scale;
    } kEffects[] = { { kSelectGlow, u"NGimg\\DAV_MAIN_BUTTON.nif", 1.65f },
        { kOtherTurn, u"NGimg\\DAV_MAIN_SIDE_TURN_BLUE.nif", 2.9f },
        { kOwnTurn, u"NGimg\\DAV_MAIN_SIDE_TURN_RED.nif", 2.9f },
        { kFirstTab, u"NGimg\\DAV_MAIN_TOP_TAP_01.nif", 2.9f },
        { kFirstTab + 1, u"NGimg\\DAV_MAIN_TOP_TAP_02.nif", 2.9f },
        { kFirstTab + 2, u"NGimg\\DAV_MAIN_TOP_TAP_03.nif", 2.9f },
        { kFirstTab + 3, u"NGimg\\DAV_MAIN_TOP_TAP_04.nif", 2.9f } };

    // How mercenaries fight, by their weapons.
    enum Group : int32_t
    {
        kAll,
        kMelee,
        kRange,
        kMagic,
        kNoGroup,
    };
    // Indexed by the number of the WeaponType, so the rows must keep the order of that
    // enumeration. Picture 0 means that the weapon has no job picture.
    constexpr struct
    {
        Group group;
        int32_t picture; // of the job
    } kWeapons[kWeaponTypes] = { { kNoGroup, 0 }, { kMelee, 2 }, { kMagic, 6 }, { kMelee, 5 }, { kMelee, 9 },
        { kRange, 4 }, { kRange, 3 }, { kRange, 7 }, { kRange, 8 }, { kMelee, 10 }, { kMelee, 1 }, { kNoGroup, 0 },
        { kRange, 11 }, { kNoGroup, 0 }, { kMelee, 12 } };

    // Who fights with two swords is no swordsman.
    WeaponType WeaponOf(const DAVRoster::Entry& entry)
    {
        constexpr int32_t twoSwords = 8; // of the kinds of equipment
        // Only swords need the look-up, as the kind of equipment tells one sword from two. If the
        // kind is unknown, the entry's own weapon stands.
        const cltKindInfo* const info = entry.weapon == WeaponType::Sword ? FindKindInfo(entry.kind) : nullptr;
        return info && info->GetEquipType() == twoSwords ? WeaponType::TwoSwords : entry.weapon;
    }

    // Weapons of kNoGroup have no button of their own, so their entries are listed under kAll
    // alone.
    Group GroupOf(const DAVRoster::Entry& entry) { return kWeapons[size_t(WeaponOf(entry))].group; }

    void ShowJob(CDUIImageStatic& control, const DAVRoster::Entry& entry)
    {
        constexpr int32_t width = 51, height = 19;
        const int32_t picture = kWeapons[size_t(WeaponOf(entry))].picture;
        if (!picture)
            return control.SetTexture(u"");
        // The number is padded to two digits: picture 7 loads Dav_job_button_07_51x19.tga.
        control.SetTexture(Format(u"dui/image/Dav_job_button_%02d_51x19.tga", picture).c_str());
        control.SetTextureRect({ 0, 0, width, height });
    }

    std::u16string Lower(std::u16string_view text)
    {
        // Names and the typed text are both cut here, so a match that lies beyond the 24th
        // character of a name is not found. Shorter text is taken whole.
        constexpr size_t longest = 24;
        std::u16string lower(text.substr(0, longest));
        for (char16_t& letter : lower)
            letter = char16_t(std::towlower(wint_t(letter)));
        return lower;
    }
}

const DialogLayout& CFLOABanPickDlg::Layout() const
{
    using D = CFLOABanPickDlg;
    // Numbered and named controls fill arrays, and From gives the number of the first one: tabs[0]
    // is imagestatic_statBackGround01, but skillButtons[0] is button_skill0. With Each the order
    // of the name list decides, so kPhaseIcons has to follow the order of the phases.
    static constexpr ControlBinding controls[] = {
        Bind<&D::tabs>(16594, u"imagestatic_statBackGround0%d", From(1)),
        Bind<&D::icons>(16603, u"imagestatic_%sIcon", Each{ kPhaseIcons }, kNoMouse),
        Bind<&D::captions>(16607, u"colorstatic_stat%s", Each{ kPhaseIcons }, kNoMouse),
        Unnamed<CDUIColorStatic>(16121, u"colorstatic_Remaintime", kNoMouse),
        Bind<&D::tens>(16122, u"colorstatic_Time1", kNoMouse),
        Bind<&D::seconds>(16123, u"colorstatic_Time2", kNoMouse),
        Bind<&D::message>(16124, u"colorstatic_CurrentMessage", kNoMouse),
        Bind<&D::list>(16598, u"colorstatic_scroll", When<EVENT_DUI_COLORSTATOC_SCROLL, &D::Scroll>),
        Bind<&D::cell>(16599, u"statictext_rayout"),
        Bind<&D::backs>(16239, u"imagestatic_SolListItemBG", kNoMouse),
        Bind<&D::portraits>(16138, u"imagestatic_SolList", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::PickEntry>,
            When<EVENT_DUI_IMAGESTATIC_MOUSEMOVE, &D::Hover>, When<EVENT_DUI_IMAGESTATIC_MOUSEOVER, &D::Hover>,
            When<EVENT_DUI_IMAGESTATIC_MOUSEOUT, &D::StopHover>),
        Bind<&D::weapons>(16340, u"imagestatic_solWpnType", kNoMouse),
        Bind<&D::marks>(16441, u"imagestatic_SolListOverlay", kNoMouse),
        Bind<&D::choice>(16131, u"imagestatic_SolSelectedBox", kNoMouse),
        Bind<&D::above>(1, u"imagestatic_topCover", kNoMouse),
        Bind<&D::below>(1, u"imagestatic_bottomCover", kNoMouse),
        Bind<&D::redSide>(1, u"imagestatic_RedEffect", kNoMouse),
        Bind<&D::blueSide>(1, u"imagestatic_BlueEffect", kNoMouse),
        Bind<&D::searchPicture>(16601, u"imagestatic_search", kNoMouse),
        Bind<&D::searchLabel>(16602, u"statictext_search", kNoMouse),
        Bind<&D::search>(16600, u"imeedit_search", Change<&D::Search>),
        Bind<&D::groups>(16117, u"button_wpnGroup%s", Each{ kGroupNames }, Click<&D::ChooseGroup>),
        Bind<&D::heroLights>(16134, u"imagestatic_HeroBox_%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::banLights>(16136, u"imagestatic_BanTitle_%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::heroes>(16132, u"imagestatic_Hero%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::teams>(16125, u"colorstatic_Team%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::banTitles>(16127, u"colorstatic_SolBan%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::heroNames>(16129, u"colorstatic_HeroName_%s", Each{ kSideNames }, kNoMouse),
        Bind<&D::ownPicks>(
            16542, u"imagestatic_SolA0%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::ShowOwnPick>),
        Bind<&D::otherPicks>(
            16551, u"imagestatic_SolB0%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::ShowOtherPick>),
        Bind<&D::ownWeapons>(16560, u"imagestatic_SolA0%dWpnType", From(1), kNoMouse),
        Bind<&D::otherWeapons>(16569, u"imagestatic_SolB0%dWpnType", From(1), kNoMouse),
        Bind<&D::ownBans>(16578, u"imagestatic_BanListA0%d", From(1), kNoMouse),
        Bind<&D::otherBans>(16586, u"imagestatic_BanListB0%d", From(1), kNoMouse),
        Bind<&D::ownBanNames>(16582, u"statictext_BanListNameA0%d", From(1), kLineLeft),
        Bind<&D::otherBanNames>(16590, u"statictext_BanListNameB0%d", From(1), kLineLeft),
        Bind<&D::skillButtons>(16613, u"button_skill%d", From(0), Click<&D::PickSkill>),
        Bind<&D::skillText>(16620, u"colorstatic_skillExplain"),
        Bind<&D::skillPicture>(16621, u"imagestatic_skillDesc", kNoMouse),
        Bind<&D::solName>(16622, u"statictext_skillSolName"),
        Bind<&D::skillTitle>(16623, u"statictext_skillName"),
        Unnamed<CDUIButton>(16112, u"button_close", Click<&D::AskToLeave>),
        Bind<&D::select>(16114, u"button_select", kDisabled, Click<&D::Select>),
        Bind<&D::ready>(16115, u"button_ready", kHidden, Click<&D::GetReady>),
        Bind<&D::lucky>(16116, u"button_RandomPick", kHidden, Click<&D::PickByLuck>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DAVBanPick.ddf",
        .dialog = u"dialog_loabanpick",
        .controls = controls,
        .actionMs = 16,
        .sheet = kLeagueSheet };
    return layout;
}

void CFLOABanPickDlg::OnCreate()
{
    constexpr int32_t banPickMusic = 22;
    // -1 stands for a slot without an entry, because 0 is already the first entry of the roster.
    for (auto& side : pickedEntries)
        side.fill(-1);
    const auto asControls = [](auto& pictures) { return std::vector<CDUIControl*>(pictures.begin(), pictures.end()); };
    // The spans below only view these vectors, so the vectors must outlive them. At one index all
    // four hold the controls of the same entry.
    const std::vector<CDUIControl*> layers[] = { asControls(portraits), asControls(backs), asControls(weapons),
        asControls(marks) };
    const std::span<CDUIControl* const> pictures[] = { layers[0], layers[1], layers[2], layers[3] };
    roster.Build(*cell, pictures);
    // Has to follow Build, which fills the roster. From here on taken.size() serves as the number
    // of entries in the range checks of the other methods.
    taken.assign(roster.GetEntries().size(), 0);
    for (size_t i = 0; i < taken.size(); i++)
        ShowJob(*weapons[i], roster.GetEntries()[i]);
    for (CDUIColorStatic* const centred : { message, captions[0], captions[1], captions[2], captions[3] })
    {
        const std::u16string words = centred->GetText();
        centred->SetFormatOverride(kLineCentre);
        centred->ClearText(); // else the same words stay where they are
        centred->SetText(words);
    }
    SetStaysActive(true);
    const cltCharClient* const self = FindOwnChar();
    lucky->SetVisible(IsGameMaster(self));
    SetWheelTarget(list);
    roster.Attach(list, above, below);

    CentreOnScreen();
    // The models must be loaded before SetPhaseTabs below places the first of them.
    LoadEffects();
    FilterList();
    // Fills the skill panel with the first entry without selecting it, and nothing is sent to the
    // server.
    ShowEntry(0);
    PlaceChoice(true);
    SetPhaseTabs(kDAVHeroPick);
    ShowTurnMessage(true, kDAVHeroPick);
    pclClient->QueueEffectSound(kOpenSound);
    pclClient->PlayBackgroundMusic(-1, banPickMusic);
}

void CFLOABanPickDlg::LoadEffects()
{
    constexpr float slotScale = 3, banScale = 2.4f;
    effects.SetOwner(this);
    for (const auto& effect : kEffects)
        effects.LoadModel(effect.effect, effect.file, effect.scale);
    effects.LoadModel(kBanSlot, u"NGimg\\DAV_MAIN_CH_SELECTING.nif", banScale);
    // Each pick slot has two models, one while it waits and one once it is filled, because a turn
    // can open several slots at once. Bans are marked one slot at a time and share a single model.
    for (int32_t slot = 0; slot < int32_t(kPicks); slot++)
    {
        effects.LoadModel(kFirstSlot + slot, u"NGimg\\DAV_MAIN_CH_SELECTING.nif", slotScale);
        effects.LoadModel(kFirstFilled + slot, u"NGimg\\DAV_MAIN_CH_SEL.nif", slotScale);
    }
}

void CFLOABanPickDlg::PlaceEffect(int32_t effect, const CDUIControl& at, float shareX, Point offset)
{
    effects.HideModel(effect);
    // shareX runs from 0 at the left edge to 1 at the right, while the height is always the middle
    // of the control. At x 100 with width 40, a share of 0.5 and an offset of 2 give 122.
    effects.PlaceModel(effect, at.GetX() + int32_t(float(at.GetWidth()) * shareX) + offset.x,
        at.GetY() + at.GetHeight() / 2 + offset.y);
    effects.ShowModel(effect);
}

void CFLOABanPickDlg::Action()
{
    const cltDAVCharInfo::Turn turn = pclClient->GetDAVChars().GetTurn();
    // An overrun turn stays at 0, and the remainder by 60 keeps the value within two digits. A
    // turn of 30000 ms that began 12500 ms ago leaves 17500 ms and shows 1 and 7.
    const int32_t remaining = std::max(turn.length - int32_t(pclClient->GetClock() - turn.start), 0) / 1000 % 60;
    tens->SetText(Format(u"%d", remaining / 10));
    seconds->SetText(Format(u"%d", remaining % 10));
    // Run on each tick as well as on scroll events, so the selection frame follows its portrait
    // while the list moves.
    Scroll();
}

void CFLOABanPickDlg::CloseBanPick()
{
    // Ends the whole selection and not just this window: the turn is reset, the frame and the
    // skill window are closed too, and the league client is set free last.
    pclClient->GetDAVChars().ResetTurn();
    SetAction(false);
    pclClient->CloseDialog(kDAVBanPickFrame);
    pclClient->CloseDialog(CFLOASolSkillInfoDlg::kId);
    if (const cltCharClient* const self = FindOwnChar(); self && !self->IsInBattle() && pclClient->IsInGame())
        pclClient->PlayBackgroundMusic(-1); // the map's; a battle has its own
    pclClient->GetDAV().SetFree();
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFLOABanPickDlg::FilterList()
{
    roster.Filter(
        [&](const DAVRoster::Entry& entry)
        {
            // An entry must pass all three tests: the right half of the roster, the typed text
            // anywhere in its name, and the weapon group. An empty pattern and kAll let everything
            // through.
            return entry.isMercenary == listsMercenaries &&
                   (pattern.empty() || Lower(FindKindName(entry.kind)).find(pattern) != std::u16string::npos) &&
                   (group == kAll || GroupOf(entry) == group);
        });
    // The selected entry may just have been filtered out, and then its frame has to go as well.
    PlaceChoice(true);
}

void CFLOABanPickDlg::ChooseGroup(int32_t newGroup)
{
    constexpr int32_t width = 448, height = 25, oneWidth = 112;
    // Nothing is filtered on this path, so callers that changed something else must call
    // FilterList themselves when the group stays the same, as Search and ShowMercenaryList do.
    if (newGroup == group)
        return;
    // The button left behind gets its wide strip back and reacts as a button again, while the
    // chosen one becomes a still picture 112 wide.
    groups[size_t(group)]->SetStaticLook(false);
    groups[size_t(group)]->SetTexture(u"dui/button/dav_mid_button_01_448x34.tga");
    groups[size_t(group)]->SetTextureRect({ 0, 0, width, height });
    groups[size_t(newGroup)]->SetStaticLook(true);
    groups[size_t(newGroup)]->SetTexture(u"dui/image/Dav_mid-icon_18_112X34.tga");
    groups[size_t(newGroup)]->SetTextureRect({ 0, 0, oneWidth, height });
    group = newGroup;
    // A weapon group drops the typed text, and Search in turn goes back to kAll when text is
    // typed. The two filters are therefore never active together.
    if (group != kAll)
    {
        pattern.clear();
        search->ClearText();
    }
    FilterList();
}

void CFLOABanPickDlg::Search()
{
    pattern = Lower(search->GetText());
    // The pattern is already set at this point, and ChooseGroup(kAll) keeps it and filters the
    // list itself. An empty pattern leaves the chosen group alone.
    if (!pattern.empty() && group != kAll)
        ChooseGroup(kAll);
    else
        FilterList();
}

void CFLOABanPickDlg::Scroll()
{
    roster.Update();
    PlaceChoice(false);
}

void CFLOABanPickDlg::PlaceChoice(bool restart)
{
    constexpr int32_t border = 4, alpha = 7, blinkMs = 300;
    // The selection survives scrolling and filtering. Only the frame is hidden while the portrait
    // is out of sight.
    const bool isShown = selected >= 0 && size_t(selected) < taken.size() && portraits[size_t(selected)]->GetVisible();
    choice->SetVisible(isShown);
    if (isShown)
        choice->SetLocation(portraits[size_t(selected)]->GetX() - border, portraits[size_t(selected)]->GetY() - border);
    // Scroll comes through here every 16 ms with restart false. Setting the keys anew each time
    // would hold the blinking at its first moment.
    if (!restart)
        return;
    choice->ResetBehavior();
    choice->AddBehaviorKey(alpha, 0, -1, 0);
    choice->AddBehaviorKey(alpha, blinkMs, 0, 0);
}

void CFLOABanPickDlg::ShowMercenaryList()
{
    listsMercenaries = true;
    pattern.clear();
    search->ClearText();
    // ChooseGroup filters by itself but does nothing if the group is already kAll, hence the
    // direct call in the other branch.
    if (group != kAll)
        ChooseGroup(kAll);
    else
        FilterList();
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFLOABanPickDlg::ShowEntry(int32_t entry)
{
    if (entry < 0 || size_t(entry) >= taken.size())
        return;
    const int32_t kind = roster.GetEntries()[size_t(entry)].kind;
    solName->SetText(FindKindName(kind));
    ShowKindSkills(kind);
}

void CFLOABanPickDlg::PickEntry(int32_t entry)
{
    // A negative number turns into a huge one as size_t, so this one comparison rejects both ends
    // of the range.
    if (size_t(entry) >= taken.size() || taken[size_t(entry)])
        return;
    selected = entry;
    PlaceChoice(true);
    // Only a provisional choice. The Select button is enabled later, when the server's news of it
    // reaches OnPick.
    SendChoice(roster.GetEntries()[size_t(entry)].kind, false);
    ShowEntry(entry);
    pclClient->QueueEffectSound(kPreviewSound);
}

void CFLOABanPickDlg::SetMark(int32_t entry, const char16_t* picture)
{
    CDUIImageStatic& mark = *marks[size_t(entry)];
    mark.SetTexture(picture ? picture : u"");
    if (picture)
        mark.SetTextureRect({ 0, 0, kMark.width, kMark.height });
}

void CFLOABanPickDlg::Hover(int32_t entry)
{
    if (entry == hovered || size_t(entry) >= taken.size())
        return;
    // Must come before the assignment, since StopHover sets hovered back to -1.
    StopHover(hovered);
    hovered = entry;
    const auto& turn = pclClient->GetDAVChars().GetTurn();
    // Taken entries keep their ban or pick mark. Heroes are picked without turns, so the preview
    // mark shows for both sides then, and later only in the player's own turn.
    if (taken[size_t(entry)] || (turn.phase != kDAVHeroPick && !turn.isMine))
        return;
    if (turn.phase == kDAVBan)
        SetMark(entry, kBanMark);
    else if (turn.phase == kDAVHeroPick || turn.phase == kDAVPick)
        SetMark(entry, kPickMark);
}

void CFLOABanPickDlg::StopHover(int32_t entry)
{
    hovered = -1;
    // Hover passes -1 here when nothing was hovered before. Taken entries are skipped so that
    // their lasting mark is not wiped off.
    if (entry >= 0 && size_t(entry) < taken.size() && !taken[size_t(entry)])
        SetMark(entry, nullptr);
}

void CFLOABanPickDlg::SendChoice(int32_t kind, bool isFinal)
{
    constexpr int32_t whenChosen = 2;
    cltCharClient* const self = FindOwnChar();
    // The glow around Select belongs to a choice still open, so a final one puts it out.
    // EnableSelect lights it again.
    if (isFinal)
        effects.HideModel(kSelectGlow);
    if (const cltKindInfo* const info = FindKindInfo(kind))
        pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(whenChosen)));
    if (self)
        self->SendMsg(cltMsg(GAMEMSG_REQUEST_DAV_SELECT_PICKLIST,
            DAVPickRequest{ .room = pclClient->GetDAV().GetRoom(), .kind = kind, .isFinal = isFinal }));
}

void CFLOABanPickDlg::Select()
{
    if (size_t(selected) < taken.size())
        SendChoice(roster.GetEntries()[size_t(selected)].kind, true);
    // Locked at once, so one provisional choice leads to one final message. Only EnableSelect
    // opens it again.
    select->SetEnabled(false);
}

// Game masters may skip the server's asking back.
void CFLOABanPickDlg::PickByLuck()
{
    // No chance is involved here: the selected entry is sent as final, just as in Select, but
    // without waiting for the button to be enabled.
    if (size_t(selected) < taken.size())
        SendChoice(roster.GetEntries()[size_t(selected)].kind, true);
}

void CFLOABanPickDlg::GetReady()
{
    // Kind 0 names no mercenary. In the last phase the final flag alone reports that the player is
    // ready.
    SendChoice(0, true);
    if (auto* const places = pclClient->GetDialog<CFLOASwitchSolDlg>())
        places->LockSlots();
}

void CFLOABanPickDlg::AskToLeave()
{
    // Agreeing only sends the request and changes the music. The window itself is taken down by
    // CloseBanPick.
    Ask(MessageBoxText(170), MessageBoxText(closeText),
        []
        {
            if (cltCharClient* const self = FindOwnChar())
                self->SendMsg(cltMsg(GAMEMSG_REQUEST_DAV_DELETE_BANPICKDLG, pclClient->GetDAV().GetRoom()));
            if (pclClient->IsInGame())
                pclClient->PlayBackgroundMusic(-1);
        });
}

// --- What the server tells -------------------------------------------------------------------------------------------

void CFLOABanPickDlg::OnPick(const DAVPickNews& news)
{
    const bool mine = pclClient->GetDAV().IsOwnSide(news.side);
    // News that is not final and comes from the own side answers the choice sent by PickEntry, and
    // only now may it be confirmed.
    if (mine && !news.isFinal)
        EnableSelect();
    switch (news.phase)
    {
        case kDAVHeroPick:
            SetHeroPick(mine, news.kind);
            if (news.isFinal)
                pclClient->QueueEffectSound(kPickSound);
            break;
        case kDAVBan: ApplyBan(mine, news.kind, news.slot, news.isFinal); break;
        case kDAVPick: ApplyPick(mine, news.kind, news.slot, news.isFinal); break;
        default: break;
    }
}

void CFLOABanPickDlg::BeginTurn(bool mine, const DAVTurnNews& turn)
{
    // Clears the marks of the turn before, whichever side it belonged to, before new slots are
    // lit.
    HideSlotMarks();
    if (turn.phase == kDAVPick || turn.phase == kDAVBan)
    {
        SetPhaseTabs(turn.phase);
        ShowTurnSide(mine);
        if (turn.phase == kDAVPick)
            MarkPickSlots(mine, turn.first, turn.end);
        else
            MarkBanSlot(mine, turn.first);
    }
    // Comes last because the text contains the number of picks left, which MarkPickSlots has just
    // set.
    ShowTurnMessage(mine, turn.phase);
}

void CFLOABanPickDlg::SetHeroPick(bool mine, int32_t kind)
{
    SetHeroPortraitLarge(heroes[SideOf(mine)], kind);
    heroNames[SideOf(mine)]->SetText(FindKindName(kind));
}

void CFLOABanPickDlg::ApplyBan(bool mine, int32_t kind, int32_t slot, bool isFinal)
{
    const int32_t entry = roster.FindKind(kind);
    // Provisional bans are not shown at all, unlike provisional picks. A slot out of range or a
    // kind missing from the roster is ignored as well.
    if (!isFinal || slot < 0 || slot >= int32_t(kBans) || entry < 0)
        return;
    pclClient->QueueEffectSound(kBanSound);
    taken[size_t(entry)] = true;
    portraits[size_t(entry)]->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    SetMark(entry, kBanMark);
    SetCharPortrait(BansOf(SideOf(mine))[size_t(slot)], kind, true);
    (mine ? ownBanNames : otherBanNames)[size_t(slot)]->SetText(FindKindName(kind));
}

void CFLOABanPickDlg::ApplyPick(bool mine, int32_t kind, int32_t slot, bool isFinal)
{
    const int32_t entry = roster.FindKind(kind);
    if (slot < 0 || slot >= int32_t(kPicks) || entry < 0)
        return;
    CDUIImageStatic& place = *PicksOf(SideOf(mine))[size_t(slot)];
    // A provisional pick already shows its portrait and weapon in the slot. Only the final one
    // takes the entry out of the list and changes the slot's effect.
    if (isFinal)
    {
        pclClient->QueueEffectSound(kPickSound);
        taken[size_t(entry)] = true;
        portraits[size_t(entry)]->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        SetMark(entry, kPickMark);
        PlaceEffect(kFirstFilled + slot, place);
        effects.HideModel(kFirstSlot + slot);
        // Counts the own picks of this turn. With two to make, the first lowers left to 1 and
        // renews the message, and the second lowers it to 0 and leaves the text alone.
        if (mine && left > 0 && --left > 0)
            ShowTurnMessage(true, kDAVPick);
    }
    SetCharPortrait(&place, kind, true);
    place.SetToolTipText(FindKindName(kind));
    ShowJob(*(mine ? ownWeapons : otherWeapons)[size_t(slot)], roster.GetEntries()[size_t(entry)]);
    // Written for provisional picks too, so a slot refers to the entry it currently shows, even if
    // that changes before the final choice.
    pickedEntries[SideOf(mine)][size_t(slot)] = entry;
}

void CFLOABanPickDlg::EnableSelect()
{
    constexpr Point higher{ 0, -2 };
    PlaceEffect(kSelectGlow, *select, 0.5f, higher);
    select->SetEnabled(true);
}

void CFLOABanPickDlg::EnterSwitchPhase()
{
    // Puts away everything that served the choosing and offers the ready button in its place. The
    // tabs are not touched here, as they change through SetPhaseTabs.
    roster.Hide();
    choice->SetVisible(false);
    effects.HideModel(kSelectGlow);
    ready->SetVisible(true);
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ select, search, searchLabel, searchPicture, above, below, list })
        control->SetVisible(false);
    for (CDUIButton* const button : groups)
        button->SetVisible(false);
}

// --- Whose turn it is ------------------------------------------------------------------------------------------------

void CFLOABanPickDlg::SetPhaseTabs(int32_t phase)
{
    constexpr Color plain = 0xFF42372A, active = 0xFFE45113;
    constexpr Point offset{ 2, 8 };
    for (int32_t i = 0; i < int32_t(kPhases); i++)
    {
        // Phases count from 1 and tabs from 0, so phase 3 shows tabs[2] and places effect 5.
        const bool isNow = i + 1 == phase;
        tabs[size_t(i)]->SetVisible(isNow);
        icons[size_t(i)]->SetVisible(isNow);
        captions[size_t(i)]->SetTextColor(isNow ? active : plain);
        if (isNow)
            PlaceEffect(kFirstTab + i, *tabs[size_t(i)], 0.5f, offset);
        else
            effects.HideModel(kFirstTab + i);
    }
    // In the last phase nobody has the turn, so the lights and turn effects of both sides go out.
    if (phase != kDAVSwitch)
        return;
    effects.HideModel(kOwnTurn);
    effects.HideModel(kOtherTurn);
    for (const Side side : { kOwn, kOther })
    {
        heroLights[side]->SetVisible(false);
        banLights[side]->SetVisible(false);
    }
}

void CFLOABanPickDlg::ShowTurnSide(bool mine)
{
    constexpr Color calm[] = { 0xFFBE3F05, 0xFF2281A4 }, bright[] = { 0xFFFE600F, 0xFF65D6FF };
    constexpr Point higher{ 0, -11 };
    for (const Side side : { kOwn, kOther })
    {
        const bool isNow = side == SideOf(mine);
        heroLights[side]->SetVisible(isNow);
        banLights[side]->SetVisible(isNow);
        for (CDUIColorStatic* const title : { teams[side], banTitles[side] })
            title->SetTextColor(isNow ? bright[side] : calm[side]);
    }
    // Only one turn effect may be lit. The own one sits at the right edge of its control, the
    // other at the left edge.
    effects.HideModel(mine ? kOtherTurn : kOwnTurn);
    if (mine)
        PlaceEffect(kOwnTurn, *redSide, 1, higher);
    else
        PlaceEffect(kOtherTurn, *blueSide, 0, higher);
    pclClient->QueueEffectSound(kTurnSound);
}

void CFLOABanPickDlg::MarkPickSlots(bool mine, int32_t first, int32_t end)
{
    if (first < 0 || end > int32_t(kPicks))
        return;
    // The end is exclusive: first 1 and end 3 light slots 1 and 2 and set left to 2. It is set for
    // the other side's turns too, but ApplyPick lowers it for own picks alone.
    left = end - first;
    for (int32_t slot = first; slot < end; slot++)
        PlaceEffect(kFirstSlot + slot, *PicksOf(SideOf(mine))[size_t(slot)]);
}

void CFLOABanPickDlg::MarkBanSlot(bool mine, int32_t slot)
{
    if (slot >= 0 && slot < int32_t(kBans))
        PlaceEffect(kBanSlot, *BansOf(SideOf(mine))[size_t(slot)]);
}

void CFLOABanPickDlg::HideSlotMarks()
{
    effects.HideModel(kBanSlot);
    for (int32_t slot = 0; slot < int32_t(kPicks); slot++)
    {
        effects.HideModel(kFirstSlot + slot);
        // The effects of filled slots go as well, so they last only until the next turn begins.
        // The portraits stay.
        effects.HideModel(kFirstFilled + slot);
    }
}

void CFLOABanPickDlg::ShowTurnMessage(bool mine, int32_t phase)
{
    // The row is the phase less one and the column is the side. Picking heroes and switching
    // places concern both sides alike, so those rows repeat one text.
    constexpr int32_t texts[][2] = { { 6332, 6332 }, { 6333, 6329 }, { 6334, 6330 }, { 6335, 6335 } };
    if (phase >= kDAVHeroPick && phase <= kDAVSwitch)
        message->SetText(InterfaceText(texts[phase - 1][SideOf(mine)]).WithValues(left));
}

// Replaces the message without regard to phase or side, and it stands until the next
// ShowTurnMessage.
void CFLOABanPickDlg::SetCurrentMessage(int32_t textId) { message->SetText(InterfaceText(textId).Get()); }
