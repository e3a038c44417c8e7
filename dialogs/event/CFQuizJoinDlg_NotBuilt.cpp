/*
 * Bodies for members of the quiz room window that do nothing but pass their own name to NOT_BUILT.
 * None of them reads its arguments or touches the controls, the list of entrants or the room's
 * state, so a call has no effect on the window itself. The names are plain strings, so whoever
 * renames a method has to change its string by hand as well.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFQuizJoinDlg.h"

void CFQuizJoinDlg::SetRoomNumber(int32_t) { NOT_BUILT("CFQuizJoinDlg::SetRoomNumber"); }
void CFQuizJoinDlg::SetTimeLimit(uint32_t) { NOT_BUILT("CFQuizJoinDlg::SetTimeLimit"); }
void CFQuizJoinDlg::StartQuestion(const char16_t*) { NOT_BUILT("CFQuizJoinDlg::StartQuestion"); }
void CFQuizJoinDlg::ShowAnswer(const char16_t*) { NOT_BUILT("CFQuizJoinDlg::ShowAnswer"); }
void CFQuizJoinDlg::ClearQuestion() { NOT_BUILT("CFQuizJoinDlg::ClearQuestion"); }
void CFQuizJoinDlg::ShowPrizeMoney(uint32_t, uint32_t) { NOT_BUILT("CFQuizJoinDlg::ShowPrizeMoney"); }
void CFQuizJoinDlg::NotifyRoomClosed(int32_t) { NOT_BUILT("CFQuizJoinDlg::NotifyRoomClosed"); }
void CFQuizJoinDlg::AddChatLine(const char16_t*, const char16_t*) { NOT_BUILT("CFQuizJoinDlg::AddChatLine"); }
void CFQuizJoinDlg::AddRoomNotice(const char16_t*) { NOT_BUILT("CFQuizJoinDlg::AddRoomNotice"); }
void CFQuizJoinDlg::AddAutoStartNotice() { NOT_BUILT("CFQuizJoinDlg::AddAutoStartNotice"); }
void CFQuizJoinDlg::AddAutoAnswerNotice() { NOT_BUILT("CFQuizJoinDlg::AddAutoAnswerNotice"); }
void CFQuizJoinDlg::AddCategoryNotice(int32_t) { NOT_BUILT("CFQuizJoinDlg::AddCategoryNotice"); }
void CFQuizJoinDlg::AddEntrant(const char16_t*, int32_t) { NOT_BUILT("CFQuizJoinDlg::AddEntrant"); }
void CFQuizJoinDlg::RemoveEntrant(int32_t) { NOT_BUILT("CFQuizJoinDlg::RemoveEntrant"); }
