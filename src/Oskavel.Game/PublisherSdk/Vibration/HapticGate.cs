namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>Drops a pattern that follows another too closely without being louder: the two would feel like one buzz.</summary>
public sealed class HapticGate
{
    public const int MinGapMs = 45;

    private HapticPattern? _last;
    private double _lastSeconds;

    /// <summary>The gap counts from the last pattern that was allowed, so refused ones can't keep the gate shut.</summary>
    public bool Allow(HapticPattern pattern, double nowSeconds)
    {
        if (_last != null && nowSeconds - _lastSeconds < MinGapMs / 1000.0 && !pattern.IsLouderThan(_last))
            return false;

        (_last, _lastSeconds) = (pattern, nowSeconds);
        return true;
    }

    public void Reset() => _last = null;
}
