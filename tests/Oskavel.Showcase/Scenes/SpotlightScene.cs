/*
 * Shows two ways of darkening an interface while leaving parts bright. Build splits the canvas
 * into halves with AddHalf and lays a veil over each: Spotlights above, with chosen icons kept
 * bright and an edge that sharpens by a tween, and Blackout below, with a hole that WanderingHole
 * reshapes on each frame.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;

namespace Oskavel.Showcase.Scenes;

/// <summary>Above, soft lights come up over two counters. Below, the corners of a hole move each by itself.</summary>
public sealed class SpotlightScene : IShowcaseScene
{
    private static readonly Color Dark = Color.Parse("2A2018D0");

    public string Name => "Spotlights";

    public void Build(Runtime runtime)
    {
        UiNode canvas = ShowcaseCanvas.Add(runtime, "B7CFA0");
        UiNode above = AddHalf(canvas, 0.5f, "star", "key", "gem", "coin");
        var lights = above.AddChild("Veil").Fill().Add<Spotlights>(veil => veil.Color = Dark);
        // Icons are found by the names given to AddHalf, so the two lists must agree.
        lights.Bright.AddRange([(UiNode)above.Child("star")!, (UiNode)above.Child("gem")!]);
        // Starts fully soft and sharpens to 0.03 in 1.5 seconds, once.
        Tween.Between(1, 0.03f, 1.5f, smoothness => lights.Smoothness = smoothness).TiedTo(above);

        UiNode below = AddHalf(canvas, 0f, "gem", "crown", "chest", "ticket");
        // WanderingHole goes on the same node as the Blackout, because it looks for it there.
        below.AddChild("Veil").Fill().Add<Blackout>(veil => veil.Color = Dark).Object.Add<WanderingHole>();
    }

    private static UiNode AddHalf(UiNode canvas, float from, params string[] icons)
    {
        UiNode half = canvas.AddChild("Half").Fill();
        // Anchors follow Fill to narrow the full area to one half: from 0.5 covers 0.5 to 1, the
        // upper part.
        half.AnchorMin = new Vector2(0, from);
        half.AnchorMax = new Vector2(1, from + 0.5f);
        for (int i = 0; i < icons.Length; i++)
            half.AddIcon(icons[i], 110).Node.AnchoredPosition = new Vector2((i - 1.5f) * 160, 0);
        return half;
    }

    private sealed class WanderingHole : Component
    {
        protected override void OnFrame()
        {
            float time = Runtime.Current.Clock.Time;
            var node = (UiNode)Object;
            Span<Vector3> corners = stackalloc Vector3[4];
            for (int i = 0; i < 4; i++)
            {
                // Goes around the rectangle: (90, 80), (90, -80), (-90, -80), (-90, 80). Keeping
                // this order matters, as another would cross the sides of the hole.
                Vector2 corner = new Vector2(i is 0 or 1 ? 90 : -90, i is 0 or 3 ? 80 : -80);
                // Sways up to 24 along each axis, with a phase that depends on the corner so they
                // move apart from one another. Corners stay at least 66 from the middle line
                // sideways and 56 upright, so they cannot swap sides.
                Vector2 sway = 24 * new Vector2(MathF.Sin(time * 1.3f + i * 2), MathF.Cos(time * 1.7f + i));
                // The corners are worked out in the node's own space and handed to SetHole as
                // world points.
                corners[i] = node.ToWorldPoint(new Vector3(corner + sway, 0));
            }

            node.Get<Blackout>()!.SetHole(corners);
        }
    }
}
