namespace Oskavel.Game.Flow.Sounds;

/// <summary>
/// Limits the volume of a placement that plays many times at once: each sound is quieter the more have just played, and those
/// too close together to tell apart are skipped.
/// </summary>
internal sealed class SoundCrowd
{
    private const double LeastSeconds = 0.045;

    /// <summary>In this time most of a sound has died away.</summary>
    private const double Memory = 0.35;

    private double _heard = double.NegativeInfinity;
    private float _crowd;

    /// <summary>How many sounds in a row have followed one another quickly.</summary>
    public int Row { get; private set; }

    /// <summary>The volume of a sound that is to begin now; 0 when it is left out.</summary>
    /// <param name="rowSeconds">The longest time between two sounds of a row.</param>
    public float Enter(double now, float rowSeconds)
    {
        double since = now - _heard;
        if (since < LeastSeconds)
            return 0;

        Row = since <= rowSeconds ? Row + 1 : 0;
        _crowd *= (float)Math.Exp(-since / Memory);
        _heard = now;
        return 1 / MathF.Sqrt(1 + _crowd++);
    }
}
