// The post office: sending a letter with money and a thing, taking what has come.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PickedPlaces.h"

struct PostSendRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_POSTOFFICE_SEND, kToManyType = 3418;

    TextField<24> name;
    SquadPlace8 owner; // of the thing
    uint8_t unused49 = 0;
    BagPlace16 position; // in his bag
    int32_t unique = 0;  // 0: no thing
    int16_t count = 0;   // for each who gets one
    uint8_t unused58[6] = {};
    int64_t money = 0;
    TextField<256> message;
    int32_t group = -1; // 0 the guild, 1 friends, 2 the nation; -1 one person, 15 his house
    int32_t held = 0;   // of the thing, if to many
    int32_t people = 0;
    int32_t groupId = 0;
    int32_t unused600 = 0;
    int32_t server = 0; // of the one person
};
static_assert(offsetof(PostSendRequest, money) == 64);
static_assert(sizeof(PostSendRequest) == 608);

struct PostTakeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_POSTOFFICE_GET;

    int32_t id = 0;
    int32_t slot = 0; // of the bag, free or not, for what comes out of the house's box
    ItemBytes item;
    uint8_t fromHouse = 0; // out of the post box there
    uint8_t unused65[7] = {};
};
static_assert(sizeof(PostTakeRequest) == 72);

struct PostTakeManyRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_POSTOFFICE_GETLIST;
    static constexpr int32_t kMax = 25;

    int32_t count = 0;
    int32_t ids[kMax] = {};
    ItemBytes items[kMax];
};
static_assert(sizeof(PostTakeManyRequest) == 1504);

struct PostListRequest // its letters, or the record of what was sent and taken
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_POSTOFFICE_RECVLIST, kRecordType = 3410;

    int32_t box = 0; // 1: the post box of his house
};

struct PostLetterRemoved // GAMEMSG_RESPONSE_LIST_DELITEM
{
    static constexpr int32_t kList = 10; // the server keeps other lists too

    int32_t list = kList;
    int32_t letter = 0;
    int32_t unused8 = 0;
    uint8_t box = 0; // as above
    uint8_t unused13[3] = {};
};
static_assert(sizeof(PostLetterRemoved) == 16);

struct PostRecordEntry // GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD: a count, then from byte 8 the entries
{
    uint8_t type = 0;
    uint8_t unused1 = 0;
    TextField<24> name;
    uint8_t kind = 0;
    uint8_t unused51 = 0;
    int32_t unique = 0, variant = 0, count = 0;
    int64_t money = 0;
    int64_t date = 0, period = 0; // seconds
    int32_t server = 0;
    uint8_t unused92[20] = {};
};
static_assert(sizeof(PostRecordEntry) == 112);
