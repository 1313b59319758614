using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Features.SuperTiles;

/// <summary>A level of the Standard biome with super tiles switched on, played through the managers with hand-made tiles.</summary>
public sealed class BuildingSite : IDisposable
{
    public const string SwitchedOn = """ "game_feature_supertiles_enabled": 1 """;
    public const string Windmill = "great_windmill";

    /// <summary>A level in which the rewards of super tiles are far from a win.</summary>
    public const int LevelId = 4;

    private readonly DirectoryInfo _folder;

    public BuildingSite(string settings = "")
        : this(Directory.CreateTempSubdirectory("oskavel-"), settings) =>
        new Player(Game).StartLevel(LevelTypes.Main, LevelId, seconds: 0.1f);

    /// <summary>Starts the game from what <see cref="Kill"/> has left.</summary>
    public BuildingSite(DirectoryInfo folder, string settings = "")
    {
        _folder = folder;
        World = Game.StartFirstLevel(new StartConditions
        {
            DataFolder = folder.FullName,
            Settings = $"{SwitchedOn}, {settings}",
            Stored = store => store.SetInt(GameKeys.Progress, LevelId),
        });
        Supers.OnSuperTileCompletionAsObservable().Subscribe(completion => Paid.Add(completion.Key));
    }

    public TestGame Game { get; } = new();
    public World World { get; }
    public List<string> Paid { get; } = [];
    public SuperTilesManager Supers => World.Require<SuperTilesManager>();
    public GameManager Manager => World.Require<GameManager>();
    public GridBehaviour Board => World.Require<GridBehaviour>();
    public TilesHand Hand => World.Require<TilesHand>();
    public Session Session => Manager.Session.Value!;
    public int Stars => Session.GetResourceCount(SessionResourceTypes.Stars);
    public int Tiles => Session.GetResourceCount(SessionResourceTypes.Tiles);

    /// <summary>Puts a super-part tile down and chooses its blueprint. It stays pending.</summary>
    public SuperTileModel Lay(HexCoord place, string key = Windmill, HexCoord rotationOrigin = default)
    {
        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (Supers.GetSuperTileConfig(key)!.GetCoverType(rotationOrigin), 6));
        tile.CreateSuperTile([new SuperTileSelectionOption { Name = key, RotationOrigin = rotationOrigin }]);
        Put(place, tile);
        tile.SuperTileHexData!.Chosen = key;
        Supers.CreateSuperTileSchemeOnCurrentGameHex();
        return Supers.CurrentSuperTile.Value!.Model;
    }

    /// <summary>Places a windmill: Town at the place, and two empty hexes that require Field.</summary>
    public SuperTileModel Found(HexCoord place)
    {
        SuperTileModel model = Lay(place);
        Supers.IsPlacingAllowed.Value.ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
        return model;
    }

    /// <summary>Places a tile that is half of the cover and half Forest.</summary>
    public void Place(HexCoord place, CoverTypes cover)
    {
        Put(place, EmptyBoardFixture.Tile((cover, 3), (CoverTypes.Forest, 3)));
        Manager.ApplyGameHexManipulation();
    }

    public void Fill(SuperTileModel model)
    {
        foreach (HexCoord place in model.WorldArea.Where(place => !Board.IsGameHexExists(place)))
            Place(place, model.GetWorldHexCoverType(place));
    }

    public void Erase(HexCoord place)
    {
        Board.SelectGameHex(place);
        Board.RemoveCurrentGameHex();
    }

    public void AwaitPayments() => Game.StepUntil(() => !Supers.SuperTileCompletionInProgress.Value, seconds: 0.1f);

    public void Save() => World.Require<SaveManager>().SaveCurrentLocation(force: false);

    /// <summary>What the process leaves behind if it is killed now.</summary>
    public DirectoryInfo Kill()
    {
        World.Require<SaveManager>().FinishWriting();
        Game.Step();
        return KillableGame.CopyStore(_folder);
    }

    public void Dispose()
    {
        Game.Dispose();
        _folder.Delete(recursive: true);
    }

    private void Put(HexCoord place, HexCoverData tile)
    {
        Hand.AddTileToHead(tile);
        Manager.CreateHex(place.WorldPosition(), tile, sextantRotation: 0, isMoving: false).ShouldBeTrue();
    }
}
