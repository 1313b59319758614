namespace Oskavel.Desktop.Drawing;

/// <summary>A mesh in the pool.</summary>
internal sealed class GpuMesh(int number)
{
    /// <summary>Identifies the mesh in the sort key of a batch.</summary>
    public int Number { get; } = number;

    public GeometryRange Range { get; set; }

    /// <summary>The uploaded version of the mesh; 0 before the first upload.</summary>
    public int Version { get; set; }

    public int LastUsed { get; set; }
}
