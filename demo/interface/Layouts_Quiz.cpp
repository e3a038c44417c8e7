// Quiz rooms: the list, the room, and the examiner's desk.
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "demo/interface/Palette.h"
#include "dialogs/event/CFQuizCreateDlg.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "dialogs/event/CFQuizUserListDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"

using namespace demo;

// Constant tables that say where the controls of the quiz windows stand, how large their type is
// and which text they show. Small helpers fill in the common kinds of ControlPlace, so that a row
// carries just what differs; rows with special art or colour are written out. DRAWN_LAYOUT then
// ties a finished table to its dialog class, with the window's size and, where given, the point at
// which it opens. Rectangles run left, top, right, bottom inside the window.
static constexpr ControlPlace Nowhere(std::u16string_view name) { return { .name = name, .art = &kNoArt }; }
// The width is used as the right edge and is not added to the left one: the default of 300 makes a
// caption 288 wide, and the 170 in kEntrants ends it at x 170, well inside a window of 210.
static constexpr ControlPlace Title(std::u16string_view name, int32_t text, int32_t width = 300)
{
    return { .name = name, .place = { 12, 5, width, 25 }, .color = kGold, .text = text };
}
static constexpr ControlPlace Label(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .color = kGold, .fontSize = 13, .text = text };
}
static constexpr ControlPlace Button(std::u16string_view name, Rect place, int32_t text)
{
    return { .name = name, .place = place, .fontSize = 13, .text = text };
}

static constexpr ControlPlace kRooms[] = {
    Nowhere(u"imagestatic_QuizWaitRoomListBG"),
    Title(u"statictext_Title", 70017),
    { .name = u"listbox_waitroomlist", .place = { 10, 34, 390, 254 }, .fontSize = 13 },
    Button(u"button_JoinRoom", { 140, 262, 260, 286 }, 70027),
};
DRAWN_LAYOUT(CFQuizWaitRoomListDlg, { { 400, 296 }, { 80, 200 } }, kRooms);

// The create window puts an edit box and a button on each of these two rectangles. Both controls
// of a pair must go on using the same constant, or they no longer cover each other.
static constexpr Rect kName{ 120, 38, 328, 62 }, kCount{ 120, 70, 328, 94 };
static constexpr ControlPlace kCreate[] = {
    Title(u"statictext_title", 70037),
    Label(kCaption, { 14, 38, 116, 62 }, 70047),
    Label(u"statictext_PersonNumTitle", { 14, 74, 116, 94 }, 70057),
    Label(u"statictext_joinlimit", { 14, 105, 116, 126 }, 70067),
    { .name = u"editbox_QuizInput", .place = kName, .art = &kFieldArt },
    { .name = u"editbox_PersonNumInput", .place = kCount },
    { .name = u"button_QuizInput", .place = kName, .fontSize = 13 },
    { .name = u"button_entrydesc", .place = kCount, .fontSize = 13 },
    { .name = u"combobox_joinlimit", .place = { 120, 102, 328, 124 } },
    Button(u"button_help", { 14, 140, 40, 164 }, 70087),
    Button(u"button_createroom", { 110, 140, 230, 164 }, 70077),
};
DRAWN_LAYOUT(CFQuizCreateDlg, { { 340, 176 }, { 340, 200 } }, kCreate);

static constexpr ControlPlace kRoom[] = {
    Nowhere(u"imagestatic_QuizJoinBG1"),
    Nowhere(u"imagestatic_QuizJoinBG2"),
    Title(u"statictext_Title", 0),
    Label(u"statictext_QuizTitle", { 14, 32, 300, 50 }, 70097),
    { .name = u"editbox_QuizShow", .place = { 10, 52, 370, 104 }, .art = &kPanelArt, .fontSize = 15 },
    { .name = u"statictext_ShowAnswer", .place = { 14, 110, 366, 130 }, .color = 0xFFBEFB48, .fontSize = 15 },
    Label(u"statictext_AnswerInputTitle", { 14, 139, 110, 158 }, 70107),
    { .name = u"editbox_AnswerInput", .place = { 112, 136, 276, 158 } },
    Button(u"button_SendAnswer", { 282, 136, 370, 158 }, 70117),
    { .name = u"chatedit_QuizJoinChat", .place = { 10, 168, 370, 366 }, .art = &kPanelArt, .fontSize = 13 },
    { .name = u"editbox_QuizJoinChatInput", .place = { 10, 372, 370, 394 } },
    Button(u"button_fontcolor", { 10, 400, 100, 424 }, 70137),
    Button(u"button_ShowUserList", { 106, 400, 226, 424 }, 70127),
    Button(u"button_help", { 344, 400, 370, 424 }, 70087),
};
DRAWN_LAYOUT(CFQuizJoinDlg, { { 380, 434 }, { 500, 180 } }, kRoom);

