/*
 * Checks the game's content from two sides: the shipped files must load, and damaged ones must be
 * refused before the game begins. The first test starts the game and passes each listed file to
 * Load, which picks the reader by folder and fails on a path it doesn't know. The second damages
 * one file in a copy made by ContentCopy, so the shipped files stay untouched, and compares the
 * message of CheckContent.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Layouts;
using Oskavel.Game.Monetization.Store;

namespace Oskavel.Game.Tests.Scenes;

public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so every row of a theory has a game of its own.
    /// </summary>
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>The game reads most files only when it needs them, which may be many levels from the start.</summary>
    [Fact]
    public void All_content_is_loaded_without_an_error()
    {
        // AsShipped leaves out the settings that tests otherwise share, so the game runs on those
        // it ships with.
        _game.StartFirstLevel(new StartConditions { AsShipped = true });

        IReadOnlyList<string> files = Runtime.Current.Content.List();
        // An empty list would let the loop pass without loading anything.
        files.ShouldNotBeEmpty();
        foreach (string file in files)
            Load(file);

        // A reader may log an error instead of throwing, so the log is checked after the last
        // file.
        _game.TakeErrors().ShouldBeEmpty();
    }

    /// <summary>
    /// An asterisk in a reason stands for any text, and a null text means that the file is missing.
    /// A file of zero characters counts as empty. Valid JSON without the needed name is refused by
    /// that name, as with "BiomeConfig" for "BiomeConfigs".
    /// </summary>
    [Theory]
    [InlineData("levels/layouts/OldWell.json", "[1,\n2 3]", "because content/levels/layouts/OldWell.json can't be read:\n*line 2, position *")]
    [InlineData("super-tiles/Japan.json", "", "because content/super-tiles/Japan.json can't be read:\nIt is empty.")]
    [InlineData("super-tiles/Japan.json", "\0\0\0", "because content/super-tiles/Japan.json can't be read:\nIt is empty.")]
    [InlineData("config/GoalsManagerConfig.json", null, "without \"GoalTypeInfos\" in content/config/GoalsManagerConfig.json.")]
    [InlineData("config/CoversConfig.json", "{ \"BiomeConfig\": [{}] }", "without \"BiomeConfigs\" in content/config/CoversConfig.json.")]
    [InlineData("remote-config.json", "[]", "without \"game_settings\" in content/remote-config.json.")]
    public void Content_that_would_cost_saved_levels_is_refused(string file, string? text, string reason)
    {
        string folder = ContentCopy.Use();
        File.WriteAllText(Path.Combine(folder, "texts/._English.json"), "What a Mac notes about the file.");
        // Must pass although the file just written is no JSON: names that begin with "._" are not
        // content. It also shows that the copy is accepted before it is damaged.
        OskavelGame.CheckContent(Runtime.Current.Content);

        File.Delete(Path.Combine(folder, file));
        if (text != null)
            File.WriteAllText(Path.Combine(folder, file), text);
        // Escape turns the asterisk into \*, which then becomes .* in the pattern. The comma is
        // optional, as the message may go on with "because" or "without".
        Should.Throw<ContentException>(() => OskavelGame.CheckContent(Runtime.Current.Content)).Message
            .ShouldMatch($"^The game can't begin,? {Regex.Escape(reason).Replace("\\*", ".*")}$");
        // A missing file is logged as an error besides being refused; the other rows expect no
        // such entry.
        if (text == null)
            _game.ExpectErrors($"content/{file} can't be read");
    }

    /// <summary>
    /// The first case that fits wins, so the exceptions in config and the covers in icons stand
    /// before the general cases for their folders. A pattern with _ takes one name at that depth,
    /// and one with .. takes any depth. A file in a new place ends in the default case and fails
    /// until a reader is added here.
    /// </summary>
    private static void Load(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file);
        switch (file.Split('/'))
        {
            case ["config", "SoundConfig.json"] or ["sounds", _] or ["remote-config.json"]: // The start has read them.
                break;
            case ["config", _]:
                // The file's name must be that of a class. None gives null and the message below,
                // and two of the same name make SingleOrDefault throw.
                Type? config = typeof(OskavelGame).Assembly.GetTypes().SingleOrDefault(type => type.Name == name);
                config.ShouldNotBeNull($"No class reads content/{file}.");
                // The type is known only at run time, so the generic Get is called by reflection.
                // If it throws, the cause is the inner exception.
                typeof(ConfigAssets).GetMethod(nameof(ConfigAssets.Get))!.MakeGenericMethod(config).Invoke(null, null);
                break;
            case ["biomes", _]:
                // Parse throws for a name that is no biome, so a misspelt file fails here as well.
                BiomeArt.Of(Enum.Parse<BiomeTypes>(name)).ShouldNotBeNull(file);
                break;
            case ["landmarks", _]:
                LandmarkTable.Of(Enum.Parse<BiomeTypes>(name)).ShouldNotBeEmpty(file);
                break;
            case ["super-tiles", _]:
                SuperTilesConfig.Read(Enum.Parse<BiomeTypes>(name)).SuperTileConfigs.ShouldNotBeEmpty(file);
                break;
            case ["creatures", _]:
                CreatureTable.Of(Enum.Parse<BiomeTypes>(name)).ShouldNotBeEmpty(file);
                break;
            case ["levels", "layouts", _]:
                ConfigAssets.Get<LevelsManagerConfig>().PredefineDataConfig.GetLevelPredefineDataById(name).ShouldNotBeNull(file);
                break;
            case ["levels", "regions", _]:
                // The list must name the file too, or the game would never ask for it.
                ConfigAssets.Get<RegionsManagerConfig>().Regions.ShouldContain(name);
                ConfigAssets.Get<RegionsManagerConfig>().GetRegions(name).ShouldNotBeNull(file);
                break;
            case ["levels", "decorations", _]:
                ConfigAssets.Get<LevelDecorationManagerConfig>().GetDecorList().ShouldContain(decoration => decoration.Name == name, file);
                break;
            case ["icons", "covers", _]:
                CoverIcons.Find($"{BiomeTypes.Standard}_{name}").ShouldNotBeNull(file).At(new Vector2(16), density: 1);
                break;
            case ["icons", ..]:
                // A sprite's key is its path below icons without the extension, so icons/a/b.png
                // would be a/b.
                Sprites.Get(Path.ChangeExtension(file["icons/".Length..], null)).At(new Vector2(16), density: 1);
                break;
            case ["store", _]:
                IAPSettings.Load().ShouldNotBeNull(file);
                break;
            case ["texts", ..]:
                Runtime.Current.Content.ReadJson<Dictionary<string, string>>(file).ShouldNotBeEmpty(file);
                break;
            case ["publisher-sdk.example.json"]: // Only people read it.
            case ["remote-config.example.json"]: // The tests of the reward offer start the game with it.
            case ["shaders", ..]: // They need a graphics driver: the desktop's tests compile them.
                break;
            default:
                Assert.Fail($"This test doesn't know how content/{file} is loaded.");
                break;
        }
    }
}
