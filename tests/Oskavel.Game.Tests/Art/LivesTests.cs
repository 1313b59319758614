/*
 * Plays the small scenes that live on buildings and landmarks: a saucer with its cow, a trawler in
 * a harbour and a wagon beside a pumpkin. Each test creates the piece through the same config or
 * template that the game uses, lets game time pass with Play or StepUntil and then reads positions
 * and active flags. The order of the steps matters, since each one starts from the state that the
 * last one left.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Ambience.Decor;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Views;

namespace Oskavel.Game.Tests.Art;

public sealed class LivesTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_saucer_comes_for_the_cow_of_the_ranch_and_leaves_the_corral_as_it_was()
    {
        SceneObject ranch = Building(BiomeTypes.WildWest, "cattle_ranch");
        Cow cow = ranch.RequireInChildren<Cow>();
        // The saucer is inactive until it comes, so a plain search would miss it.
        UFO saucer = ranch.RequireInChildren<UFO>(includeInactive: true);
        Vector3 place = cow.Object.Position;
        // For the first five seconds nothing may happen, which shows that the visit doesn't begin
        // at once.
        _game.Play(5);
        (saucer.Object.IsActive, cow.Object.LocalScale.X).ShouldBe((false, 1));

        _game.StepUntil(() => cow.Object.Position.Y > place.Y + 0.3f);
        // Switches the ranch off while the cow hangs in the air. Switching it on again must put
        // the cow back and send the saucer away, and the visit below then starts afresh.
        ranch.SetActive(false);
        ranch.SetActive(true);
        (saucer.Object.IsActive, cow.Object.Position).ShouldBe((false, place));
        _game.StepUntil(() => cow.Object.Position.Y > place.Y + 0.3f);
        saucer.UfoRay.IsActive.ShouldBeTrue();
        // Heights are set to zero, so this asks only whether the saucer hovers right above the
        // place where the cow stood.
        Vector3.Distance(saucer.Object.Position with { Y = 0 }, place with { Y = 0 }).ShouldBeLessThan(0.05f);
        // The cow first has to vanish. Without this step the next wait could be met before the cow
        // was taken.
        _game.StepUntil(() => !cow.Visual.IsActive);
        _game.StepUntil(() => !saucer.Object.IsActive && cow.Visual.IsActive);
        cow.Object.Position.ShouldBe(place);
    }

    [Fact]
    public void A_trawler_plies_the_harbour_also_while_that_is_carried_away()
    {
        SceneObject harbour = Building(BiomeTypes.Standard, "harbour");
        SceneObject trawler = harbour.RequireInChildren<MovingObject>().Object;
        HashSet<Vector3> places = [];
        for (int second = 0; second < 60; second++)
        {
            // Moves the harbour by one unit a second. A trawler that steered by world positions
            // would fall behind, and its local position would soon exceed 4.
            harbour.Position += Vector3.UnitX;
            _game.Play(1);
            // Scaling by 10 before rounding merges places less than about a tenth of a unit apart,
            // so trembling on the spot doesn't count as travel.
            places.Add(Vector3.Round(trawler.LocalPosition * 10));
            trawler.LocalPosition.Length().ShouldBeLessThan(4);
        }

        places.Count.ShouldBeGreaterThan(10);
    }

    [Fact]
    public void A_wagon_may_set_out_around_the_pumpkin_when_its_tile_is_placed()
    {
        // Whether a wagon leaves is left to chance, so twenty are tried. A result from 3 to 17
        // rules out that none or all of them go, and the check before placing shows that none
        // leaves early.
        Cover[] tiles = [.. Enumerable.Range(0, 20).Select(_ => Landmark("landmark_prize_pumpkin"))];
        _game.Play(2);
        Underway().ShouldBe(0);

        foreach (Cover tile in tiles)
            tile.SetPlace(HexPlaces.Field);
        _game.Play(10);
        Underway().ShouldBeInRange(3, 17);

        int Underway() => tiles.Count(tile => tile.Object.RequireInChildren<SidewayMovement>().Object.LocalPosition != Vector3.Zero);
    }

    /// <summary>
    /// Single throws when the id is missing or occurs twice, so a renamed blueprint fails here and
    /// not later in the test.
    /// </summary>
    private SceneObject Building(BiomeTypes biome, string id) => SuperTileView.CreatePreview(
        _game.Runtime.World.Scene.Add("Place"), biome, SuperTilesConfig.Read(biome).SuperTileConfigs.Single(blueprint => blueprint.UniqId == id)).Object;

    private static Cover Landmark(string key) => BiomeArt.Of(BiomeTypes.WildWest)!.Templates.Covers.Single(cover => cover.Name == key).Create();
}
