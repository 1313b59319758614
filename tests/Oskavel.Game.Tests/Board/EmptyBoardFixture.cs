using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Generation;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Board;

/// <summary>A board with nothing on it, in a game of the test's own, and covers of a few kinds to lay tiles with.</summary>
public sealed class EmptyBoardFixture : IDisposable
{
    public const BiomeTypes Biome = BiomeTypes.Standard;

    private static readonly CoverTypes[] StockCovers =
        [CoverTypes.Field, CoverTypes.Forest, CoverTypes.Town, CoverTypes.Water, CoverTypes.Chameleon];

    public EmptyBoardFixture(params IEnumerable<ITemplate<Cover>> covers)
        : this(new VisualPrefabsContainer { Covers = [.. covers] })
    {
    }

    public EmptyBoardFixture(VisualPrefabsContainer templates, BiomeTypes biome = Biome)
    {
        templates = templates with { Covers = [.. templates.Covers, .. StockTemplates(templates.Covers)] };
        Game.LoadGameScene(prepare: created => SetUp(created, templates, biome));
    }

    public TestGame Game { get; } = new();
    public CoversManager Covers => Game.Runtime.World.Require<CoversManager>();
    public TilesHand Hand => Game.Runtime.World.Require<TilesHand>();
    public TileGenerator Generator => Game.Runtime.World.Require<TileGenerator>();
    public BoosterManager Boosters => Game.Runtime.World.Require<BoosterManager>();
    public GameManager Manager => Game.Runtime.World.Require<GameManager>();
    public GridBehaviour Board => Game.Runtime.World.Require<GridBehaviour>();

    public static ITemplate<Cover> Template(CoverTypes cover, int sides, string name, string group = "", int level = 0) =>
        new Template<Cover>(name, root => root.Add(new Cover { CoverType = cover, SegCount = sides, GroupName = group, Level = level }));

    /// <summary>A tile of pieces that follow one another from side 0 on.</summary>
    public static HexCoverData Tile(params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces) => Tile(CoverRarityTypes.Common, pieces);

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

    /// <summary>Begins a level on the board. Without a rule, its tiles are whole fields.</summary>
    public Session StartLevel(SessionSetup setup)
    {
        setup = setup with { GenerationRule = setup.GenerationRule ?? GenerationFixture.Rule([6], CoverTypes.Field) };
        Task start = Manager.StartSession(setup, CancellationToken.None);
        Game.StepUntil(() => start.IsCompleted);
        return Manager.Session.Value!;
    }

    /// <summary>Puts a tile on a place, ready to be turned. It is not registered with the board yet.</summary>
    public GameHex Put(HexCoord place, HexCoverData tile, HexStates state = HexStates.Active, int visibilityDistance = 0)
    {
        GameHex hex = Board.Config.PrefabClassic.Create(null, hex => hex.Object.Position = place.WorldPosition());
        hex.Init(place, Board, state, visibilityDistance);
        tile.HexState = state;
        hex.SetCoverData(tile);
        hex.SetSextantRotation(0, withNotify: false);
        return hex;
    }

    /// <summary>Places a tile as the player does: a tap on a free slot, then the confirmation.</summary>
    public GameHex Play(HexCoord place, HexCoverData tile)
    {
        Try(place, tile);
        GameHex hex = Board.CurrentGameHex.Value.ShouldNotBeNull();
        Board.PlaceCurrentGameHex();
        return hex;
    }

    /// <summary>Taps a free slot with a tile of the hand. It can be turned then.</summary>
    public void Try(HexCoord place, HexCoverData tile)
    {
        Hand.AddTileToHead(tile);
        Board.UpdateStartBoundHex(place);
        Board.TryToCreateCell(place.WorldPosition(), tile, tile.SextantRotation).ShouldBeTrue();
        Board.RegisterCurrentGameHex(isMoving: false);
    }

    public void Dispose() => Game.Dispose();

    /// <summary>Bare templates for the stock covers in every size and rarity that the test's own templates leave out.</summary>
    private static IEnumerable<ITemplate<Cover>> StockTemplates(IReadOnlyList<ITemplate<Cover>> own) =>
        from cover in StockCovers
        from sides in Enumerable.Range(1, 6)
        from rarity in Enum.GetValues<CoverRarityTypes>()
        where !own.Select(template => template.Prototype)
            .Any(known => (known.CoverType, known.SegCount, known.TileType, known.Level) == (cover, sides, rarity, 0))
        let name = rarity == CoverRarityTypes.Common ? $"{cover}{sides}" : $"{rarity}{cover}{sides}"
        select new Template<Cover>(name, root => root.Add(new Cover { CoverType = cover, SegCount = sides, TileType = rarity }));

    private static void SetUp(SceneObject created, VisualPrefabsContainer templates, BiomeTypes biome)
    {
        created.Get<CoversManager>()?.Config = new CoversConfig
        {
            BiomeConfigs = [new BiomeConfig { BiomeType = biome, VisualPrefabs = templates }],
        };
        created.Get<GridBehaviour>()?.Config = new GridBehaviourConfig { UpgradableCovers = [CoverTypes.Forest] };
        if (created.Get<GameManager>() is { } manager)
        {
            manager.Config = new GameManagerConfig();
            manager.Enabled = false; // So that no level begins.
        }
    }
}
