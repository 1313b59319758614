/*
 * Tests which biome a land is played in, both when an old save is resumed and when a new biome's
 * content file appears. Each test prepares the store in the callback given to KillableGame, then
 * checks the result and hands over to PlayFiveTiles. That helper proves that the session has the
 * expected biome and that the tiles coming to the hand are made of it.
 */
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Records;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Screens.Lands;

namespace Oskavel.Game.Tests.Levels;

public sealed class BiomeTests
{
    [Theory]
    [InlineData(BiomeTypes.ModernCasual, "1.27.0", BiomeTypes.ModernCasual)]
    [InlineData(BiomeTypes.WestSummer, "1.13.0", BiomeTypes.ModernCasual)]
    [InlineData(BiomeTypes.India, "1.27.0", BiomeTypes.Standard)]
    public void An_old_stored_level_goes_on_in_a_biome_that_the_game_has(BiomeTypes stored, string version, BiomeTypes resumed)
    {
        // One tile serves both the grid cell and the generator's data. Pattern 7 is sectors 0 to 2
        // and 56 is sectors 3 to 5, so the two covers fill the tile without overlapping. With two
        // dollar signs, single braces stay JSON and double ones insert values.
        string tile = $$"""
            {
              "Covers": [
                { "BiomeType": "{{stored}}", "CoverType": "Forest", "CoverName": "Forest_111000", "Pattern": 7, "Shape": "TypeA" },
                { "BiomeType": "{{stored}}", "CoverType": "Field", "CoverName": "Field_111000", "Pattern": 56, "Shape": "TypeA" }
              ],
              "Biome": "{{stored}}", "Shape": "TypeA", "UniqId": 5
            }
            """;
        string record = $$"""
            {
              "Guid": "old", "Id": 0, "LevelType": 0, "Version": "{{version}}", "Biome": {{(int)stored}}, "Score": 7, "ScoreToWin": 500, "Turn": 3, "Tiles": 12,
              "Grid": {
                "Cells": [{ "GridHexType": 0, "GridPosX": 1, "GridPosY": 2, "CoverData": {{tile}} }],
                "Bounds": [{ "GridHexType": 1, "GridPosX": 2, "GridPosY": 2 }]
              },
              "GenData": { "Covers": [{{tile}}] }
            }
            """;
        using var run = new KillableGame(store =>
        {
            store.SetText("Save", "old");
            // Sessions are stored compressed under their guid, and the "Save" entry names the one
            // to resume.
            store.SetText("Session_old", CompressionExt.Compress(record));
        });

        PlayFiveTiles(run, resumed);

        (run.Session.Guid, run.Session.Turn.Value).ShouldBe(("old", 8));
        // The stored cell keeps its kinds of cover even where the biome has been replaced.
        run.Board.GetGameHex(new HexCoord(1, 2))!.Object.GetAllInChildren<Cover>().Select(cover => cover.CoverType)
            .ShouldBe([CoverTypes.Forest, CoverTypes.Field], ignoreOrder: true);
    }

    [Fact]
    public void A_new_biome_file_is_a_land_that_can_be_chosen_and_played()
    {
        using var run = new KillableGame(store =>
        {
            store.SetInt(GameKeys.Progress, 4);
            string content = ContentCopy.Use();
            // Standard's file under India's name is enough to make India a land. The copy goes
            // into the folder that ContentCopy gives.
            File.Copy(Path.Combine(content, BiomeFiles.NameOf(BiomeTypes.Standard)), Path.Combine(content, BiomeFiles.NameOf(BiomeTypes.India)));
        });
        Sprites.SetSource(CoverIcons.Find);
        LocationsManager locations = run.World.Require<LocationsManager>();
        BiomeSwitcher.AddTo(run.Game.AddCanvas().AddChild("Choice"));
        run.Game.Step();
        BiomeSwitcher switcher = run.Game.Find("Choice").GetInChildren<BiomeSwitcher>()!;
        (locations.Biome.Value, switcher.Label.Text, switcher.PrevButton.IsInteractable).ShouldBe((BiomeTypes.Standard, "Green Country", false));

        // Steps on until the next button goes dead, which must be at India. The number of biome
        // types bounds the loop, so a switcher that never stops fails the check below instead of
        // hanging.
        for (int i = 0; i < Enum.GetValues<BiomeTypes>().Length && switcher.NextButton.IsInteractable; i++)
            switcher.Change(1);
        locations.Biome.Value.ShouldBe(BiomeTypes.India);
        ConfigAssets.Get<BiomesInfoConfig>().GetPreviewSprite(BiomeTypes.India).ShouldBeOfType<TextureSprite>();
        ConfigAssets.Get<CoverTypesConfig>().GetSprite(BiomeTypes.India, CoverTypes.Forest).Size.X.ShouldBeGreaterThan(0);
        run.Manager.StartNewEndless(DifficultyTypes.Normal, locations.Config.GetRandomGenRule(DifficultyTypes.Normal)!, locations.Biome.Value);

        PlayFiveTiles(run, BiomeTypes.India);
    }

    /// <summary>
    /// Expects a session that is starting or resuming, and gives it twenty steps to reach play. The
    /// tile in hand is checked before each placement, since placing brings up the next one.
    /// </summary>
    private static void PlayFiveTiles(KillableGame run, BiomeTypes biome)
    {
        run.Game.Step(20, seconds: 0.25f);
        (run.Manager.GameState.Value, run.Session.Biome.Value).ShouldBe((GameStates.Game, biome));
        for (int i = 0; i < 5; i++)
        {
            run.Hand.GetCurrentTile()!.Elements.ShouldAllBe(element => element.BiomeType == biome);
            run.Place();
            run.Game.Step(4, seconds: 0.25f);
        }
    }
}
