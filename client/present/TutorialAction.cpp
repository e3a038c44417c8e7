/*
 * Turns the keywords of a tutorial script into action objects, each of which plays one step: a
 * fade, a caption, a camera view, a dialog or a request to the server. Create picks the class;
 * OnStart prepares it, Run is called again until it answers true, and OnEnd or Reset clears up.
 * Numbers arrive in params and names in text, and each class reads the same positions in its own
 * way. Actions that show or hide something undo it in Reset, which OnEnd calls too.
 */
#include "base/NamedText.h"
#include "dialogs/quest/CFTutorialDlg.h"
#include "dialogs/quest/CFTutorialMsgDlg.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/records/QuestTalk.h"
#include "net/records/Tutorial.h"
#include "platform/Canvas.h"
#include "present/NCameraControl.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextAniManager.h"
#include "present/cltTutorialManager.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    cltCharClient* Hero() { return FindOwnChar(); }

    // Goes on for so many milliseconds.
    class TimedAction : public TutorialAction
    {
    public:
        // Starting again must clear the time, or a repeated action would end too early.
        void OnStart(cltTutorialManager&) override { elapsed = 0; }
        bool Run(cltTutorialManager& manager) override
        {
            elapsed += manager.GetFrameTime();
            // The frame's time is added before the test, and the limit itself is not yet the end:
            // with 1000 ms and frames of 16 ms, the 63rd call ends it at 1008.
            return elapsed > uint32_t(params[0]);
        }
        void Reset() override { elapsed = 0; }

    protected:
        uint32_t elapsed = 0;
    };

    // The whole screen in one colour that comes or goes.
    class Fade : public TimedAction
    {
    public:
        Fade(Color colour, bool comes) : colour(colour), comes(comes) {}
        void Draw() override
        {
            // The share is capped at 1 because the last frame may overshoot. At 500 of 2000 ms it
            // is 0.25, so a colour that comes has alpha 0.25 and one that goes has 0.75. A length
            // of zero or less counts as complete, which also avoids dividing by zero.
            const float along = params[0] > 0 ? std::min(float(elapsed) / float(params[0]), 1.f) : 1;
            const Size screen = GetScreenSize();
            platform::GetCanvas().FillRect(
                Rect{ 0, 0, screen.width, screen.height }, WithAlpha(colour, comes ? along : 1 - along));
        }

    private:
        const Color colour;
        const bool comes;
    };
    // Starts as full white and clears until the scene is visible.
    class FadeIn : public Fade
    {
    public:
        FadeIn() : Fade(0xFFFFFF, false) {}
    };
    // Starts clear and ends as full black.
    class FadeOut : public Fade
    {
    public:
        FadeOut() : Fade(0x000000, true) {}
    };

    // Only starts the animation and is done in the same call, so the script does not wait for it
    // to finish. A negative index, for a name not found, plays nothing.
    class PlayEffect : public TutorialAction
    {
        bool Run(cltTutorialManager&) override
        {
            cltTextAniManager& animations = pclClient->GetTextAni();
            const int32_t index = cltTextAniManager::GetAniIndex(text.c_str());
            if (index >= 0)
            {
                animations.PlayAni(index, true);
            }
            return true;
        }
    };

    class Caption : public TimedAction
    {
        void Draw() override
        {
            // The hero's name goes into the text, so without a hero nothing is drawn, though the
            // caption's time still runs.
            if (!Hero())
                return;
            constexpr int32_t kHeight = 100;
            constexpr int16_t kFont = 4;
            constexpr uint32_t kCentredWords = 1 | 4 | 16, kShadow = 0xFF808080;
            constexpr float kPlace = 0.7f;
            char16_t words[1024];
            FormatNamedText(words, GetText_EventScn(params[1]), u"name", Hero()->GetName());
            const Size screen = GetScreenSize();
            // The box starts at 70 percent of the height and is 100 high: on a screen 600 high it
            // spans 420 to 520.
            const auto top = int32_t(float(screen.height) * kPlace);
            const Rect box = { 0, top, screen.width, top + kHeight };
            // Alpha is always full, and each part is cut to one byte so that it cannot spill into
            // its neighbour: 255, 128, 0 becomes 0xFFFF8000.
            const uint32_t colour = 0xFF000000 | uint32_t(params[2] & 0xFF) << 16 | uint32_t(params[3] & 0xFF) << 8 |
                                    uint32_t(params[4] & 0xFF);
            GetScreenFonts().DrawText(words, &box, -1, colour, true, kFont, kCentredWords, kShadow);
        }
    };

    // Asks the server, as soon as no battle is in the way.
    class Warp : public TutorialAction
    {
    public:
        bool Run(cltTutorialManager&) override
        {
            // Without a hero the step counts as done and sends nothing, so the script is not held
            // up.
            if (!Hero())
                return true;
            // False keeps the action running, so the test is repeated on later calls until the
            // battle is over. The request then goes out once, since true ends the action.
            if (Hero()->IsInBattle())
                return false;
            pclClient->SendMsg(cltMsg(TutorialWarpRequest::kType, GetGoal()));
            return true;
        }
        // Run calls this only after it has found a hero, so an override may use Hero() without a
        // test.
        virtual TutorialWarpRequest GetGoal() const { return { params[0], params[1], params[2], params[3] }; }
    };
    class WarpOnMap : public Warp
    {
        TutorialWarpRequest GetGoal() const override
        {
            // The hero's present map takes the first place, so the script's numbers move up by
            // one: its first parameter fills the field that Warp takes from its second.
            return { Hero()->GetMapIndex(), params[0], params[1], params[2] };
        }
    };

    class TakeQuest : public TutorialAction
    {
        bool Run(cltTutorialManager&) override
        {
            // The script gives the quest's unique number, while the request needs the index found
            // for it as well. A negative index sends nothing, but the step still ends.
            const int32_t quest = pclClient->GetQuestManager().FindQuestOfUnique(params[0]);
            if (Hero() && quest >= 0)
                pclClient->SendMsg(cltMsg(QuestGoingRequest::kType,
                    QuestGoingRequest{
                        .quest = quest, .step = params[0], .language = int32_t(GetLanguageHash(GetTextLanguage())) }));
            return true;
        }
    };

    class StopAction : public TutorialAction
    {
        bool Run(cltTutorialManager& manager) override
        {
            // This is how a step such as GuideLine or BattleHints ends, since their Run never
            // answers true.
            manager.StopRunningAction(params[0]);
            return true;
        }
    };

    class SummonNpc : public TutorialAction
    {
        bool Run(cltTutorialManager&) override
        {
            constexpr int32_t kNone = 1;
            const int32_t kind = KindIndexHash::FindIndex(text.c_str());
            // Index 1 and anything below it count as no kind, so an unknown name summons nothing.
            if (kind > kNone)
                pclClient->SendMsg(
                    cltMsg(TutorialSummonRequest::kType, TutorialSummonRequest{ kind, params[0], params[1] }));
            return true;
        }
    };

    // Until another step stops it.
    class GuideLine : public TutorialAction
    {
        // Never answering true keeps the action running.
        bool Run(cltTutorialManager&) override { return false; }
    };

    // Run calls this again and again, so Show and Hide are used only when the state really
    // changes. A null dialog is passed over.
    void Place(CDialogInterface* dialog, bool shown)
    {
        if (dialog && dialog->IsVisible() != shown)
            shown ? dialog->Show() : dialog->Hide();
    }

    class BattleHints : public TutorialAction
    {
        void OnStart(cltTutorialManager&) override
        {
            // Only the start may open the dialog. Run and Reset just look for an existing one, so
            // clearing up never creates it.
            if (auto* const dialog = pclClient->GetOrOpenDialog<CFTutorialDlg>())
                dialog->SetHintType(params[0]);
        }
        bool Run(cltTutorialManager&) override
        {
            // Visible only during the hero's battles. The test is repeated on each call because a
            // battle may begin or end while the hints run.
            Place(pclClient->GetDialog<CFTutorialDlg>(), Hero() && Hero()->IsInBattle());
            return false;
        }
        void OnEnd(cltTutorialManager&) override { Reset(); }
        void Reset() override { Place(pclClient->GetDialog<CFTutorialDlg>(), false); }
    };

    class Message : public TimedAction
    {
        void OnStart(cltTutorialManager& manager) override
        {
            // The base start must be called too, as it sets the time back to zero.
            TimedAction::OnStart(manager);
            if (auto* const dialog = pclClient->GetOrOpenDialog<CFTutorialMsgDlg>())
                dialog->ShowText(params[1]);
        }
        bool Run(cltTutorialManager& manager) override
        {
            // The message gives way to a battle, but its time goes on, so a long battle can use up
            // the whole display time.
            Place(pclClient->GetDialog<CFTutorialMsgDlg>(), Hero() && !Hero()->IsInBattle());
            return TimedAction::Run(manager);
        }
        void OnEnd(cltTutorialManager&) override { Reset(); }
        void Reset() override
        {
            TimedAction::Reset();
            Place(pclClient->GetDialog<CFTutorialMsgDlg>(), false);
        }
    };

    // The view of a map object's camera, without hero and windows.
    class Camera : public TimedAction
    {
        void OnStart(cltTutorialManager& manager) override
        {
            constexpr int16_t kX = 233, kY = 395;
            TimedAction::OnStart(manager);
            manager.SetCameraLock(true);
            pclClient->GetCameraControl().SetDoodadCamera(kX, kY);
            // Alpha 0 hides the hero's figure in the world. Without a world or a hero this is
            // skipped and the camera still changes.
            if (NWorldManager* const world = GetCurrentWorldManager(); world && Hero())
                world->GetChars().SetAlpha(Hero()->GetChar3DKey(), 0);
            ShowInterface(false);
            // Notes that there is something to undo, which Reset looks at.
            isOn = true;
        }
        void OnEnd(cltTutorialManager& manager) override
        {
            // The lock is released here because Reset is not given the manager.
            manager.SetCameraLock(false);
            Reset();
        }
        void Reset() override
        {
            TimedAction::Reset();
            // Reset may come without a start or twice in a row. The exchange clears the flag as it
            // reads it, so camera and windows are brought back once per start.
            if (!std::exchange(isOn, false))
                return;
            pclClient->GetScreenEffect().SetNpcTalkMode(false); // brings camera and hero back
            ShowInterface(true);
        }
        bool isOn = false;
    };

    // Gives the makers of all classes one signature, so that the table below can hold them as
    // plain function pointers.
    template <class T>
    std::unique_ptr<TutorialAction> Make()
    {
        return std::make_unique<T>();
    }
}

