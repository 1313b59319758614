using System.Runtime.InteropServices;
using Oskavel.Engine.Graphics;

namespace Oskavel.Desktop.Drawing;

/// <summary>The field offsets of a particle, cached because looking them up in each frame would allocate.</summary>
internal static class ParticleLayout
{
    public static readonly nint Position = Marshal.OffsetOf<ParticleInstance>(nameof(ParticleInstance.Position));
    public static readonly nint Size = Marshal.OffsetOf<ParticleInstance>(nameof(ParticleInstance.Size));
    public static readonly nint Rotation = Marshal.OffsetOf<ParticleInstance>(nameof(ParticleInstance.Rotation));
    public static readonly nint Color = Marshal.OffsetOf<ParticleInstance>(nameof(ParticleInstance.Color));
}
