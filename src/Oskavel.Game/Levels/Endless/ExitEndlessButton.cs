/*
 * Runs the exit button of an endless land through two separate switches. UIManager's
 * MenuButtonIsVisible decides whether it can be pressed, for as long as the component lives; the
 * game state and the followed session decide whether it is shown. A click opens a confirmation
 * popup, and only a positive answer leads to the main menu.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.ViewManager;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Levels.Endless;

/// <summary>Leads out of an endless land, which has no end that would do so. It asks first.</summary>
public sealed class ExitEndlessButton : SessionFollower
{
    [Peer] private PopupManager _popupManager = null!;

    public required Button ExitEndlessModeButton { get; init; }

    /// <summary>A localisation code, unlike the other properties, which are texts.</summary>
    public string ExitTittleText { get; init; } = "Exit";

    public string ExitMassageText { get; init; } = "";
    public string ConfirmButtonText { get; init; } = "";
    public string CancelButtonText { get; init; } = "";

    protected override void OnWake()
    {
        Runtime.Current.World.Require<UIManager>().MenuButtonIsVisible
            .Subscribe(isVisible => ExitEndlessModeButton.IsInteractable = isVisible)
            .AddTo(_compositeDisposable);
        ExitEndlessModeButton.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(AskAndLeave())).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Shown only while the state is Game and the session is endless. Without a session the
    /// comparison with null is false, so the button is hidden. The subscription belongs to the
    /// session because the lambda captures it.
    /// </summary>
    protected override void Follow(Session? session) => _gameManager.GameState
        .Subscribe(state => ExitEndlessModeButton.Object.SetActive(state == GameStates.Game && session?.LevelType == LevelTypes.Endless))
        .AddTo(_sessionCompositeDisposable);

    private async Task AskAndLeave()
    {
        // The title is localised here, at the click, while the other texts are passed on as they
        // were given.
        IContext<bool>? question = _popupManager.OpenWithDataAndResult<ConfirmPopup, ConfirmPopupArgs, bool>(new ConfirmPopupArgs
        {
            IsCancelable = true,
            TittleText = Localization.LocalizeCode(ExitTittleText),
            MessageText = ExitMassageText,
            OkButtonText = ConfirmButtonText,
            CancelButtonText = CancelButtonText,
        })?.AsOverlay();
        // A null question means that no popup was opened; the player then stays in the land.
        if (question != null && await question.WaitForResult())
            _gameManager.ExitToMainMenu("ad_interstitial_lvlend");
    }
}
