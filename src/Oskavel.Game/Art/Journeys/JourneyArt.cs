/*
 * Supplies the scene objects for a biome's journeys: travellers, homes, pennants and target tiles.
 * They all pass through Add, which builds a model the first time its name is asked for and
 * afterwards shows the stored part under a new holder. A target tile carries both of its states
 * from the start, and a NavMeshQuestTarget swaps them when the traveller arrives.
 */
using System.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.NavMeshQuests;
using R3;

namespace Oskavel.Game.Art.Journeys;

/// <summary>
/// A biome's travellers with their homes and targets: a boat on water, and a hiker on land. Each mesh is made when it is first shown.
/// </summary>
internal sealed class JourneyArt(BiomeRecipe recipe, CoverMaterials materials)
{
    /// <summary>A traveller has arrived when it comes this near to the middle of the target's tile.</summary>
    private const float ArrivalRadius = 0.2f;

    private const float GladeLevel = 0.025f;

    /// <summary>
    /// Built parts by name. A name must tell apart whatever changes the shape, such as "Forest
    /// target" and "Forest target reached"; two models with one name would share the first one's
    /// mesh.
    /// </summary>
    private readonly CachedArt<Dictionary<string, LandmarkPart>> _built = new(static () => []);

    /// <summary>The tiles of the targets, for those of their covers that the biome has.</summary>
    public IEnumerable<ITemplate<Cover>> Targets => new[] { CoverTypes.Water, CoverTypes.Forest }.Where(recipe.Covers.ContainsKey).Select(TargetOf);

    /// <summary>
    /// Covers other than Water get the hiker. The holder keeps its default position, unlike those
    /// from AddOnFloor.
    /// </summary>
    public SceneObject AddTraveller(SceneObject root, CoverTypes cover, bool isUnderWay) => Add(
        root,
        $"{cover} traveller {(isUnderWay ? "under way" : "at rest")}",
        cover == CoverTypes.Water
            ? new BoatModel(recipe.Architecture, recipe.Journeys, isUnderWay)
            : new HikerModel(recipe.Architecture, recipe.Journeys, isUnderWay),
        travels: true);

    public SceneObject AddHome(SceneObject root, CoverTypes cover) =>
        AddOnFloor(root, cover, "home", new HomeModel(recipe.Journeys, cover == CoverTypes.Water));

    public SceneObject AddPennant(SceneObject root, CoverTypes cover) =>
        AddOnFloor(root, cover, "pennant", new PennantModel(recipe.Journeys, cover == CoverTypes.Water));

    /// <summary>
    /// Looks the cover up in the recipe, so it must be one that the biome has; Targets filters for
    /// that first.
    /// </summary>
    private SceneryTemplate<Cover> TargetOf(CoverTypes cover)
    {
        string name = NavMeshQuestController.GetTargetCoverName(cover);
        // Built when the first tile asks for it and then shared by the template's tiles. The model
        // made here is never sculpted: it just tells its Clearing, which is the same in both
        // states.
        var land = new CachedArt<CoverMeshes>(() =>
            new CoverBuilder(name, recipe.Palette, cover, HexExt.FullPattern) { Yard = TargetModelOf(cover, isReached: false).Clearing }
                .Build(recipe.Covers[cover].Props));
        return new SceneryTemplate<Cover>(
            name,
            () => new Cover { CoverType = cover, GroupName = name, SegCount = 6, TileType = CoverRarityTypes.NavMeshQuest },
            root =>
            {
                SceneObject target = root.AddChild("Target");
                SceneObject waiting = AddOnFloor(target, cover, "target", TargetModelOf(cover, isReached: false));
                SceneObject reached = AddOnFloor(target, cover, "target reached", TargetModelOf(cover, isReached: true));
                reached.SetActive(false);
                // Hangs on the waiting state, so it disappears with it on arrival.
                TileEffects.AddBeacon(waiting, "FFC83D", radius: 0.7f);
                target.Add<SphereVolume>().Radius = ArrivalRadius;
                var state = target.Add(new NavMeshQuestTarget { HideObjects = [waiting], ShowObjects = [reached], CompletionFx = TileEffects.Activate });
                // A pooled tile may be used again, so its target goes back to the waiting state.
                // The Cover must already be on the root when this runs.
                root.Get<Cover>()!.OnReturnToPoolAsObservable().Subscribe(_ => state.ResetState());
                materials.AddLook(root, cover, land.Value);
            });
    }

    private LandmarkModel TargetModelOf(CoverTypes cover, bool isReached) => cover == CoverTypes.Water
        ? new LighthouseModel(recipe.Architecture, recipe.Journeys, isReached)
        : new CabinModel(recipe.Architecture, recipe.Journeys, isReached);

    /// <summary>
    /// Rests the model on the lake's surface for Water, and otherwise on the glade's level.
    /// </summary>
    private SceneObject AddOnFloor(SceneObject root, CoverTypes cover, string name, LandmarkModel model)
    {
        SceneObject shown = Add(root, $"{cover} {name}", model, travels: false);
        shown.LocalPosition = new Vector3(0, cover == CoverTypes.Water ? GroundStyle.LakeLevel : GladeLevel, 0);
        return shown;
    }

    private SceneObject Add(SceneObject root, string name, LandmarkModel model, bool travels)
    {
        // Sculpting happens on a miss alone; on a hit the model passed in goes unused.
        if (!_built.Value.TryGetValue(name, out LandmarkPart? part))
            _built.Value[name] = part = model.Build(recipe.Palette);
        SceneObject holder = root.AddChild(name);
        LandmarkTemplates.Show(part, holder, materials, travels ? [Motion.Carried] : []);
        return holder;
    }
}
