// The public board: pages of short posts that everybody reads. A player has one of his own, which he can change.
#pragma once

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "net/records/FreeBoard.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFFreeBoardDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 178 };

    const DialogLayout& Layout() const override;
    void InsertEmoticon(const char16_t* code) override;

    void SetPage(const BoardPage& newPage);
    static bool MayWrite(TextId tooYoung); // false: the player was told why

    void Renew() { pager.AskAgain(); }

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted) { Send(BoardPageRequest{ uint16_t(wanted + 1) }); }
    void FillList();
    const BoardPost* GetChosen() const;
    const BoardPost* FindOwn() const;
    void ShowPost();
    void SetWriting(bool on);
    void Write();
    void AskToPost();
    void Post(const std::u16string& words);
    void AskToDelete();
    void AskToRemove();
    void ConfirmDeletion(const BoardPost& post, bool byGameMaster);
    void OpenPost();
    void SendMail();
    void Whisper();
    void ToggleEmoticons();

    CDUIListBox* list;
    CDUIButton *post, *mail, *chat, *remove, *removeAsMaster, *write, *emoticons;
    CDUIStatic* writer;
    CDUIColorStatic *content, *guidance;
    CDUIEditBox* typed;
    CDUIImageStatic* readBack;

    std::array<BoardPost, BoardPage::kPosts> posts;
    ServedPager pager{ u"%d" };
    bool tooShort = false; // the last text; the player goes on with it
};
