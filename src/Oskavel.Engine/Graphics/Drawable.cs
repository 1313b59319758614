using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// Something with a surface that cameras show at the place of its object. It notifies the renderer when anything about it
/// changes, so that static objects cost nothing.
/// </summary>
public abstract class Drawable : Component
{
    private Material[] _materials = [];
    private KeyValuePair<string, Vector4>[] _values = [];
    private DrawList? _list;
    private bool _castsShadow = true;
    private bool _receivesShadow = true;

    /// <summary>The mesh to draw; null draws nothing.</summary>
    public abstract Mesh? Shape { get; }

    /// <summary>From the shape's space to the world.</summary>
    public virtual Matrix4x4 ToWorld => Object.ToWorld;

    /// <summary>One for each part of the mesh; the last one also draws the parts that have none of their own.</summary>
    public IReadOnlyList<Material> Materials
    {
        get => _materials;
        set
        {
            _materials = [.. value];
            Changed();
        }
    }

    public Material? Material
    {
        get => _materials.Length > 0 ? _materials[0] : null;
        set
        {
            _materials = value?.Alone ?? [];
            Changed();
        }
    }

    public bool CastsShadow
    {
        get => _castsShadow;
        set => Change(ref _castsShadow, value);
    }

    public bool ReceivesShadow
    {
        get => _receivesShadow;
        set => Change(ref _receivesShadow, value);
    }

    /// <summary>The renderer may copy it into merged geometry while it stands still. False saves memory where a large mesh is shown many times.</summary>
    public bool CanBeMerged { get; init; } = true;

    /// <summary>It moves in every frame but stays where it is, as a wheel does. A slow machine does not draw shadows again for that.</summary>
    public bool MovesInPlace { get; init; }

    /// <summary>Shader values that override those of its materials.</summary>
    public ReadOnlySpan<KeyValuePair<string, Vector4>> Values => _values;

    public void SetValue(string name, Vector4 value)
    {
        int index = 0;
        while (index < _values.Length && _values[index].Key != name)
            index++;
        if (index == _values.Length)
            Array.Resize(ref _values, index + 1);
        else if (_values[index].Value == value)
            return;

        _values[index] = new KeyValuePair<string, Vector4>(name, value);
        Changed();
    }

    public void SetValue(string name, float value) => SetValue(name, new Vector4(value, 0, 0, 0));
    public void SetValue(string name, Color color) => SetValue(name, new Vector4(color.R, color.G, color.B, color.A));

    /// <summary>Removes all overrides of shader values.</summary>
    public void ClearValues()
    {
        if (_values.Length == 0)
            return;
        _values = [];
        Changed();
    }

    /// <summary>Its place in <see cref="DrawList.Drawables"/> while it is on.</summary>
    internal int Slot { get; set; } = -1;

    internal void Changed()
    {
        if (Slot >= 0)
            _list!.Mark(Slot);
    }

    protected override void OnEnable()
    {
        Object.IsDrawn = true;
        _list = DrawList.Current;
        _list.Add(this);
    }

    protected override void OnDisable() => _list!.Remove(this);

    private protected void Change<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
            Changed();
    }
}
