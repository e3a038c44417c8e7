// What the windows of a guild fight share.
#pragma once

#include <cstdint>

class CDialogInterface;
class NGuildUnit;
struct cltCharStatus;

const char16_t* GetSideName(int32_t side); // 0 east, 1 west; else empty
bool HasUsedWarp(const cltCharStatus& status);
void AskToLeaveGuildFight(CDialogInterface& form);
NGuildUnit* FindGuildToStakeFor(); // null: he cannot, and was told why
