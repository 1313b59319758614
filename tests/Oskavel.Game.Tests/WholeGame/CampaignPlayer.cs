using System.Numerics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Results;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Tests.WholeGame;

/// <summary>
/// A simulated player who goes from main level to main level. The bot plays each level. All that lies between two levels is passed
/// by taps and the back key: the results, chests, the map with its popups and lessons, and the next level's start popup.
/// </summary>
public sealed class CampaignPlayer(TestGame game)
{
    /// <summary>The bot moves only twice a second.</summary>
    public const float Frame = 0.25f;

    /// <summary>The star bar fills by one star a frame. With long frames the first levels would be won before it has paid its rewards.</summary>
    private const float ShortFrame = 0.1f;

    private const int ShortLevels = 4;
    /// <summary>The bot doesn't aim at every goal, and may wall in what one needs. A player would begin again.</summary>
    private const int TurnsBeforeRestart = 300;

    private const int MostRestarts = 6;
    private const int MostActsWithoutATurn = 1200;
    private const int MostTriesToReturn = 150;

    /// <summary>Acts between two taps, so that what a tap has opened can arrive.</summary>
    private const int Patience = 3;

    /// <summary>Acts in which a lesson may show nothing. It never ends if the player has left the way that it leads.</summary>
    private const int PatienceWithLesson = 10;

    private const int FramesToScroll = 8;

    /// <summary>Acts before the first move in a level, in which the camera shows its layout.</summary>
    private const int FirstLook = 24;

    private readonly Newcomer _newcomer = new(game);
    private readonly Player _hands = new(game);
    private AutoPlay? _bot;
    private (int Progress, int Turn) _position;
    private int _actsAtPosition;
    private int _acts;
    private int _restarts;
    private int _actsWithoutWords;

    /// <summary>With true, what a level pays flies to its counter as it does for a person. The bot alone adds it at once.</summary>
    public bool LetsPointsFly { get; init; }

    /// <summary>What the bot does before all else in a turn.</summary>
    public Func<IEnumerable<BotMoves>> FirstMoves { get; init; } = static () => [];

    /// <summary>Looks at the lessons after each act.</summary>
    public LessonsInSight? Eyes { get; init; }

    public World World => game.Runtime.World;
    public GameManager Manager => World.Require<GameManager>();
    public GameStates State => Manager.GameState.Value;
    public Popup? TopPopup => World.Require<PopupManager>().GetTopContext()?.GetView() as Popup;
    public MainMenuStates Tab => World.Require<MainMenuManager>().State.Value;

    /// <summary>The map shows, with no popup and no lesson over it.</summary>
    public bool IsOnMap =>
        State == GameStates.MainMenu && Tab == MainMenuStates.Map && !World.Require<PopupManager>().IsBusy && _newcomer.Step == null
        && World.Find<DevPopupBase>() == null;

    public string Whereabouts =>
        $"{State} at progress {GameModel.Progress}, turn {Manager.GetSessionTurnCount()}, tab {Tab}, "
        + $"{TopPopup?.GetType().Name ?? "no popup"}, {_newcomer.Step?.StepName ?? "no lesson"}, "
        + $"buttons: {string.Join(", ", World.FindAll<Button>().Select(button => button.Object.Name).Distinct())}";

    /// <summary>The id of the first level that hasn't paid its reward. After a kill that may be one that is won.</summary>
    private int DueLevel
    {
        get
        {
            while (field < GameModel.Progress && World.Require<LevelsManager>().GetRewardReceived(LevelTypes.Main, field))
                field++;
            return field;
        }
    }

    /// <summary>The levels up to this one, counted from 1, are won and paid for, and the player is back on the map.</summary>
    public bool HasPassed(int level) => DueLevel >= level && IsOnMap;

    /// <summary>For a play that begins on the way: the first levels are won and paid for.</summary>
    public void CountAsPaid(int levelCount)
    {
        LevelsManager levels = World.Require<LevelsManager>();
        levels.UnlockLevelsUpTo(levelCount);
        for (int id = 0; id < levelCount; id++)
            levels.SetRewardReceived(LevelTypes.Main, id);
    }

