using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A finished land to look at.</summary>
public sealed class SpectatorScreen : ScreenBase
{
    private Label _scoreText = null!;
    private GameManager _gameManager = null!;

    public SpectatorScreen() => ShowOnGameStates = [GameStates.Spectator];

    protected override void Build(UiNode root)
    {
        (UiNode pill, _, _scoreText) = root.AddCounter("star", "Stars");
        pill.At(Align.TopLeft, new Vector2(180, HudLooks.PillHeight), new Vector2(20, -24));
        root.AddButton(Localization.LocalizeCode("back"), BackButton, Theme.Current.QuietButton, "arrow-left").Node
            .At(Align.Bottom, Theme.Current.QuietButton.Size, new Vector2(0, 28));
    }

    protected override void OnWake()
    {
        base.OnWake();
        _gameManager = Runtime.Current.World.Find<GameManager>()!;
    }

    protected override void OnShow()
    {
        base.OnShow();
        _scoreText.Text = _gameManager.Session.Value is { } session ? $"{session.GetResourceCount(SessionResourceTypes.Stars)}" : "";
    }

    private void BackButton() => _gameManager.ExitToMainMenu("ad_interstitial_lvlend");
}
