using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tutorial.Overlays;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Tutorial;

/// <summary>
/// What a step shows. Each overlay is made on first use. Places are functions that are read in every frame, so that finger and holes
/// stay on their targets when the camera moves or the window changes.
/// </summary>
public abstract partial class TutorialStep
{
    /// <summary>The seconds between two messages, in which the first fades.</summary>
    protected const float MessagePause = 0.3f;

    /// <summary>How much is kept clear around the middle of a tile, which reaches 1 far.</summary>
    private const float RoomForTile = 1.15f;

    /// <summary>A pending tile hovers over the board, with its trees and houses.</summary>
    private const float HeightOfPendingTile = 0.9f;

    /// <summary>Over a blueprint stands the name of its building.</summary>
    private const float HeightOfBlueprint = 3;

    /// <summary>From the middle of a lit tile to the edge of the light, in interface units.</summary>
    private const float MarginOfTile = 70;

    /// <summary>Seconds in which all that the step shows gives way to a popup, and comes back.</summary>
    private const float FadeDuration = 0.2f;

    /// <summary>The points of the board behind the places that <see cref="OverWorld"/> has given.</summary>
    private readonly Dictionary<Func<Vector3>, Vector3> _boardPlaces = [];

    /// <summary>On the node that holds all that the step shows. It stays active until the last of it has faded out.</summary>
    private Group _visibility = null!;

    /// <summary>On <see cref="VisualRoot"/>.</summary>
    private Group _pictures = null!;

    private TutorialFinger? _finger;
    private TutorialTextBox? _textBox;
    private TutorialFocus? _focus;
    private SkinnedTutorialBlackout? _blackout;
    private AdvancedBlackout? _advancedBlackout;
    private UiNode _veils = null!;
    private UiNode _boxes = null!;
    private IDisposable? _taps;
    private Vector3? _tappedOnBoard;
    private bool _isBoardLit;

    /// <summary>The player has done what the step asks for, so it may have said its words for the last time.</summary>
    private bool _isDone;

    /// <summary>Null until the step has asked for it.</summary>
    public TutorialTextBox? CurrentTextBox => _textBox.OrNone();

    /// <summary>Null until the step has asked for it.</summary>
    public TutorialFinger? CurrentFinger => _finger.OrNone();

    /// <summary>False while a popup or the loading screen hides what the step shows.</summary>
    public bool IsSeen => !LoadingManager.Instance.Camera.Enabled && (ShowsOverPopups || _popupManager.OpenedPopupsCount.Value == 0);

    /// <summary>
    /// Where all is seen now that the step lights, taps or offers for a choice on the board, and the tile that waits there to be confirmed,
    /// in viewport units. Null without any.
    /// </summary>
    public Rect? ShownOnBoard
    {
        get
        {
            Rect? shown = _isBoardLit ? _blackout.OrNone()?.Light : null;
            if (_tappedOnBoard is { } tapped)
                shown = Around(_landInView.FindTile(tapped, RoomForTile));
            foreach (HexCoord choice in Choices)
                shown = Around(_landInView.FindTile(choice.WorldPosition(), RoomForTile));
            if (_gridBehaviour.CurrentGameHex.Value is { } pending)
            {
                shown = Around(_landInView.FindTile(pending.WorldPos, RoomForTile));
                float height = pending.HexCoverData?.SuperTileHexData == null ? HeightOfPendingTile : HeightOfBlueprint;
                shown = Around(_landInView.FindTile(pending.WorldPos + Vector3.UnitY * height, RoomForTile));
            }

            return shown;

            Rect Around(Rect tile) => shown?.Around(tile) ?? tile;
        }
    }

    /// <summary>It runs, or something of it still fades out.</summary>
    private bool IsOnScreen => VisualRoot.ActiveSelf
        || CurrentTextBox is { VisualRoot.ActiveSelf: true }
        || _focus.OrNone() is { VisualRoot.ActiveSelf: true }
        || _blackout.OrNone() is { VisualRoot.ActiveSelf: true }
        || _advancedBlackout.OrNone() is { VisualRoot.ActiveSelf: true };

    /// <summary>The step has said something since it started.</summary>
    protected bool HasSpoken { get; private set; }

    /// <summary>Fills the screen over the veils and the text box, and fades in and out with the step.</summary>
    protected UiNode VisualRoot { get; private set; } = null!;

    /// <summary>True for a step that points into a popup. Other steps are invisible and take no taps while a popup is open.</summary>
    protected virtual bool ShowsOverPopups => false;

    /// <summary>
    /// True while what is lit is there to be used, also while a message waits for a tap. Else such a message takes a tap on the light as it
    /// takes one in the dark: it goes on, and nothing else happens.
    /// </summary>
    protected virtual bool IsLightForUse => false;

