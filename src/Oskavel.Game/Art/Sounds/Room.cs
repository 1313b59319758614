namespace Oskavel.Game.Art.Sounds;

/// <summary>The reverb of a small wooden room, for one channel.</summary>
internal sealed class Room
{
    private const float Seconds = 1.6f;

    // How much the walls damp high frequencies.
    private const float Softness = 0.35f;

    // Lengths without a common divisor, so that no tone stands out.
    private static readonly int[] EchoLengths = [743, 829, 911, 1009, 1103, 1187];
    private static readonly int[] BlurLengths = [457, 341, 233, 113, 79];

    private readonly float[][] _echoes;
    private readonly float[][] _blurs;
    private readonly float[] _kept;
    private readonly float[] _soft = new float[EchoLengths.Length];
    private int _moment;

    public Room(int ear)
    {
        _echoes = [.. EchoLengths.Select(length => new float[length + 19 * ear])];
        _blurs = [.. BlurLengths.Select(length => new float[length + 7 * ear])];
        _kept = [.. _echoes.Select(static echo => MathF.Pow(0.001f, echo.Length / (Seconds * Tape.Rate)))];
    }

    /// <summary>The length of the reverb's tail, in seconds.</summary>
    public static float Tail => Seconds * 0.6f;

    public float Answer(float sample)
    {
        float sum = 0;
        for (int i = 0; i < _echoes.Length; i++)
        {
            float[] echo = _echoes[i];
            int at = _moment % echo.Length;
            float back = echo[at];
            _soft[i] += (1 - Softness) * (back - _soft[i]);
            echo[at] = sample + _soft[i] * _kept[i];
            sum += back;
        }

        sum /= _echoes.Length;
        foreach (float[] blur in _blurs)
        {
            int at = _moment % blur.Length;
            float before = blur[at];
            float now = sum + 0.5f * before;
            blur[at] = now;
            sum = before - 0.5f * now;
        }

        _moment++;
        return sum;
    }
}
