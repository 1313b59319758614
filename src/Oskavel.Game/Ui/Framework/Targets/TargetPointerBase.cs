using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>
/// A marker over a thing on the board, or at the edge of the screen while the thing is out of view. A subclass builds its look
/// on <see cref="VisualRoot"/>, usually with <see cref="AddPin"/> or <see cref="AddTag"/>.
/// </summary>
[Order(FrameOrder.PlacedThroughCameras + 1)]
public abstract class TargetPointerBase(TargetPointerBase.DisplayTypes displayType) : UIElementBase
{
    /// <summary>How quickly the look glides past the HUD, per second.</summary>
    private const float GlideRate = 14;

    [Peer] private TargetsUI _targetsUI = null!;
    private Group _fade = null!;
    private bool _isPlaced;
    private bool _isShown;
    private Vector2 _toSafeArea;
    private Vector2 _pastHud;
    private Vector2 _glidingOffset;
    private Tween? _appearing;
    private UiNode? _lifted;

    public enum DisplayTypes
    {
        OnScreen = 0,
        OffScreen = 1,
        Both = 2,
    }

    /// <summary>What is shown or hidden. While the target is off screen, a rectangle of this node's size is kept in the window.</summary>
    public UiNode VisualRoot { get; private set; } = null!;

    public bool IsOffScreen { get; private set; }

    /// <summary>Whether it shows where its target is now.</summary>
    internal bool IsSeen => IsVisible && (displayType == DisplayTypes.Both || IsOffScreen == (displayType == DisplayTypes.OffScreen));

    /// <summary>False hides the pointer wherever its target is.</summary>
    protected bool IsVisible
    {
        get;
        set
        {
            field = value;
            ShowOrHide();
        }
    } = true;

    /// <summary>Is turned so that its top points to the target; null for a pointer without an arrow.</summary>
    protected internal UiNode? ArrowRect { get; protected set; }

    /// <summary>How far <see cref="VisualRoot"/> stands above a target that is on screen.</summary>
    protected float Lift { get; set; }

    /// <summary>What must not hide the middle of a free slot, with some room around it; from the middle of the look, at its full size.</summary>
    protected internal Rect[] OpaqueParts { get; protected set; } = [];

    /// <summary>The middle of the look over a target that is on screen.</summary>
    internal float LookHeight => Lift + (_lifted?.AnchoredPosition.Y ?? 0);

    /// <summary>The size of <see cref="VisualRoot"/> as it is seen from the present height of the camera.</summary>
    internal Vector2 LookSize => VisualRoot.Size * Scale;

    private float Scale => _lifted?.LocalScale.X ?? 1;

    private Vector2 WantedOffset => IsOffScreen ? _pastHud : _pastHud + new Vector2(0, Lift);

    /// <summary>Overrides call the base first.</summary>
    public virtual void SetOffscreen(bool isOffscreen)
    {
        IsOffScreen = isOffscreen;
        _isPlaced = true;
        ShowOrHide();
    }

    /// <param name="dir">From the middle of the screen to the target; (0, 0, −1) while it is on screen, which points down at it.</param>
    public virtual void UpdateDir(Vector3 dir)
    {
        float degrees = dir is { X: 0, Y: 0 } ? 180 : MathF.Atan2(-dir.X, dir.Y) * Rotations.RadiansToDegrees;
        ArrowRect?.LocalRotation = Rotations.Euler(0, 0, degrees);
    }

    /// <param name="point">From the middle of the look.</param>
    internal bool Hides(Vector2 point) => OpaqueParts.Any(part => part.Contains(point / Scale));

    /// <summary>Says how far the look is moved from the pointer's place: into the safe area, and then past the HUD and other pointers.</summary>
    internal void SetOffsets(Vector2 toSafeArea, Vector2 pastHud) => (_toSafeArea, _pastHud) = (toSafeArea, pastHud);

