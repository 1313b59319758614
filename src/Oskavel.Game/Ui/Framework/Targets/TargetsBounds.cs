using System.Numerics;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>The part of the view in which a target counts as on screen, in viewport units from the bottom left.</summary>
public sealed record TargetsBounds(float Left, float Right, float Bottom, float Top)
{
    /// <summary>A point on a bound is outside.</summary>
    public bool Contains(Vector2 viewportPos) =>
        viewportPos.X > Left && viewportPos.X < Right && viewportPos.Y > Bottom && viewportPos.Y < Top;
}
