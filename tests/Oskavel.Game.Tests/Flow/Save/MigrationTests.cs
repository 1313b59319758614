/*
 * Starts the game on preferences as an earlier release would have left them, and checks what
 * Migration and the loading of a session make of them. The stored texts are written in the prepare
 * callback, before the first level starts, so they take the same way as a player's own data. Other
 * tests call Migration directly on a running game.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Features.Talents;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Tests.Flow.Save;

/// <summary>Levels that older releases have stored, read by the whole game.</summary>
public sealed class MigrationTests
{
    /// <summary>
    /// The same record is read under different versions. Its cover number 0 is expected as Plain
    /// for 1.9.5 and for a record without a version, and as None for the later ones. The space at
    /// the end of the unlock key goes only in the 1.20.0 row, and only 1.12.0 leads to
    /// ModernCasual.
    /// </summary>
    [Theory]
    [InlineData("1.9.5", CoverTypes.Plain, "MountainBunker ")]
    [InlineData("", CoverTypes.Plain, "MountainBunker ")]
    [InlineData("1.12.0", CoverTypes.None, "MountainBunker ", BiomeTypes.ModernCasual)]
    [InlineData("1.20.0", CoverTypes.None, "MountainBunker")]
    [InlineData("1.27.0", CoverTypes.None, "MountainBunker ")]
    public void A_stored_level_is_brought_up_to_date_and_played_on(string version, CoverTypes cover, string unlockKey, BiomeTypes biome = BiomeTypes.Standard)
    {
        string tile = $$"""
            {
              "Covers": [{ "BiomeType": "WestSummer", "CoverType": 0, "CoverName": "Plain_111111", "Pattern": 63, "UnlockKey": "MountainBunker " }],
              "Biome": "WestSummer", "Rarity": 0, "UniqId": 5
            }
            """;
        // The tile is used twice, on the board and in the supply of the hand, as both are brought
        // up to date. The unknown member SomethingElse must not stop the reading, and SessionSoft
        // is a number stored as text.
        string record = $$"""
            {
              "Guid": "old", "Id": 0, "LevelType": 0, "Version": "{{version}}", "Biome": 4, "Score": 7, "ScoreToWin": 500, "Turn": 3, "Tiles": 12,
              "Grid": {
                "Cells": [{ "GridHexType": 0, "GridPosX": 1, "GridPosY": 2, "RotDeg": -60, "CoverData": {{tile}} }],
                "Bounds": [{ "GridHexType": 1, "GridPosX": 2, "GridPosY": 2, "LifeTime": 3 }],
                "SomethingElse": 1
              },
              "GenData": { "Covers": [{{tile}}], "Rule": { "Covers": [{ "CoverType": 0, "Weight": 2.0 }, { "CoverType": 2, "Weight": 1.0 }] } },
              "FocusPos": { "x": 1, "y": -2 }, "Data": { "SessionSoft": "9" }
            }
            """;
        using var run = new KillableGame(store =>
        {
            // Save holds the guid of the current level, and the record lies under Session_
            // followed by that guid.
            store.SetText("Save", "old");
            // The oldest row is stored as plain text and the others are compressed. Loading has to
            // accept both.
            store.SetText("Session_old", version == "1.9.5" ? record : CompressionExt.Compress(record));
        });

        Session session = run.Session;
        (session.Guid, session.Turn.Value).ShouldBe(("old", 3));
        session.Biome.Value.ShouldBe(biome, "the game has no WestSummer any more");
        session.GetResourceCount(SessionResourceTypes.Tiles).ShouldBe(12);
        session.GetResourceCount(SessionResourceTypes.Soft).ShouldBe(9);
        foreach (HexCoverData found in new[] { run.Board.GetGameHex(new HexCoord(1, 2))!.HexCoverData!, run.Hand.GetCurrentTile()! })
        {
            found.Biome.ShouldBe(biome);
            found.Elements.Single().CoverType.ShouldBe(cover);
            found.Elements.Single().UnlockKey.ShouldBe(unlockKey);
        }

        run.Board.GetBoundHex(new HexCoord(2, 2))!.LifeTime.ShouldBe(3);
        session.GenerationRule.TypesWeights[0].CoverType.ShouldBe(cover);
        session.GenerationRule.SectorVariants.ShouldNotBeEmpty("the level's own rule helps out");
        // The record holds a single tile for the hand, which is filled up to three.
        run.Hand.Tiles.Count.ShouldBe(3);
        if (cover == CoverTypes.None)
            run.Game.ExpectErrors("Cover type is NONE", "None is Invalid");
    }

    /// <summary>
    /// The rows are JSON that breaks off, JSON with a word where a number belongs, and two texts
    /// that aren't JSON at all.
    /// </summary>
    [Theory]
    [InlineData("{ \"Guid\": \"old\", ")]
    [InlineData("{ \"Guid\": \"old\", \"Tiles\": \"many\" }")]
    [InlineData("AAAA")]
    [InlineData("no level")]
    public void A_level_that_cant_be_read_is_kept_aside_and_the_game_opens_on_the_menu(string text)
    {
        using var run = new KillableGame(store =>
        {
            store.SetText("Save", "old");
            store.SetText("Session_old", text);
        });

        run.Manager.GameState.Value.ShouldBe(GameStates.MainMenu);
        // The text must be kept unchanged under the new key, so that nothing of the player's level
        // is lost.
        run.Store.GetText("Unreadable_Session_old").ShouldBe(text);
        run.Game.ExpectErrors("Unreadable_Session_old");
    }

    /// <summary>
    /// Null stands for a store that knows no version yet, which is not an update. The rows take
    /// 1.27.0 for the current release.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData("1.27.0", false)]
    [InlineData("1.26.0", true)]
    public void A_new_release_is_noticed_once(string? previous, bool isUpdated)
    {
        using var game = new TestGame();
        if (previous != null)
            game.Runtime.Preferences.SetText("CurrentVersion", previous);
        Migration.UpdateVersion();

        Migration.IsUpdated.ShouldBe(isUpdated);
        // The current version has replaced the stored one, so the next start won't notice an
        // update again.
        Migration.GetPreviousVersion().ShouldBe(Migration.GetCurrentVersion());
    }

    /// <summary>
    /// Level 4 is higher than the list of three prices, so the last price counts again: 10 + 20 +
    /// 30 + 30 = 90 on top of the 50 coins. A perk at level 0 returns nothing, and LevelRewardInc
    /// keeps its level.
    /// </summary>
    [Theory]
    [InlineData(PerkTypes.Stash, 4, 0, 50 + 10 + 20 + 30 + 30)]
    [InlineData(PerkTypes.Stash, 0, 0, 50)]
    [InlineData(PerkTypes.LevelRewardInc, 4, 4, 50)]
    public void What_was_paid_for_a_perk_that_everybody_has_now_comes_back_once(PerkTypes perk, int level, int levelLeft, int soft)
    {
        using var run = new KillableGame();
        GameModel.SetGameResourceParam(GameResourceTypes.Soft, 50);
        GameModel.SetIntParam($"Perk_{perk}", level);
        Migration.MigrateSkillsToGlobal(perk, [10, 20, 30]);
        // The second call must pay nothing, as the first has set the level to 0.
        Migration.MigrateSkillsToGlobal(perk, [10, 20, 30]);

        GameModel.GetIntParam($"Perk_{perk}", 0).Value.ShouldBe(levelLeft);
        GameModel.GetGameResourceParam(GameResourceTypes.Soft, 0).Value.ShouldBe(soft);
    }
}
