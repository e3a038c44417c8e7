/*
 * Each method passes its own name to NOT_BUILT; neither the round nor the question is stored here.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFEventOXQuizChatDlg.h"

void CFEventOXQuizChatDlg::ShowRound(int32_t) { NOT_BUILT("CFEventOXQuizChatDlg::ShowRound"); }
void CFEventOXQuizChatDlg::ShowQuestion(int32_t) { NOT_BUILT("CFEventOXQuizChatDlg::ShowQuestion"); }
void CFEventOXQuizChatDlg::ClearQuestion() { NOT_BUILT("CFEventOXQuizChatDlg::ClearQuestion"); }
