using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>Lines in the world that only developers see. Nothing is kept while they are not shown.</summary>
public sealed class DebugLines
{
    private readonly List<DebugLine> _lines = [];
    private int _takenCount;

    public static DebugLines Current => Runtime.Current.Static<DebugLines>();

    public bool AreShown { get; set; }

    /// <summary>Shows a line in one picture, or for so many seconds of game time.</summary>
    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0)
    {
        DebugLines current = Current;
        if (current.AreShown)
            current._lines.Add(new DebugLine(from, to, color, Runtime.Current.Clock.ExactTime + seconds));
    }

    /// <summary>The lines for the next picture. Each is in one picture at least, then until its time is over.</summary>
    public IReadOnlyList<DebugLine> Take()
    {
        double now = Runtime.Current.Clock.ExactTime;
        int index = 0;
        _lines.RemoveAll(line => index++ < _takenCount && line.Until <= now);
        _takenCount = _lines.Count;
        return _lines;
    }
}
