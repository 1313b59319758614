using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>
/// Detects whether a graphic is at rest. Only then are its pictures made for its exact size and put on whole pixels: an
/// animation would otherwise make new ones for every size that it passes through, and jitter.
/// </summary>
internal struct Sharpness
{
    private Matrix4x4 _toCanvas;
    private Rect _rect;
    private float _density;

    /// <summary>Pixels to one of the node's units, for pictures.</summary>
    public float Density { get; private set; }

    /// <summary>True when it was drawn in the same place and size before, or for the first time.</summary>
    public bool Look(in Matrix4x4 toCanvas, Rect rect, float pixelsPerUnit)
    {
        float scale = new Vector3(toCanvas.M11, toCanvas.M12, toCanvas.M13).Length();
        float density = scale * pixelsPerUnit;
        bool isNew = Density == 0;
        bool rests = isNew
            ? MathF.Abs(scale - 1f) < 1e-4f
            : density == _density && rect == _rect && toCanvas == _toCanvas;
        (_toCanvas, _rect, _density) = (toCanvas, rect, density);

        if (rests)
            Density = density;
        else if (isNew || density > 2 * Density)
            Density = MathF.Max(Density, pixelsPerUnit); // A graphic that is scaling up is rendered for its full size.
        return rests;
    }
}
