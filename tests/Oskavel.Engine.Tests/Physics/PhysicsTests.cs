/*
 * Checks rays against colliders, the flight of bodies, and volumes that report what enters and
 * leaves. The generic Add puts a component on a new object in one layer, and Hit asks for the
 * distance to the nearest shape on that layer. Bodies and volumes need frames to pass, so their
 * tests set a speed, let the game run, and compare with figures from the laws of motion.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Tests.Physics;

public sealed class PhysicsTests : IDisposable
{
    /// <summary>
    /// Starts at Y 10, so a hit at height h has the distance 10 - h.
    /// </summary>
    private static readonly Ray Down = new(new Vector3(0, 10, 0), -Vector3.UnitY);

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    private T Add<T>(Vector3 place, Action<T>? setUp = null) where T : Component, new()
    {
        SceneObject thing = _game.Runtime.World.Scene.Add(typeof(T).Name);
        thing.Position = place;
        // Hit looks only at this layer; a test that wants an object overlooked changes the layer
        // afterwards.
        thing.Layer = Layers.Named("Interactable");
        return thing.Add(setUp);
    }

    private static float? Hit(Ray ray, float length = 100) =>
        Rays.TryHit(ray, length, Layers.Mask("Interactable"), out RayHit hit) ? hit.Distance : null;

    [Fact]
    public void Each_shape_is_hit_where_it_begins_and_missed_beside_it()
    {
        var tent = new MeshBuilder();
        // Four sides that narrow from radius 1 to 0 over a height of 2 make a pyramid with its tip
        // at Y 2, hence a distance of 8.
        tent.Column(Vector3.Zero, 2, 1, 0, 4);
        Check(Add<SphereCollider>(Vector3.Zero, s => s.Radius = 2), top: 8, width: 2, reachesFar: false);
        Check(Add<BoxCollider>(Vector3.Zero, b => b.Size = new Vector3(2, 6, 2)), top: 7, width: 1, reachesFar: true);
        // The height of 8 includes the round ends: the top is at 4 and the distance 6.
        Check(Add<CapsuleCollider>(Vector3.Zero, c => (c.Radius, c.Height) = (1, 8)), top: 6, width: 1, reachesFar: true);
        Check(Add<MeshCollider>(Vector3.Zero, m => m.Mesh = tent.Build()), top: 8, width: 1, reachesFar: false);

        // Here top is the distance to the shape from above and width its reach along X. With
        // reachesFar the shape, once turned, doubled and moved to X 5, still covers X 0: the box
        // then reaches 3 × 2 = 6, but the sphere just 2 × 2 = 4.
        static void Check(Collider shape, float top, float width, bool reachesFar)
        {
            Hit(Down)!.Value.ShouldBe(top, 1e-3f);
            // A ray that ends just short of the surface must miss, so the length is respected.
            Hit(Down, top - 0.01f).ShouldBeNull();
            Hit(Down with { Origin = new Vector3(width - 0.1f, 10, 0) }).ShouldNotBeNull();
            Hit(Down with { Origin = new Vector3(width + 0.1f, 10, 0) }).ShouldBeNull();

            // Turned on its side, moved and twice as large.
            shape.Object.LocalEuler = new Vector3(0, 0, 90);
            shape.Object.Position = new Vector3(5, 0, 0);
            shape.Object.LocalScale = new Vector3(2);
            Hit(Down).HasValue.ShouldBe(reachesFar);
            Hit(new Ray(new Vector3(5, 0, -50), Vector3.UnitZ)).ShouldNotBeNull();
            // The next shape is put in the same place, so this one has to be gone at once.
            shape.Object.DestroyNow();
        }
    }

    [Fact]
    public void The_nearest_enabled_shape_on_the_layer_is_hit()
    {
        SphereCollider high = Add<SphereCollider>(new Vector3(0, 5, 0));
        SphereCollider low = Add<SphereCollider>(Vector3.Zero);
        Add<SphereCollider>(new Vector3(0, 8, 0)).Object.Layer = Layers.Named("Scenery");
        // The sphere at Y 8 is nearer but on another layer. The one at 5 has its top at 5.5, which
        // gives 4.5.
        Hit(Down).ShouldBe(4.5f);
        high.Enabled = false;
        Rays.TryHit(Down, 100, Layers.Mask("Interactable"), out RayHit hit).ShouldBeTrue();
        (hit.Collider, hit.Point).ShouldBe((low, new Vector3(0, 0.5f, 0)));
        low.Object.Destroy();
        _game.Step();
        Hit(Down).ShouldBeNull();
    }

    [Theory]
    [InlineData(1 / 240f)]
    [InlineData(1 / 10f)]
    public void A_body_flies_bounces_and_rests_alike_at_every_frame_rate(float frame)
    {
        Body body = Add<Body>(new Vector3(0, 0.5f, 0), b => (b.Floor, b.Velocity) = (0.5f, new Vector3(3, 5, 0)));
        _game.Step((int)MathF.Round(0.5f / frame), frame);
        // Height after half a second: 0.5 + 5 × 0.5 - 9.81 / 2 × 0.5².
        body.Object.Position.Y.ShouldBe(0.5f + 2.5f - 9.81f / 8, 0.01f);
        // Up and down in 1.02 seconds, then half as fast.
        _game.Step((int)MathF.Round(0.8f / frame), frame);
        // The body lands after 2 × 5 / 9.81 = 1.0194 seconds, so 0.2806 of the 1.3 seconds remain.
        // The bounce halves both speeds, from 3 to 1.5 along X and from 5 to 2.5 upwards.
        body.Object.Position.X.ShouldBe(3 * 1.0194f + 1.5f * 0.2806f, 0.02f);
        body.Object.Position.Y.ShouldBe(0.5f + 2.5f * 0.2806f - 9.81f / 2 * 0.2806f * 0.2806f, 0.02f);
        _game.Step((int)MathF.Round(5 / frame), frame);
        body.IsResting.ShouldBeTrue();
        // Exact on purpose: a resting body lies on its floor, without a remainder from the last
        // bounce.
        body.Object.Position.Y.ShouldBe(0.5f);
        body.Object.Position.X.ShouldBeInRange(4, 6);

        float x = body.Object.Position.X;
        // A new velocity must wake the resting body. X has no speed now and stays as it was.
        body.Velocity = new Vector3(0, 1, 0);
        _game.Step(1, 0.05f);
        body.Object.Position.ShouldBe(new Vector3(x, 0.5f + 0.05f - 9.81f / 2 * 0.0025f, 0), new Vector3Comparer());
    }

    private sealed class Vector3Comparer : IEqualityComparer<Vector3>
    {
        public bool Equals(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 1e-3f;
        public int GetHashCode(Vector3 point) => 0;
    }

    [Fact]
    public void A_volume_tells_what_moves_in_and_out_and_overlooks_what_stands()
    {
        List<string> heard = [];
        SphereVolume volume = Add<SphereVolume>(Vector3.Zero, v => v.Radius = 1);
        volume.Entered += collider => heard.Add($"+{collider.Object.Name}");
        volume.Left += collider => heard.Add($"-{collider.Object.Name}");
        // Stands inside the volume from the start but has no Body, so it must not turn up in the
        // list.
        Add<SphereCollider>(Vector3.Zero).Object.Name = "stone";
        Body ball = Add<Body>(new Vector3(3, 0, 0), b => b.Friction = 0);
        ball.Object.Name = "ball";
        ball.Object.Add<SphereCollider>();

        ball.Velocity = new Vector3(-2, 0, 0);
        // Ball and volume touch when their centres are 1 + 0.5 apart. From X 3 at speed 2 that
        // takes 0.75 seconds: not yet at 0.7, but reached at 0.8.
        _game.Play(0.7f);
        heard.ShouldBeEmpty();
        _game.Play(0.1f);
        heard.ShouldBe(["+ball"]);
        // After 1.8 seconds the ball is still inside, at X -0.6. It leaves at -1.5, after 2.25
        // seconds, which the next second covers.
        _game.Play(1);
        heard.Count.ShouldBe(1);
        _game.Play(1);
        heard.ShouldBe(["+ball", "-ball"]);

        ball.Object.Position = Vector3.Zero;
        _game.Step();
        // Something destroyed inside the volume must be reported as having left, or listeners
        // would wait for it forever.
        ball.Object.Destroy();
        _game.Step(2);
        heard.ShouldBe(["+ball", "-ball", "+ball", "-ball"]);
    }
}
