using System.Numerics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>A uniform that a shader takes from materials, with its default value.</summary>
internal readonly record struct ShaderValue(string Name, int Location, UniformType Type, Vector4 Default);
