using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>For authors: checks that the box of an offer has the publisher's least size and its proportions.</summary>
public sealed class RiiBoxResizer : Component
{
    public const float MinWidth = 270;
    public const float MinHeight = 445;
    public const float AspectRatio = MinWidth / MinHeight;

    private static readonly Vector2 MinSize = new(MinWidth, MinHeight);

    public bool KeepAspectRatio { get; set; } = true;

    /// <summary>Width by height, as of the last <see cref="Recalculate"/>.</summary>
    public float CurrentAspect { get; private set; }

    /// <summary>The findings of the last <see cref="Recalculate"/>, in words.</summary>
    public string Status { get; private set; } = "";

    public void Recalculate()
    {
        if (Object is not UiNode { SizeDelta: var size })
        {
            Status = "The rectangle transform was not found.";
            return;
        }

        CurrentAspect = size.Y == 0 ? 0 : size.X / size.Y;
        string aspect = !KeepAspectRatio || MathF.Abs(CurrentAspect - AspectRatio) < 0.01f ? "OK" : "WRONG";
        string fit = size is { X: >= MinWidth, Y: >= MinHeight } ? "SIZE OK" : "TOO SMALL";
        Status = $"Required ≥ {MinWidth}×{MinHeight} px | Current {MathF.Round(size.X)}×{MathF.Round(size.Y)} px | "
            + $"Aspect {CurrentAspect:0.000} ({aspect}) | {fit}";
    }

    /// <summary>The smallest size that passes the check and is no smaller than the given one.</summary>
    public Vector2 GetTargetSize(Vector2 current)
    {
        if (!KeepAspectRatio)
            return Vector2.Max(current, MinSize);

        float scale = MathF.Max(1, MathF.Max(current.X / MinWidth, current.Y / MinHeight));
        return new Vector2(MathF.Ceiling(scale * MinWidth), MathF.Ceiling(scale * MinHeight));
    }
}
