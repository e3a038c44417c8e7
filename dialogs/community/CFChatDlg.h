// The chat window with its channels.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildCraftChat;

class CFChatDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 5;

    void AddChat(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t type, int32_t senderKey,
        int32_t serverId, int32_t special);
    void AddSystemLine(const char16_t* speaker, const char16_t* text, int32_t kind);
    void AddNotice(const char16_t* speaker, const char16_t* text, bool onScreen, bool highlighted);
    void SelectChannel(int32_t type, bool notice);
    void InitTabs();
    void RefreshTabs(int32_t type);
    void ApplyChatOption(uint32_t mask, uint32_t systemMask);
    uint32_t GetChannelFilter() const;
    void SetChannelFilter(uint32_t mask);
    uint32_t GetSystemFilter() const;
    void SetSystemFilter(uint32_t mask);
    bool IsEmoticonImageOn() const;
    void SetEmoticonImage(bool on);
    void SetLinesMarked(bool on);
    void OpenInput();
    void FocusChatInput();
    void InsertEmoticon(const char16_t* code);
    void SetContinentMap(int32_t map);
    CFGuildCraftChat* GetGuildCraftChat() const;
};
