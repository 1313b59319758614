/*
 * Checks the preview of connection rewards: a pending field tile is created beside laid tiles, its
 * reward views are counted and positioned, and applying the tile must remove them all. Everything
 * runs through one board fixture, whose reward settings are set before the level starts.
 */
using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Scores;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Generation;

namespace Oskavel.Game.Tests.Features.Production;

public sealed class RewardDrawerTests : IDisposable
{
    private readonly EmptyBoardFixture _fixture = GenerationFixture.Create();

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Edges_show_what_they_would_pay_until_the_tile_is_placed()
    {
        GameManagerConfig config = _fixture.Manager.Config;
        config.ConnectionRewardSettings = [new HexConnectionRewardSettings(CoverTypes.Field, SessionResourceTypes.Stars)];
        config.RewardMultSettings = [new RewardMultConfigEntry(CoverRarityTypes.Unique, 3)];
        _fixture.StartLevel(GenerationFixture.Rule([6], CoverTypes.Field), tiles: 5);
        _fixture.Lay(HexCoord.Zero, EmptyBoardFixture.Tile(CoverRarityTypes.Unique, (CoverTypes.Field, 6)));
        _fixture.Lay(new HexCoord(1, -1), EmptyBoardFixture.Tile((CoverTypes.Forest, 6)));
        _fixture.Lay(new HexCoord(0, 1), EmptyBoardFixture.Tile((CoverTypes.Field, 6)));

        _fixture.Manager.CreateHex(new HexCoord(1, 0).WorldPosition(), _fixture.Hand.GetCurrentTile()!, 0, isMoving: false);
        List<ConnectionRewardVisualView> models = Shown();
        // The edge to the unique field tile pays threefold, giving views at -0.35, 0 and 0.35. The
        // plain field tile adds one at 0, and the forest edge adds none, so four are expected.
        models.Select(model => MathF.Round(model.Object.LocalPosition.X, 2)).Order().ShouldBe([-0.35f, 0, 0, 0.35f]);
        _fixture.Game.Play(0.4f);
        // The dot product of two unit quaternions is near 1 when they agree, so all views must
        // face the same way.
        models.ShouldAllBe(model => Quaternion.Dot(model.GetCurViewRotation(), models[0].GetCurViewRotation()) > 0.9999f);

        _fixture.Manager.ApplyGameHexManipulation();
        Shown().ShouldBeEmpty();
    }

    private List<ConnectionRewardVisualView> Shown() => _fixture.Game.Runtime.World.FindAll<ConnectionRewardVisualView>();
}
