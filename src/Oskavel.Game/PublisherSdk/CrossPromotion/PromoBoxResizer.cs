/*
 * Scales the least slot side to the reference width and compares it with the node's size, leaving
 * the verdict in status. Recalculate does the work when called, and GetReferenceResolution chooses
 * the resolution.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.CrossPromotion;

/// <summary>Tells an author whether its node is as large as the publisher asks of a promotion's slot.</summary>
public sealed class PromoBoxResizer : Component
{
    /// <summary>The slot's least side, on a screen that is <see cref="BaselineWidth"/> wide.</summary>
    private const float MinLogicalSize = 140, BaselineWidth = 320;

    /// <summary>
    /// Forgives small layout errors: with 630 needed, a side of 629.8 passes as 630, while 629.7
    /// becomes 629 and fails.
    /// </summary>
    private const float Tolerance = 0.25f;
    private static readonly Vector2 Fallback = new(1440, 2960);

    public bool overrideReferenceResolution;
    public Vector2 overrideRes = Fallback;

    public Vector2 refRes { get; private set; }
    public string refSource { get; private set; } = "";
    public float minPx { get; private set; }
    public string status { get; private set; } = "";

    public void Recalculate()
    {
        // Only status changes here; the other results keep their earlier values.
        if (Object is not UiNode node)
        {
            status = "The object is no interface node, so it has no rectangle.";
            return;
        }

        refRes = GetReferenceResolution(out string source);
        refSource = source;
        // Only the reference width counts: 1440 × 140 / 320 gives 630.
        minPx = refRes.X * MinLogicalSize / BaselineWidth;
        float needed = MathF.Ceiling(minPx - Tolerance);
        (float width, float height) = (MathF.Floor(node.Size.X + Tolerance), MathF.Floor(node.Size.Y + Tolerance));
        status = $"Ref {refRes.X}×{refRes.Y} ({source}) | need ≥ {needed} px | current {width}×{height} px | "
            + (width < needed || height < needed ? "TOO SMALL" : "OK");
    }

    /// <summary>
    /// The override wins, then the nearest canvas above unless it stands in the world, then the
    /// fallback.
    /// </summary>
    public Vector2 GetReferenceResolution(out string source)
    {
        (Vector2 size, source) = overrideReferenceResolution ? (overrideRes, "override")
            : Object.GetInParents<Canvas>() is { StandsInWorld: false } canvas ? (canvas.ReferenceSize, nameof(Canvas))
            : (Fallback, "fallback (1440×2960)");
        return size;
    }
}