    /// <summary>The tiles among which the step asks the player to choose now. They are not lit, but stay in sight.</summary>
    protected virtual IEnumerable<HexCoord> Choices => [];

    public TutorialFinger GetFinger() => _finger = CurrentFinger ?? _tutorialController.CreateFinger(VisualRoot);

    /// <summary>A step asks for it in order to speak.</summary>
    public TutorialTextBox GetTextBox()
    {
        HasSpoken = true;
        return _textBox = CurrentTextBox ?? _tutorialController.CreateTextBox(_boxes);
    }

    public TutorialFocus GetFocus() => _focus = _focus.OrNone() ?? _tutorialController.CreateFocusFade(_veils);

    /// <summary>A tap on its dark part continues a message that waits for one.</summary>
    public AdvancedBlackout GetAdvancedBlackout()
    {
        if (_advancedBlackout.Alive())
            return _advancedBlackout;

        _advancedBlackout = _tutorialController.CreateAdvancedBlackout(_veils);
        _advancedBlackout.SkipButton.Clicked.Subscribe(_ => CurrentTextBox?.Continue());
        return _advancedBlackout;
    }

    /// <summary>
    /// A tap on its dark part continues a message that waits for one. The step then decides how long it stays dark. Without such a message
    /// the tap puts the light out, unless the step still keeps the player from what lies in the dark.
    /// </summary>
    public SkinnedTutorialBlackout GetBlackout()
    {
        if (_blackout.Alive())
            return _blackout;

        _blackout = _tutorialController.CreateTutorialBlackout(_veils);
        _blackout.TakeTap = () => CurrentTextBox?.Continue() == true;
        _blackout.MayHide = () => !Switches.IsAnyOff;
        _blackout.Veil.IsClosed = () => !IsLightForUse && CurrentTextBox?.WaitsForTap == true;
        return _blackout;
    }

    /// <summary>Where a point of the board or the map is seen on the tutorial layer.</summary>
    public Vector3 GameWorldPosToUIWorldPos(Vector3 worldPos) => ViewportPosToUIWorldPos(_gameCamera.WorldToViewport(worldPos));

    /// <summary>A point beyond the viewport lands on its edge.</summary>
    public Vector3 ViewportPosToUIWorldPos(Vector3 viewportPos) =>
        MathExt.GetWorldPosFromViewportPos((UiNode)Object, new Vector2(viewportPos.X, viewportPos.Y));

    /// <summary>Goes on as soon as the step leaves the screen. The last words of one that is done stay until they could be read.</summary>
    internal void Leave(Action next)
    {
        if (_isDone)
            FallSilent(() => LeaveAtOnce(next));
        else
            LeaveAtOnce(next);
    }

    internal void LeaveAtOnce(Action next)
    {
        CurrentTextBox?.Drop();
        next();
    }

    internal void BuildOn(UiNode node)
    {
        UiNode all = node.AddChild("Visuals").Fill();
        all.SetActive(false);
        _visibility = all.Add<Group>();
        _veils = all.AddChild("Veils").Fill();
        _boxes = all.AddChild("Text boxes").Fill();
        VisualRoot = all.AddChild("Pictures").Fill();
        _pictures = VisualRoot.Add<Group>();
        Build(VisualRoot);
    }

    /// <summary>Lays out the step's own pictures, over its veils and its text box. It runs once, before the step wakes.</summary>
    protected virtual void Build(UiNode visualRoot)
    {
    }

    /// <summary>Overrides call the base as well.</summary>
    protected override void OnFrame()
    {
        if (!_visibility.Object.ActiveSelf)
            return;

        float step = Runtime.Current.Clock.RealDeltaTime / FadeDuration;
        _visibility.Alpha = Math.Clamp(_visibility.Alpha + (IsSeen ? step : -step), 0, 1);
        _visibility.BlocksInput = IsSeen;
        _visibility.Object.SetActive(IsOnScreen);
        if (!IsSeen)
            CurrentTextBox?.Cover();
        StopIfTilesAreOut();
    }

    /// <summary>The place of the middle of a part of the interface.</summary>
    protected Func<Vector3> Over(UiNode node) =>
        () => _tutorialController.ConvertUiWorldPosToTutorialWorldPos(node.ToWorldPoint(new Vector3(node.Rect.Center, 0)));

    /// <summary>The place of a point in the interface's world.</summary>
    protected Func<Vector3> Over(Func<Vector3> uiWorldPos) => () => _tutorialController.ConvertUiWorldPosToTutorialWorldPos(uiWorldPos());

    /// <summary>The place of a point of the board. While it is lit or tapped, the view gives way to whatever would cover it.</summary>
    protected Func<Vector3> OverWorld(Vector3 worldPos)
    {
        Func<Vector3> place = () => GameWorldPosToUIWorldPos(worldPos);
        _boardPlaces.Add(place, worldPos);
        return place;
    }

