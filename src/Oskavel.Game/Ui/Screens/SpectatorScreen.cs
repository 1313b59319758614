using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Boosters.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Screens;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A finished land to look at.</summary>
public sealed class SpectatorScreen : ScreenBase
{
    private Label _scoreText = null!;
    private Button _bonusViewButton = null!;
    [Peer] private GameManager _gameManager = null!;

    public SpectatorScreen() => ShowOnGameStates = [GameStates.Spectator];

    protected override void Build(UiNode root)
    {
        (UiNode pill, _, _scoreText) = root.AddCounter("star", "Stars");
        pill.At(Align.TopLeft, new Vector2(180, HudLooks.PillHeight), new Vector2(20, -24));
        _bonusViewButton = root.AddIconButton("gift", ShowBoosters);
        _bonusViewButton.Node.At(Align.TopRight, new Vector2(Theme.Current.QuietButton.Size.Y), new Vector2(-20));
        root.AddButton(Localization.LocalizeCode("back"), BackButton, Theme.Current.QuietButton, "arrow-left").Node
            .At(Align.Bottom, Theme.Current.QuietButton.Size, new Vector2(0, 28));
    }

    protected override void OnShow()
    {
        base.OnShow();
        _bonusViewButton.Object.SetActive(Runtime.Current.World.Require<BonusManager>().IsEnabled());
        _scoreText.Text = _gameManager.Session.Value is { } session ? $"{session.GetResourceCount(SessionResourceTypes.Stars)}" : "";
    }

    private static void ShowBoosters()
    {
        World world = Runtime.Current.World;
        world.Require<PopupManager>().Open<BonusViewPopupBase, IReadOnlyReactiveMap<int, BaseBoosterHandler>>(
            world.Require<BoosterManager>().ActiveBoosters);
    }

    private void BackButton() => _gameManager.ExitToMainMenu("ad_interstitial_lvlend");
}
