using Newtonsoft.Json;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>The templates for a cell with a lock, for any other cell, and for the pending tile's scheme.</summary>
public abstract class CellViews
{
    [JsonIgnore]
    public ITemplate<HexView>? HexLockedViewPrefab { get; set; }

    [JsonIgnore]
    public ITemplate<HexView>? HexPinViewPrefab { get; set; }

    [JsonIgnore]
    public ITemplate<SchemeView>? PlacingViewPrefab { get; set; }
}
