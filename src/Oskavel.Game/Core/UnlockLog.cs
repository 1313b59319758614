namespace Oskavel.Game.Core;

/// <summary>That something got an unlock state, and who gave it.</summary>
public sealed record UnlockLog(UnlockState State, string Key, string Source);
