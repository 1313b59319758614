/*
 * Grows animals, smoke and birds on boards of whole tiles and checks how many appear, where they
 * stay and what makes them leave or unlocks them. Start launches the game with the feature on,
 * unlocks the named creatures and opens a level that cannot run out early. Lay then covers a
 * stretch of a spiral with one kind of ground, and Pass lets time run in frames of a tenth of a
 * second. The last tests leave the board aside and check the creature table against texts, gallery
 * and level rules.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Features.Walking;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Scenes;
using R3;

namespace Oskavel.Game.Tests.Features.Creatures;

public sealed class CreaturesTests : IDisposable
{
    private const string Sheep = "creature_sheep", Swan = "creature_swan", Birds = "life_birds", Chimney = "life_smoke";
    private const float Frame = 0.1f;

    private readonly TestGame _game = new();

    private World World => _game.Runtime.World;
    private LifeManager Manager => World.Require<LifeManager>();
    private GridBehaviour Board => World.Require<GridBehaviour>();
    private GameManager Levels => World.Require<GameManager>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Unlocked_creatures_grow_in_number_with_their_ground_and_stay_on_it()
    {
        Start(Sheep, Swan);
        // Three fields carry two sheep and two water tiles one swan, after 15 seconds for them to
        // appear.
        Lay(CoverTypes.Field, 0, 3);
        Lay(CoverTypes.Water, 3, 2);
        Pass(15);
        (Living(Sheep).Count, Living(Swan).Count, Manager.Life.Count).ShouldBe((2, 1, 3));

        Vector3[] before = [.. Manager.Life.Select(life => life.Object.Position)];
        HashSet<NavMeshLifeMovingStates> states = [];
        for (int second = 0; second < 40; second++)
        {
            Pass(1);
            foreach (NavMeshLife life in Manager.Life.Cast<NavMeshLife>())
            {
                // The tiles are of one cover, so the list must equal the creature's own ground
                // exactly. A creature beyond the board would have no hex here and fail as well.
                Board.GetGameHex(HexCoordExt.GridPosFromWorld(life.Object.Position))!.HexCoverData!.GetCoverTypes().ShouldBe([life.CoverType]);
                states.Add(life.MovingState.Value);
            }
        }

        // Over 40 seconds the animals together must have shown two different moving states, so
        // they neither stand still nor walk without end.
        states.Count.ShouldBe(2);
        Manager.Life.ShouldAllBe(life => !before.Contains(life.Object.Position));
        Living(Sheep).Cast<NavMeshLife>().Select(life => life.SpawnedPos).ShouldBeUnique();
    }

    [Fact]
    public void Smoke_and_birds_need_no_unlock_and_leave_after_their_time()
    {
        Start();
        Lay(CoverTypes.Town, 0, 9);
        Lay(CoverTypes.Forest, 9, 4);
        Pass(5.5f);
        (Living(Chimney).Count, Living(Birds).Count).ShouldBe((2, 1));

        // The departures of these three are recorded themselves, because others may grow in their
        // place and hide them in a plain count. A set counts an object once even if it is reused
        // from the pool and returned again.
        HashSet<LifeBase> gone = [];
        foreach (LifeBase life in Manager.Life)
            life.OnReturnToPoolAsObservable().Subscribe(_ => gone.Add(life));
        Pass(45);
        gone.Count.ShouldBe(3);
    }

    [Fact]
    public void Nothing_is_left_floating_when_the_tiles_are_erased()
    {
        Start(Sheep);
        Lay(CoverTypes.Field, 0, 3);
        Lay(CoverTypes.Town, 3, 4);
        Pass(10);
        (Living(Sheep).Count, Living(Chimney).Count).ShouldBe((2, 1));

        // The keys are copied first, since removing a hex changes the collection that is being
        // walked.
        foreach (HexCoord place in Board.GameHexes.Keys.ToList())
        {
            Board.SelectGameHex(place);
            Board.RemoveCurrentGameHex();
        }

        // Smoke has to vanish together with its tile, while the sheep get three seconds to leave.
        Living(Chimney).ShouldBeEmpty();
        Pass(3);
        Manager.Life.ShouldBeEmpty();
    }

    [Fact]
    public void Creatures_go_with_the_feature_and_with_the_level()
    {
        Start(Sheep);
        Lay(CoverTypes.Field, 0, 2);
        Lay(CoverTypes.Town, 2, 4);
        Pass(6);
        // The ground stays as it is while the feature is off, so switching it on again must be
        // enough for both kinds to return.
        Manager.SetEnable(false, devLockState: false);
        Pass(6);
        Manager.Life.ShouldBeEmpty();

        Manager.SetEnable(true, devLockState: false);
        Pass(6);
        Manager.Life.Select(life => life.LifeId).ShouldBe([Sheep, Chimney]);

        // The new level has no tiles yet. The sheep is still unlocked, but without ground nothing
        // may live there.
        StartOpenLevel();
        Pass(6);
        Manager.Life.ShouldBeEmpty();
    }

    [Fact]
    public void A_herd_on_its_way_allocates_nothing()
    {
        Start(Sheep);
        Lay(CoverTypes.Field, 0, 4);
        Pass(13);
        // Makes sure that the herd is complete before measuring, since an empty board would pass
        // without proving anything.
        Living(Sheep).Count.ShouldBe(3);
        _game.MemoryTaken(frames: 20).ShouldBe(0);
    }

    /// <summary>
    /// Without remote rules, or with unreadable ones, the sheep comes with level 18. The last case
    /// moves it to level 3 and has spaces around the key, which must be ignored. Its single quotes
    /// keep the rule from ending the quoted setting that holds it.
    /// </summary>
    [Theory]
    [InlineData("", 18, true)]
    [InlineData("", 17, false)]
    [InlineData("unreadable", 18, true)]
    [InlineData("[{'UnlockKey': ' creature_sheep ', 'UnlockType': 0, 'UnlockByLevelLevelType': 'Main', 'UnlockByLevelLevel': 3}]", 3, true)]
    public void Winning_its_level_unlocks_a_creature(string remoteRules, int levelId, bool unlocks)
    {
        _game.StartFirstLevel(new StartConditions { Settings = $""" "game_life_enable": 1, "feature_life_unlocks": "{remoteRules}" """ });
        if (remoteRules == "unreadable")
            _game.ExpectErrors("feature_life_unlocks");
        StartOpenLevel(levelId);
        // Checked before the win, so that the unlock below can only come from winning.
        GameModel.GetUnlock(Sheep).Value.ShouldNotBe(UnlockState.Unlocked);

        Levels.Session.Value!.SetState(Session.States.Win);

        (GameModel.GetUnlock(Sheep).Value == UnlockState.Unlocked).ShouldBe(unlocks);
        // The list of unlocks for the level must agree with what the win really did.
        World.Require<UnlocksManager>().GetLevelUnlocks(LevelTypes.Main, levelId).OfType<LifeUnlock>().Any().ShouldBe(unlocks);
    }

    [Fact]
    public void Every_biome_has_six_creatures_to_collect_each_with_a_name_a_ground_and_a_preview()
    {
        Start();
        AdvancedGalleryLifeRenderRoom room = ConfigAssets.Get<AdvancedGalleryConfig>().LifeRenderRoom.Create();
        foreach (BiomeConfig biome in World.Require<CoversManager>().Config.BiomeConfigs)
        {
            List<CreatureRow> rows = [.. CreatureTable.Of(biome.BiomeType).Where(row => row.Unlock != null)];
            // Three by level, one by collection and two by chest make the six of each biome. The
            // biome is passed along to name the culprit when this fails.
            rows.CountBy(row => row.Unlock!.Value).Select(count => (count.Key, count.Value))
                .ShouldBe([(LifeUnlockType.Level, 3), (LifeUnlockType.Collection, 1), (LifeUnlockType.Chest, 2)], ignoreOrder: true, $"{biome.BiomeType}");
            foreach (CreatureRow row in rows)
            {
                // A text that still contains its key is taken as not translated.
                Localization.LocalizeCode(row.Key).ShouldNotContain(row.Key);
                World.Require<GameLocalNavMeshBuilder>().Config.GetBinding(row.Cover).ShouldNotBeNull(row.Key);
                room.Init(row.ToLifeConfig(), biome.BiomeType);
                // While the creature is locked, the room must not show it.
                room.Object.GetAllInChildren<NavMeshLife>().ShouldBeEmpty();

                GameModel.SetUnlock(row.Key, UnlockState.Unlocked, "Test");
                // The room is set up again after the unlock, so that it is built for the new
                // state. It then gets 0.7 seconds to bring the creatures in.
                room.Init(row.ToLifeConfig(), biome.BiomeType);
                Pass(0.7f);
                room.Object.GetAllInChildren<NavMeshLife>().Count(life => !life.IsLeaving).ShouldBe(row.CountInGallery, row.Key);
            }
        }
    }

    [Fact]
    public void A_creature_that_is_won_finds_its_ground_in_the_next_level()
    {
        Start();
        var levels = World.Require<LevelsManager>();
        // Collects the creatures without a home together with the covers on offer, so a failure
        // names all of them at once.
        List<string> homeless =
        [
            .. from biome in Enum.GetValues<BiomeTypes>()
               from row in CreatureTable.Of(biome)
               where row.Unlock == LifeUnlockType.Level
               let covers = levels.GetOrCreateLevel(LevelTypes.Main, row.LevelId + 1)!.Data.GenRule.TypesWeights.Select(weighted => weighted.CoverType)
               where levels.Config.GetLevelBiomeType(LevelTypes.Main, row.LevelId + 1) != biome || !covers.Contains(row.Cover)
               select $"{row.Key}: {string.Join(", ", covers)}",
        ];
        homeless.ShouldBeEmpty();
    }

    private void Start(params string[] unlocked)
    {
        _game.StartFirstLevel(new StartConditions { Settings = """ "game_life_enable": 1 """ });
        // Unlocks are set before the open level starts, so they hold from its first frame.
        foreach (string id in unlocked)
            GameModel.SetUnlock(id, UnlockState.Unlocked, "Test");
        StartOpenLevel();
    }

    private void StartOpenLevel(int id = 0)
    {
        // Borrows the rule of the running session, so a level must be active. With 99 tiles and an
        // unreachable score the level stays open, whatever a test lays.
        var setup = new SessionSetup { Id = id, LevelType = LevelTypes.Main, GenerationRule = Levels.Session.Value!.GenerationRule, Tiles = 99, ScoreToWin = int.MaxValue };
        Task start = Levels.StartSession(setup, CancellationToken.None);
        _game.StepUntil(() => start.IsCompleted);
    }

    /// <summary>Places whole tiles on a spiral around the first slot.</summary>
    private void Lay(CoverTypes cover, int first, int count)
    {
        // The two numbers select a stretch of this order: 0 and 3 take the first slot and the next
        // two, and 3 and 4 go on from there. Stretches must not overlap, as CreateHex has to
        // succeed, and have to follow on from tiles already laid.
        HexCoord[] spiral = [Board.StartGridPosition, .. HexCoord.AreaRing(Board.StartGridPosition, 2)];
        foreach (HexCoord place in spiral.Skip(first).Take(count))
        {
            Cover template = World.Require<CoversManager>()
                .GetCoverByPattern(BiomeTypes.Standard, cover, CoverRarityTypes.Common, HexExt.FullPattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true)!.Prototype;
            HexCoverData tile = HexCoverData.OfSolid(template, BiomeTypes.Standard, CoverRarityTypes.Common);
            World.Require<TilesHand>().AddTileToHead(tile);
            Levels.CreateHex(place.WorldPosition(), tile, 0, isMoving: false).ShouldBeTrue();
            Levels.ApplyGameHexManipulation();
        }
    }

    private List<LifeBase> Living(string lifeId) => [.. Manager.Life.Where(life => life.LifeId == lifeId)];

    /// <summary>
    /// Runs whole frames and drops a remainder, so 15 seconds are 150 frames.
    /// </summary>
    private void Pass(float seconds) => _game.Step((int)(seconds / Frame), Frame);
}
