// What the messenger tells of people, notes, rooms, guilds and channels. The game uses the guild's key and its own
// profile as a whole; the other fields are the messenger's business, and have no names here.
#pragma once

#include "messenger/CQYSerializable.h"

using CQYAvatarItemInfo = QYRecord<QYTag("ai"), 1, QYZeros<5>>;
using CQYAvatarFullInfo = QYRecord<QYTag("ai"), 2, QYZeros<314>>;

using CQYCharacter = QYRecord<QYTag("cr"), 1, QYText<63>, uint32_t, uint32_t, QYText<63>>;

// --- People ---
using CQYDefaultUserInfo =
    QYRecord<QYTag("ui"), 1, QYText<63>, uint64_t, uint32_t, QYText<63>, uint32_t, uint32_t, uint32_t, uint16_t>;

// The first fields of two classes stand in those that derive from them, too; the last ones do not.
using QYRealFriendBase = QYRecord<QYTag("ui"), 2, QYBase<CQYDefaultUserInfo>, QYText<0>, CQYAvatarItemInfo>;
using CQYRealFriendInfo =
    QYRecord<QYTag("ui"), 2, QYBase<CQYDefaultUserInfo>, QYText<0>, CQYAvatarItemInfo, QYDate, uint8_t>;
using CQYFriendInfo = QYRecord<QYTag("ui"), 3, QYBase<QYRealFriendBase>, uint64_t, uint32_t, uint32_t, uint32_t,
    uint32_t, QYText<63>, QYText<63>, uint8_t, uint32_t, QYDate, uint8_t, QYText<999>, QYText<31>>;

using QYRealUserFields = std::tuple<QYBase<CQYDefaultUserInfo>, QYText<31>, QYText<63>, uint32_t, uint8_t, uint32_t,
    uint32_t, QYText<1>, uint32_t, QYText<1>, QYDate, CQYAvatarFullInfo, uint8_t, uint8_t, uint8_t, uint8_t>;
using QYRealUserBase = QYRecord<QYTag("ui"), 2, QYRealUserFields>;
using CQYRealUserInfo = QYRecord<QYTag("ui"), 2, QYRealUserFields, uint8_t, QYText<63>>;
using CQYChatRoomMemberInfo = QYRecord<QYTag("ui"), 3, QYBase<QYRealUserBase>, QYText<31>, uint32_t, uint32_t, uint32_t,
    QYText<63>, uint32_t, uint32_t>;

using CQYVirtualFriendInfo = QYRecord<QYTag("fv"), 1, uint64_t, uint32_t, uint32_t, uint32_t, uint32_t, QYText<63>,
    QYText<63>, uint32_t, uint32_t, uint32_t, QYText<999>, QYText<31>>;
using CQYRequestNewFriendData = QYRecord<QYTag("rf"), 1, uint32_t, QYText<63>, uint32_t, uint32_t, uint32_t, uint32_t,
    uint32_t, QYText<63>, QYText<63>, uint32_t, QYText<255>, uint8_t>;

// --- Words ---
using CQYNoteInfo = QYRecord<QYTag("ni"), 1, uint32_t, uint32_t, uint32_t, uint32_t, uint32_t, uint8_t, QYDateTime,
    QYText<1023>, QYText<63>, QYText<63>, QYText<2047>, QYText<255>, QYText<255>, CQYAvatarFullInfo>;
using CQYNoteInfo2 = QYRecord<QYTag("n2"), 1, uint32_t, uint32_t, uint32_t, QYDateTime, uint8_t, uint8_t, QYText<2047>,
    QYText<255>, QYText<255>, CQYCharacter, std::vector<CQYCharacter>>;
using CQYChatMessage = QYRecord<QYTag("cm"), 1, uint32_t, uint32_t, CQYAvatarItemInfo, QYText<63>, QYText<255>,
    QYText<255>, QYText<1023>, uint32_t>;
using CQYMessageData = QYRecord<QYTag("md"), 1, uint32_t, QYText<4095>>;
using CQYCustomNotifyData = QYRecord<QYTag("cn"), 1, uint32_t, uint64_t, uint32_t, uint32_t, uint64_t, uint32_t,
    uint32_t, QYText<63>, QYText<63>, QYText<255>, QYDate, uint32_t>;
using CQYFileEvent = QYRecord<QYTag("fe"), 1, uint32_t, QYText<255>, uint32_t, uint32_t, uint32_t, uint8_t>;

// --- Guilds ---
using CQYGuildMemberInfo =
    QYRecord<QYTag("gm"), 1, uint64_t, QYText<63>, QYText<63>, CQYAvatarItemInfo, uint8_t, uint8_t, uint32_t, uint32_t>;
using CQYGuildMemberLevelInfo = QYRecord<QYTag("me"), 1, uint8_t, QYText<63>>;
using CQYGuildOnlineInfo =
    QYRecord<QYTag("go"), 1, uint32_t, uint32_t, uint32_t, QYText<31>, uint16_t, std::vector<CQYGuildMemberInfo>>;
using CQYGuildOnlineInfoEx = QYRecord<QYTag("oe"), 1, uint64_t /* the guild's key */, uint32_t, uint32_t, QYText<31>,
    uint16_t, std::vector<CQYGuildMemberInfo>, uint32_t>;

// --- Sessions, rooms and channels ---
using CQYSessionInfo = QYRecord<QYTag("si"), 1, uint32_t, uint32_t, uint32_t, uint8_t, uint32_t, uint32_t, uint64_t,
    uint64_t, uint32_t, uint32_t, uint32_t, uint32_t>;
using CQYSessionMemberInfo = QYRecord<QYTag("sm"), 1, uint64_t, QYText<63>, QYText<63>, uint32_t, uint32_t, QYText<63>,
    uint32_t, CQYAvatarFullInfo>;
using CQYChatRoomInfo =
    QYRecord<QYTag("ri"), 1, uint32_t, uint32_t, uint32_t, QYText<63>, QYText<1023>, uint32_t, uint32_t, uint32_t,
        QYText<63>, uint64_t, uint32_t, uint32_t, QYText<63>, QYText<63>, QYText<63>, QYText<63>, QYText<63>>;
using CQYChatRoomInfoEx = QYRecord<QYTag("re"), 1, uint32_t, uint64_t, uint32_t, uint32_t, QYText<63>, QYText<1023>,
    uint32_t, uint32_t, uint32_t, QYText<63>, uint64_t, uint32_t, uint32_t, std::vector<CQYGuildMemberLevelInfo>>;
using CQYChannelInfo = QYRecord<QYTag("hi"), 1, uint32_t, uint32_t, uint32_t, uint32_t, uint32_t, QYText<1023>,
    QYText<63>, uint32_t, uint32_t, uint32_t, uint32_t, uint32_t, QYText<63>>;
using CQYClientChannelInfo = QYRecord<QYTag("hi"), 2, QYBase<CQYChannelInfo>, uint32_t, uint32_t>;
using CQYChannelMemberInfo = QYRecord<QYTag("hm"), 1, uint32_t, uint32_t, QYText<63>, QYText<1023>, uint32_t>;
using CQYChannelMessage = QYRecord<QYTag("hs"), 1, uint32_t, uint32_t, uint32_t, QYText<63>, uint32_t, uint32_t,
    QYText<4095>, QYText<1023>, uint32_t>;