std::unique_ptr<TutorialAction> TutorialAction::Create(std::u16string_view keyword)
{
    static constexpr struct
    {
        std::u16string_view keyword;
        std::unique_ptr<TutorialAction> (*make)();
    } kActions[] = { { u"ACTION_FADEIN", Make<FadeIn> }, { u"ACTION_FADEOUT", Make<FadeOut> },
        { u"ACTION_EFFECT", Make<PlayEffect> }, { u"ACTION_TEXT", Make<Caption> },
        { u"ACTION_SETCHARPOS", Make<WarpOnMap> }, { u"ACTION_SETQUEST", Make<TakeQuest> },
        { u"ACTION_STOPACTION", Make<StopAction> }, { u"ACTION_GUIDELINE", Make<GuideLine> },
        { u"ACTION_TUTORIALDLG", Make<BattleHints> }, { u"ACTION_SUMMONNPC", Make<SummonNpc> },
        { u"ACTION_WARP", Make<Warp> }, { u"ACTION_CAMERA", Make<Camera> }, { u"ACTION_MSGDLG", Make<Message> } };
    // The keyword must match a row exactly, including its case. An unknown one gets a plain
    // TutorialAction, so the caller always receives an object and never null.
    const auto found = std::ranges::find(kActions, keyword, [](const auto& row) { return row.keyword; });
    return found == std::end(kActions) ? std::make_unique<TutorialAction>() : found->make();
}
