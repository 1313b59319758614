namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>More tiles from the score bar.</summary>
public abstract class TileCountBoosterHandler : BaseBoosterHandler;
