// Pictures of the windows round the game: the small map's ring and marks, the menu's buttons.
#pragma once

#include "demo/interface/Art.h"
#include "platform/Image.h"

namespace demo
{
    inline constexpr Art kMapRingArt{ u"DUI/Demo/MapRing.tga", 172, 170, false };
    inline constexpr Art kMapButtonArt{ u"DUI/Demo/MapButtons.tga", 72, 90, false };
    inline constexpr Art kTitleArt{ u"DUI/Demo/Title.tga", 24, 19 };
    inline constexpr Art kGaugeArt{ u"DUI/Demo/Gauge.tga", 60, 10, false };       // the bar, the frame below it
    inline constexpr Art kBadgeArt{ u"DUI/Demo/MenuBadges.tga", 104, 76, false }; // raid, merits; with four looks
    inline constexpr Art kChatArt{ u"DUI/Demo/ChatShade.tga", 24, 24 };
    inline constexpr Art kShadeArt{ u"DUI/Demo/Shade.tga", 24, 24 };
    inline constexpr Art kSmallButtonArt{ u"DUI/Demo/SmallButtons.tga", 64, 48, false };

    inline constexpr Art kCoinArt{ u"DUI/Demo/Coin.tga", 32, 16, false }; // money, strength
    inline constexpr Art kCardArt{ u"DUI/Demo/SquadCard.tga", 24, 24 };
    inline constexpr Art kBarsArt{ u"DUI/Demo/Bars.tga", 84, 12, false };      // life, mana, experience
    inline constexpr Art kDangerArt{ u"DUI/Demo/Danger.tga", 423, 99, false }; // little life, fallen, can be revived
    inline constexpr Art kCardMarkArt{ u"DUI/Demo/CardMarks.tga", 26, 65, false }; // cells of 13
    inline constexpr Art kAutoMoveArt{ u"DUI/Demo/AutoMove.tga", 141, 99, false }; // a veil, as the dangers
    inline constexpr Art kLotArt{ u"DUI/Demo/Lot.tga", 210, 96, false };           // and chosen
    inline constexpr Art kGestureArt{ u"DUI/Button/EmoticonList_59X59_00_000_.tga", 236, 708, false };
    inline constexpr Art kBoardArt{ u"DUI/Demo/Board.tga", 362, 194, false }; // to write on, to read
    inline constexpr Art kLifeArt{ u"DUI/Demo/Life.tga", 24, 24 };
    inline constexpr Art kColourArt{ u"DUI/Demo/ChatColours.tga", 304, 220, false };

    enum MenuSign : int32_t
    {
        kSignOther,
        kSignBag,
        kSignWarp,
        kSignFriends,
        kSignBuffs,
        kSignNews,
        kSignMenu,
        kSignChest,
        kSignLetter,
        kSignHouse,
        kSignSwords,
        kSignBook,
        kSignVillage,
        kSignStorage,
        kSignTeacher,
        kSignCalendar,
        kSignCards,
        kSignGrid,
        kSignGlobe,
        kSignBell,
        kSignGift,
        kSignTicket,
        kSignCrown,
        kSignVote,
        kSignTurn,
        kSignHammer,
        kSignFlag,
        kSignFlower,
        kSignFish,
        kSignTower,
        kSignJar,
        kSignFlash,
        kSignCup,
        kSignShield,
        kSignTarget,
        kSignSteps,
        kSignClaw,
        kSignDie,
        kSignChair,
        kSignGate,
        kSignQuestion,
        kSignList,
        kSignTent,
        kSignNumber, // all people, for what all do together; the game writes on it how much is done
        // Drawn with a pen:
        kSignHeart,
        kSignMoon,
        kSignArena,
        kSignPaw,
        kSignUp,
        kSignScreen,
        kSignCoins,
        kSignBoard,
        kSignFlags,
        kSignCoin,
        kSignLink,
        kSignRow,
        kSignOpenBox,
        kSignHelmet,
        kSignMug,
        kSignBracket,
        kSignMedal,
        kSignAxe,
        kSignBanner,
        kSignRunner,
        kSignOx,
        kSignParty,
        kSignMap,
        kSignFlame,
        kSignCastle,
        kSignHorns,
        kSignPennant,
        kSignLadder,
        kSignPlaces,
        kSignWayOut,
        kSignGoal,
        kSignKey,
        kSigns,
    };

    // What a hero sees every day lies in a picture of its own, so that the others take no memory.
    inline constexpr MenuSign kEverydaySigns[] = { kSignOther, kSignBag, kSignFriends, kSignBuffs, kSignNews, kSignMenu,
        kSignLetter, kSignHouse, kSignVillage, kSignStorage, kSignTeacher, kSignCalendar, kSignCards, kSignGrid,
        kSignBell, kSignTicket, kSignCrown, kSignVote, kSignTower, kSignJar, kSignFlash, kSignQuestion, kSignList,
        kSignNumber, kSignPaw, kSignUp, kSignBoard, kSignRow, kSignKey };
    inline constexpr int32_t kSignSize = 51, kEveryday = int32_t(std::size(kEverydaySigns));
    inline constexpr Art kMenuArt{ u"DUI/Demo/MenuButtons.tga", 8 * kSignSize, kEveryday* kSignSize, false };
    inline constexpr Art kSeldomMenuArt{ u"DUI/Demo/SeldomMenuButtons.tga", 8 * kSignSize,
        (kSigns - kEveryday) * kSignSize, false };

    struct MenuPicture
    {
        const Art* art;
        Rect part; // the four looks of its button
    };
    constexpr MenuPicture PictureOf(MenuSign sign)
    {
        int32_t everyday = 0, before = 0; // rows
        while (everyday < kEveryday && kEverydaySigns[everyday] != sign)
            before += kEverydaySigns[everyday++] < sign;
        const bool isSeldom = everyday == kEveryday;
        const int32_t row = isSeldom ? sign - before : everyday;
        return { isSeldom ? &kSeldomMenuArt : &kMenuArt, { 0, row * kSignSize, 4 * kSignSize, (row + 1) * kSignSize } };
    }

    // Of the later ones, inside a cell; false for all others.
    bool DrawPenSign(platform::Image& picture, Rect cell, int32_t sign, Color light, Color dark, Color ground);
}
