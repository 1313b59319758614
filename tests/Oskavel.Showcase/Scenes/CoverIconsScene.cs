/*
 * Shows cover icons in a grid, with a row for each biome whose files exist and a column for each
 * entry of the cover list. Build first makes CoverIcons the source of sprites, since Add looks up
 * each icon through it by name. A cell holds the icon at size 60, and below it the grey one at 32
 * and a small coloured one at 24. The icon of a hidden cover stands alone at the bottom.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Showcase.Scenes;

/// <summary>The icon of every cover in every biome, in colour and in grey, large and as small as in a text.</summary>
public sealed class CoverIconsScene : IShowcaseScene
{
    private const float Apart = 92;

    private static readonly CoverTypes[] Covers =
        [.. Enumerable.Range(1, 10).Select(cover => (CoverTypes)cover), CoverTypes.Mystic, CoverTypes.Chameleon];

    public string Name => "Icons of covers";

    public void Build(Runtime runtime)
    {
        Sprites.SetSource(CoverIcons.Find);
        UiNode root = ShowcaseCanvas.Add(runtime, "F3EADB");
        BiomeTypes[] biomes = [.. Enum.GetValues<BiomeTypes>().Where(BiomeFiles.Exists)];
        for (int row = 0; row < biomes.Length; row++)
        {
            for (int i = 0; i < Covers.Length; i++)
            {
                string name = CoversManager.GetCoverSpriteName(biomes[row], Covers[i]);
                // The twelve columns are centred around x = 0: the first is at (0 - 5.5) * 92 =
                // -506 and the last at 506. Rows go down by 108, so the small icons, 48 below the
                // large one, stay above the next row.
                Vector2 place = new((i - (Covers.Length - 1) / 2f) * Apart, 312 - row * 108);
                Add(root, name, place, 60);
                Add(root, $"{name}_Gray", place + new Vector2(-16, -48), 32);
                Add(root, name, place + new Vector2(18, -48), 24);
            }
        }

        Add(root, "cover_hidden", new Vector2(0, -325), 48);
    }

    private static void Add(UiNode root, string name, Vector2 place, float size)
    {
        UiNode node = root.AddChild(name);
        node.Layer = root.Layer;
        (node.SizeDelta, node.AnchoredPosition) = (new Vector2(size), place);
        node.Add<Image>(image => image.Sprite = Sprites.Get(name));
    }
}
