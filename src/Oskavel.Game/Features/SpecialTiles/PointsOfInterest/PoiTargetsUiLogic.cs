using System.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>Keeps a <see cref="PoiRewardIndicatorUI"/> over a pending tile that a point of interest would pay for.</summary>
public sealed class PoiTargetsUiLogic(GridBehaviour gridBehaviour) : TargetsUiLogic<GameHex>
{
    /// <summary>The indicator stands above the trees and houses of the tile.</summary>
    private static readonly Vector3 Height = new(0, 0.8f, 0);

    protected override void FollowTargets() => gridBehaviour.CurrentGameHex.Subscribe(hex =>
    {
        Clear();
        if (hex is { MovingState.Value: not HexCellMovingStates.Placed })
            Add(hex);
    }).AddTo(_compositeDisposable);

    protected override TargetPointerBase[] CreatePointers(GameHex target) => gridBehaviour.GetPoiHex(target.GridPos) switch
    {
        CoverPoiHex poi => Indicate("star", target.HexCoverData!.GetSectorCountOfType(poi.CoverType)),
        TilePoiHex poi => Indicate("tile", poi.Amount),
        _ => [],
    };

    protected override Vector3? GetWorldPos(GameHex target) => target.GridPos.WorldPosition() + Height;

    private TargetPointerBase[] Indicate(string icon, int amount) =>
        amount > 0 ? [Create<PoiRewardIndicatorUI>(indicator => indicator.SetData(icon, amount))] : [];
}
