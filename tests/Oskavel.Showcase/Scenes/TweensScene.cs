/*
 * Sets everything up once in Build and leaves the motion to endless tweens, so no component of its
 * own has to run each frame. AddRail makes a rail with its ball, and AddTile a tile with a thing
 * on it. AddTile returns the thing rather than the tile, so that a tween moves it and the ground
 * stays still; without a mesh it returns the bare tile.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Showcase.Scenes;

/// <summary>Balls race along their rails, each with its own ease; behind them things jump, turn, shake and spring.</summary>
public sealed class TweensScene : IShowcaseScene
{
    private const float Ground = 0.12f;

    private static readonly (Ease Ease, string Color)[] Rails =
    [
        (Ease.Linear, "F3E8D6"), (Ease.InOutSine, "F2C14E"), (Ease.OutCubic, "E8833A"), (Ease.OutBack, "CF6545"), (Ease.OutBounce, "6C8FA8"),
    ];

    public string Name => "Tweens";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Miniatures.AddSunAndCamera(scene, 7.4f, Color.Parse("E8DDC8"));
        for (int i = 0; i < Rails.Length; i++)
            AddRail(scene, i);

        SceneObject tree = AddTile(scene, -2, Miniatures.Tree, 2.2f);
        tree.PunchScale(new Vector3(-0.5f, 0.8f, -0.5f), 0.9f, vibrato: 6, elasticity: 0.6f).Delay(0.6f).LoopForever();

        SceneObject house = AddTile(scene, -1, Miniatures.House, 2.2f);
        new Sequence().Append(house.ShakeRotation(0.6f, new Vector3(12, 0, 12), vibrato: 20)).AppendPause(0.9f).LoopForever();

        SceneObject rock = AddTile(scene, 0, Miniatures.Rock, 2f);
        AddTile(scene, 1, null, 1);
        Vector3 there = new(1, 0, 0);
        // Both targets are worked out now, while the rock is at its start: the first jump goes one
        // tile to the right, onto the empty one, and the second back to where it began. One round
        // takes 1 + 0.4 + 0.8 + 0.4 = 2.6 seconds.
        new Sequence()
            .Append(rock.LocalJumpTo(rock.LocalPosition + there, height: 0.5f, jumps: 2, 1).Ease(Ease.Linear))
            .Join(rock.TurnBy(new Vector3(0, 180, 0), 1))
            .AppendPause(0.4f)
            .Append(rock.LocalJumpTo(rock.LocalPosition, height: 0.8f, jumps: 1, 0.8f).Ease(Ease.InOutSine))
            .AppendPause(0.4f)
            .LoopForever();

        // Scale 0 keeps the pine out of sight until it grows. The turn takes 0.9 seconds and the
        // growth 0.6, so it is still turning when it reaches full size.
        SceneObject pine = AddTile(scene, 2, Miniatures.Pine, 0);
        new Sequence()
            .Append(pine.ScaleTo(2.4f, 0.6f).Ease(Ease.OutBack))
            .Join(pine.TurnBy(new Vector3(0, 360, 0), 0.9f))
            .AppendPause(1)
            .Append(pine.ScaleTo(0, 0.35f).Ease(Ease.InBack))
            .AppendPause(0.3f)
            .LoopForever();
    }

    private static SceneObject AddTile(Scene scene, int place, Mesh? mesh, float scale)
    {
        SceneObject tile = scene.Add("Tile");
        tile.Position = new Vector3(place, 0, 0.95f);
        Miniatures.Add(tile, Miniatures.Grass, Miniatures.Solid);
        return mesh == null
            ? tile
            : Miniatures.Add(tile, mesh, Miniatures.Solid, new Vector3(0, Ground, 0), yaw: 20, scale);
    }

    private static void AddRail(Scene scene, int index)
    {
        const float HalfLength = 2.2f;
        (Ease ease, string color) = Rails[index];
        SceneObject rail = scene.Add($"{ease}");
        rail.Position = new Vector3(0, 0, -0.05f - index * 0.36f);

        var wood = new MeshBuilder { Color = Color.Parse("9A7050") };
        wood.Box(new Vector3(0, -0.14f, 0), new Vector3(2 * HalfLength + 0.3f, 0.1f, 0.2f));
        wood.Color = Color.Parse("B98C66");
        // The heights build on one another: -0.14 + 0.1 = -0.04, another 0.02 makes -0.02, and the
        // ball at 0.08 with its 0.1 reaches down to the same height.
        wood.Box(new Vector3(0, -0.04f, 0), new Vector3(2 * HalfLength + 0.26f, 0.02f, 0.16f));
        Miniatures.Add(rail, wood.Build("Rail"), Miniatures.Solid);

        var ball = new MeshBuilder { Color = Color.Parse(color) };
        ball.Ball(Vector3.Zero, new Vector3(0.1f), 2);
        SceneObject racer = Miniatures.Add(rail, ball.Build("Ball"), Miniatures.Solid, new Vector3(-HalfLength, 0.08f, 0));
        // Delay and duration are the same for each rail, so the balls differ only by their ease
        // and meet again at both ends.
        racer.LocalMoveTo(new Vector3(HalfLength, 0.08f, 0), 1.6f).Ease(ease).Delay(0.3f).LoopForever(LoopKind.BackAndForth);
    }
}
