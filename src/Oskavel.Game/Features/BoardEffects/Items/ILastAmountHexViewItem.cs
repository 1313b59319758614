namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Shows a count and how it has just changed.</summary>
public interface ILastAmountHexViewItem
{
    void SetCountLabel(int amount, int max, int last);
}
