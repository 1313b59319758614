/*
 * Brings a game up to a running level with productions on and lets a test decide which tile comes
 * next and where it goes. The constructor starts the game with the remote settings and stored
 * progress, completes the chosen lessons and only then starts the wanted level. Put leaves a tile
 * pending on the board, and Place also confirms it. The properties look their objects up at each
 * call, so after another Start they give those of the new session.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;

namespace Oskavel.Game.Tests.Features.Production;

/// <summary>A level with productions switched on, in which the test deals solid tiles and lays them in a row.</summary>
public sealed class ProductionFixture : IDisposable
{
    public const string SwitchedOn = """ "game_feature_prod_simple_enabled": 1 """;

    /// <param name="settings">Further remote settings.</param>
    /// <param name="completedSteps">The only lessons that are completed. With null, lessons are off.</param>
    public ProductionFixture(string settings = "", int levelId = 11, string[]? completedSteps = null)
    {
        // Null switches lessons off, while an empty array switches them on with no production
        // lesson completed.
        string lessons = $""" "game_feature_tutorial_enabled": {(completedSteps == null ? 0 : 1)} """;
        World = Game.StartFirstLevel(new StartConditions
        {
            Settings = $"{SwitchedOn}, {lessons}, {settings}",
            Stored = store => store.SetInt(GameKeys.Progress, levelId),
        });
        // Lessons without "Production" in their names are all completed, so that they can't
        // interrupt a test. The others stay open unless they are listed.
        World.CompleteLessons(step => !step.StepName.Contains("Production") || completedSteps?.Contains(step.StepName) == true);

        Start(levelId);
    }

    public TestGame Game { get; } = new();
    public World World { get; }
    public ProductionSimpleManager Productions => World.Require<ProductionSimpleManager>();
    public GameManager Manager => World.Require<GameManager>();
    public GridBehaviour Board => World.Require<GridBehaviour>();
    public TilesHand Hand => World.Require<TilesHand>();
    public Session Session => Manager.Session.Value!;

    /// <summary>With those that are booked.</summary>
    public int Tiles => Session.GetResourceCount(SessionResourceTypes.Tiles);

    /// <summary>
    /// Lags behind Tiles while a reward is on its way: a booked reward of one makes it Tiles - 1
    /// until the tile lands.
    /// </summary>
    public int ArrivedTiles => Session.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Value;

    public void Start(int levelId, bool isContinue = false)
    {
        // Taken before the start, because the old session may already be in the Game state and
        // would end the wait at once.
        Session? before = Manager.Session.Value;
        Manager.StartLevel(LevelTypes.Main, levelId, "", isContinue);
        Game.StepUntilInRealTime(() => Manager.Session.Value != before && Manager.GameState.Value == GameStates.Game, seconds: 0.25f);
    }

    /// <summary>
    /// Columns count from the start position along one row, and negative ones lie on its other
    /// side.
    /// </summary>
    public HexCoord At(int column) => Board.StartGridPosition + new HexCoord(column, 0);

    /// <summary>Puts a solid tile down without confirming it.</summary>
    public void Put(int column, CoverTypes cover = CoverTypes.Forest, bool isProduction = false) =>
        Put(World, At(column), cover, isProduction);

    public void Place(int column, CoverTypes cover = CoverTypes.Forest, bool isProduction = false)
    {
        Put(column, cover, isProduction);
        Manager.ApplyGameHexManipulation();
    }

    /// <summary>A forest building with one forest tile beside it: the next one, in column 2, completes its first level.</summary>
    public ProductionSimple PlaceBuildingAboutToPay()
    {
        // Each solid forest tile connected to the building adds 6. The first target is 11, so
        // column 1 brings 6 and column 2 would bring 12.
        Place(0, isProduction: true);
        Place(1);
        return Productions.Productions[^1];
    }

    /// <summary>
    /// Tries the sides from 0 to 5 and throws if none of them has a slot.
    /// </summary>
    public static HexCoord SlotBeside(GridBehaviour board, HexCoord place) =>
        Enumerable.Range(0, 6).Select(side => place.Neighbors()[side]).First(neighbour => board.GetBoundHex(neighbour) != null);

    public static void Put(World world, HexCoord place, CoverTypes cover, bool isProduction)
    {
        var manager = world.Require<GameManager>();
        BiomeTypes biome = manager.Session.Value!.Biome.Value;
        string? name = world.Require<CoversManager>().GetCoverName(biome, cover, 6, CoverRarityTypes.Common);
        HexCoverData tile = isProduction
            ? world.Require<ProductionSimpleManager>().GenerateForcedByCoverType(cover)
            : HexCoverData.CreateSolid(biome, CoverRarityTypes.Common, cover, name);
        // The tile has to be at the head of the hand before it is put on the board. Dealing it
        // doesn't change the tile count, but confirming it costs one.
        world.Require<TilesHand>().AddTileToHead(tile);
        manager.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
    }

    public void Dispose() => Game.Dispose();
}
