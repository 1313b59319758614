namespace Oskavel.Game.Flow.Game;

/// <summary>While one is registered, the current tile can't be turned by a drag.</summary>
public interface IRotationBlocker;
