// Giving a character an order: IssueX builds the order and hands it over, BuildX only fills the record.
#pragma once

#include "core/WhoIds.h"
#include "game/char/cltOrderData.h"

// To the character in the slot of the map's table; guests of a house and fighters of a battlefield have tables and
// numbers of their own (PushOrder there). False for an empty slot.
bool IssueOrder(CharSlot slot, const cltOrderData& order);

bool IssueStop(CharSlot slot, uint8_t flag);
bool IssueAct(CharSlot slot, OrderKind kind, int16_t value); // seat, sleep, stand up, wake up, the acts
bool IssueSolWait(CharSlot slot);
bool IssueSolGetPresent(CharSlot slot);
bool IssueMove(CharSlot slot, int32_t x, int32_t y);
bool IssueRush(CharSlot slot, int16_t bits, float x, float y, float z);
bool IssueFollow(CharSlot slot, CharSlot followed);

bool BuildStop(cltOrderData& order, uint8_t flag);
bool BuildStop2(cltOrderData& order, uint8_t flag);
bool BuildSolWait(cltOrderData& order, uint8_t flag);
bool BuildSolGetPresent(cltOrderData& order, uint8_t flag);
bool BuildDie(cltOrderData& order, uint8_t flag);
// Seat and sleep take the place too; stand up, wake up and the acts only the value.
bool BuildAct(
    cltOrderData& order, OrderKind kind, uint8_t flag, float value, int32_t a = 0, int32_t b = 0, int32_t c = 0);
bool BuildMove(cltOrderData& order, uint8_t flag, int32_t x, int32_t y, const cltOrderTarget* target = nullptr);
bool BuildRush(cltOrderData& order, uint8_t flag, int16_t bits, float x, float y, float z);
bool BuildAttack(
    cltOrderData& order, uint8_t flag, int32_t target, uint8_t a, uint8_t b, const cltOrderTarget* key = nullptr);
bool BuildTargeted(cltOrderData& order, OrderKind kind, uint8_t flag, const cltOrderTarget* target); // 31 and guard
bool BuildFollow(cltOrderData& order, uint8_t flag, CharSlot followed);
bool BuildMagic(cltOrderData& order, uint8_t flag, bool again, int16_t magic, int16_t targetId, int16_t x, int16_t y,
    const cltOrderTarget* target = nullptr);
bool BuildActOnFallen(cltOrderData& order, uint8_t flag, int16_t unique, const cltOrderTarget* target = nullptr);
bool BuildAttackObject(
    cltOrderData& order, uint8_t flag, int32_t a, int32_t b, int32_t c, const cltOrderTarget* target = nullptr);
bool BuildIntoShip(cltOrderData& order, uint8_t flag, int32_t ship, const cltOrderTarget* target = nullptr);
bool BuildOutOfShip(cltOrderData& order, uint8_t flag, int32_t a, int32_t ship, const cltOrderTarget* target = nullptr);
bool BuildTrap(cltOrderData& order, OrderKind kind, uint8_t flag, const int32_t (&values)[5],
    const cltOrderTarget* target = nullptr); // plant, cancel, success
