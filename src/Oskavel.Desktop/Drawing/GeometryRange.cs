namespace Oskavel.Desktop.Drawing;

/// <summary>Where geometry lies in the pool.</summary>
internal readonly record struct GeometryRange(int FirstVertex, int VertexCount, int FirstIndex, int IndexCount);
