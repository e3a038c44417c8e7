// Which dungeon each of the four status windows shows.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/dungeon/IndunStatusDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/AtlasStoneUseTable.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

using W = IndunStatusDlg;

// --- For one person, and for a raid group ----------------------------------------------------------------------------

namespace
{
    enum Condition : int32_t
    {
        kCountsFallen = 0,
    };

    // One kind of dungeon counts the monsters that have fallen; for the other kinds the text tells
    // how many are left.
    std::u16string GoalText(const IndunTypeInfo& info, const IndunStay& stay)
    {
        const char16_t* const name = GetText_Map(info.nameText);
        return info.GetConditionKind() == kCountsFallen
                   ? InterfaceText(3377).With(u"mapname", name, u"$killcount", stay.monsters.fallen)
                   : InterfaceText(1532).With(u"mapname", name, u"$moncount", stay.monsters.left);
    }

    // Joins the two windows whose state is an IndunStay. A derived class says where stay and type
    // info come from and how the reward reads; Describe puts them together.
    class StayStatusDlg : public IndunStatusDlg
    {
    protected:
        virtual const IndunStay* GetStay() const = 0;
        virtual const IndunTypeInfo* GetInfo() const = 0; // null: none is open
        virtual std::u16string DescribeReward(const IndunTypeInfo& info, const IndunStay& stay) const = 0;

        bool Describe(Status& status) const override
        {
            // The type info decides whether a dungeon is open, so it is tested before the stay is
            // read.
            const IndunTypeInfo* const info = GetInfo();
            if (!info)
                return false;
            // The values follow the order of Status's fields: time, name, picture, goal, reward. A
            // field moved in the struct has to move here too, since four of them are strings and
            // the compiler would not notice a swap.
            status = { GetStay()->GetRemainingTime(), GetText_Map(info->nameText), info->picture,
                GoalText(*info, *GetStay()), DescribeReward(*info, *GetStay()) };
            return true;
        }
        // Tests the info again, as the dungeon may have ended since the window was last filled.
        MapPosition GetEntrance() const override { return GetInfo() ? GetStay()->entrance : MapPosition(); }
    };

    // Builds the control table for both stay windows at compile time. The numbers run from first
    // to first + 12 without a gap, so 5832 gives the time 5834 and the goal 5844; the close button
    // has a number of its own. D has to offer Warp, AddPlayTime, kWalks and kAddsTime, since the
    // two windows differ in these buttons.
    template <class D>
    consteval std::array<ControlBinding, 14> StayControls(int32_t first)
    {
        return { {
            Unnamed<CDUIStatic>(first, u"statictext_title"),
            Bind<&W::label>(first + 1, u"statictext_timelabel", InterfaceText(1530)),
            Bind<&W::time>(first + 2, u"statictext_time", kLineLeft),
            Bind<&W::rewardLabel>(first + 3, u"statictext_rewarditem", kLineLeft),
            Bind<&W::reward>(first + 4, u"colorstatic_rewarditem"),
            Unnamed<CDUIButton>(first + 5, u"button_warp", Click<&D::Warp>),
            Unnamed<CDUIButton>(first + 6, u"button_automove", D::kWalks, Click<&W::Walk>),
            Unnamed<CDUIButton>(first + 7, u"button_addplaytime", D::kAddsTime, Click<&D::AddPlayTime>),
            Unnamed<CDUIButton>(first + 8, u"button_giveup", Click<&W::GiveUp>),
            Unnamed<CDUIButton>(first + 9, u"button_help", Click<&W::Help>),
            Bind<&W::picture>(first + 10, u"imagestatic_induimg", kNoMouse),
            Bind<&W::name>(first + 11, u"statictext_indunname", kLineLeft),
            Bind<&W::goal>(first + 12, u"static_mapinfo"),
            On<&W::Close>(kCloseButton),
        } };
    }
    // An empty flag, the counterpart of kHidden, so that a window can name either state for a
    // button in the shared table.
    constexpr ControlFlag kShown{};

    // Gives an empty text when the item is unknown or its count is below 1.
    std::u16string ItemReward(const IndunStay& stay)
    {
        const cltItemInfo* const item = FindItemInfo({ stay.rewardItem });
        return item && stay.rewardCount > 0 ? InterfaceText(1612).WithValues(item->GetName(), stay.rewardCount)
                                            : std::u16string();
    }

