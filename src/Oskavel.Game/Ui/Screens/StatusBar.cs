using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Ui.Screens;

/// <summary>
/// The bar on top of the screen, with the pause button during play, and the settings button and what the player owns in the main
/// menu. It makes room for popups, loading screens and the end of a lost level; a popup that needs the player's amounts keeps it.
/// </summary>
public sealed class StatusBar : UIElementBase
{
    public static readonly Vector2 ButtonSize = new(72);

    /// <summary>It goes quickly, since a popup may open beneath it.</summary>
    private const float FadeInDuration = 0.2f, FadeOutDuration = 0.1f;

    private readonly Dictionary<GameResourceTypes, Group> _counters = [];
    private Group _pauseButton = null!;
    private Group _settingsButton = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private GameManager _gameManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;

    protected override void Build(UiNode root)
    {
        root.AlongTop(112);
        UiNode bar = root.AddChild("Bar").Fill();
        UiNode wallet = bar.AddWallet(Align.TopLeft).WithTickets();
        foreach (GameResourceIndicator counter in wallet.Children.Select(static child => child.Require<GameResourceIndicator>()))
        {
            counter.Object.Add<HudObstacle>();
            _counters[counter.GameResourceType] = AddFade((UiNode)counter.Object);
        }

        _pauseButton = AddFade(AddButton<PauseButton>(bar, "pause"));
        _pauseButton.Object.Add(new HudObstacle { KeepsRoom = true });
        _settingsButton = AddFade(AddButton<SettingsButton>(bar, "gear"));
    }

    /// <summary>Polled, because too many things affect it to subscribe to each, and the check is cheap.</summary>
    protected override void OnFrame()
    {
        GameStates state = _gameManager.GameState.Value;
        bool isPopupOpen = _popupManager.OpenedPopupsCount.Value > 0;
        var popup = isPopupOpen ? _popupManager.GetTopContext()?.GetView() as Popup : null;
        bool isKept = popup?.KeepsStatusBar == true;
        bool hasRoom = (!isPopupOpen || isKept)
            && !LoadingManager.Instance.InProgress.Value
            && _gameManager.Session.Value?.State.Value != Session.States.Lose;

        // Over a popup only the currency that it takes is shown: two counters would reach over the corner of a wide one.
        GameResourceTypes? only = isKept ? popup!.PaysWith : null;
        bool hasWallet = hasRoom && (state == GameStates.MainMenu || (state == GameStates.Game && only != null));
        // The tickets would reach into the title that the other windows of the menu have.
        bool hasTitle = only == null && _mainMenuManager.State.Value is not (MainMenuStates.Map or MainMenuStates.Shop);

        // It lies over the veil, and comes back as the veil goes.
        float light = isKept ? 1 : 1 - _popupManager.PopupBlocker.Strength;
        foreach ((GameResourceTypes type, Group counter) in _counters)
        {
            bool hidesTitle = hasTitle && type == GameResourceTypes.SkipTicket;
            if (hidesTitle)
                counter.Alpha = 0; // The title is there at once.
            Fade(counter, hasWallet && !hidesTitle && (only == null || only == type), light);
        }

        Fade(_pauseButton, hasRoom && !isKept && state == GameStates.Game, light);
        Fade(_settingsButton, hasRoom && !isKept && state == GameStates.MainMenu, light);
    }

    /// <param name="light">How far it may come by now.</param>
    private void Fade(Group part, bool isShown, float light)
    {
        float seconds = Runtime.Current.Clock.RealDeltaTime;
        if (isShown)
            part.Alpha = MathF.Max(part.Alpha, MathF.Min(part.Alpha + seconds / FadeInDuration, light));
        else if (_gameManager.GameState.Value == GameStates.LevelStart)
            part.Alpha = 0; // The loading screen covers it.
        else
            part.Alpha = MathF.Max(part.Alpha - seconds / FadeOutDuration, 0);
        part.BlocksInput = isShown;
        part.Object.SetActive(isShown || part.Alpha > 0);
    }

    private static Group AddFade(UiNode part)
    {
        part.SetActive(false);
        return part.Add(new Group { Alpha = 0 });
    }

    private static UiNode AddButton<T>(UiNode bar, string icon)
        where T : PredefinedButtonBase, new()
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = ButtonSize, IconSize = 36 };
        UiNode button = bar.AddIconButton(icon, style: style).Node.At(Align.TopRight, ButtonSize, new Vector2(-HudLayout.Margin));
        button.Add<T>();
        return button;
    }
}
