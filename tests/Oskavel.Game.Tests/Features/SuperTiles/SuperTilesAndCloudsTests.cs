/*
 * Checks how a super tile blueprint chooses its place on a board partly hidden by clouds. Cover
 * loads an unlocked region and a locked one around it, then builds on the start, so it has to run
 * before a blueprint is laid or founded. The tests then read the blueprint's area, its main hex
 * state and the placing flag, which share one BuildingSite per test.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTilesAndCloudsTests : IDisposable
{
    private static readonly HexCoord Start = HexCoord.Zero, East = new(1, 0);

    private readonly BuildingSite _site = new();

    public void Dispose() => _site.Dispose();

    [Fact]
    public void A_blueprint_appears_beside_the_clouds_and_can_reach_under_them_only_once_they_are_cleared()
    {
        RegionsManager regions = Cover([.. HexCoord.AreaRing(Start, 2)]);
        _site.Place(East, CoverTypes.Water);
        SuperTileModel mill = _site.Lay(new HexCoord(1, 1));
        _site.Supers.IsPlacingAllowed.Value.ShouldBeTrue();
        mill.WorldArea.ShouldAllBe(place => HexCoord.Distance(Start, place) <= 2);

        // Six turns bring a hex back to its first direction, so the loop tries them all and stops
        // at the first Busy one; if there is none, the check below fails.
        for (int turns = 0; turns < 6 && mill.GetMainHexState() != SuperTileHexStates.Busy; turns++)
            _site.Manager.RotateCurrentCell(1);
        (mill.GetMainHexState(), _site.Supers.IsPlacingAllowed.Value).ShouldBe((SuperTileHexStates.Busy, false));

        // Index 1 is the locked region, because Cover lists the open one first.
        regions.UnlockRegion(regions.Regions[1], withAnimation: false);
        _site.Supers.IsPlacingAllowed.Value.ShouldBeTrue();
    }

    [Fact]
    public void Without_any_room_beside_the_clouds_it_may_reach_under_them_and_says_why_it_has_to_wait()
    {
        Cover([Start, East]);
        SuperTileModel mill = _site.Found(East);
        // First throws when no place is clouded, so this also proves that the blueprint reaches
        // under the clouds.
        HexCoord clouded = mill.WorldArea.First(place => !_site.Board.IsGridPosUnlocked(place));
        new SuperTileTooltips(_site.Supers, _site.Board).GetTooltipType(clouded).ShouldBe(TooltipType.SuperTileLocked);
    }

    /// <summary>Leaves some places open, with clouds around them, and builds on the start.</summary>
    private RegionsManager Cover(HexCoord[] open)
    {
        var regions = _site.World.Require<RegionsManager>();
        regions.LoadRegions(new RegionsData
        {
            Regions =
            [
                new RegionData { IsUnlocked = true, Hexes = [.. open.Select(static place => place.ToVec2Int())] },
                new RegionData { UnlockPrice = 50, Hexes = [.. HexCoord.AreaRing(Start, 4).Except(open).Select(static place => place.ToVec2Int())] },
            ],
        });
        _site.Place(Start, CoverTypes.Water);
        return regions;
    }
}
