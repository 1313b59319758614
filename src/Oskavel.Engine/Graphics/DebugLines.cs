using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>Lines in the world that only developers see. Nothing is kept while they are not shown.</summary>
public sealed class DebugLines
{
    private readonly List<DebugLine> _lines = [];

    public static DebugLines Current => Runtime.Current.Static<DebugLines>();

    public bool AreShown { get; set; }

    /// <summary>Shows a line in this frame, or for so many seconds of game time.</summary>
    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0)
    {
        DebugLines current = Current;
        if (current.AreShown)
            current._lines.Add(new DebugLine(from, to, color, Runtime.Current.Clock.ExactTime + seconds));
    }

    /// <summary>The lines of this frame, for the drawing; those whose time is over are dropped.</summary>
    public IReadOnlyList<DebugLine> Take()
    {
        double now = Runtime.Current.Clock.ExactTime;
        _lines.RemoveAll(line => line.Until < now);
        return _lines;
    }
}
