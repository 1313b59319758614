/*
 * Builds the indicator for supplies: a badge with a number, and four states that pair each of two
 * kinds of goods with a sleeping and an awake look. MakeStand returns an unfinished builder, on
 * which MakeTiles and MakeCoins pile their goods before they build the mesh. Both meshes are made
 * once, and the two states of a kind share theirs.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Supplies;

namespace Oskavel.Game.Board.Looks;

/// <summary>Supplies: a stack of tiles or of coins on a wooden stand, which glows once its tile is awake.</summary>
public static class SuppliesTemplate
{
    /// <summary>
    /// The height of the top of the stand, on which the goods are piled.
    /// </summary>
    private const float StandHeight = 0.34f;

    private static readonly Mesh Tiles = MakeTiles();
    private static readonly Mesh Coins = MakeCoins();

    public static readonly ITemplate<SuppliesIndicator> Indicator = new Template<SuppliesIndicator>("Supplies", root =>
    {
        SceneObject visual = root.AddChild("Visual");
        CountBadge badge = CountBadge.AddTo(visual, height: 1.3f, Color.Parse("6FAE4A"));
        return root.Add(new SuppliesIndicator
        {
            VisualRoot = visual,
            CountBadge = badge.Object,
            CountText = badge.Number,
            States =
            [
                AddState(visual, SuppliesType.Tiles, Tiles, isActive: false), AddState(visual, SuppliesType.Tiles, Tiles, isActive: true),
                AddState(visual, SuppliesType.Coins, Coins, isActive: false), AddState(visual, SuppliesType.Coins, Coins, isActive: true),
            ],
        });
    });

    private static SuppliesIndicator.VisualState AddState(SceneObject parent, SuppliesType type, Mesh mesh, bool isActive)
    {
        SceneObject state = parent.AddChild($"{type}");
        // The scale is set on the object that holds the mesh and not on the state, so that the
        // beacon keeps its radius of 0.7.
        state.AddMesh(mesh, Surfaces.Solid).LocalScale = new Vector3(isActive ? 1.15f : 1);
        if (isActive)
            TileEffects.AddBeacon(state, "FFC83D", radius: 0.7f);
        return new SuppliesIndicator.VisualState(type, isActive, state);
    }

    private static MeshBuilder MakeStand()
    {
        var builder = new MeshBuilder { Color = Color.Parse("8F6748") };
        // The leg is sunk by 0.06, so it ends at 0.28. The board on it is 0.06 thick and ends at
        // StandHeight.
        builder.Column(new Vector3(0, -0.06f, 0), StandHeight, 0.3f, 0.33f, 8);
        builder.Color = Color.Parse("C79A68");
        builder.Column(new Vector3(0, StandHeight - 0.06f, 0), 0.06f, 0.42f, 0.42f, 8);
        return builder;
    }

    private static Mesh MakeTiles()
    {
        MeshBuilder builder = MakeStand();
        string[] tops = ["5FB4E5", "F0C24B", "8FCB5B"];
        for (int i = 0; i < tops.Length; i++)
        {
            // Each tile is 0.07 of body and 0.06 of top, hence the step of 0.13. The x swings
            // between -0.035 and 0.035, so that the stack looks uneven.
            var foot = new Vector3(i % 2 * 0.07f - 0.035f, StandHeight + i * 0.13f, 0);
            builder.Color = Color.Parse("F6E7CB");
            builder.Column(foot, 0.07f, 0.29f, 0.3f, 6);
            builder.Color = Color.Parse(tops[i]);
            builder.Column(foot + new Vector3(0, 0.07f, 0), 0.06f, 0.32f, 0.3f, 6);
        }

        return builder.Build("Stack of tiles");
    }

    private static Mesh MakeCoins()
    {
        MeshBuilder builder = MakeStand();
        foreach ((float x, float z, int coins) in ((float, float, int)[])[(0, 0.16f, 7), (-0.17f, -0.1f, 4), (0.17f, -0.11f, 3)])
        {
            for (int i = 0; i < coins; i++)
            {
                // Colours alternate, counted so that the top coin of a pile is the bright one
                // whatever its number: with 7 coins the last i is 6, with 4 it is 3, and neither
                // matches the parity of the count.
                builder.Color = Color.Parse(i % 2 == coins % 2 ? "E8A820" : "FFD83F");
                // Coins are as thick as the step, so they touch. Their x shifts by 0, 0.012 and
                // 0.024 in turn.
                builder.Column(new Vector3(x + i % 3 * 0.012f, StandHeight + i * 0.06f, z), 0.06f, 0.16f, 0.16f, 12);
            }
        }

        return builder.Build("Stack of coins");
    }
}
