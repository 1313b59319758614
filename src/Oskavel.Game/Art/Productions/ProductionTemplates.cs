/*
 * Turns a biome's recipe into scenery templates for one production cover, a template for each
 * level from 0 to TopLevel. Each template pairs Author, which fills in the cover's data, with
 * AddLook, which builds its scene objects. The land, the working building and the resting building
 * are separate cached pieces of art that AddLook reads, and Sculpt makes both buildings through
 * Site.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Behaviours;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Art.Productions;

/// <summary>Makes the cover templates of a production building, one for each of its levels.</summary>
internal static class ProductionTemplates
{
    /// <summary>From this level on a building keeps its look.</summary>
    public const int TopLevel = 5;

    /// <summary>
    /// The sequence is lazy: enumerating it again makes new templates with new caches, so a caller
    /// should keep the results.
    /// </summary>
    public static IEnumerable<ITemplate<Cover>> Of(BiomeTypes biome, CoverTypes cover, BiomeRecipe recipe, CoverMaterials materials) =>
        Enumerable.Range(0, TopLevel + 1).Select(level =>
        {
            // The group has the same name in every biome, because a saved tile can be moved to another one.
            string group = $"Production_{cover}", name = $"{biome}_{group}_{level}";
            // One yard serves land, cover data and building, so that they agree on size and
            // height. Its radius is 0.64 at level 0 and 0.64 * 1.12 = 0.717 at level 5.
            var yard = new Yard(cover, level);
            var land = new CachedArt<CoverMeshes>(() =>
                new CoverBuilder($"{biome}_{group}", recipe.Palette, cover, HexExt.FullPattern) { Yard = yard.Radius }
                    .Build(recipe.Covers.GetValueOrDefault(cover)));
            CachedArt<Mesh> working = new(() => Sculpt(isAtRest: false)), resting = new(() => Sculpt(isAtRest: true));
            return new SceneryTemplate<Cover>(name, Author, AddLook);

            Cover Author() => new CoverProductionSimple
            {
                CoverType = cover,
                GroupName = group,
                SegCount = 6,
                TileType = CoverRarityTypes.Production,
                Level = level,
                YardHeight = yard.Height,
            };

            void AddLook(SceneObject root)
            {
                SceneObject active = root.AddChild("Working"), inactive = root.AddChild("At rest"), fxRoot = root.AddChild("Effects");
                SceneObject building = materials.AddBuilding(active, working.Value);
                Trades trade = recipe.Productions[cover].Trade;
                // Only the mill's working building gets the rotation; the resting mesh is added
                // without it.
                if (trade == Trades.Mill)
                    building.Add<WindMillInteractiveRotation>();
                Play3dSound.AddTo(active, SoundOf(trade));
                materials.AddBuilding(inactive, resting.Value);
                // The land hangs from the root, outside both states, so it belongs to the working
                // and the resting look alike.
                materials.AddLook(root, cover, land.Value);
                fxRoot.LocalPosition = new Vector3(0, 0.4f, 0);
                root.Add(new ProductionVisual
                {
                    ActiveState = active,
                    InactiveState = inactive,
                    OnActivateFx = TileEffects.ProductionStarts,
                    FxRoot = fxRoot,
                });
            }

            Mesh Sculpt(bool isAtRest)
            {
                var builder = new MeshBuilder();
                // The random source is named after the group, without level, biome or state.
                // Putting the level or the state into that name would give each mesh its own
                // random details.
                var sculptor = new Sculptor(builder, recipe.Palette, NamedRandom.Of(group)) { IsAtRest = isAtRest };
                new Site(sculptor, yard, recipe.Architecture, recipe.Productions[cover]).Sculpt();
                return builder.Build(name).LitFromAbove();
            }
        });

    private static SoundPlacements SoundOf(Trades trade) => trade switch
    {
        Trades.Mill => SoundPlacements.LIFE_AROUND_HARVESTER,
        Trades.Fishery => SoundPlacements.LIFE_AROUND_TRAWLER,
        _ => SoundPlacements.NONE,
    };
}
