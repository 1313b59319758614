/*
 * Builds a menu tab that picks the active tile generator and can log a sample tile. Both the first
 * build and each later choice end in PostprocessGenerator, which rebuilds the sliders to suit the
 * chosen type. The sliders read their start values from the preferences and write changes through
 * GameModel under the same keys.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.DevTools.Tools;

/// <summary>Switches between the generators of common tiles, and tunes the creative one while it is active.</summary>
public sealed class GenerationDevMenuContent : DevMenuContent
{
    private const string TabName = "Generator";

    /// <summary>
    /// Holds just the sliders now shown, so that the next switch can remove them.
    /// </summary>
    private readonly List<DevMenuSliderInt> _creativeGeneratorSliders = [];

    public override void AddContent()
    {
        if (FindObjectOfType<TileGenerator>() is { } tileGenerator)
        {
            GeneratorTypes active = tileGenerator.Generator.GetGeneratorType();
            _devMenu.CreateChoice("Generator", Enum.GetValues<GeneratorTypes>(), active, type => Activate(tileGenerator, type), TabName);
            PostprocessGenerator(active);
        }

        // Created even if no TileGenerator was found, since GenerateTile looks up the hand's
        // generator at each press.
        _devMenu.CreateButton("GenerateTile", GenerateTile, TabName);
    }

    private void Activate(TileGenerator tileGenerator, GeneratorTypes type)
    {
        // The callback keeps the generator found when the menu was built, and that one may be gone
        // by the time a type is chosen.
        if (!tileGenerator.Alive())
            return;

        tileGenerator.ActivateGenerator(type);
        PostprocessGenerator(type);
    }

    private void PostprocessGenerator(GeneratorTypes type)
    {
        // Old sliders go first, whatever the new type is; otherwise choosing Creative twice would
        // show each of them twice.
        foreach (DevMenuSliderInt slider in _creativeGeneratorSliders)
            slider.Object.Destroy();
        // Without this the next switch would destroy the same objects again.
        _creativeGeneratorSliders.Clear();
        if (type != GeneratorTypes.Creative)
            return;

        CreateCreativeGenSlider("Min Types per Tile", CreativeKeys.MinTypesPerCell, 1, 6);
        CreateCreativeGenSlider("Max Types per Tile", CreativeKeys.MaxTypesPerCell, 1, 6);
        CreateCreativeGenSlider("Min Sector Size", CreativeKeys.MinSectorSize, 1, 6);
        CreateCreativeGenSlider("Max Sector Size", CreativeKeys.MaxSectorSize, 1, 6);
        // Adds one weight for each value of the enum, so a new cover gets its slider without a
        // change here.
        foreach (CoverTypes cover in Enum.GetValues<CoverTypes>())
            CreateCreativeGenSlider($"{cover} weight", CreativeKeys.CreateCoverTypeKey(cover), 0, 100);
    }

    private void CreateCreativeGenSlider(string label, string key, int min, int max) => _creativeGeneratorSliders.Add(_devMenu.CreateIntSlider(
        label, Runtime.Current.Preferences.GetInt(key), min, max, value => GameModel.SetIntParam(key, value), invokeOnCreate: false, TabName));

    /// <summary>The tile is only shown as text; the hand stays as it is.</summary>
    private void GenerateTile()
    {
        // Between levels a generator may have no rule and no biome.
        if (FindObjectOfType<TilesHand>()?.Generator is not { } generator || !generator.Alive() || FindSession() == null)
            return;

        string line = $"Tile generated: {generator.Generate()}";
        GameDebug.Log(line);
        _devMenu.ShowMessage(line);
    }
}
