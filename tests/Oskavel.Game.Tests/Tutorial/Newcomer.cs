using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Book;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Tests.Tutorial;

/// <summary>A simulated player who does what the lessons show, and places tiles between them.</summary>
public sealed class Newcomer(TestGame game)
{
    public const string LessonsOn = """ "game_feature_tutorial_enabled": 1 """;

    /// <summary>Long frames keep long plays quick.</summary>
    private const float LongFrame = 0.1f;

    private readonly Player _player = new(game);

    public World World => game.Runtime.World;

    public TutorialController Tutorial => World.Require<TutorialController>();

    public TutorialStep? Step => Tutorial.CurrentStep.Value;

    /// <summary>What the character says now, or null.</summary>
    public string? Words => Step?.CurrentTextBox is { IsHidden: false } box ? box.MainText.Text : null;

    public TutorialPopup? Book => Popups.Container.GetInChildren<TutorialPopup>();

    private PopupManager Popups => World.Require<PopupManager>();

    private GameManager Manager => _player.Manager;

    /// <summary>Stores the first lessons as completed, except those named.</summary>
    public static void KnowsAllBut(Preferences store, params string[] steps)
    {
        foreach (string name in new FirstLessonsFeature().TutorialSteps.Select(step => step.Name).Except(steps))
            store.SetInt(TutorialController.GetStepKeyName(name), 1);
    }

    public bool Knows<T>() => Tutorial.IsStepCompleted(typeof(T).Name);

    public void Wait(float seconds) => game.Step((int)MathF.Ceiling(seconds / LongFrame), LongFrame);

    /// <summary>Waits as long as it takes to read what the character says. No tap dismisses it before.</summary>
    public void Read()
    {
        TutorialTextBox box = Step!.CurrentTextBox!;
        game.StepUntil(() => box.SkipButton.Object.IsActive, LongFrame);
    }

    /// <summary>Reads what the character says, and dismisses it.</summary>
    public void ReadOn()
    {
        Read();
        game.Tap(Step!.CurrentTextBox!.Panel);
    }

    /// <summary>Does one thing, and waits a moment.</summary>
    public void Act()
    {
        if (Book is { } book)
            TurnPage(book);
        else if (Popups.IsBusy)
            ClosePopup();
        else if (Step is { } step)
            TryFollow(step);
        else
            PlayOn();
        Wait(0.2f);
    }

    public void ActUntil(Func<bool> condition) => Repeat(() => this, Act, condition);

    /// <summary>Like <see cref="TestGame.RepeatUntil"/>, but a failure says where the player is stuck.</summary>
    public static void Repeat(Func<Newcomer> player, Action act, Func<bool> until)
    {
        for (int times = 0; !until(); times++)
        {
            if (times == 900)
                Assert.Fail($"Stuck in {player().Manager.GameState.Value} at progress {GameModel.Progress}, in {player().Step?.StepName}: {player().Words}");
            act();
        }
    }

    /// <summary>Fails if anything that a lesson may switch off is off.</summary>
    public void ShouldBeFree()
    {
        InputManager input = World.Require<InputManager>();
        UIManager ui = World.Require<UIManager>();
        new Dictionary<string, bool>
        {
            ["zoom"] = input.ZoomEnabled.Value,
            ["drag"] = input.DragEnabled.Value,
            ["view rotation"] = input.RotationEnabled.Value,
            ["tile creation"] = Manager.TileCreationEnabled.Value,
            ["camera focus"] = Manager.CameraFocusEnabled == GameModel.GetBoolParam(GameKeys.CameraTrackingEnabled, true).Value,
            ["confirm bar"] = ui.ConfirmUiIsVisible.Value,
            ["cancel button"] = !Tutorial.CancelButtonDisabled.Value,
            ["settings button"] = ui.SettingsButtonIsVisible.Value,
            ["menu button"] = ui.MenuButtonIsVisible.Value,
            ["menu tabs"] = World.Require<MainMenuManager>().NavigationConstraints.Value == MainMenuStates.None,
        }.Where(part => !part.Value).Select(part => part.Key).ShouldBeEmpty("switched off");
    }

