namespace Oskavel.Game.Art.Sounds;

/// <summary>A piece of music as it is played once.</summary>
/// <param name="Melody">What one would sing of it.</param>
public sealed record Arrangement(IReadOnlyList<Note> Notes, IReadOnlyList<Pitch> Melody);
