using Oskavel.Engine.App;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui.Events;
using Oskavel.Engine.Ui.Layout;

namespace Oskavel.Engine.Ui;

/// <summary>The running game's interface: its canvases, what their layouts have to do, and the pointers over them.</summary>
internal sealed class InterfaceSystem : IFrameSystem
{
    private readonly List<Canvas> _canvases = [];

    public InterfaceSystem()
    {
        Runtime game = Runtime.Current;
        Hits = new HitTest(_canvases);
        Pointers = new PointerRouter(game.Input, Hits);
        game.Input.InterfacePointer += Pointers.Handle;
        game.Screen.Changed += FitCanvases;
        game.LateSystems.Insert(0, this); // Layout must run before drawing, whichever system was created first.
    }

    public Layouts Layouts { get; } = new();
    public HitTest Hits { get; }
    public PointerRouter Pointers { get; }

    /// <summary>Keeps the canvases sorted, the topmost last: by order, then by when they were enabled.</summary>
    public void Add(Canvas canvas)
    {
        int index = _canvases.Count;
        while (index > 0 && _canvases[index - 1].Order > canvas.Order)
            index--;
        _canvases.Insert(index, canvas);
    }

    public void Remove(Canvas canvas) => _canvases.Remove(canvas);

    public void RedrawAll()
    {
        foreach (Canvas canvas in _canvases)
            canvas.Redraw();
    }

    void IFrameSystem.Step()
    {
        for (int i = 0; i < _canvases.Count; i++)
            _canvases[i].Step();
        Layouts.Run();
        Pointers.Step();
    }

    private void FitCanvases()
    {
        foreach (Canvas canvas in _canvases)
            canvas.Fit();
        Layouts.Run();
    }
}