    class CFPersonIndunDlg : public StayStatusDlg
    {
    public:
        static constexpr WindowId kId = kPersonIndunWindow;
        // Here the walk button is hidden and the one for more time is seen; the raid group's
        // window has it the other way round.
        static constexpr ControlFlag kWalks = kHidden, kAddsTime = kShown;

        void Warp() { Dungeons().RequestWarp(); }
        void AddPlayTime();
        const DialogLayout& Layout() const override;

    protected:
        static cltPersonIndunManagerClient& Dungeons() { return pclClient->GetPersonIndunManager(); }
        const IndunStay* GetStay() const override { return &Dungeons().GetStay(); }
        // The stay's key leads to the type info, and a null result is what tells the base class
        // that no dungeon is open.
        const IndunTypeInfo* GetInfo() const override { return Dungeons().GetTypeInfo(Dungeons().GetStay().key); }
        std::u16string DescribeReward(const IndunTypeInfo& info, const IndunStay& stay) const override;
        static int32_t GetRewardRate(const IndunTypeInfo& info, const IndunStay& stay);
        LeftMenuButton GetMenuButton() const override { return kLeftPersonDungeonButton; }
        int32_t GetHelpTopic() const override { return 136; }
        void SendGiveUp() override { Dungeons().RequestGiveUp(); }
    };

