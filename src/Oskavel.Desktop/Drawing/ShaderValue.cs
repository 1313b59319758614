using System.Numerics;
using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>A value that a shader takes from materials, with what holds where none sets it.</summary>
internal readonly record struct ShaderValue(string Name, int Location, UniformType Type, Vector4 Default);
