// The chest that shows a lucky drop.
#pragma once

#include <cstdint>

class cltSpecialDropModel
{
public:
    void ShowDropModel(int32_t kind);
};

void SetLuckyDrop(int32_t value);
void SetExpBonusDrop(int32_t value);
void ShowLuckyDropNotice();
void ShowExpBonusDrop();
void ShowDropNotice(int32_t kind);
