namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>Shows a count that has a target, such as the keys of a lock.</summary>
public interface IMaxCountHexViewItem
{
    void SetCountLabel(int amount, int max, int last);
}
