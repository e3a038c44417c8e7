// "./Config/SoundConfig.dat": a line a setting, its key, a colon and one or two whole numbers.
#include "core/Case.h"
#include "game/cltClientConfig.h"
#include "platform/File.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <type_traits>

// Keeps the client's settings in a text file, with one list, ForEachSetting, serving both
// directions. It hands a visitor each key together with a member pointer or a small marker struct,
// and the type of that second argument picks the overload in Reader or Writer. Load parses one
// line at a time into a Line and runs the whole list against it; Save runs the list once and
// prints a line for each entry. LoadPrivacySettings goes through Load on a copy, so that only five
// fields reach the running configuration.
static constexpr std::u16string_view kFile = u"./Config/SoundConfig.dat";
// Load puts this into frameInterval after every successful read, and the FPS line is derived from
// it.
static constexpr uint32_t kUsualInterval = 33;

namespace
{
    struct Fixed // written and read as this, whatever the file says
    {
        int32_t value;
    };
    struct WrittenOnly // each run begins without it
    {
        bool cltClientConfig::*value;
    };
    struct Both // the wish for the next start, and what this run has
    {
        bool cltClientConfig::*wanted;
        bool cltClientConfig::*inUse;
    };

    // The order here is the order of lines in a saved file; for reading it does not matter. An
    // entry added here is both read and written, provided that Reader and Writer have an overload
    // that accepts its type.
    template <class F>
    void ForEachSetting(F visit)
    {
        using C = cltClientConfig;
        visit(u"EffectSound", &C::effectSound);
        visit(u"BackGroundSound", &C::backgroundSound);
        visit(u"EffectSoundVolume", &C::effectSoundVolume);
        visit(u"BackGroundSoundVolume", &C::backgroundSoundVolume);
        // Loading sets both fields from the one number, while saving prints only the first. A
        // change to fullScreenMode during a run therefore reaches the file without touching
        // fullScreenInUse.
        visit(u"FullScreenMode", Both{ &C::fullScreenMode, &C::fullScreenInUse });
        visit(u"Resolution", &C::requestedResolution);
        visit(u"WindowPos", &C::windowPos);
        visit(u"Selectedworldlist", &C::selectedWorldList);
        visit(u"RightMouseMentAllow", &C::rightMouseMentAllow);
        visit(u"WhisperChatReject", &C::whisperChatReject);
        visit(u"PrivateTradeReject", &C::privateTradeReject);
        visit(u"JewelItemNotifyReject", &C::jewelItemNotifyReject);
        visit(u"PartyInviteNotifyReject", &C::partyInviteNotifyReject);
        visit(u"FriendAddNotifyReject", &C::friendAddNotifyReject);
        visit(u"NotifyHeadChat", &C::notifyHeadChat);
        visit(u"Helper", &C::helper);
        visit(u"SelectCaptionKindIdex", &C::selectCaptionKindIdex);
        visit(u"HelpUse", &C::helpUse);
        visit(u"ShowQuestStepClear", &C::showQuestStepClear);
        visit(u"ShowQuestStepGoing", &C::showQuestStepGoing);
        visit(u"CameraEffect", Fixed{ 0 });
        visit(u"ShowHelmet", &C::showHelmet);
        visit(u"ShowVillageInfo", &C::showVillageInfo);
        visit(u"GraphicLevel", &C::graphicLevel);
        visit(u"ViewRange", &C::viewRange);
        visit(u"checkgraphic", &C::checkGraphic);
        visit(u"Showname", &C::showName);
        visit(u"Showplayername", &C::showPlayerName);
        visit(u"Shownpcname", &C::showNpcName);
        visit(u"Mousereverse", &C::mouseReverse);
        visit(u"Mousemove", &C::mouseMove);
        visit(u"CurrentQuest", &C::currentQuest);
        visit(u"ShowBloom", &C::showBloom);
        visit(u"ShowShadow", &C::showShadow);
        visit(u"ShowSoftShadow", &C::showSoftShadow);
        visit(u"ShowFog", &C::showFog);
        visit(u"ShowSkyDome", Fixed{ 1 });
        // Whole-number division: 1000 / 33 gives 30, so the line written is "FPS: 30".
        visit(u"FPS", Fixed{ 1000 / kUsualInterval });
        visit(u"USERFPS", &C::userFps);
        visit(u"UseAutoFPS", WrittenOnly{ &C::useAutoFps });
        visit(u"ShowCharunique", &C::showCharUnique);
        visit(u"GammaBrightness", &C::gammaBrightness);
        visit(u"GammaContrast", &C::gammaContrast);
        visit(u"SpeakerType", &C::speakerType);
        visit(u"UseReverb", &C::useReverb);
        visit(u"GuildChat", &C::guildChat);
        visit(u"BattleCharRendering", &C::battleCharRendering);
        visit(u"FieldCharRendering", &C::fieldCharRendering);
        visit(u"FontColor", &C::fontColor);
        visit(u"ShowChattingmacro", &C::showChattingMacro);
        visit(u"ClosePopUp", &C::closePopUp);
        visit(u"FilteringType", &C::filteringType);
        visit(u"WaterReflect", &C::waterReflect);
        visit(u"LowTexture", &C::lowTexture);
        visit(u"AutoGraPhicMode", &C::autoGraphicMode);
        visit(u"frontserver", &C::frontServer);
        visit(u"EnableParticle", &C::enableParticle);
        visit(u"EnableDecoration", &C::enableDecoration);
        visit(u"CharGraphicMode", &C::charGraphicMode);
        visit(u"CameraLimitMode", Fixed{ 1 });
        visit(u"ShowHealthBar", &C::showHealthBar);
        visit(u"distributeexp", &C::distributeExp);
        visit(u"showquestmonster", &C::showQuestMonster);
        visit(u"videocapture", &C::videoCapture);
        visit(u"autobattleusequickslot", &C::autoBattleUseQuickSlot);
        // Key and field differ in name here. Files already saved are matched by the key, so
        // renaming the field is harmless and renaming the key loses the stored value.
        visit(u"loabuttonstate", &C::davButtonState);
        visit(u"BackGroundLoading", Both{ &C::backgroundLoading, &C::backgroundLoadingInUse });
        visit(u"simplecharmodel", Both{ &C::simpleCharModel, &C::simpleCharModelInUse });
        visit(u"battleeffect", &C::battleEffect);
        visit(u"user_login_logout", &C::userLoginLogout);
    }