    private protected sealed override UiNode MakeRoot(UiNode node)
    {
        VisualRoot = node.AddChild("Visual");
        _fade = VisualRoot.Add<Group>();
        VisualRoot.SetActive(false);
        return VisualRoot;
    }

    /// <summary>Builds a round pin whose tip turns to the target, and returns its face, which stays upright and takes no taps.</summary>
    protected Image AddPin(float diameter = 72, Color? rim = null)
    {
        const float RimWidth = 5;
        Color color = rim ?? Theme.Current.BrightAccent;
        float reach = diameter * 0.8f; // From the middle to just beyond the tip.
        Lift = reach;
        VisualRoot.SizeDelta = new Vector2(2 * reach);
        VisualRoot.AddDisc("Rim", diameter, color, shadow: 10);
        ArrowRect = VisualRoot.AddIcon("pin", 2 * reach, color).Node;
        return VisualRoot.AddDisc("Face", diameter - 2 * RimWidth, Theme.Current.Panel.Color);
    }

    /// <summary>Builds a small pill over the target, which shrinks as the camera zooms out, and returns its label.</summary>
    protected Label AddTag(Color color, float width = 76, float lift = 40)
    {
        const float Height = 42;
        Image pill = VisualRoot.AddPanel(new PanelStyle(new PanelShape { Radius = Height / 2, Shadow = 8, ShadowDrop = 3 }, color), "Tag");
        (pill.TakesHits, pill.Node.SizeDelta) = (false, new Vector2(width, Height));
        LiftWith(new ZoomScaler { ScaleFromZoom = Curve.Straight((0, 1), (1, 0.7f)), MaxLift = lift }, pill.Node);
        Label label = pill.Node.AddText("", Theme.Current.Body with { Font = Font.Bold, Color = Color.White });
        label.Node.Fill(new Insets(10, 2));
        (label.FitsRoom, label.Wraps) = (true, false);
        return label;
    }

    /// <summary>Adds a node for a look over the target that shrinks as the camera steps back.</summary>
    protected UiNode AddLifted(ZoomScaler scaler) => LiftWith(scaler, VisualRoot.AddChild("Lifted"));

    /// <summary>Where the interface's camera sees the same place of the window. Pointers are drawn by the hand's camera.</summary>
    protected Vector3 InterfacePosOf(UiNode part) =>
        _uiManager!.Camera.ViewportToWorld(part.Canvas!.Camera!.WorldToViewport(part.Position));

    /// <summary>Overrides call the base.</summary>
    protected override void OnLateFrame()
    {
        if (!_isShown)
            return;

        _glidingOffset = Vector2.Distance(_glidingOffset, WantedOffset) < 0.5f
            ? WantedOffset
            : Vector2.Lerp(WantedOffset, _glidingOffset, MathF.Exp(-GlideRate * Runtime.Current.Clock.RealDeltaTime));
        VisualRoot.AnchoredPosition = _glidingOffset + (IsOffScreen ? _toSafeArea : Vector2.Zero);
    }

    /// <summary>Its look fades out, and then its object goes as well. Overrides call the base.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        _fade.Show(false).OnComplete(Object.Destroy);
    }

    private UiNode LiftWith(ZoomScaler scaler, UiNode look)
    {
        look.Add(scaler);
        return _lifted = look;
    }

    private void ShowOrHide()
    {
        if (!_isPlaced || IsSeen == _isShown)
            return;

        _isShown = IsSeen;
        if (!VisualRoot.ActiveSelf)
        {
            _glidingOffset = WantedOffset;
            // At the edge it is not seen at once: in the next frame the view may set out for its target.
            VisualRoot.LocalScale = new Vector3(IsOffScreen ? 0 : 0.6f);
        }

        _fade.Show(_isShown);
        _appearing?.Kill();
        if (!_isShown)
            return;

        _targetsUI.PlaceAgain();
        _appearing = VisualRoot.ScaleTo(1, 0.2f).Ease(Ease.OutBack).OnRealTime();
    }
}
