namespace Oskavel.Engine.Ui.Layout;

/// <summary>Children side by side, from left to right.</summary>
public sealed class RowLayout : LineLayout
{
    private protected override int Axis => 0;
}
