namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Tiles on the screen, without a count.</summary>
public sealed class TilesAddHexViewUIItem : HexViewItem;
