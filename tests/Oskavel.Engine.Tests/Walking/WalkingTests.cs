/*
 * Checks the ground on which walkers find their way: building it from meshes, asking it for paths
 * and nearest points, and moving agents over it. Most tests lay hexagonal tiles with AddTile and
 * then call Build on _sea, since new tiles count only after a build or a finished update. Path and
 * TryFind ask WalkingSurfaces.Current for the walker kind that the constructor defines. Expected
 * positions are worked out from the tile size and from Radius, the distance a walker keeps from
 * the shore.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;

namespace Oskavel.Engine.Tests.Walking;

public sealed class WalkingTests : IDisposable
{
    private const float Radius = 0.1f;

    private readonly TestGame _game = new();
    private readonly int _boat;
    private readonly WalkingSurface _sea;

    public WalkingTests()
    {
        _boat = WalkingSurfaces.Current.Define(new WalkerKind("Boat", Radius));
        _sea = _game.Runtime.World.Scene.Add("sea").Add(new WalkingSurface
        {
            Kind = _boat,
            Layers = Layers.Mask("Water"),
            MinArea = 1.95f,
        });
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Tiles have a corner radius of 1 and a corner pointing along Z. Neighbours in a row are the
    /// square root of 3 apart, and rows are 1.5 apart and shifted by half a tile.
    /// </summary>
    private static Vector3 Center(int q, int r) => new(MathF.Sqrt(3) * (q + r / 2f), 0, 1.5f * r);

    /// <summary>A hex of water, as triangles around its middle; its size leaves or closes the gap to its neighbours.</summary>
    private SceneObject AddTile(int q, int r, float size = 1, int sides = 0b111111, string layer = "Water")
    {
        var positions = new List<Vector3>();
        for (int side = 0; side < 6; side++)
        {
            // Bit 0 is the triangle facing +X, towards (q + 1, r), and the others follow in steps
            // of 60 degrees. The order of the corners makes the faces look up; turned round they
            // would be undersides, which are no ground.
            if ((sides >> side & 1) != 0)
                positions.AddRange([Vector3.Zero, Corner(side), Corner(side - 1)]);
        }

        SceneObject tile = _game.Runtime.World.Scene.Add($"tile {q},{r}");
        tile.Position = Center(q, r);
        tile.Layer = Layers.Named(layer);
        tile.Add<MeshRenderer>().Mesh = new Mesh
        {
            Positions = [.. positions],
            Indices = [.. Enumerable.Range(0, positions.Count)],
        };
        return tile;

        Vector3 Corner(int corner)
        {
            (float sin, float cos) = MathF.SinCos((30 + 60 * corner) * MathF.PI / 180);
            return new Vector3(cos, 0, sin) * size;
        }
    }

    private WalkPath Path(Vector3 from, Vector3 to) => WalkingSurfaces.Current.FindPath(from, to, _boat);

    private bool TryFind(Vector3 point, float distance, out Vector3 found) =>
        WalkingSurfaces.Current.TryFindNearest(point, distance, _boat, out found);

    [Theory]
    [InlineData(1f)]
    [InlineData(0.95f)]
    [InlineData(1.02f)]
    public void A_way_over_tiles_is_straight_whether_they_meet_overlap_or_leave_a_gap(float size)
    {
        for (int q = 0; q < 6; q++)
            AddTile(q, 0, size);
        _sea.Build();
        WalkPath path = Path(Center(0, 0), Center(5, 0));
        path.Status.ShouldBe(WalkPathStatus.Complete);
        path.Corners.ShouldBe([Center(0, 0), Center(5, 0)]);
    }

    [Fact]
    public void A_way_bends_around_the_shore_at_the_distance_of_the_walker()
    {
        // Water around the land of (1, 0) and (2, 0).
        foreach ((int q, int r) in ((int, int)[])[(0, 0), (0, 1), (1, 1), (2, 1), (3, 0)])
            AddTile(q, r);
        AddTile(1, 0, layer: "Land");
        _sea.Build();
        WalkPath path = Path(Center(0, 0), Center(3, 0));
        path.Status.ShouldBe(WalkPathStatus.Complete);
        // The straight line would be 5.2 long. Past the two headlands at a distance of 0.1 it is
        // about 5.84.
        path.Length.ShouldBeInRange(5.7f, 6.1f);

        // The corner of the land tile that reaches furthest into the water on the way.
        Vector3 headland = Center(1, 0) + Vector3.UnitZ;
        Along(path).Min(place => Vector3.Distance(place, headland)).ShouldBeInRange(Radius * 0.8f, Radius * 1.5f);
    }

    private static IEnumerable<Vector3> Along(WalkPath path)
    {
        // Gives 21 points for each stretch, both ends included, and nothing for a path with fewer
        // than two corners.
        for (int i = 1; i < path.Corners.Count; i++)
        {
            for (int part = 0; part <= 20; part++)
                yield return Vector3.Lerp(path.Corners[i - 1], path.Corners[i], part / 20f);
        }
    }

    [Fact]
    public void A_way_is_partial_to_the_nearest_point_or_invalid()
    {
        AddTile(0, 0);
        AddTile(1, 0);
        AddTile(3, 0);
        AddTile(0, 3, sides: 0b000111);
        _sea.Build();
        WalkPath path = Path(Center(0, 0), Center(3, 0));
        path.Status.ShouldBe(WalkPathStatus.Partial);
        // The gap at (2, 0) is too wide to cross, so the path ends at the right edge of tile (1,
        // 0) less the walker's radius, at about 2.5.
        path.Corners[^1].X.ShouldBe(Center(1, 0).X + MathF.Sqrt(3) / 2 - Radius, 0.02f);
        path.Corners[^1].Z.ShouldBe(0, 0.01f);

        // No ground is near (9, 9). Either end out of reach makes the path invalid, not partial.
        Path(Center(0, 0), Center(9, 9)).Status.ShouldBe(WalkPathStatus.Invalid);
        Path(Center(9, 9), Center(0, 0)).Status.ShouldBe(WalkPathStatus.Invalid);
        // Half a tile is too small an island.
        TryFind(Center(0, 3) + new Vector3(0, 0, 0.5f), 0.9f, out _).ShouldBeFalse();
    }

    [Fact]
    public void Sides_that_touch_only_in_the_middle_of_a_tile_are_apart()
    {
        // Just the triangles facing +X and -X. They meet in a single point, through which no
        // walker of any width fits.
        AddTile(0, 0, sides: 0b001001);
        AddTile(1, 0);
        AddTile(-1, 0);
        _sea.Build();
        Path(Center(1, 0), new Vector3(0.5f, 0, 0)).Status.ShouldBe(WalkPathStatus.Complete);
        Path(Center(1, 0), Center(-1, 0)).Status.ShouldBe(WalkPathStatus.Partial);
    }

    [Fact]
    public void Faces_that_meet_for_one_of_them_alone_are_apart()
    {
        // Source supplies the triangles directly, three points each. The slanted edge of the
        // second lies 0.049 from the first at one end and 0.269 at the other, so the two may look
        // joined from one side only. Asking both ways makes sure that no link is made in either
        // direction.
        _sea.Source = static () =>
        [
            new(-1, 0, 0), new(2, 0, 0), new(0.5f, 0, -3),
            new(0.885f, 0, 0.269f), new(0.115f, 0, 0.049f), new(0.5f, 0, 4),
        ];
        // The second triangle has an area of about 1.5 and would be dropped as too small an island
        // under the usual limit.
        _sea.MinArea = 0;
        _sea.Build();
        Vector3 south = new(0.5f, 0, -1), north = new(0.5f, 0, 1);
        Path(south, north).Status.ShouldBe(WalkPathStatus.Partial);
        Path(north, south).Status.ShouldBe(WalkPathStatus.Partial);
    }

    [Fact]
    public void The_nearest_point_keeps_off_the_shore_and_within_the_distance()
    {
        AddTile(0, 0);
        _sea.Build();
        TryFind(new Vector3(0.2f, 0.3f, 0.1f), 0.9f, out Vector3 found).ShouldBeTrue();
        // Over the ground the point is just lowered to it.
        found.ShouldBe(new Vector3(0.2f, 0, 0.1f));
        TryFind(new Vector3(1.5f, 0, 0), 0.9f, out found).ShouldBeTrue();
        // The edge is at 0.866 and a walker stays 0.1 inside, at 0.766. That is 0.734 away from
        // the point, within 0.9 but not within 0.7.
        found.X.ShouldBe(MathF.Sqrt(3) / 2 - Radius, 0.01f);
        TryFind(new Vector3(1.5f, 0, 0), 0.7f, out _).ShouldBeFalse();
        TryFind(new Vector3(15, 0, 0), 20, out found).ShouldBeTrue();
        WalkingSurfaces.Current.TryFindNearest(Vector3.Zero, 1, kind: 0, out _).ShouldBeFalse();
    }

    [Fact]
    public void Steep_faces_and_undersides_are_no_ground_and_slopes_lead_up()
    {
        SceneObject hill = _game.Runtime.World.Scene.Add("hill");
        hill.Layer = Layers.Named("Water");
        var builder = new MeshBuilder();
        // The box stands on the ground with its top at 1. Together with the ramp and the floor the
        // mesh runs from -2 to 9, hence the bounds of 11 by 1 by 4.
        builder.Box(Vector3.Zero, new Vector3(4, 1, 4));
        // A ramp from its edge to the ground, and a floor to stand on.
        builder.Face(new(2, 1, -2), new(2, 1, 2), new(5, 0, 2), new(5, 0, -2));
        builder.Face(new(5, 0, -2), new(5, 0, 2), new(9, 0, 2), new(9, 0, -2));
        hill.Add<MeshRenderer>().Mesh = builder.Build();
        _sea.Build();
        Path(new Vector3(8, 0, 0), new Vector3(0, 1, 0)).Status.ShouldBe(WalkPathStatus.Complete);
        _sea.SourceBounds.Size.ShouldBe(new Vector3(11, 1, 4));

        WalkingAgent agent = _game.Runtime.World.Scene.Add("boat").Add<WalkingAgent>(a => (a.Kind, a.Speed) = (_boat, 3));
        agent.Warp(new Vector3(8, 0, 0)).ShouldBeTrue();
        agent.Destination = new Vector3(0, 1, 0);
        _game.Play(1.5f);
        // At speed 3 the first second covers the floor from 8 to 5. The other half second brings
        // the agent 1.5 further, to the middle of the ramp, at half its height.
        agent.Object.Position.X.ShouldBe(3.5f, 0.2f);
        agent.Object.Position.Y.ShouldBe(0.5f, 0.1f);
    }

    [Fact]
    public void An_update_ends_on_a_later_frame_and_the_old_ground_answers_until_then()
    {
        AddTile(0, 0);
        _sea.Build();
        SceneObject tile = AddTile(1, 0);
        _sea.Update();
        // Update has already read the tile, so destroying it now does not keep it out of the new
        // ground.
        tile.Destroy();
        _game.Step();
        TryFind(Center(1, 0), 0.1f, out _).ShouldBeFalse();
        _sea.IsUpdating.ShouldBeTrue();
        _game.Step();
        TryFind(Center(1, 0), 0.1f, out _).ShouldBeTrue();

        _sea.Update();
        // Clear also drops the update under way; otherwise its result would bring the ground back
        // some frames later.
        _sea.Clear();
        _game.Step(3);
        TryFind(Center(0, 0), 0.1f, out _).ShouldBeFalse();
    }

    [Fact]
    public void Rooms_have_their_own_ground()
    {
        AddTile(0, 0);
        SceneObject room = _game.Runtime.World.Scene.Add("room");
        room.AddChild(AddTile(4, 0));
        // Below limits this surface to the tiles under the room. The other tile stays unknown
        // because _sea is never built here.
        WalkingSurface own = room.Add<WalkingSurface>(s => (s.Kind, s.Below) = (_boat, room));
        own.Build();
        TryFind(Center(4, 0), 0.1f, out _).ShouldBeTrue();
        TryFind(Center(0, 0), 0.1f, out _).ShouldBeFalse();
        room.SetActive(false);
        // Switching the room off takes its ground away at once, without a new build.
        TryFind(Center(4, 0), 0.1f, out _).ShouldBeFalse();
    }

    [Fact]
    public void An_agent_walks_there_from_the_frame_after_it_is_told()
    {
        for (int q = 0; q < 4; q++)
            AddTile(q, 0);
        _sea.Build();
        WalkingAgent agent = _game.Runtime.World.Scene.Add("boat").Add(new WalkingAgent
        {
            Kind = _boat,
            Speed = 2,
            HeightOffset = 0.5f,
        });
        agent.Warp(Center(9, 9)).ShouldBeFalse();
        agent.Warp(Center(0, 0) + new Vector3(0, 0.2f, 0)).ShouldBeTrue();
        // The agent stands HeightOffset above the ground, while Destination is given on the ground
        // itself.
        agent.Object.Position.ShouldBe(new Vector3(0, 0.5f, 0));
        agent.IsOnSurface.ShouldBeTrue();
        agent.Destination.ShouldBe(Vector3.Zero);

        agent.Destination = Center(2, 0);
        (agent.HasPath, agent.Destination).ShouldBe((false, Center(2, 0)));
        bool? inNextFrame = null;
        // The timer goes off within the next Step and must already find the path there.
        _game.Runtime.Timers.After(0, () => inNextFrame = agent.HasPath);
        _game.Step();
        inNextFrame.ShouldBe(true);
        agent.Path.Corners.Count.ShouldBe(2);
        _game.Play(1);
        agent.Object.Position.X.ShouldBe(2, 0.05f);
        // A turn of 0 looks along +Z, so walking along +X is 90.
        agent.Object.Euler.Y.ShouldBe(90, 0.1f);

        // The ground below it is lost, then found again.
        _sea.Clear();
        (agent.HasPath, agent.IsOnSurface).ShouldBe((false, false));
        _sea.Build();
        agent.Destination = Center(2, 0);
        // Some 1.46 units are left, less than the 2 it can walk in a second, so the agent arrives
        // and the path is gone.
        _game.Play(1);
        (agent.HasPath, agent.Object.Position).ShouldBe((false, Center(2, 0) + new Vector3(0, 0.5f, 0)));

        agent.Destination = Center(0, 0);
        _game.Play(0.2f);
        agent.Stop();
        _game.Play(1);
        // 0.2 s at speed 2 make 0.4, and after Stop the remaining second adds nothing.
        agent.Object.Position.X.ShouldBe(Center(2, 0).X - 0.4f, 0.05f);
    }

    [Fact]
    public void An_agent_sets_out_without_allocating_and_leaves_an_earlier_path_unchanged()
    {
        for (int q = 0; q < 4; q++)
            AddTile(q, 0);
        _sea.Build();
        WalkingAgent agent = _game.Runtime.World.Scene.Add("boat").Add<WalkingAgent>(a => a.Kind = _boat);
        // This first trip takes the memory that first use needs, so that the measured one below
        // can come to 0.
        agent.Destination = Center(2, 0);
        _game.Step(2);
        WalkPath earlier = agent.Path;

        TestGame.MemoryTaken(() =>
        {
            agent.Destination = Center(3, 0);
            _game.Step(2);
        }).ShouldBe(0);
        (earlier.Corners[^1], agent.Path.Corners[^1]).ShouldBe((Center(2, 0), Center(3, 0)));
    }

    [Fact]
    public void Ways_over_a_large_scattered_board_are_sound()
    {
        const int Size = 14;
        for (int q = 0; q < Size; q++)
        {
            for (int r = 0; r < Size; r++)
            {
                // About 70 percent of the 196 places get a tile, sized from 0.97 to 1.02, so gaps
                // and overlaps are mixed and some ends fall on missing tiles.
                if (_game.Runtime.Random.Unit() < 0.7f)
                    AddTile(q, r, 0.97f + 0.05f * _game.Runtime.Random.Unit());
            }
        }

        _sea.Build();
        int complete = 0;
        for (int i = 0; i < 200; i++)
        {
            Vector3 from = Center(_game.Runtime.Random.Range(0, Size), _game.Runtime.Random.Range(0, Size));
            Vector3 to = Center(_game.Runtime.Random.Range(0, Size), _game.Runtime.Random.Range(0, Size));
            WalkPath path = Path(from, to);
            foreach (Vector3 place in Along(path))
                TryFind(place, Radius, out _).ShouldBeTrue($"{from} to {to} leaves the water at {place}");

            if (path.Status != WalkPathStatus.Complete)
                continue;
            complete++;
            // The way back may take other corners, so the lengths need only agree within 15
            // percent and 0.1.
            Path(to, from).Length.ShouldBe(path.Length, 0.15f * path.Length + 0.1f);
        }

        // Without this the test would pass even if hardly any path were ever completed.
        complete.ShouldBeGreaterThan(50);
    }
}
