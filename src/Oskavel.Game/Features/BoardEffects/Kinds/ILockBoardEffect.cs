namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>No tile can be put on a cell that holds such an effect.</summary>
public interface ILockBoardEffect;