    struct Line
    {
        std::u16string key;
        int32_t numbers[2] = {}; // one that a line lacks keeps the value of the line before
    };

    // The key is everything before the first colon, untrimmed; without a colon the whole line is
    // the key and no number is read. Numbers that are missing stay as they were: "Resolution: 800"
    // straight after "WindowPos: 10 20" leaves 800 and 20.
    void ReadLine(std::u16string_view text, Line& line)
    {
        const size_t colon = text.find(u':');
        line.key = text.substr(0, colon);
        std::u16string_view rest = colon == text.npos ? std::u16string_view() : text.substr(colon + 1);
        for (int32_t& number : line.numbers)
        {
            // When only blanks are left, or nothing, the search answers npos; the minimum turns
            // that into the full length, as removing more than there is would be undefined.
            rest.remove_prefix(std::min(rest.find_first_not_of(u" \t"), rest.size()));
            const bool negative = rest.starts_with(u'-');
            // A minus sign counts as one character, so this is the index of the first digit: 1 for
            // "-12", 0 for "12".
            const size_t digits = negative;
            if (digits >= rest.size() || rest[digits] < u'0' || rest[digits] > u'9')
                return;
            size_t end = digits;
            // Unsigned, so that too many digits wrap round instead of overflowing a signed number.
            // It also lets large unsigned settings survive: 4294967295 becomes -1 here, and a cast
            // to uint32_t in Reader brings it back.
            uint32_t value = 0;
            for (; end < rest.size() && rest[end] >= u'0' && rest[end] <= u'9'; ++end)
                value = value * 10 + (rest[end] - u'0');
            number = int32_t(negative ? 0 - value : value);
            // The next round starts directly behind the digits. In "800x600" it meets the x, which
            // is no digit, and only 800 is taken.
            rest.remove_prefix(end);
        }
    }

    // Runs for each key of the list on each line of the file. A line with an unknown key thus
    // changes nothing, and of two lines with the same key the later one wins.
    struct Reader
    {
        cltClientConfig& config;
        const Line& line;

