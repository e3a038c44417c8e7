// For game makers: fills the fields of the bingo event by hand.
#include "dialogs/event/CFCardRouletteDlg.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

// The sixteen field buttons and the reset button all end in SendBingo, which sends one kind of
// request to the server. The reward button sends nothing from here and deals the cards on this
// client instead.
class CFDorvDevDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 780 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void FillField(int32_t field);
    void EmptyAllBoards();
    void ShowReward();

    CDUIButton *emptying, *reward;
};

const DialogLayout& CFDorvDevDlg::Layout() const
{
    using D = CFDorvDevDlg;
    // Named row by column and listed row by row, so that a place in this list is row * 4 + column,
    // which FillField takes apart again.
    static constexpr const char16_t* kFields[] = { u"0x0", u"0x1", u"0x2", u"0x3", u"1x0", u"1x1", u"1x2", u"1x3",
        u"2x0", u"2x1", u"2x2", u"2x3", u"3x0", u"3x1", u"3x2", u"3x3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(13638, u"button_Mission%s", Each{ kFields }, Click<&D::FillField>),
        Bind<&D::emptying>(13654, u"button_BoardInit", Click<&D::EmptyAllBoards>),
        Bind<&D::reward>(13655, u"button_BoardComplete", Click<&D::ShowReward>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DEV/DLG_DorvDev.ddf", .dialog = u"dialog_DorvDev", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFDorvDevDlg, CFDorvDevDlg::kId);

void CFDorvDevDlg::OnCreate()
{
    emptying->SetText(Words(u"모든 유저 빙고판 초기화").Get());
    reward->SetText(Words(u"빙고판 완성").Get());
    SetPosition(300, 50);
}

static void SendBingo(int32_t row, int32_t column, bool resets)
{
    struct
    {
        int32_t row, column;
        uint8_t resets;
        // Fills the record up to 12 bytes by name, so that zeros are sent where the language would
        // otherwise leave padding of no fixed value.
        uint8_t unused9[3] = {};
    } const request{ row, column, resets };
    CDialogInterface::Send(GAMEMSG_REQUEST_BINGOSYSTEM_TESTPACKET, request);
}

// Button 6 is u"1x2": 6 / 4 gives row 1 and 6 % 4 gives column 2.
void CFDorvDevDlg::FillField(int32_t field) { SendBingo(field / 4, field % 4, false); }
// The row and column are only placeholders here; the flag marks the request as a reset.
void CFDorvDevDlg::EmptyAllBoards() { SendBingo(0, 0, true); }

void CFDorvDevDlg::ShowReward() { CFCardRouletteDlg::Deal(CFCardRouletteDlg::kBingo); }
