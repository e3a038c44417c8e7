/*
 * Frames two pages, the player's own room and the list of rooms, and shows one of them at a time.
 * OnCreate makes the pages, Show picks one and asks the server for the first page of rooms, and
 * SetRoomPage passes what comes back to both. The create value is the kind of the villager who
 * keeps the board: it gives the title and goes with each request.
 */
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"

#include "dialogs/battlefield/BattleFieldRoomPanel.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFBattleFieldBoardDlg::Layout() const
{
    using D = CFBattleFieldBoardDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backgrounds>(10594, u"imagestatic_bg%d", From(1), kNoMouse),
        Bind<&D::title>(10596, u"statictext_title", kLineCentre),
        Bind<&D::ownTab>(10597, u"button_myinfo", Click<&D::ShowOwnRoom>),
        Bind<&D::roomsTab>(10598, u"button_roomlist", Click<&D::ShowRooms>),
        Unnamed<CDUIButton>(10599, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::picture>(10600, u"imagestatic_subbg", kHidden | kNoMouse),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/BattleFieldBoardDlg/DLG_BattleFieldBorad.ddf",
        .dialog = u"dialog_battlefieldboard",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldBoardDlg, CFBattleFieldBoardDlg::kId);

void CFBattleFieldBoardDlg::OnCreate()
{
    constexpr Point kPage{ 3, 51 };
    ownRoom = CreateChild<CFBattleFieldMyInfoDlg>();
    rooms = CreateChild<CFBattleFieldRoomListDlg>();
    // Both pages lie on the same spot, which works because ShowTab never leaves the two visible
    // together.
    for (BattleFieldRoomPanel* const page : { ownRoom, rooms })
    {
        page->SetBoard(this);
        page->SetPosition(kPage.x, kPage.y);
    }
    title->SetText(FindKindName(GetCreateValue()));
}

void CFBattleFieldBoardDlg::Show()
{
    constexpr int32_t kSound = 124;
    const cltCharClient* const own = FindOwnChar();
    SetVisible(true);
    // A board that was created without a villager opens no talk.
    if (GetCreateValue() > 0) // the villager who keeps it
        OpenNpcTalk(kId, GetCreateValue());
    // Whoever belongs to a raid group sees his own room first. Group number 0 is a group too;
    // below 0 there is none.
    ShowTab(own && own->GetRaidGroupId() >= 0);
    RequestPage(0);
    pclClient->QueueEffectSound(kSound);
}

// Only the list of rooms gets the tick, even while the other page is in front.
void CFBattleFieldBoardDlg::Action() { rooms->Action(); }

void CFBattleFieldBoardDlg::Leave() { CloseNpcTalkDialog(); }

// The help tells of the field that is offered first.
void CFBattleFieldBoardDlg::ShowHelp()
{
    constexpr struct
    {
        std::u16string_view map;
        int32_t topic;
    } kTopics[] = { { u"Majapahit01", 306 }, { u"RedCliff01", 208 }, { u"MountAli1", 210 }, { u"TBSAfrica01_11", 211 },
        { u"TBSAfrica02_8", 214 }, { u"Troy01", 192 }, { u"Troy01_0", 192 }, { u"KvrRaidRoom", 406 },
        { u"Labyrinth7", 406 }, { u"KvrLostcity01", 406 }, { u"KvrSonggarden01", 406 }, { u"KvrKenwar01", 406 },
        { u"RedCliff01_12_1", 406 }, { u"Eldorado06", 406 } };
    constexpr int32_t kSpecial = 3;
    const BFRoomEntry* const first = rooms->GetFirst();
    const MapRecord* const map = first ? pclLogic->GetMapManager().GetMapRecord(first->mapIndex) : nullptr;
    // Names are compared whole, which is why Troy01 and Troy01_0 each have an entry though both
    // lead to topic 192.
    const auto* const found =
        std::ranges::find(kTopics, map ? std::u16string_view(map->name) : u"", [](const auto& one) { return one.map; });
    // RedCliff01 leads to topic 208, except in a room of type 3, for which no help opens.
    if (found != std::end(kTopics) && (found->map != u"RedCliff01" || first->type != kSpecial))
        ShowGameHelper(found->topic);
}

void CFBattleFieldBoardDlg::RequestPage(int32_t page)
{
    // The message is these two numbers in this order, so neither may be moved or widened without
    // the server.
    struct Request
    {
        int32_t page, kind;
    };
    Send(kRequestBFRoomList, Request{ page, GetCreateValue() });
}

void CFBattleFieldBoardDlg::SetRoomPage(const BFRoomPage& page)
{
    // The hidden page is filled as well, so a change of tab needs no new request.
    ownRoom->SetPage(page);
    rooms->SetPage(page);
}

void CFBattleFieldBoardDlg::ShowTab(bool own)
{
    ownRoom->SetVisible(own);
    rooms->SetVisible(!own);
    ownTab->SetSelected(own);
    roomsTab->SetSelected(!own);
    // The background is two pictures side by side, 512 and 188 wide, and both must change
    // together.
    backgrounds[0]->SetTexture(
        own ? u"dui/interface/bfmyinfobg1_512x324.tga" : u"dui/interface/BFRoomListBG1_512X324.tga");
    backgrounds[1]->SetTexture(
        own ? u"dui/interface/bfmyinfobg2_188x324.tga" : u"dui/interface/BFRoomListBG2_188X324.tga");
}

// Shows the picture that belongs to the room's raid, or hides the picture if there is no room.
void CFBattleFieldBoardDlg::ShowRaidPicture(const BFRoomEntry* room)
{
    constexpr int32_t kRaids[] = { 188, 330, 329, 334, 335 }; // from the second picture on
    picture->SetVisible(room);
    if (!room)
        return;
    const auto* const found = std::ranges::find(kRaids, room->raid);
    // Raid 330 is at index 1 and gets picture 3. A raid that is not in the list gets picture 1.
    const auto number = found == std::end(kRaids) ? 1 : int32_t(found - kRaids) + 2;
    // The two zeros are fixed in the name, so the number must stay a single digit: the list has
    // room for eight raids.
    picture->SetTexture(Format(u"dui/interface/RAIDMAIN00%d_262X170.tga", number).c_str());
}
