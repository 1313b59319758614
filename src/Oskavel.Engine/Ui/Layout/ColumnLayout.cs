namespace Oskavel.Engine.Ui.Layout;

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout : LineLayout
{
    private protected override int Axis => 1;
}