    private void TurnPage(TutorialPopup book)
    {
        Wait(0.4f);
        if (Book != null)
            game.Tap(book.CurrentPage.Value < book.TotalPages.Value - 1 ? "Next" : "Got it");
    }

    private void ClosePopup()
    {
        Wait(0.4f);
        if (Manager.IsReviveInProcess)
            Restart();
        Popups.CloseLast();
    }

    /// <summary>Does what the lesson shows at the moment. Returns false if it shows nothing.</summary>
    public bool TryFollow(TutorialStep step)
    {
        if (!step.Started)
            return false; // Its last words stay for a moment.

        if (step is RotateHexTutorialStep)
        {
            Wait(0.6f);
            if (!LoadingManager.Instance.Camera.Enabled) // The player may have left the level.
                _player.Turn(1);
        }
        else if (step is ZoomTutorialStep && step.Object.GetInChildren<ZoomGesture>() != null)
        {
            Vector2 size = new(game.Runtime.Screen.Width, game.Runtime.Screen.Height);
            Vector2 onBoard = new[] { 0.2f, 0.5f, 0.8f }.Select(x => size * new Vector2(x, 0.7f)).FirstOrDefault(point => !Interface.IsOver(point));
            game.Runtime.Input.Push(new PointerEvent(PointerPhase.Scrolled, onBoard, Pointer: 0, Scroll: new Vector2(0, -PointerEvent.WheelNotch)));
        }
        else if (step.CurrentTextBox is { IsHidden: false, ContinueText.Text.Length: > 0 } box)
        {
            game.Tap(box.Panel);
        }
        else if (step.CurrentFinger is { VisualRoot.IsActive: true } finger)
        {
            game.Tap((UiNode)finger.Object);
            Wait(0.3f); // A quicker second tap would count as a double click.
        }
        else
        {
            return false;
        }

        return true;
    }

    private void PlayOn()
    {
        switch (Manager.GameState.Value)
        {
            case GameStates.Game when _player.Pending != null:
                Manager.ApplyGameHexManipulation();
                break;
            case GameStates.Game when _player.Hand.GetCurrentTile() != null:

                // Until the player has learnt to turn a tile, it is put down as it comes.
                _player.PutBest(isTurned: Knows<RotateHexTutorialStep>());
                break;
            case GameStates.LevelResults:
                PassResults();
                break;
            case GameStates.MainMenu when Knows<StartNextLevelTutorialStep>():
                Restart();
                break;
            case GameStates.MainMenu when World.Require<MainMenuManager>().State.Value != MainMenuStates.Map:
                game.Tap("Map tab");
                break;
        }
    }

    /// <summary>Takes the way on that the result screen offers at the moment, if any.</summary>
    private void PassResults()
    {
        Wait(1);
        Button? wayOn = World.Require<LevelResultScreenBase>().Object.GetAllInChildren<Button>()
            .Find(button => button.Object.Name is "Take it" or "Decline" or "Continue" or "To the map");
        if (wayOn != null)
            game.Tap(wayOn.Node);
        if (wayOn?.Object.Name == "To the map")
            Await(GameStates.MainMenu);
    }

    public void Restart()
    {
        Session? before = Manager.Session.Value;
        Manager.StartLevel(LevelTypes.Main, GameModel.Progress, "");
        game.StepUntilInRealTime(() => Manager.Session.Value != before, LongFrame);
        Await(GameStates.Game);
    }

    /// <summary>Waits for a state, and for the loading screen to go.</summary>
    public void Await(GameStates state)
    {
        game.StepUntilInRealTime(() => Manager.GameState.Value == state, LongFrame);
        Wait(1);
    }
}
