/*
 * Lets a caller give an item one number to show.
 */
namespace Oskavel.Game.Features.BoardEffects.Items;

public interface ICountableHexViewItem
{
    void SetCountLabel(int amount);
}