    const DialogLayout& CFPersonIndunDlg::Layout() const
    {
        static constexpr auto controls = StayControls<CFPersonIndunDlg>(5832);
        static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonIndun/DLG_PersonIndun.ddf",
            .dialog = u"dialog_personindun",
            .controls = controls,
            .actionMs = 300,
            .hidden = true };
        return layout;
    }
    REGISTER_DIALOG(CFPersonIndunDlg, CFPersonIndunDlg::kId);

    // Above 0 while the server or an event makes the reward more.
    int32_t CFPersonIndunDlg::GetRewardRate(const IndunTypeInfo& info, const IndunStay& stay)
    {
        constexpr int32_t moreReward = 24;
        const cltCharClient* const self = FindOwnChar();
        // A rate above 0 in the stay wins over the event. The event counts only if the player's
        // character is there and the switch is on for his level; otherwise the stay's rate goes
        // back as it is, and callers read 0 or less as no increase.
        if (stay.rewardRate > 0 || !self || !pclClient->GetEventSwitches().IsEventOn(moreReward, self->GetLevel()))
            return stay.rewardRate;
        // The event's rate depends on the type of dungeon. A stay with rate 0 gets this one during
        // the event, while a stay with rate 50 has already returned 50.
        return Dungeons().GetRewardRates().GetRate(info.type);
    }

    std::u16string CFPersonIndunDlg::DescribeReward(const IndunTypeInfo& info, const IndunStay& stay) const
    {
        const cltItemInfo* const item = FindItemInfo({ stay.rewardItem });
        // The empty text also clears the reward shown for an earlier dungeon, because Refresh
        // writes it in any case.
        if (!item || stay.rewardCount < 1)
            return {};
        const int32_t rate = GetRewardRate(info, stay);
        // Two questions choose among four texts: whether the dungeon counts fallen monsters, which
        // adds the goal to the text, and whether a rate above 0 has to be named.
        if (info.GetConditionKind() == kCountsFallen)
            return rate > 0 ? InterfaceText(2148).With(u"$minicount", stay.goal, u"item", item->GetName(), u"$num",
                                  stay.rewardCount, u"$rate", rate)
                            : InterfaceText(3393).With(
                                  u"$minicount", stay.goal, u"item", item->GetName(), u"$num", stay.rewardCount);
        return rate > 0 ? InterfaceText(2147).With(u"item", item->GetName(), u"$num", stay.rewardCount, u"$rate", rate)
                        : ItemReward(stay);
    }

    // Asks whether to pay stones for more time. What concerns the dungeon and the limit of uses is
    // checked before the question, the player's stones only after his consent.
    void CFPersonIndunDlg::AddPlayTime()
    {
        const IndunTypeInfo* const info = GetInfo();
        const cltCharClient* const self = FindOwnChar();
        if (!info || !self)
            return;
        constexpr int32_t useKind = AtlasStoneUseTable::PersonDungeon;
        const AtlasStoneUseTable& stones = pclLogic->GetItemManager().GetStoneUse();
        const int32_t needed = stones.GetNeededStones(useKind, info->type);
        // A negative number of stones or an extra time of 0 or less means that time cannot be
        // added to this type of dungeon.
        if (needed < 0 || stones.GetPersonIndunExtraTime(info->type) <= 0)
            return Tell(NotifyText(1433));
        // Tells about the limit before the question, so that nobody agrees to a use he no longer
        // has.
        if (!stones.CanUseMore(useKind, *self, info->type))
            return Tell(NotifyText(1403));
        const std::u16string time = cltIndunMangerClient::FormatIndunTime(stones.GetPersonIndunExtraTime(info->type));
        // The function runs when the player answers, after this method has returned. It therefore
        // takes only the type, by value, and neither the info nor the character pointer from
        // above.
        Ask(MessageBoxText(979), MessageBoxText(980).With(u"time", time, u"$itemnum", needed).c_str(),
            [type = info->type]
            {
                const cltCharClient* const payer = FindOwnChar();
                // The character is looked up anew and his stones are counted now, since both may
                // have changed while the question stood open. Without character or stones the
                // player gets a message and no request goes out.
                if (payer && pclLogic->GetItemManager().GetStoneUse().HasEnoughStones(useKind, *payer, type))
                    Dungeons().RequestUseStone();
                else
                    Tell(NotifyText(1400));
            });
    }

    class CFRaidGroupIndunDlg : public StayStatusDlg
    {
    public:
        static constexpr WindowId kId = kRaidGroupIndunWindow;
        static constexpr ControlFlag kWalks = kShown, kAddsTime = kHidden;

        void Warp() { Dungeons().RequestWarp(); }
        void AddPlayTime() {} // a raid group's time is fixed: the button is never seen
        const DialogLayout& Layout() const override;

    protected:
        static cltRaidGroupIndunManagerClient& Dungeons() { return pclClient->GetIndunManager().GetRaidGroupManager(); }
        const IndunStay* GetStay() const override { return &Dungeons().GetStay(); }
        const IndunTypeInfo* GetInfo() const override { return Dungeons().GetTypeInfo(Dungeons().GetStay().key); }
        std::u16string DescribeReward(const IndunTypeInfo& info, const IndunStay& stay) const override
        {
            const cltItemInfo* const item = FindItemInfo({ stay.rewardItem });
            // Only a known item in a dungeon that counts the fallen gets the text with the goal.
            // Everything else goes to ItemReward, which also turns an unknown item into an empty
            // text.
            return info.GetConditionKind() != kCountsFallen || !item
                       ? ItemReward(stay)
                       : InterfaceText(3393).With(
                             u"$minicount", stay.goal, u"item", item->GetName(), u"$num", stay.rewardCount);
        }
        LeftMenuButton GetMenuButton() const override { return kLeftRaidDungeonButton; }
        int32_t GetHelpTopic() const override { return 158; }
        // Besides answering, this tells a player who does not lead why nothing happens, so it
        // should be called only when he really tries to give up, not to decide how a button looks.
        bool MayGiveUp() const override
        {
            const bool leads = pclClient->GetRaidGroup().IsOwnCharLeader();
            if (!leads)
                Tell(texts::LeaderOnly);
            return leads;
        }
        void SendGiveUp() override { Dungeons().RequestGiveUp(); }
    };

    const DialogLayout& CFRaidGroupIndunDlg::Layout() const
    {
        // Takes the numbers 11972 to 11984; the order of the controls is that of the personal
        // window.
        static constexpr auto controls = StayControls<CFRaidGroupIndunDlg>(11972);
        static constexpr DialogLayout layout = { .file = u"DUI/Data/RaidGroupIndun/DLG_RaidGroupIndun.ddf",
            .dialog = u"dialog_raidgroupindun",
            .controls = controls,
            .actionMs = 300,
            .hidden = true };
        return layout;
    }
    REGISTER_DIALOG(CFRaidGroupIndunDlg, CFRaidGroupIndunDlg::kId);

    // --- For a guild, and for a nation -------------------------------------------------------------------------------

    using Guilds = cltGuildIndunMangerClient;

    // Serves guild and nation with one manager. The side given by the constructor goes into the
    // manager's calls and picks reservation, menu button and help topic, so the derived classes
    // add only a title text, numbers and a layout.
    class GroupStatusDlg : public IndunStatusDlg
    {
    public:
        void Warp() { Dungeons().RequestWarp(side); }

        // Both level texts stay null in the nation's window, whose table does not bind them.
        CDUIStatic* levelTitle = nullptr;
        CDUIStatic* level = nullptr;

    protected:
        explicit GroupStatusDlg(Guilds::Side side) : side(side) {}

        static Guilds& Dungeons() { return pclClient->GetGuildIndunManager(); }
        bool Describe(Status& status) const override;
        std::u16string DescribeReward(const GuildIndunGroup& group, const GuildIndunReservation& run) const;
        LeftMenuButton GetMenuButton() const override
        {
            return side == Guilds::OfNation ? kLeftNationDungeonButton : kLeftGuildDungeonButton;
        }
        int32_t GetHelpTopic() const override { return side == Guilds::OfNation ? 65 : 64; }
        void SendGiveUp() override { Dungeons().RequestGiveUp(side); }
        MapPosition GetEntrance() const override { return Dungeons().GetReservation(side)->entrance; }

        // Ten controls take the numbers from first to first + 9. Picture and goal are passed
        // apart, because the nation's window does not number them in sequence with the others. D
        // supplies the title's text number.
        template <class D>
        static consteval std::array<ControlBinding, 13> Controls(int32_t first, int32_t picture, int32_t goal)
        {
            return { {
                Unnamed<CDUIStatic>(first, u"statictext_guildindun", InterfaceText(D::kTitle)),
                Bind<&W::name>(first + 1, u"statictext_guildinduntile", kLineLeft),
                Bind<&W::label>(first + 2, u"statictext_guildinduntime", InterfaceText(1530)),
                Bind<&W::time>(first + 3, u"statictext_time", kLineLeft),
                Bind<&W::rewardLabel>(first + 4, u"statictext_rewarditem", kLineLeft),
                Bind<&W::reward>(first + 5, u"colorstatic_rewarditem"),
                Unnamed<CDUIButton>(first + 6, u"button_warp", Click<&GroupStatusDlg::Warp>),
                Unnamed<CDUIButton>(first + 7, u"button_automove", Click<&W::Walk>),
                Unnamed<CDUIButton>(first + 8, u"button_giveup", Click<&W::GiveUp>),
                Unnamed<CDUIButton>(first + 9, u"button_guildindunhelp", Click<&W::Help>),
                Bind<&W::picture>(picture, u"imagestatic_indunmax", kNoMouse),
                Bind<&W::goal>(goal, u"static_mapinfo"),
                On<&W::Close>(kCloseButton),
            } };
        }

    private:
        Guilds::Side side;
    };

    // Goes from the side's reservation through its key to a group number, where 0 means none, and
    // on to the group. If one of these steps finds nothing, no dungeon is open and the status
    // stays untouched.
    bool GroupStatusDlg::Describe(Status& status) const
    {
        const GuildIndunReservation* const run = Dungeons().GetReservation(side);
        const int32_t number = run ? Dungeons().FindGroup(run->key) : 0;
        const GuildIndunGroup* const group = number ? Dungeons().GetIndunGroup(number) : nullptr;
        if (!group)
            return false;
        // The two level texts are bound together, so this test covers both. They are written here
        // because Status has no field for them, which means they are renewed on each Action too.
        if (level) // how often the guild has cleared it makes it harder
        {
            constexpr int32_t title = 2173, value = 2174;
            levelTitle->SetText(group->growsHarder ? Format(u"%s :", InterfaceText(title).Get()) : u"");
            // Steps count from 0, so step 2 is shown as 3. A group that does not grow harder gets
            // empty texts, which also wipe those of an earlier one.
            level->SetText(group->growsHarder ? InterfaceText(value).WithValues(group->step + 1) : std::u16string());
        }
        const char16_t* const name = GetText_Map(group->nameText);
        // May be null; the goal then uses the dungeon's own name.
        const char16_t* const mapName = pclLogic->GetMapManager().GetMapName(run->map);
        // The goal starts out empty and is filled below once the run has a map, so before that the
        // window shows none.
        status = { run->GetRemainingTime(), name, group->picture, {}, DescribeReward(*group, *run) };
        if (run->map > 0) // it is told when somebody goes in
            status.goal =
                InterfaceText(1532).With(u"mapname", mapName ? mapName : name, u"$moncount", run->monsters.left);
        return true;
    }

    // The faster they are, the more there is.
    std::u16string GroupStatusDlg::DescribeReward(const GuildIndunGroup& group, const GuildIndunReservation& run) const
    {
        // With a limit of 3600000 and 2400000 remaining, 1200000 have passed. More time remaining
        // than the limit would give a negative value, which becomes 0.
        const int32_t passed = // he may have come later; before the first goes in, no time runs
            run.duration > 0 ? std::max(group.timeLimit - run.GetRemainingTime(), 0) : 0;
        // A negative step, which could not serve as an index, is replaced by the first one.
        const GuildIndunGroup::RankStep& step = group.steps[size_t(std::max(group.GetRankStep(passed), 0))];
        // Each part ends its own line, so a part without a value can be left out and the others
        // still stand one below the other.
        std::u16string text;
        if (step.points > 0)
            text += InterfaceText(1611).WithValues(step.points) + u"\n";
        if (const cltItemInfo* const item = FindItemInfo({ step.item }); item && step.itemCount > 0)
            text += InterfaceText(1612).WithValues(item->GetName(), step.itemCount) + u"\n";
        // The map of the run tells the kind of dungeon, and by that the group's entry is found;
        // the entry holds rewards by the level of the character.
        const GuildIndunEntry* const entry = group.FindDungeon(pclLogic->GetMapManager().GetIndunKind(run.map));
        const cltCharClient* const self = FindOwnChar();
        // Stays null for a guild, for an unknown entry or when the player's character is not
        // there, and the line below is then left out.
        const GuildIndunEntry::Reward* const own =
            side == Guilds::OfNation && entry && self ? entry->FindReward(self->GetLevel()) : nullptr;
        if (const cltItemInfo* const item = own ? FindItemInfo({ own->item }) : nullptr; item && own->itemCount > 0)
            text += NotifyText(883).With(u"item", item->GetName(), u"$num", own->itemCount) + u"\n";
        if (step.money > 0)
            text += GroupedNumber(step.money, texts::GoldUnit.Get()) + u"\n";
        // In the guild's window the nation points appear only if the player has a nation, that is,
        // its id is not 0.
        if (step.nationPoints > 0 && (side == Guilds::OfNation || OwnNation().id))
            text += InterfaceText(2690).With(u"$num", step.nationPoints) + u"\n";
        return text;
    }

    class CFGuildIndunPopUp : public GroupStatusDlg
    {
    public:
        static constexpr WindowId kId = kGuildIndunPopUpWindow;
        static constexpr int32_t kTitle = 1533;
        CFGuildIndunPopUp() : GroupStatusDlg(Guilds::OfGuild) {}
        const DialogLayout& Layout() const override;
    };

    const DialogLayout& CFGuildIndunPopUp::Layout() const
    {
        // The function is called on the spot at compile time. It copies the 13 shared bindings and
        // puts the two level texts at 13 and 14, which makes 15; the size has to grow with each
        // further binding, and each place must be filled.
        static constexpr auto controls = []
        {
            const auto common = Controls<CFGuildIndunPopUp>(5808, 5818, 5819);
            std::array<ControlBinding, common.size() + 2> all;
            std::ranges::copy(common, all.begin());
            all[common.size()] = Bind<&GroupStatusDlg::levelTitle>(5820, u"statictext_indunleveltitle", kLineLeft);
            all[common.size() + 1] = Bind<&GroupStatusDlg::level>(5821, u"statictext_indunlevel", kLineLeft);
            return all;
        }();
        static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildIndunPopUpDlg/DLG_GuildIndunPopUp.ddf",
            .dialog = u"dialog_guildindunpopup",
            .controls = controls,
            .actionMs = 300,
            .hidden = true };
        return layout;
    }
    REGISTER_DIALOG(CFGuildIndunPopUp, CFGuildIndunPopUp::kId);

    class CFNationIndunPopUp : public GroupStatusDlg
    {
    public:
        static constexpr WindowId kId = kNationIndunPopUpWindow;
        static constexpr int32_t kTitle = 1590;
        CFNationIndunPopUp() : GroupStatusDlg(Guilds::OfNation) {}
        const DialogLayout& Layout() const override;
    };

    const DialogLayout& CFNationIndunPopUp::Layout() const
    {
        // The numbers 5821 to 5830 go to the shared controls, 5820 to the picture and 5831 to the
        // goal. In the guild's window 5820 and 5821 are the level texts, so a number alone does
        // not tell which control is meant.
        static constexpr auto controls = Controls<CFNationIndunPopUp>(5821, 5820, 5831);
        // Loads the same file and dialog as the guild's window; only numbers, title and side
        // differ.
        static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildIndunPopUpDlg/DLG_GuildIndunPopUp.ddf",
            .dialog = u"dialog_guildindunpopup",
            .controls = controls,
            .actionMs = 300,
            .hidden = true };
        return layout;
    }
    // Unlike the other three windows, this one is registered with a switch, LIMIT_NATIONINDUN.
    REGISTER_DIALOG(CFNationIndunPopUp, CFNationIndunPopUp::kId, SwitchedBy{ LIMIT_NATIONINDUN });
}
