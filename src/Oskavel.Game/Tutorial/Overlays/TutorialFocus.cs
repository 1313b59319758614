using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using R3;

namespace Oskavel.Game.Tutorial.Overlays;

/// <summary>A pulsing frame around a place. Taps pass through it, unless a callback waits for one.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
public sealed class TutorialFocus : Component
{
    private Func<Vector3>? _place;
    private Action? _onHideCallback;

    public required UiNode VisualRoot { get; init; }

    public required Group Fade { get; init; }

    public required UiNode TargetRect { get; init; }

    public required Button SkipButton { get; init; }

    public static ITemplate<TutorialFocus> Template(OverlayLooks looks) => NodeTemplate.Of("Focus", node =>
    {
        UiNode root = node.Fill().AddChild("Visuals").Fill();
        root.SetActive(false);
        Image frame = root.AddPanel(new PanelStyle(new PanelShape { Radius = 26, Ring = 6 }, looks.Accent), "Frame");
        frame.TakesHits = false;
        UiNode skip = root.AddChild("Skip").Fill();
        skip.Add<Image>(catcher => catcher.Alpha = 0);
        return node.Add(new TutorialFocus
        {
            VisualRoot = root,
            Fade = root.Add<Group>(),
            TargetRect = frame.Node,
            SkipButton = skip.Add<Button>(),
        });
    });

    /// <param name="size">In interface units.</param>
    public void Show(Vector3 uiWorldPos, Vector2 size, Action? onHideCallback = null) => Show(() => uiWorldPos, size, onHideCallback);

    /// <summary>Follows a place.</summary>
    public void Show(Func<Vector3> place, Vector2 size, Action? onHideCallback = null)
    {
        (_place, _onHideCallback) = (place, onHideCallback);
        TargetRect.Position = place();
        TargetRect.Size = size;
        SkipButton.Object.SetActive(onHideCallback != null);
        Fade.Show(true);
    }

    /// <summary>
    /// Fades out, and lets taps through from now on. The callback is cleared after it was called: one that shows the frame again loses its
    /// own callback.
    /// </summary>
    public void Hide()
    {
        Fade.Show(false);
        _onHideCallback?.Invoke();
        _onHideCallback = null;
    }

    protected override void OnWake() => SkipButton.Clicked.Subscribe(_ => Hide());

    protected override void OnLateFrame()
    {
        if (!VisualRoot.ActiveSelf || _place == null)
            return;

        TargetRect.Position = _place();
        TargetRect.LocalScale = new Vector3(1.03f + 0.03f * (float)Math.Sin(5 * Runtime.Current.Clock.ExactTime));
    }
}
