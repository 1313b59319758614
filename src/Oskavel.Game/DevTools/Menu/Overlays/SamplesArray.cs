namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>The latest so many samples. Until that many were pushed, the rest are zeros.</summary>
public sealed class SamplesArray(int count)
{
    private readonly float[] _samples = new float[count];
    private readonly float[] _buffer = new float[count];
    private int _currentIndex;

    public void Push(float sample)
    {
        _samples[_currentIndex] = sample;
        _currentIndex = (_currentIndex + 1) % _samples.Length;
    }

    /// <summary>Of an even count, the greater of the two in the middle.</summary>
    public float GetMedian()
    {
        _samples.CopyTo(_buffer, 0);
        Array.Sort(_buffer);
        return _buffer[_buffer.Length / 2];
    }
}
