/*
 * Moves an object to a world position and animates a hand and a ring around it. Show places and
 * turns the object and fades it in; SetFingerState only records whether the finger presses, and
 * OnLateFrame turns that into motion. A followed place is kept in _place and read again each late
 * frame while the visuals are active; a fixed position, hiding or disabling drops it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>A hand that points, and presses with a spreading ring. Its object lies at the fingertip. It takes no taps.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class TutorialFinger : Component
{
    private const float Side = 104;
    private const float PressDuration = 0.16f;
    private const float RingDuration = 0.7f;

    /// <summary>The fingertip in the icon.</summary>
    private static readonly Vector2 Tip = new(0.27f, 0.92f);

    /// <summary>How far the hand is from its place while it does not press.</summary>
    private static readonly Vector2 Lift = new(12, -12);

    private Func<Vector3>? _place;
    private float _press;
    /// <summary>
    /// Begins at its end, so no ring shows before the first press.
    /// </summary>
    private float _ringTime = RingDuration;

    public required UiNode VisualRoot { get; init; }

    public required Group Fade { get; init; }

    public required UiNode Hand { get; init; }

    public required Image Ring { get; init; }

    public TutorialFingerStates State { get; private set; }

    public static ITemplate<TutorialFinger> Template(OverlayLooks looks) => NodeTemplate.Of("Finger", node =>
    {
        UiNode root = node.AddChild("Visuals");
        root.SetActive(false);
        Image ring = root.AddPanel(new PanelStyle(new PanelShape { Radius = 50, Ring = 7 }, looks.Accent.WithAlpha(0)), "Ring");
        ring.TakesHits = false;
        UiNode hand = root.AddIcon("tutorial/finger", Side).Node;
        // Scaling works about the pivot, so the fingertip keeps its spot while the hand shrinks.
        hand.Pivot = Tip;
        return node.Add(new TutorialFinger { VisualRoot = root, Fade = root.Add<Group>(), Hand = hand, Ring = ring });
    });

    public void Show(Vector3 uiWorldPos, TutorialFingerDirection direction)
    {
        SetPosition(uiWorldPos);
        SetRotation(direction);
        Fade.Show(true);
    }

    /// <summary>Follows a place until it is given another.</summary>
    public void Show(Func<Vector3> place, TutorialFingerDirection direction)
    {
        // This call clears _place through SetPosition, so the new place must be stored after it.
        Show(place(), direction);
        _place = place;
    }

    public void SetPosition(Vector3 uiWorldPos) => (_place, Object.Position) = (null, uiWorldPos);

    public void SetRotation(TutorialFingerDirection direction) => Object.LocalEuler = Vector3.UnitZ * direction switch
    {
        TutorialFingerDirection.Up => 0,
        TutorialFingerDirection.Down => 180,
        TutorialFingerDirection.Right => 270,
        TutorialFingerDirection.Left => 90,
        _ => throw new ArgumentOutOfRangeException(nameof(direction), direction, null),
    };

    public void SetFingerState(TutorialFingerStates state)
    {
        // Only the change to pressed restarts the ring; repeating Pressed leaves a running one
        // alone.
        if (state != State && state == TutorialFingerStates.Pressed)
            _ringTime = 0;
        State = state;
    }

    public void Hide()
    {
        _place = null;
        Fade.Show(false);
    }

    protected override void OnDisable() => _place = null;

    protected override void OnLateFrame()
    {
        if (!VisualRoot.ActiveSelf)
            return;
        if (_place != null)
            Object.Position = _place();

        float time = Runtime.Current.Clock.DeltaTime;
        // Takes 0.16 seconds from 0 to 1 or back; a press released early returns from where it is.
        _press = Math.Clamp(_press + (State == TutorialFingerStates.Pressed ? time : -time) / PressDuration, 0, 1);
        // Eases both ends: a _press of 0.5 gives 0.5, which puts the hand at (6, -6) with scale
        // 0.95.
        float lifted = 1 - _press * _press * (3 - 2 * _press);
        Hand.AnchoredPosition = Lift * lifted;
        Hand.LocalScale = new Vector3(float.Lerp(0.9f, 1, lifted));

        _ringTime = MathF.Min(_ringTime + time, RingDuration);
        // Falls from 1 to 0: after 0.35 seconds it is 0.5, so the ring has scale 0.8 and alpha
        // 0.5.
        float left = 1 - _ringTime / RingDuration;
        Ring.Node.LocalScale = new Vector3(1 - 0.8f * left * left);
        Ring.Alpha = left;
    }
}
