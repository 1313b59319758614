/*
 * Checks, for each booster kind from TileRewardBooster upwards, that two picks shift one measured
 * number by a known amount and that the next level is rid of the shift. The theory looks up a
 * case, which holds the expected change, the moves that end in a number and the settings they
 * need. It plays the moves with the booster, starts the level again, plays them once more and
 * compares the two numbers. Both plays share one BuildingSite, so a play may leave behind only
 * what the start of a level clears.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Bonuses;
using Oskavel.Game.Features.Bonuses.BoosterKinds;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Features.Quests;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Features.CoverWaves;
using Oskavel.Game.Tests.Features.Production;
using Oskavel.Game.Tests.Features.SuperTiles;
using Oskavel.Game.Tests.Flow.Game;
using R3;

namespace Oskavel.Game.Tests.Features.Boosters;

/// <summary>Plays the same moves without a booster and, in the next level, with two picks of it as it is authored.</summary>
public sealed class BoosterKindsTests
{
    /// <summary>
    /// These fragments are bare pairs without braces, because the theory splices them in behind the
    /// bonuses switch.
    /// </summary>
    private const string Productions = """ "game_feature_prod_simple_enabled": 1, "game_production_simple_levelprogress": "[20, 50]" """;
    private const string Quests = """ "game_feature_prodbuildings_enabled": 1, "game_prodbuildings_levelprogress": "[50, 99]" """;

    /// <summary>
    /// A change is the boosted number minus the plain one for two picks together, so a discount is
    /// negative: -1 for ProductionSimpleProgressBooster means that the building pays one tile
    /// sooner. Totals such as site.Stars need no starting value taken off, as an equal start drops
    /// out of the difference.
    /// </summary>
    private static readonly Dictionary<BonusTypes, Case> Cases = new()
    {
        [BonusTypes.TileRewardBooster] = new(2, TilesAtFirstTarget),
        [BonusTypes.KeyDiscount] = new(6, site => Boosters(site).GetBonusValue<KeyDiscountBoosterHandler>()),
        [BonusTypes.FactoryRewardBooster] = new(4, site => After(() => site.Found(default), () => site.Stars)),
        [BonusTypes.UniqueTileRewardBooster] = new(10, site => After(() => PlaceUnique(site), () => site.Stars)),
        [BonusTypes.ProductionRewardBooster] = new(2, site => site.World.Require<QuestManager>().GetQuestRewardWithExtras(0), Quests),
        [BonusTypes.ProductionSimpleRewardBooster] = new(2, site => After(() => GrowProduction(site), () => site.Tiles), Productions),
        [BonusTypes.ProductionProgressBooster] = new(-15, QuestTarget, Quests),
        [BonusTypes.ProductionSimpleProgressBooster] = new(-1, GrowProduction, Productions),
        [BonusTypes.SuperTilesCompleteTilesRewardBooster] = new(6, site => After(() => Build(site), () => site.Tiles)),
        [BonusTypes.MatchingRewardBooster] = new(2, site => After(() => FillHole(site), () => site.Tiles)),
        [BonusTypes.BonusIndicatorDiscountBooster] = new(-6, site => TargetAfter(site, TargetAfter(site, 0))),
        [BonusTypes.CoverWaveRewardBooster] = new(2, CoinsOfWave, CoverWaveTests.WavesOn),
        [BonusTypes.CoverRollChanceBooster] = new(50, site => (int)(100 * Generator(site).Generator.GetCoverTypeBoost(CoverTypes.Forest))),
        [BonusTypes.CoverStarRewardBooster] = new(2, site => After(() => Row(site, 2), () => site.Stars)),
        [BonusTypes.SuperTileRewardBooster] = new(4, TilesAndStarsOfSuperTile),
        [BonusTypes.SolidTilePlaceModificatorBooster] = new(1, TriggersOfSolidTile),
        [BonusTypes.RotationBlockBooster] = new(2, FrozenInHand),
        [BonusTypes.UselessTileBooster] = new(1, UselessOfNextTile),
    };

    /// <summary>
    /// Filtering the enum brings a new booster value into the theory by itself; without an entry in
    /// Cases it fails there with a KeyNotFoundException.
    /// </summary>
    public static TheoryData<BonusTypes> Kinds => [.. Enum.GetValues<BonusTypes>().Where(kind => kind >= BonusTypes.TileRewardBooster)];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_booster_changes_its_number_until_the_next_level(BonusTypes kind)
    {
        (int change, Func<BuildingSite, int> play, string settings) = Cases[kind];
        using var site = new BuildingSite($""" "game_feature_bonuses_enabled": 1, {settings} """);
        var bonuses = site.World.Require<BonusManager>();
        // Forest is tried first since Place lays Forest tiles by default, and a kind without a
        // Forest variant falls back to the lookup by kind alone. The three built by hand have
        // fixed counts: two picks of 3 make the key discount of 6, and two of 0.5 make the full
        // chance that FrozenInHand relies on.
        Bonus booster = kind switch
        {
            BonusTypes.KeyDiscount => new KeyDiscountBooster { Count = 3 },
            BonusTypes.RotationBlockBooster => new RotationBlockBooster { Count = 0.5f },
            BonusTypes.UselessTileBooster => new UselessTileBooster { Count = 50 },
            _ => bonuses.Config.GetBonusByType(kind, CoverTypes.Forest) ?? bonuses.Config.GetBonusByType(kind)!,
        };

        bonuses.Use(booster, withUse: true);
        bonuses.Use(booster, withUse: true);
        int boosted = play(site);
        // Ends both picks and clears the board, so that the second play can use the same places. A
        // booster that outlived its level would bring the difference to 0.
        new Player(site.Game).StartLevel(LevelTypes.Main, BuildingSite.LevelId, seconds: 0.1f);

        (boosted - play(site)).ShouldBe(change);
    }

    private static BoosterManager Boosters(BuildingSite site) => site.World.Require<BoosterManager>();

    private static TileGenerator Generator(BuildingSite site) => site.World.Require<TileGenerator>();

    private static int After(Action moves, Func<int> read)
    {
        moves();
        return read();
    }

    private static void Place(BuildingSite site, HexCoord place, CoverTypes cover = CoverTypes.Forest, bool isProduction = false)
    {
        ProductionFixture.Put(site.World, place, cover, isProduction);
        site.Manager.ApplyGameHexManipulation();
    }

    private static void Row(BuildingSite site, int length)
    {
        // Length 2 covers (0, 0) and (1, 0), which share one Forest edge; at one star per pick for
        // that edge, two picks give the 2 of CoverStarRewardBooster.
        for (int column = 0; column < length; column++)
            Place(site, new HexCoord(column, 0));
    }

    private static void PlaceUnique(BuildingSite site)
    {
        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Field, 6));
        site.Hand.AddTileToHead(tile);
        site.Manager.CreateHex(default, tile, 0, isMoving: false).ShouldBeTrue();
        // Has to be read while the tile is still pending. It is compared with the total of stars
        // and not with a gain, which holds only while nothing else has scored in the level.
        int forecast = site.Session.CurrentReward.Value;
        site.Manager.ApplyGameHexManipulation();
        site.Stars.ShouldBe(forecast);
    }

    private static void Build(BuildingSite site)
    {
        site.Fill(site.Found(default));
        site.AwaitPayments();
    }

    private static HexCoord BuildHole(BuildingSite site)
    {
        var hole = new HexCoord(1, 0);
        List<HexCoord> ring = HexCoord.SingleRing(hole, 1);
        // Walks the ring from the origin, wherever SingleRing puts it, so that each later tile
        // touches the one before. With the origin at index 4 of 6 the order is 4, 5, 0, 1, 2, 3.
        // The hole must border the origin, or IndexOf gives -1 and the first index is out of
        // range.
        for (int i = 0; i < ring.Count; i++)
            Place(site, ring[(ring.IndexOf(default) + i) % ring.Count]);
        return hole;
    }

    private static void FillHole(BuildingSite site)
    {
        HexCoord hole = BuildHole(site);
        // If this first, cancelled filling paid as well, the booster would add more than the 2
        // tiles that its case allows.
        ProductionFixture.Put(site.World, hole, CoverTypes.Forest, isProduction: false);
        site.Manager.CancelGameHexManipulation(); // A preview pays nothing.
        Place(site, hole);
    }

    private static int TilesAtFirstTarget(BuildingSite site)
    {
        // Adds just the score that the first reward asks for; the steps after it let the payment
        // reach the tile count.
        site.Manager.AddScoreInWorldPos(default, TargetAfter(site, 0));
        site.Game.Step(50, 0.1f);
        return site.Tiles;
    }

    /// <summary>
    /// Nested in itself, as for BonusIndicatorDiscountBooster, it looks up the reward at a score
    /// equal to the first target.
    /// </summary>
    private static int TargetAfter(BuildingSite site, int stars) => site.World.Require<ScoreManager>().GetRewardByScore(stars)!.TargetScore;

    /// <summary>Returns the tiles that it takes until the building pays.</summary>
    private static int GrowProduction(BuildingSite site)
    {
        Place(site, default, isProduction: true);
        int column = 0;
        // The limit of 12 ends the loop for a building that never pays. The increment comes before
        // the use, so tiles start at column 1, beside the building, and the column is also their
        // count.
        while (!site.World.Require<ProductionSimpleManager>().RewardInProgress.Value && column < 12)
            Place(site, new HexCoord(++column, 0));
        return column;
    }

    private static int QuestTarget(BuildingSite site)
    {
        Place(site, default, isProduction: true);
        return site.World.Require<QuestManager>().Quests.Single().ProgressionList[0];
    }

    private static int CoinsOfWave(BuildingSite site)
    {
        var waves = site.World.Require<CoverWaveManager>();
        var coins = GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0);
        // Makes the result a gain, so that coins from the boosted play do not count in the plain
        // one.
        int before = coins.Value;
        Row(site, 3);
        waves.CreateWave(default, side: 0);
        site.Game.StepUntil(() => waves.Waves.Count == 0, seconds: 0.1f);
        site.Game.Step(30, 0.1f);
        return coins.Value - before;
    }

    private static int TilesAndStarsOfSuperTile(BuildingSite site)
    {
        Build(site);
        Place(site, new HexCoord(-1, 0), CoverTypes.Town);
        // One sum covers a reward in tiles and in stars; the expected 4 is their joint gain.
        return site.Tiles + site.Stars;
    }

    private static int TriggersOfSolidTile(BuildingSite site)
    {
        // Counting must begin before the placements, and it ends with the method, so the plain
        // play is not counted by the subscription of the boosted one.
        int triggers = 0;
        using IDisposable counting = Boosters(site).OnBoosterTriggered.Subscribe(_ => triggers++);
        Place(site, default);
        Place(site, new HexCoord(1, 0), CoverTypes.Field);
        return triggers;
    }

    /// <summary>The most frozen tiles in a row among twenty that are dealt at a chance of 100%.</summary>
    private static int FrozenInHand(BuildingSite site)
    {
        string dealt = "";
        for (int i = 0; i < 20; i++)
        {
            site.Hand.RemoveCoverData(site.Hand.Tiles[0].UniqId);
            site.Hand.FillTilesQueue(site.Tiles);
            dealt += site.Hand.Tiles[^1].HexState == HexStates.RotationDisable ? '*' : ' ';
        }

        // Splitting at the blanks leaves the runs of frozen tiles: "** ** *" gives lengths 2, 2
        // and 1, so the result is 2, and a hand without frozen tiles gives 0. Expecting 2 at full
        // chance checks that a run is cut off after two tiles.
        return dealt.Split(' ').Max(static row => row.Length);
    }

    private static int UselessOfNextTile(BuildingSite site)
    {
        BuildHole(site);
        int useless = 0;
        using IDisposable counting = Generator(site).OnUselessTileGenerated.Subscribe(_ => useless++);
        Generator(site).GenerateCommon();
        // Only whether the event came matters, so several of them count as 1.
        return Math.Min(useless, 1);
    }

    /// <param name="Change">What the booster adds to the number that Play returns.</param>
    private sealed record Case(int Change, Func<BuildingSite, int> Play, string Settings = "");
}
