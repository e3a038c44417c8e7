// Where guilds look for people: twenty posts a page. Who likes one asks for more about the guild, and applies there.
#pragma once

#include "game/common/GuildMessages.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFGuildBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 184;

    const DialogLayout& Layout() const override;
    void SetPage(const GuildBoardPage& newPage);

private:
    void OnCreate() override;
    void Request(int32_t page) const;
    void Back() { Request(board.page - 1); }
    void Forward() { Request(board.page + 1); }
    void Again() { Request(board.page); }
    void FillList();
    const GuildBoardPost* GetChosen() const;
    void ShowPost();
    void Whisper();
    void AskForDetail();
    void Leave();

    CDUIListBox* list;
    CDUIButton *chat, *detail;
    CDUIStatic *pageText, *writer;
    CDUIEditBox *content, *guidance;
    GuildBoardPage board;
};