        void operator()(std::u16string_view key, auto setting) const
        {
            if (EqualNoCase(key, std::u16string_view(line.key)))
                Take(setting);
        }
        // Nothing is stored for these two kinds, yet the overloads must exist, since Take is
        // compiled for every type in the list.
        void Take(Fixed) const {}
        void Take(WrittenOnly) const {}
        void Take(Both both) const { config.*both.wanted = config.*both.inUse = line.numbers[0] != 0; }
        void Take(Size cltClientConfig::*size) const { config.*size = { line.numbers[0], line.numbers[1] }; }
        void Take(Point cltClientConfig::*point) const { config.*point = { line.numbers[0], line.numbers[1] }; }
        // For the remaining member types; the plain overloads above win over the template for Size
        // and Point. For bool, any number but 0 means true, so 2 is true as well.
        template <class T>
        void Take(T cltClientConfig::*value) const
        {
            if constexpr (std::is_same_v<T, bool>)
                config.*value = line.numbers[0] != 0;
            else
                config.*value = T(line.numbers[0]);
        }
    };

    struct Writer
    {
        const cltClientConfig& config;
        platform::TextFile& file;

        void operator()(std::u16string_view key, Fixed fixed) const { file.Print(u"%s: %d\n", key, fixed.value); }
        // Passes the bare member pointer back to the operators, where the template prints it like
        // an ordinary bool.
        void operator()(std::u16string_view key, WrittenOnly only) const { (*this)(key, only.value); }
        void operator()(std::u16string_view key, Both both) const { file.Print(u"%s: %d\n", key, config.*both.wanted); }
        void operator()(std::u16string_view key, Size cltClientConfig::*size) const
        {
            file.Print(u"%s: %d %d\n", key, (config.*size).width, (config.*size).height);
        }
        void operator()(std::u16string_view key, Point cltClientConfig::*point) const
        {
            file.Print(u"%s: %d %d\n", key, (config.*point).x, (config.*point).y);
        }
        // Drops the fraction, so 0.75 is saved as 0. Without this overload the template would take
        // floats, count them as signed and pair them with %d unconverted.
        void operator()(std::u16string_view key, float cltClientConfig::*value) const
        {
            file.Print(u"%s: %d\n", key, int32_t(config.*value));
        }
        // std::is_signed_v is false for bool, unsigned numbers and enums, so these are printed
        // with %u and the signed integers with %d.
        template <class T>
        void operator()(std::u16string_view key, T cltClientConfig::*value) const
        {
            file.Print(std::is_signed_v<T> ? u"%s: %d\n" : u"%s: %u\n", key, config.*value);
        }
    };
}

// When the file cannot be opened, answers false and leaves every field as it was. Settings that an
// opened file does not mention also keep their values.
bool cltClientConfig::Load()
{
    platform::TextFile file(kFile, platform::TextMode::Read);
    if (!file.IsOpen())
        return false;
    // Declared outside the loop on purpose of the carry-over: its numbers live on from line to
    // line.
    Line line;
    for (std::u16string text; file.ReadLine(text);)
    {
        ReadLine(text, line);
        ForEachSetting(Reader{ *this, line });
    }
    // These steps wait until all lines are in, because they build on what the file gave: the level
    // in use follows the stored one, and a userFps of 0 or less becomes 30.
    currentGraphicLevel = graphicLevel;
    frameInterval = kUsualInterval;
    if (userFps <= 0)
        userFps = 30;
    // Reader stores the two numbers of "Resolution" unchecked, so this has to come after the loop.
    ValidateResolution();
    return true;
}

void cltClientConfig::Save()
{
    // The folder comes first, as the file is opened inside it. If opening still fails, nothing is
    // saved and the caller is not told.
    platform::MakeFolders(u"Config");
    platform::TextFile file(kFile, platform::TextMode::Write);
    if (file.IsOpen())
        ForEachSetting(Writer{ *this, file });
}

// Only what others may ask of the player; sent each time the game is entered.
void cltClientConfig::LoadPrivacySettings()
{
    // Load overwrites far more than the five fields wanted, among them the values in use for this
    // run, so it works on a copy. If it fails, the copy still holds the present values and the
    // assignments below change nothing.
    cltClientConfig saved = *this;
    saved.Load();
    whisperChatReject = saved.whisperChatReject;
    friendAddNotifyReject = saved.friendAddNotifyReject;
    partyInviteNotifyReject = saved.partyInviteNotifyReject;
    privateTradeReject = saved.privateTradeReject;
    helper = saved.helper;
}
