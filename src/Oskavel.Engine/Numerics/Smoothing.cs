using System.Numerics;

namespace Oskavel.Engine.Numerics;

/// <summary>
/// Moves a value towards a target like a critically damped spring, alike at every frame rate. The caller keeps the
/// velocity between frames. The smooth time is about what a standing value needs to arrive; 0 arrives at once.
/// </summary>
public static class Smoothing
{
    public static float Step(float current, float target, ref float velocity, float smoothTime, float deltaTime)
    {
        var speed = new Vector3(velocity, 0, 0);
        float value = Step(new Vector3(current, 0, 0), new Vector3(target, 0, 0), ref speed, smoothTime, deltaTime).X;
        velocity = speed.X;
        return value;
    }

    public static Vector2 Step(Vector2 current, Vector2 target, ref Vector2 velocity, float smoothTime, float deltaTime)
    {
        var speed = new Vector3(velocity, 0);
        Vector3 value = Step(new Vector3(current, 0), new Vector3(target, 0), ref speed, smoothTime, deltaTime);
        velocity = new Vector2(speed.X, speed.Y);
        return new Vector2(value.X, value.Y);
    }

    public static Vector3 Step(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float deltaTime)
    {
        if (smoothTime <= 0)
        {
            velocity = Vector3.Zero;
            return target;
        }

        float stiffness = 2 / smoothTime;
        float fading = MathF.Exp(-stiffness * deltaTime);
        Vector3 away = current - target;
        Vector3 push = (velocity + stiffness * away) * deltaTime;
        Vector3 value = target + (away + push) * fading;
        velocity = (velocity - stiffness * push) * fading;

        // A value that approaches too fast stops at the target instead of overshooting.
        if (Vector3.Dot(away, value - target) >= 0)
            return value;
        velocity = Vector3.Zero;
        return target;
    }

    /// <summary>In degrees, the shorter way round.</summary>
    public static float StepAngle(float current, float target, ref float velocity, float smoothTime, float deltaTime) =>
        Step(current, current + Rotations.DeltaAngle(current, target), ref velocity, smoothTime, deltaTime);
}
