/*
 * Turns landmark rows and bonus tiles into cover templates, and puts the finished models into the
 * scene. Of and OfBonusTiles choose a model and hand TemplateOf a function that creates it. The
 * template builds the model and the land around it through one cached value, which is first read
 * when a cover is set up. Show then walks the tree of parts and makes scene objects for them,
 * passing down the motions that carry each part.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Features.UniqueTiles.Landmarks;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>Makes a cover template for each row of a biome's <see cref="LandmarkTable"/>. Its meshes are made when it is first shown.</summary>
internal static class LandmarkTemplates
{
    private static readonly Material Light = new("Glow", "Light of a landmark") { Color = Paints.Lamp };

    public static IEnumerable<ITemplate<Cover>> Of(BiomeTypes biome, BiomeRecipe recipe, CoverMaterials materials)
    {
        foreach (LandmarkRow row in LandmarkTable.Of(biome))
        {
            // The class is found by name in the namespace of its biome, as MiddleEast.Palace is.
            // Renaming or moving a model therefore breaks its row, which is logged and left out
            // while the others go on. The instance is only created later, so a class that is no
            // LandmarkModel fails when it is first shown.
            if (typeof(LandmarkModel).Assembly.GetType($"{typeof(LandmarkModel).Namespace}.{biome}.{row.Model}") is { } model)
                yield return TemplateOf(row.Key, row.Cover, CoverRarityTypes.Unique, () => (LandmarkModel)Activator.CreateInstance(model)!, recipe, materials, row.Sound);
            else
                Log.Error($"content/{LandmarkTable.FileOf(biome)}: There is no model '{row.Model}' for {row.Key}.");
        }
    }

    /// <summary>The templates of the bonus tiles whose covers the biome has.</summary>
    public static IEnumerable<ITemplate<Cover>> OfBonusTiles(BiomeRecipe recipe, CoverMaterials materials) =>
        from tile in ConfigAssets.Get<BonusTilesConfig>().BonusTiles
        where recipe.Covers.ContainsKey(tile.CoverType)
        select TemplateOf(tile.UnlockKey, tile.CoverType, CoverRarityTypes.Bonus, () => new BonusTileModel(tile.BonusType), recipe, materials);

    private static SceneryTemplate<Cover> TemplateOf(
        string key, CoverTypes cover, CoverRarityTypes tileType, Func<LandmarkModel> createModel, BiomeRecipe recipe, CoverMaterials materials,
        SoundPlacements sound = SoundPlacements.NONE)
    {
        var look = new CachedArt<(LandmarkPart Building, CoverMeshes Land)>(() =>
        {
            // The same instance tells its clearing and sculpts the building, so the yard left free
            // in the land fits the model.
            LandmarkModel model = createModel();
            var land = new CoverBuilder(key, recipe.Palette, cover, HexExt.FullPattern) { Yard = model.Clearing };
            return (model.Build(recipe.Palette), land.Build(recipe.Covers.GetValueOrDefault(cover)));
        });
        return new SceneryTemplate<Cover>(
            key,
            () => new Cover { CoverType = cover, GroupName = key, UnlockKey = key, SegCount = 6, TileType = tileType },
            root =>
            {
                SceneObject building = root.AddChild("Landmark");
                // Only the building is lifted to the floor; the land is added to the root and
                // keeps its own height.
                building.LocalPosition = new Vector3(0, FloorOf(cover), 0);
                Show(look.Value.Building, building, materials, motions: []);
                materials.AddLook(root, cover, look.Value.Land);
                Play3dSound.AddTo(building, sound);
            });
    }

    /// <param name="motions">Those of the part and of the parts that carry it.</param>
    public static void Show(LandmarkPart part, SceneObject holder, CoverMaterials materials, Motion[] motions)
    {
        // Light comes first, so a ray stays a ray even inside a moving part. A part without a
        // motion of its own still counts as moving if a parent moves. Parts that merely carry
        // others have an empty mesh and get none, and one travelling motion in the chain is enough
        // to drop the shadow.
        if (part.IsLight)
            holder.AddMesh(part.Mesh, Light, castsShadow: false);
        else if (motions.Length == 0)
            materials.AddBuilding(holder, part.Mesh);
        else if (part.Mesh.Positions.Length > 0)
            materials.AddMovingPart(holder, part.Mesh, castsShadow: !motions.Any(motion => motion.Travels));

        foreach (LandmarkPart child in part.Children)
        {
            // The pivot keeps the place in the parent, and a moving part gets an object of its own
            // below it. Lives relies on this: it looks up a ray by the name "Pivot" and adds its
            // points to the parent of the living object.
            SceneObject pivot = holder.AddChild("Pivot");
            Matrix4x4.Decompose(child.Pivot, out Vector3 scale, out Quaternion rotation, out Vector3 position);
            pivot.LocalPosition = position;
            pivot.LocalRotation = rotation;
            pivot.LocalScale = scale;
            // AddLife goes before Motion, because Living also sets Motion.Carried, which would
            // otherwise be taken for a motion to play.
            if (child.AddLife is { } addLife)
            {
                SceneObject living = pivot.AddChild("Part");
                Show(child, living, materials, [.. motions, Motion.Carried]);
                // Must follow Show, since lives such as Hover and Graze look for the children of
                // the object at once.
                addLife(living);
            }
            else if (child.Motion is { } motion)
                Show(child, pivot.AddChild("Part").Add(new MovingPart(motion)).Object, materials, [.. motions, motion]);
            else
                Show(child, pivot, materials, motions);
        }
    }

    /// <summary>The surface of water, or just above the crops and hills of land.</summary>
    private static float FloorOf(CoverTypes cover) => cover switch
    {
        CoverTypes.Water => GroundStyle.LakeLevel,
        CoverTypes.Mountain or CoverTypes.Crystal => 0.125f,
        CoverTypes.Sand => 0.088f,
        CoverTypes.Field => 0.068f,
        _ => 0.025f,
    };
}
