/*
 * Tests how a pooled cover follows its place and state: which material its renderer wears, which
 * parts are active and what is wiped on its return. The tests draw their cover from Template,
 * whose switcher and activator react to the cover's SetPlace and SetCoverState.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Pools;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class CoverTests : IDisposable
{
    /// <summary>
    /// The three are built alike, so the test can tell them apart only as instances.
    /// </summary>
    private static readonly Material Field = new("Solid"), Hand = new("Solid"), Grey = new("Solid");

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Grey is listed only for the hand, yet a disabled cover on the field wears it, as the field
    /// list has no Disabled entry. HighLight is in neither list and leaves the hand's Default
    /// material on.
    /// </summary>
    [Theory]
    [InlineData(HexPlaces.Field, CoverStates.Default, "field")]
    [InlineData(HexPlaces.Field, CoverStates.Disabled, "grey")]
    [InlineData(HexPlaces.TileHand, CoverStates.Default, "hand")]
    [InlineData(HexPlaces.TileHand, CoverStates.HighLight, "hand")]
    public void A_cover_wears_what_goes_with_its_place_and_state(HexPlaces place, CoverStates state, string worn)
    {
        Cover cover = Pool.Instance.CreateObject(Template(), _game.Runtime.World.Scene.Add("Tile"))!;
        // Starting in the hand makes the first row prove a real change of material.
        cover.SetPlace(HexPlaces.TileHand);

        cover.SetPlace(place);
        cover.SetCoverState(state);

        Material material = cover.Object.GetInChildren<MeshRenderer>()!.Material!;
        (material == Field ? "field" : material == Hand ? "hand" : material == Grey ? "grey" : "nothing").ShouldBe(worn);
    }

    [Fact]
    public void Parts_of_a_cover_show_only_where_they_should()
    {
        Cover cover = Pool.Instance.CreateObject(Template(), _game.Runtime.World.Scene.Add("Tile"))!;
        SceneObject smoke = cover.Object.Child("Smoke")!;
        smoke.ActiveSelf.ShouldBeFalse();

        cover.SetPlace(HexPlaces.Field);
        smoke.ActiveSelf.ShouldBeTrue();
        cover.ReturnToPool();

        // Returning is itself a change of place, to Pool, which is not among EnabledPlaces and so
        // turns the smoke off.
        cover.HexPlace.Value.ShouldBe(HexPlaces.Pool);
        smoke.ActiveSelf.ShouldBeFalse();
    }

    [Fact]
    public void A_cover_forgets_in_the_pool_where_it_was_shown()
    {
        Cover cover = Pool.Instance.CreateObject(Template(), _game.Runtime.World.Scene.Add("Tile of the hand"))!;
        MeshRenderer walls = cover.Object.GetInChildren<MeshRenderer>()!;
        walls.SetValue("_TexTransform2D", 1);

        cover.ReturnToPool();

        walls.Values.Length.ShouldBe(0);
    }

    private static ITemplate<Cover> Template() => new Template<Cover>("Mill", root =>
    {
        SceneObject smoke = root.AddChild("Smoke");
        root.AddChild("Walls").Add<MeshRenderer>().Object.Add(new CoverMaterialSwitcher
        {
            FieldMaterials = [new(CoverStates.Default, Field)],
            HandMaterials = [new(CoverStates.Default, Hand), new(CoverStates.Disabled, Grey)],
        });
        root.Add(new SetActiveOnCoverState { EnabledPlaces = [HexPlaces.Field], TargetObject = smoke });
        return root.Add<Cover>();
    });
}
