namespace Oskavel.Game.DevTools.Menu.Debugging;

/// <summary>The times of the latest frames, in seconds.</summary>
public sealed class FrameProfiler
{
    private const int Capacity = 600;

    private readonly Queue<float> _frameTimes = new();

    public IReadOnlyCollection<float> FrameTimes => _frameTimes;

    /// <summary>0 before the first frame.</summary>
    public float AverageFrameTime => _frameTimes.Count > 0 ? _frameTimes.Average() : 0;

    public void Record(float seconds)
    {
        if (_frameTimes.Count == Capacity)
            _frameTimes.Dequeue();
        _frameTimes.Enqueue(seconds);
    }
}
