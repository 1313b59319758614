/*
 * Builds and animates the zoom hint. Build lays out both pictures under one node, and Show picks
 * the pinch or the mouse, restarts the cycle and fades the group in. From then on OnLateFrame
 * derives all positions from _time alone, moving fingers and wheel alike, whichever picture is
 * active.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>A moving picture of how one zooms: two fingers that part, or a mouse whose wheel rolls.</summary>
public sealed class ZoomGesture : Component
{
    private const float Rest = 0.5f, Motion = 0.64f;

    public static readonly ITemplate<ZoomGesture> Template = NodeTemplate.Of("Zoom gesture", Build);

    private float _time;

    public required Group Fade { get; init; }

    public required UiNode Pinch { get; init; }

    public required UiNode LeftFinger { get; init; }

    public required UiNode RightFinger { get; init; }

    public required UiNode Mouse { get; init; }

    public required UiNode Wheel { get; init; }

    public void Show(bool usesTouch)
    {
        // Begins with the rest, so the fingers are first seen close together.
        _time = 0;
        Pinch.SetActive(usesTouch);
        Mouse.SetActive(!usesTouch);
        Fade.Show(true);
    }

    public void Hide() => Fade.Show(false);

    protected override void OnLateFrame()
    {
        // One cycle lasts 0.5 + 0.64 + 0.5 = 1.64 seconds, and the remainder carries any excess
        // into the next.
        _time = (_time + Runtime.Current.Clock.DeltaTime) % (Rest + Motion + Rest);
        // The clamp makes the two rests: share is 0 up to 0.5 seconds, 0.5 at 0.82, and 1 from
        // 1.14 to the end, after which the picture jumps back to its start.
        float share = 0.5f - 0.5f * MathF.Cos(MathF.PI * Math.Clamp((_time - Rest) / Motion, 0, 1));
        RightFinger.AnchoredPosition = Vector2.Lerp(new Vector2(56, 0), new Vector2(150, 24), share);
        LeftFinger.AnchoredPosition = -RightFinger.AnchoredPosition;
        Wheel.AnchoredPosition = new Vector2(0, float.Lerp(28, 52, share));
    }

    private static ZoomGesture Build(UiNode node)
    {
        node.AnchoredPosition = new Vector2(0, 90);
        node.SetActive(false);
        UiNode pinch = node.AddChild("Pinch");
        UiNode left = pinch.AddIcon("tutorial/finger", 130).Node;
        // Mirrored, so that one icon serves for both fingers.
        left.LocalScale = new Vector3(-1, 1, 1);
        UiNode mouse = node.AddIcon("tutorial/mouse", 200).Node;
        Image wheel = mouse.AddPanel(new PanelStyle(new PanelShape { Radius = 8 }, Theme.Current.BrightAccent), "Wheel");
        (wheel.Node.SizeDelta, wheel.TakesHits) = (new Vector2(16, 26), false);
        return node.Add(new ZoomGesture
        {
            Fade = node.Add<Group>(),
            Pinch = pinch,
            LeftFinger = left,
            RightFinger = pinch.AddIcon("tutorial/finger", 130).Node,
            Mouse = mouse,
            Wheel = wheel.Node,
        });
    }
}
