using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Chameleons;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Chameleons;

/// <summary>The running game with chameleons switched on.</summary>
public sealed class ChameleonFixture : IDisposable
{
    public ChameleonFixture(string settings = "", Action<Preferences>? stored = null)
    {
        World = Game.StartFirstLevel(new StartConditions { Settings = $""" "game_feature_chameleon_enable": 1, {settings} """, Stored = stored });
        Player = new Player(Game);
    }

    public TestGame Game { get; } = new();
    public World World { get; }
    public Player Player { get; }
    public GameManager Manager => Player.Manager;
    public GridBehaviour Board => Player.Board;
    public ChameleonManager Chameleons => World.Require<ChameleonManager>();

    /// <summary>The covers of a hex by the sides of the board, each by its first two letters; "**" is a chameleon side.</summary>
    public static string SidesOf(GridBehaviour board, HexCoord place) => string.Join(' ', Enumerable.Range(0, 6).Select(side =>
    {
        HexCoverData shown = board.GetGameHex(place)!.HexCoverData!;
        board.TryGetTriCell(place.GetTriGridPos(side), out TriCell cell).ShouldBeTrue();
        shown.GetElement(side - shown.SextantRotation)!.CoverType.ShouldBe(cell.CoverType, "the board counts what the tile shows");
        return cell.CoverType == CoverTypes.Chameleon ? "**" : $"{cell.CoverType}"[..2];
    }));

    public string SidesOf(HexCoord place) => SidesOf(Board, place);

    /// <summary>Starts a level that is never won, with plenty of tiles.</summary>
    public void Start(LevelTypes type, int id)
    {
        var setup = new SessionSetup
        {
            LevelType = type,
            Id = id,
            Biome = BiomeTypes.Standard,
            Tiles = 200,
            ScoreToWin = 100_000,
            GenerationRule = Player.Session?.GenerationRule,
        };
        Task start = Manager.StartSession(setup, CancellationToken.None);
        Game.StepUntilInRealTime(() => start.IsCompleted, seconds: 0.1f);
    }

    /// <summary>Makes a tile the current one, and puts it down by a tap.</summary>
    public void Put(HexCoord place, params ReadOnlySpan<(CoverTypes Cover, int Sides)> pieces)
    {
        Player.Hand.AddTileToHead(EmptyBoardFixture.Tile(pieces));
        Manager.SetFocusPosition(place.WorldPosition());
        Game.Step(10, seconds: 0.1f);
        Player.Tap(place);
        Player.Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
    }

    /// <summary>Places a whole tile of one cover, without waiting for the camera.</summary>
    public void Place(HexCoord place, CoverTypes cover)
    {
        HexCoverData tile = EmptyBoardFixture.Tile((cover, 6));
        Player.Hand.AddTileToHead(tile);
        Manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
    }

    /// <summary>Places the current tile where it earns most, and returns whether it was a chameleon.</summary>
    public bool PlaceCurrent()
    {
        HexCoverData tile = Player.Hand.GetCurrentTile()!;
        Player.PutBest();
        Manager.ApplyGameHexManipulation();
        return ChameleonManager.HasChameleon(tile);
    }

    public string[] Events(string name) =>
        [.. Game.Runtime.PlayerData.ReadText("analytics.jsonl")!.Split('\n').Where(line => line.Contains($"\"{name}\""))];

    public void Dispose() => Game.Dispose();
}
