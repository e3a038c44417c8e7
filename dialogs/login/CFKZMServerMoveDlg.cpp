/*
 * Offers the servers a character can move to, and at the end of the tutorial asks whether to stay
 * on the present one. FillList joins the servers it is handed with the client's own list, and
 * AskToMove reads the server back from the selected row and sends the request once the player
 * agrees. The tutorial dialog shows a single row and sends the same message with moves left at 0,
 * or asks for the list of servers when the player declines. Both dialogs share the columns, the
 * position and the way they end the talk mode.
 */
#include "dialogs/login/CFKZMServerMoveDlg.h"

#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/login/cltServerListFile.h"
#include "game/world/cltServerList.h"
#include "net/GameRequest.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/UiHost.h"

namespace
{
    // Shared by both lists: a mark on the left, the server's name in the middle, and on the right
    // the mark of the player's own server.
    constexpr ListColumn kColumns[] = { { 64, kLineCentre }, { 420, kLineCentre }, { 64, kLineCentre } };
    constexpr Color kNameColor = 0xFF51EEFF;

    struct MoveRequest // GAMEMSG_REQUEST_WARPTOGAMESERVER
    {
        uint8_t moves = 0; // 0: the character stays on this server
        // Fills the gap before server explicitly, so these bytes go out as zeros and the size is 1
        // + 3 + 4 + 4 = 12.
        uint8_t unused1[3] = {};
        int32_t server = 0;
        int32_t value = -1;
    };
    static_assert(sizeof(MoveRequest) == 12);

    // Gives an empty string for a server that is not in the client's list; AskToStay tests for
    // that.
    std::u16string NameOf(int32_t server)
    {
        WorldRecord world;
        return pclClient->GetServerList().FindServer(server, world) ? std::u16string(world.name) : std::u16string();
    }

    const char16_t* OwnName() { return FindOwnPerson() ? FindOwnPerson()->GetName() : u""; }

    void EndTalk() { pclClient->GetScreenEffect().SetNpcTalkMode(false); }

    void PlaceLikeTalk(CDialogInterface& dialog)
    {
        const Size screen = ui::ScreenSize();
        // Scales the left edge from a width of 1024 and centres the height: on a screen 1280 wide,
        // 309 * 1280 / 1024 gives 386.
        dialog.SetPosition(309 * screen.width / 1024, (screen.height - dialog.GetHeight()) / 2);
    }
}

// --- The list --------------------------------------------------------------------------------------------------------

const DialogLayout& CFKZMServerMoveDlg::Layout() const
{
    using D = CFKZMServerMoveDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13620, u"imagestatic_back1", kNoMouse),
        Unnamed<CDUIImageStatic>(13621, u"imagestatic_back2", kNoMouse),
        Unnamed<CDUIStatic>(13622, u"statictext_title", InterfaceText(5379), kLineCentre),
        Unnamed<CDUIColorStatic>(13625, u"colorstatic_message1", InterfaceText(5380)),
        Bind<&D::here>(13626, u"colorstatic_message2"),
        Unnamed<CDUIColorStatic>(13627, u"colorstatic_message3"),
        Unnamed<CDUIButton>(13623, u"button_oK", InterfaceText(1012), Click<&D::AskToMove>),
        Unnamed<CDUIButton>(13624, u"button_cancel", InterfaceText(24), Click<&D::Leave>),
        CloseButton(u"button_close", Click<&D::Leave>),
        Bind<&D::list>(13628, u"listbox_selectCity", Columns(kColumns)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/KZMServerMove/DLG_KZMServerMove.ddf", .dialog = u"dialog_kzmservermove", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFKZMServerMoveDlg, CFKZMServerMoveDlg::kId);

void CFKZMServerMoveDlg::OnCreate() { PlaceLikeTalk(*this); }

// The rows follow the order of the client's server list, not that of the file. An entry whose id
// is unknown to the client gets no row, and two entries with the same id give two rows.
void CFKZMServerMoveDlg::FillList(const cltServerListFile& servers)
{
    constexpr int32_t icon = 16, iconHeight = 64;
    using Marks = CDUIDialogResourceManager;
    std::vector<ServerListEntry> entries;
    servers.CopyList(entries);
    list->RemoveAllItems();
    // The text is set again only if the player's own server turns up below, so an earlier one must
    // not remain.
    here->ClearText();
    WorldRecord world;
    // Record numbers start at 1, and the first one that has no record ends the loop.
    for (int32_t number = 1; pclClient->GetServerList().GetRecord(number, world); number++)
        for (const ServerListEntry& entry : entries)
        {
            if (entry.value2 != world.id)
                continue;
            CDUIListBoxItem row;
            // AskToMove takes the server's id from here, so the row's position never has to match
            // a server number.
            row.SetUserValue(0, world.id);
            row.columns[1] = { .text = std::u16string(world.name), .color = kNameColor };
            // There is room for one mark, and flag1 wins when both flags are set.
            if (entry.flag1 || entry.flag2)
                row.SetColumnIcon(0,
                    GetResourceManager()->GetMarkIcon(entry.flag1 ? Marks::kEventMark : Marks::kNewMark), 0, 0, icon,
                    iconHeight);
            if (world.id == pclClient->GetOwnServer())
            {
                row.SetColumnIcon(2, GetResourceManager()->GetMarkIcon(Marks::kGuildMark), 0, 0, icon, iconHeight);
                here->SetText(InterfaceText(5375).With(u"charname", OwnName(), u"currentserver", world.name));
            }
            list->AddItem(row);
        }
}

void CFKZMServerMoveDlg::Leave()
{
    EndTalk();
    CloseDialog();
}

void CFKZMServerMoveDlg::AskToMove()
{
    const int32_t row = list->GetSelectedIndex();
    // A negative index means that no row is selected; the player is told to choose one and the
    // dialog stays open.
    if (row < 0)
        return ShowBox(MessageBoxText(1270), std::u16string(Words(u"이동 할 서버를 선택해 주세요").Get()));
    const auto server = int32_t(list->GetItemUserValue(row, 0));
    // The id is captured by value, so the answer concerns the server named in the question
    // whatever is selected by then.
    Ask(MessageBoxText(1270), MessageBoxText(1271).With(u"moveserver", NameOf(server)).c_str(),
        [this, server]
        {
            Send(GAMEMSG_REQUEST_WARPTOGAMESERVER, MoveRequest{ .moves = 1, .server = server });
            CloseDialog();
        });
}

// --- At the end of the tutorial: does the player stay on this server? ------------------------------------------------

namespace
{
    // Local to this file, so other code can reach it only through its registration under window
    // 315.
    class CFKZMTutorialEndDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Leave();
        void AskToStay();

        CDUIColorStatic* greeting;
        CDUIListBox* list;
    };
}

