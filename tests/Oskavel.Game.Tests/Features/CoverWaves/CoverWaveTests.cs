/*
 * Follows a wave from the mark on a tile through its run over the connected area to the coins in
 * the wallet, and checks how marks are dealt, shown and saved. Start launches the game and then
 * replaces its session through Begin with a roomy one, and Place puts a tile on a straight row of
 * slots, so areas have known sizes. Time moves only when a test steps or plays the game, which
 * lets it look at a wave before and after payment. The test of a killed process does without Start
 * and runs two games of its own, one after the other, on the same saved data.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Tests.Features.CoverWaves;

public sealed class CoverWaveTests : IDisposable
{
    /// <summary>
    /// A fragment of settings without braces, so that it can be joined with others by a comma. At
    /// 0.1 coins per triangle, 30 triangles pay 3.
    /// </summary>
    public const string WavesOn = """ "game_feature_coverwave_enabled": 1, "game_feature_coverwave_sector_reward": 0.1 """;

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;
    private GameManager Manager => World.Require<GameManager>();
    private GridBehaviour Board => World.Require<GridBehaviour>();
    private TilesHand Hand => World.Require<TilesHand>();
    private CoverWaveManager Waves => World.Require<CoverWaveManager>();
    /// <summary>
    /// Read from the static game model and not from a world, so the same property also serves the
    /// tests that open other games.
    /// </summary>
    private static int Coins => GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Rewards are rounded with halves going to the even number: at 0.1 per triangle, 5 give 0.5
    /// and pay 0, 25 give 2.5 and pay 2, 35 give 3.5 and pay 4, while 6 give 0.6 and pay 1. In the
    /// last case 35 triangles at 1 coin each are cut to the maximum of 5.
    /// </summary>
    [Theory]
    [InlineData(5, "", 0)]
    [InlineData(6, "", 1)]
    [InlineData(25, "", 2)]
    [InlineData(35, "", 4)]
    [InlineData(35, """ "game_feature_coverwave_sector_reward": 1, "game_feature_coverwave_max_reward": 5 """, 5)]
    public void A_wave_counts_up_to_the_reward_for_its_area_and_pays_it(int triangles, string settings, int reward)
    {
        Start(settings, skin: reward == 4 ? UISetTypes.Contemporary : UISetTypes.Classic);
        // Subtracting one leaves one to six triangles for the marked tile: 25 become 4 whole tiles
        // and 1 triangle, 35 become 5 and 5, and 6 become 0 and 6. The contemporary skin is tried
        // in the case that pays 4.
        int before = Coins, whole = (triangles - 1) / 6;
        LayRow(whole);
        // The row grows towards side 0, so the tile before lies at side 3. Turning the marked tile
        // by 3 brings its first forest side, which carries the mark, against that neighbour.
        GameHex hex = Place(whole, Marked(triangles - 6 * whole), rotation: 3);

        CoverWave wave = Waves.Waves.ShouldHaveSingleItem();
        wave.Chain[0].ShouldBe(hex.GridPos.GetTriGridPos(3));
        wave.Chain.Distinct().Count().ShouldBe(triangles);
        // The chain ends on the first tile of the row, which is the farthest from the mark.
        // Without whole tiles that is the marked tile itself.
        wave.Chain[^1].GetHexCoord().ShouldBe(At(0));
        // The mark has to leave the tile as soon as the wave starts, before any time is played.
        hex.Object.GetInChildren<CoverWaveIndicator>().ShouldBeNull();
        _game.Play(2.5f);
        World.Require<CoverWaveUIItem>().RewardLabel.Text.ShouldBe($"{reward} <sprite index=0>");
        World.Require<MovingPointsController>().GetTargetPos(MovingPointTypes.Soft)
            .ShouldBe(_game.Find("Coins of the wallet").RequireInChildren<MovingPointsTarget>().Object.Position);
        // After 2.5 seconds the label already shows the full reward, but the wallet must not have
        // changed yet.
        Coins.ShouldBe(before);

        _game.Play(3);
        Coins.ShouldBe(before + reward);
        _game.Find("Coins of the wallet").RequireInChildren<Label>().Text.ShouldBe($"{Coins}");
        // A wave that pays leaves two lines with this name in the log, and one that pays nothing
        // leaves one.
        _game.Runtime.PlayerData.ReadText("analytics.jsonl")!.Split('\n').Count(line => line.Contains("\"cover_wave\"")).ShouldBe(reward > 0 ? 2 : 1);
        _game.Play(1.5f);
        ShouldBeOver();
        // The label at the wallet may outlast the wave, so its removal is awaited separately.
        _game.StepUntil(() => World.Require<CoverWaveWalletCounter>().Object.GetInChildren<Label>() == null);
    }

    [Fact]
    public void A_mark_on_a_single_triangle_runs_and_pays_nothing()
    {
        Start();
        // One triangle gives 0.1 coins, which rounds to 0. The wave still has to run and clear
        // itself away.
        Place(0, Marked(1));
        Waves.Waves.ShouldHaveSingleItem().RewardTotal.ShouldBe(0);
        _game.Play(3.5f);
        ShouldBeOver();
    }

    [Fact]
    public void The_hand_shows_the_mark_over_its_piece()
    {
        Start();
        HexCoverData tile = EmptyBoardFixture.Tile((CoverTypes.Field, 2), (CoverTypes.Forest, 2), (CoverTypes.Town, 2));
        // The pieces take two sides each in order, so side 2 is where the forest begins.
        tile.CreateCoverWave(2);
        Hand.AddTileToHead(Dressed(tile));
        _game.Step(2);

        SceneObject coin = World.Require<CoverWaveIndicator>().MovingRoot!;
        coin.IsActive.ShouldBeTrue();
        // Side 2 lies two steps of 60 degrees from side 0, hence the turn by 120 degrees.
        Vector3.Distance(coin.LocalPosition, Vector3.Transform(HexExt.GetElementOrigin(2), Rotations.AboutY(-120))).ShouldBeLessThan(0.001f);
    }

    [Fact]
    public void A_mark_that_was_placed_while_waves_were_off_waits_for_a_tile_that_joins_its_area()
    {
        Start();
        Waves.SetEnable(false, devLockState: false);
        // The mark is placed while waves are off, so it stays on the board unused.
        Place(0, Marked(6));
        _game.Step();
        Waves.SetEnable(true, devLockState: false);
        // A town tile touches the marked forest without joining its area, so switching waves on
        // and placing it must not start the old mark.
        Place(-1, EmptyBoardFixture.Tile((CoverTypes.Town, 6)));
        Waves.Waves.ShouldBeEmpty();

        Place(1, Marked(6));
        // The second forest makes one area of 12 triangles, and both marks start on it, the
        // waiting one first.
        Waves.Waves.Select(wave => (wave.GridPos, wave.AreaSize)).ShouldBe([(At(0), 12), (At(1), 12)]);
        World.FindAll<CoverWaveUIItem>().Count.ShouldBe(2);
        // A further forest tile joins the same area, but marks that are already running must not
        // start again.
        Place(2, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        Waves.Waves.Count.ShouldBe(2);
    }

    [Theory]
    [InlineData("leave")]
    [InlineData("restart")]
    [InlineData("switch off")]
    [InlineData("win")]
    [InlineData("lose")]
    public void A_wave_pays_once_however_the_level_goes_on(string what)
    {
        Start();
        // Four whole tiles and the marked one make 30 triangles, which pay 3 coins at 0.1 each.
        LayRow(4);
        int before = Coins;
        Session session = Manager.Session.Value!;
        if (what is "win" or "lose")
            session.SetResource(SessionResourceTypes.Tiles, 1);
        Place(4, Marked(6), rotation: 3);
        // Half a second is well before payment, so each way of going on meets a wave that still
        // owes its coins.
        _game.Play(0.5f);

        if (what == "leave")
            Manager.ExitToMainMenu("");
        else if (what == "restart")
            Manager.StartLevel(LevelTypes.Main, 0, "");
        else if (what == "switch off")
            Waves.SetEnable(false, devLockState: false);
        else if (what == "win")
            session.SetResource(SessionResourceTypes.Stars, session.ScoreToWin);
        else
            Manager.TryLoseGame(session, default);
        // Leaving and restarting replace the session, winning and losing end at the results, and
        // switching off has nothing to wait for.
        _game.StepUntilInRealTime(() => what == "switch off" || Manager.Session.Value != session || Manager.GameState.Value == GameStates.LevelResults, 0.1f);
        // Waves are switched on again and five more seconds pass, so anything left of the old wave
        // would get its chance to pay a second time.
        Waves.SetEnable(true, devLockState: false);
        _game.Step(50, 0.1f);

        Coins.ShouldBe(before + 3);
        // The stored amount has to agree with the one in memory, or the coins would be lost or
        // doubled at the next start.
        _game.Runtime.Preferences.GetInt(nameof(GameResourceTypes.Soft), 0).ShouldBe(Coins);
        ShouldBeOver();
    }

    /// <summary>
    /// The wallet is still unpaid 2.5 seconds into a wave, so these moments lie early in the run,
    /// just before payment and shortly after that.
    /// </summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(2.5f)]
    [InlineData(3.3f)]
    public void A_process_that_is_killed_during_a_wave_has_either_the_tile_or_its_coins(float seconds)
    {
        DirectoryInfo left;
        int before;
        // This game does not go through Start, so waves are switched on by the stored flag of
        // their manager.
        using (var first = new KillableGame(store => store.SetInt("CoverWaveManager_Enabled", 1)))
        {
            before = Coins;
            // The pieces take their template names from the world of the game that will place
            // them, not from the fixture's own game.
            first.Hand.AddTileToHead(Dressed(Marked(6), first.World));
            // Saving here puts the marked tile into the stored hand, which is the state to fall
            // back on if the placement is not saved.
            first.Saves.SaveProgress();
            first.Play(first.Place);
            first.Game.Play(seconds);
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        // A mark still in the hand means that the placement was lost, so the tile is placed again
        // and has to pay now. Otherwise the coins must be there already or still arrive.
        if (second.Hand.GetCurrentTile()!.CoverWaveData != null)
            second.Place();
        second.Place();
        second.Game.Play(6);
        // Exactly 6 more than before the first run: fewer would mean that both tile and coins were
        // lost, and more that both were kept.
        Coins.ShouldBe(before + 6);
    }

    [Fact]
    public void Marked_tiles_come_by_their_charge_which_is_saved_with_the_level()
    {
        // Equal bounds take the chance out of the spawn range, so the marks come at known places.
        Start(""" "game_feature_coverwave_min_spawn_range": 9, "game_feature_coverwave_max_spawn_range": 9 """);
        // Filling the hand of a new session already charges the generator, once for each tile
        // dealt.
        Charge().ShouldBe(Hand.FillTurn);
        Waves.GenerateWave(force: true).ShouldNotBeNull().CoverWaveData.ShouldNotBeNull();
        // A forced mark must not use up the charge.
        Charge().ShouldBe(Hand.FillTurn);

        Waves.Pause(true);
        Waves.Pause(true);
        // Draws during a pause get no mark and add no charge either, or the first mark below would
        // come earlier than index 6.
        Draw(20).ShouldBeEmpty();
        Waves.Pause(false);
        Waves.Pause(false);
        // Nine unmarked tiles charge the generator and the tenth carries the mark, so after index
        // 6 the next one is 16. The first comes sooner because of the charge from filling the
        // hand.
        Draw(17).ShouldBe([6, 16]);

        Draw(4);
        var record = new SessionData();
        Waves.Export(record);
        Begin(new SessionSetup { CustomData = record.Data! });
        // The four draws since the last mark come back from the record, and the new session's
        // first hand adds its own charge.
        Charge().ShouldBe(4 + Hand.FillTurn);

        Manager.Session.Value!.SetResource(SessionResourceTypes.Stars, Manager.Session.Value.ScoreToWin);
        _game.StepUntil(() => Manager.Session.Value.IsComplete.Value);
        // Once the level is complete, further draws must bring no marks, although 20 would be
        // enough for two.
        Draw(20).ShouldBeEmpty();

        int Charge() => int.Parse(Waves.ExportData()[GameKeys.CoverWave.GenCharge]);

        // Draws the tiles one by one as the filter runs and returns the indices of the marked
        // ones. The surrounding list makes it run at once.
        List<int> Draw(int count) => [.. Enumerable.Range(0, count).Where(_ =>
        {
            Hand.AddTileToTail(Hand.Generator.Generate());
            return Hand.Tiles[^1].CoverWaveData != null;
        })];
    }

    [Fact]
    public void A_blocked_cover_and_a_tile_without_pieces_get_no_mark()
    {
        Start();
        foreach (HexCoverData tile in (HexCoverData[])[EmptyBoardFixture.Tile((CoverTypes.Chameleon, 6)), EmptyBoardFixture.Tile()])
        {
            // Force skips the charge, but it must not put a mark where no piece can carry one.
            Waves.GenerateWave(force: true, tile).ShouldBeNull();
            tile.CoverWaveData.ShouldBeNull();
        }
    }

    /// <summary>Gives the pieces of a test's tile the templates of the real game.</summary>
    private static HexCoverData Dressed(HexCoverData tile, World world)
    {
        foreach (CoverElement piece in tile.Elements)
            piece.CoverName = world.Require<CoversManager>().GetCoverName(tile.Biome, piece.CoverType, piece.Size, CoverRarityTypes.Common);
        return tile;
    }

    /// <summary>A marked forest on the first sides, and a field on the rest.</summary>
    private static HexCoverData Marked(int sides)
    {
        // Six sides are a case of their own, because the general form would add a field piece of
        // size 0.
        HexCoverData tile = sides == 6
            ? EmptyBoardFixture.Tile((CoverTypes.Forest, 6))
            : EmptyBoardFixture.Tile((CoverTypes.Forest, sides), (CoverTypes.Field, 6 - sides));
        tile.CreateCoverWave(0);
        return tile;
    }

    private HexCoverData Dressed(HexCoverData tile) => Dressed(tile, World);

    private void Start(string settings = "", UISetTypes skin = UISetTypes.Classic)
    {
        // The test's own settings come last, so they replace a value given in WavesOn. The case
        // with a reward of 5 needs this: at 0.1 coins, 35 triangles would pay only 4.
        _game.StartFirstLevel(StartConditions.InSkin(skin, $"{WavesOn}, {settings}"));
        Begin(new SessionSetup());
    }

    private void Begin(SessionSetup setup)
    {
        // Takes the generation rule from the session that is running, so a level must have been
        // started before. The high score goal and the 50 tiles keep the new session from ending by
        // itself.
        Task start = Manager.StartSession(
            setup with { Tiles = 50, ScoreToWin = 5000, GenerationRule = Manager.Session.Value!.GenerationRule }, CancellationToken.None);
        // The task needs the game loop to go on, so frames are stepped until it has finished.
        _game.StepUntil(() => start.IsCompleted);
    }

    /// <summary>A place in the row that leads from the first slot towards side 0.</summary>
    private HexCoord At(int index) => Board.StartGridPosition + new HexCoord(index, 0);

    private void LayRow(int forests)
    {
        for (int i = 0; i < forests; i++)
            Place(i, EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
    }

    private GameHex Place(int index, HexCoverData tile, int rotation = 0)
    {
        // The tile has to be at the head of the hand before the hex is created and then confirmed.
        // The slot must be free and reachable, or CreateHex returns false and the test fails here.
        Hand.AddTileToHead(Dressed(tile));
        Manager.CreateHex(At(index).WorldPosition(), tile, rotation, isMoving: false).ShouldBeTrue();
        Manager.ApplyGameHexManipulation();
        return Board.GetGameHex(At(index))!;
    }

    private void ShouldBeOver()
    {
        // A finished wave has to be gone from the manager's list, from the world and from the
        // interface, since each could keep a remnant.
        Waves.Waves.ShouldBeEmpty();
        World.Find<CoverWave>().ShouldBeNull();
        World.Find<CoverWaveUIItem>().ShouldBeNull();
    }
}
