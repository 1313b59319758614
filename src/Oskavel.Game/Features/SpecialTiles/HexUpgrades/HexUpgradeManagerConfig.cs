using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Features.SpecialTiles.HexUpgrades;

/// <summary>When upgrade pickups come, where they lie, and what they pay.</summary>
public sealed class HexUpgradeManagerConfig : ToggleManagerConfigBase
{
    public UpgradeSpawnType SpawnType { get; set; } = UpgradeSpawnType.Timer;

    /// <summary>The seconds between two pickups, in <see cref="UpgradeSpawnType.Timer"/> mode.</summary>
    public float PickUpSpawnInterval { get; set; } = 30;

    /// <summary>In <see cref="UpgradeSpawnType.Turn"/> mode one comes in each turn that is a multiple of this; never with 0.</summary>
    public int PickUpSpawnTurnsInterval { get; set; } = 5;

    /// <summary>The first turn that can bring one. A timer brings one only after this turn.</summary>
    public int StartSpawnTurn { get; set; } = 5;

    /// <summary>Whether a pickup that is not collected leaves again.</summary>
    public bool AutoHidePickUp { get; set; }

    /// <summary>How often a tile with each cover is preferred.</summary>
    public List<CoverTypeIntWeighted> CoversUpgradePrioritet { get; set; } = [];

    /// <summary>In stars.</summary>
    public int RewardAmount { get; set; } = 2;

    /// <summary>Draws the preferred cover; <see cref="CoverTypes.None"/> when the list is empty.</summary>
    public CoverTypes GetCoverTypeToUpgrade() => CoversUpgradePrioritet.RandomElementByIntWeight()?.CoverType ?? CoverTypes.None;
}
