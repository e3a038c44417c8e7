// One post of the public board in a window of its own: to read somebody's, to write or to change the player's own.
#pragma once

#include "net/records/FreeBoard.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

class CFFreeBoardViewDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 179 };
    enum Mode : int32_t
    {
        kReads,
        kWrites,
        kChanges,
    };

    const DialogLayout& Layout() const override;
    void Open(Mode newMode, const BoardPost& newPost);

private:
    void OnCreate() override { Open(kWrites, {}); }
    void DoFirst();
    void DoSecond();
    void Whisper();
    void AskToPost();
    void AskToDelete(bool byGameMaster);
    void AskToRemove() { AskToDelete(true); }

    CDUIStatic* writer;
    CDUIEditBox* words;
    CDUIButton *asMaster, *first, *second, *chat;
    Mode mode = kWrites;
    BoardPost post;
};
