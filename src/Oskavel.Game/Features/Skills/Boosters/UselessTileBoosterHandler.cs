namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Mixes in tiles that fit nowhere, a few more with every turn.</summary>
public abstract class UselessTileBoosterHandler : BaseBoosterHandler;
