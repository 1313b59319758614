/*
 * Lays 19 tiles in a hexagon under an evening sun and furnishes them with miniatures. Build goes
 * through the places, lets Furnish fill each tile by its kind, and gives two of them an endless
 * movement: one in the middle turns, and one at the edge is dropped by Drop. A single random
 * source with a fixed seed serves all tiles in turn, so the picture is the same in each run, but a
 * change to one tile also shifts the later ones.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Showcase.Scenes;

/// <summary>A small landscape in the evening sun. One tile is laid down again and again, another turns.</summary>
public sealed class LitObjectsScene : IShowcaseScene
{
    private const int Radius = 2;

    public string Name => "Lit objects";

    public void Build(Runtime runtime)
    {
        Scene scene = runtime.World.Scene;
        Miniatures.AddSunAndCamera(scene, 8.2f, Color.Parse("E8DDC8"));
        var random = new RandomSource(7);
        for (int q = -Radius; q <= Radius; q++)
        {
            // The limits for r cut the corners off the square of q and r. For q = -2 it runs from
            // 0 to 2, for q = 0 from -2 to 2, which makes rows of 3, 4, 5, 4 and 3 tiles.
            for (int r = Math.Max(-Radius, -q - Radius); r <= Math.Min(Radius, -q + Radius); r++)
            {
                SceneObject tile = scene.Add("Tile");
                // Each step in r goes half a tile sideways and 0.866 forwards, so neighbours lie
                // at a distance of 1 in all six directions.
                tile.Position = new Vector3(q + r * 0.5f, 0, r * 0.8660254f);
                // q - r lies between -4 and 4, so adding 9 keeps the remainder from being
                // negative. Between neighbours it differs by 1 or 2, never by 5, so no two tiles
                // of a kind touch.
                Furnish(tile, (q - r + 9) % 5, random);
                if ((q, r) == (2, -1))
                    Drop(tile);
                else if ((q, r) == (0, 0))
                    tile.TurnBy(new Vector3(0, 60, 0), 0.7f).Ease(Ease.InOutBack).Delay(1.5f).LoopForever(LoopKind.Continue);
            }
        }
    }

    private static void Furnish(SceneObject tile, int kind, RandomSource random)
    {
        Miniatures.Add(tile, kind == 2 ? Miniatures.Earth : Miniatures.Grass, Miniatures.Solid);
        switch (kind)
        {
            case 0:
                Miniatures.Scatter(
                    tile, random, 0.13f, (Miniatures.Pine, Miniatures.Foliage, 5), (Miniatures.Tree, Miniatures.Foliage, 5),
                    (Miniatures.DarkTree, Miniatures.Foliage, 6));
                break;
            case 1:
                Miniatures.Scatter(
                    tile, random, 0.2f, (Miniatures.House, Miniatures.Solid, 3), (Miniatures.BlueHouse, Miniatures.Solid, 1),
                    (Miniatures.Tree, Miniatures.Foliage, 3));
                break;
            case 2:
                // The upper limit is not drawn, so the crops are turned by 0, 60 or 120 degrees
                // and stay in line with the sides of the tile. The round of a pond below can take
                // any angle.
                Miniatures.Add(tile, Miniatures.Crops, Miniatures.Field, yaw: 60 * random.Range(0, 3));
                break;
            case 3:
                Miniatures.Add(tile, Miniatures.Pond, Miniatures.Water, yaw: random.Range(0f, 360f));
                break;
            default:
                Miniatures.Scatter(
                    tile, random, 0.2f, (Miniatures.Rock, Miniatures.Solid, 3), (Miniatures.Pine, Miniatures.Foliage, 2),
                    (Miniatures.DarkTree, Miniatures.Foliage, 1));
                break;
        }
    }

    /// <summary>
    /// Lifts the tile by 0.9 and starts a loop in which it waits, falls, gets squashed by the
    /// impact, rests and rises. The last step ends at the height of the start, so the loop closes
    /// without a jump. The tile must have been placed at height 0, since that is where the fall
    /// ends. One round takes 0.8 + 0.45 + 0.4 + 1.2 + 0.5 = 3.35 seconds.
    /// </summary>
    private static void Drop(SceneObject tile)
    {
        tile.Position += new Vector3(0, 0.9f, 0);
        new Sequence()
            .AppendPause(0.8f)
            .Append(tile.MoveHeightTo(0, 0.45f).Ease(Ease.InQuad))
            .Append(tile.PunchScale(new Vector3(0.06f, -0.12f, 0.06f), 0.4f, vibrato: 6, elasticity: 0.5f))
            .AppendPause(1.2f)
            .Append(tile.MoveHeightTo(0.9f, 0.5f).Ease(Ease.OutCubic))
            .LoopForever();
    }
}
