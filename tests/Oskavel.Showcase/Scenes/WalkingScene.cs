/*
 * Builds a hexagon of meadow, wood and pond tiles, makes the meadows walkable and puts a hiker in
 * the middle. The tiles have to exist before the walking surface is built, and the surface before
 * the hiker is set on it. Guide then picks the destinations, first at random and after a tap only
 * where the player points, and the walking agent does the walking. The camera follows a separate
 * focus object, which Shadower moves along with the hiker.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Walking;

namespace Oskavel.Showcase.Scenes;

/// <summary>A hiker walks over the meadows, around woods and ponds, to where one taps; until the first tap it strolls about.</summary>
public sealed class WalkingScene : IShowcaseScene
{
    private const int Radius = 3;
    private const float Ground = 0.12f;

    public string Name => "A walking figure";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Camera camera = Miniatures.AddSunAndCamera(scene, 4.2f, Color.Parse("E8DDC8"));
        var random = new RandomSource(11);
        for (int q = -Radius; q <= Radius; q++)
        {
            // The limits keep q, r and q + r within -3 to 3, which gives 37 tiles; for q = -3, r
            // runs from 0 to 3. The 60 keeps the kind from turning negative: the lowest sum is
            // -15, at q = 0 and r = -3, and 45 % 7 = 3. The centre is kind 4, a meadow, because
            // the hiker starts there.
            for (int r = Math.Max(-Radius, -q - Radius); r <= Math.Min(Radius, -q + Radius); r++)
                AddTile(scene, new Vector3(q + r * 0.5f, 0, r * 0.8660254f), (q, r) == (0, 0) ? 4 : (q * 3 + r * 5 + 60) % 7, random);
        }

        scene.Add("Ground").Add<WalkingSurface>(ground => ground.Layers = Layers.Mask("Meadow")).Build();
        Hiker hiker = Hiker.Template.Create();
        hiker.Get<WalkingAgent>()!.Warp(new Vector3(0, Ground, 0));
        hiker.Object.Add<Guide>(guide => guide.Camera = camera);

        SceneObject focus = scene.Add("Focus");
        focus.Add<Shadower>(shadower => shadower.Leader = hiker.Object);
        // The focus is still at the origin, so the camera's own position serves as the offset.
        camera.Object.Add(new CameraRig { Follows = focus, Offset = camera.Object.Position, SmoothTime = 0.6f });
    }

    /// <summary>
    /// Kind 0 is a pond, 1 and 2 are woods, and the others are meadows. Only a meadow's ground gets
    /// the layer from which the walking surface is built, so the hiker goes around the rest.
    /// </summary>
    private static void AddTile(Scene scene, Vector3 place, int kind, RandomSource random)
    {
        SceneObject tile = scene.Add("Tile");
        tile.Position = place;
        SceneObject ground = Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
        if (kind == 0)
        {
            Miniatures.Add(tile, Miniatures.Pond, Miniatures.Water, yaw: random.Range(0f, 360f));
        }
        else if (kind is 1 or 2)
        {
            Miniatures.Scatter(tile, random, 0.13f, (Miniatures.Pine, Miniatures.Foliage, 7), (Miniatures.Tree, Miniatures.Foliage, 5));
        }
        else
        {
            Miniatures.Add(tile, Flowers(random), Miniatures.Foliage);
            ground.Layer = Layers.Named("Meadow");
        }
    }

    private static Mesh Flowers(RandomSource random)
    {
        Color[] colors = [Color.Parse("F7EFE2"), Color.Parse("F2C14E"), Color.Parse("E9A0A0")];
        var builder = new MeshBuilder();
        for (int i = 0; i < 9; i++)
        {
            // Neighbouring tiles are 1 apart, so their edges lie 0.5 from the middle; 0.44 keeps
            // the flowers inside.
            Vector2 place = random.InsideUnitDisc() * 0.44f;
            var foot = new Vector3(place.X, Ground, place.Y);
            builder.Color = Color.Parse("7FA34A");
            builder.Column(foot, 0.022f, 0.004f, 0.003f, 3);
            builder.Color = colors[random.Range(0, colors.Length)];
            builder.Ball(foot + new Vector3(0, 0.024f, 0), new Vector3(0.011f, 0.007f, 0.011f), 0);
        }

        return builder.Build("Flowers");
    }

    /// <summary>A focus that goes where its leader goes, without turning with it.</summary>
    private sealed class Shadower : Component
    {
        public SceneObject Leader { get; set; } = null!;

        protected override void OnLateFrame() => Object.Position = Leader.Position with { Y = 0 };
    }

    /// <summary>Sends the hiker where the player taps.</summary>
    private sealed class Guide : Component
    {
        /// <summary>
        /// Set by the first tap that hits the ground height and not reset afterwards, which ends
        /// Stroll at its next check.
        /// </summary>
        private bool _isLed;

        public Camera Camera { get; set; } = null!;

        protected override void OnEnable() => Runtime.Current.Input.Pointer += Lead;

        protected override void OnDisable() => Runtime.Current.Input.Pointer -= Lead;

        protected override void OnStart() => StartRoutine(Stroll());

        private void Lead(PointerEvent pointer)
        {
            if (pointer.Phase != PointerPhase.Pressed || !Camera.ScreenRay(pointer.Position).TryHitHeight(Ground, out Vector3 point))
                return;
            _isLed = true;
            Send(point);
        }

        private IEnumerator<Pause> Stroll()
        {
            while (!_isLed)
            {
                Vector2 place = GlobalRandom.InsideUnitDisc() * Radius;
                Send(new Vector3(place.X, Ground, place.Y));
                // Gives the agent a frame to take up the destination. Checked at once, HasPath
                // might still be false, and the wait would be over before the walk.
                yield return Pause.Frame;
                yield return Pause.Until(() => !Get<WalkingAgent>()!.HasPath);
                yield return Pause.Seconds(1);
            }
        }

        private void Send(Vector3 point)
        {
            // A point with no walkable place found near it is dropped: the hiker keeps its old
            // destination and no mark appears.
            if (!WalkingSurfaces.Current.TryFindNearest(point, 1, kind: 0, out Vector3 target))
                return;

            Get<WalkingAgent>()!.Destination = target;
            ShowMark(target);
        }

        private static void ShowMark(Vector3 place)
        {
            SceneObject mark = Runtime.Current.World.Scene.Add("Mark");
            mark.Position = place + new Vector3(0, 0.012f, 0);
            mark.LocalScale = Vector3.Zero;
            // Each mark has its own material, since fading a shared one would fade the other marks
            // too.
            var color = new Material("Line") { Color = Color.Parse("FFF6DC") };
            mark.Add<LineRenderer>(line =>
            {
                line.IsClosed = true;
                line.IsInWorld = false;
                line.Width = 0.018f;
                line.Material = color;
                // 24 points, 15 degrees apart, make up the full 360. They are local to the mark,
                // so the ring grows with its scale.
                var points = new Vector3[24];
                for (int i = 0; i < points.Length; i++)
                    points[i] = Vector3.Transform(new Vector3(0.08f, 0, 0), Rotations.AboutY(i * 15));
                line.SetPoints(points);
            });
            // The mark removes itself after 0.35 + 0.5 + 0.5 = 1.35 seconds; without that step,
            // each tap would leave an invisible one in the scene.
            new Sequence()
                .Append(mark.ScaleTo(1, 0.35f).Ease(Ease.OutBack))
                .AppendPause(0.5f)
                .Append(color.FadeTo(0, 0.5f))
                .Join(mark.ScaleTo(1.6f, 0.5f))
                .Append(mark.Destroy)
                .TiedTo(mark);
        }
    }
}
