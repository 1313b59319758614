namespace Oskavel.Engine.Timing;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Pause
{
    internal enum Kinds
    {
        Frame,
        EndOfFrame,
        Seconds,
        Until,
        Steps,
    }

    private Pause(Kinds kind, float time = 0, object? subject = null)
    {
        Kind = kind;
        Time = time;
        Subject = subject;
    }

    internal Kinds Kind { get; }
    internal float Time { get; }
    internal object? Subject { get; }

    public static Pause Frame => default;
    public static Pause EndOfFrame => new(Kinds.EndOfFrame);
    public static Pause Seconds(float seconds) => new(Kinds.Seconds, seconds);

    /// <summary>The condition is checked once a frame.</summary>
    public static Pause Until(Func<bool> condition) => new(Kinds.Until, 0, condition);

    /// <summary>Plays these steps to their end, then goes on in the same moment.</summary>
    public static Pause For(IEnumerator<Pause> steps) => new(Kinds.Steps, 0, steps);
}
