using System.Runtime.CompilerServices;
using Oskavel.Engine.Graphics;

namespace Oskavel.Desktop.Drawing;

/// <summary>The looks of all materials that are or were shown; they are collected with their materials.</summary>
internal sealed class Looks(ShaderLibrary shaders)
{
    private readonly ConditionalWeakTable<Material, Look> _looks = [];
    private readonly Material _plain = new(Look.PlainShader);
    private int _nextNumber;

    /// <summary>A null material gets the default look.</summary>
    public Look Of(Material? material)
    {
        material ??= _plain;
        if (!_looks.TryGetValue(material, out Look? look))
            _looks.Add(material, look = new Look(shaders, material, _nextNumber++));
        look.Refresh();
        return look;
    }
}
