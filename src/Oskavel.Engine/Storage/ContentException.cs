namespace Oskavel.Engine.Storage;

/// <summary>Why the game can't be played with the content that it finds, in words for the player.</summary>
public sealed class ContentException(string message) : Exception(message);
