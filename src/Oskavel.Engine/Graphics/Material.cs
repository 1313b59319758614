using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>How a surface is drawn: a shader from content/shaders by name, and its values. Shared unless copied.</summary>
public sealed class Material(string shader, string name = "")
{
    private readonly Dictionary<string, Vector4> _values = new() { ["_Color"] = Vector4.One };

    public string Name { get; } = name.Length > 0 ? name : shader;
    public string Shader { get; set; } = shader;
    public Texture? Texture { get; set; }

    /// <summary>Among transparent surfaces, those of a lower order are drawn first, whatever their distance.</summary>
    public int Order { get; init; }

    /// <summary>The value "_Color": what the surface's own colours are multiplied with.</summary>
    public Color Color
    {
        get => GetColor("_Color");
        set => Set("_Color", value);
    }

    /// <summary>The shader's values by name, such as "_Dissolve". Those that are not set are the shader's own.</summary>
    public IReadOnlyDictionary<string, Vector4> Values => _values;

    /// <summary>A list of nothing but this. All surfaces that it covers share it.</summary>
    internal Material[] Alone => field ??= [this];

    /// <summary>Incremented whenever a value is set.</summary>
    public int Version { get; private set; }

    public void Set(string name, Vector4 value)
    {
        if (_values.TryGetValue(name, out Vector4 old) && old == value)
            return;
        _values[name] = value;
        Version++;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public void Set(string name, Color color) => Set(name, new Vector4(color.R, color.G, color.B, color.A));
    public float GetFloat(string name) => _values.GetValueOrDefault(name).X;

    public Color GetColor(string name)
    {
        Vector4 value = _values.GetValueOrDefault(name);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Material Copy()
    {
        var copy = new Material(Shader, Name) { Texture = Texture, Order = Order };
        foreach ((string key, Vector4 value) in _values)
            copy._values[key] = value;
        return copy;
    }
}
