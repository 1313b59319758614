/*
 * Turns the living particles into instances and bounds in world space for drawing. Both properties
 * go through Refresh, which rebuilds the two together and keeps them until a step or a clear marks
 * them stale, or the object moves while its particles live in its space.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

public sealed partial class ParticleSystem : IParticleDrawing
{
    private ParticleInstance[] _instances = [];
    private Bounds _bounds = Bounds.Empty;
    private int _placeVersion;
    private bool _isStale = true;

    ReadOnlySpan<ParticleInstance> IParticleDrawing.Particles
    {
        get
        {
            Refresh();
            return _instances.AsSpan(0, Count);
        }
    }

    Bounds IParticleDrawing.Bounds
    {
        get
        {
            Refresh();
            return _bounds;
        }
    }

    // Built on demand: late in the frame, when the object has its final position, and only with a window.
    private void Refresh()
    {
        if (!_isStale && (IsInWorldSpace || _placeVersion == Object.PlaceVersion))
            return;

        _isStale = false;
        _placeVersion = Object.PlaceVersion;
        // The new length is that of the particle array, which is at least Count, so this allocates
        // again only after that array has grown.
        if (_instances.Length < Count)
            _instances = new ParticleInstance[_particles.Length];

        Matrix4x4 toWorld = IsInWorldSpace ? Matrix4x4.Identity : Object.ToWorld;
        float scale = IsInWorldSpace ? 1 : Object.WorldScale.Y;
        float largest = 0;
        _bounds = Bounds.Empty;
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref _particles[i];
            float life = particle.Age / particle.Life;
            float size = particle.Size * scale * (SizeOverLife?.At(life) ?? 1);
            Color color = ColorOverLife == null ? particle.Color : particle.Color * ColorOverLife.At(life);
            Vector3 position = Vector3.Transform(particle.Position, toWorld);
            _instances[i] = new ParticleInstance
            {
                Position = position,
                Size = size,
                Rotation = particle.Rotation,
                Color = color.ToRgba(),
            };
            largest = Math.Max(largest, size);
            _bounds = _bounds.Include(position);
        }

        if (Count == 0)
            return;
        // Until here the bounds hold only the centres. They grow by the distance to the farthest
        // corner of the mesh's bounds, which covers any rotation: a largest size of 2 and a mesh
        // from -1 to 1 on each axis give 2 * 1.73 = 3.46.
        var reach = new Vector3(largest * (Mesh?.Bounds is { } mesh ? Vector3.Max(Vector3.Abs(mesh.Min), Vector3.Abs(mesh.Max)).Length() : 1));
        _bounds = new Bounds(_bounds.Min - reach, _bounds.Max + reach);
    }
}
