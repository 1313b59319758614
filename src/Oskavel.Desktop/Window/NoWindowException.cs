namespace Oskavel.Desktop.Window;

/// <summary>Why this machine can't show the game, in words for the player.</summary>
internal sealed class NoWindowException(string message) : Exception(message);
