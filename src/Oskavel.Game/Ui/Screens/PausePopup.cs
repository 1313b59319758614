/*
 * Shows how a level stands and lets the player resume, restart or leave it. Build puts the card
 * together and hands its labels and rows to indicator components, so this class doesn't update the
 * counters itself. OnCreate follows the game's state and session, from which the title and the
 * choice of buttons come. Leaving and restarting go through GameManager, and the popup closes
 * after that.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Goals.Views;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;
using Oskavel.Game.Ui.Screens.Settings;
using R3;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Opens over a paused level: the player can see the progress, continue, restart or leave.</summary>
public sealed class PausePopup : Popup
{
    private const string PauseLocalizationCode = "pause";

    private Button _exitToMenuButton = null!;
    private Button _resumeToGameButton = null!;
    private Button _restartGameButton = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MovingPointsController _movingPoints = null!;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode(PauseLocalizationCode));
        AddProgress(card);
        UiNode soFar = card.AddChild("So far");
        soFar.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (4, Align.Top));
        UiNode level = soFar.AddRow("Level", spacing: 28);
        Label tiles = level.AddText("");
        // The label starts empty and goes to the indicator with two colours, its own for the words
        // and the theme's ink for the numbers. The time and the best score below are set up in the
        // same way.
        level.Add(new TilesPlacedIndicator { Text = tiles, TextColor = tiles.Color, NumColor = Theme.Current.Ink });
        Label time = level.AddText("");
        level.Add(new GameTimeUI { Text = time, TextColor = time.Color, NumColor = Theme.Current.Ink });
        Label best = soFar.AddText("");
        soFar.Add(new ScoreIndicatorBest { VisualRoot = best.Object, Text = best, TextColor = best.Color, NumColor = Theme.Current.Ink });
        SettingsPanel.AddTo(card);

        ButtonStyle wide = Theme.Current.Button with { Size = new Vector2(400, 80) };
        // The button passes on BackPressed itself, so resuming does whatever going back does in
        // this popup.
        _resumeToGameButton = card.AddButton(Localization.LocalizeCode("resume"), BackPressed, wide, "play");
        UiNode others = card.AddRow("Others", spacing: 20);
        // A click can't await the task of OnRestartPressed, so the task is handed to
        // AvoidUnobserved instead of being dropped.
        _restartGameButton = others.AddButton(
            Localization.LocalizeCode("restart"), () => TaskUtils.AvoidUnobserved(OnRestartPressed()), Theme.Current.QuietButton, "rotate");
        _exitToMenuButton = others.AddButton(Localization.LocalizeCode("menu"), OnExitClick, Theme.Current.QuietButton, "home");

        ButtonStyle quiet = Theme.Current.QuietButton;
        ButtonStyle small = quiet with
        {
            Size = new Vector2(240, 52),
            IconSize = 24,
            Padding = new Insets(16, 4),
            Face = Theme.Current.Card,
            Text = quiet.Text with { Size = Theme.Current.Small.Size },
        };
        UiNode services = card.AddChild("Services");
        // The cells take the size of the buttons, so two columns of 240 and a gap of 20 make 500
        // in width.
        services.Add(new GridLayout { Columns = 2, CellSize = small.Size, Spacing = new Vector2(20, 12), Align = Align.Top });
        services.AddHelpButton(small);
        services.AddSupportButton(small);
        services.AddRestoreButton(small);
    }

    private static void AddProgress(UiNode card)
    {
        UiNode progress = card.AddChild("Progress");
        // This row lies within a node of its own because two components work on them: the
        // indicator below gets the row as its VisualRoot, GoalsSummary the outer node as
        // StarProgress. What one does to its node doesn't overwrite the other.
        UiNode shown = progress.AddRow("Stars", spacing: 14);
        progress.Add<ColumnLayout>(column => column.Align = Align.Top);
        shown.AddIcon("star", 40);
        Label stars = shown.AddText("", Theme.Current.Heading);
        stars.Wraps = false;
        UiNode filling = shown.AddBar(0);
        Label more = shown.AddText("", Theme.Current.Body with { Color = Theme.Current.Accent });
        more.Icons = [Sprites.Get("star")];
        Image won = shown.AddIcon("check", 32, Theme.Current.BrightAccent);
        progress.Add(new LevelProgressHorizontalIndicator
        {
            VisualRoot = shown,
            ProgressFullLabel = stars,
            FillRectSize = filling.Add(new FillRectSize { RectTransform = filling }),
            RewardIndicatorRoot = more.Object,
            RewardLabel = more,
            CompleteRoot = won.Object,
            CompleteTweenAnim = won.Node.AddPulse(),
        });

        UiNode goals = card.AddRow("Goals", spacing: 12);
        card.Add(new GoalsSummary { Row = goals, StarProgress = progress });
    }

    protected override void OnCreate()
    {
        // ShowButtons reads both the state and the session, and either can change without the
        // other, so both are followed.
        _gameManager.GameState.Subscribe(_ => ShowButtons()).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(_ => ShowButtons()).AddTo(_compositeDisposable);
        // Without a session there is no level to name, so the title is the plain word for a pause.
        _gameManager.Session.Subscribe(session => Title!.Text = session == null
            ? Localization.LocalizeCode(PauseLocalizationCode)
            : LevelTitles.Of(session.LevelType, session.Id)).AddTo(_compositeDisposable);
    }

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        _movingPoints.Clear(); // They fly over every popup.
    }

    /// <summary>An endless land has no level to restart.</summary>
    private void ShowButtons()
    {
        bool isInLevel = _gameManager.GameState.Value != GameStates.MainMenu;
        _resumeToGameButton.Object.SetActive(isInLevel);
        _exitToMenuButton.Object.SetActive(isInLevel);
        // A missing session counts as not endless, because null differs from Endless. The button
        // then still shows within a level, and OnRestartPressed deals with the missing session.
        _restartGameButton.Object.SetActive(isInLevel && _gameManager.Session.Value?.LevelType != LevelTypes.Endless);
    }

    private void OnExitClick()
    {
        // A press that comes once the popup is no longer open must not track or leave a second
        // time.
        if (!IsOpen)
            return;

        TrackButtonPressed("exit_to_menu");
        _gameManager.ExitToMainMenu("ad_interstitial_lvlbreak");
        Close();
    }

    private async Task OnRestartPressed()
    {
        if (!IsOpen)
            return;

        TrackButtonPressed("restart");
        // With no session there is nothing to start again, so the restart leads to the main menu,
        // though under the restart's own advertisement name.
        if (_gameManager.Session.Value is not { } session)
        {
            _gameManager.ExitToMainMenu("ad_interstitial_lvlrestart");
            Close();
            return;
        }

        // The popup can close while the question waits for its answer, so IsOpen is checked once
        // more. The session was taken before the question, so what restarts is the level that the
        // player was asked about.
        if (!await RestartQuestion.AskAsync() || !IsOpen)
            return;

        // A level that is already complete counts as rebuilt, any other as restarted. This is
        // decided before StartLevel, while the session still describes the level being left.
        if (session.IsComplete.Value)
            AnalyticsManager.Instance.IncrRebuildCount(session.Id, (int)session.LevelType);
        else
            AnalyticsManager.Instance.IncrRestartCount(session.Id, (int)session.LevelType);
        _gameManager.StartLevel(session.LevelType, session.Id, "ad_interstitial_lvlrestart");
        Close();
    }
}
