namespace Oskavel.Desktop.Drawing;

/// <summary>A part of a thing on its way to the GPU; equal keys are drawn together.</summary>
internal readonly record struct Batch(ulong Key, Item Item, int Part) : IComparable<Batch>
{
    public int CompareTo(Batch other) => Key.CompareTo(other.Key);
}
