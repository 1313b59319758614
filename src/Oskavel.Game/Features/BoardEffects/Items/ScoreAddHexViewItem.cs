/*
 * Shows an amount without a prefix, so 20 reads "20".
 */
namespace Oskavel.Game.Features.BoardEffects.Items;

public sealed class ScoreAddHexViewItem : CountedHexViewItem;
