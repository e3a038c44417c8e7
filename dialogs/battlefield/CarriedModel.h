// What the player is about to place hangs at the mouse, over the cells that it would take.
#pragma once

struct BFObjectInfo;

void CarryModel(const BFObjectInfo& kind);
void DropModel();
