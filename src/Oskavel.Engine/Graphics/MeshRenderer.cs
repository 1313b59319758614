namespace Oskavel.Engine.Graphics;

/// <summary>Shows a mesh. The mesh may be shared by many.</summary>
public sealed class MeshRenderer : Drawable
{
    private Mesh? _mesh;

    public Mesh? Mesh
    {
        get => _mesh;
        set => Change(ref _mesh, value);
    }

    public override Mesh? Shape => _mesh;
}
