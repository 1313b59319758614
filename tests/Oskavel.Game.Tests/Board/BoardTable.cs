/*
 * Builds a small game table by hand: one scene object carries the managers, the hand, the
 * generator and the grid, and joins the world of a TestGame that this class owns. The covers given
 * to the constructor become the sole templates of the biome. A test makes tile data with Tile,
 * turns it into a hex with Put, and reaches the managers through the properties. Dispose ends the
 * game, so it comes last.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Features.Skills.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels.Goals;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Board;

/// <summary>A board with nothing on it, in a game of the test's own, and covers of a few kinds to lay tiles with.</summary>
public sealed class BoardTable : IDisposable
{
    public const BiomeTypes Biome = BiomeTypes.ModernCasual;

    /// <summary>
    /// Game is set by a property initializer, which C# runs before this body, so its world is there
    /// to take the table at the end.
    /// </summary>
    public BoardTable(params IEnumerable<ITemplate<Cover>> covers)
    {
        var table = new SceneObject("Table");
        Covers = table.Add<CoversManager>(manager => manager.Config = new CoversConfig
        {
            BiomeConfigs = [new BiomeConfig { BiomeType = Biome, VisualPrefabs = new VisualPrefabsContainer { Covers = [.. covers] } }],
        });
        Hand = table.Add<TilesHand>();
        Generator = table.Add<TileGenerator>();
        Manager = table.Add<GameManager>(manager => manager.Config = new GameManagerConfig());
        table.Add<UIManager>();
        Boosters = table.Add<BoosterManager>();
        table.Add<SkillsManager>();
        table.Add<GoalsManager>();
        Board = table.Add<GridBehaviour>(board => board.Config = new GridBehaviourConfig { UpgradableCovers = [CoverTypes.Forest] });
        // All at once, so that they find each other when they wake.
        Game.Runtime.World.Scene.Add(table);
    }

    public TestGame Game { get; } = new();
    public CoversManager Covers { get; }
    public TilesHand Hand { get; }
    public TileGenerator Generator { get; }
    public BoosterManager Boosters { get; }
    public GameManager Manager { get; }
    public GridBehaviour Board { get; }

    public static ITemplate<Cover> Template(CoverTypes cover, int sides, string name, string group = "", int level = 0) =>
        new Template<Cover>(name, root => root.Add(new Cover { CoverType = cover, SegCount = sides, GroupName = group, Level = level }));

    /// <summary>A tile of pieces that follow one another from side 0 on.</summary>
    public static HexCoverData Tile(params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces) => Tile(CoverRarityTypes.Common, pieces);

    /// <summary>
    /// Starts each piece where the one before it ended: (Field, 2), (Water, 4) gives Field sides 0
    /// and 1 with Rotation 0, and Water sides 2 to 5 with Rotation 2. The side counts should add up
    /// to no more than six.
    /// </summary>
    public static HexCoverData Tile(CoverRarityTypes rarity, params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces)
    {
        List<CoverElement> elements = [];
        int first = 0;
        foreach ((CoverTypes cover, int sides) in pieces)
        {
            elements.Add(new CoverElement
            {
                BiomeType = Biome,
                CoverType = cover,
                CoverName = cover.ToString(),
                Pattern = HexExt.RotatePattern(HexExt.GetBytePattern(sides), first),
                Rotation = first,
            });
            first += sides;
        }

        return new HexCoverData(Biome, rarity, CoverShapeTypes.Solid, elements);
    }

    /// <summary>Puts a tile on a place, ready to be turned. The board doesn't know it yet.</summary>
    public GameHex Put(HexCoord place, HexCoverData tile, HexStates state = HexStates.Active, int visibilityDistance = 0)
    {
        GameHex hex = Board.Config.PrefabClassic.Create(null, hex => hex.Object.Position = place.WorldPosition());
        hex.Init(place, Board, state, visibilityDistance);
        // Changes the caller's own tile object, so one tile can't serve two places with different
        // states.
        tile.HexState = state;
        hex.SetCoverData(tile);
        hex.SetSextantRotation(0, withNotify: false);
        return hex;
    }

    public void Dispose() => Game.Dispose();
}
