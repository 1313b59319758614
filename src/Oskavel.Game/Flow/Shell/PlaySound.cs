namespace Oskavel.Game.Flow.Shell;

/// <summary>Plays when it is told to.</summary>
public sealed class PlaySound : PlaySoundBase;
