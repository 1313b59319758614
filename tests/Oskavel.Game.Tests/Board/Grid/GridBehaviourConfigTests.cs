/*
 * Checks the defaults of GridBehaviourConfig: its prefab lookups for points of interest and
 * pickups, and the way it turns a curve value into a whole cover level.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Features.SpecialTiles.Pickups;
using Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

namespace Oskavel.Game.Tests.Board.Grid;

public sealed class GridBehaviourConfigTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void There_is_something_to_put_on_the_board_for_every_kind()
    {
        var config = new GridBehaviourConfig();

        // Walks the enum itself, so a kind added without a prefab, or with one of another kind,
        // fails here.
        foreach (PoiTypes kind in Enum.GetValues<PoiTypes>())
            config.GetPoiPrefab(kind)!.Create().GetPoiType().ShouldBe(kind);
        foreach (PickUpTypes kind in Enum.GetValues<PickUpTypes>())
            config.GetPickupPrefab(kind)!.Create().GetPickupType().ShouldBe(kind);
        _game.Play(1);

        // A kind with no entry gives null and does not throw.
        config.PoiPrefabs = [.. config.PoiPrefabs.Where(entry => entry.PoiType != PoiTypes.Tile)];
        config.GetPoiPrefab(PoiTypes.Tile).ShouldBeNull();
    }

    /// <summary>
    /// Both values end in a half: 2.5 goes down to 2 and 3.5 up to 4.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    public void Half_a_level_goes_to_the_even_one(float value, int level) =>
        new GridBehaviourConfig { CoverLevelByNeighborsCount = Curve.Straight((0, value)) }.GetCoverLevelByNeighborsCount(1).ShouldBe(level);
}
