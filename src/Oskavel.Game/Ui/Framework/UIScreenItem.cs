using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A timed item that stands above its point and is scaled with the camera's zoom. A subclass builds its look.</summary>
public class UIScreenItem : UIScreenItemBase
{
    /// <inheritdoc cref="ZoomScaler.ScaleFromZoom"/>
    protected Curve ScaleFromZoom { get; init; } = Curve.Straight((0, 1), (1, 1));

    /// <inheritdoc cref="ZoomScaler.MaxLift"/>
    protected float MaxLift { get; init; } = 120;

    private protected sealed override UiNode MakeRoot(UiNode node)
    {
        UiNode lifted = node.AddChild("Lifted");
        lifted.Add(new ZoomScaler { ScaleFromZoom = ScaleFromZoom, MaxLift = MaxLift });
        return lifted;
    }
}
