namespace Oskavel.Desktop.Drawing;

/// <summary>One mesh part queued for drawing; equal keys are drawn together.</summary>
internal readonly record struct Batch(ulong Key, Item Item, int Part) : IComparable<Batch>
{
    public int CompareTo(Batch other) => Key.CompareTo(other.Key);
}
