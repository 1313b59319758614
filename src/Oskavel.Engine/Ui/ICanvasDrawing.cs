using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui;

/// <summary>
/// What the renderer reads from a canvas. It is listed in <see cref="DrawList.Canvases"/> while it is switched on, and every
/// camera that shows its object's layer draws it. Things with meshes below its object are drawn right over it, under the next
/// canvas.
/// </summary>
public interface ICanvasDrawing
{
    /// <summary>Its transform maps from canvas space to the world; its layer says which cameras show it.</summary>
    SceneObject Object { get; }

    /// <summary>Higher ones lie over lower ones; among equals the one that was switched on last.</summary>
    int Order { get; }

    /// <summary>
    /// True for a label among the things of the world, which hides behind what stands before it. The others lie over all
    /// that was drawn before them.
    /// </summary>
    bool StandsInWorld { get; }

    /// <summary>Incremented whenever the geometry or the batches change; a still canvas is not sent to the GPU again.</summary>
    int Version { get; }

    ReadOnlySpan<UiVertex> Vertices { get; }

    /// <summary>Three to a triangle; the winding does not matter.</summary>
    ReadOnlySpan<int> Indices { get; }

    /// <summary>Drawn one over the other, in this order.</summary>
    ReadOnlySpan<UiBatch> Batches { get; }
}
