// Masters and their pupils: who offers, who belongs together, how far they are.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct MentorListEntry
{
    PersonId personId; // 0: none
    uint8_t level = 0;
    uint8_t unused5 = 0;
    TextField<25> name;
};
static_assert(sizeof(MentorListEntry) == 56);

struct MentorLists // GAMEMSG_RESPONSE_PERSON_MENTOR_INFO_ALL
{
    MentorListEntry entries[2][100];
};
static_assert(sizeof(MentorLists) == 11'200);

struct MentorPair // GAMEMSG_RESPONSE_PERSON_MENTOR_INFO
{
    TextField<24> partner;
    PersonId personId; // 0: there is none
    CharId charId;
    int32_t progress = 0;
    int32_t isListed = 0; // the player offers himself
};
static_assert(sizeof(MentorPair) == 64);

struct MentorInvitation // GAMEMSG_RESPONSE_PERSON_MENTOR_CREATE_MENTORING
{
    TextField<24> name;
    PersonId personId;
};

struct MentorAnswer // GAMEMSG_RESPONSE_PERSON_MENTOR_MENTORING_ANSWER
{
    TextField<24> name;
    uint8_t accepted = 0;
};

// --- Requests; those without a record are empty ---

inline constexpr uint16_t kRequestMentorRegister = 5083, kRequestMentorUnregister = 5084, kRequestMentorPart = 5086;

struct MentoringRequest // in the list a person is named, in a menu a character
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PERSON_MENTOR_MENTORING;

    PersonId personId;
    CharId charId;
};

struct MentorInvitationAnswer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PERSON_MENTOR_MENTORING_ANSWER;

    uint8_t accepted = 0;
    uint8_t unused1[3] = {};
    PersonId inviter;
};
static_assert(sizeof(MentorInvitationAnswer) == 8);
