/*
 * Checks how a camera rig follows and looks at a point, and how its shake behaves. The first test
 * moves one point through several stages, and each stage starts from the position the last one
 * left, so its steps cannot be reordered. The second samples the rig's position over 120 frames
 * and judges the whole path.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tests.Graphics;

public sealed class CameraRigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Moves late, as the points do that follow the game's focus.</summary>
    private sealed class LateRunner : Component
    {
        /// <summary>
        /// The rig has to take its place after this move, or it would trail the point by a frame.
        /// </summary>
        protected override void OnLateFrame() => Object.Position += Vector3.UnitX;
    }

    [Fact]
    public void The_rig_follows_in_the_same_frame_turns_with_its_point_and_can_be_soft()
    {
        CameraRig rig = _game.Runtime.World.Scene.Add("camera").Add<CameraRig>();
        SceneObject point = _game.Runtime.World.Scene.Add("point");
        point.Add<LateRunner>();
        rig.Follows = point;
        rig.LooksAt = point;
        rig.Offset = new Vector3(0, 15, -15);

        _game.Step();
        // The point has gone from X 0 to 1 in this very frame, and the rig already stands at 1
        // plus the offset.
        rig.Object.Position.ShouldBe(new Vector3(1, 15, -15));
        // Being 15 above and 15 behind means looking down at 45 degrees, along (0, -1, 1).
        Vector3.Dot(rig.Object.Forward, Vector3.Normalize(new Vector3(0, -1, 1))).ShouldBe(1, 1e-4f);

        point.LocalEuler = new Vector3(0, 90, 0);
        _game.Step();
        // The point is now at X 2, and its quarter turn swings the offset from (0, 15, -15) to
        // (-15, 15, 0).
        Vector3.Distance(rig.Object.Position, new Vector3(2 - 15, 15, 0)).ShouldBeLessThan(1e-3f);

        point.Get<LateRunner>()!.Enabled = false;
        rig.SmoothTime = 0.2f;
        point.Position += new Vector3(0, 0, 10);
        _game.Step();
        // With smoothing, one frame covers just a part of the 10 units; two seconds, ten times the
        // smooth time, cover practically the whole way.
        rig.Object.Position.Z.ShouldBeInRange(0.01f, 2);
        _game.Play(2);
        rig.Object.Position.Z.ShouldBe(10, 0.01f);
        point.Position += new Vector3(0, 0, 10);
        // SmoothTime is still 0.2 here, so arriving within one step is owed to the jump alone.
        rig.Jump();
        _game.Step();
        rig.Object.Position.Z.ShouldBe(20, 0.001f);
    }

    [Fact]
    public void A_shake_wanders_about_the_place_and_leaves_no_trace()
    {
        CameraRig rig = _game.Runtime.World.Scene.Add("camera").Add<CameraRig>();
        (rig.ShakeAmplitude, rig.ShakeFrequency) = (2, 3);
        var places = new List<Vector3>();
        for (int i = 0; i < 120; i++)
        {
            _game.Step();
            places.Add(rig.Object.Position);
        }

        places.ShouldAllBe(place => place.Length() < 0.35f);
        places.Max(place => place.X).ShouldBeGreaterThan(0.05f);
        places.Min(place => place.X).ShouldBeLessThan(-0.05f);
        // Neighbouring frames lie close together, so the shake is a continuous path and not a
        // fresh random place each frame.
        places.Zip(places.Skip(1)).ShouldAllBe(pair => Vector3.Distance(pair.First, pair.Second) < 0.05f);

        rig.ShakeAmplitude = 0;
        _game.Step();
        // Exact equality shows that the shake is not added up in the object's own position and
        // rotation.
        rig.Object.Position.ShouldBe(Vector3.Zero);
        rig.Object.Rotation.ShouldBe(Quaternion.Identity);
    }
}
