using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>The music of some states of the game.</summary>
public sealed record GameStateSoundConfig(SoundPlacements SoundPlacement, params IReadOnlyList<GameStates> GameStates);
