using System.Numerics;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Walking;

/// <summary>
/// The faces that one cover has on the placed tiles. They follow the tiles' data and not their meshes, so a way is open exactly
/// where the board counts one area.
/// </summary>
internal sealed class CoverGround(GridBehaviour board, LayerBinding binding)
{
    /// <summary>The radius of the patch in the middle of a tile that joins the separate sides of one piece.</summary>
    private const float HubRadius = 0.45f;

    public void AddTo(List<Vector3> faces)
    {
        foreach ((HexCoord place, GameHex hex) in board.GameHexes)
        {
            if (hex.MovingState.Value != HexCellMovingStates.Placed || hex.HexCoverData is not { } tile)
                continue;

            for (int i = 0; i < tile.Elements.Count; i++)
            {
                if (tile.Elements[i].CoverType == binding.CoverType)
                    AddPiece(faces, place.WorldPosition() with { Y = binding.Height }, tile.Elements[i], tile.SextantRotation);
            }
        }
    }

    private static void AddPiece(List<Vector3> faces, Vector3 middle, CoverElement piece, int rotation)
    {
        bool needsHub = CountRuns(piece) > 1;
        for (int side = 0; side < 6; side++)
        {
            if (!piece.HasSide(side) && !needsHub)
                continue;

            float radius = piece.HasSide(side) ? 1 : HubRadius;
            faces.Add(middle);
            faces.Add(middle + Corner(side + rotation) * radius);
            faces.Add(middle + Corner(side + rotation - 1) * radius);
        }
    }

    private static int CountRuns(CoverElement piece)
    {
        int runs = 0;
        for (int side = 0; side < 6; side++)
        {
            if (piece.HasSide(side) && !piece.HasSide((side + 1) % 6))
                runs++;
        }

        return runs;
    }

    private static Vector3 Corner(int corner)
    {
        Vector2 flat = HexCoord.CornerVector(corner);
        return new Vector3(flat.X, 0, flat.Y);
    }
}
