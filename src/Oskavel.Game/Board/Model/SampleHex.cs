using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Model;

/// <summary>A tile that is shown beside the board: in the hand, in popups, in pictures of the interface.</summary>
public sealed class SampleHex : HexBase
{
    public HexRarityIndicator? RarityIndicator { get; init; }

    /// <summary>Tells that the tile fits nowhere.</summary>
    public SceneObject? UselessMarker { get; init; }

    public override void SetCoverData(HexCoverData? data)
    {
        base.SetCoverData(data);
        SetHexPlace(HexPlaces.TileHand);
    }

    /// <summary>Shows or hides the mark of a useless tile.</summary>
    public void ShowIndicator(bool isShown) => UselessMarker?.SetActive(isShown);
}
