using Newtonsoft.Json;

namespace Oskavel.Game.Core.Collections;

/// <summary>
/// A generator whose stream can be stored and continued: Knuth's subtractive method. Its steps and its saved members are
/// fixed by the sessions that players have stored.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SeededRandom
{
    private const int TableLength = 56;

    [JsonProperty("_inext", Required = Required.Always)] private int _inext;
    [JsonProperty("_inextp", Required = Required.Always)] private int _inextp = 21;
    [JsonProperty("_seedArray", Required = Required.Always)] private int[] _seedArray = new int[TableLength];

    [JsonConstructor]
    public SeededRandom()
        : this(RandomExt.NextUnseeded())
    {
    }

    public SeededRandom(int seed)
    {
        int last = 161803398 - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        _seedArray[^1] = last;
        int next = 1;
        for (int i = 1, place = 0; i < TableLength - 1; i++)
        {
            place = (place + 21) % 55;
            _seedArray[place] = next;
            next = Wrap(last - next);
            last = _seedArray[place];
        }

        for (int round = 0; round < 4; round++)
        {
            for (int i = 1; i < TableLength; i++)
                _seedArray[i] = Wrap(_seedArray[i] - _seedArray[1 + (i + 30) % 55]);
        }
    }

    /// <summary>Whether a state that came from outside can be drawn from.</summary>
    internal bool IsUsable =>
        _seedArray is { Length: TableLength } && (uint)_inext < TableLength && (uint)_inextp < TableLength;

    /// <summary>A whole number from 0 to one less than the greatest.</summary>
    public int Next()
    {
        _inext = _inext + 1 < TableLength ? _inext + 1 : 1;
        _inextp = _inextp + 1 < TableLength ? _inextp + 1 : 1;
        int drawn = _seedArray[_inext] - _seedArray[_inextp];
        if (drawn == int.MaxValue)
            drawn--;
        return _seedArray[_inext] = Wrap(drawn);
    }

    /// <summary>A fraction in [0, 1).</summary>
    public double NextDouble() => Next() * (1.0 / int.MaxValue);

    /// <summary>A whole number in [minValue, maxValue).</summary>
    public int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        return (int)(minValue + (long)(NextDouble() * ((long)maxValue - minValue)));
    }

    private static int Wrap(int value) => value < 0 ? value + int.MaxValue : value;
}
