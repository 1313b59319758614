using Oskavel.Game.Core;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.Supplies;

public sealed class SuppliesManagerConfig : ManagerConfigBase
{
    /// <summary>Seconds until the supplies under an activated mystic hex are paid.</summary>
    public float SuppliesMysticCollectDelay { get; set; } = 1.5f;

    /// <summary>Seconds until the supplies of a tile that has woken are paid.</summary>
    public float SuppliesDisabledCollectDelay { get; set; } = 1;

    public bool ShowCountOnTilesSupplies { get => Remote?.game_supplies_show_count_tiles.IsOn() ?? field; set; } = true;

    public SoundPlacements CoinsCollected { get; set; } = SoundPlacements.SUPPLIS_COINS_COLLECT;
    public SoundPlacements TilesCollected { get; set; } = SoundPlacements.SUPPLIS_TILES_COLLECT;
}
