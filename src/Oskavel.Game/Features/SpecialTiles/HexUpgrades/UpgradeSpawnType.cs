namespace Oskavel.Game.Features.SpecialTiles.HexUpgrades;

/// <summary>What brings an upgrade pickup: the passing of time, or of turns.</summary>
public enum UpgradeSpawnType
{
    Timer = 0,
    Turn = 1,
}
