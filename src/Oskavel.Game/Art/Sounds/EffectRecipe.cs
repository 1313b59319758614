namespace Oskavel.Game.Art.Sounds;

/// <summary>A short sound: a few notes in a room.</summary>
internal sealed class EffectRecipe
{
    public IReadOnlyList<Note> Notes { get; init; } = [];

    /// <summary>The same sound as often as there are numbers here, each so many semitones higher.</summary>
    public int[] Takes { get; init; } = [0];

    /// <summary>Decibels louder than a usual effect.</summary>
    public float Loudness { get; init; }

    /// <summary>How much of the room is heard.</summary>
    public float Room { get; init; } = 0.15f;
}
