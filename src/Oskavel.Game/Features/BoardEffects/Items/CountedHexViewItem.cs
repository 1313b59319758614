namespace Oskavel.Game.Features.BoardEffects.Items;

/// <summary>An item that shows its effect's amount.</summary>
public abstract class CountedHexViewItem : HexViewItem, ICountableHexViewItem
{
    /// <summary>Writes a text to the item's label, which is a label on the screen or a plate on the board. Null for no label.</summary>
    public Action<string>? AmountLabel { get; init; }

    protected virtual string Prefix => "";

    public void SetCountLabel(int amount) => AmountLabel?.Invoke($"{Prefix}{amount}");
}
