/*
 * Turns the movement of a creature's object into poses of its joints, frame by frame. OnEnable
 * gives each creature its own starting time and stand count, and the owner reports moving and
 * standing through MovingState. OnFrame then eases three weights for striding, feeding and
 * resting, and hands one wing or leg beat to Fly or Walk, depending on the gait's altitude. Both
 * compute poses afresh from the time and the weights, so no error adds up.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Creatures.Behaviours;

namespace Oskavel.Game.Art.Creatures;

/// <summary>
/// Poses the joints of a creature. Its legs go while its object moves. When it has stopped it feeds, and at every third stand it
/// rests. A flyer beats its wings while it is under way, and otherwise soars.
/// </summary>
/// <param name="figure">Carries all joints.</param>
internal sealed class CreatureAnimator(Gait gait, SceneObject figure, (Joints Joint, SceneObject Object)[] joints) : Component
{
    private const int StandsPerRest = 3;
    private const float SoaringDegreesPerSecond = 55;

    private Vector3 _lastPosition;
    private double _time;
    private int _stands;

    // From 0 to 1: how far it has passed into each pose.
    private float _striding, _feeding, _resting;

    public NavMeshLifeMovingStates MovingState
    {
        get;
        set
        {
            // Counts each time Moving is set, even if it was set already. The initializer below
            // writes the field directly and does not count.
            _stands += value == NavMeshLifeMovingStates.Moving ? 1 : 0;
            field = value;
        }
    } = NavMeshLifeMovingStates.Moving;

    /// <summary>A flyer goes in circles around its object.</summary>
    public bool Soars { get; set; }

    protected override void OnEnable()
    {
        // Creatures that appear together must not move in step.
        _stands = Runtime.Current.Static<Births>().Count++;
        (_time, _striding, _feeding, _resting) = (_stands % 100 * 1.37f, 0, 0, 0);
    }

    protected override void OnFrame()
    {
        float seconds = Runtime.Current.Clock.DeltaTime;
        if (seconds <= 0)
            return;

        _time += seconds;
        // Compares squares, so a step of about 0.00003 units already counts as movement. It
        // watches the object and not the figure, whose bobbing and circling must not count.
        bool isUnderWay = Vector3.DistanceSquared(Object.Position, _lastPosition) > 1e-9f;
        _lastPosition = Object.Position;
        bool rests = MovingState == NavMeshLifeMovingStates.Standing && _stands % StandsPerRest == 0;
        Approach(ref _striding, isUnderWay, 6 * seconds);
        Approach(ref _resting, rests && !isUnderWay, 3.5f * seconds);
        // The swing takes about 5.7 seconds and is above -0.25 for some 58 percent of it, so a
        // feeding creature lifts its head now and then.
        Approach(ref _feeding, !rests && !isUnderWay && Swing(1.1f) > -0.25f, 4 * seconds);

        float beat = Swing(MathF.Tau * gait.Beats);
        if (gait.Altitude > 0)
            Fly(beat);
        else
            Walk(beat);
    }

    /// <summary>
    /// Moves a share of the remaining way, so a change starts fast and ends softly. Without the
    /// limit of 1 a long frame would overshoot: at a rate of 6 that begins beyond a sixth of a
    /// second.
    /// </summary>
    private static void Approach(ref float weight, bool isOn, float step) => weight = float.Lerp(weight, isOn ? 1 : 0, MathF.Min(1, step));

    /// <param name="speed">In radians a second.</param>
    private float Swing(float speed) => (float)Math.Sin(speed * _time);

    private void Fly(float beat)
    {
        if (Soars)
        {
            // The remainder is taken while the number is still a double, so the angle stays exact
            // after a long time. One circle takes about 6.5 seconds.
            Quaternion heading = Rotations.AboutY((float)(SoaringDegreesPerSecond * _time % 360));
            figure.LocalPosition = Vector3.Transform(new Vector3(-gait.Circle, 0.2f * Swing(0.7f), 0), heading);
            figure.LocalRotation = heading * Rotations.Euler(0, 0, -16);
        }

        // Soaring wings stay between 6 and 12 degrees; at full stride they beat from -27 to 45.
        float lift = 9 + beat * float.Lerp(3, 36, _striding);
        foreach ((Joints joint, SceneObject part) in joints)
        {
            if (joint is Joints.LeftWing or Joints.RightWing)
                part.LocalEuler = new Vector3(0, 0, joint == Joints.RightWing ? lift : -lift);
        }
    }

    private void Walk(float beat)
    {
        float bob = gait.IsOnWater ? 0.015f * Swing(2.3f) : 0.03f * MathF.Abs(beat) * _striding;
        figure.LocalPosition = new Vector3(0, bob - gait.Crouch * _resting, 0);
        figure.LocalEuler = new Vector3(gait.BodyDip * _feeding, 0, 2.5f * beat * _striding);

        // The two leg groups swing against each other, by up to 26 degrees, but fold the same way
        // at rest. A gait without a crouch keeps its legs straight, as its body does not sink.
        float swing = 26 * beat * _striding, fold = gait.Crouch > 0 ? -84 * _resting : 0;
        float dip = _feeding * (gait.HeadDip + 4 * Swing(9)) + 4 * beat * _striding;
        float glance = 24 * Swing(0.9f) * (1 - _striding) * (1 - _feeding);
        foreach ((Joints joint, SceneObject part) in joints)
        {
            part.LocalEuler = joint switch
            {
                Joints.Head => new Vector3(dip, float.Lerp(glance, gait.RestingHeadTurn, _resting), 0),
                Joints.Tail => new Vector3(0, 22 * Swing(3.1f), 0),
                Joints.Leg => new Vector3(fold + swing, 0, 0),
                Joints.OtherLeg => new Vector3(fold - swing, 0, 0),
                _ => Vector3.Zero,
            };
        }
    }

    private sealed class Births
    {
        /// <summary>
        /// Goes up at each enabling, also when the same creature is enabled again, so it is no
        /// count of living creatures.
        /// </summary>
        public int Count;
    }
}
