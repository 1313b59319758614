using System.Numerics;
using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Ui.Drawing;

/// <summary>
/// Gathers the triangles of a canvas. Graphics add theirs in the space of their node; neighbours that share texture,
/// material and clip become one batch.
/// </summary>
public sealed partial class Painter
{
    // How far shadows and long texts reach beyond their node, at most. Nodes farther than this outside a mask are skipped.
    private const float Overhang = 100f;

    private readonly List<UiVertex> _vertices = [];
    private readonly List<int> _indices = [];
    private readonly List<UiBatch> _batches = [];
    private Canvas _canvas = null!;
    private Matrix4x4 _fromWorld;
    private Matrix4x4 _toCanvas;
    private Rect _node;
    private Vector2 _perNode;
    private Surroundings _around;
    private Material? _material;
    private bool _isUpright;
    private bool _isOnPixels;

    internal ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    internal ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);
    internal ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>Pixels to one unit of the node, for pictures that are made for their size.</summary>
    public float Density { get; private set; }

    /// <summary>What is added next is cut to this part of the node, as a progress bar is.</summary>
    public Rect? Window { get; set; }

    internal void Paint(Canvas canvas)
    {
        _canvas = canvas;
        _vertices.Clear();
        _indices.Clear();
        _batches.Clear();
        if (Matrix4x4.Invert(canvas.Node.ToWorld, out _fromWorld))
            Visit(canvas.Node, Surroundings.None);
    }

    private void Visit(SceneObject thing, Surroundings around)
    {
        if (!thing.IsActive)
            return;

        Surroundings below = around;
        if (thing is UiNode node)
        {
            if (node.OwnCanvas != null && node.OwnCanvas != _canvas)
                return;

            Matrix4x4 toCanvas = node.ToWorld * _fromWorld * around.Squeeze;
            if (node.Squeeze != 1f)
            {
                Matrix4x4 by = Matrix4x4.CreateScale(node.Squeeze, Vector3.Transform(new Vector3(node.Rect.Center, 0), toCanvas));
                toCanvas *= by;
                below = below with { Squeeze = below.Squeeze * by };
            }

            float alpha = around.Alpha * node.Faintness;
            foreach (Component component in node.ComponentList)
            {
                if (component is Group { IsOn: true } group)
                    alpha *= group.Alpha;
                else if (component is Mask { IsOn: true } mask)
                    below = below.Within(node.Rect.Transform(toCanvas), mask.Softness);
            }

            around = around with { Alpha = alpha };
            below = below with { Alpha = alpha };
            foreach (Component component in node.ComponentList)
            {
                if (component is Graphic { IsOn: true } graphic && alpha > 0)
                    Paint(graphic, toCanvas, around);
            }

            if (below.IsHidden)
                return;
        }

        foreach (SceneObject child in thing.ChildList)
            Visit(child, below);
    }

    private void Paint(Graphic graphic, in Matrix4x4 toCanvas, in Surroundings around)
    {
        _node = graphic.Node.Rect;
        if (around.Clip is { } clip && !clip.Overlaps(_node.Grow(Overhang).Transform(toCanvas)))
            return;

        _perNode = Vector2.One / Vector2.Max(_node.Size, new Vector2(1e-3f));
        _toCanvas = toCanvas;
        _around = around;
        _material = graphic.Material;
        Window = null;

        bool rests = graphic.Sharpness.Look(toCanvas, _node, _canvas.PixelsPerUnit);
        if (!rests)
            _canvas.LookAgain();
        Density = graphic.Sharpness.Density;
        _isUpright = toCanvas is { M11: > 0, M22: > 0 } && MathF.Abs(toCanvas.M12) + MathF.Abs(toCanvas.M21) < 1e-5f;
        _isOnPixels = rests && _isUpright && !_canvas.StandsInWorld;
        graphic.Paint(this);
    }

    /// <summary>The same rectangle with its edges on whole pixels, while the node rests upright.</summary>
    public Rect Snap(Rect place) => !_isOnPixels ? place : Rect.FromCorners(Snap(place.Min), Snap(place.Max));

    public Vector2 Snap(Vector2 point)
    {
        if (!_isOnPixels)
            return point;

        var scale = new Vector2(_toCanvas.M11, _toCanvas.M22);
        Vector2 start = _canvas.Node.Rect.Min - new Vector2(_toCanvas.M41, _toCanvas.M42);
        Vector2 pixels = (point * scale - start) * _canvas.PixelsPerUnit;
        return (Vector2.Round(pixels) / _canvas.PixelsPerUnit + start) / scale;
    }
}
