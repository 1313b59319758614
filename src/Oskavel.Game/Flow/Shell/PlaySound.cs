namespace Oskavel.Game.Flow.Shell;

/// <summary>Plays when it is called.</summary>
public sealed class PlaySound : PlaySoundBase;
