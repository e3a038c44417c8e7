// The chat window: what others say, above it what the system tells, the channels' tabs, and the line to type in.
#pragma once

#include "core/WhoIds.h"
#include "core/WindowIds.h"
#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "dialogs/community/ChatChannels.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <deque>
#include <string>

class CDUIEditBox;
class CDUIIMEEditBox;
class CFGuildCraftChat;

class CFChatDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 5 };
    static constexpr int32_t kSystemKinds = 10;

    CFChatDlg();
    const DialogLayout& Layout() const override;
    void Reset() override; // when the player leaves a server
    void Action() override;

    // --- Lines ---
    void AddChat(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t type, int32_t senderKey,
        int32_t serverId, int32_t special);
    void AddSystemLine(const char16_t* speaker, const char16_t* text, int32_t kind);
    void AddNotice(const char16_t* speaker, const char16_t* text, bool onScreen, bool highlighted);

    // --- Channels ---
    void SelectChannel(int32_t type, bool notice);
    void InitTabs();
    void RefreshTabs(int32_t preferred);
    bool GetChannelFilter(int32_t index) const { return IsOn(channelFilters, index); }
    void SetChannelFilter(int32_t index, bool on);
    bool GetSystemFilter(int32_t index) const { return IsOn(systemFilters, index); }
    void SetSystemFilter(int32_t index, bool on);
    void ApplyChatOption(uint32_t mask, uint32_t systemMask);
    void SetContinentMap(int32_t map);

    // --- Typing ---
    void OpenInput(bool byEnter = false);
    bool CancelInput(); // false: nobody types here
    void InsertEmoticon(const char16_t* code) override;
    bool IsEmoticonImageOn() const;
    void SetEmoticonImage(bool on);
    void SetLinesMarked(bool on); // they are not drawn
    bool AreLinesMarked() const;

    CFGuildCraftChat* GetGuildCraftChat() const { return craft; } // a part of this window, above it
    void PlaceAbove(CDialogInterface& alarm) const;

private:
    struct Speaker // of a line that arrived
    {
        int32_t charId = 0; // below 0: the person's number alone is known
        std::u16string name;
        FullPersonId who;
    };

    template <size_t count>
    static bool IsOn(const std::array<bool, count>& filters, int32_t index)
    {
        return index >= 0 && size_t(index) < count && filters[size_t(index)];
    }

    bool Build(CDUIDialog* newParent) override;
    void OnCreate() override;
    void SetInputMode(bool on);
    void SendTyped();
    void ListenToEmoticons();
    void SetInputColor();
    static int32_t RaidColour(CharId speaker, const char16_t* name); // by his rank
    void AppendLine(
        int32_t type, const char16_t* speaker, int32_t charId, std::u16string text, int32_t colour, int32_t serverId);
    void AskSpeaker();
    Speaker FindClicked() const;
    void ShowSpeakerMenu();
    void SendOptions() const;

    void ChooseTab(CDUIControl* tab);
    void ShowTabs(int32_t selected);
    void LayoutTabs();
    CDUIControl* TabButton(int32_t tab, bool lit) const;
    int32_t GeneralChannel() const;

    void Grow() { Resize(true); }
    void Shrink() { Resize(false); }
    void Resize(bool grow);
    void AdjustToScreen();
    void ToggleNoticeSize();
    void Stretch(int32_t chatBy, int32_t noticeBy);
    void ToggleFilters() { ToggleDialog(kSelectChatWindow); }
    void ToggleSystemFilters() { ToggleDialog(kSystemChatModeWindow); }
    void ToggleEmoticons();
    void ToggleDialog(WindowId id);
    void PlaceNeighbours();
    void ShowHelp();

    CFGuildCraftChat* craft = nullptr;
    CDUIIMEEditBox* input;
    CDUIEditBox *chat, *notices;
    CDUIImageStatic *chatBack, *noticeBack;
    CDUIButton *larger, *smaller, *noticeSize, *filters, *systemMode, *emoticons, *help;

    int32_t channel = kChatNotice, formerChannel = kChatNormal; // notice: none yet
    std::array<bool, 14> channelFilters{};
    std::array<bool, kSystemKinds> systemFilters{};
    std::array<bool, ChatChannel::kTabs> tabs{}; // that the player can use now
    std::deque<Speaker> speakers;
    int32_t firstTab = 0; // pixels
    int32_t continentMap = -1;
    int32_t sizeStep = 1;
    bool largeNotices = false;
    bool tabsReady = false;
    bool allyChosen = false;
    bool ignoreEnter = false; // the character of the key that opened the line is still to come
};
