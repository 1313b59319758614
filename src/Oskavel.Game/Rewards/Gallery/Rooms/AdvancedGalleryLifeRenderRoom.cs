/*
 * Builds a tile with creatures on the turntable of a render room. Init clears the old stage, moves
 * the room to its place, aims the camera, and adds the habitat and then either wanderers or one
 * fixed creature. Wanderers walk on a surface built at the world position of the ground, so the
 * room must have its place before they are added. ShowAlone alters what a small Init has built,
 * and the next Init starts afresh with a new stage.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Walking;
using Oskavel.Game.Art.Creatures;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Features.Creatures.Behaviours;
using Oskavel.Game.Features.Walking;

namespace Oskavel.Game.Rewards.Gallery.Rooms;

/// <summary>Shows a kind of creature on a tile of its cover, before a clear background: a few that wander, or one from close by.</summary>
public sealed class AdvancedGalleryLifeRenderRoom(SceneObject root) : AdvancedGalleryBaseRenderRoom(root)
{
    private const float Pitch = 27;

    /// <summary>How much larger than on the board the tile is.</summary>
    private const float TileScale = 3.2f, SmallTileScale = 1.2f;

    /// <summary>How far the camera stands from a tile that isn't scaled.</summary>
    private const float Distance = 5.2f, SmallDistance = 6.2f;

    /// <summary>
    /// 0.75 * 3.2 = 2.4. It is based on the large tile, as only that one has wanderers.
    /// </summary>
    private const float FloorRadius = 0.75f * TileScale;
    private const float WanderRadius = 3;
    /// <summary>
    /// Creatures start within 0.8 * 2.4 = 1.92 of the middle; the reach is how far from the wished
    /// point the walking surface may be found.
    /// </summary>
    private const float SpawnShare = 0.8f, SpawnReach = 0.9f;

    /// <summary>
    /// Parent of all that Init builds, so destroying it removes the habitat and the creatures too.
    /// </summary>
    private SceneObject? _stage;
    private SceneObject? _habitat;

    /// <param name="small">Shows one creature that stays in its place, even while it is locked. Otherwise a locked kind's tile is empty.</param>
    public void Init(LifeConfig lifeConfig, BiomeTypes biome, bool small = false)
    {
        ClearStage();
        Enter(biome);
        float scale = small ? SmallTileScale : TileScale;
        Camera.Object.LocalEuler = new Vector3(Pitch, 0, 0);
        // Needs the pitch set just before, because the camera is moved back along its own forward
        // direction.
        LookFrom(small ? SmallDistance : Distance, small);
        _stage = RotationRoot.AddChild("Stage");
        _habitat = Habitat.AddTo(_stage, biome, lifeConfig.CoverType);
        _habitat.LocalScale = new Vector3(scale);
        SceneObject ground = _stage.AddChild("Creatures");
        // The configured height is that of an unscaled tile, so it grows with the tile: 0.1
        // becomes 0.32 on the large one. A cover without a binding counts as height 0.
        ground.LocalPosition = new Vector3(0, (ConfigAssets.Get<NavMeshSurfacesConfig>().GetBinding(lifeConfig.CoverType)?.Height ?? 0) * scale, 0);

        var manager = Runtime.Current.World.Require<LifeManager>();
        if (!small)
            AddWanderers(ground, manager, lifeConfig, biome);
        else if (manager.GetFixedLifePrefab(biome, lifeConfig.LifeId)?.Create(ground).Object is { } creature)
            (creature.LocalScale, creature.LocalEuler) = (new Vector3(lifeConfig.ScaleGallery), new Vector3(0, 125, 0));
    }

    /// <summary>Leaves only the small creature, without its movements, in the middle of the picture, until the next <see cref="Init"/>.</summary>
    public void ShowAlone()
    {
        Animate(RotationRoot, moves: false, hasParticles: false);
        _habitat?.SetActive(false);
        _stage?.LocalPosition = new Vector3(0, -0.25f, 0);
        // The small scale with the shorter distance brings the camera from 6.2 * 1.2 = 7.44 to 5.2
        // * 1.2 = 6.24 units from the point it looks at.
        LookFrom(Distance, small: true);
    }

    public override void OnBeforeReturnToPool()
    {
        ClearStage();
        base.OnBeforeReturnToPool();
    }

    /// <summary>
    /// A flat hexagon as six triangles around the middle, three points each and 18 in all. Each
    /// joins a corner to the one before it, so side 0 asks for corner -1.
    /// </summary>
    private static IEnumerable<Vector3> FloorFaces(Vector3 middle) => Enumerable.Range(0, 6).SelectMany(
        side => (Vector3[])[middle, middle + TileShape.Corner(side, FloorRadius, 0), middle + TileShape.Corner(side - 1, FloorRadius, 0)]);

    private static void AddWanderers(SceneObject ground, LifeManager manager, LifeConfig kind, BiomeTypes biome)
    {
        // A locked kind, one that doesn't walk by AI, or a cover without an agent type leaves the
        // tile without creatures.
        if (!GameModel.IsUnlocked(kind.LifeId) || kind.Mode != LifeMode.AI
            || !Runtime.Current.World.Require<GameLocalNavMeshBuilder>().GetAgentTypeID(kind.CoverType, out int agentType))
            return;

        // The surface has to be built before the loop, which looks for starting points on it.
        ground.Add(new WalkingSurface { Kind = agentType, Source = () => FloorFaces(ground.Position) }).Build();
        // The count is an upper limit: a try that finds no point near its wish is skipped, not
        // repeated.
        for (int i = 0; i < kind.MaxCountGallery; i++)
        {
            Vector3 wish = ground.Position + SpawnShare * FloorRadius * GlobalRandom.InsideUnitDisc().ConvertToVector3();
            if (!WalkingSurfaces.Current.TryFindNearest(wish, SpawnReach, agentType, out Vector3 point)
                || manager.GetLifePrefab(biome, kind.LifeId)?.Create(ground) is not NavMeshLife life)
                continue;

            (life.Object.Position, life.LifeId, life.CircleRadiusOfRandomPoint) = (point, kind.LifeId, WanderRadius);
            life.Agent.HeightOffset += kind.HeightOverrideGallery;
            life.ScaleForGallery(kind.ScaleGallery);
            life.Init(manager, agentType, int.MaxValue, HexCoordExt.GridPosFromWorld(point), kind.CoverType);
        }
    }

    /// <summary>
    /// Steps back from a point slightly above the tile's middle. Height and distance both grow with
    /// the tile: the large one is seen from 5.2 * 3.2 = 16.64 units, which must stay within the
    /// camera's far limit of 50.
    /// </summary>
    private void LookFrom(float distance, bool small) => Camera.Object.LocalPosition =
        (new Vector3(0, small ? 0.3f : 0.12f, 0) - Camera.Object.Forward * distance) * (small ? SmallTileScale : TileScale);

    private void ClearStage()
    {
        // Switched off first, so the old stage leaves the picture at once, whenever its
        // destruction takes effect.
        _stage?.SetActive(false);
        _stage?.Destroy();
        _stage = _habitat = null;
    }
}
