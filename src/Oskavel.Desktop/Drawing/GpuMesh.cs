namespace Oskavel.Desktop.Drawing;

/// <summary>A mesh in the pool.</summary>
internal sealed class GpuMesh(int number)
{
    /// <summary>Tells meshes apart when what is drawn is put in order.</summary>
    public int Number { get; } = number;

    public GeometryRange Range { get; set; }

    /// <summary>The mesh's version that lies there; 0 while none does.</summary>
    public int Version { get; set; }

    public int LastUsed { get; set; }
}
