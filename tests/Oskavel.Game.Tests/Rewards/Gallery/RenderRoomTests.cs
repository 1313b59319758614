/*
 * Checks the small scenes that the gallery draws landmarks and buildings from, without opening its
 * window. BuildingSite supplies the world, the pool and the config; Rent takes a landmark room
 * from the pool and initialises it. The tests then change its state and inspect materials, cameras
 * and positions. Silhouettes replace the materials of pooled covers, so giving those back
 * unchanged matters as much as the look itself.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Rewards.Gallery;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Features.SuperTiles;

namespace Oskavel.Game.Tests.Rewards.Gallery;

public sealed class RenderRoomTests : IDisposable
{
    private readonly BuildingSite _site = new();

    private AdvancedGalleryConfig Config => _site.World.Require<AdvancedGalleryManager>().Config;

    public void Dispose() => _site.Dispose();

    [Fact]
    public void A_locked_landmark_is_a_silhouette_until_it_is_unlocked_offered_or_opened()
    {
        UniqueTile tile = Landmark();
        // The same locked landmark twice: the plain room must hide it, while the one made for an
        // offer shows it.
        AdvancedGalleryUniqueTileRenderRoom room = Rent(tile), offer = Rent(tile, isForOffer: true);
        // Makes sure there is something to check, as a test over all parts also passes on an empty
        // list.
        PartsOf(room).Count.ShouldBeGreaterThan(2);
        PartsOf(room).ShouldAllBe(part => part.Material == PreviewLooks.Silhouette && !part.CastsShadow);
        IsInColour(offer).ShouldBeTrue();
        (room.Camera.IsOn, offer.Camera.IsOn).ShouldBe((false, true));
        // The rooms share one world, so each stands at a place of its own.
        Vector3.Distance(room.Object.Position, offer.Object.Position).ShouldBe(50);

        room.SetupPopupState();
        _site.Game.Play(1);
        IsInColour(room).ShouldBeTrue();
        // One second in the popup state turns the building by 18 degrees, which gives a forward X
        // of about -0.31.
        room.RotationRoot.Forward.X.ShouldBe(-MathF.Sin(18 * Rotations.DegreesToRadians), 0.02);

        // Going back must undo the popup completely: silhouette on, all cameras of the room off.
        room.SetupDefaultState();
        IsInColour(room).ShouldBeFalse();
        room.Object.GetAllInChildren<Camera>().ShouldAllBe(camera => !camera.IsOn);
        // The room reacts to the unlock by itself, without a new Init or a step.
        GameModel.SetUnlock(tile.UnlockKey, UnlockState.Unlocked, "Test");
        IsInColour(room).ShouldBeTrue();
        (HasFrame(room), HasFrame(offer)).ShouldBe((true, false));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_cover_of_a_silhouette_goes_back_to_its_pool_in_its_own_colours(bool isReturned)
    {
        AdvancedGalleryUniqueTileRenderRoom room = Rent(Landmark());
        // The parts are kept in a list because they can't be found through the room once it is
        // returned or destroyed.
        List<MeshRenderer> parts = PartsOf(room);
        if (isReturned)
            room.ReturnToPool();
        else
            room.Object.Destroy();
        _site.Game.Step();

        parts.ShouldAllBe(part => part.Material != PreviewLooks.Silhouette);
        // A room rented afterwards may get the same cover from the pool, so it must show no trace
        // of the silhouette.
        IsInColour(Rent(Landmark(), isForOffer: true)).ShouldBeTrue();
    }

    [Fact]
    public void Every_building_stays_in_its_picture_while_it_turns()
    {
        // One room serves all blueprints, so each Init also has to clear away the building before
        // it.
        AdvancedGallerySupertileRenderRoom room = Config.SuperTileRenderRoomPrefab.Create();
        room.SetRenderTexture(new RenderTexture(64, 64));
        foreach (SuperTileConfig blueprint in _site.World.Require<CoversManager>().GetSuperTilesConfig(BiomeTypes.Standard)!.SuperTileConfigs)
        {
            room.Init(blueprint, BiomeTypes.Standard);
            room.SetupForPopup();
            // The turns add up, so each building is seen from three more sides.
            for (int turn = 0; turn < 3; turn++)
            {
                room.Rotate(100);
                Vector3[] seen =
                [
                    .. room.RotationRoot.GetAllInChildren<MeshRenderer>().Where(part => part.CastsShadow && !part.IsDestroyed)
                        .SelectMany(part => part.Mesh!.Positions.Where((_, i) => i % 16 == 0).Select(part.Object.ToWorldPoint))
                        .Select(room.Camera.WorldToViewport),
                ];
                // The viewport runs from 0 to 1 with its middle at 0.5. A point at (0.9, 0.5) is
                // 0.4 from the middle; above 0.5 it would be cut off, and a largest distance below
                // 0.25 would mean a building too small in its picture.
                seen.Max(point => MathF.Max(MathF.Abs(point.X - 0.5f), MathF.Abs(point.Y - 0.5f))).ShouldBeInRange(0.25f, 0.5f, blueprint.UniqId);
            }
        }
    }

    /// <summary>
    /// Only the sample hex is searched, which keeps the frame out of the checks on materials.
    /// </summary>
    private static List<MeshRenderer> PartsOf(AdvancedGalleryUniqueTileRenderRoom room) =>
        room.Object.RequireInChildren<SampleHex>().Object.GetAllInChildren<MeshRenderer>();

    private static bool IsInColour(AdvancedGalleryUniqueTileRenderRoom room) => PartsOf(room).All(part => part.Material != PreviewLooks.Silhouette);

    private static bool HasFrame(AdvancedGalleryUniqueTileRenderRoom room) =>
        room.Object.GetAllInChildren<MeshRenderer>().Single(part => part.Object.Name == "Frame").Enabled;

    /// <summary>
    /// The last unique tile of WildWest, which nothing has unlocked at the start.
    /// </summary>
    private static UniqueTile Landmark() => ConfigAssets.Get<CoversConfig>().GetBiomeConfig(BiomeTypes.WildWest)!.GetUniqueTiles()[^1];

    private AdvancedGalleryUniqueTileRenderRoom Rent(UniqueTile tile, bool isForOffer = false)
    {
        AdvancedGalleryUniqueTileRenderRoom room = _site.World.Require<Pool>().CreateObject(Config.UniqueTileRenderRoom, _site.Supers.Object)!;
        room.Init(tile, BiomeTypes.WildWest, isForOffer);
        // One step lets the room take on the state that Init asked for before a test looks at it.
        _site.Game.Step();
        return room;
    }
}
