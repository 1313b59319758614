namespace Oskavel.Game.Art.Sounds;

/// <summary>The partials of a string or a pipe: whole multiples of the note, each weaker than the one before.</summary>
internal sealed class Harmonics
{
    public int Count { get; init; }

    public float Strength { get; init; } = 1;

    /// <summary>How quickly they get weaker: with 1 the tenth has a tenth of the strength. Less is brighter.</summary>
    public float Fall { get; init; } = 1;

    /// <summary>Where the string is plucked, as a part of its length. Partials that stand still there are missing.</summary>
    public float Place { get; init; }

    /// <summary>A stiff string, such as a piano's, has its partials a little too high.</summary>
    public float Stiffness { get; init; }

    /// <summary>Until one at A4 can't be heard any more. Lower ones ring longer.</summary>
    public float Seconds { get; init; } = 1;

    public IEnumerable<Partial> For(Pitch pitch)
    {
        for (int i = 1; i <= Count; i++)
        {
            float ratio = i * MathF.Sqrt(1 + Stiffness * i * i);
            yield return new Partial
            {
                Ratio = ratio,
                Strength = Strength * MathF.Pow(i, -Fall) * (Place > 0 ? MathF.Sin(MathF.PI * i * Place) : 1),
                Seconds = Seconds * MathF.Pow(Pitch.Concert / (pitch.Frequency * ratio), 0.6f),
            };
        }
    }
}
