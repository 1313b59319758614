namespace Oskavel.Game.Core;

/// <summary>A change of an unlock state, with its source.</summary>
public sealed record UnlockLog(UnlockState State, string Key, string Source);
