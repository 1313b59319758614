/*
 * Binds ChoiceSwitcher to the biome of a new endless land. A step ends in Choose, which passes the
 * biome to LocationsManager; label and arrows follow its Biome stream, not the click.
 */
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.Lands;

public sealed class BiomeSwitcher : ChoiceSwitcher<BiomeTypes>
{
    protected override ReadOnlyReactiveValue<BiomeTypes> Chosen => Locations.Biome;

    /// <summary>
    /// Read from the config once per switcher; its order is the order of the arrows.
    /// </summary>
    protected override List<BiomeTypes> Choices { get; } = [.. Biomes.BiomeInfos.Select(info => info.BiomeType)];

    private static BiomesInfoConfig Biomes => ConfigAssets.Get<BiomesInfoConfig>();

    public static void AddTo(UiNode parent)
    {
        UiNode row = parent.AddChild("Biome");
        (Button prev, Button next, Label label) = AddParts(row);
        row.Add(new BiomeSwitcher { PrevButton = prev, NextButton = next, Label = label });
    }

    protected override void Choose(BiomeTypes choice) => Locations.SetBiome(choice);

    protected override string NameKeyOf(BiomeTypes choice) => Biomes.GetNameKey(choice);
}
