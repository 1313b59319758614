/*
 * Lays a tile for each creature that has a gallery template and stands the creature on it as a
 * child, with a row for each biome that has creatures. Tiles and light come from the standard
 * biome throughout, so the rows differ in their creatures alone.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Creatures;

namespace Oskavel.Showcase.Scenes;

/// <summary>The creatures of each biome in a row, enlarged, each on its cover.</summary>
public sealed class CreaturesScene : IShowcaseScene
{
    public string Name => "Creatures";

    public void Build(Runtime runtime)
    {
        var table = new LandscapeTable(runtime, BiomeTypes.Standard);
        // Biomes without creatures are dropped before Index counts, so they leave no empty rows.
        foreach ((int row, BiomeTypes biome) in Enum.GetValues<BiomeTypes>().Where(biome => CreatureTable.Of(biome).Count > 0).Index())
        {
            BiomeLifeConfig life = BiomeLifeConfig.Of(biome);
            // Settings and templates belong together by their position in the two lists, and Zip
            // stops at the end of the shorter one. The column is counted before the check below,
            // so a creature without a gallery template leaves a gap in its row.
            foreach ((int column, (LifeConfig kind, LifeTypeData templates)) in life.SpawnSettings.Zip(life.LifeTypeDatas).Index())
            {
                if (templates.GalleryFixedPrefab is not { } template)
                    continue;

                CoverTypes cover = kind.CoverType == CoverTypes.Water ? CoverTypes.Water : CoverTypes.Sand;
                SceneObject creature = template.Create(table.Lay(new Vector3((column - 3) * 1.85f, 0, (1 - row) * 3.2f), (cover, HexExt.FullPattern, 0))).Object;
                // The height is relative to the tile: swimmers sink a little below its origin, the
                // others stand above it.
                creature.LocalPosition = new Vector3(0, cover == CoverTypes.Water ? -0.055f : 0.07f, 0);
                (creature.LocalScale, creature.LocalEuler) = (new Vector3(kind.ScaleGallery), new Vector3(0, 125, 0));
            }
        }

        table.Look(56, 32, new Vector3(0, 0.4f, -5.2f), fieldOfView: 13);
    }
}
