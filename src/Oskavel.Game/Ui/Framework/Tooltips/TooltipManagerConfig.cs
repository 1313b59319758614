using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework.Tooltips;

public sealed class TooltipManagerConfig : ToggleManagerConfigBase
{
    /// <summary>The seconds after which a tooltip with a text from a button or from the board hides by itself.</summary>
    public float AutoHideDelay { get; set; } = 1.4f;

    public TooltipTypeInfo[] Types { get; set; } = [];

    [JsonIgnore]
    public ITemplate<Tooltip> TooltipPrefab { get; set; } = TooltipLooks.Template("Tooltip");

    [JsonIgnore]
    public ITemplate<Tooltip> WorldUITooltipPrefab { get; set; } =
        TooltipLooks.Template("Board tooltip", new TooltipSettings { PreferredWidth = 360, FixedState = TooltipState.Top });

    /// <summary>Logs an error and returns an empty text for a type without an entry.</summary>
    public string GetTextKey(TooltipType tooltipType) =>
        Find(tooltipType)?.TextKey ?? Missing($"Text key for tooltip type \"{tooltipType}\" was not found.");

    /// <inheritdoc cref="GetTextKey"/>
    public string GetTileHandTextKey(TooltipType tooltipType) =>
        Find(tooltipType)?.TileHandTextKey ?? Missing($"Tile hand text key for tooltip type \"{tooltipType}\" was not found.");

    public Vector2 GetWorldOffset(TooltipType tooltipType) =>
        Find(tooltipType) is { } info ? new Vector2(info.OffsetRight, info.OffsetUp) : Vector2.Zero;

    private static string Missing(string message)
    {
        Log.Error(message);
        return "";
    }

    private TooltipTypeInfo? Find(TooltipType tooltipType) => Array.Find(Types, info => info.TooltipType == tooltipType);

    public sealed class TooltipTypeInfo
    {
        public TooltipType TooltipType { get; set; }

        /// <summary>The code of the text on the board.</summary>
        public string TextKey { get; set; } = "";

        /// <summary>The code of the text on a tile in the hand; empty for what is never there.</summary>
        public string TileHandTextKey { get; set; } = "";

        /// <summary>Where the arrow points, in world units from the middle of the place.</summary>
        public float OffsetRight { get; set; }
        public float OffsetUp { get; set; }
    }
}
