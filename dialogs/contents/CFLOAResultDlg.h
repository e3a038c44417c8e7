// The match's result.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOAResultDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 898;

    void SetBattleResult(const void* record);
    // Of the five numbers, four stand in a row after the text, so the compiler won't notice two
    // that are swapped.
    void AddChatLine(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t kind, int32_t senderKey,
        int32_t serverId, int32_t special);
    void CloseResult();
};
