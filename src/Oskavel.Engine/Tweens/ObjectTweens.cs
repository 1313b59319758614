using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tweens;

/// <summary>Tweens of an object's position, rotation and scale.</summary>
public static class ObjectTweens
{
    public static Tween MoveTo(this SceneObject thing, Vector3 position, float duration) =>
        Tween.Of(thing, static t => t.Position, static (t, position) => t.Position = position, position, duration);

    public static Tween LocalMoveTo(this SceneObject thing, Vector3 position, float duration) =>
        Tween.Of(thing, static t => t.LocalPosition, static (t, position) => t.LocalPosition = position, position, duration);

    /// <summary>Tweens only the world height, so that other code can set x and z.</summary>
    public static Tween MoveHeightTo(this SceneObject thing, float height, float duration) => Tween.Of(
        thing, static t => t.Position.Y, static (t, y) => t.Position = t.Position with { Y = y }, height, duration);

    public static Tween LocalMoveHeightTo(this SceneObject thing, float height, float duration) => Tween.Of(
        thing, static t => t.LocalPosition.Y, static (t, y) => t.LocalPosition = t.LocalPosition with { Y = y }, height, duration);

    /// <summary>Moves there in jumps, each that high.</summary>
    public static Tween JumpTo(this SceneObject thing, Vector3 position, float height, int jumps, float duration) => Tween.Of(
        thing, static t => t.Position, static (t, position) => t.Position = position, position, duration, Jumping(height, jumps));

    public static Tween LocalJumpTo(this SceneObject thing, Vector3 position, float height, int jumps, float duration) => Tween.Of(
        thing, static t => t.LocalPosition, static (t, position) => t.LocalPosition = position, position, duration, Jumping(height, jumps));

    /// <summary>Turns the shorter way.</summary>
    public static Tween LocalRotateTo(this SceneObject thing, Quaternion rotation, float duration) =>
        Tween.Of(thing, static t => t.LocalRotation, static (t, rotation) => t.LocalRotation = rotation, rotation, duration);

    /// <summary>Turns about its own axes by that many degrees, also more than once round.</summary>
    public static Tween TurnBy(this SceneObject thing, Vector3 degrees, float duration) =>
        Turn(thing, duration, way => Rotations.Euler(degrees * way));

    public static Tween ScaleTo(this SceneObject thing, Vector3 scale, float duration) =>
        Tween.Of(thing, static t => t.LocalScale, static (t, scale) => t.LocalScale = scale, scale, duration);

    public static Tween ScaleTo(this SceneObject thing, float scale, float duration) =>
        thing.ScaleTo(new Vector3(scale), duration);

    /// <param name="strength">How much is added to the scale of each axis at most.</param>
    /// <param name="vibrato">Swings in a second.</param>
    /// <param name="randomness">Degrees, up to 90; at 0 all axes swing together.</param>
    public static Tween ShakeScale(
        this SceneObject thing, float duration, Vector3 strength, int vibrato = 10, float randomness = 90) =>
        Swing(thing, Wobble.Shake(strength, duration, vibrato, randomness), duration);

    public static Tween ShakeScale(
        this SceneObject thing, float duration, float strength, int vibrato = 10, float randomness = 90) =>
        thing.ShakeScale(duration, new Vector3(strength), vibrato, randomness);

    /// <param name="strength">Degrees about each axis at most.</param>
    /// <param name="vibrato">Swings in a second.</param>
    /// <param name="randomness">Degrees, up to 90; at 0 all axes swing together.</param>
    public static Tween ShakeRotation(
        this SceneObject thing, float duration, Vector3 strength, int vibrato = 10, float randomness = 90)
    {
        var wobble = Wobble.Shake(strength, duration, vibrato, randomness);
        return Turn(thing, duration, way => Rotations.Euler(wobble.At(way))).Ease(Ease.Linear);
    }

    /// <summary>Pushes the scale by an amount, from which it springs back.</summary>
    /// <param name="vibrato">Swings in a second.</param>
    /// <param name="elasticity">How far it springs to the other side, from 0 (not at all) to 1 (as far).</param>
    public static Tween PunchScale(
        this SceneObject thing, Vector3 push, float duration, int vibrato = 10, float elasticity = 1) =>
        Swing(thing, Wobble.Punch(push, duration, vibrato, elasticity), duration);

    private static Tween Swing(SceneObject thing, Wobble wobble, float duration) => Tween.Of(
        thing, static t => t.LocalScale, static (t, scale) => t.LocalScale = scale, default, duration,
        (from, _, way) => from + wobble.At(way)).Ease(Ease.Linear);

    private static Tween Turn(SceneObject thing, float duration, Func<float, Quaternion> turned) => Tween.Of(
        thing, static t => t.LocalRotation, static (t, rotation) => t.LocalRotation = rotation, default, duration,
        (from, _, way) => from * turned(way));

    private static Blend<Vector3> Jumping(float height, int jumps) => (from, to, way) =>
    {
        float part = way * jumps % 1;
        return from * (1 - way) + to * way + new Vector3(0, 4 * height * part * (1 - part), 0);
    };
}
