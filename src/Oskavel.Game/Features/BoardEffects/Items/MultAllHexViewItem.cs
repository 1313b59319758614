/*
 * Shows an amount as a multiplier, so 3 reads "x3".
 */
namespace Oskavel.Game.Features.BoardEffects.Items;

public sealed class MultAllHexViewItem : CountedHexViewItem
{
    protected override string Prefix => "x";
}
