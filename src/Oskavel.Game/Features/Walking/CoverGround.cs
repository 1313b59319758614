using System.Numerics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.Walking;

/// <summary>
/// The faces that one cover has on the placed tiles. They follow the tiles' data and not their meshes, so a way is open exactly
/// where the board counts one area.
/// </summary>
internal sealed class CoverGround
{
    /// <summary>The radius of the patch in the middle of a tile that joins the separate sides of one piece.</summary>
    private const float HubRadius = 0.45f;

    private readonly GridBehaviour _board;
    private readonly LayerBinding _binding;
    private readonly Dictionary<HexCoord, Patch> _patches = [];

    public CoverGround(GridBehaviour board, LayerBinding binding)
    {
        (_board, _binding) = (board, binding);
        foreach ((HexCoord place, _) in board.GameHexes)
            Read(place);
    }

    public CoverTypes CoverType => _binding.CoverType;

    /// <summary>Reads one place of the board again. Returns true if the ground has changed.</summary>
    public bool Read(HexCoord place)
    {
        var patch = new Patch(place, Sides: 0, HasHub: false);
        if (_board.GetGameHex(place) is { MovingState.Value: HexCellMovingStates.Placed, HexCoverData: { } tile })
        {
            foreach (CoverElement piece in tile.Elements.Where(piece => piece.CoverType == CoverType))
                patch = new Patch(place, (byte)(patch.Sides | HexExt.RotatePattern(piece.Pattern, tile.SextantRotation)), patch.HasHub || IsSplit(piece));
        }

        if (patch.Sides == 0)
            return _patches.Remove(place);

        bool isChanged = _patches.GetValueOrDefault(place) != patch;
        _patches[place] = patch;
        return isChanged;
    }

    /// <summary>The corners of the faces as they are now. The result may be enumerated on any thread.</summary>
    public IEnumerable<Vector3> GetFaces() => GetFaces([.. _patches.Values], _binding.Height);

    private static IEnumerable<Vector3> GetFaces(Patch[] patches, float height)
    {
        foreach (Patch patch in patches)
        {
            Vector3 middle = patch.Place.WorldPosition() with { Y = height };
            for (int side = 0; side < 6; side++)
            {
                bool isCovered = MathExt.IsBitSet(patch.Sides, side);
                if (!isCovered && !patch.HasHub)
                    continue;

                float radius = isCovered ? 1 : HubRadius;
                yield return middle;
                yield return middle + HexCoord.CornerVector(side).ConvertToVector3() * radius;
                yield return middle + HexCoord.CornerVector(side - 1).ConvertToVector3() * radius;
            }
        }
    }

    private static bool IsSplit(CoverElement piece) => BitOperations.PopCount((uint)(piece.Pattern & ~HexExt.RotatePattern(piece.Pattern, 1))) > 1;

    /// <param name="Sides">One bit for each side of the turned tile that has the cover.</param>
    private readonly record struct Patch(HexCoord Place, byte Sides, bool HasHub);
}
