// One of ten windows of private chat: a whisper between two, which becomes a room when a third one is invited.
#pragma once

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "dialogs/community/CFPrivateChatFontDlg.h"
#include "net/records/Chat.h"
#include "ui/CDialogInterface.h"

#include <span>
#include <string>
#include <vector>

class CDUIEditBox;
class CDUIImageStatic;
class CDUIStatic;
class CFPrivateChatInviteListDlg;
class CFPrivateChatMemberListDlg;
class CFPrivateChatPopUpMenuDlg;

class CFPrivateChatDlg : public CDialogInterface, public CDialogEmoticonInputInterface, public ChatColourOwner
{
public:
    static constexpr WindowId kId{ 61 }, kLastId{ 70 };
    static constexpr size_t kMembers = 20;

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; } // the others write when they like
    void Action() override;
    void InsertEmoticon(const char16_t* code) override;

    // --- Who talks here ---
    void OpenOneToOne(const PrivateChatMember& partner, int32_t partnerLevel);
    void SetPartner(const PrivateChatMember& partner);                         // a room of two is none any more
    void RenewPartner(const PrivateChatMember& partner, int32_t partnerLevel); // he may have been away meanwhile
    void ConvertToRoom(
        int32_t roomId, const PrivateChatMember& partner, const PrivateChatMember& added, const char16_t* greeting);
    void ReplaceMembers(int32_t roomId, std::span<const PrivateChatMember> everybody); // the player too
    void AddMember(const PrivateChatMember& member);
    void RemoveMember(const PrivateChatMember& member, bool notice);
    bool MatchesRoom(int32_t roomId) const { return room && room == roomId; }
    bool MatchesPartner(const PrivateChatMember& partner) const; // of a whisper
    const std::vector<PrivateChatMember>& GetMembers() const { return members; }
    static bool IsSelf(const PrivateChatMember& member);
    const PrivateChatMember* GetSelectedMember() const; // of a whisper the partner; null: nobody is chosen
    void SelectMember(int32_t index) { selected = index; }

    // --- Lines ---
    void AddChatLine(const std::u16string& speaker, const char16_t* text, bool isSystem, int32_t colourIndex);
    void AddOwnLine(const char16_t* text, int32_t colourIndex);
    void AddGreeting(const PrivateChatMember& partner, const std::u16string& greeting);
    void AddNotice(const std::u16string& text);
    void InviteByName(const char16_t* name);
    int32_t GetColour() const override { return colour; }
    void SetColour(int32_t index) override;
    void SetEmoticonImage(bool on);
    void BeginTyping();

    void SetMini(bool on); // folded to a bar, which blinks when there is news

private:
    void OnCreate() override;
    void SendChatText();
    void ListenToEmoticons();
    void BecomeRoom(int32_t roomId);
    void ShowMemberButton(bool on);
    void UpdateTitle();
    void ShowTitle();
    void SetLarge(bool on);
    void SetBackground();

    void Leave();
    void ToggleSize() { SetLarge(!isLarge); }
    void ToggleMini() { SetMini(!isMini); }
    void ToggleMenu();
    void InviteToParty();
    void ToggleMembers();
    void ToggleInvitation();
    void ToggleColours();
    void ToggleEmoticons();

    CDUIEditBox *lines, *input;
    CDUIStatic* title;
    CDUIImageStatic* bar;
    CDUIButton *menu, *party, *memberList, *invite, *fontColour;
    CFPrivateChatPopUpMenuDlg* menuWindow;
    CFPrivateChatMemberListDlg* memberWindow;
    CFPrivateChatInviteListDlg* inviteWindow;
    CFPrivateChatFontDlg* colourWindow;

    std::vector<PrivateChatMember> members; // of a whisper only the partner
    int32_t room = 0;                       // 0: a whisper
    int32_t selected = -1;
    int32_t colour = 2;
    int32_t level = 0;
    std::u16string fullTitle;
    std::vector<CDUIControl*> folded; // that show when it unfolds
    int32_t blink = -1;               // below 0: nothing new
    bool isLarge = false, isMini = false, hasLines = false;
};
