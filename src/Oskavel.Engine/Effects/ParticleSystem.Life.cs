/*
 * Advances the simulation: Step ages and moves the living particles, then Emit works out which
 * births fall into the frame and hands each to Bear with the age it has by the frame's end. The
 * living ones fill the first Count places of the array, and removal and birth both keep it so.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Effects;

public sealed partial class ParticleSystem
{
    private Particle[] _particles = new Particle[16];
    private float _round;
    private float _due;
    private Vector3? _lastPosition;
    private RandomSource? _random;

    internal void Step(float seconds)
    {
        if (seconds <= 0 || !IsPlaying)
            return;

        // Ageing comes before emission, because Bear already moves a newborn by its own age; the
        // other way round it would move twice in its first frame.
        Age(seconds);
        if (IsEmitting)
            Emit(seconds);
        // Kept until the next step, where births in world space are spread along the way from
        // here.
        _lastPosition = Object.Position;
        _isStale = true;
    }

    private void Age(float seconds)
    {
        Vector3 fall = Fall();
        int living = 0;
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref _particles[i];
            if (particle.Age + seconds >= particle.Life)
                continue;

            Move(ref particle, seconds, fall);
            // Particles keep their order, so that their drawing order doesn't flicker.
            if (living != i)
                _particles[living] = particle;
            living++;
        }

        Count = living;
    }

    private Vector3 Fall()
    {
        var fall = new Vector3(0, -Gravity, 0);
        // Particles in the object's space turn with it, so the fall is turned back to point down
        // in the world.
        return IsInWorldSpace || Gravity == 0 ? fall : Vector3.Transform(fall, Quaternion.Inverse(Object.Rotation));
    }

    private void Move(ref Particle particle, float seconds, Vector3 fall)
    {
        particle.Age += seconds;
        // The exponential can't reverse the velocity however long the frame is: a drag of 2 over
        // one second leaves 13.5 percent.
        particle.Velocity = (particle.Velocity + fall * seconds) * MathF.Exp(-Drag * seconds);
        particle.Position += particle.Velocity * ((SpeedOverLife?.At(particle.Age / particle.Life) ?? 1) * seconds);
        particle.Rotation += particle.Spin * seconds;
    }

    private void Emit(float seconds)
    {
        float left = seconds;
        while (IsEmitting && left > 0)
        {
            // A frame may span several rounds, and each pass handles the part up to the end of
            // one. The minimum of 0.01 lets a Duration of 0 still use up time, so that the loop
            // ends.
            float end = Math.Min(_round + left, Math.Max(Duration, 0.01f));
            foreach (Burst burst in Bursts)
            {
                // A round includes its start time and excludes its end time.
                if (burst.Time < _round || burst.Time >= end)
                    continue;
                for (int i = 0; i < burst.Count; i++)
                    Bear(left - (burst.Time - _round), seconds);
            }

            // Spread the births of one frame over its duration, each particle with the matching age.
            float span = end - _round;
            float due = _due + Rate * span;
            // With 0.5 due, a rate of 10 and a span of 0.1, due becomes 1.5: one particle is born
            // halfway, at age 0.05, and 0.5 is carried over.
            for (float number = 1; number <= due; number++)
                Bear(left - span * Math.Clamp((number - _due) / (due - _due), 0, 1), seconds);
            _due = due - MathF.Floor(due);

            left -= span;
            _round = end;
            if (_round < Duration)
                break;
            _round = 0;
            IsEmitting = Loops;
        }
    }

    private void Bear(float age, float frame)
    {
        // In a long frame a particle may be born and die before the frame ends; such a one is
        // never stored.
        float life = LifeTime.Draw(Random);
        if (Count >= MaxParticles || age >= life)
            return;
        if (Count == _particles.Length)
            Array.Resize(ref _particles, Count * 2);

        (Vector3 position, Vector3 direction) = Emission.Draw(Random);
        var particle = new Particle
        {
            Position = position,
            Velocity = direction * Speed.Draw(Random),
            Life = life,
            Size = Size.Draw(Random),
            Rotation = Rotation.Draw(Random),
            Spin = Spin.Draw(Random),
            Color = Colors.Length == 1 ? Colors[0] : Colors[Random.Range(0, Colors.Length)],
        };
        if (IsInWorldSpace)
            EnterWorld(ref particle, age / frame);

        Move(ref particle, Math.Max(0, age), Fall());
        _particles[Count++] = particle;
    }

    /// <param name="part">The fraction of the object's movement in this frame that came after the birth.</param>
    private void EnterWorld(ref Particle particle, float part)
    {
        float scale = Object.WorldScale.Y;
        Vector3 now = Object.Position, before = _lastPosition ?? now;
        // Moves the birth back to where the object was then. If it went from 0 to 10 and half the
        // frame came after the birth, the shift is -5. In the first step after Play there is no
        // earlier position and no shift.
        particle.Position = Object.ToWorldPoint(particle.Position) + (before - now) * part;
        particle.Velocity = Vector3.Transform(particle.Velocity, Object.Rotation) * scale;
        particle.Size *= scale;
    }
}
