using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Rewards.Matching;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;

namespace Oskavel.Game.Tests.Rewards.Matching;

/// <summary>A level with the matching reward switched on, in which a test builds holes and fills them.</summary>
public abstract class MatchingFixture : IDisposable
{
    protected const string MatchingTiles = """ "game_feature_matching_tile_enable": 1 """;

    protected TestGame Game { get; private set; } = new();

    protected Player Player => new(Game);

    protected World World => Game.Runtime.World;

    protected GameManager Manager => Player.Manager;

    protected GridBehaviour Board => Player.Board;

    protected TilesHand Hand => Player.Hand;

    protected MatchingRewardManager Matching => World.Require<MatchingRewardManager>();

    /// <summary>With those that are still flying.</summary>
    protected int Tiles => Player.Session.GetResourceCount(SessionResourceTypes.Tiles);

    protected HexCoord Hole => Board.StartGridPosition;

    private DirectoryInfo Folder { get; set; } = Directory.CreateTempSubdirectory("oskavel-");

    public void Dispose()
    {
        Game.Dispose();
        Folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>A remote setting that holds JSON, which is written with single quotes.</summary>
    protected static string Text(string key, string json) => $"\"{key}\": \"{json.Replace("'", "\\\"")}\"";

    protected void Start(string settings = "") => Game.StartFirstLevel(new StartConditions
    {
        Settings = $""" "game_feature_matching_reward_enabled": 1, {settings} """,
        DataFolder = Folder.FullName,
        Stored = static store => Newcomer.KnowsAllBut(store),
    });

    /// <summary>Saves as the window loses the player, and starts again from what a process leaves that is killed in that frame.</summary>
    protected void KillAndResume(string settings = "")
    {
        Game.Runtime.Events.Pause(true);
        DirectoryInfo left = KillableGame.CopyStore(Folder);
        Dispose();
        (Game, Folder) = (new TestGame(), left);
        Start(settings);
    }

    /// <summary>Lays a ring around <see cref="Hole"/>: so many forests, and fields for the rest. A forest becomes the current tile.</summary>
    protected void BuildHole(int forests, CoverRarityTypes tileType = CoverRarityTypes.Common)
    {
        for (int side = 0; side < 6; side++)
            Board.PlaceHex(Hole.Neighbor(side), Solid(side < forests ? CoverTypes.Forest : CoverTypes.Field), 0, HexStates.Active);
        Board.UpdateAllBoundCells();
        Hand.AddTileToHead(Solid(CoverTypes.Forest, tileType));
        Hand.TrimTiles();
    }

    protected HexCoverData Solid(CoverTypes cover, CoverRarityTypes tileType = CoverRarityTypes.Common)
    {
        HexCoverData tile = Hand.Generator.Generator.GenerateCommonTileOfType(cover)!;
        return new HexCoverData(tile.Biome, tileType, tile.Shape, tile.Elements);
    }

    protected void Put(HexCoord place) => Manager.CreateHex(place.WorldPosition(), Hand.GetCurrentTile()!, 0, isMoving: false).ShouldBeTrue();

    protected void Place(HexCoord place)
    {
        Put(place);
        Manager.ApplyGameHexManipulation();
    }
}