    /// <summary>Lets the character speak. Players who use their fingers get the text "<paramref name="code"/>_touch", if there is one.</summary>
    /// <param name="then">Called when the player dismisses the message. With null it is an instruction, which stays and takes no taps.</param>
    /// <param name="delay">Seconds before it can be dismissed.</param>
    protected void Say(string code, TextBoxPosition position = TextBoxPosition.Down, Action? then = null, float delay = 0)
    {
        if (then == null)
            GetTextBox().ShowInstruction(TutorialTexts.Get(code), position);
        else
            GetTextBox().Show(TutorialTexts.Get(code), position, then, delay);
    }

    /// <summary>Hides the text as soon as it could be read.</summary>
    /// <param name="then">Called in place of what the text was shown with.</param>
    protected void FallSilent(Action? then = null)
    {
        if (CurrentTextBox is { } box)
            box.HideAfterReading(then ?? (static () => { }));
        else
            then?.Invoke();
    }

    /// <summary>Moves the view no farther than it takes to see a tile there beside the HUD.</summary>
    protected void BringIntoView(HexCoord place) => _landInView.ShowPlace(place);

    /// <summary>Darkens the screen around a place.</summary>
    /// <param name="size">The side of the hole, in <see cref="TutorialLayer.Unit"/>s.</param>
    protected void Highlight(Func<Vector3> place, float size) => Highlight(place, new Vector2(size));

    /// <inheritdoc cref="Highlight(Func{Vector3}, float)"/>
    protected void Highlight(Func<Vector3> place, Vector2 size)
    {
        GetBlackout().Show(place, size);
        _isBoardLit = _boardPlaces.ContainsKey(place);
    }

    /// <summary>Darkens the screen around several places.</summary>
    /// <param name="margin">Between the places and the edge of the hole, in interface units.</param>
    protected void Highlight(IReadOnlyList<Func<Vector3>> places, float margin)
    {
        GetBlackout().Show(places, margin);
        _isBoardLit = places.Any(_boardPlaces.ContainsKey);
    }

    /// <summary>Darkens the screen around tiles of the board.</summary>
    /// <param name="margin">Between the middle of an outer tile and the edge of the hole, in interface units.</param>
    protected void Highlight(IEnumerable<HexCoord> tiles, float margin = MarginOfTile) =>
        Highlight([.. tiles.Select(tile => OverWorld(tile.WorldPosition()))], margin);

    /// <summary>Darkens the screen around a part of the interface.</summary>
    protected void Highlight(UiNode node)
    {
        GetBlackout().Show(node);
        _isBoardLit = false;
    }

    /// <summary>Darkens the screen around the hand's current tile. Does nothing while the hand is not shown.</summary>
    /// <param name="size">The side of the hole, in <see cref="TutorialLayer.Unit"/>s.</param>
    protected void HighlightCurrentTile(float size)
    {
        if (Runtime.Current.World.Find<CurrentTilePlaceTarget>() is { } target)
            Highlight(Over((UiNode)target.Object), size);
    }

    /// <summary>Does nothing if the step has no blackout.</summary>
    protected void HideBlackout() => _blackout.OrNone()?.Hide();

    /// <summary>The finger taps a place again and again, until the step stops or the finger is sent elsewhere.</summary>
    protected void ShowTaps(Func<Vector3> place, float delay = 0, TutorialFingerDirection direction = TutorialFingerDirection.Up)
    {
        StopTaps();
        _tappedOnBoard = _boardPlaces.TryGetValue(place, out Vector3 point) ? point : null;
        _taps = StartRoutine(Tap(GetFinger(), place, delay, direction)).AddTo(_runDisposable);
    }

    protected void StopTaps()
    {
        _taps?.Dispose();
        _tappedOnBoard = null;
        CurrentFinger?.Hide();
    }

    /// <summary>A step that comes again would otherwise begin with what its last run has left on the screen.</summary>
    private void DropOverlays()
    {
        StopTaps();
        _focus.OrNone()?.Hide();
        _blackout.OrNone()?.Drop();
        _advancedBlackout.OrNone()?.Hide();
        _boardPlaces.Clear();
    }

    private static IEnumerator<Pause> Tap(TutorialFinger finger, Func<Vector3> place, float delay, TutorialFingerDirection direction)
    {
        if (delay > 0)
            yield return Pause.Seconds(delay);
        while (finger.VisualRoot.ActiveSelf)
            yield return Pause.Frame; // It still fades out at its last place.
        finger.Show(place, direction);
        while (true)
        {
            finger.SetFingerState(TutorialFingerStates.Pressed);
            yield return Pause.Seconds(1);
            finger.SetFingerState(TutorialFingerStates.Unpressed);
            yield return Pause.Seconds(1);
        }
    }
}