    public void PlayThrough(int level)
    {
        while (!HasPassed(level))
            Act();
    }

    /// <summary>Plays a frame, or taps once. Fails when the game has stood still for long, or too many levels had to be begun again.</summary>
    public void Act()
    {
        CheckHeadway();
        if (State == GameStates.LevelStart)
            game.StepUntilInRealTime(() => State != GameStates.LevelStart, Frame);
        else if (State == GameStates.Game && TopPopup == null && Manager.Session.Value is { IsComplete.Value: false, Turn.Value: > TurnsBeforeRestart } hopeless)
            Restart(hopeless);
        else if (State == GameStates.Game && Manager.Session.Value is { IsComplete.Value: false })
            LetBotPlay();
        else if (++_acts % Patience == 0)
            GoOn();
        else
            game.Step(seconds: Frame);

        if (_bot is { IsStopped: true })
            RemoveBot();
        Eyes?.Look();
    }

    /// <summary>Goes from the map into the next level.</summary>
    public void EnterDueLevel()
    {
        World.Require<Map>().FocusOnCurrentLevel();
        while (State != GameStates.Game)
            Act();
    }

    /// <summary>Finds the way to the map from anywhere, without the bot. Returns false if it finds none.</summary>
    public bool TryReturnToMap()
    {
        // A level that is loading begins on the map too, so the map has to stay for a while.
        for (int tries = 0, onMap = 0; tries < MostTriesToReturn; tries++)
        {
            onMap = IsOnMap ? onMap + 1 : 0;
            if (onMap == Patience)
                return true;

            if (!TryHeadForMap() && State is GameStates.Game or GameStates.Spectator)
                LeaveLevel();
            game.StepUntilInRealTime(() => State != GameStates.LevelStart, Frame);
            game.Step(Patience, Frame);
        }

        return false;
    }

    /// <summary>Taps the first of the named buttons that shows.</summary>
    public bool TryTap(params string[] names) => TryTap(World.FindAll<Button>(), names);

    /// <summary>Takes one step towards the map. Returns false on the map, and in a level with nothing over it.</summary>
    private bool TryHeadForMap()
    {
        if (World.Find<DevPopupBase>() is { } simulation)
            TryTap(simulation, "Success", "Pay", "OK", "Close");
        else if (TryTap("No, thanks"))
            return true; // The publisher's card that asks for a rating is no popup of the game, and lies over those.
        else if (TopPopup is { } popup)
            Leave(popup);
        else if (TryTap("Close"))
            return true; // An advertisement of the publisher.
        else if (_newcomer.Step is { } lesson && (TryFollow(lesson) || ++_actsWithoutWords % PatienceWithLesson > 0))
            return true;
        else if (State == GameStates.LevelResults)
            TryTap(World.Require<LevelResultScreenBase>(), "Open", "Take it", "Decline", "Continue", "To the map", "Menu");
        else if (State == GameStates.MainMenu && Tab != MainMenuStates.Map)
            TryTap("Map tab");
        else
            return false;
        return true;
    }

    /// <summary>A choice of gifts can't be left without one, and the back key neither refuses a landmark nor ends a level.</summary>
    private void Leave(Popup popup)
    {
        if (_newcomer.Step is { } lesson and not RotateHexTutorialStep)
            _newcomer.TryFollow(lesson); // It may explain this popup.
        if (popup is PausePopup && TryTap(popup, "Menu"))
            return;

        if (popup is BonusSelectionPopupBase && popup.Object.GetAllInChildren<Button>() is [_, ..] buttons)
            game.Tap(buttons[_acts++ % buttons.Count].Node);
        if (!TryTap(popup, "Take it", "Decline"))
            game.Strike(Key.Escape);
    }

