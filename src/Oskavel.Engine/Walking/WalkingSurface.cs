using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Walking;

/// <summary>
/// Ground for one kind of walker, made of the meshes that are shown on some layers. <see cref="Build"/> is synchronous; an
/// <see cref="Update"/> completes two frames later, and until then the old ground is used.
/// </summary>
public sealed class WalkingSurface : Component
{
    private Task<WalkMesh>? _update;
    private int _updateDueFrame;

    /// <summary>The number of the walkers that it is made for; see <see cref="WalkingSurfaces.Define"/>.</summary>
    public int Kind { get; set; }

    public ulong Layers { get; set; } = Scenes.Layers.All;

    /// <summary>Only meshes on this object and below it; null takes the whole scene.</summary>
    public SceneObject? Below { get; set; }

    /// <summary>
    /// Gives the ground in place of the meshes: three world corners a face, clockwise from above. A worker enumerates the result.
    /// </summary>
    public Func<IEnumerable<Vector3>>? Source { get; set; }

    /// <summary>Smaller islands are left out.</summary>
    public float MinArea { get; set; }

    /// <summary>Around the meshes that it was last made of, counted from its object's place.</summary>
    public Bounds SourceBounds { get; private set; } = Bounds.Empty;

    internal WalkMesh? Mesh { get; private set; }

    public bool IsUpdating => _update != null;

    public void Build()
    {
        _update = null;
        Use(WalkMeshBuilder.Build([.. Source?.Invoke() ?? Collect()], WalkingSurfaces.Current.Kinds[Kind], MinArea));
    }

    /// <summary>Takes the meshes as they are now. A worker makes the ground of them; a later update replaces this one.</summary>
    public void Update()
    {
        IEnumerable<Vector3> triangles = Source?.Invoke() ?? Collect();
        WalkerKind kind = WalkingSurfaces.Current.Kinds[Kind];
        float minArea = MinArea;
        _update = Task.Run(() => WalkMeshBuilder.Build([.. triangles], kind, minArea));
        _updateDueFrame = Runtime.Current.Clock.Frame + 2;
    }

    /// <summary>Takes the ground away.</summary>
    public void Clear()
    {
        _update = null;
        Use(null);
    }

    /// <summary>The frame is fixed, so that a game plays alike on every machine; by then the worker has long finished.</summary>
    internal void FinishUpdate()
    {
        if (_update == null || Runtime.Current.Clock.Frame < _updateDueFrame)
            return;

        Task<WalkMesh> update = _update;
        _update = null;
        Use(update.GetAwaiter().GetResult());
    }

    protected override void OnEnable() => WalkingSurfaces.Current.Add(this);

    protected override void OnDisable() => WalkingSurfaces.Current.Remove(this);

    private void Use(WalkMesh? mesh)
    {
        Mesh = mesh;
        WalkingSurfaces.Current.Changed(Kind);
    }

    private List<Vector3> Collect()
    {
        List<Vector3> triangles = [];
        Bounds bounds = Bounds.Empty;
        foreach (Drawable? drawable in DrawList.Current.Drawables)
        {
            if (drawable is not MeshRenderer { IsDestroyed: false, Mesh: { } mesh } || !Layers.Has(drawable.Object.Layer) || !IsBelow(drawable.Object))
                continue;

            Matrix4x4 toWorld = drawable.ToWorld;
            bounds = bounds.Include(mesh.Bounds.Transform(toWorld));
            foreach (int index in mesh.Indices)
                triangles.Add(Vector3.Transform(mesh.Positions[index], toWorld));
        }

        SourceBounds = bounds.IsEmpty ? bounds : new Bounds(bounds.Min - Object.Position, bounds.Max - Object.Position);
        return triangles;
    }

    private bool IsBelow(SceneObject thing)
    {
        SceneObject? at = thing;
        while (at != null && at != Below)
            at = at.Parent;
        return at == Below;
    }
}
