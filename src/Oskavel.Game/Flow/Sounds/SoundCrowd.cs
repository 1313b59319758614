using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>
/// Follows a placement that plays many times at once: each sound is as strong as the time that it has to itself, and those too close
/// together to tell apart are skipped. What is collected point by point climbs a scale.
/// </summary>
internal sealed class SoundCrowd(RandomSource random)
{
    private const double LeastSeconds = 0.045;

    /// <summary>A sound that has so much time to itself is heard in full.</summary>
    private const double OwnSeconds = 0.14;

    /// <summary>A row has room for so many steps, wherever it begins.</summary>
    private const int ShortestClimb = 5;

    private int _first, _row;

    /// <summary>When the last sound began, in real seconds.</summary>
    public double Heard { get; private set; } = double.NegativeInfinity;

    /// <summary>The volume of a sound that is to begin now; 0 when it is left out.</summary>
    /// <param name="rowSeconds">The longest time between two sounds of a row.</param>
    public float Enter(double now, float rowSeconds)
    {
        double since = now - Heard;
        if (since < LeastSeconds)
            return 0;

        _row = since <= rowSeconds ? _row + 1 : 0;
        Heard = now;
        return (float)Math.Sqrt(Math.Min(1, since / OwnSeconds));
    }

    /// <summary>
    /// The place in a scale of the sound that has entered last. A row that is longer than the scale turns back at the top for a few
    /// notes, and climbs again.
    /// </summary>
    public int Climb(int steps)
    {
        if (_row == 0)
            _first = random.Range(0, Math.Max(1, steps - ShortestClimb + 1));
        int top = steps - 1, above = _first + _row - steps;
        if (above < 0)
            return _first + _row;
        int way = Math.Min(ShortestClimb - 1, top), back = way == 0 ? 0 : above % (2 * way);
        return top - Math.Min(back, 2 * way - back);
    }
}
