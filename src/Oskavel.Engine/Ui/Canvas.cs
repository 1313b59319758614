using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>
/// Shows the nodes below its own. With a camera it is placed in front of it and fills its view, so that a node's place is a
/// world position too; without one it stands in the world, as a label on a thing does. At rest it costs nothing.
/// </summary>
public sealed class Canvas : Component, ICanvasDrawing
{
    private readonly Painter _painter = new();
    private (int Place, Vector2 Pixels, float View) _fitted;
    private bool _isStale;
    private bool _looksAgain;
    private int _version;

    public UiNode Node => (UiNode)Object;

    /// <summary>The interface camera that it is placed in front of.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            Refit();
        }
    }

    /// <summary>The distance from the camera.</summary>
    public float Distance
    {
        get;
        set
        {
            field = value;
            Refit();
        }
    } = 20f;

    /// <summary>The size in units that screens are made for. Neither side of a screen is ever shorter than its shorter one.</summary>
    public Vector2 ReferenceSize
    {
        get;
        set
        {
            field = value;
            Refit();
        }
    } = new(1280, 720);

    /// <summary>Whether the reference width (0) or height (1) holds on other shapes of screen, or something between.</summary>
    public float MatchHeight
    {
        get;
        set
        {
            field = value;
            Refit();
        }
    } = 0.5f;

    /// <summary>Higher ones lie over lower ones; among equals the one that was switched on last.</summary>
    public int Order
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!IsOn)
                return;
            Leave();
            Join();
        }
    }

    /// <summary>Real pixels to one unit. For a world-space canvas the caller must set it to suit the viewing distance.</summary>
    public float PixelsPerUnit { get; set; } = 1f;

    public bool StandsInWorld => Camera == null;

    public int Version
    {
        get
        {
            Paint();
            return _version;
        }
    }

    public ReadOnlySpan<UiVertex> Vertices
    {
        get
        {
            Paint();
            return _painter.Vertices;
        }
    }

    public ReadOnlySpan<int> Indices
    {
        get
        {
            Paint();
            return _painter.Indices;
        }
    }

    public ReadOnlySpan<UiBatch> Batches
    {
        get
        {
            Paint();
            return _painter.Batches;
        }
    }

    /// <summary>Marks the canvas for repainting.</summary>
    internal void Redraw() => _isStale = true;

    /// <summary>
    /// Requests another repaint after a graphic was drawn in motion, so that it is drawn sharp once it is at rest.
    /// </summary>
    internal void LookAgain() => _looksAgain = true;

    protected override void OnEnable()
    {
        Node.OwnCanvas = this;
        Fit();
        Redraw();
        Join();
    }

    protected override void OnDisable()
    {
        Node.OwnCanvas = null;
        Leave();
    }

    private void Join()
    {
        Interface.System.Add(this);
        DrawList.Current.Canvases.Add(this);
    }

    private void Leave()
    {
        Interface.System.Remove(this);
        DrawList.Current.Canvases.Remove(this);
    }

    internal void Step()
    {
        if (Camera.Alive() && _fitted != Seen(Camera))
            Fit();
        if (!_looksAgain)
            return;
        _looksAgain = false;
        _isStale = true;
    }

    /// <summary>Fills the view of its camera.</summary>
    internal void Fit()
    {
        if (!Camera.Alive())
            return;

        Vector2 pixels = Vector2.Max(Camera.PixelSize, Vector2.One);
        Vector2 ratio = pixels / ReferenceSize;
        float mostThatFits = MathF.Min(pixels.X, pixels.Y) / MathF.Min(ReferenceSize.X, ReferenceSize.Y);
        PixelsPerUnit = MathF.Min(MathF.Pow(ratio.X, 1f - MatchHeight) * MathF.Pow(ratio.Y, MatchHeight), mostThatFits);

        Vector3 bottom = Camera.ViewportToWorld(new Vector3(0.5f, 0, Distance));
        Vector3 top = Camera.ViewportToWorld(new Vector3(0.5f, 1, Distance));
        float above = Node.Parent?.WorldScale.Y ?? 1f;
        Node.SetPlace((bottom + top) / 2, Camera.Object.Rotation);
        Node.LocalScale = new Vector3(Vector3.Distance(bottom, top) / pixels.Y * PixelsPerUnit / above);
        Node.Size = pixels / PixelsPerUnit;
        _fitted = Seen(Camera);
        Redraw();
    }

    private void Refit()
    {
        if (IsOn)
            Fit();
    }

    private static (int, Vector2, float) Seen(Camera camera)
    {
        _ = camera.Object.ToWorld; // Reading the matrix makes the next move change PlaceVersion.
        return (camera.Object.PlaceVersion, camera.PixelSize, camera.IsOrthographic ? camera.OrthographicSize : -camera.FieldOfView);
    }

    // On demand: a game without a window draws no glyphs.
    private void Paint()
    {
        if (!_isStale)
            return;
        _isStale = false;
        _painter.Paint(this);
        _version++;
    }
}
