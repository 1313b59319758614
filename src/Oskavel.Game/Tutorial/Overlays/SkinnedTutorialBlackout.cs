using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>
/// Darkens the screen around one hole, which closes in on its place and opens up again. Taps pass through the hole unless the veil is
/// closed; one on the veil hides the blackout, unless something else takes it. Sizes are in <see cref="TutorialLayer.Unit"/>s.
/// </summary>
[Order(FrameOrder.PlacedThroughCameras - 1)]
public sealed class SkinnedTutorialBlackout : Component
{
    /// <summary>How far each side of the hole moves in the last frame of hiding.</summary>
    private const float OpeningStep = 0.7f;

    private const float FadeDuration = 0.3f;

    /// <summary>Between a node and the edge of its hole, in interface units.</summary>
    private const float NodeMargin = 10;

    private Func<Vector3> _place = static () => Vector3.Zero;
    private Func<Vector2> _size = static () => Vector2.Zero;
    private Action? _onHideCallback;
    private bool _isHiding;
    private float _time;

    public required UiNode VisualRoot { get; init; }

    public required Spotlights Veil { get; init; }

    public required Group Fade { get; init; }

    public required UiNode Hole { get; init; }

    public required Button SkipButton { get; init; }

    /// <summary>Whether a tap on the dark part was meant for something else.</summary>
    public Func<bool> TakeTap { get; set; } = static () => false;

    /// <summary>Whether a tap on the dark part hides the blackout. Else the hole closes in on its place again.</summary>
    public Func<bool> MayHide { get; set; } = static () => true;

    /// <summary>The hole as it is once it has closed in, in viewport units; null while nothing is dark.</summary>
    public Rect? Light
    {
        get
        {
            if (!VisualRoot.ActiveSelf || _isHiding)
                return null;

            Vector3 middle = VisualRoot.ToLocalPoint(_place());
            Vector2 half = _size() * TutorialLayer.Unit / 2;
            return Rect.FromCorners(new Vector2(middle.X, middle.Y) - half, new Vector2(middle.X, middle.Y) + half).In(VisualRoot.Rect);
        }
    }

    /// <summary>Seconds in which the hole closes in, and in which it opens up.</summary>
    public float FocusDuration { get; init; } = 1;

    /// <summary>Over the share of that time, how far the hole has gone from the size 1 to its own.</summary>
    public Curve FadeEaseCurve { get; init; } = Curve.Straight((0, 1), (1, 1));

    public static ITemplate<SkinnedTutorialBlackout> Template(OverlayLooks looks) => NodeTemplate.Of("Blackout", node =>
    {
        UiNode root = node.Fill().AddChild("Dark").Fill();
        root.SetActive(false);
        UiNode hole = root.AddChild("Hole");
        return node.Add(new SkinnedTutorialBlackout
        {
            VisualRoot = root,
            Veil = root.Add(new Spotlights { Color = looks.Veil, Smoothness = 0.02f, Bright = { hole } }),
            Fade = root.Add<Group>(),
            Hole = hole,
            SkipButton = root.Add(new Button { Face = node.AddChild("No face") }), // The veil must not shrink when it is pressed.
            FocusDuration = 0.5f,
            FadeEaseCurve = new Curve(new CurveKey(0, 0, Out: 3), new CurveKey(1, 1)),
        });
    });

    /// <param name="size">With 0, the whole screen is dark.</param>
    /// <param name="onHideCallback">Replaces a pending callback, which is not called.</param>
    public void Show(Vector3 uiWorldPos, Vector2 size, Action? onHideCallback = null) => Show(() => uiWorldPos, size, onHideCallback);

    /// <summary>The hole follows a place.</summary>
    public void Show(Func<Vector3> place, Vector2 size, Action? onHideCallback = null) => Show(place, () => size, onHideCallback);

    /// <summary>The hole follows a part of the interface, and fits it.</summary>
    public void Show(UiNode node, Action? onHideCallback = null) => Show(
        () => VisualRoot.ToWorldPoint(new Vector3(VisualRoot.RectOf(node).Center, 0)),
        () => VisualRoot.RectOf(node).Grow(NodeMargin).Size / TutorialLayer.Unit,
        onHideCallback);

    /// <summary>The hole follows several places, and holds them all.</summary>
    /// <param name="margin">Between the places and the edge of the hole, in interface units.</param>
    public void Show(IReadOnlyList<Func<Vector3>> places, float margin)
    {
        Show(() => VisualRoot.ToWorldPoint(new Vector3(Around().Center, 0)), () => Around().Size / TutorialLayer.Unit, onHideCallback: null);

        Rect Around()
        {
            Vector3 min = VisualRoot.ToLocalPoint(places[0]()), max = min;
            for (int i = 1; i < places.Count; i++)
            {
                Vector3 point = VisualRoot.ToLocalPoint(places[i]());
                (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
            }

            return Rect.FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y)).Grow(margin);
        }
    }

    /// <summary>The callback is cleared after it was called: one that shows the blackout again loses its own callback.</summary>
    public void Hide()
    {
        (_isHiding, _time, Veil.TakesHits) = (true, 0, false);
        _onHideCallback?.Invoke();
        _onHideCallback = null;
    }

    /// <summary>Fades out without calling back. Taps pass through it from now on.</summary>
    public void Drop()
    {
        (_onHideCallback, _isHiding) = (null, true);
        Fade.Show(false, FadeDuration);
    }

    protected override void OnWake() => SkipButton.Clicked.Where(_ => !TakeTap()).Subscribe(_ =>
    {
        if (MayHide())
            Hide();
        else
            _time = 0;
    });

    protected override void OnLateFrame()
    {
        if (!VisualRoot.ActiveSelf || !Fade.BlocksInput)
            return; // While it fades out, the hole stays as it is.

        _time += Runtime.Current.Clock.RealDeltaTime;
        float share = Math.Clamp(_time / FocusDuration, 0, 1);
        if (!_isHiding)
            Focus(share);
        else if (share < 1)
            Hole.Size += new Vector2(2 * OpeningStep * share * TutorialLayer.Unit);
        else
            VisualRoot.SetActive(false);
    }

    private void Show(Func<Vector3> place, Func<Vector2> size, Action? onHideCallback)
    {
        Rect? lit = Light;
        (_place, _size, _onHideCallback) = (place, size, onHideCallback);
        (_isHiding, Veil.TakesHits) = (false, true);
        Fade.Show(true, FadeDuration);
        if (Light == lit)
            return; // The next message is about the same place.

        _time = 0;
        Focus(0);
    }

    private void Focus(float share)
    {
        Hole.Position = _place();
        Hole.Size = Vector2.Lerp(Vector2.One, _size(), Math.Clamp(FadeEaseCurve.At(share), 0, 1)) * TutorialLayer.Unit;
    }
}
