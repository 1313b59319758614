namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Brambles, with the turns until they spread.</summary>
public sealed class BoundBlockHexViewItem : CountedHexViewItem;
