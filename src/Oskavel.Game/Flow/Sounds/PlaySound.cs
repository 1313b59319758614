namespace Oskavel.Game.Flow.Sounds;

/// <summary>Plays when it is called.</summary>
public sealed class PlaySound : PlaySoundBase;
