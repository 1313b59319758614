namespace Oskavel.Game.Art.Sounds;

/// <summary>What something sounds like when it is struck, or held.</summary>
internal sealed class Instrument
{
    public IReadOnlyList<Partial> Partials { get; init; } = [];

    /// <summary>More partials, for what has many.</summary>
    public Harmonics? Harmonics { get; init; }

    /// <summary>Seconds until it has its full strength. Felt is slower than wood.</summary>
    public float Attack { get; init; } = 0.004f;

    /// <summary>It is held as long as the note is, and comes and goes softly in its attack time.</summary>
    public bool IsHeld { get; init; }

    /// <summary>
    /// Seconds in which a string falls silent once its note is over, as under a piano's damper; 0 lets it ring. A note without a
    /// length always rings.
    /// </summary>
    public float Damping { get; init; }

    /// <summary>
    /// Two strings for each note, which make it warm and wide. At A4 they are so many hertz apart, and more the higher they
    /// are: if all beat at one rate, a chord would pulse.
    /// </summary>
    public float Beating { get; init; }

    /// <summary>How much a held note trembles after a while, as a flute does.</summary>
    public float Tremble { get; init; }

    /// <summary>By how many cents the pitch of a held note sways, once it has lasted for a moment.</summary>
    public float Vibrato { get; init; }

    /// <summary>
    /// How much a held note grows towards its middle, and its higher partials and its breath with it: with 0 it is as even as an
    /// organ's, with 1 they come only then.
    /// </summary>
    public float Swell { get; init; }

    /// <summary>The noise of the hammer, the hand or the breath. With 1 it is as strong as a tone of strength 1.</summary>
    public float Thud { get; init; }

    /// <summary>Where the thud is loudest, in hertz.</summary>
    public float ThudTone { get; init; } = 400;

    /// <summary>Until the thud can't be heard any more. A held instrument keeps half of it, as breath.</summary>
    public float ThudSeconds { get; init; } = 0.06f;

    public IEnumerable<Partial> PartialsOf(Pitch pitch) => Harmonics == null ? Partials : [.. Partials, .. Harmonics.For(pitch)];

    /// <summary>How long a note of it is heard.</summary>
    public float Duration(Note note)
    {
        if (IsHeld)
            return note.Length + Attack;
        float ringing = Math.Max(Thud > 0 ? ThudSeconds : 0, PartialsOf(note.Pitch).Select(static partial => partial.Seconds).DefaultIfEmpty().Max());
        return IsDamped(note) ? Math.Min(ringing, note.Length + Damping) : ringing;
    }

    public bool IsDamped(Note note) => Damping > 0 && note.Length > 0;
}