const DialogLayout& CFKZMTutorialEndDlg::Layout() const
{
    using D = CFKZMTutorialEndDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13629, u"imagestatic_back1", kNoMouse),
        Unnamed<CDUIImageStatic>(13630, u"imagestatic_back2", kNoMouse),
        Unnamed<CDUIStatic>(13631, u"statictext_title", InterfaceText(5373), kLineCentre),
        Bind<&D::greeting>(13634, u"colorstatic_message1"),
        Unnamed<CDUIColorStatic>(13635, u"colorstatic_message2", InterfaceText(5377)),
        Unnamed<CDUIColorStatic>(13636, u"colorstatic_message3"),
        Unnamed<CDUIButton>(13632, u"button_oK", InterfaceText(5373), Click<&D::AskToStay>),
        Unnamed<CDUIButton>(13633, u"button_cancel", InterfaceText(24), Click<&D::Leave>),
        CloseButton(u"button_close", Click<&D::Leave>),
        Bind<&D::list>(13637, u"listbox_currentCity", Columns(kColumns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/KZMTutorialEnd/DLG_KZMTutorialEnd.ddf",
        .dialog = u"dialog_kzmtutorialend",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFKZMTutorialEndDlg, 315);

// The greeting and the single row are filled in once, here, with the character and server known at
// that moment.
void CFKZMTutorialEndDlg::OnCreate()
{
    PlaceLikeTalk(*this);
    greeting->SetText(InterfaceText(5376).With(u"charname", OwnName()));
    CDUIListBoxItem row;
    row.columns[1] = { .text = NameOf(pclClient->GetOwnServer()), .color = kNameColor };
    list->AddItem(row);
}

void CFKZMTutorialEndDlg::Leave()
{
    EndTalk();
    CloseDialog();
}

void CFKZMTutorialEndDlg::AskToStay()
{
    // Comes before the check of the name, so the talk mode ends even when no question follows.
    EndTalk();
    const std::u16string server = NameOf(pclClient->GetOwnServer());
    if (server.empty())
        return;
    Ask(
        MessageBoxText(1270), MessageBoxText(1276).With(u"currentserver", server).c_str(),
        [this]
        {
            // With moves left at 0 the request says that the character stays; the server sent is
            // the one it is on.
            Send(GAMEMSG_REQUEST_WARPTOGAMESERVER, MoveRequest{ .server = pclClient->GetOwnServer() });
            CloseDialog();
        },
        [this]
        {
            struct
            {
                uint8_t value = 0;
            } all;
            // Declining leads to a request for the list of servers instead, and this dialog closes
            // either way.
            Send(GAMEMSG_REQUEST_SERVERMOVELIST, all);
            CloseDialog();
        });
}
