using Oskavel.Engine.App;
using Oskavel.Engine.Ui;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// Everything that the running game draws. Each component joins when it is enabled and leaves when it is disabled, so the
/// renderer never searches the scene.
/// </summary>
public sealed class DrawList
{
    private readonly List<Drawable?> _drawables = [];
    private readonly Stack<int> _freeSlots = new();
    private readonly List<bool> _isMarked = [];
    private readonly List<int> _marked = [];

    public static DrawList Current => Runtime.Current.Static<DrawList>();

    public List<Camera> Cameras { get; } = [];
    public List<Light> Lights { get; } = [];
    public List<ICanvasDrawing> Canvases { get; } = [];
    public List<IParticleDrawing> Particles { get; } = [];

    /// <summary>Set by the renderer: draws one camera's picture into its texture, between two frames or within one.</summary>
    public Action<Camera>? DrawNow { get; set; }

    /// <summary>Set by the renderer; null without a window.</summary>
    public IPictureReader? PictureReader { get; set; }

    /// <summary>The renderer calls these right before and right after each camera of a frame draws.</summary>
    public Action<Camera>? BeforeCamera { get; set; }

    /// <inheritdoc cref="BeforeCamera"/>
    public Action<Camera>? AfterCamera { get; set; }

    /// <summary>Off for slow machines: nothing casts a shadow.</summary>
    public bool HasShadows { get; set; } = true;

    /// <summary>The enabled drawables. Each keeps its slot while it is enabled; free slots hold null.</summary>
    public IReadOnlyList<Drawable?> Drawables => _drawables;

    /// <summary>Fills the list with the slots whose drawable was added, removed, moved or changed since the last call.</summary>
    public void TakeChanges(List<int> slots)
    {
        slots.AddRange(_marked);
        foreach (int slot in _marked)
            _isMarked[slot] = false;
        _marked.Clear();
    }

    internal void Add(Drawable drawable)
    {
        if (!_freeSlots.TryPop(out int slot))
        {
            slot = _drawables.Count;
            _drawables.Add(null);
            _isMarked.Add(false);
        }

        _drawables[slot] = drawable;
        drawable.Slot = slot;
        Mark(slot);
    }

    internal void Remove(Drawable drawable)
    {
        int slot = drawable.Slot;
        _drawables[slot] = null;
        _freeSlots.Push(slot);
        drawable.Slot = -1;
        Mark(slot);
    }

    internal void Mark(int slot)
    {
        if (_isMarked[slot])
            return;
        _isMarked[slot] = true;
        _marked.Add(slot);
    }
}
