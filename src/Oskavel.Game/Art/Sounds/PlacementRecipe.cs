using Oskavel.Game.Flow;

namespace Oskavel.Game.Art.Sounds;

/// <summary>A feature's entry for <see cref="Flow.Sounds.SoundPlacementConfiguration"/>, with the sounds still as names.</summary>
internal sealed class PlacementRecipe
{
    public SoundPlacements SoundPlacement { get; init; }
    public IReadOnlyList<string> AudioClips { get; init; } = [];
    public float ClimbsWithin { get; init; }
}
