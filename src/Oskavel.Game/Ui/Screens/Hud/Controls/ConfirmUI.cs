/*
 * Shows the confirm bar while a tile lies on the board in a create mode and the UI manager allows
 * it, and turns its buttons into calls to the game manager. The current tile sets the state, and
 * the state decides what OK does, whether the way back to the blueprints shows and how the bar
 * appears and leaves. An ordinary tile stays in Default and is placed with one press. All
 * subscriptions last until the component is destroyed.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>
/// Asks about the tile that lies on the board and is not placed yet. For a super-part tile the player first chooses a
/// blueprint, then places it.
/// </summary>
public sealed class ConfirmUI : Component
{
    /// <summary>
    /// Seconds from the start of the backward animation until the bar is switched off. A value
    /// shorter than the animation would cut it off.
    /// </summary>
    private const float HideDuration = 0.8f;

    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly ReactiveValue<States> _state = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private SuperTilesManager _superTilesManager = null!;
    /// <summary>
    /// The pending switch-off of a slow hide. It has to be cancelled before the bar is shown again.
    /// </summary>
    private IDisposable? _hiding;
    private bool _isVisible;
    private bool _wasShownWithAnimation;
    /// <summary>
    /// The frame of the last change of visibility, by which Show recognises a tile that only moved.
    /// </summary>
    private int _changedInFrame;

    /// <summary>
    /// A super-part tile starts in SuperTileSelection and goes on to SuperTilePlacing;
    /// ControlButton leads back. Each change of the current tile sets the state anew.
    /// </summary>
    public enum States
    {
        Default = 0,
        SuperTileSelection = 1,
        SuperTilePlacing = 2,
    }

    public required SceneObject VisualRoot { get; init; }

    public Button? OkButton { get; init; }

    public Button? CancelButton { get; init; }

    /// <summary>Leads back to the choice of a blueprint.</summary>
    public Button? ControlButton { get; init; }

    public SoundPlacements TilePlace { get; init; } = SoundPlacements.TILE_PLACE;

    public SoundPlacements TilePlaceReject { get; init; } = SoundPlacements.TILE_PLACE_CANCEL;

    public required AuthoredTween ShowAnimation { get; init; }

    public BaseSuperTileSelectionPanel? SuperTileSelectionPanelLegacy { get; init; }

    public BaseSuperTileSelectionPanel? SuperTileSelectionPanelGallery { get; init; }

    /// <summary>The one of the two panels that is in use.</summary>
    public BaseSuperTileSelectionPanel? SuperTileSelectionPanel =>
        field ??= (AdvancedGalleryConfig.IsInUse ? SuperTileSelectionPanelGallery : null) ?? SuperTileSelectionPanelLegacy;

    public ReadOnlyReactiveValue<States> State => _state;

    /// <summary>
    /// Depends on the state at the moment of the call, so the answer may differ between showing and
    /// hiding the same bar.
    /// </summary>
    private bool IsAnimated => AdvancedGalleryConfig.IsInUse && _state.Value == States.SuperTileSelection;

    public Vector3 GetApplyButtonPosition() => OkButton?.Object.Position ?? Object.Position;

    public Vector3 GetSelectionButtonPosition() => ControlButton?.Object.Position ?? Object.Position;

    /// <summary>A blueprint is chosen.</summary>
    public void HideSelectionPanel()
    {
        if (_state.Value == States.SuperTileSelection)
            _state.Value = States.SuperTilePlacing;
    }

    protected override void OnWake()
    {
        // Everything is switched off before the subscriptions below, which may show the bar for a
        // tile that already lies there.
        World world = Runtime.Current.World;
        SuperTileSelectionPanelLegacy?.Object.SetActive(false);
        SuperTileSelectionPanelGallery?.Object.SetActive(false);
        VisualRoot.SetActive(false);
        FollowTile(world.Require<GridBehaviour>().CurrentGameHex, world.Require<UIManager>());
        FollowLocks(world.Require<TutorialController>(includeInactive: true));
        SuperTileSelectionPanel?.Init(this);
    }

    protected override void OnStart()
    {
        OkButton?.Clicked.Subscribe(_ => Apply()).AddTo(_compositeDisposable);
        CancelButton?.Clicked.Subscribe(_ => Cancel()).AddTo(_compositeDisposable);
        ControlButton?.Clicked.Subscribe(_ => _state.Value = States.SuperTileSelection).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        _hiding?.Dispose();
        _compositeDisposable.Dispose();
    }

    // In this order: whether the bar shows is decided before a new tile resets the state.
    private void FollowTile(ReadOnlyReactiveValue<GameHex?> currentHex, UIManager uiManager)
    {
        // If the tile vanishes during the choice of a blueprint, SetVisible still finds
        // SuperTileSelection here and hides the bar slowly. With the state reset first, it would
        // no longer know of the choice.
        _gameManager.CreateMode
            .CombineLatest(currentHex, uiManager.ConfirmUiIsVisible, static (mode, hex, isAllowed) => (IsVisible: mode != CreateModes.None && hex != null && isAllowed, Hex: hex))
            .Subscribe(now =>
            {
                SuperTileSelectionPanel?.Object.SetActive(now.IsVisible && SuperTileOf(now.Hex) != null);
                SetVisible(now.IsVisible);
            })
            .AddTo(_compositeDisposable);
        // With exactly one blueprint there is nothing to go back to: 1 option hides the button, 3
        // show it. The tile is read when the state changes.
        _state.Subscribe(state => ControlButton?.Object.SetActive(
                state == States.SuperTilePlacing && SuperTileOf(currentHex.Value)?.SelectionOptions.Count != 1))
            .AddTo(_compositeDisposable);
        currentHex.Subscribe(hex => _state.Value =
                hex?.HexCoverData?.TileType == CoverRarityTypes.SuperPart && SuperTileOf(hex) != null ? States.SuperTileSelection : States.Default)
            .AddTo(_compositeDisposable);
    }

    private void FollowLocks(TutorialController tutorial)
    {
        tutorial.CancelButtonDisabled.Subscribe(isLocked => CancelButton?.IsInteractable = !isLocked).AddTo(_compositeDisposable);
        // For an ordinary tile only the tutorial's lock counts. In both super-tile states placing
        // must be allowed as well, and the lock closes the button in every state.
        _superTilesManager.IsPlacingAllowed
            .CombineLatest(_state, tutorial.ConfirmButtonDisable, static (isAllowed, state, isLocked) => (state == States.Default || isAllowed) && !isLocked)
            .Subscribe(isOpen => OkButton?.IsInteractable = isOpen)
            .AddTo(_compositeDisposable);
    }

    private void Apply()
    {
        // The first press on a super-part tile only accepts the blueprint and lays out its scheme,
        // without a sound; the next one places the tile. HideSelectionPanel makes the same step of
        // the state but creates no scheme.
        if (_state.Value == States.SuperTileSelection)
        {
            _state.Value = States.SuperTilePlacing;
            _superTilesManager.CreateSuperTileSchemeOnCurrentGameHex();
            return;
        }

        _gameManager.ApplyGameHexManipulation();
        SoundManager.Instance.PlaySound(TilePlace);
    }

    private void Cancel()
    {
        _gameManager.CancelGameHexManipulation();
        SoundManager.Instance.PlaySound(TilePlaceReject);
    }

    private void SetVisible(bool isVisible)
    {
        // The combined source also fires when just the tile changes, and the bar must not start
        // its animation again for that.
        if (isVisible == _isVisible)
            return;

        _isVisible = isVisible;
        // Otherwise the timer of an earlier slow hide would switch off a bar that has been shown
        // again within 0.8 seconds.
        _hiding?.Dispose();
        if (isVisible)
            Show();
        else if (IsAnimated || _wasShownWithAnimation || _gameManager.Session.Value?.State.Value == Session.States.Win)
            HideSlowly();
        else
            VisualRoot.SetActive(false);
        // Set last, because Show compares the frame of the previous change with the current one.
        _changedInFrame = Runtime.Current.Clock.Frame;
    }

    private void Show()
    {
        _wasShownWithAnimation = IsAnimated;
        VisualRoot.SetActive(true);
        VisualRoot.LocalScale = new Vector3(0.01f);
        ShowAnimation.Restart();
        bool hasMoved = _changedInFrame == Runtime.Current.Clock.Frame; // The tile was taken back, and now lies on another slot.
        if (_wasShownWithAnimation && !hasMoved)
            return;

        // The plain way jumps to the end of the animation, and just the buttons appear with an
        // effect. Hidden and shown both in frame 120, the bar stands there at once without any
        // effect; shown in frame 121, the buttons appear anew.
        ShowAnimation.Complete();
        if (!hasMoved)
        {
            OkButton?.Appear();
            CancelButton?.Appear();
        }
    }

    private void HideSlowly()
    {
        ShowAnimation.PlayBackwards();
        _hiding = Runtime.Current.Timers.After(HideDuration, () => VisualRoot.SetActive(false));
    }

    /// <summary>
    /// Null without a tile, without cover data or for an ordinary tile.
    /// </summary>
    private static SuperTileHexData? SuperTileOf(GameHex? hex) => hex?.HexCoverData?.SuperTileHexData;
}
