using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Desktop.Drawing;

/// <summary>The renderer's cached state of one drawable, refreshed only when the drawable changes.</summary>
internal sealed class Item
{
    private int _meshVersion;

    public Drawable? Source { get; private set; }
    public Mesh Mesh { get; private set; } = null!;
    public GpuMesh Gpu { get; private set; } = null!;
    public Look[] Looks { get; private set; } = [];
    public Matrix4x4 ToWorld { get; private set; }
    public Vector3 Center { get; private set; }
    public Vector3 Reach { get; private set; }
    public int Layer { get; private set; }

    /// <summary>A hash of its shader value overrides: items with equal values can be drawn together.</summary>
    public int ValuesHash { get; private set; }

    /// <summary>Whether it was drawn into shadow maps when it last changed.</summary>
    public bool CastsShadow { get; private set; }

    public int ChangedAt { get; set; }
    public bool IsListed { get; set; }

    /// <summary>The still geometry that it is a part of, for each part of its mesh; null while it is drawn by itself.</summary>
    public Chunk[]? Chunks { get; set; }

    /// <summary>A mesh can change without notifying the drawables that show it.</summary>
    public bool HasNewMesh => Source != null && _meshVersion != Mesh.Version;

    /// <summary>A mesh without triangles may get some later.</summary>
    public bool IsVisible => Source != null && Mesh.Indices.Length > 0;

    public int PartCount => Math.Max(1, Mesh.Parts.Length);

    public void Follow(Drawable? source, MeshStore meshes, Looks looks)
    {
        Source = source is { IsDestroyed: false, Shape: not null } ? source : null;
        CastsShadow = Source is { CastsShadow: true };
        if (Source == null)
            return;

        Mesh = Source.Shape!;
        Gpu = meshes.Of(Mesh);
        ToWorld = Source.ToWorld;
        Layer = Source.Object.Layer;
        if (Looks.Length != PartCount)
            Looks = new Look[PartCount];
        IReadOnlyList<Material> materials = Source.Materials;
        for (int i = 0; i < Looks.Length; i++)
            Looks[i] = looks.Of(materials.Count == 0 ? null : materials[Math.Min(i, materials.Count - 1)]);

        var hash = new HashCode();
        foreach ((string name, Vector4 value) in Source.Values)
        {
            hash.Add(name);
            hash.Add(value);
        }

        ValuesHash = Source.Values.Length == 0 ? 0 : hash.ToHashCode();
        _meshVersion = Mesh.Version;
        Bounds bounds = Mesh.Bounds.Transform(ToWorld);
        Center = bounds.Center;
        Reach = bounds.Size / 2;
    }

    // Compared by hand: KeyValuePair is not IEquatable, so a generic comparison would box every pair.
    public bool HasSameValues(Item other)
    {
        ReadOnlySpan<KeyValuePair<string, Vector4>> own = Source!.Values, others = other.Source!.Values;
        if (own.Length != others.Length)
            return false;
        for (int i = 0; i < own.Length; i++)
        {
            if (own[i].Key != others[i].Key || own[i].Value != others[i].Value)
                return false;
        }

        return true;
    }

    public SubMesh Part(int part) => Mesh.Parts.Length > 0 ? Mesh.Parts[part] : new SubMesh(0, Mesh.Indices.Length);

    /// <summary>The interface canvas over which it is drawn, or null if it is not a descendant of one.</summary>
    public static ICanvasDrawing? CanvasOf(SceneObject thing)
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
        {
            if (at.Get<ICanvasDrawing>() is { StandsInWorld: false } canvas)
                return canvas;
        }

        return null;
    }
}
