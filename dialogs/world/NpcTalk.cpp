/*
 * Ties windows of talk to the screen effect that shows the speaker, and puts a question box next
 * to the window that asked.
 */
#include "dialogs/world/NpcTalk.h"

#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/cltClient.h"
#include "present/cltScreenEffect.h"

void OpenNpcTalk(WindowId dialog, int32_t speaker)
{
    cltScreenEffect& effect = pclClient->GetScreenEffect();
    effect.CloseNpcTalkDialogs(dialog);
    effect.TalkIn(dialog, speaker);
}

void SeeSpeakerIn(WindowId dialog)
{
    if (pclClient->GetTalkTarget())
        pclClient->GetScreenEffect().TalkIn(dialog);
}

void PlaceQuestionBeside(const CDialogInterface& window)
{
    CDialogInterface* const box = pclClient->GetDialog(CFMsgBoxDlg::kId);
    if (!box)
        return;
    // A window at (100, 50) of 300 by 200 puts the box at (400, 150).
    box->SetPosition(window.GetX() + window.GetWidth(), window.GetY() + window.GetHeight() / 2);
    box->KeepOnScreen();
}
