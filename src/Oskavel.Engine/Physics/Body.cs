using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Physics;

/// <summary>
/// Flies when it is given a velocity, falls, bounces off the floor and comes to rest. Its path is the same at every frame rate.
/// </summary>
public sealed class Body : Component
{
    private const float Gravity = 9.81f;

    /// <summary>Slower than that it no longer leaves the floor.</summary>
    private const float LeastBounce = 0.5f;

    private Vector3 _velocity;

    /// <summary>World units per second; takes effect at once.</summary>
    public Vector3 Velocity
    {
        get => _velocity;
        set
        {
            _velocity = value;
            IsResting = false;
        }
    }

    /// <summary>The axis about which it spins, as long as its radians a second. The floor brakes it.</summary>
    public Vector3 AngularVelocity { get; set; }

    /// <summary>The height in the world at which its object lies on the floor.</summary>
    public float Floor { get; set; }

    /// <summary>The part of its speed that it keeps in a bounce.</summary>
    public float Bounciness { get; set; } = 0.5f;

    /// <summary>World units a second that it loses each second while it slides.</summary>
    public float Friction { get; set; } = 6f;

    public bool IsResting { get; private set; }

    /// <summary>Adds an impulse and an angular impulse. Every body has the mass 1 and the inertia 1.</summary>
    public void Push(Vector3 impulse, Vector3 torque = default)
    {
        Velocity += impulse;
        AngularVelocity += torque;
    }

    protected override void OnEnable() => Runtime.Current.Bodies.Add(this);

    protected override void OnDisable() => Runtime.Current.Bodies.Remove(this);

    internal void Step(float seconds)
    {
        if (IsResting || seconds <= 0)
            return;

        if (AngularVelocity.Length() is > 0 and float spin)
            Object.Rotation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(AngularVelocity / spin, spin * seconds) * Object.Rotation);

        Vector3 place = Object.Position;
        while (seconds > 0 && !IsResting)
        {
            bool isOnFloor = place.Y <= Floor && _velocity.Y is <= LeastBounce and >= -LeastBounce;
            if (isOnFloor)
            {
                Slide(ref place, seconds);
                break;
            }

            float flight = Math.Min(seconds, TimeToFloor(place.Y));
            place += _velocity * flight - new Vector3(0, Gravity / 2 * flight * flight, 0);
            _velocity.Y -= Gravity * flight;
            seconds -= flight;
            if (seconds <= 0)
                break;

            place.Y = Floor;
            _velocity = new Vector3(_velocity.X, -_velocity.Y, _velocity.Z) * Bounciness;
            AngularVelocity *= Bounciness;
        }

        Object.Position = place;
    }

    /// <summary>Solves the fall's parabola for the floor. What is below it already meets it at once when it falls.</summary>
    private float TimeToFloor(float height)
    {
        float above = height - Floor;
        if (above <= 0 && _velocity.Y <= 0)
            return 0;
        return (_velocity.Y + MathF.Sqrt(Math.Max(0, _velocity.Y * _velocity.Y + 2 * Gravity * above))) / Gravity;
    }

    private void Slide(ref Vector3 place, float seconds)
    {
        place.Y = Floor;
        _velocity.Y = 0;
        float speed = _velocity.Length();
        float time = speed > 0 ? Math.Min(seconds, speed / Friction) : 0;
        if (speed > 0)
        {
            Vector3 way = _velocity / speed;
            place += way * (speed * time - Friction / 2 * time * time);
            _velocity = way * Math.Max(0, speed - Friction * time);
        }

        if (time < seconds)
        {
            _velocity = AngularVelocity = Vector3.Zero;
            IsResting = true;
        }
    }
}