static constexpr ControlPlace kEntrants[] = {
    // twice as wide as this, less 40, is the room: the list opens at its edge
    Title(u"statictext_title", 70127, 170),
    { .name = u"listbox_invitelist", .place = { 8, 34, 202, 234 } },
    { .name = u"editbox_visitor", .place = { 8, 240, 202, 262 } },
    Button(u"button_invite", { 8, 268, 101, 292 }, 70147),
    Button(u"button_forcedout", { 109, 268, 202, 292 }, 70157),
};
// With 210 the rule gives 2 * 210 - 40 = 380, the width of CFQuizJoinDlg above. If either width
// changes, the other has to follow.
DRAWN_LAYOUT(CFQuizUserListDlg, { 210, 300 }, kEntrants);

// imagestatic_QuizSettingBG2 and listbox_joinlist carry the same rectangle, written out twice: the
// picture is the ground behind the list, so move both together. The three buttons above them fill
// the 340 between the margins: 3 * 108 + 2 * 8.
static constexpr ControlPlace kDesk[] = {
    Nowhere(u"imagestatic_QuizSettingBG1"),
    { .name = u"imagestatic_QuizSettingBG2", .place = { 10, 184, 350, 330 }, .art = &kInkArt },
    Title(u"statictext_dlgtitle", 70167),
    Label(u"statictext_quizinput_title", { 14, 39, 90, 58 }, 70177),
    { .name = u"editbox_quiz_input", .place = { 92, 36, 350, 58 }, .fontSize = 13 },
    Label(u"statictext_answer_title", { 14, 69, 90, 88 }, 70207),
    { .name = u"editbox_answer_input", .place = { 92, 66, 350, 88 }, .fontSize = 13 },
    Label(u"statictext_repay_title", { 14, 99, 90, 118 }, 70187),
    { .name = u"editbox_repay_input", .place = { 92, 96, 230, 118 }, .fontSize = 13 },
    Label(u"statictext_gold_title", { 238, 99, 300, 118 }, 70197),
    Button(u"button_quizstart", { 10, 128, 118, 152 }, 70257),
    Button(u"button_answeropen", { 126, 128, 234, 152 }, 70247),
    Button(u"button_quizinit", { 242, 128, 350, 152 }, 70237),
    Label(u"statictext_answerlist_title", { 14, 162, 300, 180 }, 70217),
    { .name = u"listbox_joinlist", .place = { 10, 184, 350, 330 }, .fontSize = 13 },
    Button(u"button_answer", { 120, 338, 240, 362 }, 70227),
};
DRAWN_LAYOUT(CFQuizSettingDlg, { { 360, 372 }, { 60, 180 } }, kDesk);

static constexpr ControlPlace kBank[] = {
    Title(u"statictext_Title", 70267),
    Label(u"statictext_quizcategorytitle", { 14, 37, 90, 56 }, 70277),
    { .name = u"combobox_category", .place = { 92, 34, 240, 56 } },
    Label(u"statictext_quizdifficultytitle", { 14, 65, 90, 84 }, 70287),
    { .name = u"combobox_difficulty", .place = { 92, 62, 240, 84 } },
    Button(u"button_openquiz", { 252, 62, 350, 84 }, 70297),
};
// Opens right under the examiner's desk: CFQuizSettingDlg starts at 180 and is 372 high, so it
// ends at 552, and this window follows at 560 with the same left edge and width. A taller desk
// needs a larger value here.
DRAWN_LAYOUT(CFQuizBankDlg, { { 360, 94 }, { 60, 560 } }, kBank);
