using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <summary>
/// Explains places of the board when they are tapped. A grid layer only has to implement it; anything else is also given to
/// <see cref="TooltipManager.AddSource"/>.
/// </summary>
public interface ITooltipSource
{
    bool CanShowTooltipOnGridInteraction(HexCoord gridPos);

    TooltipType GetTooltipType(HexCoord gridPos);

    /// <summary>The localised text; <see cref="TooltipManagerConfig.GetTextKey"/> gives the code for a type.</summary>
    string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos);
}
