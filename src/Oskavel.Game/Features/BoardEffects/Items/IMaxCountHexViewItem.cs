namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Shows a count with its target and its value before the last change. Either is 0 for an effect that has none.</summary>
public interface IMaxCountHexViewItem
{
    void SetCountLabel(int amount, int max, int last);
}
