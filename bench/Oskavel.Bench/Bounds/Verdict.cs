namespace Oskavel.Bench.Bounds;

/// <summary>Says which bounds a bench has missed.</summary>
internal sealed class Verdict
{
    /// <summary>1 after a miss, else 0.</summary>
    public int ExitCode { get; private set; }

    /// <param name="miss">What to say if it doesn't hold.</param>
    public void Expect(bool holds, string miss)
    {
        if (holds)
            return;

        Console.WriteLine($"Out of bounds: {miss}.");
        ExitCode = 1;
    }
}