    /// <summary>Returns false for a lesson that shows nothing and doesn't wait for a tile either, as when the player has gone another way.</summary>
    private bool TryFollow(TutorialStep lesson)
    {
        bool isShown = _newcomer.TryFollow(lesson);
        if (State != GameStates.Game || lesson != _newcomer.Step || lesson.CurrentTextBox is { IsHidden: false, ContinueText.Text.Length: > 0 })
            return isShown;

        // A great building is chosen first, and may fit nowhere.
        List<HexCoord> open = [.. _hands.Board.BoundHexes.Where(slot => slot.Value.State > BoundHex.States.Disabled).Select(slot => slot.Key)];
        if (_hands.Pending != null)
            return TryTap("Place tile") || TryChooseBlueprint() || TryTap("Take back");
        if (open.Count > 0)
            TapOrUncover(open[_acts++ % open.Count]);
        return true;
    }

    /// <summary>A slot may lie under the hand, for example. Then the board is dragged, so that the slot comes nearer to the middle.</summary>
    private void TapOrUncover(HexCoord slot)
    {
        Vector2 point = _hands.PointOf(slot.WorldPosition()), middle = new Vector2(game.Runtime.Screen.Width, game.Runtime.Screen.Height) / 2;
        if (Interface.IsOver(point))
            game.Drag(middle, middle + (middle - point) / 2);
        else
            game.Tap(point);
    }

    private bool TryChooseBlueprint() =>
        World.Find<BaseSuperTileSelectionPanel>()?.Object.GetAllInChildren<Button>() is [{ } first, ..] && TryTap([first], [first.Object.Name]);

    private void LeaveLevel()
    {
        if (World.Find<PauseButton>()?.Object.GetInChildren<Button>() is { } pause)
            game.Tap(pause.Node);
        else
            TryTap("Menu");
    }

    private bool TryTap(Component root, params string[] names) => TryTap(root.Object.GetAllInChildren<Button>(), names);

    private bool TryTap(List<Button> buttons, string[] names)
    {
        if (buttons.Find(button => button.IsInteractable && names.Contains(button.Object.Name)) is not { } found)
            return false;

        game.Tap(found.Node);
        return true;
    }

    private void LetBotPlay()
    {
        if (_bot == null && _actsAtPosition >= FirstLook)
        {
            _bot = AutoPlay.Create(new AutoPlaySettings { AutoGetUniq = 2 }, FirstMoves().Concat(GameScene.CreateBotMoves()));
            _bot.Config.SkillRechargeInterval = 0;
            if (Eyes != null)
                _bot.Config.ReadingTime = LessonsInSight.ReadingTime;
        }

        game.Step(seconds: GameModel.Progress < ShortLevels ? ShortFrame : Frame);
        Manager.SilentResourcesCollect &= !LetsPointsFly;
    }

    private void RemoveBot()
    {
        _bot?.StartSafeDestroy();
        _bot = null;
    }

    private void Restart(Session session)
    {
        (++_restarts).ShouldBeLessThanOrEqualTo(MostRestarts, $"The level doesn't end: {Whereabouts}");
        RemoveBot();
        _hands.StartLevel(session.LevelType, session.Id, Frame);
    }

    private void GoOn()
    {
        if (TopPopup is StartLevelPopupBase start && _newcomer.Step == null)
            TryTap(start, "Play", "Continue", "Keep building");
        else if (IsOnMap)
            OpenDueLevel();
        else if (!TryHeadForMap() && State == GameStates.Game)
            TryTap("End level");
    }

    private void OpenDueLevel()
    {
        Map map = World.Require<Map>();
        LevelItemBase? item = map.GetLevelItem(LevelTypes.Main, DueLevel);
        if (DueLevel < GameModel.Progress && item != null)
        {
            map.SetFocusPosition(item.OriginWorldPos.Z); // It may lie behind the tabs.
            game.Step(FramesToScroll, Frame);
            if (!IsOnMap)
                return; // The level that was tapped last has begun to load.
        }

        if (item is LevelItemContemporary { CurrentUi: { } medal })
            game.Tap(medal.LevelButton.Node);
        else if (item is LevelItem)
            game.TapLevel(DueLevel);
    }

    private void CheckHeadway()
    {
        (int Progress, int Turn) position = (GameModel.Progress, Manager.GetSessionTurnCount());
        _actsAtPosition = position == _position ? _actsAtPosition + 1 : 0;
        _position = position;
        if (_actsAtPosition > MostActsWithoutATurn)
            Assert.Fail($"Stuck in {Whereabouts}");
    }
}
