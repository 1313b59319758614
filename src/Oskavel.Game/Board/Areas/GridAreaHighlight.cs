using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Areas;

/// <summary>Lights an area of the board with one mesh, made of the shapes of the pieces that the area covers.</summary>
public sealed class GridAreaHighlight : Component
{
    /// <summary>Shows the mesh. Its object is active while an area is lit.</summary>
    public required MeshRenderer MeshFilter { get; init; }

    public static Matrix4x4 CreateMatrix(Vector3 pos, float degRot) =>
        Matrix4x4.CreateFromQuaternion(Rotations.AboutY(degRot)) * Matrix4x4.CreateTranslation(pos);

    /// <summary>Lights these triangles in place of what was lit. Those that are not on the board add nothing.</summary>
    public void Highlight(HashSet<TriTile> biggestArea)
    {
        var board = Runtime.Current.World.Require<GridBehaviour>();
        HashSet<CoverMeshData> pieces = [];
        foreach (TriTile triangle in biggestArea)
        {
            if (board.TryGetTriCell(triangle, out TriCell cell)
                && board.GetGameHex(cell.HexGridPos)?.HexCoverData is { } tile
                && tile.GetElement(cell.HexSectorIndex) is { } piece)
                pieces.Add(new CoverMeshData(cell.HexGridPos, piece.Pattern, tile.SextantRotation));
        }

        CoverMeshConfig meshes = ConfigAssets.Get<CoversConfig>().CoverMeshConfig;
        var builder = new MeshBuilder();
        foreach (CoverMeshData piece in pieces)
        {
            builder.Place = CreateMatrix(piece.HexCoord.WorldPosition(), HexExt.SextantRotationToEuler(piece.Rot));
            builder.Add(meshes.GetCoverMesh(piece.Pattern));
        }

        MeshFilter.Mesh = builder.Build("Lit area");
        MeshFilter.Object.SetActive(true);
    }

    public void DisableHighlight()
    {
        MeshFilter.Object.SetActive(false);
        MeshFilter.Mesh = null;
    }

    /// <param name="Rot">In sextants.</param>
    private readonly record struct CoverMeshData(HexCoord HexCoord, byte Pattern, int Rot);
}
