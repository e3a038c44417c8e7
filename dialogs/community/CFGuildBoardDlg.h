// Where guilds look for people: twenty posts a page. Who likes one asks for more about the guild, and applies there.
#pragma once

#include "game/community/GuildMessages.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFGuildBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 184 };

    const DialogLayout& Layout() const override;
    void SetPage(const GuildBoardPage& newPage);

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted) { Send(GuildBoardRequest{ wanted + 1 }); }
    void FillList();
    const GuildBoardPost* GetChosen() const;
    void ShowPost();
    void Whisper();
    void AskForDetail();
    void Leave();

    CDUIListBox* list;
    CDUIButton *chat, *detail;
    CDUIStatic* writer;
    CDUIEditBox *content, *guidance;
    CDUIImageStatic* readBack;
    ServedPager pager{ u"%d/%d" };
    GuildBoardPage board;
};
